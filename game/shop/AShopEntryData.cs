namespace Game;

/// <summary>What a row of the shop sells. Made anew each time a cell takes a row.</summary>
public abstract record AShopEntryData(GameMode GameMode);

public sealed record ShopUnitEntryData(GameMode GameMode, int Level) : AShopEntryData(GameMode);

public sealed record ShopUpgradeEntryData(GameMode GameMode, UpgradeType UpgType) : AShopEntryData(GameMode);
