namespace Framework;

/// <summary>A view with one button, whose clicks count only while the view is shown.</summary>
public class SingleButtonViewBehaviour : AViewBehaviour
{
    public event Action? OnClickEvent;

    public required Button Button { get; init; }

    protected override void OnShow() => Button.Clicked += DispatchClickEvent;

    protected override void OnHide() => Button.Clicked -= DispatchClickEvent;

    protected virtual void OnButtonClicked() { }

    public void DispatchClickEvent()
    {
        OnButtonClicked();
        OnClickEvent?.Invoke();
    }
}
