namespace Game;

/// <summary>Raised when the player gets a unit of a level that is new in the game mode.</summary>
public sealed record EventNewUnitLevelReached(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>Raised when the window that presents a unit of a new level has opened; at once if no window opens.</summary>
public sealed record EventNewUnitLevelDiscovered(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>Raised when the window that presents a merged unit of a new level has closed; at once if no window opens.</summary>
public sealed record EventNewUnitLevelWindowClosed(int UnitLevel, GameModeDefinition GameMode) : IEvent;
