using System.Numerics;

namespace Engine;

/// <summary>
/// Lets the player drag the <see cref="Thumb"/>, a child object, over the area of this object. A press moves the thumb to the pointer at
/// once.
/// </summary>
public class Draggable : Component, IPointerDownHandler, IDragHandler
{
    /// <summary>
    /// The child of this object that follows the pointer. Only the child's anchors are moved, so its offset from them stays the same.
    /// </summary>
    public required SceneObject Thumb { get; init; }

    /// <summary>Whether the <see cref="Thumb"/> keeps its horizontal position.</summary>
    public bool FixX { get; init; }
    public bool FixY { get; init; }

    /// <summary>
    /// The selected point in the area of this object, from (0, 0) in the lower left corner to (1, 1) in the upper right one.
    /// </summary>
    public Vector2 Point { get; private set; }

    /// <summary>
    /// Dispatched with the <see cref="Point"/> when the player presses on this object or drags, but not when the point is set by code.
    /// </summary>
    public event Action<Vector2>? Dragged;

    public void SetDragPoint(Vector2 point)
    {
        Point = Vector2.Clamp(point, Vector2.Zero, Vector2.One);
        var position = new Vector2(FixX ? Thumb.AnchorMin.X : Point.X, FixY ? Thumb.AnchorMin.Y : Point.Y);
        (Thumb.AnchorMin, Thumb.AnchorMax) = (position, position);
    }

    public void OnPointerDown(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        var position = Object.ToLocal(e.PressCamera.ScreenToWorld(new(e.Position, 0)));
        SetDragPoint((new Vector2(position.X, position.Y) - Object.Area.BottomLeft) / Object.Area.Size);
        OnDragged();
        Dragged?.Invoke(Point);
    }

    protected virtual void OnDragged() { }
}
