namespace Game;

/// <summary>The wheel has begun to turn.</summary>
public sealed record EventLuckyWheelSpin(bool AdWatched, double GemsSpent, RewardInstance Reward) : IEvent;

/// <summary>The wheel stands still again.</summary>
public sealed record EventLuckyWheelSpinFinished : IEvent;
