using System.Numerics;

namespace Engine;

/// <summary>
/// Scrolls content that is larger than its parent, by dragging or with the mouse wheel. The content glides on after a drag, and comes back
/// if it was pulled beyond its end. Other code may move the content, too.
/// </summary>
public sealed class ScrollView : Component, IBeginDragHandler, IDragHandler, IEndDragHandler, IWheelHandler
{
    /// <summary>The fraction of its speed that gliding content keeps after a second.</summary>
    const float SpeedKept = 0.135f;

    /// <summary>How fast the measured speed adapts to the current speed of a drag. A higher number is faster.</summary>
    const float SpeedAdaptation = 20;

    /// <summary>How fast content returns after it was pulled beyond its end. A higher number is faster.</summary>
    const float ReturnRate = 12;

    /// <summary>How far content moves when the player begins to pull it beyond its end, as a fraction of the pointer's movement.</summary>
    const float PullFollowed = 0.55f;

    /// <summary>How far one notch of the mouse wheel scrolls, in canvas units.</summary>
    const float WheelStep = 130;

    /// <summary>How fast the content scrolls after the mouse wheel was turned. A higher number is faster.</summary>
    const float WheelRate = 16;

    /// <summary>The speed below which content stops gliding, in canvas units per second.</summary>
    const float MinSpeed = 5;

    /// <summary>
    /// Scrolling with the wheel ends when less than this distance remains, in canvas units. The same applies to content that returns after
    /// it was pulled too far.
    /// </summary>
    const float MinDistance = 0.1f;

    /// <summary>
    /// The largest gap between the content and the edge of the view that is ignored as a rounding error, in canvas units. If the gap is
    /// larger, the content moves back.
    /// </summary>
    const float RoundingError = 0.001f;

    Vector2 _speed, _wheelDistance, _dragOffset, _lastPosition;
    (Vector2 ContentPosition, Area Content, Area View) _reported;
    bool _isDragged;

    public required SceneObject Content { get; init; }
    public SceneObject Viewport => Content.Parent!;

    public bool IsHorizontal { get; init; }
    public bool IsVertical { get; init; } = true;

    /// <summary>
    /// Dispatched with the new <see cref="NormalisedPosition"/> when the content has moved, or when the size of the content or the view has
    /// changed.
    /// </summary>
    public event Action<Vector2>? Changed;

    /// <summary>
    /// The scroll position: 0 shows the left or lower end of the content, 1 the right or upper end. Below 0 or above 1 while the content is
    /// pulled beyond its end.
    /// </summary>
    public Vector2 NormalisedPosition
    {
        get => new(GetNormalisedPosition(0), GetNormalisedPosition(1));
        set
        {
            var (hidden, change, back) = (ContentArea.Size - Viewport.Area.Size, NormalisedPosition - value, GetReturnMovement());
            Move(new(hidden.X > 0 ? change.X * hidden.X : back.X, hidden.Y > 0 ? change.Y * hidden.Y : back.Y));
        }
    }

    /// <summary>The area of the content, in the local coordinates of <see cref="Viewport"/>.</summary>
    Area ContentArea
    {
        get
        {
            var (area, scale, position) = (Content.Area, Content.LocalScale, Content.LocalPosition);
            return Area.At(area.Left * scale.X + position.X, area.Bottom * scale.Y + position.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    Vector2 ContentPosition => new(Content.AnchoredPosition.X, Content.AnchoredPosition.Y);

    public void OnBeginDrag(PointerEvent e)
    {
        _isDragged = true;
        _dragOffset = ContentPosition - GetPointInView(e, e.PressPosition);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged) return;
        Move(GetPointInView(e, e.Position) + _dragOffset - ContentPosition);
        var (back, viewSize) = (GetReturnMovement(), Viewport.Area.Size);
        Move(back - new Vector2(DampPull(back.X, viewSize.X), DampPull(back.Y, viewSize.Y)));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_isDragged) MeasureSpeed();
        _isDragged = false;
    }

    public void OnWheel(PointerEvent e)
    {
        _speed = Vector2.Zero;
        _wheelDistance += IsVertical ? new Vector2(0, -WheelStep * e.Wheel) : new Vector2(WheelStep * e.Wheel, 0);
    }

    protected internal override void OnLateFrame()
    {
        float seconds = Run.Clock.UnscaledDelta;
        if (_isDragged) MeasureSpeed();
        else if (ContentPosition != _lastPosition || Pointer.WentDown && Pointer.IsOver(Object)) _speed = _wheelDistance = Vector2.Zero;
        else if (_wheelDistance != Vector2.Zero) ScrollByWheel(seconds);
        else Glide(seconds);
        _lastPosition = ContentPosition;

        var now = (_lastPosition, Content.Area, Viewport.Area);
        if (_reported == now) return;
        _reported = now;
        Changed?.Invoke(NormalisedPosition);
    }

    protected internal override void OnDisabled()
    {
        _isDragged = false;
        _speed = _wheelDistance = Vector2.Zero;
    }

    /// <summary>Measures the speed with which the content will glide on after the drag.</summary>
    void MeasureSpeed()
    {
        float seconds = MathF.Max(Run.Clock.UnscaledDelta, 0.001f);
        _speed = Vector2.Lerp(_speed, (ContentPosition - _lastPosition) / seconds, MathF.Min(SpeedAdaptation * seconds, 1));
        _lastPosition = ContentPosition;
    }

    void ScrollByWheel(float seconds)
    {
        var step = _wheelDistance * (1 - MathF.Exp(-WheelRate * seconds));
        _wheelDistance -= step;
        Move(step);
        var back = GetReturnMovement();
        Move(back);
        if (back != Vector2.Zero || _wheelDistance.Length() < MinDistance) _wheelDistance = Vector2.Zero;
    }

    void Glide(float seconds)
    {
        var (back, step) = (GetReturnMovement(), Vector2.Zero);
        for (int axis = 0; axis < 2; axis++)
        {
            float speed = _speed[axis], beyond = -back[axis];
            if (MathF.Abs(beyond) > RoundingError)
            {
                // A critically damped spring: it returns as fast as possible without swinging.
                float drive = speed + ReturnRate * beyond, left = MathF.Exp(-ReturnRate * seconds), remaining = (beyond + drive * seconds) * left;
                speed = drive * left - ReturnRate * remaining;
                if (MathF.Abs(remaining) < MinDistance) remaining = speed = 0;
                step[axis] = remaining - beyond;
            }
            else
            {
                step[axis] = speed * seconds;
                speed *= MathF.Pow(SpeedKept, seconds);
                if (MathF.Abs(speed) < MinSpeed) speed = 0;
            }
            _speed[axis] = speed;
        }
        Move(step);
    }

    void Move(Vector2 movement)
    {
        if (!IsHorizontal) movement.X = 0;
        if (!IsVertical) movement.Y = 0;
        if (movement != Vector2.Zero) Content.AnchoredPosition += new Vector3(movement, 0);
    }

    /// <summary>
    /// Returns the movement that brings the content back to its end if it was pulled too far. Content that is smaller than the view returns
    /// to the upper left corner.
    /// </summary>
    Vector2 GetReturnMovement()
    {
        var (content, view) = (ContentArea, Viewport.Area);
        float left = view.Left - content.Left, right = view.Right - content.Right;
        float bottom = view.Bottom - content.Bottom, top = view.Top - content.Top;
        return new(
            !IsHorizontal ? 0 : left < 0 || content.Width <= view.Width ? left : MathF.Max(right, 0),
            !IsVertical ? 0 : top > 0 || content.Height <= view.Height ? top : MathF.Min(bottom, 0));
    }

    /// <summary>Returns how far the content moves if it is pulled beyond its end. The further it is pulled, the less it follows.</summary>
    static float DampPull(float pulled, float viewSize) =>
        viewSize > 0 ? MathF.CopySign((1 - 1 / (MathF.Abs(pulled) * PullFollowed / viewSize + 1)) * viewSize, pulled) : 0;

    float GetNormalisedPosition(int axis)
    {
        var (content, view) = (ContentArea, Viewport.Area);
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden > 0 ? (view.BottomLeft[axis] - content.BottomLeft[axis]) / hidden : axis; // 0 (left) or 1 (top) for content that is smaller than the view
    }

    Vector2 GetPointInView(PointerEvent e, Vector2 screenPosition)
    {
        var point = Viewport.ToLocal(e.PressCamera.ScreenToWorld(new(screenPosition, 0)));
        return new(point.X, point.Y);
    }
}
