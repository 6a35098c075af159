namespace Game;

/// <param name="WatchedAd">None when the box was a present.</param>
public sealed record EventMysterySubBoxOpened(MysteryBoxRecordsEntry Reward, MysteryBoxRewardSubBox Definition, bool? WatchedAd) : IEvent;

/// <summary>
/// Boxes that open one after another, each for a video. What the next one holds is drawn before the player sees it. A whole row brings a
/// key, and enough keys open the big box.
/// </summary>
public sealed class MysteryBoxManager : AServiceManager<MysteryBoxManager>
{
    public const int BoxesInRow = 5;
    const double MinCoins = 900;

    /// <summary>Coins that wait in a box grow with the player's units.</summary>
    public static readonly RemoteFlag AllowMysteryBoxRewardRefresh = new("allow_mysterybox_coin_reward_refresh", true);

    RemoteConfigField<MysteryBoxSystemRewardsObject> _remoteRewards = null!;
    MysteryBoxSystemRewardsObject? _importedRewards;

    /// <summary>Hold unless remote ones are complete.</summary>
    public required MysteryBoxSystemRewardsObject Rewards { get; init; }

    public int GetRequiredAmountOfKeys => ActiveRewards.RequiredKeysAmount;

    MysteryBoxSystemRewardsObject ActiveRewards =>
        _importedRewards ?? (_remoteRewards.Value is { IsComplete: true } remote ? remote : Rewards);

    static AppDataSO Progress => SaveData.AppData;
    static int BestUnitLevel => GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered;

    protected override void OnCreated()
    {
        base.OnCreated();
        _remoteRewards = new("townversion_mystery_box_rewards", Rewards);
    }

    /// <summary>Makes a text the setup in use until the game ends.</summary>
    /// <returns>False when it is none, or not complete. Then nothing changes.</returns>
    public bool JSONImport(string text)
    {
        if (!JsonDataStorageUtils.TryDeserialize(text, out MysteryBoxSystemRewardsObject? read) || read is not { IsComplete: true }) return false;
        _importedRewards = read;
        return true;
    }

    /// <summary>What the next box holds; none if it has nothing to give. It is drawn anew when it is worth little by now.</summary>
    public MysteryBoxRecordsEntry? GetNextReward()
    {
        var reward = Progress.LatestRecordedMysteryRewards[Progress.SubMysteryBoxIndexToOpenNext];
        bool isOutdated = reward is { RewardType: RewardType.TimeSkip } && Progress.MysteryBoxLastGeneratedAtUnitLevel < BestUnitLevel;
        return reward == null || isOutdated && AllowMysteryBoxRewardRefresh ? GenerateNextReward() : reward;
    }

    /// <summary>Draws and records what the next box holds.</summary>
    public MysteryBoxRecordsEntry? GenerateNextReward()
    {
        int index = Progress.SubMysteryBoxIndexToOpenNext;
        return Progress.RecordMysteryBoxReward(GenerateSubMysteryReward(ActiveRewards.MysteryBoxRewardSubBoxes[index]), index, BestUnitLevel);
    }

    /// <summary>Draws until there is something to give.</summary>
    /// <returns>None if there never will be.</returns>
    public static MysteryBoxRecordsEntry? GenerateSubMysteryReward(MysteryBoxRewardSubBox box)
    {
        while (box.CanGive)
        {
            if (box.Choose(Chance.Range(0f, 1f)) is not { CanBeGiven: true } pair) continue;
            double amount = Math.Truncate(pair.MinRewardValue);
            return new(pair.RewardType, pair.RewardType switch
            {
                RewardType.TimeSkip => GetCoins(amount),
                RewardType.Diamonds => amount + 1,
                _ => amount,
            });
        }
        return null;
    }

    static double GetCoins(double minutes)
    {
        double coins = GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip((float)minutes).Currency.Value;
        return Math.Max(MinCoins, MathHelper.RoundToXLeadingDigits(coins, 2, RoundingMode.Ceil));
    }

    /// <summary>Opens the next box.</summary>
    /// <param name="watchedAd">None when it is a present.</param>
    public MysteryBoxRecordsEntry? ClaimVideoBoxReward(bool? watchedAd)
    {
        var reward = GetNextReward();
        if (reward != null) ReceiveMysteryReward(reward, watchedAd);
        Progress.TotalMysteryBoxAdsWatched++;
        if (Progress.SubMysteryBoxIndexToOpenNext + 1 < BoxesInRow) Progress.SubMysteryBoxIndexToOpenNext++;
        else
        {
            Progress.CurrentAmountOfMysteryBoxKeys++;
            ResetCurrentSubBoxesStreak();
        }
        GenerateNextReward();
        return reward;
    }

    /// <summary>Gives what the next box holds, which stays as it is.</summary>
    /// <inheritdoc cref="ClaimVideoBoxReward"/>
    public void ReceiveMysteryReward(MysteryBoxRecordsEntry reward, bool? watchedAd, SpriteSize rewardSize = SpriteSize.RewardMinor)
    {
        Give(reward.RewardType, reward.Amount, rewardSize);
        var box = ActiveRewards.MysteryBoxRewardSubBoxes[Progress.SubMysteryBoxIndexToOpenNext];
        UnitorGame.EventAggregator?.Trigger(new EventMysterySubBoxOpened(reward, box, watchedAd));
    }

    /// <summary>The row begins anew with its first box, and nothing is drawn for it.</summary>
    public static void ResetCurrentSubBoxesStreak() => Progress.BeginMysteryBoxRow();

    /// <summary>Opens the big box. It takes all keys.</summary>
    /// <returns>What it has paid into the wallet.</returns>
    public IReadOnlyList<CurrencyAmount> ClaimMysteryBox()
    {
        var paid = ReceiveMainMysteryReward(ActiveRewards.FinalMysteryBoxRewardBundle, out var rewards);
        Progress.CurrentAmountOfMysteryBoxKeys = 0;
        UnitorGame.EventAggregator?.Trigger(new EventFinalMysteryBoxOpened(rewards));
        return paid;
    }

    /// <summary>Gives all of it.</summary>
    /// <param name="rewards">How much there was of each kind; in minutes where the player got their coins.</param>
    /// <returns>What it has paid into the wallet.</returns>
    public static IReadOnlyList<CurrencyAmount> ReceiveMainMysteryReward(
        IEnumerable<MysteryBoxRewardProbabilityPair> bundle, out IReadOnlyDictionary<RewardType, double> rewards)
    {
        var paid = new List<CurrencyAmount>();
        var given = new Dictionary<RewardType, double>();
        foreach (var pair in bundle.Where(static pair => pair.CanBeGiven))
        {
            double amount = Math.Truncate(pair.MinRewardValue) + (pair.RewardType is RewardType.TimeSkip or RewardType.Diamonds ? 1 : 0);
            var reward = Give(pair.RewardType, pair.RewardType == RewardType.TimeSkip ? GetCoins(amount) : amount);
            if (reward is AUnitorCurrencyReward money) paid.Add(money.CurrencyAmount);
            given[pair.RewardType] = amount;
        }
        rewards = given;
        return paid;
    }

    static IUnitorReward Give(RewardType type, double amount, SpriteSize size = SpriteSize.RewardMinor)
    {
        var reward = RewardFactory.BuildReward(type, amount, size);
        reward.TryClaim(showNotification: true);
        return reward;
    }
}
