using Game.Model.Modes;

namespace Game.Shop;

/// <summary>Opens the shop of a mode.</summary>
public sealed record ShopContext(GameMode GameMode);
