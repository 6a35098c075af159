namespace Framework;

/// <summary>Redirects drag and drop: what is dropped on its object counts as dropped on the target object.</summary>
public class RaycastExtension : Component
{
    public SceneObject? TargetSceneObject { get; init; }
}
