namespace Engine;

/// <summary>Lets the graphics below it, down to the next one of its kind, catch the pointer.</summary>
public class UiRaycaster : Component
{
    /// <summary>Adds the hits, front to back.</summary>
    public virtual void Raycast(PointerEvent e, List<SceneObject> hits) { }
}
