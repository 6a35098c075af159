using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game;

/// <summary>How large a reward looks. This selects its sprite.</summary>
public enum RewardVisualSize { Default, Minor, Major, Icon }

/// <summary>Identifies the purpose for which a reward is given. Not used by the game yet.</summary>
public abstract class ARewardContextID : DataAsset;

/// <summary>What is needed to show a reward, whether its amount is still random or already known.</summary>
public interface IRewardSimple
{
    ABaseRewardTypeDefinition RewardType { get; }
    bool IsJackpot { get; }
    RewardVisualSize VisualSize { get; }

    Sprite? GetSprite() => RewardType.GetSprite(VisualSize);

    string GetFormattedAmount();
}

/// <summary>
/// A reward that can be won on the lucky wheel. Each <see cref="RewardInstance"/> made from it can have another random amount.
/// </summary>
public sealed record RewardDefinition : IRewardSimple
{
    [JsonProperty("type")] public required ABaseRewardTypeDefinition RewardType { get; init; }
    [JsonProperty("amt"), Within(0)] public double Amount { get; init; }

    /// <summary>The upper end of a random amount. If it is not above <see cref="Amount"/>, the amount is fixed.</summary>
    [JsonProperty("amtMax"), Within(0)] public double AmountMax { get; init; }
    [JsonProperty("size")] public RewardVisualSize VisualSize { get; init; }
    [JsonProperty("jack")] public bool IsJackpot { get; init; }

    public RewardDefinition() { }

    [SetsRequiredMembers]
    public RewardDefinition(ABaseRewardTypeDefinition rewardType, double amount) => (RewardType, Amount) = (rewardType, amount);

    public RewardInstance GenerateInstance() => new(RewardType, EvaluateAmount(), VisualSize) { IsJackpot = IsJackpot };

    /// <summary>Returns the amount as text, or its lowest and highest value if it is random.</summary>
    public string GetFormattedAmount() =>
        AmountMax <= Amount ? RewardType.FormatAmountWithUnits(Amount) : RewardType.FormatAmountRangeWithUnits(Amount, AmountMax);

    public double EvaluateAmount() => AmountMax <= Amount ? Amount : Amount + (AmountMax - Amount) * Chance.Range(0f, 1f);
}

/// <summary>A reward with its final amount. The player can claim it once.</summary>
public sealed class RewardInstance : IRewardSimple
{
    [JsonProperty("type")] public required ABaseRewardTypeDefinition RewardType { get; init; }
    [JsonProperty("size")] public RewardVisualSize VisualSize { get; init; }
    [JsonProperty("jack")] public bool IsJackpot { get; init; }
    [JsonProperty("amt")] public double Amount { get; init; }
    [JsonIgnore] public bool IsClaimed { get; private set; }

    public RewardInstance() { }

    [SetsRequiredMembers]
    public RewardInstance(ABaseRewardTypeDefinition rewardType, double amount, RewardVisualSize visualSize) =>
        (RewardType, Amount, VisualSize) = (rewardType, amount, visualSize);

    public string GetFormattedAmount() => RewardType.FormatAmountWithUnits(Amount);

    public bool TryClaim(bool showPopUp)
    {
        if (IsClaimed) return false;
        IsClaimed = true; // before the payment, whose listeners could otherwise claim the reward again
        RewardType.Grant(Amount);
        if (showPopUp) RewardType.ShowClaimPopUp(Amount, VisualSize);
        return true;
    }
}

/// <summary>A reward with its weight in a draw: the higher the weight, the more often it is won.</summary>
public sealed record WeightedRewardEntry : IWeightedItem
{
    [JsonProperty("w"), Within(0)] public float Weight { get; init; } = 1;
    [JsonProperty("r")] public required RewardDefinition Reward { get; init; }

    public WeightedRewardEntry() { }

    [SetsRequiredMembers]
    public WeightedRewardEntry(float weight, RewardDefinition reward) => (Weight, Reward) = (weight, reward);

    public WeightedRewardInstance GenerateInstance() => new(Weight, Reward.GenerateInstance());
}

public sealed record WeightedRewardInstance : IWeightedItem
{
    [JsonProperty("w")] public float Weight { get; init; } = 1;
    [JsonProperty("r")] public required RewardInstance Reward { get; init; }

    public WeightedRewardInstance() { }

    [SetsRequiredMembers]
    public WeightedRewardInstance(float weight, RewardInstance reward) => (Weight, Reward) = (weight, reward);
}

/// <summary>The rewards from which the lucky wheel or a similar game draws. A remote value can replace the whole list.</summary>
public sealed class WeightedRewardPool : DataAsset, IRemoteConfigUpdatable
{
    public required string RemoteKey { get; init; }

    /// <summary>
    /// The JSON member names that lead to the list of rewards inside the remote value. Empty if the remote value is the list itself.
    /// </summary>
    public string[] RemoteKeyTree { get; init; } = [];
    public required WeightedRewardEntry[] Rewards { get; set; }

    /// <summary>Draws one of the rewards at random, according to their weights.</summary>
    public RewardInstance GetNextReward() => RandomHelper.RandomWeightedItem(Rewards)!.Reward.GenerateInstance();

    /// <summary>Returns one instance of each reward, in the order of <see cref="Rewards"/>.</summary>
    public RewardInstance[] GetAllRewards() => [.. Rewards.Select(static entry => entry.Reward.GenerateInstance())];

    public void OnRemoteUpdate() =>
        Rewards = new RemoteConfigField<WeightedRewardEntry[]>(RemoteKey, Rewards) { RemoteKeyTree = RemoteKeyTree };
}
