namespace Game;

/// <summary>The context with which the shop's window is opened: the game mode whose units and upgrades it sells.</summary>
public sealed record ShopContext(GameMode GameMode);
