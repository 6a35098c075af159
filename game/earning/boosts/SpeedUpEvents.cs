namespace Game;

/// <summary>The player has won or bought turbo.</summary>
public sealed record EventSpeedUpNotify(bool IsNitro) : AEventRewardReceived;

/// <summary>So much turbo is saved up that the cars drive on nitro.</summary>
public sealed record EventNitroActivated : IEvent;

public sealed record EventSpeedUpActivated(bool? AdWatched, double GemsSpent, float SecondsAdded, float SpeedMultiplier) : IEvent;
