namespace Game;

/// <summary>Raised when a change of the game mode begins, and again, with <paramref name="Finished"/> set, when it has ended.</summary>
public sealed record EventGameModeTransition(bool Finished) : IEvent;
