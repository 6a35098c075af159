namespace Game;

/// <summary>
/// How an amount that the player receives flies to its counter: not at all, as a single icon, or as a swarm of small icons.
/// </summary>
public enum CurrencyFlyInType { None, Single, Particles }

public sealed class CurrencyDefinition
{
    CurrencySkin? _override;

    public required CurrencyID ID { get; init; }

    /// <summary>How much of the currency a new player has.</summary>
    public long DefaultValue { get; init; }

    /// <summary>The name of a remote value that replaces <see cref="DefaultValue"/>; empty if there is none.</summary>
    public string RemoteConfigID { get; init; } = "";

    /// <summary>
    /// Whether large amounts are shown in short form, such as 1,235K. If false, only amounts from 10 million on are shortened.
    /// </summary>
    public bool ConvertCurrency { get; init; }
    public CurrencyFlyInType FlyInType { get; init; }
    public bool DisplayInBar { get; init; }

    /// <summary>Whether the currency's counter in the currency bar has a button for getting more.</summary>
    public bool ShowBarAddButton { get; init; } = true;

    /// <summary>The icons and colours of the currency. The skin of the current game mode can replace them.</summary>
    public CurrencySkin? CurrencySkin { get => _override ?? field; init; }

    /// <summary>Replaces <see cref="CurrencySkin"/> until the next call.</summary>
    /// <param name="skin">The new skin; null to restore the currency's own skin.</param>
    public void OverrideSkin(CurrencySkin? skin) => _override = skin;
}

/// <summary>The definitions of all currencies that the wallet can hold.</summary>
public sealed class CurrencyDefinitions : DataAsset
{
    public required IReadOnlyList<CurrencyDefinition> List { get; init; }
}
