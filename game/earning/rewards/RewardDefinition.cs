using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game;

/// <summary>How much of a reward there seems to be. It chooses the picture.</summary>
public enum RewardVisualSize { Default, Minor, Major, Icon }

/// <summary>The purpose for which a reward is given. No asset and no code uses such ids yet.</summary>
public abstract class ARewardContextID : DataAsset;

/// <summary>What can be shown of a reward, drawn or not.</summary>
public interface IRewardSimple
{
    ABaseRewardTypeDefinition RewardType { get; }
    bool IsJackpot { get; }
    RewardVisualSize VisualSize { get; }

    Sprite? GetSprite() => RewardType.GetSprite(VisualSize);

    string GetFormattedAmount();
}

/// <summary>A reward that can be won on the lucky wheel. Each time it is drawn anew.</summary>
public sealed record RewardDefinition : IRewardSimple
{
    [JsonProperty("type")] public required ABaseRewardTypeDefinition RewardType { get; init; }
    [JsonProperty("amt"), Within(0)] public double Amount { get; init; }

    /// <summary>When it is above the amount, that is random and lies in between.</summary>
    [JsonProperty("amtMax"), Within(0)] public double AmountMax { get; init; }
    [JsonProperty("size")] public RewardVisualSize VisualSize { get; init; }
    [JsonProperty("jack")] public bool IsJackpot { get; init; }

    public RewardDefinition() { }

    [SetsRequiredMembers]
    public RewardDefinition(ABaseRewardTypeDefinition rewardType, double amount) => (RewardType, Amount) = (rewardType, amount);

    public RewardInstance GenerateInstance() => new(RewardType, EvaluateAmount(), VisualSize) { IsJackpot = IsJackpot };

    /// <summary>Both ends, where chance has a say in it.</summary>
    public string GetFormattedAmount() =>
        AmountMax <= Amount ? RewardType.FormatAmountWithUnits(Amount) : RewardType.FormatAmountRangeWithUnits(Amount, AmountMax);

    public double EvaluateAmount() => AmountMax <= Amount ? Amount : Amount + (AmountMax - Amount) * Chance.Range(0f, 1f);
}

/// <summary>One that was drawn. The player gets it once.</summary>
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
        IsClaimed = true; // before anybody hears of it
        RewardType.Grant(Amount);
        if (showPopUp) RewardType.ShowClaimPopUp(Amount, VisualSize);
        return true;
    }
}

/// <summary>The heavier, the more often it is won.</summary>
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

/// <summary>The rewards of which a wheel or another game of luck draws one. A remote value can replace the whole list.</summary>
public sealed class WeightedRewardPool : DataAsset, IRemoteConfigUpdatable
{
    public required string RemoteKey { get; init; }

    /// <summary>The member names that lead to the entries inside the remote value. Empty if the value is the list itself.</summary>
    public string[] RemoteKeyTree { get; init; } = [];
    public required WeightedRewardEntry[] Rewards { get; set; }

    /// <summary>Draws one of them.</summary>
    public RewardInstance GetNextReward() => RandomHelper.RandomWeightedItem(Rewards)!.Reward.GenerateInstance();

    /// <summary>One of each, in their order.</summary>
    public RewardInstance[] GetAllRewards() => [.. Rewards.Select(static entry => entry.Reward.GenerateInstance())];

    public void OnRemoteUpdate() =>
        Rewards = new RemoteConfigField<WeightedRewardEntry[]>(RemoteKey, Rewards) { RemoteKeyTree = RemoteKeyTree };
}
