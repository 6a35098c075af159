namespace Framework;

/// <summary>A button that also reports how long it is held down.</summary>
public sealed class HoldableButton : Button, IClickableComponent
{
    double _pressed;

    /// <summary>
    /// Dispatched in each frame while the button is held down and the pointer is on it, with the seconds since the press.
    /// </summary>
    public Signal<float> OnHoldDown { get; } = new();

    public event EventHandler? OnClicked;
    public event EventHandler<float>? OnHold;

    public HoldableButton() => Clicked += () => OnClicked?.Invoke(this, EventArgs.Empty);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        _pressed = Run.Clock.UnscaledNow;
    }

    protected override void OnFrame()
    {
        if (!IsHeld) return;
        float seconds = (float)(Run.Clock.UnscaledNow - _pressed);
        OnHoldDown.Dispatch(seconds);
        OnHold?.Invoke(this, seconds);
    }
}
