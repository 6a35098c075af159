namespace Game;

/// <param name="WatchedAd">True if the player watched a video to open the box; null if the box was free. Never false.</param>
public sealed record EventMysterySubBoxOpened(MysteryBoxRecordsEntry Reward, MysteryBoxRewardSubBox Definition, bool? WatchedAd) : IEvent;

/// <summary>
/// Manages the mystery boxes. The small boxes of a row are opened one after another, each for a video, except for a free one in the
/// tutorial. A completed row brings a key, and enough keys open the big box. The content of the next small box is chosen before the player
/// sees it.
/// </summary>
public sealed class MysteryBoxManager : AServiceManager<MysteryBoxManager>
{
    public const int BoxesInRow = 5;
    const double MinCoins = 900;

    /// <summary>Whether coins in the next mystery box are replaced by a new reward when the player has discovered a better unit.</summary>
    public static readonly RemoteFlag AllowMysteryBoxRewardRefresh = new("allow_mysterybox_coin_reward_refresh", true);

    RemoteConfigField<MysteryBoxSystemRewardsObject> _remoteRewards = null!;
    MysteryBoxSystemRewardsObject? _importedRewards;

    /// <summary>The default contents of the mystery boxes. The remote configuration can replace them.</summary>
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

    /// <summary>Replaces the possible contents of the mystery boxes with contents from a JSON text, until the game ends.</summary>
    /// <returns>False if the text cannot be read or its contents are incomplete. Then nothing changes.</returns>
    public bool JSONImport(string text)
    {
        if (!JsonDataStorageUtils.TryDeserialize(text, out MysteryBoxSystemRewardsObject? read) || read is not { IsComplete: true }) return false;
        _importedRewards = read;
        return true;
    }

    /// <summary>
    /// Returns the content of the next small mystery box, or null if the box has nothing to give. With
    /// <see cref="AllowMysteryBoxRewardRefresh"/>, coins are replaced by a new random reward after the player has discovered a better unit.
    /// </summary>
    public MysteryBoxRecordsEntry? GetNextReward()
    {
        var reward = Progress.LatestRecordedMysteryRewards[Progress.SubMysteryBoxIndexToOpenNext];
        bool isOutdated = reward is { RewardType: RewardType.TimeSkip } && Progress.MysteryBoxLastGeneratedAtUnitLevel < BestUnitLevel;
        return reward == null || isOutdated && AllowMysteryBoxRewardRefresh ? GenerateNextReward() : reward;
    }

    /// <summary>Chooses the content of the next small mystery box at random, and stores it in the save file.</summary>
    public MysteryBoxRecordsEntry? GenerateNextReward()
    {
        int index = Progress.SubMysteryBoxIndexToOpenNext;
        return Progress.RecordMysteryBoxReward(GenerateSubMysteryReward(ActiveRewards.MysteryBoxRewardSubBoxes[index]), index, BestUnitLevel);
    }

    /// <summary>Chooses one of the box's rewards at random. Rewards that cannot be given are left out.</summary>
    /// <returns>The reward, or null if the box has none that can be given.</returns>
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

    /// <summary>Opens the next small mystery box and gives its content to the player.</summary>
    /// <param name="watchedAd">True if the player watched a video to open the box; null if the box is free. Never false.</param>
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

    /// <summary>Gives the player a reward from the next small mystery box, without moving on to the box after it.</summary>
    /// <inheritdoc cref="ClaimVideoBoxReward"/>
    public void ReceiveMysteryReward(MysteryBoxRecordsEntry reward, bool? watchedAd, SpriteSize rewardSize = SpriteSize.RewardMinor)
    {
        Give(reward.RewardType, reward.Amount, rewardSize);
        var box = ActiveRewards.MysteryBoxRewardSubBoxes[Progress.SubMysteryBoxIndexToOpenNext];
        UnitorGame.EventAggregator?.Trigger(new EventMysterySubBoxOpened(reward, box, watchedAd));
    }

    /// <summary>Starts a new row of small mystery boxes. Their contents are not chosen yet.</summary>
    public static void ResetCurrentSubBoxesStreak() => Progress.BeginMysteryBoxRow();

    /// <summary>Opens the big mystery box, which uses up all keys, and gives its content to the player.</summary>
    /// <returns>The amounts that were added to the wallet.</returns>
    public IReadOnlyList<CurrencyAmount> ClaimMysteryBox()
    {
        var paid = ReceiveMainMysteryReward(ActiveRewards.FinalMysteryBoxRewardBundle, out var rewards);
        Progress.CurrentAmountOfMysteryBoxKeys = 0;
        UnitorGame.EventAggregator?.Trigger(new EventFinalMysteryBoxOpened(rewards));
        return paid;
    }

    /// <summary>Gives the player the rewards of the big mystery box. Rewards that cannot be given are left out.</summary>
    /// <param name="rewards">The amount of each reward that was given. Coins are counted in minutes of earnings.</param>
    /// <returns>The amounts that were added to the wallet.</returns>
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
