using System.Collections;

namespace Game;

/// <summary>A window that waits for its turn.</summary>
public sealed record PopUpWindowArgs(
    WindowDefinition? WindowDefinition, object? Context, Action<WindowReturnData>? OnClosedCallback, Action<WindowDetail>? OnOpenedCallback)
{
    /// <param name="id">Of the window. Without such a window nothing opens.</param>
    public PopUpWindowArgs(string id, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null)
        : this(UnitorGame.WindowMgr!.GetWindowDefinitionFromID(id), context, onClosedCallback, onOpenedCallback) { }

    public WindowDetail? OpenWindow() =>
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowDefinition, Context, OnClosedCallback, OnOpenedCallback);
}

/// <summary>What the game adds to the window manager.</summary>
public sealed class WindowExtensions : AServiceManager<WindowExtensions>
{
    readonly Queue<Action> _popUps = [];
    WindowDetail? _shop;

    /// <summary>The player's money, above everything.</summary>
    public CurrencyOverlay? CurrencyOverlay { get; init; }

    /// <summary>Short texts that slide over the screen.</summary>
    public PopupNotificationController? PopUpNotifications { get; init; }

    public bool HasWaitingPopUps => _popUps.Count > 0;

    protected override void OnStarted() =>
        AGame.WhenService<ScreenManager>().Then(screens => screens.OnScreenWillChangeSignal.AddListener(OnScreenWillChange));

    /// <summary>The first screen comes behind the loading picture.</summary>
    void OnScreenWillChange()
    {
        if (UnitorGameLoader.IsFinished) StartRoutine(CoverScreenChange());
    }

    static IEnumerator CoverScreenChange()
    {
        LoadingOverlay.StartLoading();
        while (UnitorGame.ScreenMgr!.NextScreenName != null) yield return null; // it may end without a new screen
        LoadingOverlay.FinishLoading();
    }

    /// <inheritdoc cref="CurrencyOverlay.SetWindowCurrencies"/>
    public void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles) => CurrencyOverlay.OrNull()?.SetWindowCurrencies(roles);

    /// <inheritdoc cref="CurrencyOverlay.WillRequireCurrencies"/>
    public void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles) => CurrencyOverlay.OrNull()?.WillRequireCurrencies(roles);

    /// <summary>A price in diamonds cannot be paid.</summary>
    public void OnInsufficientGems()
    {
        if (SpecialOffersManager.Instance?.TryShowActiveOfferOrStartNew() == true) return;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop, new IAPShopWindowContext(IAPShopTabType.Diamonds));
    }

    /// <summary>One such window at a time. An older one below other windows gives way.</summary>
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

    /// <summary>An older shop below other windows gives way.</summary>
    /// <param name="parent">Stays below it. None opens it on its own.</param>
    public void ShowShop(ShopContext? context = null, WindowDetail? parent = null, Action<WindowReturnData>? onClosedCallback = null)
    {
        var windows = UnitorGame.WindowMgr!;
        if (_shop != null && windows.GetTopWindow() != _shop) windows.CloseWindowImmediately(_shop);
        _shop = windows.OpenWindow(WindowID.Shop, parent, context, closed =>
        {
            onClosedCallback?.Invoke(closed);
            if (_shop?.UniqueID == closed.UniqueID) _shop = null;
        });
    }

    /// <summary>
    /// Opens a window as soon as the game can be seen and no other is open. They come one at a time, in the order of the calls.
    /// </summary>
    public void EnqueuePopUp(string id, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null) =>
        EnqueuePopUp(new PopUpWindowArgs(id, context, onClosedCallback, onOpenedCallback));

    /// <inheritdoc cref="EnqueuePopUp(string, object?, Action{WindowReturnData}?, Action{WindowDetail}?)"/>
    public void EnqueuePopUp(WindowDefinition? definition, object? context = null, Action<WindowReturnData>? onClosedCallback = null,
        Action<WindowDetail>? onOpenedCallback = null) =>
        EnqueuePopUp(new PopUpWindowArgs(definition, context, onClosedCallback, onOpenedCallback));

    void EnqueuePopUp(PopUpWindowArgs popUp) => EnqueuePopUp(() => popUp.OpenWindow());

    /// <summary>For one that may have become pointless until its turn.</summary>
    /// <param name="open">Called in that turn.</param>
    public void EnqueuePopUp(Action open)
    {
        _popUps.Enqueue(open);
        if (_popUps.Count == 1) StartRoutine(ShowPopUpRoutine());
    }

    /// <summary>Between two frames without a window nobody can open the next one of a row.</summary>
    IEnumerator ShowPopUpRoutine()
    {
        var windows = UnitorGame.WindowMgr!;
        while (_popUps.Count > 0)
        {
            bool wasFree = windows.OpenedWindows.Count == 0;
            yield return null;
            if (!wasFree || windows.OpenedWindows.Count > 0 || !Interruptions.IsGameVisible) continue;
            SafeCall.Invoke(_popUps.Peek(), "opening of a pop-up");
            _popUps.Dequeue(); // only now: a callback that asks for another one finds the queue at work
        }
    }
}
