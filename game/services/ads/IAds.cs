namespace Game;

/// <summary>
/// Shows adverts and reports their outcome through signals. The methods that show an advert return whether a network has accepted the
/// request. The code that requests an advert has to pay the reward.
/// </summary>
[OnComponents]
public interface IAds
{
    bool IsInterstitialReady { get; }
    bool IsPopupReady { get; }
    bool IsRewardedVideoReady { get; }
    bool IsBannerReady { get; }

    /// <inheritdoc cref="IBannerAds.IsShown"/>
    bool IsBannerShown { get; }
    bool IsOfferWallReady { get; }
    bool IsRewardedVideoTurnedOff { get; }
    bool IsOfferWallTurnedOff { get; }

    /// <summary>
    /// Whether the player has bought the removal of adverts. Adverts that the player asks for, such as rewarded videos, remain.
    /// </summary>
    bool HasRemoveAds { get; set; }

    /// <summary>Whether the player is a developer of the game.</summary>
    bool IsDeveloper { get; set; }

    /// <summary>Whether mock adverts may be shown instead of real ones.</summary>
    bool ShowMockAds { get; }
    bool IsVideoPlaying { get; }
    bool IsOfferWallOpen { get; }

    /// <summary>
    /// Dispatched when the availability of rewarded videos may have changed. If the argument is false, another advert network can still
    /// have a video. <see cref="IsRewardedVideoReady"/> considers all networks.
    /// </summary>
    Signal<bool> OnRewardedVideoAvailabilityChangeSignal { get; }

    /// <summary>
    /// Dispatched after a rewarded video. The arguments are the ID that was passed to <see cref="ShowRewardedVideoIfReady"/>, and whether
    /// the video counts as watched.
    /// </summary>
    Signal<string, bool> OnRewardedVideoResultSignal { get; }
    Signal<bool> OnRewardedVideoPlayingChangeSignal { get; }
    Signal<bool> OnInterstitialLoadedSignal { get; }
    Signal OnInterstitialClosedSignal { get; }
    Signal OnInterstitialFailedSignal { get; }
    Signal<bool> OnPopupLoadedSignal { get; }
    Signal OnPopupClosedSignal { get; }
    Signal<bool> OnBannerVisibilityChangSignal { get; }
    Signal<bool> OnOfferWallLoadedChangeSignal { get; }
    Signal<bool> OnOfferWallVisibleChangeSignal { get; }
    Signal<IReadOnlyList<OfferWallCurrencyUpdate>> OnOfferWallCurrencyChangeSignal { get; }

    bool ShowInterstitialIfReady(string source);
    bool ShowPopupIfReady(string source);

    /// <param name="locationID">The part of the game that asks for the video. It is passed on to
    /// <see cref="OnRewardedVideoResultSignal"/>.</param>
    bool ShowRewardedVideoIfReady(string locationID);
    bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal);
    void HideBanner(BannerPosition position = BannerPosition.All);
    bool ShowOfferWallIfReady(string placementID);

    /// <summary>Requests what the player has earned on the offer wall. The promise fails if there is no offer wall.</summary>
    Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetOfferWallCurrencyUpdate();

    /// <summary>Returns the advert networks, in the order in which they are asked for adverts.</summary>
    IReadOnlyList<AAdverts> GetAdverts();

    /// <summary>Returns the advert networks of one type, in the order in which they are asked for adverts.</summary>
    IReadOnlyList<T> GetAdverts<T>() where T : AAdverts => [.. GetAdverts().OfType<T>()];

    /// <summary>Dispatches <see cref="OnRewardedVideoAvailabilityChangeSignal"/> again with the current availability.</summary>
    void UpdateRewardedVideoAvailability();
}
