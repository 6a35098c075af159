namespace Game;

/// <summary>The reward of a quest: a fixed amount, or what the player's units earn in some minutes.</summary>
public sealed record CurrencyReward
{
    public CurrencyAmount CurrencyAmount { get; init; } = new(CurrencyID.Diamonds, 3);

    /// <summary>If above 0, the player gets what the units earn in this many minutes, instead of <see cref="CurrencyAmount"/>.</summary>
    public int SkipMinutes { get; init; }
    public int RoundToLeadingDigits { get; init; } = 2;
    public double MinValue { get; init; } = 900;

    public bool IsTimeSkip => SkipMinutes > 0;

    public static implicit operator CurrencyReward(CurrencyAmount amount) => new() { CurrencyAmount = amount };

    public CurrencyAmount GetValue()
    {
        if (!IsTimeSkip) return CurrencyAmount;
        var earnings = GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip(SkipMinutes).Currency;
        double rounded = MathHelper.RoundToXLeadingDigits(earnings.Value, RoundToLeadingDigits, RoundingMode.Ceil);
        return earnings with { Value = Math.Max(rounded, MinValue) * Quest.QuestCoinRewardMultiplier };
    }
}
