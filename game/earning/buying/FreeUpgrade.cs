namespace Game;

/// <summary>The data for the window that offers the player a better unit after a purchase.</summary>
/// <param name="TargetSlot">The slot of the unit that was bought.</param>
public sealed record FreeUpgradeContext(int Level, GameMode GameMode, SlotController TargetSlot);

public sealed record FreeUpgradeResult(bool AcceptedUpgrade, SlotController TargetSlot, int UpgradedLevel);
