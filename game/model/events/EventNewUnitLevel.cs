namespace Game;

/// <summary>Raised when the player gets a unit of a level that is new in the game mode.</summary>
public sealed record EventNewUnitLevelReached(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>
/// Raised when the player gets a unit of a new level. If a window presents the unit, the event is raised after the window has opened.
/// </summary>
public sealed record EventNewUnitLevelDiscovered(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>
/// Raised when a merge results in a unit of a new level. If a window presents the unit, the event is raised after the window has closed.
/// </summary>
public sealed record EventNewUnitLevelWindowClosed(int UnitLevel, GameModeDefinition GameMode) : IEvent;
