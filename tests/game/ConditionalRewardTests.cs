/*
 * Checks how often random rewards are drawn and what combined rewards add up to. Draw collects one
 * result in a new list, DrawOften repeats that 4000 times, and AssertFraction compares a count
 * with its expected share. Frequencies are random and need a tolerance, while the last test
 * expects exact results.
 */
namespace Tests;

public class ConditionalRewardTests() : GameTest([])
{
    const int Times = 4000;

    static List<CurrencyAmount> Draw(ConditionalReward reward)
    {
        var amounts = new List<CurrencyAmount>();
        reward.GenerateCurrencyAmounts(amounts);
        return amounts;
    }

    static List<List<CurrencyAmount>> DrawOften(ConditionalReward reward) => [.. Enumerable.Range(0, Times).Select(_ => Draw(reward))];

    /// <summary>Asserts that a reward was drawn with the expected frequency, within four standard deviations.</summary>
    static void AssertFraction(double expected, int count)
    {
        // The standard deviation of such a count is the root of n * p * (1 - p). For 0.6 the mean
        // is 2400 and the tolerance about 124, so counts from 2277 to 2523 pass.
        double mean = Times * expected, tolerance = 4 * Math.Sqrt(mean * (1 - expected));
        Assert.InRange(count, mean - tolerance, mean + tolerance);
    }

    [Fact]
    public void Random_rewards_are_chosen_as_often_as_their_weights_say()
    {
        var drawn = DrawOften(Presents.Few.Value.ConditionalReward).Select(amounts => Assert.Single(amounts)).ToList();
        var coins = drawn.Where(amount => amount.ID == CurrencyID.Coins).Select(amount => amount.Value).ToList();
        // Range takes a start and a count, so this is 500 to 1500 in steps of 100. Each of the 11
        // amounts must turn up at least once.
        Assert.Equal(Enumerable.Range(5, 11).Select(hundreds => 100.0 * hundreds), coins.Distinct().Order());
        AssertFraction(0.6, coins.Count);
        Assert.All(drawn, amount => Assert.True(amount.ID == CurrencyID.Coins || amount == new CurrencyAmount(CurrencyID.Diamonds, 5)));
    }

    [Fact]
    public void Each_part_of_a_combined_reward_is_granted_with_its_own_probability()
    {
        var drawn = DrawOften(Presents.Many.Value.ConditionalReward);
        Assert.All(drawn, amounts => Assert.Equal(new CurrencyAmount(CurrencyID.Diamonds, 10), amounts[0]));
        AssertFraction(0.5, drawn.Count(amounts => amounts.Contains(new(CurrencyID.Coins, 5000))));
    }

    [Fact]
    public void A_reward_adds_up_amounts_of_the_same_currency_and_omits_amounts_of_0()
    {
        ConditionalReward five = new() { CurAmnt = new(CurrencyID.Coins, 5) }, none = new() { CurAmnt = new(CurrencyID.XP, 0) };
        var never = new ConditionalReward { Probability = 0, CurAmnt = new(CurrencyID.Diamonds, 1) };
        Assert.Equal([new(CurrencyID.Coins, 10)], Draw(new() { Type = ConditionalRewardType.AND, Rewards = [five, never, five, none] }));
        // A probability of 0 keeps a part out of an AND reward, but the only choice of an OR
        // reward is still granted.
        Assert.Equal([new(CurrencyID.Diamonds, 1)], Draw(new() { Type = ConditionalRewardType.OR, Rewards = [never] }));
        Assert.Empty(Draw(new() { Type = ConditionalRewardType.OR }));
    }
}
