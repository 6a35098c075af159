namespace Game;

/// <summary>Shows the banner from an early unit on, wherever the screen and the windows over it allow one.</summary>
public sealed class BannerDisplayManager : Component
{
    static readonly RemoteConfigField<int> ShowFromCarLevel = new("banner_min_lvl", 2);

    bool _isBannerSuspended, _unlocked;

    /// <summary>Whether somebody has decided it for the current view.</summary>
    bool? _isAllowed;

    /// <summary>The last word has the window that was opened last. One that allows a banner does so while it stands quite open.</summary>
    static bool IsBannerAllowed
    {
        get
        {
            bool isAllowed = UnitorGame.ScreenMgr?.ActiveSceneController is UnitorBaseScreenController { ShowBanner: true };
            foreach (var window in UnitorGame.WindowMgr?.OpenedWindows ?? [])
            {
                if (window.WindowController.OrNull() is not WindowControllerExtended controller) continue;
                if (!controller.ShowBanner) isAllowed = false;
                else if (window.State == WindowState.Opened) isAllowed = true;
            }
            return isAllowed;
        }
    }

    protected override void OnStarted()
    {
        Subscribe(UnitorGame.ScreenMgr?.OnScreenChangedSignal, OnScreenChanged);
        Subscribe(UnitorGame.WindowMgr?.OnWindowEventSignal, OnWindowEvent);
        Subscribe(Event.Of<EventGameModeTransition>(), OnGameModeTransition);
    }

    void OnScreenChanged(string screen) => DecideInCurrentView(null);

    void OnWindowEvent(WindowEventType kind, WindowDetail? window) => DecideInCurrentView(null);

    /// <summary>Until the next window or screen, whatever the one that is there says.</summary>
    public void AllowBannerInCurrentView() => DecideInCurrentView(true);

    /// <inheritdoc cref="AllowBannerInCurrentView"/>
    public void DisallowBannerInCurrentView() => DecideInCurrentView(false);

    void DecideInCurrentView(bool? isAllowed)
    {
        _isAllowed = isAllowed;
        Refresh();
    }

    void OnGameModeTransition(EventGameModeTransition e) => SetBannerSuspended(!e.Finished);

    /// <summary>Suspended, there is none, whatever the screen allows.</summary>
    public void SetBannerSuspended(bool suspended)
    {
        _isBannerSuspended = suspended;
        Refresh();
    }

    void Refresh()
    {
        if (!_unlocked && GameMode.Current is { } mode) _unlocked = mode.Economy.LifetimeLastUnitLevelDiscovered >= ShowFromCarLevel;
        bool isWanted = _unlocked && !_isBannerSuspended && (_isAllowed ?? IsBannerAllowed);
        if (AGame.Service<IAds>() is not { } ads || isWanted == ads.IsBannerShown) return;
        if (isWanted) ads.ShowBannerIfReady(BannerPosition.Bottom);
        else ads.HideBanner();
    }
}
