namespace Game;

/// <summary>
/// Remote changes to an <see cref="EconomyDefinition"/>. Each array has one value per unit level. A missing value leaves that level
/// unchanged, unless the comment of the array says otherwise. Any other property that is missing in the remote value has the default from
/// this class.
/// </summary>
public sealed record RemoteEconomyDefinition
{
    public bool EnableInstantButtonAutoLvl { get; init; }
    public bool LimitInstantButtonAutoLvl { get; init; }
    [Within(0)] public int NumUnitsLockedForBuy { get; init; } = 2;
    [Within(0)] public int NumUnitsForDiamonds { get; init; } = 2;
    [Within(1)] public int RateAppLvl { get; init; } = 10;

    /// <summary>
    /// The new values of <see cref="UnitLevelData.InstantBuyUnitLevel"/>. Ignored if there are fewer values than unit levels.
    /// </summary>
    [Within(1)] public int?[] InstantBuyLvls { get; init; } = [];

    /// <summary>The new values of <see cref="UnitLevelData.FreeUnitLevel"/>. Ignored if there are fewer values than unit levels.</summary>
    [Within(0)] public int?[] FreeUnitLvls { get; init; } = [];
    [Within(1)] public double?[] BasePriceOverrides { get; init; } = [];

    /// <summary>
    /// The new values of <see cref="UnitLevelData.PriceCoeff"/>. If there are fewer values than unit levels, the last value applies to the
    /// remaining levels.
    /// </summary>
    [Within(1)] public float?[] PriceGrowCoeffs { get; init; } = [];
    [Within(1)] public int?[] DiamondPrices { get; init; } = [];
    [Within(0)] public float?[] UnitEarningsOverrides { get; init; } = [];
}
