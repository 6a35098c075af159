/*
 * Derived managers start adverts through the abstract methods and call the protected On... methods
 * when a network reports something; the game listens to the public signals. Apart from the
 * banner's, these methods do not dispatch themselves: each stores an action in the slot of its
 * report kind, and OnFrame empties the slots in the order of the enum. IsVideoPlaying and
 * IsOfferWallOpen change at the moment of the report, so code that reads them can know of a change
 * before the listeners of the matching signal do.
 */
namespace Game;

/// <summary>
/// Collects the reports of the advert networks and dispatches them as signals once a frame, always in the same order. The result of a
/// rewarded video is held back until the video has closed. Changes of the banner are dispatched immediately.
/// </summary>
public abstract class AAdsManager : AServiceManager<IAds>, IAds
{
    /// <summary>The kinds of reports, in the order in which they are dispatched.</summary>
    enum Report
    {
        /// <summary>
        /// The values are used as indexes into the array of pending actions, so they must run from
        /// 0 without gaps. Moving a line changes the order in which listeners hear of reports from
        /// the same frame.
        /// </summary>
        VideoAvailability,
        /// <summary>
        /// Stands before VideoPlaying so that, once a video has closed, listeners receive its
        /// result before they hear that it is no longer playing.
        /// </summary>
        VideoResult,
        VideoPlaying,
        PopupLoaded,
        PopupClosed,
        InterstitialLoaded,
        InterstitialClosed,
        InterstitialFailed,
        OfferWallLoaded,
        OfferWallVisible,
        OfferWallCurrency,
    }

    /// <summary>The actions that dispatch the latest reports, one for each <see cref="Report"/>; null if there is no new report.</summary>
    readonly Action?[] _pending = new Action?[Enum.GetValues<Report>().Length];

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
    /// <summary>
    /// While this is true, OnFrame leaves a video result in its slot.
    /// </summary>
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

    /// <summary>
    /// Bypasses the slots and dispatches at once, with the manager's own readiness instead of the
    /// value that a network last reported.
    /// </summary>
    public void UpdateRewardedVideoAvailability() => OnRewardedVideoAvailabilityChangeSignal.Dispatch(IsRewardedVideoReady);

    protected void OnRewardedVideoAvailabilityChange(bool loaded) =>
        SetPending(Report.VideoAvailability, () => OnRewardedVideoAvailabilityChangeSignal.Dispatch(loaded));

    protected void OnRewardedVideoClosed() => OnRewardedVideoPlayingChange(false);

    protected void OnRewardedVideoPlayingChange(bool playing)
    {
        // Set now and not in the stored action, because OnFrame checks it before it reaches the
        // VideoPlaying slot. Once it is false, a waiting result goes out in the next pass.
        IsVideoPlaying = playing;
        SetPending(Report.VideoPlaying, () => OnRewardedVideoPlayingChangeSignal.Dispatch(playing));
    }

    protected virtual void OnRewardedVideoWatchResult(string uniqueVideoID, bool completed) =>
        SetPending(Report.VideoResult, () => OnRewardedVideoResultSignal.Dispatch(uniqueVideoID, completed));

    protected void OnPopupLoaded(bool loaded) => SetPending(Report.PopupLoaded, () => OnPopupLoadedSignal.Dispatch(loaded));
    protected virtual void OnPopupClosed() => SetPending(Report.PopupClosed, OnPopupClosedSignal.Dispatch);
    protected void OnInterstitialLoaded(bool loaded) => SetPending(Report.InterstitialLoaded, () => OnInterstitialLoadedSignal.Dispatch(loaded));
    protected virtual void OnInterstitialClosed() => SetPending(Report.InterstitialClosed, OnInterstitialClosedSignal.Dispatch);
    protected virtual void OnInterstitialFailed() => SetPending(Report.InterstitialFailed, OnInterstitialFailedSignal.Dispatch);

    /// <summary>
    /// Dispatches the new visibility of the banner immediately. Other reports of the advert networks are dispatched later, in
    /// <see cref="OnFrame"/>.
    /// </summary>
    protected virtual void OnBannerVisibilityChange(bool visible) => OnBannerVisibilityChangSignal.Dispatch(visible);

    protected void OnOfferWallLoadedChange(bool loaded) =>
        SetPending(Report.OfferWallLoaded, () => OnOfferWallLoadedChangeSignal.Dispatch(loaded));

    protected virtual void OnOfferWallVisibleChange(bool visible)
    {
        IsOfferWallOpen = visible;
        SetPending(Report.OfferWallVisible, () => OnOfferWallVisibleChangeSignal.Dispatch(visible));
    }

    /// <summary>
    /// The list is kept by reference until OnFrame dispatches it, so the caller must not change it
    /// after this call.
    /// </summary>
    protected void OnOfferWallCurrencyChange(IReadOnlyList<OfferWallCurrencyUpdate> updates) =>
        SetPending(Report.OfferWallCurrency, () => OnOfferWallCurrencyChangeSignal.Dispatch(updates));

    /// <summary>
    /// Each kind has one slot, so a newer report replaces one that is still waiting: if loaded is
    /// reported as true and then false before the next pass, listeners hear only false.
    /// </summary>
    void SetPending(Report report, Action dispatch) => _pending[(int)report] = dispatch;

    protected override void OnFrame()
    {
        // A listener may cause new reports during this loop. Those with a higher index still go
        // out in this pass; those with the same or a lower index wait for the next frame.
        for (int i = 0; i < _pending.Length; i++)
        {
            // Skips empty slots, and the result slot during a video. For example, a result that
            // arrives during playback stays in slot 1 while slot 2 dispatches that the video is
            // playing; after the close, slot 1 goes out first, then slot 2 with false.
            if (_pending[i] is not { } dispatch || i == (int)Report.VideoResult && IsVideoPlaying) continue;
            _pending[i] = null; // before the call, because a listener may cause the next report
            dispatch();
        }
    }
}
