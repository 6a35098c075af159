namespace Game;

/// <summary>
/// Shows the advert banner if the player has discovered a unit of level <see cref="ShowFromCarLevel"/> or higher, and if the current screen
/// and its windows allow a banner.
/// </summary>
public sealed class BannerDisplayManager : Component
{
    static readonly RemoteConfigField<int> ShowFromCarLevel = new("banner_min_lvl", 2);

    bool _isBannerSuspended, _unlocked;

    /// <summary>
    /// Overrides <see cref="IsBannerAllowed"/> until the screen changes or a window opens or closes; null for no override.
    /// </summary>
    bool? _isAllowedInView;

    /// <summary>
    /// Whether the current screen and its windows allow an advert banner. The window that was opened last decides; without windows, the
    /// screen does. A window that allows the banner is ignored while it opens or closes.
    /// </summary>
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

    void OnScreenChanged(string screen) => SetAllowedInView(null);

    void OnWindowEvent(WindowEventType kind, WindowDetail? window) => SetAllowedInView(null);

    /// <summary>
    /// Allows the advert banner until the screen changes or a window opens or closes, even if the current screen or window does not allow
    /// one.
    /// </summary>
    public void AllowBannerInCurrentView() => SetAllowedInView(true);

    /// <summary>
    /// Forbids the advert banner until the screen changes or a window opens or closes, even if the current screen or window allows one.
    /// </summary>
    public void DisallowBannerInCurrentView() => SetAllowedInView(false);

    void SetAllowedInView(bool? isAllowed)
    {
        _isAllowedInView = isAllowed;
        Refresh();
    }

    void OnGameModeTransition(EventGameModeTransition e) => SetBannerSuspended(!e.Finished);

    /// <summary>Suspends or resumes the advert banner. A suspended banner is hidden, even if the current screen allows it.</summary>
    public void SetBannerSuspended(bool suspended)
    {
        _isBannerSuspended = suspended;
        Refresh();
    }

    void Refresh()
    {
        if (!_unlocked && GameMode.Current is { } mode) _unlocked = mode.Economy.LifetimeLastUnitLevelDiscovered >= ShowFromCarLevel;
        bool isWanted = _unlocked && !_isBannerSuspended && (_isAllowedInView ?? IsBannerAllowed);
        if (AGame.Service<IAds>() is not { } ads || isWanted == ads.IsBannerShown) return;
        if (isWanted) ads.ShowBannerIfReady(BannerPosition.Bottom);
        else ads.HideBanner();
    }
}
