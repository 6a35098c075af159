namespace Framework;

/// <summary>A view with one button, whose clicks count only while the view is shown.</summary>
public class SingleButtonViewBehaviour : AViewBehaviour
{
    public event Action? OnClickEvent;

    /// <summary>None is the one on its object.</summary>
    public Button? Button { get; set; }

    protected override void OnShow()
    {
        if (Button == null) Button = Get<Button>();
        if (Button != null) Button.Clicked += DispatchClickEvent;
    }

    protected override void OnHide()
    {
        if (Button != null) Button.Clicked -= DispatchClickEvent;
    }

    protected virtual void OnButtonClicked() { }

    public void DispatchClickEvent()
    {
        OnButtonClicked();
        OnClickEvent?.Invoke();
    }
}
