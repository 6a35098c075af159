using Newtonsoft.Json;

namespace Game;

/// <summary>The total time that the player has spent in the game.</summary>
public sealed class EngagementTimeSO
{
    [JsonProperty("fs"), FormerName(nameof(FirstTrackingStartTimestamp))] long _firstTrackingStart;

    [JsonProperty("rec"), FormerName(nameof(RecordedTimeSeconds))] public long RecordedTimeSeconds { get; set; }

    /// <summary>
    /// When the current measurement of playing time began, in seconds since 1970. Its result will be added to
    /// <see cref="RecordedTimeSeconds"/>. 0 before the first measurement, and -1 between two measurements.
    /// </summary>
    [JsonProperty("s"), FormerName(nameof(TrackingStartTimestamp))] public long TrackingStartTimestamp { get; set; }

    /// <summary>When playing time was first measured, or null if unknown. Stored, but not used by the game.</summary>
    [JsonIgnore]
    public long? FirstTrackingStartTimestamp
    {
        get => _firstTrackingStart == 0 ? null : _firstTrackingStart;
        set => _firstTrackingStart = value ?? 0;
    }

    /// <summary>The last day on which the player was seen, counted from the player's first day. Stored, but not used by the game.</summary>
    [JsonProperty("r"), FormerName(nameof(LastKnownRetentionDay))] public int LastKnownRetentionDay { get; set; }
}

/// <summary>When and how often the player visited one feature, and the alerts on its button.</summary>
public sealed class FeatureAlertData
{
    [JsonProperty("_lastVisitTime"), FormerName(nameof(LastVisitTime))] public DateTime? LastVisitTime { get; set; }
    [JsonProperty("_lastAlertTime"), FormerName(nameof(LastAlertTime))] public DateTime? LastAlertTime { get; set; }
    [JsonProperty("_lastAlertSeenTime"), FormerName(nameof(LastAlertSeenTime))] public DateTime? LastAlertSeenTime { get; set; }
    [JsonProperty("_lastAlertNumber"), FormerName(nameof(LastAlertNumber))] public int LastAlertNumber { get; set; }
    [JsonProperty("_numTimesVisited"), FormerName(nameof(NumTimesVisited))] public int NumTimesVisited { get; set; }
}

/// <summary>The kinds of reward, for example in mystery boxes. Save files contain their numbers, so the order must not change.</summary>
public enum RewardType { TimeSkip, Diamonds, TownTools, Cars, SpeedUp, Unit, EarningsMultiplier }

public sealed record MysteryBoxRecordsEntry(RewardType RewardType, double Amount);

/// <summary>When another game was last promoted to the player, and the reward that was promised for downloading it.</summary>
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
