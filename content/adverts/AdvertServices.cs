namespace Content;

/// <summary>Builds the services that show adverts. Without a server, only videos for a reward are available.</summary>
public static class AdvertServices
{
    public static SceneObject[] Build()
    {
        var adverts = new SceneObject("AdvertNetwork") { new MediationRewardedVideoAds(), new MediationInitializeWithConsent() };
        var network = adverts.Add(new MediationAdverts { AppID = "unitor" });
        if (GameServer.Address == null) return [adverts, new("Adverts") { new UnitorAdsManager { BackFill = [network] } }];

        foreach (var kind in (Component[])
        [
            new MediationInterstitialAds(), new MediationBannerAds(), new MediationOfferWallAds(), new OfferUsedTracking(),
            new MediationImpressionsTracking(),
        ]) adverts.Add(kind);
        return
        [
            adverts,
            new("OtherTitles") { new CrossPromotionManager() },
            new("TitlesAsAdverts")
            {
                new CrossPromoInterstitialAds(),
                // A pop-up for another game waits by default until three other pop-up adverts were shown. This game has no others, so it
                // would wait forever.
                new CrossPromoPopupAds { NumAdsCooldown = 0, RemoteConfigParamCooldownAds = "cross_promo_cooldown_num_popups" },
                new CrossPromoRewardedAds(),
                new CrossPromoAds().Assign(out var titles),
            },
            new("Adverts")
            {
                new UnitorAdsManager { FirstPriority = [titles], BackFill = [network], AdvertsWithOfferWall = network },
                new InterstitialDisplayManager(),
                new OfferWallManager { TranslationEntries = [new("credits", CurrencyID.Diamonds)] },
            },
        ];
    }
}
