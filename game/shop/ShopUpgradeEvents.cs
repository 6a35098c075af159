namespace Game;

/// <summary>
/// Dispatched when the player buys, speeds up or collects a level of an upgrade. Both times are 0 if the player gets the level without a
/// wait.
/// </summary>
public abstract record AEventShopUpgradeAnalytics(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : IEvent;

public sealed record EventShopUpgradePurchase(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

/// <summary>
/// Dispatched when a video has shortened the wait for a level of an upgrade. <c>CurrentTimerSeconds</c> is the time that was left when the
/// video began.
/// </summary>
public sealed record EventShopUpgradeSkip(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

public sealed record EventShopUpgradeClaim(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

/// <summary>Tells the shop to refresh its list, because the level or the timer of an upgrade has changed.</summary>
public sealed record EventRefreshUpgrades : IEvent;

public sealed record EventShopUpgradeReceived(UpgradeType UpgradeType, int Level) : AEventRewardReceived;
