namespace Game;

/// <param name="OfferWallID">The wall's own name for it.</param>
public readonly record struct CurrencyIDTranslation(string OfferWallID, CurrencyID IngameID);

/// <summary>Knows what the player has earned on the offer wall and not got yet.</summary>
[OnComponents]
public interface IOfferWallManager
{
    /// <param name="rewards">What is new in the reports. Whoever pays it calls <see cref="ConfirmRewardsAsClaimed"/> in the same frame.</param>
    /// <returns>Whether anything was reported.</returns>
    bool TryGetRewardDifference(IReadOnlyList<OfferWallCurrencyUpdate>? updates, out IReadOnlyList<CurrencyAmount> rewards);

    /// <summary>It will not be paid again.</summary>
    void ConfirmRewardsAsClaimed(CurrencyAmount reward);
}

/// <summary>
/// Pays what the player has earned on the offer wall. The wall tells the sum of all times, so that whatever was reported twice, or never
/// arrived, is paid once.
/// </summary>
public sealed class OfferWallManager : AServiceManager<IOfferWallManager>, IOfferWallManager
{
    public required IReadOnlyList<CurrencyIDTranslation> TranslationEntries { get; init; }

    /// <summary>Pays by itself whatever is reported.</summary>
    public bool AllowAsyncCreditUpdates { get; set; } = true;

    protected override void OnStarted() =>
        AGame.WhenService<IAds>().Then(ads => Subscribe(ads.OnOfferWallCurrencyChangeSignal, OnOfferWallCurrencyChange, Until.Destroyed));

    void OnOfferWallCurrencyChange(IReadOnlyList<OfferWallCurrencyUpdate> updates) => GameMode.DoWhenLoaded(() =>
    {
        if (!AllowAsyncCreditUpdates || !TryGetRewardDifference(updates, out var rewards)) return;
        if (rewards.Count > 0) GameLog.Write($"the offer wall has something to pay: [{string.Join(',', updates)}]");
        foreach (var reward in rewards)
            if (TryClaimReward(reward)) ConfirmRewardsAsClaimed(reward); // both are saved at the end of the frame, as one
    });

    /// <summary>None for a name that has no translation.</summary>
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
            // Whatever was earned before the first report is none of this game's business.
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
