using System.Collections;

namespace Game;

/// <summary>A window that is to be opened later, with its data and callbacks.</summary>
public sealed record PopUpWindowArgs(
    WindowDefinition? WindowDefinition, object? Context, Action<WindowReturnData>? OnClosedCallback, Action<WindowDetail>? OnOpenedCallback)
{
    /// <param name="id">The ID of the window. If there is no such window, nothing opens.</param>
    public PopUpWindowArgs(string id, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null)
        : this(UnitorGame.WindowMgr!.GetWindowDefinitionFromID(id), context, onClosedCallback, onOpenedCallback) { }

    public WindowDetail? OpenWindow() =>
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowDefinition, Context, OnClosedCallback, OnOpenedCallback);
}

/// <summary>Opens pop-ups one after another, and gives access to the shop and the currency bar.</summary>
public sealed class WindowExtensions : AServiceManager<WindowExtensions>
{
    readonly Queue<Action> _popUps = [];

    /// <summary>The bar with the player's currencies, above all windows.</summary>
    public CurrencyOverlay? CurrencyOverlay { get; init; }

    /// <summary>Slides short messages over the screen.</summary>
    public PopupNotificationController? PopUpNotifications { get; init; }

    public bool HasWaitingPopUps => _popUps.Count > 0;

    protected override void OnStarted() =>
        AGame.WhenService<ScreenManager>().Then(screens => screens.OnScreenWillChangeSignal.AddListener(OnScreenWillChange));

    /// <summary>
    /// Shows a loading overlay while the screen changes, except at the start of the game, which has its own loading screen.
    /// </summary>
    void OnScreenWillChange()
    {
        if (UnitorGameLoader.IsFinished) StartRoutine(CoverScreenChange());
    }

    static IEnumerator CoverScreenChange()
    {
        LoadingOverlay.StartLoading();
        while (UnitorGame.ScreenMgr!.NextScreenName != null) yield return null; // null as soon as the change has ended, even if it has failed
        LoadingOverlay.FinishLoading();
    }

    /// <inheritdoc cref="CurrencyOverlay.SetWindowCurrencies"/>
    public void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles) => CurrencyOverlay.OrNull()?.SetWindowCurrencies(roles);

    /// <inheritdoc cref="CurrencyOverlay.WillRequireCurrencies"/>
    public void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles) => CurrencyOverlay.OrNull()?.WillRequireCurrencies(roles);

    /// <summary>
    /// To be called when the player cannot pay a price in diamonds. Shows a special offer if possible, otherwise the diamonds in the shop.
    /// </summary>
    public void OnInsufficientGems()
    {
        if (SpecialOffersManager.Instance?.TryShowActiveOfferOrStartNew() == true) return;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop, new IAPShopWindowContext(IAPShopTabType.Diamonds));
    }

    /// <summary>Opens a window above all others. If it is already open below another window, it is closed first.</summary>
    public void OpenOnTop(string id, object? context = null, Action<WindowReturnData>? onClosedCallback = null)
    {
        var windows = UnitorGame.WindowMgr!;
        if (windows.GetOpenedWindow(id) is { } open)
        {
            if (windows.GetTopWindow() == open) return;
            windows.CloseWindowImmediately(open);
        }
        windows.OpenWindowOnRoot(id, context, onClosedCallback);
    }

    /// <summary>Opens the shop. If it is already open below another window, it is closed first.</summary>
    /// <param name="parent">The window directly above which the shop opens, or null to open it above all windows.</param>
    public void ShowShop(ShopContext? context = null, WindowDetail? parent = null, Action<WindowReturnData>? onClosedCallback = null)
    {
        var windows = UnitorGame.WindowMgr!;
        if (windows.GetTopWindow()?.WindowDefinition.ID != WindowID.Shop) windows.CloseWindowImmediately(WindowID.Shop);
        windows.OpenWindow(WindowID.Shop, parent, context, onClosedCallback);
    }

    /// <summary>
    /// Opens a window as soon as the game is visible and no other window is open. Several windows open one after another, in the order of
    /// the calls.
    /// </summary>
    public void EnqueuePopUp(string id, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null) =>
        EnqueuePopUp(new PopUpWindowArgs(id, context, onClosedCallback, onOpenedCallback));

    /// <inheritdoc cref="EnqueuePopUp(string, object?, Action{WindowReturnData}?, Action{WindowDetail}?)"/>
    public void EnqueuePopUp(WindowDefinition? definition, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null) =>
        EnqueuePopUp(new PopUpWindowArgs(definition, context, onClosedCallback, onOpenedCallback));

    void EnqueuePopUp(PopUpWindowArgs popUp) => EnqueuePopUp(() => popUp.OpenWindow());

    /// <summary>Queues a pop-up that is skipped if it is no longer needed when its turn comes.</summary>
    /// <param name="open">Called when it is the pop-up's turn. Opens the window, or does nothing if the window is no longer needed.</param>
    public void EnqueuePopUp(Action open)
    {
        _popUps.Enqueue(open);
        if (_popUps.Count == 1) StartRoutine(ShowPopUpRoutine());
    }

    /// <summary>
    /// Opens the queued pop-ups. Waits until no window has been open for two frames, because another window can open right after one has
    /// closed.
    /// </summary>
    IEnumerator ShowPopUpRoutine()
    {
        var windows = UnitorGame.WindowMgr!;
        while (_popUps.Count > 0)
        {
            bool wasFree = windows.OpenedWindows.Count == 0;
            yield return null;
            if (!wasFree || windows.OpenedWindows.Count > 0 || !Interruptions.IsGameVisible) continue;
            SafeCall.Invoke(_popUps.Peek(), "opening of a pop-up");
            _popUps.Dequeue(); // removed only now, because a callback that queues another pop-up must not start a second routine
        }
    }
}
