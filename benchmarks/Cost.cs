using System.Diagnostics;
using Raylib_cs;

namespace Benchmarks;

/// <summary>What some work takes. Other programs disturb it, and now and then a text changes: so the best of many turns counts.</summary>
readonly record struct Cost(double Milliseconds, long Bytes)
{
    /// <summary>The works take turns, so that a disturbance meets all of them.</summary>
    /// <returns>For each work that of all its calls together.</returns>
    public static Cost[] Of(int turns, int calls, params Action[] works) => Of(turns, calls, [.. works.Select(work => ((FreshGame?)null, work))]);

    /// <summary>Measures works in several games at once, each in its own.</summary>
    /// <inheritdoc cref="Of(int, int, Action[])"/>
    public static Cost[] Of(int turns, int calls, params (FreshGame? Game, Action Work)[] works)
    {
        var costs = new Cost[works.Length];
        Array.Fill(costs, new(double.PositiveInfinity, long.MaxValue));
        for (int turn = 0; turn < turns; turn++)
            for (int i = 0; i < works.Length; i++)
            {
                works[i].Game?.Run.MakeCurrent();
                var cost = Once(works[i].Work, calls);
                costs[i] = new(Math.Min(costs[i].Milliseconds, cost.Milliseconds), Math.Min(costs[i].Bytes, cost.Bytes));
            }
        return costs;
    }

    /// <param name="count">How many pictures are drawn.</param>
    /// <param name="fastest">The share of them that takes less time than is told.</param>
    /// <param name="draw">Draws one.</param>
    /// <param name="withPixels">Whether the time counts that it takes to fill them: that ends when the picture is shown.</param>
    /// <param name="before">What has to be done for each picture and does not count.</param>
    public static Cost OfPicture(int count, double fastest, Action draw, bool withPixels = false, Action? before = null)
    {
        var work = withPixels ? draw + Raylib.SwapScreenBuffer : draw;
        var costs = new Cost[count];
        for (int i = 0; i < count; i++)
        {
            before?.Invoke();
            costs[i] = Once(work);
            if (!withPixels) Raylib.SwapScreenBuffer();
        }
        return new(costs.Select(cost => cost.Milliseconds).Order().ElementAt((int)(count * fastest)), costs.Min(cost => cost.Bytes));
    }

    static Cost Once(Action work, int calls = 1)
    {
        long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < calls; i++) work();
        return new(Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
