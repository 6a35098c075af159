namespace Content;

/// <summary>
/// The prices, earnings and rewards of all game modes. The events share their tables; the main game has its own prices and earnings.
/// </summary>
public static partial class Economies
{
    const double K = 1e3, M = 1e6, B = 1e9, T = 1e12;

    /// <summary>
    /// The number of player levels in each game mode, far more than players normally reach. After the last level, the game could not show
    /// the player when the next diamonds come.
    /// </summary>
    const int PlayerLevels = 1_000;

    /// <summary>
    /// The base price of each unit in an event, and what the unit earns per second. Most events raise the prices of better units. The table
    /// begins with unit level 1.
    /// </summary>
    static readonly (double Price, double Earnings)[] Units =
    [
        (200, 4), (600, 9), (2 * K, 19), (6 * K, 40), (15 * K, 85), (45 * K, 180), (150 * K, 400), (450 * K, 850), (1.3 * M, 1_800), (4 * M, 3_700),
        (12 * M, 7_800), (40 * M, 16 * K), (130 * M, 34 * K), (450 * M, 72 * K), (1.5 * B, 150 * K), (3.5 * B, 320 * K), (8 * B, 680 * K),
        (18 * B, 1.4 * M), (40 * B, 3 * M), (90 * B, 6.3 * M), (200 * B, 13.3 * M), (450 * B, 28 * M), (1 * T, 59 * M), (2.3 * T, 125 * M),
        (5 * T, 260 * M), (11 * T, 550 * M), (25 * T, 1.15 * B), (55 * T, 2.4 * B), (120 * T, 5 * B), (270 * T, 10.5 * B),
    ];

    /// <summary>
    /// One row for each of the first player levels: the experience that completes the level in an event, and the diamonds for reaching the
    /// level in the main game. An event reduces this reward to at most five diamonds.
    /// </summary>
    static readonly (int Experience, int Diamonds)[] Players =
    [
        (5, 0), (10, 0), (12, 5), (43, 0), (55, 0), (80, 5), (95, 0), (120, 0), (170, 0), (210, 10), (250, 0), (300, 0), (350, 0), (420, 10),
        (500, 10), (650, 0), (850, 15), (1_100, 15), (1_400, 15), (1_800, 15), (2_300, 20), (2_900, 20), (3_500, 20), (4_200, 20), (5_000, 20),
        (5_800, 25), (6_600, 25), (7_400, 25), (8_200, 25), (9_000, 25),
    ];

    /// <summary>The numbers of slots on the board and on the road, and the first player level with these numbers.</summary>
    static readonly (int From, int Board, int Road)[] SlotCounts =
    [
        (1, 4, 2), (2, 5, 2), (3, 6, 3), (4, 8, 4), (6, 8, 5), (7, 9, 5), (8, 9, 6), (9, 10, 6), (11, 11, 6), (12, 11, 7), (13, 12, 7),
        (16, 12, 8),
    ];

    /// <summary>
    /// The usual economy of an event: 16 units in three days. Good units cost more than in <see cref="Units"/>, and free boxes often
    /// contain lower units than in a long event.
    /// </summary>
    public static readonly Asset<EconomyDefinition> Event = new(() => Create(16, DearUnit, ModestFreeBox, GoldenBox));

    /// <summary>The economy of an event with 30 units, more than most players see in the three days of the event.</summary>
    public static readonly Asset<EconomyDefinition> Long = new(() => Create(Units.Length, DistantUnit, FreeBox, GoldenBox));

    /// <summary>The economies of events with fewer units, whose prices rise faster from unit to unit.</summary>
    public static readonly Asset<EconomyDefinition> Short = new(() => CreateShort(12)), Shortest = new(() => CreateShort(10));

    [InGlobalData]
    public static readonly Asset<FeatureUnlockLevels> Features = new(() => new()
    {
        UnlockLevels = new()
        {
            [FeatureIDs.SpeedUp] = [3],
            [FeatureIDs.Shop] = [4],
            [FeatureIDs.BoostBox] = [4],
            [FeatureIDs.Quests] = [5],
            [FeatureIDs.AutoMerge] = [6],
            [FeatureIDs.FreeUpgrade] = [6],
            [FeatureIDs.LuckyWheel] = [9],
            [FeatureIDs.TimePotions] = [8],
            [FeatureIDs.ShopFreeGems] = [9],
            [FeatureIDs.Leaderboards] = [10],
            [FeatureIDs.MysteryBox] = [12],
        },
    });

    static EconomyDefinition CreateShort(int unitLevels)
    {
        const double extraGrowth = 20; // the price grows by this factor per unit level, in addition to the growth in the table Units
        return Create(unitLevels, Priced, static best => Box(best - 8), static best => Box(best - 7));

        UnitLevelData Priced(int level) => Unit(level) with
        {
            BasePrice = Units[level - 1].Price * Math.Pow(extraGrowth, level - 1),
            // From unit 8 on, the buy control offers lower units than usual. Otherwise, players who come for only a few minutes could not
            // afford the offered unit for a long time.
            InstantBuyUnitLevel = Math.Max(Math.Clamp(level - 4, 1, 3), level - 6),
        };
    }

    static EconomyDefinition Create(
        int unitLevels, Func<int, UnitLevelData> unit, Func<int, UnitLevelProbabilityWeight[]> freeBox, Func<int, UnitLevelProbabilityWeight[]> goldenBox) =>
        Create(isMain: false, Rows(unitLevels, unit), Rows(PlayerLevels, Player), Rows(Units.Length, freeBox), Rows(Units.Length, goldenBox),
            track: Growing(5 * K, 6), discount: Growing(50 * K, 5), nitro: Growing(500 * K, 40), speed: Growing(100 * K, 5), night: Growing(40 * K, 5));

    /// <param name="track">Returns the price of each level of the road upgrade. The parameters after this one do the same for the other
    /// upgrades.</param>
    static EconomyDefinition Create(
        bool isMain, UnitLevelData[] units, UserLevelData[] players, UnitLevelProbabilityWeight[][] freeBoxes, UnitLevelProbabilityWeight[][] goldenBoxes,
        Func<int, double> track, Func<int, double> discount, Func<int, double> nitro, Func<int, double> speed, Func<int, double> night) => new()
        {
            IsMainEconomy = isMain,
            UnitDefinitions = units,
            UserDefinitions = players,
            FreeUpgradeDefinitions = [new(1, 5), new(1, 10), new(2, 15), new(2, 20), new(3, 20)],
            // In the main game, the earnings per hour stay the same for the first twelve hours away. So a player who comes twice a day earns
            // about as much while away as one who comes more often.
            OfflineEarnings = isMain ? [new(0, 12), new(12, 24, 0.5f)] : [new(0, 2), new(2, 8, 0.5f), new(8, 24, 0.25f)],
            FreeUnitBoxLevels = freeBoxes,
            GoldenBoxLevels = goldenBoxes,
            TimeskipDefinitions = [new(60, 10, "timeskip.hour"), new(240, 30, "timeskip.hours"), new(1_440, 100, "timeskip.day")],
            ShopUpgradeDefinitions =
            [
                Upgrade(UpgradeType.Track, "track", 10, 0.05f, track),
                Upgrade(UpgradeType.Discount, "discount", 10, 0.02f, discount, new() { Prefix = "-" }),
                Upgrade(UpgradeType.Nitro, "nitro", 4, 150, nitro, new() { Prefix = "-", Multiplier = 1, Suffix = " s" }),
                Upgrade(UpgradeType.Speed, "speed", 10, 0.05f, speed),
                Upgrade(UpgradeType.OfflineEarningsMultiplier, "night", 10, isMain ? 0.2f : 0.1f, night),
            ],
        };

    static T[] Rows<T>(int count, Func<int, T> row) => [.. Enumerable.Range(1, count).Select(row)];

    /// <param name="first">The price of the upgrade's first level.</param>
    /// <param name="growth">The factor by which the price rises from one level of the upgrade to the next.</param>
    static Func<int, double> Growing(double first, double growth) => level => first * Math.Pow(growth, level - 1);

    static UnitLevelData Unit(int level) => new()
    {
        BasePrice = Units[level - 1].Price,
        PriceCoeff = 1.005f,
        DiamondPrice = 4 + level,
        EarningsPerSec = Units[level - 1].Earnings,
        // Better units are visibly faster. Since no two levels are equally fast, two different units never stay on top of each other.
        SecPerLoop = 7 - 0.1f * level,
        MergeXP = level,
        InstantBuyUnitLevel = Math.Max(1, level - 4), // the best unit that coins can buy
        FreeUnitLevel = level <= 4 ? 0 : level - 3,
    };

    static UnitLevelData DearUnit(int level)
    {
        const int lastNormalPrice = 4, firstOwnOffer = 9;
        int[] offered = [4, 5, 6, 6, 7, 8, 9, 10];
        var unit = Unit(level);
        return unit with
        {
            BasePrice = unit.BasePrice.Value * Math.Pow(2.8, Math.Max(0, level - lastNormalPrice)),
            InstantBuyUnitLevel = level < firstOwnOffer ? unit.InstantBuyUnitLevel : offered[level - firstOwnOffer],
        };
    }

    /// <summary>
    /// Returns the data of a unit in a long event. After the player has discovered unit 13, the buy control offers cheaper units than
    /// usual. So the player can still afford many of them on the third day.
    /// </summary>
    static UnitLevelData DistantUnit(int level)
    {
        const int lastNormalOffer = 12, distance = 5;
        var unit = Unit(level);
        return level <= lastNormalOffer ? unit : unit with
        {
            InstantBuyUnitLevel = Math.Max(Unit(lastNormalOffer).InstantBuyUnitLevel, level - distance),
            FreeUnitLevel = Math.Max(Unit(lastNormalOffer).FreeUnitLevel, level - distance),
        };
    }

    /// <summary>
    /// Returns the data of a player level in an event. Diamonds come at the same levels as in the main game. The levels above the table
    /// <see cref="Players"/> bring the same rewards as its last level, and take about as long.
    /// </summary>
    static UserLevelData Player(int level)
    {
        int known = Players.Length;
        if (level > known) return Player(known) with { LevelUpExp = Players[^1].Experience + level - known };
        var (experience, diamonds) = Players[level - 1];
        return Player(level, experience, Math.Min(diamonds, 5), level => Units[level - 1].Price);
    }

    /// <param name="price">Returns the price of a unit level in coins.</param>
    static UserLevelData Player(int level, int experience, int diamonds, Func<int, double> price)
    {
        var (_, board, road) = SlotCounts.Last(counts => counts.From <= level);
        return new()
        {
            LevelUpExp = experience,
            LevelBoardSlots = board,
            LevelTrackSlots = road,
            LevelUpReward = level == 1 ? 0 : level <= 6 ? 600 : 2 * price(level - 5),
            RewardDiamond = diamonds,
        };
    }

    static UnitLevelProbabilityWeight[] ModestFreeBox(int best) => FreeBox(best < 9 ? best : best - 2);

    /// <param name="best">The level of the best unit that the player has discovered.</param>
    static UnitLevelProbabilityWeight[] FreeBox(int best)
    {
        int[] levels = [1, 1, 1, 1, 1, 2, 3, 4, 5, 6, 6, 6, 6, 7, 7, 8, 8];
        if (best == 5) return [new(1, 1), new(2, 1)];
        return Box(best <= levels.Length ? levels[best - 1] : best - 9);
    }

    static UnitLevelProbabilityWeight[] Box(int level) => [new(Math.Max(1, level), 1)];

    /// <summary>
    /// Returns the unit in a golden box. The lucky wheel gives four such boxes at once. Once the player has discovered unit 5, the four
    /// units together are worth less than the player's best unit.
    /// </summary>
    static UnitLevelProbabilityWeight[] GoldenBox(int best)
    {
        int[] levels = [1, 2, 2, 2, 2, 3, 4, 5, 6, 7, 7, 7, 7, 8, 8, 9, 10];
        return Box(best <= levels.Length ? levels[best - 1] : best - 7);
    }

    static ShopUpgradeDefinition Upgrade(
        UpgradeType type, string name, int levels, float value, Func<int, double> price, ShopUpgradeValueFormatter? formatter = null)
    {
        return new()
        {
            Type = type,
            NameTerm = ModeTerms.ForCurrentMode($"upgrade.{name}"),
            DescTerm = ModeTerms.ForCurrentMode($"upgrade.{name}.text"),
            LevelDescTerm = ModeTerms.ForCurrentMode($"upgrade.{name}.level"),
            ValueFormatter = formatter ?? new(),
            Levels = Rows(levels, level => new ShopUpgradeLevelDefinition
            {
                Value = value * level,
                PriceBase = price(level),
                UpgradeDuration = UpgradeDuration(level),
            }),
        };
    }

    /// <summary>
    /// Returns how long it takes to complete a level of an upgrade: twice as long as the level before, but at most twelve hours.
    /// </summary>
    static TimeSpan UpgradeDuration(int level) => TimeSpan.FromMinutes(Math.Min(5 * Math.Pow(2, level - 1), 12 * 60));
}
