namespace Content;

/// <summary>What looks different from skin to skin. Each skin has something for every id.</summary>
public static class ElementIds
{
    public static readonly Asset<GameModeSpriteID> LevelPill = new(() => new()), FinishLine = new(() => new()), Place = new(() => new()),
        UnitShadow = new(() => new());

    /// <summary>The small mystery boxes.</summary>
    public static readonly Asset<GameModeSpriteID> PrizeBox = new(() => new()), UsedPrizeBox = new(() => new());

    public static readonly Asset<GameModeColorID> Stars = new(() => new());

    /// <summary>Behind a new unit, from the back to the front.</summary>
    public static readonly Asset<GameModeColorID>
        NewUnitGround = new(() => new()), NewUnitGradient = new(() => new()), NewUnitRays = new(() => new()), NewUnitGlow = new(() => new()),
        NewUnitSparks = new(() => new());

    /// <summary>The buy control: money enough, still saving, not for sale yet.</summary>
    public static readonly Asset<GameModeSpriteID> BuyReady = new(() => new()), BuySaving = new(() => new()), BuyLocked = new(() => new());

    /// <summary>The hand that shows the next move.</summary>
    public static readonly Asset<GameModeSpriteID> Hand = new(() => new()), HandPress = new(() => new());

    public static readonly Asset<GameModeSpriteID> Man = new(() => new()), Woman = new(() => new());

    [InGlobalData]
    public static readonly Asset<GameModeSkinIDs> ForCode = new(() => new()
    {
        SpeedUpIcon = new(),
        BoxSkins = [.. Enumerable.Range(0, (int)BoxQuality.Legendary + 1).Select(_ => Box())],
        UpgradeSkins = new Dictionary<UpgradeType, GameModeSpriteID>
        {
            [UpgradeType.Track] = new(),
            [UpgradeType.Discount] = new(),
            [UpgradeType.Nitro] = new(),
            [UpgradeType.Speed] = new(),
            [UpgradeType.OfflineEarningsMultiplier] = new(),
        },
    });

    static BoxSkin Box() => new() { ClosedSpriteID = new(), OpenSpriteID = new(), CoverSpriteID = new() };
}
