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

    /// <summary>Within four times what chance scatters.</summary>
    static void AssertShare(double expected, int count)
    {
        double mean = Times * expected, scatter = 4 * Math.Sqrt(mean * (1 - expected));
        Assert.InRange(count, mean - scatter, mean + scatter);
    }

    [Fact]
    public void One_of_several_comes_as_often_as_it_weighs()
    {
        var drawn = DrawOften(Presents.Few.Value.ConditionalReward).Select(amounts => Assert.Single(amounts)).ToList();
        var coins = drawn.Where(amount => amount.ID == CurrencyID.Coins).Select(amount => amount.Value).ToList();
        Assert.Equal(Enumerable.Range(5, 11).Select(hundreds => 100.0 * hundreds), coins.Distinct().Order());
        AssertShare(0.6, coins.Count);
        Assert.All(drawn, amount => Assert.True(amount.ID == CurrencyID.Coins || amount == new CurrencyAmount(CurrencyID.Diamonds, 5)));
    }

    [Fact]
    public void Each_part_has_its_own_luck()
    {
        var drawn = DrawOften(Presents.Many.Value.ConditionalReward);
        Assert.All(drawn, amounts => Assert.Equal(new CurrencyAmount(CurrencyID.Diamonds, 10), amounts[0]));
        AssertShare(0.5, drawn.Count(amounts => amounts.Contains(new(CurrencyID.Coins, 5000))));
    }

    [Fact]
    public void Equal_currencies_are_one_amount_and_nothing_is_none()
    {
        ConditionalReward five = new() { CurAmnt = new(CurrencyID.Coins, 5) }, none = new() { CurAmnt = new(CurrencyID.XP, 0) };
        var never = new ConditionalReward { Probability = 0, CurAmnt = new(CurrencyID.Diamonds, 1) };
        Assert.Equal([new(CurrencyID.Coins, 10)], Draw(new() { Type = ConditionalRewardType.AND, Rewards = [five, never, five, none] }));
        Assert.Equal([new(CurrencyID.Diamonds, 1)], Draw(new() { Type = ConditionalRewardType.OR, Rewards = [never] }));
        Assert.Empty(Draw(new() { Type = ConditionalRewardType.OR }));
    }
}
