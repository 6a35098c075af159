namespace Game;

/// <summary>Dispatched when the player has won a reward on the lucky wheel, which may still be turning.</summary>
public sealed record EventLuckyWheelSpin(bool AdWatched, double GemsSpent, RewardInstance Reward) : IEvent;

/// <summary>Dispatched when a spin of the lucky wheel has ended.</summary>
public sealed record EventLuckyWheelSpinFinished : IEvent;
