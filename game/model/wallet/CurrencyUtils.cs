namespace Game.Model.Wallet;

/// <summary>The names of the currencies in the wallet's file.</summary>
public static class CurrencyUtils
{
    static readonly Dictionary<CurrencyID, string> SaveIDs = new()
    {
        [CurrencyID.Coins] = "Coin",
        [CurrencyID.Diamonds] = "Diamond",
        [CurrencyID.UpgCoins] = "HexCoin",
        [CurrencyID.XP] = "XP",
        [CurrencyID.EventCoins] = "NeonCoin",
        [CurrencyID.EventUpgCoins] = "NeonHexCoin",
        [CurrencyID.PrestigeGoldBars] = "PrestigeGoldBar",
        [CurrencyID.TownTools] = "TownTools",
        [CurrencyID.TownKeys] = "TownKeys",
        [CurrencyID.Coins02] = "Coin02",
        [CurrencyID.Coins03] = "Coin03",
        [CurrencyID.Coins04] = "Coin04",
        [CurrencyID.PerkTokens] = "PerkTokens",
    };

    static readonly Dictionary<string, CurrencyID> IDs = SaveIDs.ToDictionary(pair => pair.Value, pair => pair.Key);

    public static string IDToSaveID(CurrencyID id) => SaveIDs[id];

    /// <summary>Undefined for a name that this version does not know.</summary>
    public static CurrencyID SaveIDToID(string saveID) => IDs.GetValueOrDefault(saveID);
}
