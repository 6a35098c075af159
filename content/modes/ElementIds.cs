namespace Content;

/// <summary>The ids of pictures and colours that can differ between skins. Each skin has a value for every id.</summary>
public static class ElementIds
{
    public static readonly Asset<GameModeSpriteID> LevelPill = new(() => new()), FinishLine = new(() => new()), Place = new(() => new()),
        UnitShadow = new(() => new());

    /// <summary>The pictures of a small mystery box, before and after it is opened.</summary>
    public static readonly Asset<GameModeSpriteID> PrizeBox = new(() => new()), UsedPrizeBox = new(() => new());

    public static readonly Asset<GameModeColorID> Stars = new(() => new());

    /// <summary>The colours behind a new unit when it is presented, from the back to the front.</summary>
    public static readonly Asset<GameModeColorID>
        NewUnitGround = new(() => new()), NewUnitGradient = new(() => new()), NewUnitRays = new(() => new()), NewUnitGlow = new(() => new()),
        NewUnitSparks = new(() => new());

    /// <summary>
    /// The pictures of the buy control: for a unit that the player can afford, for one that is still too expensive, and for one that cannot
    /// be bought yet.
    /// </summary>
    public static readonly Asset<GameModeSpriteID> BuyReady = new(() => new()), BuySaving = new(() => new()), BuyLocked = new(() => new());

    /// <summary>
    /// The normal picture of a hand, and its picture while it presses something. The hand shows the player what to do, or merges units
    /// automatically.
    /// </summary>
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
