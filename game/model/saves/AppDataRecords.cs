namespace Game;

/// <summary>How long the player has played, all in all.</summary>
public sealed class EngagementTimeSO
{
    public long RecordedTimeSeconds { get; set; }

    /// <summary>When the running stretch began, in seconds since 1970; -1 while none runs, 0 before the first.</summary>
    public long TrackingStartTimestamp { get; set; }

    /// <summary>When the very first stretch began.</summary>
    public long? FirstTrackingStartTimestamp { get; set; }

    /// <summary>How many days after the first one the player was last seen.</summary>
    public int LastKnownRetentionDay { get; set; }
}

/// <summary>How the player has met one feature.</summary>
public sealed class FeatureAlertData
{
    public DateTime? LastVisitTime { get; set; }
    public DateTime? LastAlertTime { get; set; }
    public DateTime? LastAlertSeenTime { get; set; }
    public int LastAlertNumber { get; set; }
    public int NumTimesVisited { get; set; }
}

/// <summary>What mystery boxes hold. The numbers stand in the file.</summary>
public enum RewardType { TimeSkip, Diamonds, TownTools, Cars, SpeedUp, Unit, EarningsMultiplier }

public sealed record MysteryBoxRecordsEntry(RewardType RewardType, double Amount);

/// <summary>What has passed between the player and another game that was promoted.</summary>
public sealed class CrossPromotionCooldownRecordEntry
{
    public required string AppPackageName { get; init; }
    public DateTime LastShow { get; set; }
    public bool IsRewardPending { get; set; }
    public CurrencyAmount? PromisedReward { get; set; }
    public string Context { get; set; } = "";
    public bool AppIsAlreadyRewarded { get; set; }
    public string TargetGameID { get; set; } = "";
    public string VideoID { get; set; } = "";
    public string TaglineID { get; set; } = "";
    public string TriggerType { get; set; } = "";
}
