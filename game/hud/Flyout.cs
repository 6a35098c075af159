namespace Game;

/// <summary>A panel that a button opens and closes. A tap outside the panel closes it, too.</summary>
public sealed class Flyout : AViewBehaviour
{
    const float Seconds = 0.2f;

    bool _isOpen;

    public required Button Button { get; init; }
    public required CanvasGroup Panel { get; init; }

    public Signal SignalOpened { get; } = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked += Toggle;
        Panel.SetVisible(false);
    }

    protected override void OnHide() => SetOpen(false);

    protected override void OnFrame()
    {
        if (_isOpen && Pointer.WentDown && !Pointer.IsOver(Panel.Object) && !Pointer.IsOver(Button.Object)) SetOpen(false);
    }

    /// <returns>Whether the panel was open before this call.</returns>
    public bool Close()
    {
        bool wasOpen = _isOpen;
        SetOpen(false);
        return wasOpen;
    }

    void Toggle()
    {
        SetOpen(!_isOpen);
        if (_isOpen) SignalOpened.Dispatch();
    }

    void SetOpen(bool open)
    {
        if (open == _isOpen) return;
        _isOpen = open;
        Panel.SetVisible(open, Seconds);
        if (!open) return;
        Panel.Object.LocalScale = new(0.5f);
        Panel.Object.TweenScale(1, Seconds).WithEase(Eases.OutBack);
    }
}
