using System.Numerics;

namespace Game;

/// <summary>
/// The base class of the game's windows. It also tells the currency bar which currencies to show. Windows that only display something use
/// this class directly.
/// </summary>
public class WindowControllerExtended : BaseWindowController
{
    Vector2 _openingClick;

    /// <summary>
    /// The currencies that the currency bar shows while the window has the focus. Other counters appear when money flies to them.
    /// </summary>
    public IReadOnlyList<GameModeCurrencyID> CurrenciesInOverlay { get; init; } = [];

    /// <summary>Whether currency that the player has won must not fly to its counter while the window has the focus.</summary>
    public bool SuspendCurrencyFlyIns { get; set; }

    public bool ShowBanner { get; init; }
    public bool SuppressInterstitialsWhileOpen { get; init; } = true;

    /// <summary>Whether to suppress the advert that can appear when the player closes this window and no other window is open.</summary>
    public bool SuppressInterstitialsOnClose { get; set; }

    /// <summary>Whether analytics count the window as a screen of its own.</summary>
    public bool SendScreenViewEvent { get; init; }

    /// <summary>
    /// Whether to ignore a click right after the window has opened. To be set for windows that open unexpectedly, if a wrong click could
    /// cost something or end an offer.
    /// </summary>
    public bool OpensUnderClicks { get; init; }

    /// <summary>
    /// Whether the window opens after a click that many players repeat. For a moment, further clicks at the same position are ignored,
    /// because they could buy something or end an offer.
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

    /// <summary>Calls the action as soon as the window is visible, or never if the window is destroyed before.</summary>
    public void DoWhenShown(Action action)
    {
        if (IsVisible) action();
        else AGame.Instance?.InvokeWhen(() => this == null || IsVisible, () =>
        {
            if (this != null) action();
        });
    }
}

/// <summary>A window that needs data of a certain type. If it is opened without such data, it closes immediately.</summary>
public abstract class WindowControllerExtended<TContext> : FeatureWindowController where TContext : class
{
    /// <summary>The data with which the window was opened, or null if it was missing or had the wrong type.</summary>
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
