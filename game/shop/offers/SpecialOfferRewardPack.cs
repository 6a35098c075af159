using Newtonsoft.Json;

namespace Game;

public sealed record SpecialOffersConfig
{
    public SharedParams SharedParameters { get; init; } = new();

    /// <summary>All special offers, with the better ones later in the list.</summary>
    public SpecialOfferRewardPack[] SpecialOffers { get; init; } = [];
}

public sealed record SharedParams
{
    /// <summary>
    /// The minimum time between the last display of an offer and the start of a new offer, in hours. Never less than
    /// <see cref="SpecialOfferRewardPack.RecentPurchaseTime"/>, because an offer that starts again right after its purchase could show a
    /// better unit than the player gets.
    /// </summary>
    [Within(0)]
    public double MinDelayHours { get; init => field = Math.Max(value, SpecialOfferRewardPack.RecentPurchaseTime.TotalHours); } = 0.08;

    /// <summary>The minimum number of hours until an offer that was shown opens by itself again.</summary>
    [Within(0)] public double MinShowDelayHours { get; init; } = 6;
}

/// <summary>
/// A special offer, sold for a limited time at a discount. It contains a unit near the player's best one, and can also contain diamonds,
/// golden boxes and the removal of adverts.
/// </summary>
public sealed record SpecialOfferRewardPack
{
    /// <summary>
    /// The time for which <see cref="GetNumTimesBought"/> ignores a new purchase. In this time, the offer still shows the unit that was
    /// bought.
    /// </summary>
    internal static readonly TimeSpan RecentPurchaseTime = TimeSpan.FromSeconds(90);

    /// <summary>The id of the special offer, which is also the id of its product in the store.</summary>
    public string ID { get; init; } = "";
    public int ShowAfterUnitLvlUnlocked { get; init; } = 8;
    [Within(0)] public double HourDuration { get; init; } = 1;
    [Within(0, 100)] public int PercentDiscount { get; init; } = 75;
    [Within(0)] public double Diamonds { get; init; } = 100;
    [Within(0)] public int NumGoldenBoxes { get; init; } = 8;
    public bool HasAdAway { get; init; } = true;

    static SlotsSO Board => GameModeSaveData.Main.Slots;

    public int GetNumTimesBought()
    {
        int bought = SaveData.AppData.GetNumTimesSpecialOfferBought(ID);
        bool isRecent = SaveData.AppData.TryGetSpecialOfferLastBoughtTime(ID, out var time) && Run.Clock.LocalNow - time < RecentPurchaseTime;
        return isRecent ? Math.Max(0, bought - 1) : bought;
    }

    /// <summary>
    /// The level of the offered unit relative to the player's best one: 0 at first, -1 after one purchase, and -2 after two or more. A new
    /// purchase does not count until the time <see cref="RecentPurchaseTime"/> has passed.
    /// </summary>
    [JsonIgnore] public int UnitLevelOffset => -Math.Min(GetNumTimesBought(), 2);

    public int GetUnitLevel() =>
        Math.Clamp(GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered + UnitLevelOffset, 1, GameMode.Main!.GetMaxUnitLevel());

    public bool IsConditionsMet() => GameMode.Current != null
        && GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= ShowAfterUnitLvlUnlocked
        && AGame.Service<IPurchasingManager>()?.GetProduct(ID) != null;

    /// <summary>
    /// Gives the player everything in the offer. Units and boxes go to the main game mode, whose save stores them until they can be put on
    /// the board.
    /// </summary>
    public void GrantContent()
    {
        GrantUnit();
        if (Diamonds > 0) RewardFactory.BuildReward(RewardType.Diamonds, Diamonds, SpriteSize.RewardMajor).TryClaim(showNotification: true);
        if (NumGoldenBoxes > 0)
        {
            Board.NumEnqueuedGoldCrates += NumGoldenBoxes;
            UnitorGame.EventAggregator?.Trigger(new EventGoldenBoxGained(NumGoldenBoxes));
        }
        if (HasAdAway) TurnAdvertsOff();
    }

    void GrantUnit()
    {
        int level = GetUnitLevel(), best = GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered;
        bool isOnBoard = GameMode.CurrentIfReady is { IsMainGameMode: true }
            && RewardFactory.BuildReward(RewardType.Unit, level - best, SpriteSize.Huge).TryClaim(showNotification: true);
        if (!isOnBoard) Board.EnqueueUnitBox(new UnitBoxSO { UnitLevel = level, BoxQuality = BoxQuality.Shop });
    }

    static void TurnAdvertsOff()
    {
        SaveData.AppData.HasRemoveAds = true;
        if (AGame.Service<IAds>() is AAdsManager adverts)
        {
            adverts.HasRemoveAds = true;
            adverts.HideBanner();
            adverts.DestroyBanner();
        }
        UnitorGame.EventAggregator?.Trigger(new EventAdsRemoved());
    }

    public IReadOnlyDictionary<string, double> GetRewardsForAnalytics() => new Dictionary<string, double>
    {
        [AnalyticsRewardID.UnitLevel] = GetUnitLevel(),
        [AnalyticsRewardID.AdRemove] = HasAdAway ? 1 : 0,
        [AnalyticsRewardID.Gems] = Diamonds,
        [AnalyticsRewardID.GoldenBoxes] = NumGoldenBoxes,
    };
}

/// <summary>Gives the player the contents of a special offer that was bought.</summary>
public sealed class AutoSpecialOfferPurchaseReward : RewardlessPurchaseResolver
{
    protected override bool ApplyReward(string productID)
    {
        if (!SpecialOffersManager.TryGetOfferByID(productID, out var offer)) return false;
        offer.GrantContent();
        SaveData.AppData.RegisterSpecialOfferBought(productID);
        return true;
    }
}
