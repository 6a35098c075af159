namespace Game;

/// <summary>The player sees what was earned while he was away.</summary>
public sealed record EventOfflineEarningsShown : IEvent;

/// <summary>The player took what was earned, without a video for more.</summary>
public sealed record EventOfflineEarningsDeclined : IEvent;

/// <param name="AdWatched">None when a tutorial gave it.</param>
public sealed record EventOfflineEarningsClaimed(bool? AdWatched, float RewardMultiplier, double OfflineDurationSeconds) : IEvent;

/// <summary>Nobody was on the road.</summary>
public sealed record EventOfflineEarningsFailsafeTrigger : IEvent;
