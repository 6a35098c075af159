/*
 * Adds two rules to showing adverts: whether a player who has removed adverts may still see one,
 * and when the sound goes off and on. The public Show methods check the first rule, ask the
 * derived class to show the advert through the matching ShowLive method, and mute only if that
 * succeeds. The sound returns when the network reports the end, through the overridden On...
 * methods, which also pass the report on to the base class for dispatch in a later frame.
 * LinkAdvertSignals connects a network to these methods.
 */
namespace Game;

/// <summary>
/// Mutes the game during most adverts. Players who have bought the removal of adverts see only adverts that they ask for.
/// </summary>
public abstract class BaseAdsManager : AAdsManager
{
    public enum AdType { Interstitial, RewardedVideo, Popup, OfferWall }

    /// <summary>
    /// Read both when the advert starts and when it ends, so that muting and unmuting stay paired;
    /// being init-only, it cannot change in between.
    /// </summary>
    public bool MuteOnInterstitial { get; init; } = true;
    public bool MuteOnOfferWall { get; init; } = true;

    public override bool IsInterstitialReady => !HasRemoveAds && IsLiveInterstitialReady;
    /// <summary>
    /// Removing adverts blocks rewarded videos only if they are also turned off, which by default
    /// they are not. In all other cases the network's readiness decides.
    /// </summary>
    public override bool IsRewardedVideoReady => !(HasRemoveAds && IsRewardedVideoTurnedOff) && IsLiveRewardedVideoReady;
    public override bool IsOfferWallReady => !(HasRemoveAds && IsOfferWallTurnedOff) && IsLiveOfferWallReady;

    protected abstract bool IsLiveInterstitialReady { get; }
    protected abstract bool IsLiveRewardedVideoReady { get; }
    protected abstract bool IsLiveOfferWallReady { get; }

    protected abstract bool ShowLiveInterstitialIfReady(string placementID);
    protected abstract bool ShowLiveRewardedVideoIfReady(string placementID);
    protected abstract bool ShowLiveOfferWallIfReady(string placementID);

    protected virtual void MuteSoundsAndMusic() { }
    protected virtual void UnmuteSoundsAndMusic() { }

    public override bool ShowInterstitialIfReady(string source)
    {
        // The order matters: with adverts removed, the network is not asked at all, and if it
        // shows nothing, the method returns before muting, since no close would follow to restore
        // the sound.
        if (HasRemoveAds || !ShowLiveInterstitialIfReady(source)) return false;
        if (MuteOnInterstitial) MuteSoundsAndMusic();
        return true;
    }

    public override bool ShowRewardedVideoIfReady(string locationID)
    {
        if (HasRemoveAds && IsRewardedVideoTurnedOff || !ShowLiveRewardedVideoIfReady(locationID)) return false;
        MuteSoundsAndMusic();
        // Marks the video as playing, so that its result is held back until the network reports
        // the close.
        OnRewardedVideoPlayingChange(true);
        return true;
    }

    public override bool ShowOfferWallIfReady(string placementID)
    {
        if (HasRemoveAds && IsOfferWallTurnedOff || !ShowLiveOfferWallIfReady(placementID)) return false;
        if (MuteOnOfferWall) MuteSoundsAndMusic();
        return true;
    }

    protected override void OnInterstitialClosed()
    {
        // The sound returns immediately, while listeners hear of the close only when OnFrame
        // dispatches it.
        if (MuteOnInterstitial) UnmuteSoundsAndMusic();
        base.OnInterstitialClosed();
    }

    protected override void OnInterstitialFailed()
    {
        if (MuteOnInterstitial) UnmuteSoundsAndMusic();
        base.OnInterstitialFailed();
    }

    protected override void OnRewardedVideoWatchResult(string uniqueVideoID, bool completed)
    {
        // For videos, the result restores the sound, whether or not the video was completed; the
        // close report does not.
        UnmuteSoundsAndMusic();
        base.OnRewardedVideoWatchResult(uniqueVideoID, completed);
    }

    protected override void OnOfferWallVisibleChange(bool visible)
    {
        // Runs first, so that IsOfferWallOpen is already up to date when the sound is restored.
        // Opening the wall changes no sound here, because the Show method has muted it.
        base.OnOfferWallVisibleChange(visible);
        if (MuteOnOfferWall && !visible) UnmuteSoundsAndMusic();
    }

    /// <summary>Notifies a network that an advert of this type was shown, even if another network has shown it.</summary>
    protected static void NotifyListenerOnAdvertType(AAdverts? network, AdType adType, string placementID)
    {
        // Without a network there is nobody to notify. Likewise, a missing or disabled provider,
        // or one that does not implement the listener interface, is skipped below.
        if (network.OrNull() is not { } living) return;
        ILoadedAds? provider = adType switch
        {
            AdType.Interstitial => living.Interstitial,
            AdType.RewardedVideo => living.RewardedVideo,
            AdType.Popup => living.Popup,
            AdType.OfferWall => living.OfferWall,
            _ => throw new ArgumentOutOfRangeException(nameof(adType)),
        };
        (provider as IOnAdShownListener)?.OnAdShown(placementID);
    }

    /// <summary>Subscribes to the signals of an advert network.</summary>
    protected void LinkAdvertSignals(AAdverts network)
    {
        // A provider that is missing or disabled at this moment is null and gets no listeners;
        // enabling it later does not connect it.
        if (network.RewardedVideo is { } video)
        {
            video.OnVideoWatchResultSignal.AddListener(OnRewardedVideoWatchResult);
            video.OnVideoLoadedChangeSignal.AddListener(OnRewardedVideoAvailabilityChange);
            // Needed to release the result: the close sets IsVideoPlaying to false, and until then
            // OnFrame keeps the result waiting.
            video.OnVideoClosedSignal.AddListener(OnRewardedVideoClosed);
        }
        if (network.Interstitial is { } interstitial)
        {
            interstitial.OnInterstitialLoadedChangeSignal.AddListener(OnInterstitialLoaded);
            interstitial.OnInterstitialClosedSignal.AddListener(OnInterstitialClosed);
            interstitial.OnInterstitialFailedSignal.AddListener(OnInterstitialFailed);
        }
        if (network.Popup is { } popup)
        {
            popup.OnPopupLoadedChangeSignal.AddListener(OnPopupLoaded);
            popup.OnPopupClosedSignal.AddListener(OnPopupClosed);
        }
        if (network.OfferWall is { } offerWall)
        {
            offerWall.OnOfferWallLoadedChangeSignal.AddListener(OnOfferWallLoadedChange);
            offerWall.OnOfferWallVisibleChangeSignal.AddListener(OnOfferWallVisibleChange);
            offerWall.OnOfferWallCurrencyChangeSignal.AddListener(OnOfferWallCurrencyChange);
        }
    }
}
