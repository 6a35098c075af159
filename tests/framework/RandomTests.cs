/*
 * Checks the random number generators, the helpers that choose, shuffle and split at random, and
 * the merging of dictionaries. Where a result must be exact, a Script object passes fixed draws to
 * the helper. Elsewhere the tests sort the results or check their range, count or share, so they
 * hold whatever is drawn. The last test starts a second run and compares its first numbers with
 * those of the current run.
 */
namespace Tests;

public class RandomTests : GameTest
{
    sealed record Prize(string Name, float Weight) : IWeightedItem;

    [Fact]
    public void A_random_number_generator_returns_fixed_numbers_for_a_given_seed_and_rejects_the_seed_0()
    {
        var random = new RandomXS(1);
        Assert.Equal(0u, random.NextUInt());
        // Shifting by 13 left, 17 right and 5 left, as a 32-bit xorshift does, turns 1 into 8193
        // and then into 270369. The number returned before was 0, so the output is not the raw
        // state.
        Assert.Equal(270369u, random.CurrentState);
        Assert.InRange(random.NextDouble(), 0, 1);
        Assert.InRange(random.NextInt(-3, 3), -3, 2);
        Assert.Throws<ArgumentException>(() => new RandomXS(0));
        Assert.Equal(RandomXS.DefaultSeed, RandomXS.GetNewWithZeroCheck(0).CurrentState);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.24f, 0)]
    [InlineData(0.25f, 2)]
    [InlineData(1, 2)]
    public void A_weighted_random_choice_never_returns_an_item_with_the_weight_0(float draw, int expected)
    {
        Prize[] prizes = [new("coins", 1), new("none", 0), new("car", 3)];
        // The weights add up to 4, so a draw of 0.24 lands at 0.96, within the first item's 1. A
        // draw of 0.25 lands exactly on 1 and has to skip the item without weight. A draw of 1
        // still gives the last item.
        Assert.Equal(expected, RandomHelper.RandomWeighted([1, 0, 3], new Script(draw)));
        Assert.Same(prizes[expected], RandomHelper.RandomWeightedItem(prizes, new Script(draw)));
    }

    [Fact]
    public void A_random_choice_from_an_empty_list_returns_no_item()
    {
        // A missing or empty list gives -1, but a list with nothing but zero weights gives its
        // last index.
        Assert.Equal((-1, -1, 2),
            (RandomHelper.RandomWeighted(null), RandomHelper.RandomWeighted([]), RandomHelper.RandomWeighted([0, 0, 0])));
        Assert.Null(RandomHelper.RandomItem<string>([]));
        Assert.Null(RandomHelper.RandomWeightedItem<Prize>(null));
        Assert.Null(new WeightedRandomBag<string>().GetRandomAndRemove());
        Assert.Empty(RandomHelper.RandomValueDistribution(5, 0));
        Assert.Empty(RandomHelper.RandomSortedUniqueRangedArray(5, 13, 10));
    }

    /// <summary>
    /// The draws act as shares: 0.1 and 0.3 split 10 into 2.5 and 7.5, expected as 2 and 8.
    /// Rounding each part alone would turn 1.5 and 1.5 into 2 and 2, more than 3. If all shares are
    /// 0, the last part takes everything.
    /// </summary>
    [Theory]
    [InlineData(3, new[] { 0.5f, 0.5f, 0f }, new[] { 2, 1, 0 })]
    [InlineData(10, new[] { 0.1f, 0.3f }, new[] { 2, 8 })]
    [InlineData(10, new[] { 0f, 0f }, new[] { 0, 10 })]
    public void The_parts_of_a_randomly_split_amount_add_up_to_that_amount(int amount, float[] draws, int[] expected) =>
        Assert.Equal(expected, RandomHelper.RandomValueDistribution(amount, draws.Length, new Script(draws)));

    [Fact]
    public void Choosing_several_random_items_never_chooses_the_same_one_twice()
    {
        int[] numbers = [.. Enumerable.Range(0, 100)];
        Assert.Equal(numbers, RandomHelper.RandomItemEnumerate(numbers).Order());
        // Each number equals its index and the end 30 is excluded, so ten items must be exactly 20
        // to 29, and eleven are impossible.
        Assert.Equal(Enumerable.Range(20, 10), RandomHelper.RandomItems(numbers, 10, 20, 30).Order());
        Assert.Throws<ArgumentException>(() => RandomHelper.RandomItems(numbers, 11, 20, 30));
        foreach (int count in new[] { 3, 60, 100, 200 })
        {
            int[] sorted = RandomHelper.RandomSortedUniqueRangedArray(count, -50, 50);
            Assert.Equal(Math.Min(count, 100), sorted.Distinct().Count());
            Assert.Equal(sorted.Order(), sorted);
            Assert.All(sorted, number => Assert.InRange(number, -50, 49));
        }
        RandomHelper.ShuffleList(numbers);
        Assert.NotEqual(Enumerable.Range(0, 100), numbers);
        Assert.Equal(Enumerable.Range(0, 100), numbers.Order());
    }

    [Fact]
    public void PickRandom_removes_the_chosen_items_from_the_list_but_SelectRandom_does_not()
    {
        List<int> numbers = [7, 7, 8];
        Assert.Equal([7, 7, 8], numbers.SelectRandom(5).Order());
        // Operands are evaluated from left to right, so the sum covers what is left after the pick
        // and the total is 22 whichever number goes.
        Assert.Equal(8 + 7 + 7, numbers.PickRandom() + numbers.Sum());
        Assert.Equal(2, numbers.PickRandom(5).Count);
        Assert.Equal((0, 0), (numbers.PickRandom(), numbers.SelectRandom()));
    }

    [Theory]
    [InlineData(false, "1 2 4")]
    [InlineData(true, "1 3 4")]
    public void Merging_dictionaries_overwrites_equal_keys_only_if_requested(bool sameKeyOverride, string expected)
    {
        var target = new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 };
        target.Merge(new Dictionary<string, int> { ["b"] = 3, ["c"] = 4 }, sameKeyOverride);
        Assert.Equal(expected, string.Join(' ', target.Values));
    }

    [Fact]
    public void A_weighted_random_bag_returns_each_item_in_proportion_to_its_weight_until_the_item_is_removed()
    {
        var bag = new WeightedRandomBag<string>(["a", "bb", "cccc", "skipped"], word => word.Length, word => word.Length < 5);
        Assert.True(bag.TryRemoveEntry("bb"));
        Assert.False(bag.TryRemoveEntry("bb"));
        int heavy = Enumerable.Range(0, 5000).Count(_ => bag.GetRandom() == "cccc");
        // Without bb the weights are 1 and 4, so cccc has a share of 0.8. The tolerance of 0.03 is
        // about five standard deviations for 5000 draws.
        Assert.InRange(heavy / 5000f, 0.77f, 0.83f);
        Assert.Equal(["a", "cccc"], new[] { bag.GetRandomAndRemove(), bag.GetRandomAndRemove() }.Order());
        Assert.Equal(0, bag.Count);
    }

    [Fact]
    public void All_random_generators_return_the_same_numbers_when_the_game_runs_again_with_the_same_seed()
    {
        // Must be the first use of the generators in a run, because an earlier draw would shift
        // the numbers.
        static string Draw() =>
            $"{RandomHelper.GlobalRng.NextInt(1000)} {RandomHelper.SystemRng.Next(1000)} {new SystemRandom().NextInt(1000)}";
        string first = Draw();
        using var again = new Engine.Run(new Engine.RunOptions { Seed = 1 });
        Assert.Equal(first, Draw());
    }
}
