namespace Game.Model.Economics;

/// <summary>The tables of one mode: prices, earnings, levels, rewards.</summary>
public sealed class EconomyDefinition : DataAsset
{
    public bool IsMainEconomy { get; init; }

    public int GetMaxUnitLevel() => 0;
}
