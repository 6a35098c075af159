using Framework.Values.Randomness;

namespace Game.Earning.Rewards;

/// <summary>How much of a reward there seems to be. It chooses the picture.</summary>
public enum RewardVisualSize { Default, Minor, Major, Icon }

/// <summary>A reward that can be won. Each time it is drawn anew.</summary>
public sealed record RewardDefinition(ABaseRewardTypeDefinition RewardType, double Amount)
{
    /// <summary>When it is above the amount, that is random and lies in between.</summary>
    public double AmountMax { get; init; }
    public RewardVisualSize VisualSize { get; init; }
    public bool IsJackpot { get; init; }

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
public sealed record WeightedRewardEntry(float Weight, RewardDefinition Reward)
{
    public WeightedRewardInstance GenerateInstance() => new(Weight, Reward.GenerateInstance());
}

public sealed record WeightedRewardInstance(float Weight, RewardInstance Reward) : IWeightedItem;

/// <summary>What can be won at one place.</summary>
public sealed class WeightedRewardPool : DataAsset
{
    public required IReadOnlyList<WeightedRewardEntry> Rewards { get; init; }
}
