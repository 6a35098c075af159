namespace Game;

/// <summary>What a row of the shop sells. A new object is created each time the row comes into view.</summary>
public abstract record AShopEntryData(GameMode GameMode);

public sealed record ShopUnitEntryData(GameMode GameMode, int Level) : AShopEntryData(GameMode);

public sealed record ShopUpgradeEntryData(GameMode GameMode, UpgradeType UpgType) : AShopEntryData(GameMode);
