namespace Framework;

/// <summary>Names one view, so that others who do not know it can wait until it is shown.</summary>
public sealed class ViewIdentifier : DataAsset
{
    bool _wasHidden;

    public Signal ShowSignal { get; } = new();
    public Signal HideSignal { get; } = new();
    public bool IsVisible { get; private set; }

    /// <summary>Until the view is hidden once.</summary>
    public bool IsFirstTimeVisible => IsVisible && !_wasHidden;

    public void OnShow()
    {
        IsVisible = true;
        ShowSignal.Dispatch();
    }

    public void OnHide()
    {
        _wasHidden |= IsVisible; // screens are hidden once before anybody sees them
        IsVisible = false;
        HideSignal.Dispatch();
    }
}

/// <summary>Makes the view on its object known.</summary>
public sealed class ViewStateNotifier : AViewBehaviour
{
    public required ViewIdentifier Identifier { get; init; }

    protected override void OnShow() => Identifier.OnShow();

    protected override void OnHide() => Identifier.OnHide();
}
