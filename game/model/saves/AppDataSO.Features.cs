using Newtonsoft.Json;

namespace Game;

/// <summary>The part of the player's save file about visited features, completed tutorials and mystery boxes.</summary>
public sealed partial class AppDataSO
{
    [JsonProperty("_lastFeatureVisitDict")] readonly Dictionary<string, FeatureAlertData> _featureVisits = [];
    [JsonProperty("TutFlags")] readonly HashSet<string> _completedTutorialFlags = [];
    [JsonProperty("_latestRecordedMysteryRewards")] MysteryBoxRecordsEntry?[] _mysteryRewards = new MysteryBoxRecordsEntry?[6];

    [field: JsonProperty("mystAds")] public int TotalMysteryBoxAdsWatched { get; set => Set(ref field, value); }
    [field: JsonProperty("_currentSubMysteryBoxOpenedIndex")] public int SubMysteryBoxIndexToOpenNext { get; set => Set(ref field, value); }
    [field: JsonProperty("_currentAmountOfMysteryBoxKeys")] public int CurrentAmountOfMysteryBoxKeys { get; set => Set(ref field, value); }

    /// <summary>The level of the player's best unit when the reward of a mystery box was last chosen.</summary>
    [JsonProperty("mbLG")] public int MysteryBoxLastGeneratedAtUnitLevel { get; private set; }

    /// <summary>
    /// The rewards in the current set of mystery boxes, in the order of the boxes; null for a box that has no reward yet.
    /// </summary>
    public IReadOnlyList<MysteryBoxRecordsEntry?> LatestRecordedMysteryRewards => _mysteryRewards;

    public MysteryBoxRecordsEntry? RecordMysteryBoxReward(MysteryBoxRecordsEntry? reward, int index, int currentUnitLevel)
    {
        MysteryBoxLastGeneratedAtUnitLevel = currentUnitLevel;
        Set(ref _mysteryRewards[index], reward);
        return reward;
    }

    /// <summary>Starts a new set of mystery boxes, whose rewards are not chosen yet. The player opens the first box next.</summary>
    public void BeginMysteryBoxRow()
    {
        SubMysteryBoxIndexToOpenNext = 0;
        Set(ref _mysteryRewards, new MysteryBoxRecordsEntry?[6]);
    }

    /// <summary>Returns the record of the player's visits to a feature. Creates an empty record if there is none.</summary>
    public FeatureAlertData GetFeatureVisitData(string featureID)
    {
        if (!_featureVisits.TryGetValue(featureID, out var visits)) _featureVisits[featureID] = visits = new();
        return visits;
    }

    public void RecordFeatureVisit(string featureID)
    {
        var visits = GetFeatureVisitData(featureID);
        visits.NumTimesVisited++;
        visits.LastVisitTime = Run.Clock.UtcNow;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public bool IsTutorialFlagCompleted(string flag) => _completedTutorialFlags.Contains(flag);

    public void SetTutorialFlagCompleted(string flag, bool completed)
    {
        if (completed) _completedTutorialFlags.Add(flag);
        else _completedTutorialFlags.Remove(flag);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public void ClearAllTutorialFlags()
    {
        _completedTutorialFlags.Clear();
        SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
