using Newtonsoft.Json;

namespace Game.Model.Economics;

/// <summary>Changes to an economy that come from outside. What is null or not there stays, and so does what an array leaves out.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record RemoteEconomyDefinition
{
    public bool EnableInstantButtonAutoLvl { get; init; }
    public bool LimitInstantButtonAutoLvl { get; init; }
    public int NumUnitsLockedForBuy { get; init; } = 2;
    public int NumUnitsForDiamonds { get; init; } = 2;
    public int RateAppLvl { get; init; } = 10;
    public int[] InstantBuyLvls { get; init; } = [];
    public int[] FreeUnitLvls { get; init; } = [];
    public double[] BasePriceOverrides { get; init; } = [];
    public float[] PriceGrowCoeffs { get; init; } = [];
    public int[] DiamondPrices { get; init; } = [];
    public float[] UnitEarningsOverrides { get; init; } = [];
}
