namespace Engine;

/// <summary>
/// Lets the pointer hit the graphics on this object and below it, except those with a nearer raycaster. A graphic without any raycaster
/// above it cannot be hit.
/// </summary>
public class UiRaycaster : Component
{
    readonly List<Graphic> _found = [];

    /// <summary>Adds the objects whose graphics lie under the position of the event, front to back.</summary>
    public virtual void Raycast(PointerEvent e, List<SceneObject> hits)
    {
        DrawingOrder.OfScreen.FindAt(e.Position, _found);
        foreach (var graphic in _found)
            if (graphic.GetComponentInParent<UiRaycaster>() == this) hits.Add(graphic.Object);
    }
}
