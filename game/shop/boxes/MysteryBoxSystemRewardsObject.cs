using Newtonsoft.Json;

namespace Game;

/// <summary>The contents of the small mystery boxes, and of the big one, which is opened with keys.</summary>
public sealed record MysteryBoxSystemRewardsObject
{
    /// <summary>
    /// The largest number of keys that the big mystery box can require. The window of the boxes always shows this many holes for keys.
    /// </summary>
    public const int MaxKeys = 3;

    readonly SInt _requiredKeysAmount = MaxKeys;

    [JsonProperty("mystery_box_reward_sub_boxes")] public MysteryBoxRewardSubBox[] MysteryBoxRewardSubBoxes { get; init; } = [];

    /// <summary>The content of the big mystery box. The player gets these rewards together.</summary>
    [JsonProperty("final_mystery_box_reward_bundle")] public MysteryBoxRewardProbabilityPair[] FinalMysteryBoxRewardBundle { get; init; } = [];

    [JsonProperty("required_keys_amount"), Within(1, MaxKeys)]
    public int RequiredKeysAmount { get => _requiredKeysAmount; init => _requiredKeysAmount = value; }

    /// <summary>
    /// Whether all mystery boxes are defined and have a reward to give. Otherwise the player could open a box and get nothing.
    /// </summary>
    public bool IsComplete =>
        MysteryBoxRewardSubBoxes.Length >= MysteryBoxManager.BoxesInRow
        && MysteryBoxRewardSubBoxes.All(static box => box.CanGive)
        && FinalMysteryBoxRewardBundle.Any(static pair => pair.CanBeGiven);
}

/// <summary>One of the small mystery boxes in a row. It gives one of several possible rewards.</summary>
public sealed record MysteryBoxRewardSubBox
{
    [JsonProperty("reward_probability_pairs")] public MysteryBoxRewardProbabilityPair[] RewardProbabilityPairs { get; init; } = [];

    /// <param name="randomValue">A random number from 0 to 1.</param>
    /// <returns>The first reward with a threshold that is at least as high as the random number; null if there is none.</returns>
    public MysteryBoxRewardProbabilityPair? Choose(float randomValue) =>
        RewardProbabilityPairs.FirstOrDefault(pair => pair.RewardDecisionValue > 0 && randomValue <= pair.RewardDecisionValue);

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

    /// <summary>
    /// The amount of the reward: minutes of earnings, diamonds, golden boxes or seconds of turbo. Decimals are ignored. The player gets one
    /// diamond more than this amount, and from the big mystery box also one minute more.
    /// </summary>
    [JsonProperty("min_reward_value"), Within(0)] public float MinRewardValue { get; init; }

    /// <summary>Not used by the game: the amount of the reward depends only on <see cref="MinRewardValue"/>.</summary>
    [JsonProperty("max_reward_value"), Within(0)] public float MaxRewardValue { get; init; }

    /// <summary>
    /// The largest random number, from 0 to 1, that can select this reward. The first reward that fits the random number is chosen.
    /// </summary>
    [JsonProperty("reward_decision_value"), Within(0, 1)] public float RewardDecisionValue { get; init; }

    internal bool CanBeGiven => RewardType is RewardType.TimeSkip or RewardType.Diamonds or RewardType.Cars or RewardType.SpeedUp;
}
