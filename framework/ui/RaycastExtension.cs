namespace Framework;

/// <summary>What is dropped on its object counts as dropped on another one.</summary>
public class RaycastExtension : Component
{
    public SceneObject? TargetSceneObject { get; init; }
}
