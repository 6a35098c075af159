namespace Engine;

/// <summary>
/// Lets the pointer hit the graphics on this object and below it in the tree, except those with a nearer raycaster. Graphics without any
/// raycaster on their object or its parents cannot be hit.
/// </summary>
public class UiRaycaster : Component
{
    readonly List<Graphic> _found = [];

    /// <summary>Adds the objects that the pointer can hit at the position of the event to <paramref name="hits"/>, front to back.</summary>
    public virtual void Raycast(PointerEvent e, List<SceneObject> hits)
    {
        DrawingOrder.OfScreen.FindAt(e.Position, _found);
        foreach (var graphic in _found)
            if (graphic.GetComponentInParent<UiRaycaster>() == this) hits.Add(graphic.Object);
    }
}
