namespace Content;

/// <summary>
/// The way of the main game goes on for months: from car 10 on each car costs and earns two and a half times as much as the one before.
/// There is always something to do, because a visit's coins buy many cars that lie far below the best one.
/// </summary>
public static partial class Economies
{
    const double CarGrowth = 2.5;

    /// <summary>More than anybody reaches in twenty years: beyond them there would be no way to the next diamonds.</summary>
    const int DriverLevels = 1_000;

    /// <summary>What the first cars cost, and what a lap of them pays.</summary>
    static readonly double[]
        CarPrices = [200, 600, 2 * K, 6 * K, 15 * K, 45 * K, 2.7 * M, 75 * M, 1 * B, 3 * B, 36 * B, 125 * B, 380 * B, 1 * T, 2.7 * T],
        CarEarnings = [4, 9, 19, 40, 85, 180, 400, 850, 1_800, 3_700];

    /// <summary>The dearest that the buy control offers, by the best car.</summary>
    static readonly int[] BoughtCars = [1, 1, 1, 1, 1, 2, 3, 4, 5, 6, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 12];

    /// <summary>What the player needs to leave a level.</summary>
    static readonly int[] Experience = [5, 10, 12, 43, 50, 60, 70, 90, 120, 170, 230, 300, 350, 700, 1_200, 1_900, 2_700];

    public static readonly Asset<EconomyDefinition> Main = new(() =>
    {
        int cars = CarLevels.All.Count;
        return Create(isMain: true, [.. Rows(cars - 1, Car), LastCar(cars)], Rows(DriverLevels, level => Driver(level, cars)),
            Rows(cars, FreeCarBox), Rows(cars, GoldenCarBox),
            track: Steep(5 * K, 6, 1 * B), discount: Steep(50 * K, 5, 40 * B), nitro: Growing(500 * K, 1 * M), speed: Steep(100 * K, 5, 250 * B),
            night: Steep(40 * K, 5, 6 * B));
    });

    static double Following(double[] first, int level) =>
        level <= first.Length ? first[level - 1] : first[^1] * Math.Pow(CarGrowth, level - first.Length);

    static int BoughtCar(int best) => best <= BoughtCars.Length ? BoughtCars[best - 1] : best - 10;

    static UnitLevelData Car(int level) => new()
    {
        BasePrice = Following(CarPrices, level),
        PriceCoeff = level <= 5 ? 1.1f : level <= 9 ? 1.001f : 1, // a price that grew fast for ever would leave nothing but free boxes
        DiamondPrice = level <= 10 ? 4 + level : level <= 20 ? 14 + 8 * (level - 10) : 80 + level,
        EarningsPerSec = Following(CarEarnings, level),
        SecPerLoop = level <= 30 ? 7 - 0.1f * level : 4 - 0.02f * (level - 30), // better ones are visibly faster, and two never stay one over the other
        MergeXP = level,
        InstantBuyUnitLevel = BoughtCar(level),
        FreeUnitLevel = level <= 4 ? 0 : level <= 10 ? level - 3 : level <= 19 ? level - 6 : level - 8,
    };

    /// <summary>With it the buy control offers all that coins buy. With the usual ones a board with two last cars would be full for good.</summary>
    static UnitLevelData LastCar(int level) => Car(level) with { InstantBuyUnitLevel = level - 4 };

    /// <summary>
    /// The later cars are so dear that the price of two would be worth days on the road. Levels go on after the last car, and bring what
    /// that one earns.
    /// </summary>
    static UserLevelData Driver(int level, int cars)
    {
        const int lastWithPrices = 12, halfAnHour = 30 * 60;
        int known = Experience.Length;
        var driver = Player(level, level <= known ? Experience[level - 1] : Experience[^1] + 1_500 * (level - known),
            level <= Players.Length ? Players[level - 1].Diamonds : 25, level => Following(CarPrices, level));
        return level <= lastWithPrices ? driver : driver with { LevelUpReward = halfAnHour * Following(CarEarnings, Math.Min(level, cars)) };
    }

    /// <summary>As good as the dearest that the buy control offers: cars one level below it would fill the board without a pair.</summary>
    static UnitLevelProbabilityWeight[] FreeCarBox(int best) => best <= 10 ? FreeBox(best) : Box(BoughtCar(best));

    static UnitLevelProbabilityWeight[] GoldenCarBox(int best) => best <= 10 ? GoldenBox(best) : Box(BoughtCar(best) + 1);

    /// <summary>The first four levels are for the first days, the others for the weeks after them.</summary>
    static Func<int, double> Steep(double first, double growth, double fifth) =>
        level => level < 5 ? Growing(first, growth)(level) : Growing(fifth, 1_500)(level - 4);
}
