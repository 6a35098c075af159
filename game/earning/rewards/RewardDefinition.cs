using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Game;

/// <summary>How much of a reward there seems to be. It chooses the picture.</summary>
public enum RewardVisualSize { Default, Minor, Major, Icon }

/// <summary>A reward that can be won. Each time it is drawn anew.</summary>
public sealed record RewardDefinition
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

    public RewardInstance GenerateInstance() => new(this, EvaluateAmount());

    double EvaluateAmount() => AmountMax <= Amount ? Amount : Amount + (AmountMax - Amount) * Chance.Range(0f, 1f);
}

/// <summary>One that was drawn. The player gets it once.</summary>
public sealed class RewardInstance(RewardDefinition definition, double amount)
{
    public ABaseRewardTypeDefinition RewardType => definition.RewardType;
    public bool IsJackpot => definition.IsJackpot;
    public double Amount => amount;
    public bool IsClaimed { get; private set; }

    public Sprite? GetSprite() => RewardType.Skin.GetSprite(definition.VisualSize, RewardType.ForceMainGameModeOnly);

    public string GetFormattedAmount() => RewardType.FormatAmountWithUnits(amount);

    public bool TryClaim(bool showPopUp)
    {
        if (IsClaimed) return false;
        IsClaimed = true; // before anybody hears of it
        RewardType.Grant(amount);
        if (showPopUp) RewardType.ShowClaimPopUp(amount, definition.VisualSize);
        return true;
    }
}

/// <summary>The heavier, the more often it is won.</summary>
public sealed record WeightedRewardEntry
{
    [JsonProperty("w"), Within(0)] public float Weight { get; init; } = 1;
    [JsonProperty("r")] public required RewardDefinition Reward { get; init; }

    public WeightedRewardEntry() { }

    [SetsRequiredMembers]
    public WeightedRewardEntry(float weight, RewardDefinition reward) => (Weight, Reward) = (weight, reward);

    public WeightedRewardInstance GenerateInstance() => new(Weight, Reward.GenerateInstance());
}

public sealed record WeightedRewardInstance(float Weight, RewardInstance Reward) : IWeightedItem;

/// <summary>What can be won at one place. A remote value can replace it as a whole.</summary>
public sealed class WeightedRewardPool : DataAsset, IRemoteConfigUpdatable
{
    public required string RemoteKey { get; init; }
    public required WeightedRewardEntry[] Rewards { get; set; }

    public void OnRemoteUpdate() => Rewards = new RemoteSwitch<WeightedRewardEntry[]>(RemoteKey, Rewards);
}
