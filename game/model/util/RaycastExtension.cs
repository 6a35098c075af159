namespace Game.Model.Util;

/// <summary>Whatever is dropped on this object is meant for another one.</summary>
public sealed class RaycastExtension : Component
{
    public required SceneObject TargetSceneObject { get; init; }
}
