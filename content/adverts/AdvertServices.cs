using Engine;
using Game.Model.Wallet;
using Game.Services.Ads;

namespace Content.Adverts;

/// <summary>Who shows adverts, and when. Without a server only those come that the player asks for.</summary>
public static class AdvertServices
{
    public static SceneObject[] Build()
    {
        var adverts = new SceneObject("AdvertNetwork") { new MediationRewardedVideoAds(), new MediationInitializeWithConsent() };
        var network = adverts.Add(new MediationAdverts { AppID = "unitor" });
        SceneObject manager = new("Adverts") { new UnitorAdsManager { BackFill = [network], AdvertsWithOfferWall = network } };
        if (GameServer.Address == null) return [adverts, manager];

        foreach (var kind in (Component[])
        [
            new MediationInterstitialAds(), new MediationBannerAds(), new MediationOfferWallAds(), new OfferUsedTracking(),
            new MediationImpressionsTracking(),
        ]) adverts.Add(kind);
        manager.Add(new InterstitialDisplayManager());
        manager.Add(new OfferWallManager { TranslationEntries = [new("credits", CurrencyID.Diamonds)] });
        return [adverts, manager];
    }
}
