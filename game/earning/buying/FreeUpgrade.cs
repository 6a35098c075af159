namespace Game;

/// <summary>Offers a better unit to who has just bought one.</summary>
/// <param name="TargetSlot">Where the bought one stands.</param>
public sealed record FreeUpgradeContext(int Level, GameMode GameMode, SlotController TargetSlot);

public sealed record FreeUpgradeResult(bool AcceptedUpgrade, SlotController TargetSlot, int UpgradedLevel);
