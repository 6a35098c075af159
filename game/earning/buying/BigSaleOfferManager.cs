namespace Game;

public sealed record BigSaleConfig
{
    public bool Enabled { get; init; }
    [Within(1, 12)] public int OfferedUnitCount { get; init; } = 4;
    [Within(0)] public int DiamondCost { get; init; } = 3;

    /// <summary>The minimum time between two sale offers, in seconds.</summary>
    [Within(1)] public float CooldownSeconds { get; init; } = 180;

    /// <summary>The probability that the purchase of a unit opens a sale offer, from 0 to 1.</summary>
    [Within(0, 1)] public float TriggerChance { get; init; } = 0.2f;
    [Within(1)] public int MinUnitLevel { get; init; } = 8;
}

public sealed record BigSaleContext(GameMode GameMode, int UnitLevel, int UnitCount, int DiamondCost);

public enum BigSaleResultType { Declined, BoughtForVideo, BoughtForGems }

public sealed record BigSaleResult(BigSaleContext Context, BigSaleResultType ResultType);

public sealed record EventBigSaleResult(BigSaleResult Result) : IEvent;

/// <summary>Sometimes turns the purchase of a unit into an offer of several units.</summary>
public sealed class BigSaleOfferManager : GameModeService<BigSaleOfferManager>
{
    static readonly RemoteConfigField<BigSaleConfig> ConfigRemote = new("big_sale_config", new());

    public required WindowDefinition BigSaleWindowDefinition { get; init; }

    public static BigSaleConfig Config => ConfigRemote;

    public bool IsEnabled => Config.Enabled;

    /// <summary>Whether the last sale offer is long enough ago and the player has discovered a high enough unit.</summary>
    public bool IsBigSaleReady => (Run.Clock.UtcNow - GameMode!.SaveData.Economy.LastBigSaleOfferTriggerTime).TotalSeconds >= Config.CooldownSeconds
        && GameMode.Economy.LifetimeLastUnitLevelDiscovered >= Config.MinUnitLevel;

    /// <returns>Whether a sale offer was opened. If so, the caller must not sell the unit, because the unit is sold when the player accepts
    /// or declines the offer.</returns>
    public bool TryTriggerBigSale(int unitLevel)
    {
        var mode = GameMode!;
        var price = mode.Economy.GetUnitCoinPrice(unitLevel);
        var economy = mode.SaveData.Economy;
        var now = Run.Clock.UtcNow;
        if (economy.LastBigSaleOfferTriggerTime > now) economy.LastBigSaleOfferTriggerTime = now; // a clock that was set back must not delay the next offer
        if (!IsEnabled || !IsBigSaleReady || !Currency.Instance!.HasEnoughCurrency(price)) return false;
        if (Chance.Range(0f, 1f) > Config.TriggerChance) return false;
        var context = new BigSaleContext(mode, unitLevel, Config.OfferedUnitCount, Config.DiamondCost);
        if (UnitorGame.WindowMgr!.OpenWindowOnRoot(BigSaleWindowDefinition, context) is not { } window) return false;
        window.OnAnswer<BigSaleResult>(result => Sell(result, price));
        economy.LastBigSaleOfferTriggerTime = now;
        return true;
    }

    /// <summary>Charges the coins for one unit and delivers all offered units, or only one if the player declined the offer.</summary>
    static void Sell(BigSaleResult? result, CurrencyAmount price)
    {
        if (result == null) return;
        var (mode, level, count, _) = result.Context;
        bool isAccepted = result.ResultType != BigSaleResultType.Declined;
        Currency.Instance!.SpendCurrency(price, save: true);
        mode.UnitStore.MakeRoom(level, UnitStore.RemovableForCoins);
        for (int i = 0; i < (isAccepted ? count : 1); i++) mode.UnitBoxManager.SpawnBoxWhenSlotAvailable(level, BoxQuality.Shop);
        UnitorGame.EventAggregator?.Trigger(new EventBigSaleResult(result));
        if (isAccepted) UnitorGame.EventAggregator?.Trigger(new EventUnitRewardReceived(level));
    }
}
