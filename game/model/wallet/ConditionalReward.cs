namespace Game;

/// <summary>A range from which <see cref="GetCurrencyAmount"/> chooses a random amount of a currency.</summary>
/// <param name="MaxAmount">The upper end of the range. It is exclusive, unless it equals MinAmount.</param>
/// <param name="Modulo">The random amount is rounded down to a multiple of this number.</param>
public sealed record RandomCurrencyAmount(CurrencyID CurrencyID, long MinAmount, long MaxAmount, long Modulo = 1)
{
    /// <summary>Creates an amount that is always the same.</summary>
    public RandomCurrencyAmount(CurrencyID id, long amount) : this(id, amount, amount) { }

    public CurrencyAmount GetCurrencyAmount()
    {
        long value = RandomHelper.RandomRange(MinAmount, MaxAmount);
        return new(CurrencyID, value - value % Modulo);
    }
}

public enum ConditionalRewardType
{
    /// <summary>Gives an amount of one currency. Both are set in <see cref="ConditionalReward.CurAmnt"/>.</summary>
    Reward,

    /// <summary>
    /// Gives one of several rewards, chosen at random. A reward with a higher <see cref="ConditionalReward.Probability"/> is chosen more
    /// often.
    /// </summary>
    OR,

    /// <summary>
    /// Decides at random for each of several rewards whether the player gets it. The player can get all of them, or none.
    /// </summary>
    AND,
}

/// <summary>
/// A reward that is determined at random when it is given. Depending on <see cref="Type"/>, it is an amount of one currency, or consists of
/// other rewards. Only the debug tools give such rewards.
/// </summary>
public sealed class ConditionalReward
{
    /// <summary>The probability of the reward in percent, or its weight where one of several rewards is chosen.</summary>
    public float Probability { get; init; } = 100;
    public ConditionalRewardType Type { get; init; }
    public RandomCurrencyAmount? CurAmnt { get; init; }
    public IReadOnlyList<ConditionalReward> Rewards { get; init; } = [];

    /// <summary>Determines the reward at random, and adds its amounts to a list that has one entry for each currency.</summary>
    /// <param name="useProbability">Whether <see cref="Probability"/> decides if there is a reward at all.</param>
    public void GenerateCurrencyAmounts(List<CurrencyAmount> amounts, bool useProbability = true)
    {
        if (useProbability && Probability < 100 && 100 * RandomHelper.GlobalRng.NextFloat() >= Probability) return;
        switch (Type)
        {
            case ConditionalRewardType.Reward:
                if (CurAmnt != null) CurrencyAmount.AddCurrencyAmount(amounts, CurAmnt.GetCurrencyAmount());
                break;
            case ConditionalRewardType.OR:
                if (Rewards.Count == 0) break;
                int drawn = RandomHelper.RandomWeighted([.. Rewards.Select(reward => reward.Probability)]);
                Rewards[drawn].GenerateCurrencyAmounts(amounts, useProbability: false);
                break;
            case ConditionalRewardType.AND:
                foreach (var reward in Rewards) reward.GenerateCurrencyAmounts(amounts);
                break;
        }
    }
}

/// <summary>A reward that can contain several currencies. It is identified by <see cref="RewardID"/> and <see cref="SpecialID"/>.</summary>
public sealed class CurrencyMultiReward : DataAsset
{
    public required string RewardID { get; init; }

    /// <summary>Distinguishes rewards that have the same <see cref="RewardID"/>.</summary>
    public string SpecialID { get; init; } = "";

    /// <summary>The price of the reward, if it is for sale.</summary>
    public CurrencyAmount PurchasePrice { get; init; }
    public required ConditionalReward ConditionalReward { get; init; }
}
