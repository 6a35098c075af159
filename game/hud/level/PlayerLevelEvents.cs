namespace Game;

/// <summary>Triggered when the player closes the pop-up for a new player level.</summary>
public sealed record EventPlayerProfileLevelUpClosing(int Level) : IEvent;

/// <summary>Triggered when the rewards for a new player level have been paid.</summary>
public sealed record EventProfileLvlIncreased(int NewLevel) : IEvent;
