namespace Game;

/// <summary>
/// Where the game asks for adverts and hears what became of them. A request that answers true has gone to a network, and its outcome
/// comes with the signals; one that answers false has no consequences. No advert pays anything: who asked for it does.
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

    /// <summary>A kind that is turned off is never ready for a player who has bought adverts away.</summary>
    bool IsRewardedVideoTurnedOff { get; }
    bool IsOfferWallTurnedOff { get; }

    /// <summary>The player has bought adverts away. Those that he asks for himself remain.</summary>
    bool HasRemoveAds { get; set; }

    /// <summary>Whoever works on the game plays it.</summary>
    bool IsDeveloper { get; set; }

    /// <summary>Adverts that nobody pays for will do.</summary>
    bool ShowMockAds { get; }
    bool IsVideoPlaying { get; }
    bool IsOfferWallOpen { get; }

    /// <summary>Tells whether a video can be watched from now on.</summary>
    Signal<bool> OnRewardedVideoAvailabilityChangeSignal { get; }

    /// <summary>The place that asked for it, and whether it was watched to its end.</summary>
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

    /// <param name="locationID">Comes back with the result.</param>
    bool ShowRewardedVideoIfReady(string locationID);
    bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal);
    void HideBanner(BannerPosition position = BannerPosition.All);
    bool ShowOfferWallIfReady(string placementID);

    /// <summary>Fails without an offer wall.</summary>
    Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetOfferWallCurrencyUpdate();

    /// <summary>The networks, in the order in which they are asked.</summary>
    IReadOnlyList<AAdverts> GetAdverts();

    /// <summary>Those of one kind, in the same order.</summary>
    IReadOnlyList<T> GetAdverts<T>() where T : AAdverts => [.. GetAdverts().OfType<T>()];

    /// <summary>Tells the listeners once more whether a video can be shown.</summary>
    void UpdateRewardedVideoAvailability();
}
