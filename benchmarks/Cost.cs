using System.Diagnostics;
using Raylib_cs;

namespace Benchmarks;

/// <summary>
/// The time and the allocated memory that a piece of code needs. The code is measured many times. High results are ignored, because other
/// programs can cause them.
/// </summary>
readonly record struct Cost(double Milliseconds, long Bytes)
{
    /// <summary>Measures several functions in turns, so that other programs disturb all measurements alike.</summary>
    /// <param name="turns">The number of measurements of each function.</param>
    /// <param name="calls">The number of calls in each measurement.</param>
    /// <returns>The lowest time and the lowest memory that each function needed for this number of calls.</returns>
    public static Cost[] Of(int turns, int calls, params Action[] works) => Of(turns, calls, [.. works.Select(work => ((FreshGame?)null, work))]);

    /// <summary>
    /// Measures several functions in turns, each of them in its own game. If a game is null, the function runs in the current game.
    /// </summary>
    /// <inheritdoc cref="Of(int, int, Action[])"/>
    public static Cost[] Of(int turns, int calls, params (FreshGame? Game, Action Work)[] works)
    {
        var costs = new Cost[works.Length];
        Array.Fill(costs, new(double.PositiveInfinity, long.MaxValue));
        for (int turn = 0; turn < turns; turn++)
            for (int i = 0; i < works.Length; i++)
            {
                works[i].Game?.Run.MakeCurrent();
                var cost = Measure(works[i].Work, calls);
                costs[i] = new(Math.Min(costs[i].Milliseconds, cost.Milliseconds), Math.Min(costs[i].Bytes, cost.Bytes));
            }
        return costs;
    }

    /// <summary>Measures how much time and memory a frame needs. Waiting for the graphics card is not included.</summary>
    /// <param name="quantile">The fraction of the frames that are faster than the returned time, for example 0.5 for the median.</param>
    /// <param name="draw">Draws one frame.</param>
    /// <param name="before">Prepares each frame. The preparation is not measured.</param>
    public static Cost OfFrames(int count, double quantile, Action draw, Action? before = null)
    {
        var costs = new Cost[count];
        for (int i = 0; i < count; i++)
        {
            before?.Invoke();
            costs[i] = Measure(draw);
            Raylib.SwapScreenBuffer();
        }
        return new(costs.Select(cost => cost.Milliseconds).Order().ElementAt((int)(count * quantile)), costs.Min(cost => cost.Bytes));
    }

    static Cost Measure(Action work, int calls = 1)
    {
        long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < calls; i++) work();
        return new(Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
