using Newtonsoft.Json;

namespace Game;

/// <summary>What mystery boxes hold: the small ones of a row, and the big one that opens with the keys of several rows.</summary>
public sealed record MysteryBoxSystemRewardsObject
{
    /// <summary>There is a place for each on the big box.</summary>
    public const int MaxKeys = 3;

    readonly SInt _requiredKeysAmount = MaxKeys;

    [JsonProperty("mystery_box_reward_sub_boxes")] public MysteryBoxRewardSubBox[] MysteryBoxRewardSubBoxes { get; init; } = [];

    /// <summary>All of it comes at once.</summary>
    [JsonProperty("final_mystery_box_reward_bundle")] public MysteryBoxRewardProbabilityPair[] FinalMysteryBoxRewardBundle { get; init; } = [];

    [JsonProperty("required_keys_amount"), Within(1, MaxKeys)]
    public int RequiredKeysAmount { get => _requiredKeysAmount; init => _requiredKeysAmount = value; }

    /// <summary>Nobody opens a box for nothing.</summary>
    public bool IsComplete =>
        MysteryBoxRewardSubBoxes.Length >= MysteryBoxManager.BoxesInRow
        && MysteryBoxRewardSubBoxes.All(static box => box.CanGive)
        && FinalMysteryBoxRewardBundle.Any(static pair => pair.CanBeGiven);
}

/// <summary>One place of the row, which holds one of several rewards.</summary>
public sealed record MysteryBoxRewardSubBox
{
    [JsonProperty("reward_probability_pairs")] public MysteryBoxRewardProbabilityPair[] RewardProbabilityPairs { get; init; } = [];

    /// <param name="drawn">From 0 to 1.</param>
    /// <returns>None above the last threshold.</returns>
    public MysteryBoxRewardProbabilityPair? Choose(float drawn) =>
        RewardProbabilityPairs.FirstOrDefault(pair => pair.RewardDecisionValue > 0 && drawn <= pair.RewardDecisionValue);

    internal bool CanGive
    {
        get
        {
            float reached = 0;
            foreach (var pair in RewardProbabilityPairs)
            {
                if (pair.CanBeGiven && pair.RewardDecisionValue > reached) return true;
                reached = MathF.Max(reached, pair.RewardDecisionValue);
            }
            return false;
        }
    }
}

public sealed record MysteryBoxRewardProbabilityPair
{
    [JsonProperty("reward_type")] public RewardType RewardType { get; init; }

    /// <summary>Minutes of earnings, diamonds, golden boxes, or seconds of turbo.</summary>
    [JsonProperty("min_reward_value"), Within(0)] public float MinRewardValue { get; init; }

    /// <summary>A note of whoever fills the boxes: the least amount is what they hold.</summary>
    [JsonProperty("max_reward_value"), Within(0)] public float MaxRewardValue { get; init; }

    /// <summary>A drawn number takes the first reward whose threshold it does not exceed.</summary>
    [JsonProperty("reward_decision_value"), Within(0, 1)] public float RewardDecisionValue { get; init; }

    internal bool CanBeGiven => RewardType is RewardType.TimeSkip or RewardType.Diamonds or RewardType.Cars or RewardType.SpeedUp;
}
