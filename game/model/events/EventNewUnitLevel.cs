namespace Game;

/// <summary>A unit of a level that the mode has never seen.</summary>
public sealed record EventNewUnitLevelReached(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>The player sees it: at once, or when its window has opened.</summary>
public sealed record EventNewUnitLevelDiscovered(int UnitLevel, GameModeDefinition GameMode) : IEvent;

/// <summary>The player goes on: at once, or when its window has closed.</summary>
public sealed record EventNewUnitLevelWindowClosed(int UnitLevel, GameModeDefinition GameMode) : IEvent;
