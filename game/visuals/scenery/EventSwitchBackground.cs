namespace Game;

/// <summary>The scenery follows the units that the player has reached.</summary>
public sealed record EventSwitchBackground(int UnitLevel) : IEvent;
