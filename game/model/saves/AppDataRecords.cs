using Newtonsoft.Json;

namespace Game;

/// <summary>How long the player has played, all in all.</summary>
public sealed class EngagementTimeSO
{
    [JsonProperty("fs"), FormerName(nameof(FirstTrackingStartTimestamp))] long _firstTrackingStart;

    [JsonProperty("rec"), FormerName(nameof(RecordedTimeSeconds))] public long RecordedTimeSeconds { get; set; }

    /// <summary>When the running stretch began, in seconds since 1970; -1 while none runs, 0 before the first.</summary>
    [JsonProperty("s"), FormerName(nameof(TrackingStartTimestamp))] public long TrackingStartTimestamp { get; set; }

    /// <summary>When the very first stretch began. A saved 0 is none.</summary>
    [JsonIgnore]
    public long? FirstTrackingStartTimestamp
    {
        get => _firstTrackingStart == 0 ? null : _firstTrackingStart;
        set => _firstTrackingStart = value ?? 0;
    }

    /// <summary>How many days after the first one the player was last seen.</summary>
    [JsonProperty("r"), FormerName(nameof(LastKnownRetentionDay))] public int LastKnownRetentionDay { get; set; }
}

/// <summary>How the player has met one feature.</summary>
public sealed class FeatureAlertData
{
    [JsonProperty("_lastVisitTime"), FormerName(nameof(LastVisitTime))] public DateTime? LastVisitTime { get; set; }
    [JsonProperty("_lastAlertTime"), FormerName(nameof(LastAlertTime))] public DateTime? LastAlertTime { get; set; }
    [JsonProperty("_lastAlertSeenTime"), FormerName(nameof(LastAlertSeenTime))] public DateTime? LastAlertSeenTime { get; set; }
    [JsonProperty("_lastAlertNumber"), FormerName(nameof(LastAlertNumber))] public int LastAlertNumber { get; set; }
    [JsonProperty("_numTimesVisited"), FormerName(nameof(NumTimesVisited))] public int NumTimesVisited { get; set; }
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
