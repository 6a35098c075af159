namespace Game;

/// <summary>An amount that is drawn anew each time.</summary>
/// <param name="MaxAmount">It stays below this, unless that is the least amount too.</param>
/// <param name="Modulo">Rounded down to whole ones of these.</param>
public sealed record RandomCurrencyAmount(CurrencyID CurrencyID, long MinAmount, long MaxAmount, long Modulo = 1)
{
    /// <summary>An amount that is always the same.</summary>
    public RandomCurrencyAmount(CurrencyID id, long amount) : this(id, amount, amount) { }

    public CurrencyAmount GetCurrencyAmount()
    {
        long value = RandomHelper.RandomRange(MinAmount, MaxAmount);
        return new(CurrencyID, value - value % Modulo);
    }
}

public enum ConditionalRewardType
{
    /// <summary>Gives its own amount.</summary>
    Reward,

    /// <summary>One of its parts. What they say of their probability are weights.</summary>
    OR,

    /// <summary>Each of its parts that has luck.</summary>
    AND,
}

/// <summary>A present that chance has a say in: an amount, or a choice of others. The wallet keeps them by name; the tools give them.</summary>
public sealed class ConditionalReward
{
    /// <summary>In percent.</summary>
    public float Probability { get; init; } = 100;
    public ConditionalRewardType Type { get; init; }
    public RandomCurrencyAmount? CurAmnt { get; init; }
    public IReadOnlyList<ConditionalReward> Rewards { get; init; } = [];

    /// <summary>Adds what was drawn: one entry for each currency.</summary>
    /// <param name="useProbability">Else it gives something in any case.</param>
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

/// <summary>A present of several currencies, which the wallet finds by its ids.</summary>
public sealed class CurrencyMultiReward : DataAsset
{
    public required string RewardID { get; init; }

    /// <summary>Tells presents of the same name apart.</summary>
    public string SpecialID { get; init; } = "";

    /// <summary>Where it is sold.</summary>
    public CurrencyAmount PurchasePrice { get; init; }
    public required ConditionalReward ConditionalReward { get; init; }
}
