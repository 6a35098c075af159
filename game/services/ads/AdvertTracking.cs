namespace Game;

/// <summary>Records in the analytics which adverts from the game server the player sees, and their revenue.</summary>
public sealed class MediationImpressionsTracking : Component
{
    protected override void OnCreated() => AdvertNetwork.Seen += OnImpression;
    protected override void OnDestroyed() => AdvertNetwork.Seen -= OnImpression;

    static void OnImpression(Advert advert) => AGame.Service<IAnalytics>()?.LogEvent("adImpression",
        new("platform", "server"), new("source", advert.Network), new("unit", advert.Unit), new("format", advert.Name),
        new("currency", "USD"), new("value", advert.Revenue));
}

/// <summary>
/// Records in the analytics which offers of the offer wall the player opens. They are reported by the <see cref="IOfferConsumer"/> on the
/// same object.
/// </summary>
public sealed class OfferUsedTracking : Component
{
    const string OfferConsumedID = "OfferConsumed";

    protected override void OnCreated()
    {
        if (Get<IOfferConsumer>() is { } consumer) consumer.OnOfferConsumedEvent += OnOfferConsumed;
    }

    protected override void OnDestroyed()
    {
        if (Get<IOfferConsumer>() is { } consumer) consumer.OnOfferConsumedEvent -= OnOfferConsumed;
    }

    static void OnOfferConsumed(OfferConsumedArgs e) => AGame.Service<IAnalytics>()?.LogEvent(OfferConsumedID, new AnalyticsParameter("offer", e.OfferID));
}
