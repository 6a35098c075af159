namespace Game;

/// <summary>Dispatched when the player has received turbo and a pop-up should announce it.</summary>
public sealed record EventSpeedUpNotify(bool IsNitro) : AEventRewardReceived;

/// <summary>Dispatched when so much turbo time is saved up that units become even faster.</summary>
public sealed record EventNitroActivated : IEvent;

public sealed record EventSpeedUpActivated(bool? AdWatched, double GemsSpent, float SecondsAdded, float SpeedMultiplier) : IEvent;
