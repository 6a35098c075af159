/*
 * Immutable messages that tell subscribers of the event aggregator about changes in the towns, so
 * that the code that changes a town needs no reference to its listeners.
 */
namespace Game;

public sealed record EventTownToolsObtained(bool AdWatched, double GemsSpent, double ToolsReceivedAmount) : IEvent;

public sealed record EventTownKeysObtained(bool AdWatched, int NumKeysReceived, double GemsSpent) : IEvent;

/// <summary>
/// The amount is what remains after full levels are taken off, not the running total: at 10 points
/// per level, 7 points plus 15 raise the level by two and report 2. One event covers all levels
/// gained, and it is triggered before the state is saved.
/// </summary>
public sealed record EventOnTownStatusPointsChanged(int NewStatusPointsAmount, bool LevelUp, bool Animate) : IEvent;

/// <summary>Raised when the upgrade button of a parcel of land becomes visible.</summary>
public sealed record EventOnNextUpgBtnShowingAllowed(int NewlyAllowedIndex) : IEvent;

public sealed record EventOnPrestigeUpgradeValueChanged(PrestigeUpgradeType UpgradeType, float NewValue, bool UpgradeReachedMaxAmount)
    : IEvent;

public sealed record EventWorkshopUpgradePurchased(WorkshopUpgradeType UpgradeType, int Level) : IEvent;

public sealed record EventPrestigeUpgradeLevelChanged(PrestigeUpgradeType UpgradeType, int NewLevel) : IEvent;

/// <summary>
/// Carries no town ID, so a handler must look up the opened town itself.
/// </summary>
public sealed record EventOnCurrentlyOpenedTownIdChanged : IEvent;

public sealed record EventOnAnyTownActionAvailabilityChange(bool ActionAvailable) : IEvent;

public sealed record EventOnBuildingConstuctionFinished(bool InitialFirstLevelBuild) : IEvent;

public sealed record BuildingReachedMaxLevel : IEvent;
