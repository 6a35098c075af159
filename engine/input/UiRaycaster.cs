namespace Engine;

/// <summary>Lets the graphics below it catch the pointer, down to the next of its kind. Without one above it no graphic does.</summary>
public class UiRaycaster : Component
{
    readonly List<Graphic> _found = [];

    /// <summary>Adds the objects whose graphics lie under the event's position, front to back.</summary>
    public virtual void Raycast(PointerEvent e, List<SceneObject> hits)
    {
        DrawingOrder.OfScreen.FindAt(e.Position, _found);
        foreach (var graphic in _found)
            if (graphic.GetComponentInParent<UiRaycaster>() == this) hits.Add(graphic.Object);
    }
}
