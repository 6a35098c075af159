namespace Game;

/// <param name="OfferWallID">The offer wall's own name for the currency.</param>
public readonly record struct CurrencyIDTranslation(string OfferWallID, CurrencyID IngameID);

/// <summary>Finds out what the player has earned on the offer wall but not received yet.</summary>
[OnComponents]
public interface IOfferWallManager
{
    /// <param name="rewards">The rewards that have not been paid yet. After paying one, call <see cref="ConfirmRewardsAsClaimed"/> in the
    /// same frame.</param>
    /// <returns>False if <paramref name="updates"/> is null. True even if there are no new rewards.</returns>
    bool TryGetRewardDifference(IReadOnlyList<OfferWallCurrencyUpdate>? updates, out IReadOnlyList<CurrencyAmount> rewards);

    /// <summary>Records that a reward was paid, so that it is not paid again.</summary>
    void ConfirmRewardsAsClaimed(CurrencyAmount reward);
}

/// <summary>
/// Pays what the player has earned on the offer wall. The offer wall always reports the total of all earnings, so each reward is paid once,
/// even if a report is repeated or lost.
/// </summary>
public sealed class OfferWallManager : AServiceManager<IOfferWallManager>, IOfferWallManager
{
    public required IReadOnlyList<CurrencyIDTranslation> TranslationEntries { get; init; }

    /// <summary>Whether rewards are paid automatically when the offer wall reports them.</summary>
    public bool AllowAsyncCreditUpdates { get; set; } = true;

    protected override void OnStarted() =>
        AGame.WhenService<IAds>().Then(ads => Subscribe(ads.OnOfferWallCurrencyChangeSignal, OnOfferWallCurrencyChange));

    void OnOfferWallCurrencyChange(IReadOnlyList<OfferWallCurrencyUpdate> updates) => GameMode.DoWhenLoaded(() =>
    {
        if (!AllowAsyncCreditUpdates || !TryGetRewardDifference(updates, out var rewards)) return;
        if (rewards.Count > 0) GameLog.Write($"the offer wall has something to pay: [{string.Join(',', updates)}]");
        foreach (var reward in rewards)
            // Payment and confirmation are saved together at the end of the frame, so that a crash cannot cause a second payment.
            if (TryClaimReward(reward)) ConfirmRewardsAsClaimed(reward);
    });

    /// <summary>
    /// Translates the offer wall's name for a currency into the ID of that currency in the game. Returns <see cref="CurrencyID.Undefined"/>
    /// for an unknown name.
    /// </summary>
    public CurrencyID TranslateId(string currencyID) => TranslationEntries.FirstOrDefault(entry => entry.OfferWallID == currencyID).IngameID;

    public bool TryGetRewardDifference(IReadOnlyList<OfferWallCurrencyUpdate>? updates, out IReadOnlyList<CurrencyAmount> rewards)
    {
        var found = new List<CurrencyAmount>();
        rewards = found;
        if (updates == null) return false;
        var wallet = Currency.Instance!;
        wallet.BeginOfferWallHistory(ConsentManager.PlayerNumber);
        foreach (var update in updates)
        {
            var id = TranslateId(update.CurrencyID);
            if (id == CurrencyID.Undefined) continue;
            // When a currency is reported for the first time, only its latest earnings are paid. Older ones count as already paid.
            if (wallet.OfferWallHistory.TryAdd(id, Math.Max(0, update.Total - update.Change))) wallet.Save(DirtyFlag.OnEndOfFrame);
            double difference = update.Total - wallet.OfferWallHistory[id];
            if (difference > 0) found.Add(new(id, difference));
        }
        return true;
    }

    public static bool TryClaimReward(CurrencyAmount reward)
    {
        if (Currency.Instance is not { IsInitialized: true } wallet) return false;
        wallet.AddCurrency(reward, save: true);
        UnitorGame.EventAggregator?.Trigger(new EventRewardCurrencyReceived(reward, SpriteSize.RewardMajor));
        return true;
    }

    public void ConfirmRewardsAsClaimed(CurrencyAmount reward)
    {
        var wallet = Currency.Instance!;
        wallet.OfferWallHistory[reward.ID] = wallet.OfferWallHistory.GetValueOrDefault(reward.ID) + reward.Value;
        wallet.Save(DirtyFlag.OnEndOfFrame);
    }
}
