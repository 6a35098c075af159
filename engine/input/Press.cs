namespace Engine;

/// <summary>Sends the events of one press of the pointer, from pressing to releasing.</summary>
public sealed class Press
{
    readonly PointerEvent _event;
    SceneObject? _pressed, _clicked, _dragged;
    bool _isDrag;

    public Press(PointerEvent e, SceneObject? hit)
    {
        _event = e;
        e.Press = this;
        _clicked = PointerHandlers.Find(hit, PointerEventKind.Click);
        _pressed = PointerHandlers.Find(hit, PointerEventKind.Down) ?? _clicked;
        _dragged = PointerHandlers.Find(hit, PointerEventKind.Drag);
    }

    public void Begin() => PointerHandlers.Dispatch(_pressed, _event, PointerEventKind.Down);

    /// <summary>Begins or continues a drag. To be called in each frame in which the pointer has moved.</summary>
    public void Move(float threshold)
    {
        if (_dragged is null) return;
        if (!_isDrag)
        {
            if ((_event.Position - _event.PressPosition).Length() < threshold) return;
            _isDrag = true;
            PointerHandlers.Dispatch(_dragged, _event, PointerEventKind.BeginDrag);
            if (!ReferenceEquals(_pressed, _dragged)) ReleaseWithoutClick(); // dragging a list by one of its buttons must not click the button
        }
        PointerHandlers.Dispatch(_dragged, _event, PointerEventKind.Drag);
    }

    public void End(SceneObject? hit)
    {
        var clicked = _clicked;
        Dispatch(ref _pressed, PointerEventKind.Up);
        if (_clicked is not null && ReferenceEquals(PointerHandlers.Find(hit, PointerEventKind.Click), clicked))
            Dispatch(ref _clicked, PointerEventKind.Click);
        EndDrag();
    }

    public void Cancel()
    {
        _event.Use();
        ReleaseWithoutClick();
        EndDrag();
    }

    void ReleaseWithoutClick()
    {
        _clicked = null;
        Dispatch(ref _pressed, PointerEventKind.Up);
    }

    void EndDrag()
    {
        if (_isDrag) Dispatch(ref _dragged, PointerEventKind.EndDrag);
        _dragged = null;
    }

    void Dispatch(ref SceneObject? receiver, PointerEventKind kind)
    {
        var last = receiver;
        receiver = null; // before the event is sent: if its handler cancels the press, the object must not get the event again
        PointerHandlers.Dispatch(last, _event, kind);
    }
}
