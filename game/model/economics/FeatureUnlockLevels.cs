namespace Game;

/// <summary>When a feature is open: from which unit level on, and what else it may need. One without an entry never is.</summary>
public sealed class FeatureUnlockLevels : DataAsset, IRemoteConfigUpdatable
{
    /// <summary>Of a feature that no unit opens.</summary>
    public const int Never = int.MaxValue;

    readonly Dictionary<string, RemoteConfigCondition> _conditions = [];

    /// <summary>By the feature's id. Remote values replace the whole table.</summary>
    public required Dictionary<string, int[]> UnlockLevels { get; set; }

    public bool IsFeatureUnlocked(string featureID, int currentMaxMerge) =>
        UnlockLevels.ContainsKey(featureID) && currentMaxMerge >= GetUnlockLevel(featureID) && IsAllowed(featureID);

    /// <summary>Whoever runs the game can ask more of the player, or close the feature.</summary>
    bool IsAllowed(string featureID)
    {
        if (!_conditions.TryGetValue(featureID, out var condition))
            _conditions[featureID] = condition = new() { RemoteId = "feature_conditions", RemoteKeyTree = [featureID], DefaultValue = true };
        return condition.Evaluate();
    }

    /// <summary>0 for a feature without an entry.</summary>
    public int GetUnlockLevel(string featureID) => GetUnlockLevel(UnlockLevels.GetValueOrDefault(featureID) ?? []);

    /// <summary>
    /// The first level that is not negative counts, and one behind negative ones its place and 9 more. A negative number at the end
    /// closes the feature.
    /// </summary>
    static int GetUnlockLevel(int[] levels)
    {
        if (levels.Length == 0) return 0;
        int first = Array.FindIndex(levels, level => level >= 0);
        if (first < 0 || levels[^1] < 0) return Never;
        return first == 0 ? levels[0] : levels[first] + first + 9;
    }

    public void OnRemoteUpdate() => UnlockLevels = new RemoteConfigField<Dictionary<string, int[]>>("unlock_lvls", UnlockLevels);
}
