namespace Game;

/// <summary>
/// Collects the reports of the advert networks and dispatches them as signals once a frame, always in the same order. The result of a
/// rewarded video is held back until the video has closed. Changes of the banner are dispatched immediately.
/// </summary>
public abstract class AAdsManager : AServiceManager<IAds>, IAds
{
    [Flags]
    enum Report
    {
        VideoAvailability = 1,
        VideoResult = 2,
        VideoPlaying = 4,
        PopupLoaded = 8,
        PopupClosed = 16,
        InterstitialLoaded = 32,
        InterstitialClosed = 64,
        InterstitialFailed = 128,
        OfferWallLoaded = 256,
        OfferWallVisible = 512,
        OfferWallCurrency = 1024,
    }

    Report _pending;
    bool _isVideoLoaded, _isPopupLoaded, _isInterstitialLoaded, _isOfferWallLoaded;
    (string ID, bool Completed) _videoResult;
    IReadOnlyList<OfferWallCurrencyUpdate> _currencyUpdates = [];

    public abstract bool IsInterstitialReady { get; }
    public abstract bool IsPopupReady { get; }
    public abstract bool IsRewardedVideoReady { get; }
    public abstract bool IsBannerReady { get; }
    public abstract bool IsBannerShown { get; }
    public abstract bool IsOfferWallReady { get; }
    public virtual bool IsRewardedVideoTurnedOff => false;
    public virtual bool IsOfferWallTurnedOff => false;
    public abstract bool HasRemoveAds { get; set; }
    public bool IsDeveloper { get; set; } = Run.Current.Options.HasTools;
    public bool ShowMockAds => IsDeveloper;
    public bool IsVideoPlaying { get; private set; }
    public bool IsOfferWallOpen { get; private set; }

    public Signal<bool> OnRewardedVideoAvailabilityChangeSignal { get; } = new();
    public Signal<string, bool> OnRewardedVideoResultSignal { get; } = new();
    public Signal<bool> OnRewardedVideoPlayingChangeSignal { get; } = new();
    public Signal<bool> OnInterstitialLoadedSignal { get; } = new();
    public Signal OnInterstitialClosedSignal { get; } = new();
    public Signal OnInterstitialFailedSignal { get; } = new();
    public Signal<bool> OnPopupLoadedSignal { get; } = new();
    public Signal OnPopupClosedSignal { get; } = new();
    public Signal<bool> OnBannerVisibilityChangSignal { get; } = new();
    public Signal<bool> OnOfferWallLoadedChangeSignal { get; } = new();
    public Signal<bool> OnOfferWallVisibleChangeSignal { get; } = new();
    public Signal<IReadOnlyList<OfferWallCurrencyUpdate>> OnOfferWallCurrencyChangeSignal { get; } = new();

    public abstract bool ShowInterstitialIfReady(string source);
    public abstract bool ShowPopupIfReady(string source);
    public abstract bool ShowRewardedVideoIfReady(string locationID);
    public abstract bool PreloadBanner(BannerPosition position, BannerSize size);
    public abstract bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal);
    public abstract void HideBanner(BannerPosition position = BannerPosition.All);
    public abstract void DestroyBanner();
    public abstract bool ShowOfferWallIfReady(string placementID);
    public abstract Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetOfferWallCurrencyUpdate();

    public abstract IReadOnlyList<AAdverts> GetAdverts();

    public void UpdateRewardedVideoAvailability() => OnRewardedVideoAvailabilityChangeSignal.Dispatch(IsRewardedVideoReady);

    protected void OnRewardedVideoAvailabilityChange(bool loaded) => SetPending(Report.VideoAvailability, ref _isVideoLoaded, loaded);

    protected void OnRewardedVideoClosed() => OnRewardedVideoPlayingChange(false);

    protected void OnRewardedVideoPlayingChange(bool playing)
    {
        IsVideoPlaying = playing;
        _pending |= Report.VideoPlaying;
    }

    protected virtual void OnRewardedVideoWatchResult(string uniqueVideoID, bool completed) =>
        SetPending(Report.VideoResult, ref _videoResult, (uniqueVideoID, completed));

    protected void OnPopupLoaded(bool loaded) => SetPending(Report.PopupLoaded, ref _isPopupLoaded, loaded);
    protected virtual void OnPopupClosed() => _pending |= Report.PopupClosed;
    protected void OnInterstitialLoaded(bool loaded) => SetPending(Report.InterstitialLoaded, ref _isInterstitialLoaded, loaded);
    protected virtual void OnInterstitialClosed() => _pending |= Report.InterstitialClosed;
    protected virtual void OnInterstitialFailed() => _pending |= Report.InterstitialFailed;

    /// <summary>
    /// Dispatches the new visibility of the banner immediately. Other reports of the advert networks are dispatched later, in
    /// <see cref="OnFrame"/>.
    /// </summary>
    protected virtual void OnBannerVisibilityChange(bool visible) => OnBannerVisibilityChangSignal.Dispatch(visible);

    protected void OnOfferWallLoadedChange(bool loaded) => SetPending(Report.OfferWallLoaded, ref _isOfferWallLoaded, loaded);

    protected virtual void OnOfferWallVisibleChange(bool visible)
    {
        IsOfferWallOpen = visible;
        _pending |= Report.OfferWallVisible;
    }

    protected void OnOfferWallCurrencyChange(IReadOnlyList<OfferWallCurrencyUpdate> updates) =>
        SetPending(Report.OfferWallCurrency, ref _currencyUpdates, updates);

    void SetPending<T>(Report report, ref T state, T value)
    {
        state = value;
        _pending |= report;
    }

    protected override void OnFrame()
    {
        if (_pending == 0) return;
        if (TakePending(Report.VideoAvailability)) OnRewardedVideoAvailabilityChangeSignal.Dispatch(_isVideoLoaded);
        if (!IsVideoPlaying && TakePending(Report.VideoResult)) OnRewardedVideoResultSignal.Dispatch(_videoResult.ID, _videoResult.Completed);
        if (TakePending(Report.VideoPlaying)) OnRewardedVideoPlayingChangeSignal.Dispatch(IsVideoPlaying);
        if (TakePending(Report.PopupLoaded)) OnPopupLoadedSignal.Dispatch(_isPopupLoaded);
        if (TakePending(Report.PopupClosed)) OnPopupClosedSignal.Dispatch();
        if (TakePending(Report.InterstitialLoaded)) OnInterstitialLoadedSignal.Dispatch(_isInterstitialLoaded);
        if (TakePending(Report.InterstitialClosed)) OnInterstitialClosedSignal.Dispatch();
        if (TakePending(Report.InterstitialFailed)) OnInterstitialFailedSignal.Dispatch();
        if (TakePending(Report.OfferWallLoaded)) OnOfferWallLoadedChangeSignal.Dispatch(_isOfferWallLoaded);
        if (TakePending(Report.OfferWallVisible)) OnOfferWallVisibleChangeSignal.Dispatch(IsOfferWallOpen);
        if (TakePending(Report.OfferWallCurrency)) OnOfferWallCurrencyChangeSignal.Dispatch(_currencyUpdates);
    }

    /// <summary>
    /// Returns whether an advert network has sent this report since the last call. To be called before the report's signal is dispatched,
    /// because a listener may cause the next report.
    /// </summary>
    bool TakePending(Report report)
    {
        if ((_pending & report) == 0) return false;
        _pending &= ~report;
        return true;
    }
}
