namespace Game;

/// <summary>Dispatched when a window shows what the units earned while the player was away.</summary>
public sealed record EventOfflineEarningsShown : IEvent;

/// <summary>Dispatched when the player clicks a button to take the offline earnings without multiplying them.</summary>
public sealed record EventOfflineEarningsDeclined : IEvent;

/// <param name="AdWatched">Whether a video has multiplied the earnings; null if a tutorial did.</param>
public sealed record EventOfflineEarningsClaimed(bool? AdWatched, float RewardMultiplier, double OfflineDurationSeconds) : IEvent;

/// <summary>Dispatched when offline earnings are calculated although no unit is earning.</summary>
public sealed record EventOfflineEarningsFailsafeTrigger : IEvent;
