namespace Tests;

public class ChanceTests : GameTest
{
    [Fact]
    public void The_same_state_gives_the_same_numbers()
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
    public void Whole_numbers_stay_below_the_upper_end(int from, int below)
    {
        var seen = new HashSet<int>();
        for (int i = 0; i < 1000; i++) seen.Add(Chance.Range(from, below));
        Assert.InRange(seen.Min(), from, int.MaxValue);
        Assert.True(seen.Max() < below || from == below);
        if (below - (long)from < 10) Assert.Equal(Math.Max(below - from, 1), seen.Count);
    }
}
