using System.Numerics;

namespace Engine;

/// <summary>A thumb that follows the pointer over the area of its object, from the first press on.</summary>
public class Draggable : Component, IPointerDownHandler, IDragHandler
{
    /// <summary>Hangs on any corner or edge of the area.</summary>
    public required SceneObject Thumb { get; init; }

    /// <summary>The thumb keeps its place on that axis.</summary>
    public bool FixX { get; init; }
    public bool FixY { get; init; }

    /// <summary>Where the thumb is: from 0, 0 in the lower left corner to 1, 1.</summary>
    public Vector2 Point { get; private set; }

    /// <summary>The player drags it.</summary>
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
