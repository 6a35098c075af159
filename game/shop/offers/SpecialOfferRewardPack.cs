using Newtonsoft.Json;

namespace Game;

public sealed record SpecialOffersConfig
{
    public SharedParams SharedParameters { get; init; } = new();

    /// <summary>The further on, the better.</summary>
    public SpecialOfferRewardPack[] SpecialOffers { get; init; } = [];
}

public sealed record SharedParams
{
    /// <summary>From the last look at an offer to the next offer.</summary>
    [Within(0)] public double MinDelayHours { get; init; } = 0.08;

    /// <summary>From the last look at an offer until it opens by itself again.</summary>
    [Within(0)] public double MinShowDelayHours { get; init; } = 6;
}

/// <summary>What is sold for a while, at a discount: a unit near the best one, diamonds, golden boxes, and a game without adverts.</summary>
public sealed record SpecialOfferRewardPack
{
    /// <summary>For so long the purchase at hand does not count yet: it shows what it has just given.</summary>
    static readonly TimeSpan Afterwards = TimeSpan.FromSeconds(90);

    /// <summary>The id of its product.</summary>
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
        bool isAtHand = SaveData.AppData.TryGetSpecialOfferLastBoughtTime(ID, out var time) && Run.Clock.LocalNow - time < Afterwards;
        return isAtHand ? Math.Max(0, bought - 1) : bought;
    }

    /// <summary>From the best unit: that one at first, then one and two levels less.</summary>
    [JsonIgnore] public int UnitLevelOffset => -Math.Min(GetNumTimesBought(), 2);

    public int GetUnitLevel() =>
        Math.Clamp(GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered + UnitLevelOffset, 1, GameMode.Main!.GetMaxUnitLevel());

    public bool IsConditionsMet() => GameMode.Current != null
        && GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= ShowAfterUnitLvlUnlocked
        && AGame.Service<IPurchasingManager>()?.GetProduct(ID) != null;

    /// <summary>All of it belongs to the main mode. What finds no place there now waits for one in its save.</summary>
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

/// <summary>Gives what is in an offer that was bought.</summary>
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
