namespace Content;

/// <summary>
/// The economy of the main game, which is meant to last for months. Apart from the first cars, each car costs and earns two and a half
/// times as much as the one before. After a break, the player can buy many cars far below the best one, and so has something to do.
/// </summary>
public static partial class Economies
{
    const double CarGrowth = 2.5;

    /// <summary>The prices of the first cars in coins, and what they earn per second. The tables begin with car 1.</summary>
    static readonly double[]
        CarPrices = [200, 600, 2 * K, 6 * K, 15 * K, 45 * K, 2.7 * M, 75 * M, 1 * B, 3 * B, 36 * B, 125 * B, 380 * B, 1 * T, 2.7 * T],
        CarEarnings = [4, 9, 19, 40, 85, 180, 400, 850, 1_800, 3_700];

    /// <summary>The level of the car that the buy control offers, by the level of the best car that the player has discovered.</summary>
    static readonly int[] OfferedCars = [1, 1, 1, 1, 1, 2, 3, 4, 5, 6, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 12];

    /// <summary>
    /// The level of the free car for a video, by the level of the best car that the player has discovered; 0 for none. It must be higher
    /// than the usual level of the car in a free box.
    /// </summary>
    static readonly int[] FreeCars = [0, 0, 0, 0, 2, 3, 4, 5, 6, 7, 7, 7, 8, 8, 9, 10, 11, 12, 13, 13];

    /// <summary>The experience that the player needs to leave each of the first player levels in the main game.</summary>
    static readonly int[] Experience = [5, 10, 12, 43, 50, 60, 70, 90, 120, 170, 230, 300, 350, 700, 1_200, 1_900, 2_700];

    public static readonly Asset<EconomyDefinition> Main = new(() =>
    {
        int cars = CarLevels.All.Count;
        return Create(isMain: true, [.. Rows(cars - 1, Car), LastCar(cars)], Rows(PlayerLevels, level => Driver(level, cars)),
            Rows(cars, FreeCarBox), Rows(cars, GoldenCarBox),
            track: Steep(5 * K, 6, 1 * B), discount: Steep(50 * K, 5, 40 * B), nitro: Growing(500 * K, 1 * M), speed: Steep(100 * K, 5, 250 * B),
            night: Steep(40 * K, 5, 6 * B));
    });

    static double ExtendTable(double[] first, int level) =>
        level <= first.Length ? first[level - 1] : first[^1] * Math.Pow(CarGrowth, level - first.Length);

    static int GetOfferedCar(int best) => best <= OfferedCars.Length ? OfferedCars[best - 1] : best - 10;

    static UnitLevelData Car(int level) => new()
    {
        BasePrice = ExtendTable(CarPrices, level),
        PriceCoeff = level <= 5 ? 1.1f : level <= 9 ? 1.001f : 1, // if prices kept rising quickly, the player could only get cars from free boxes
        DiamondPrice = level <= 10 ? 4 + level : level <= 20 ? 14 + 8 * (level - 10) : 80 + level,
        EarningsPerSec = ExtendTable(CarEarnings, level),
        // Better cars are faster. Since no two levels are equally fast, two different cars never stay on top of each other.
        SecPerLoop = level <= 30 ? 7 - 0.1f * level : 4 - 0.02f * (level - 30),
        MergeXP = level,
        InstantBuyUnitLevel = GetOfferedCar(level),
        FreeUnitLevel = level <= FreeCars.Length ? FreeCars[level - 1] : level - 8,
    };

    /// <summary>
    /// Returns the data of the last car. After the player has discovered it, the buy control can offer better cars than usual. Otherwise,
    /// the offered car could be too weak to replace any car on a full board.
    /// </summary>
    static UnitLevelData LastCar(int level) => Car(level) with { InstantBuyUnitLevel = level - 4 };

    /// <summary>
    /// Returns the data of a player level in the main game. From level 13 on, the reward is only what one car earns in half an hour. The
    /// price of two cars, as before, would usually be more than a car earns in a day.
    /// </summary>
    static UserLevelData Driver(int level, int cars)
    {
        const int lastWithPrices = 12, halfAnHour = 30 * 60;
        int known = Experience.Length;
        var driver = Player(level, level <= known ? Experience[level - 1] : Experience[^1] + 1_500 * (level - known),
            Players[Math.Min(level, Players.Length) - 1].Diamonds, level => ExtendTable(CarPrices, level));
        return level <= lastWithPrices ? driver : driver with { LevelUpReward = halfAnHour * ExtendTable(CarEarnings, Math.Min(level, cars)) };
    }

    /// <summary>Returns the car in a free box. Usually, the player can buy an equal car and merge the two.</summary>
    static UnitLevelProbabilityWeight[] FreeCarBox(int best) => best <= 10 ? FreeBox(best) : Box(GetOfferedCar(best));

    static UnitLevelProbabilityWeight[] GoldenCarBox(int best) => best <= 10 ? GoldenBox(best) : Box(GetOfferedCar(best) + 1);

    /// <summary>
    /// Returns the prices of an upgrade's levels. The first four levels are meant for the player's first days. The later ones cost far
    /// more.
    /// </summary>
    static Func<int, double> Steep(double first, double growth, double fifth) =>
        level => level < 5 ? Growing(first, growth)(level) : Growing(fifth, 1_500)(level - 4);
}
