namespace Game;

/// <summary>All currencies of the game. Save files contain their numbers and names, so neither may change.</summary>
public enum CurrencyID
{
    Undefined = 0,
    Coins = 1,
    Diamonds = 2,
    UpgCoins = 3,
    XP = 4,
    EventCoins = 5,
    EventUpgCoins = 6,
    PrestigeGoldBars = 7,
    TownTools = 8,
    TownKeys = 9,
    Coins02 = 10,
    Coins03 = 11,
    Coins04 = 12,
    PerkTokens = 13,
}

/// <summary>The roles of currencies in a game mode. Each mode assigns its own currencies to them.</summary>
public enum GameModeCurrencyID { Undefined, Primary, Rare, Special, Prestige, PrestigeKeys }
