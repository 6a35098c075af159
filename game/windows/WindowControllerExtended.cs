using System.Numerics;

namespace Game;

/// <summary>
/// A window of this game, complete for those that only show something. It tells the currency bar what the player needs to see beside it.
/// </summary>
public class WindowControllerExtended : BaseWindowController
{
    Vector2 _openingClick;

    /// <summary>None slides the bar away.</summary>
    public IReadOnlyList<GameModeCurrencyID> CurrenciesInOverlay { get; init; } = [];

    /// <summary>What the player wins waits in its place while the window has the focus.</summary>
    public bool SuspendCurrencyFlyIns { get; set; }

    public bool ShowBanner { get; init; }
    public bool SuppressInterstitialsWhileOpen { get; init; } = true;

    /// <summary>Closing it as the last window brings no advert.</summary>
    public bool SuppressInterstitialsOnClose { get; set; }

    /// <summary>Statistics count it as a screen of its own.</summary>
    public bool SendScreenViewEvent { get; init; }

    /// <summary>
    /// Whether the window shows a price and can open while the player clicks on other things. A click that comes at once, at the pointer's
    /// position by then, is ignored: it was meant for what the window covers.
    /// </summary>
    public bool OpensUnderClicks { get; init; }

    /// <summary>
    /// Whether the window opens at a click that many players repeat, and shows a price or the end of an offer there. For a moment, further
    /// clicks at that position are ignored.
    /// </summary>
    public bool OpensUnderDoubleClick { get; init; }

    public Signal SignalOnPrepareToOpenWindow { get; } = new();

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        SignalOnPrepareToOpenWindow.Dispatch();
    }

    protected override void OnWindowOpening()
    {
        base.OnWindowOpening();
        _openingClick = Pointer.Position;
    }

    protected override void OnWindowOpened()
    {
        base.OnWindowOpened();
        if (OpensUnderDoubleClick) Pointer.AbsorbClicksAt(_openingClick);
        if (!OpensUnderClicks) return;
        Pointer.Cancel();
        Pointer.AbsorbHastyClick(Object);
    }

    protected override void OnWindowStateChange()
    {
        base.OnWindowStateChange();
        if (!HasFocus || UnitorGame.WindowExt is not { } bar) return;
        if (State == WindowState.Opening) bar.WillRequireCurrencies(CurrenciesInOverlay);
        else if (State == WindowState.Opened) bar.SetWindowCurrencies(CurrenciesInOverlay);
    }

    /// <summary>Once the window is seen; never, if it ends before.</summary>
    public void DoWhenShown(Action action)
    {
        if (IsVisible) action();
        else AGame.Instance?.InvokeWhen(() => this == null || IsVisible, () =>
        {
            if (this != null) action();
        });
    }
}

/// <summary>
/// A window that makes no sense without its context: opened without it, it closes at once. Some of these belong to a feature.
/// </summary>
public abstract class WindowControllerExtended<TContext> : FeatureWindowController where TContext : class
{
    /// <summary>What the window was opened with.</summary>
    public TContext? Context { get; private set; }

    protected sealed override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Context = context as TContext;
        if (Context != null) PrepareToOpenWindow(Context);
        else CloseWindowImmediately();
    }

    protected abstract void PrepareToOpenWindow(TContext context);
}
