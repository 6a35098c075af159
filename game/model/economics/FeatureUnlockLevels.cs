namespace Game;

/// <summary>
/// Decides whether features are unlocked. A feature is unlocked from a certain unit level on, unless a remote value contains a condition
/// for it that is not met. Features without an entry in <see cref="UnlockLevels"/> are never unlocked.
/// </summary>
public sealed class FeatureUnlockLevels : DataAsset, IRemoteConfigUpdatable
{
    /// <summary>The unlock level of a feature that is always locked.</summary>
    public const int Never = int.MaxValue;

    readonly Dictionary<string, RemoteConfigCondition> _conditions = [];

    /// <summary>
    /// The numbers from which <see cref="GetUnlockLevel(int[])"/> calculates the unlock level of each feature, by feature id. A remote
    /// value can replace the whole table.
    /// </summary>
    public required Dictionary<string, int[]> UnlockLevels { get; set; }

    public bool IsFeatureUnlocked(string featureID, int currentMaxMerge) =>
        UnlockLevels.ContainsKey(featureID) && currentMaxMerge >= GetUnlockLevel(featureID) && IsRemoteConditionMet(featureID);

    /// <summary>Returns whether the feature's condition in the remote value "feature_conditions" is met; true if there is none.</summary>
    bool IsRemoteConditionMet(string featureID)
    {
        if (!_conditions.TryGetValue(featureID, out var condition))
            _conditions[featureID] = condition = new() { RemoteId = "feature_conditions", RemoteKeyTree = [featureID], DefaultValue = true };
        return condition.Evaluate();
    }

    /// <summary>
    /// Returns the unit level at which a feature is unlocked, or 0 if the feature has no entry in <see cref="UnlockLevels"/> and stays
    /// locked.
    /// </summary>
    public int GetUnlockLevel(string featureID) => GetUnlockLevel(UnlockLevels.GetValueOrDefault(featureID) ?? []);

    /// <summary>
    /// Converts an entry of <see cref="UnlockLevels"/> to a unit level. The level is the first number that is not negative: [12] means
    /// level 12. Negative numbers in front of it raise the level by 10 if there is one, by 11 if there are two, and so on. If the last
    /// number is negative, the feature stays locked.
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
