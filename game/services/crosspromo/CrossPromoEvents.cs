namespace Game;

/// <summary>Triggered when the player has followed or dismissed the promotion of another game.</summary>
public sealed record EventCrossPromoResult(string Context, string PackageName, int GemReward, bool IsCancel) : IEvent;

public sealed record EventCrossPromoRewardClaimed(string Context, string PackageName, int GemReward) : IEvent;

public sealed record EventOnFullGameDownloadPromptRejection : IEvent;

/// <summary>An event about the promotional video of another game.</summary>
public abstract record AEventCrossPromoVid(string? TargetGameID, string? VideoID, string? TaglineID, string? TriggerType, int GemReward)
    : IEvent
{
    /// <summary>Returns the game, video, tagline and trigger of the promotion as one text, for the analytics.</summary>
    public string GetContextString() => string.Join(';', TargetGameID, VideoID, TaglineID, TriggerType);
}

public sealed record EventCrossPromoVidShow(string? TargetGameID, string? VideoID, string? TaglineID, string? TriggerType, int GemReward)
    : AEventCrossPromoVid(TargetGameID, VideoID, TaglineID, TriggerType, GemReward);

public sealed record EventCrossPromoVidClick(string? TargetGameID, string? VideoID, string? TaglineID, string? TriggerType, int GemReward)
    : AEventCrossPromoVid(TargetGameID, VideoID, TaglineID, TriggerType, GemReward);

public sealed record EventCrossPromoVidReward(string? TargetGameID, string? VideoID, string? TaglineID, string? TriggerType, int GemReward)
    : AEventCrossPromoVid(TargetGameID, VideoID, TaglineID, TriggerType, GemReward);
