namespace Game;

/// <summary>Opens the shop of a mode.</summary>
public sealed record ShopContext(GameMode GameMode);
