namespace Framework;

/// <summary>An action that a <see cref="TransformAnimatorUltimate"/> calls at a certain moment.</summary>
/// <param name="Target">The animation to which the action belongs: that of the position, rotation or scale. The action is only called if
/// the animator has settings for it.</param>
public sealed record TransformAction(TransformAction.Events Event, TransformAction.Targets Target, Action ProcessAction)
{
    public enum Events { Enable, StartDelayFirstTime, Start, End, OnPlay }

    public enum Targets { Position, Rotation, Scale }

    /// <summary>Shows or hides the graphics and models on an object. The object stays active.</summary>
    public static void EnableRenderer(SceneObject sceneObject, bool enable)
    {
        using var parts = TempList<Component>.Rent();
        sceneObject.GetAll(parts);
        Enable(parts, enable);
    }

    /// <summary>Shows or hides the graphics and models on an object and its children, except those on inactive objects.</summary>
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
