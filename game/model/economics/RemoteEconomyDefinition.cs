namespace Game;

/// <summary>
/// Remote changes to an <see cref="EconomyDefinition"/>. Each array has one value per unit level. Missing values change nothing, but the
/// last value of <see cref="PriceGrowCoeffs"/> applies to all further levels. <see cref="InstantBuyLvls"/> and <see cref="FreeUnitLvls"/>
/// are ignored unless they cover all levels.
/// </summary>
public sealed record RemoteEconomyDefinition
{
    public bool EnableInstantButtonAutoLvl { get; init; }
    public bool LimitInstantButtonAutoLvl { get; init; }
    [Within(0)] public int NumUnitsLockedForBuy { get; init; } = 2;
    [Within(0)] public int NumUnitsForDiamonds { get; init; } = 2;
    [Within(1)] public int RateAppLvl { get; init; } = 10;
    [Within(1)] public int?[] InstantBuyLvls { get; init; } = [];
    [Within(0)] public int?[] FreeUnitLvls { get; init; } = [];
    [Within(1)] public double?[] BasePriceOverrides { get; init; } = [];
    [Within(1)] public float?[] PriceGrowCoeffs { get; init; } = [];
    [Within(1)] public int?[] DiamondPrices { get; init; } = [];
    [Within(0)] public float?[] UnitEarningsOverrides { get; init; } = [];
}
