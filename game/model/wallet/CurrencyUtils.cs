namespace Game;

/// <summary>Converts between currencies and their names in the wallet's save file.</summary>
public static class CurrencyUtils
{
    static readonly (CurrencyID ID, string Name)[] SaveIDs =
    [
        (CurrencyID.Coins, "Coin"),
        (CurrencyID.Diamonds, "Diamond"),
        (CurrencyID.UpgCoins, "HexCoin"),
        (CurrencyID.XP, "XP"),
        (CurrencyID.EventCoins, "NeonCoin"),
        (CurrencyID.EventUpgCoins, "NeonHexCoin"),
        (CurrencyID.PrestigeGoldBars, "PrestigeGoldBar"),
        (CurrencyID.TownTools, "TownTools"),
        (CurrencyID.TownKeys, "TownKeys"),
        (CurrencyID.Coins02, "Coin02"),
        (CurrencyID.Coins03, "Coin03"),
        (CurrencyID.Coins04, "Coin04"),
        (CurrencyID.PerkTokens, "PerkTokens"),
    ];

    public static string IDToSaveID(CurrencyID id)
    {
        foreach (var (known, name) in SaveIDs)
            if (known == id) return name;
        throw new ArgumentOutOfRangeException(nameof(id), id, "It has no name in the wallet's file.");
    }

    /// <summary>Returns the currency with a name from the save file, or Undefined if this version does not know the name.</summary>
    public static CurrencyID SaveIDToID(string saveID)
    {
        foreach (var (id, name) in SaveIDs)
            if (name == saveID) return id;
        return CurrencyID.Undefined;
    }
}
