namespace Game;

/// <summary>What the player did about an upgrade that takes its time.</summary>
public abstract record AEventShopUpgradeAnalytics(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : IEvent;

public sealed record EventShopUpgradePurchase(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

/// <summary>A video ended the wait.</summary>
public sealed record EventShopUpgradeSkip(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

public sealed record EventShopUpgradeClaim(UpgradeType UpgradeType, int Level, int TotalTimerSeconds, int CurrentTimerSeconds)
    : AEventShopUpgradeAnalytics(UpgradeType, Level, TotalTimerSeconds, CurrentTimerSeconds);

/// <summary>Whatever shows upgrades has to look again.</summary>
public sealed record EventRefreshUpgrades : IEvent;

public sealed record EventShopUpgradeReceived(UpgradeType UpgradeType, int Level) : AEventRewardReceived;
