using Newtonsoft.Json;

namespace Game;

/// <summary>What the player has visited, learnt and drawn.</summary>
public sealed partial class AppDataSO
{
    [JsonProperty("_lastFeatureVisitDict")] readonly Dictionary<string, FeatureAlertData> _featureVisits = [];
    [JsonProperty("TutFlags")] readonly HashSet<string> _completedTutorialFlags = [];
    [JsonProperty("_latestRecordedMysteryRewards")] MysteryBoxRecordsEntry?[] _mysteryRewards = new MysteryBoxRecordsEntry?[6];

    [field: JsonProperty("mystAds")] public int TotalMysteryBoxAdsWatched { get; set => Set(ref field, value); }
    [field: JsonProperty("_currentSubMysteryBoxOpenedIndex")] public int SubMysteryBoxIndexToOpenNext { get; set => Set(ref field, value); }
    [field: JsonProperty("_currentAmountOfMysteryBoxKeys")] public int CurrentAmountOfMysteryBoxKeys { get; set => Set(ref field, value); }

    /// <summary>The best unit level when a mystery box was last filled.</summary>
    [JsonProperty("mbLG")] public int MysteryBoxLastGeneratedAtUnitLevel { get; private set; }

    /// <summary>What the boxes of a row hold; none where nothing is drawn yet.</summary>
    public IReadOnlyList<MysteryBoxRecordsEntry?> LatestRecordedMysteryRewards => _mysteryRewards;

    public MysteryBoxRecordsEntry? RecordMysteryBoxReward(MysteryBoxRecordsEntry? reward, int index, int currentUnitLevel)
    {
        MysteryBoxLastGeneratedAtUnitLevel = currentUnitLevel;
        Set(ref _mysteryRewards[index], reward);
        return reward;
    }

    /// <summary>From the first box on, with none of them drawn.</summary>
    public void BeginMysteryBoxRow()
    {
        SubMysteryBoxIndexToOpenNext = 0;
        Set(ref _mysteryRewards, new MysteryBoxRecordsEntry?[6]);
    }

    /// <summary>An empty record for a feature without one.</summary>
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
