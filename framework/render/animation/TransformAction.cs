namespace Framework;

/// <summary>What is called at a moment of a <see cref="TransformAnimatorUltimate"/>.</summary>
/// <param name="Target">It belongs to that movement: only called while there is one, also by the time that is its own.</param>
public sealed record TransformAction(TransformAction.Events Event, TransformAction.Targets Target, Action ProcessAction)
{
    public enum Events { Enable, StartDelayFirstTime, Start, End, OnPlay }

    public enum Targets { Position, Rotation, Scale }

    /// <summary>Shows or hides what an object itself shows. It stays in the game.</summary>
    public static void EnableRenderer(SceneObject sceneObject, bool enable)
    {
        using var parts = TempList<Component>.Rent();
        sceneObject.GetAll(parts);
        Enable(parts, enable);
    }

    /// <summary>The same for all pictures and models on an object and below it.</summary>
    public static void EnableAllRenderers(SceneObject sceneObject, bool enable)
    {
        using var parts = TempList<Component>.Rent();
        sceneObject.GetComponentsWithChildren(parts);
        Enable(parts, enable);
    }

    static void Enable(List<Component> parts, bool enable)
    {
        foreach (var part in parts)
            if (part is ModelRenderer or Graphic and not PointerArea) part.Enabled = enable;
    }
}
