namespace Framework;

/// <summary>A view with one button, whose clicks are only handled while the view is visible.</summary>
public class SingleButtonViewBehaviour : AViewBehaviour
{
    public event Action? OnClickEvent;

    /// <summary>The button whose clicks this view handles. If none was set, the button on the same object is used.</summary>
    [AliveOrNull] public Button? Button { get => field.OrNull() ?? Get<Button>(); init; }

    protected override void OnShow() => Button?.Clicked += DispatchClickEvent;

    protected override void OnHide() => Button?.Clicked -= DispatchClickEvent;

    protected virtual void OnButtonClicked() { }

    public void DispatchClickEvent()
    {
        OnButtonClicked();
        OnClickEvent?.Invoke();
    }
}
