/*
 * Checks that Chance repeats its numbers from a restored State and keeps integers within their
 * limits.
 */
namespace Tests;

public class ChanceTests : GameTest
{
    [Fact]
    public void Restoring_the_state_of_the_random_number_generator_repeats_its_numbers()
    {
        ulong state = Chance.State;
        int[] first = [.. Enumerable.Range(0, 20).Select(_ => Chance.Range(0, 1000))];
        Assert.True(first.Distinct().Count() > 15);
        Chance.State = state;
        Assert.Equal(first, Enumerable.Range(0, 20).Select(_ => Chance.Range(0, 1000)));
    }

    [Theory]
    [InlineData(-2, 3)]
    [InlineData(int.MinValue, int.MaxValue)]
    [InlineData(5, 5)]
    public void Random_integers_include_the_lower_limit_but_not_the_upper_one(int from, int below)
    {
        var seen = new HashSet<int>();
        for (int i = 0; i < 1000; i++) seen.Add(Chance.Range(from, below));
        Assert.InRange(seen.Min(), from, int.MaxValue);
        Assert.True(seen.Max() < below || from == below);
        // Only narrow ranges can be covered by 1000 draws: -2 to 3 gives 5 values, 5 to 5 gives 1.
        // Without the long, the full range would overflow to -1 and count as narrow.
        if (below - (long)from < 10) Assert.Equal(Math.Max(below - from, 1), seen.Count);
    }
}
