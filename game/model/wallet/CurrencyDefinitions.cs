namespace Game;

/// <summary>How the currency bar shows a gain.</summary>
public enum CurrencyFlyInType { None, Single, Particles }

public sealed class CurrencyDefinition
{
    public required CurrencyID ID { get; init; }

    /// <summary>What a new player starts with.</summary>
    public long DefaultValue { get; init; }

    /// <summary>A remote value that replaces the starting amount; empty for none.</summary>
    public string RemoteConfigID { get; init; } = "";

    /// <summary>Shows large amounts in short form.</summary>
    public bool ConvertCurrency { get; init; }
    public CurrencyFlyInType FlyInType { get; init; }
    public bool DisplayInBar { get; init; }

    /// <summary>Its counter there has a button that leads to more of it.</summary>
    public bool ShowBarAddButton { get; init; } = true;

    /// <summary>Each game mode puts its own here.</summary>
    public CurrencySkin? CurrencySkin { get; set; }
}

/// <summary>All currencies. One without an entry cannot be asked for.</summary>
public sealed class CurrencyDefinitions : DataAsset
{
    public required IReadOnlyList<CurrencyDefinition> List { get; init; }
}
