namespace Engine;

/// <summary>
/// Lets the pointer hit the graphics on this object and on all objects below it in the tree. If there are several raycasters on a graphic's
/// object and its parents, the one closest to the graphic in the tree is used. If there is none, or if that one is disabled, the pointer
/// cannot hit the graphic.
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
