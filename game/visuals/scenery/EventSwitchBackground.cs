namespace Game;

/// <summary>Triggered when the game changes to another landscape.</summary>
/// <param name="UnitLevel">The index of the new landscape, in spite of the name.</param>
public sealed record EventSwitchBackground(int UnitLevel) : IEvent;
