namespace Game;

/// <summary>All currencies of the game. The numbers stand in save files.</summary>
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

/// <summary>A currency by its role in the mode that is played.</summary>
public enum GameModeCurrencyID { Undefined, Primary, Rare, Special, Prestige, PrestigeKeys }
