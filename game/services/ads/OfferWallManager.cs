namespace Game;

/// <param name="OfferWallID">The wall's own name for it.</param>
public readonly record struct CurrencyIDTranslation(string OfferWallID, CurrencyID IngameID);

/// <summary>
/// Pays what the player has earned on the offer wall. The wall tells the sum of all times, so that whatever was reported twice, or never
/// arrived, is paid once.
/// </summary>
public sealed class OfferWallManager : AServiceManager<OfferWallManager>
{
    public required IReadOnlyList<CurrencyIDTranslation> TranslationEntries { get; init; }

    protected override void OnStarted() => AGame.WhenService<IAds>().Then(ads => Hear(ads.OnOfferWallCurrencyChangeSignal, OnOfferWallCurrencyChange, Until.Destroyed));

    void OnOfferWallCurrencyChange(IReadOnlyList<OfferWallCurrencyUpdate> updates) => GameMode.DoWhenLoaded(() =>
    {
        foreach (var update in updates)
            foreach (var currency in TranslationEntries)
                if (currency.OfferWallID == update.CurrencyID) Pay(update, currency.IngameID);
    });

    /// <summary>Amount and history are saved as one.</summary>
    static void Pay(OfferWallCurrencyUpdate update, CurrencyID id)
    {
        // Whatever was earned before the first report is none of this game's business.
        var wallet = Currency.Instance!;
        long paid = wallet.OfferWallHistory.TryGetValue(id, out double known) ? (long)known : Math.Max(0, update.Total - update.Change);
        if (update.Total <= paid) return;
        var reward = new CurrencyAmount(id, update.Total - paid);
        wallet.OfferWallHistory[id] = update.Total;
        wallet.AddCurrency(reward, save: true);
        UnitorGame.EventAggregator?.Trigger(new EventRewardCurrencyReceived(reward, SpriteSize.RewardMajor));
    }
}
