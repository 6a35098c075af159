namespace Game;

/// <summary>How the player answered an offer: with a video, with diamonds, or not at all.</summary>
public abstract record AEventBonusResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : IEvent;

public sealed record EventBoostBoxResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : AEventBonusResult(AdWatched, GemsSpent, IsCancel, Reward);
