namespace Game;

/// <summary>The game changes to another mode: first not finished, then finished.</summary>
public sealed record EventGameModeTransition(bool Finished) : IEvent;
