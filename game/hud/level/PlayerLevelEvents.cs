namespace Game;

/// <summary>The player taps the celebration of that level away.</summary>
public sealed record EventPlayerProfileLevelUpClosing(int Level) : IEvent;

/// <summary>The rewards of that level are paid.</summary>
public sealed record EventProfileLvlIncreased(int NewLevel) : IEvent;
