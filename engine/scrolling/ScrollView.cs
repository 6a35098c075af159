using System.Numerics;

namespace Engine;

/// <summary>
/// Moves a content that is larger than the object it stands in: by dragging, with the wheel, or by whoever sets the content's place.
/// Let go, it glides on and comes to rest; pulled beyond an end it comes back.
/// </summary>
public sealed class ScrollView : Component, IBeginDragHandler, IDragHandler, IEndDragHandler, IWheelHandler
{
    /// <summary>Share of the speed that is left after a second of gliding, and how fast a drag takes another speed, per second.</summary>
    const float Slide = 0.135f, Grasp = 20;

    /// <summary>How hard the ends pull back, per second, and how much of a pull beyond them is followed.</summary>
    const float Pull = 12, Give = 0.55f;

    /// <summary>Units for a notch of the wheel, and how fast they are made up, per second.</summary>
    const float Notch = 130, WheelSpeed = 16;

    /// <summary>Gliding ends below this speed, and the way back within this distance. A place is as exact as its numbers are.</summary>
    const float Slowest = 5, Nearest = 0.1f, Exactness = 0.001f;

    Vector2 _speed, _rolling, _grip, _last;
    (Vector2 Place, Area Content, Area View) _told;
    bool _isDragged;

    public required SceneObject Content { get; init; }
    public SceneObject Viewport => Content.Parent!;

    public bool IsHorizontal { get; init; }
    public bool IsVertical { get; init; } = true;

    /// <summary>Told of every change, whoever made it, with the new <see cref="NormalisedPosition"/>.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>0 shows the left or lower end of the content, 1 the right or upper one. Beyond them while it is pulled.</summary>
    public Vector2 NormalisedPosition
    {
        get => new(ShareOf(0), ShareOf(1));
        set
        {
            var (hidden, way) = (ContentArea.Size - Viewport.Area.Size, NormalisedPosition - value);
            Move(new(hidden.X > 0 ? way.X * hidden.X : WayBack().X, hidden.Y > 0 ? way.Y * hidden.Y : WayBack().Y));
        }
    }

    /// <summary>In the units of the viewport.</summary>
    Area ContentArea
    {
        get
        {
            var (area, scale, position) = (Content.Area, Content.LocalScale, Content.LocalPosition);
            return Area.At(area.Left * scale.X + position.X, area.Bottom * scale.Y + position.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    Vector2 Place => new(Content.AnchoredPosition.X, Content.AnchoredPosition.Y);

    public void OnBeginDrag(PointerEvent e)
    {
        _isDragged = true;
        _grip = Place - PointIn(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged) return;
        Move(PointIn(e) + _grip - Place);
        var (back, room) = (WayBack(), Viewport.Area.Size);
        Move(back - new Vector2(Follow(back.X, room.X), Follow(back.Y, room.Y)));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_isDragged) Track();
        _isDragged = false;
    }

    public void OnWheel(PointerEvent e)
    {
        _speed = Vector2.Zero;
        _rolling += IsVertical ? new Vector2(0, -Notch * e.Wheel) : new Vector2(Notch * e.Wheel, 0);
    }

    protected internal override void OnLateFrame()
    {
        float seconds = Run.Clock.UnscaledDelta;
        if (_isDragged) Track();
        else if (Place != _last || Pointer.WentDown && Pointer.IsOver(Object)) _speed = _rolling = Vector2.Zero;
        else if (_rolling != Vector2.Zero) Roll(seconds);
        else Glide(seconds);
        _last = Place;

        var now = (_last, Content.Area, Viewport.Area);
        if (_told == now) return;
        _told = now;
        Changed?.Invoke(NormalisedPosition);
    }

    protected internal override void OnDisabled()
    {
        _isDragged = false;
        _speed = _rolling = Vector2.Zero;
    }

    /// <summary>The speed that the content will have when it is let go.</summary>
    void Track()
    {
        float seconds = MathF.Max(Run.Clock.UnscaledDelta, 0.001f);
        _speed = Vector2.Lerp(_speed, (Place - _last) / seconds, MathF.Min(Grasp * seconds, 1));
        _last = Place;
    }

    void Roll(float seconds)
    {
        var step = _rolling * (1 - MathF.Exp(-WheelSpeed * seconds));
        _rolling -= step;
        Move(step);
        var back = WayBack();
        Move(back);
        if (back != Vector2.Zero || _rolling.Length() < Nearest) _rolling = Vector2.Zero;
    }

    void Glide(float seconds)
    {
        var (back, step) = (WayBack(), Vector2.Zero);
        for (int axis = 0; axis < 2; axis++)
        {
            float speed = _speed[axis], beyond = -back[axis];
            if (MathF.Abs(beyond) > Exactness)
            {
                // A spring that comes to rest without swinging.
                float drive = speed + Pull * beyond, left = MathF.Exp(-Pull * seconds), there = (beyond + drive * seconds) * left;
                speed = drive * left - Pull * there;
                if (MathF.Abs(there) < Nearest) there = speed = 0;
                step[axis] = there - beyond;
            }
            else
            {
                step[axis] = speed * seconds;
                speed *= MathF.Pow(Slide, seconds);
                if (MathF.Abs(speed) < Slowest) speed = 0;
            }
            _speed[axis] = speed;
        }
        Move(step);
    }

    void Move(Vector2 way)
    {
        if (!IsHorizontal) way.X = 0;
        if (!IsVertical) way.Y = 0;
        if (way != Vector2.Zero) Content.AnchoredPosition += new Vector3(way, 0);
    }

    /// <summary>What brings a content that was pulled too far back to its end. One that fits stays at the upper left.</summary>
    Vector2 WayBack()
    {
        var (content, view) = (ContentArea, Viewport.Area);
        float left = view.Left - content.Left, right = view.Right - content.Right;
        float bottom = view.Bottom - content.Bottom, top = view.Top - content.Top;
        return new(
            !IsHorizontal ? 0 : left < 0 || content.Width <= view.Width ? left : MathF.Max(right, 0),
            !IsVertical ? 0 : top > 0 || content.Height <= view.Height ? top : MathF.Min(bottom, 0));
    }

    /// <summary>The further something is pulled beyond its end, the less it follows.</summary>
    static float Follow(float pulled, float room) =>
        room > 0 ? MathF.CopySign((1 - 1 / (MathF.Abs(pulled) * Give / room + 1)) * room, pulled) : 0;

    float ShareOf(int axis)
    {
        var (content, view) = (ContentArea, Viewport.Area);
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden > 0 ? (view.BottomLeft[axis] - content.BottomLeft[axis]) / hidden : axis; // one that fits shows its upper left corner
    }

    Vector2 PointIn(PointerEvent e)
    {
        var point = Viewport.ToLocal(e.PressCamera.ScreenToWorld(new(e.Position, 0)));
        return new(point.X, point.Y);
    }
}
