using System.Globalization;

namespace Game;

/// <summary>An upgrade that the player buys in the shop, level by level.</summary>
public sealed class ShopUpgradeDefinition : DataAsset
{
    public required UpgradeType Type { get; init; }
    public required GameModeTermSelector NameTerm { get; init; }
    public required GameModeTermSelector DescTerm { get; init; }

    /// <summary>The text that describes the effect of one level of the upgrade.</summary>
    public required GameModeTermSelector LevelDescTerm { get; init; }
    public ShopUpgradeValueFormatter ValueFormatter { get; init; } = new();

    /// <summary>The levels that the player can buy, beginning with level 1. Remote values can replace them.</summary>
    public required ShopUpgradeLevelDefinition[] Levels { get; set; }

    public int GetMaxLevel() => Levels.Length;

    public ShopUpgradeLevelDefinition GetLevelDefinition(int level) => level >= 1 && level <= Levels.Length
        ? Levels[level - 1]
        : throw new ArgumentOutOfRangeException(nameof(level), $"Level {level} not defined for shop upgrade {Type}!");
}

public sealed record ShopUpgradeLevelDefinition
{
    SDouble _priceBase;

    [Within(0)] public float Value { get; init; }
    [Within(0)] public double PriceBase { get => _priceBase; init => _priceBase = value; }

    /// <summary>The exponent of 1,000 in the price: 2 means that <see cref="PriceBase"/> is multiplied by 1,000,000.</summary>
    [Within(0, 90)] public int PriceUnit { get; init; }

    /// <summary>How long the player waits for this level after paying, if upgrade timers are enabled.</summary>
    [Within(0)] public TimeSpan UpgradeDuration { get; init; }

    public double Price => PriceBase * Math.Pow(1000, PriceUnit);
}

/// <summary>Formats the value of an upgrade level for the shop. By default, 0.25 becomes "+25%".</summary>
public sealed record ShopUpgradeValueFormatter
{
    public string Prefix { get; init; } = "+";
    public string Suffix { get; init; } = "%";
    public float Multiplier { get; init; } = 100;
    public string ToStringFormat { get; init; } = "0";

    public string FormatValue(float value) => Prefix + (Multiplier * value).ToString(ToStringFormat, CultureInfo.CurrentCulture) + Suffix;
}
