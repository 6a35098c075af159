namespace Framework;

/// <summary>Identifies a view, so that other code can find out whether it is visible without having a reference to it.</summary>
public sealed class ViewIdentifier : DataAsset
{
    bool _wasHidden;

    public Signal ShowSignal { get; } = new();
    public Signal HideSignal { get; } = new();
    public bool IsVisible { get; private set; }

    /// <summary>Whether the view is visible for the first time.</summary>
    public bool IsFirstTimeVisible => IsVisible && !_wasHidden;

    public void OnShow()
    {
        IsVisible = true;
        ShowSignal.Dispatch();
    }

    public void OnHide()
    {
        _wasHidden |= IsVisible; // new screens are hidden before they are first shown, which must not set _wasHidden
        IsVisible = false;
        HideSignal.Dispatch();
    }
}

/// <summary>Reports the visibility of its parent view to a <see cref="ViewIdentifier"/>.</summary>
public sealed class ViewStateNotifier : AViewBehaviour
{
    public required ViewIdentifier Identifier { get; init; }

    protected override void OnShow() => Identifier.OnShow();

    protected override void OnHide() => Identifier.OnHide();
}
