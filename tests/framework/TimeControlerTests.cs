/*
 * Checks animation timing, the mapping of progress to values, and the geometry of paths against
 * values worked out by hand. The theories take their rows from static TheoryData properties, and
 * expected numbers are mostly written as strings separated by spaces, so that Format can turn
 * computed floats into the same form for one comparison. The animation tests drive the objects
 * directly through Play and Update with fixed time steps, so no frame has to run. The shape and
 * line tests are pure calculations.
 */
using System.Globalization;
using System.Numerics;

namespace Tests;

public class TimeControlerTests : GameTest
{
    /// <summary>
    /// Rounding to three digits hides float noise, and the invariant culture keeps the decimal
    /// point on every machine. A difference below about 0.0005 can therefore go unnoticed.
    /// </summary>
    static string Format(IEnumerable<float> values) =>
        string.Join(' ', values.Select(static value => MathF.Round(value, 3).ToString(CultureInfo.InvariantCulture)));

    /// <summary>
    /// Linear easing makes the value equal to the elapsed share of the duration, so rows can be
    /// worked out by hand. The parameter repeats counts further runs: 1 plays the sequence twice.
    /// </summary>
    static TimeControler Linear(float duration, int loops, float firstDelay = 0, float delay = 0, int repeats = 0, float repeatDelay = 0) => new()
    {
        Duration = duration,
        Loops = loops,
        FirstDelay = firstDelay,
        Delay = delay,
        SequenceLoops = repeats,
        SequenceLoopDelay = repeatDelay,
        EaseFunction = EaseFunctions.Linear,
    };

    /// <summary>
    /// With steps of 0.5 s, a duration of 2 gives 0.25, 0.5, 0.75 and 1 at steps 0 to 3, while the
    /// end is reported at step 5. With zero loops the value still jumps to 1, but only the
    /// completion event is raised, already at step 0.
    /// </summary>
    public static TheoryData<TimeControler, string, string> Runs => new()
    {
        { Linear(2, 1), "0.25 0.5 0.75 1 1 1 1", "0:ProgressStart 5:ProcessEnd 5:ProgressCompleted 5:!" },
        { Linear(1, 1, firstDelay: 1), "0 0.5 1 1 1 1", "0:FirstTimeDelayStart 1:ProgressStart 4:ProcessEnd 4:ProgressCompleted 4:!" },
        {
            Linear(0.5f, 2, delay: 1), "1 1 1 1 1 1 1",
            "0:ProgressStart 2:ProcessEnd 3:ProgressStart 5:ProcessEnd 5:ProgressCompleted 5:!"
        },
        {
            Linear(1, 1, firstDelay: 0.5f, repeats: 1, repeatDelay: 0.5f), "0.5 1 1 1 0 0.5 1 1 1",
            "0:FirstTimeDelayStart 0:ProgressStart 3:ProcessEnd 3:ProgressCompleted 5:ProgressStart 8:ProcessEnd 8:ProgressCompleted 8:!"
        },
        { Linear(1, 1, repeatDelay: 0.5f), "0.5 1 1 1 1", "0:ProgressStart 3:ProcessEnd 3:ProgressCompleted" },
        { Linear(1, 0), "0 1 1", "0:!" },
    };

    /// <summary>
    /// Updates <paramref name="time"/> in steps of 0.5 seconds. In <paramref name="calls"/>, the exclamation mark stands for
    /// <see cref="TimeControler.TIMING_COMPETED"/>.
    /// </summary>
    [Theory, MemberData(nameof(Runs))]
    public void TimeControler_animates_a_value_in_the_given_number_of_loops_with_the_given_delays_before_and_between_the_loops(
        TimeControler time, string values, string calls)
    {
        // Both handlers capture this variable, not its value, so each log entry carries the step
        // at which it was raised. Whatever Play raises itself counts as step 0, like the first
        // Update.
        int step = 0;
        time.Action += type => Log.Add($"{step}:{type}");
        time.TIMING_COMPETED += () => Log.Add($"{step}:!");
        time.Play();
        var seen = new List<float>();
        for (; step < values.Split(' ').Length; step++) seen.Add(time.Update(0.5f));
        Assert.Equal((values, calls), (Format(seen), TakeLog()));
    }

    /// <summary>
    /// Yoyo turns 0.75 into 0.5 and 1 into 0, and TEndValue replaces the result only at progress 1.
    /// Four splits with a delay of 0.5 move during the first half of each quarter and then wait:
    /// 0.0625 gives 0.125, and 0.125 to 0.25 stay at 0.25. A shift of 0.5 wraps 0.75 to 0.25, which
    /// the range 30 to 10 maps to 25.
    /// </summary>
    public static TheoryData<TimeDimension, string, string> Values => new()
    {
        { new() { YoyoEmulation = true }, "0.25 0.5 0.75 0.9 1", "0.5 1 0.5 0.2 0" },
        { new() { YoyoEmulation = true, TEndValue = 7 }, "0.9 1", "0.2 7" },
        { new() { TSplit = 4, TSplitPercentDelay = 0.5f }, "0 0.0625 0.125 0.2 0.25 0.3125 0.99 1", "0 0.125 0.25 0.25 0.25 0.375 1 1" },
        { new() { TSplit = 2, TSplitEaseCurve = static t => 1.1f * t }, "0.5 1", "0.55 1.1" },
        { new() { TShift = 0.5f }, "0 0.5 0.75", "0.5 1 0.25" },
        { new() { TShift = 0.5f, TRange = new(30, 10) }, "0 0.25 0.5 0.75", "20 15 10 25" },
        { new() { TRange = new(2, -2) }, "0 0.25 1", "2 1 -2" },
    };

    [Theory, MemberData(nameof(Values))]
    public void TimeDimension_can_reverse_and_split_and_shift_and_scale_the_progress_of_an_animation(
        TimeDimension dimension, string progress, string expected) =>
        Assert.Equal(expected, Format(progress.Split(' ').Select(t => dimension.GetT(float.Parse(t, CultureInfo.InvariantCulture), EaseFunctions.Linear))));

    [Fact]
    public void The_play_mode_RandomInTimeOnce_starts_an_animation_at_a_random_time_that_stays_the_same_when_replayed()
    {
        ulong luck = Chance.State;
        // ToList matters: a lazy query would create new controllers on each Play, and the second
        // round could not show that a controller keeps its start time.
        var times = Enumerable.Range(0, 20).Select(static _ => new TimeControler
        {
            PlayMode = TimeControler.PlayModes.RandomInTimeOnce,
            Duration = 1000,
            EaseFunction = EaseFunctions.Linear,
        }).ToList();
        float[] Play() => [.. times.Select(static time =>
        {
            time.Play();
            return time.Update(0.01f);
        })];
        // An update of 0.01 s in a duration of 1000 s adds only 0.00001, so the values are
        // practically the random starting points. The unchanged Chance.State shows that choosing
        // them does not use up the game's own random sequence.
        float[] first = Play();
        Assert.True(first.Max() - first.Min() > 0.5f);
        Assert.Equal(Format(first), Format(Play()));
        Assert.Equal(luck, Chance.State);
    }

    static readonly Vector2[] Hook = [new(0, 0), new(1, 0), new(1, 1)];

    /// <summary>
    /// Rectangle spends time by length: a quarter of the perimeter 6 is 1.5, hence (1.5, 0).
    /// RectangleUniform gives every side a quarter, so 0.125 is the middle of the top side. At 1.5,
    /// the path wraps to 0.5 by default, but with continueToStart false it runs on along its last
    /// line to (1, 2). If that line has no length, it stays at the end point.
    /// </summary>
    public static TheoryData<Func<float, Vector2>, float, float, float> Points => new()
    {
        { Shape.Circle(new(5, 5), new(2, 4)), 0.25f, 6, 5 },
        { Shape.Circle(new(5, 5), new(2, 4)), 0, 5, 7 },
        { Shape.Rectangle(new(1, -0.5f), new(2, 1)), 0.5f, 2, -1 },
        { Shape.Rectangle(new(1, -0.5f), new(2, 1)), 0.25f, 1.5f, 0 },
        { Shape.Rectangle(new(1, -0.5f), new(-2, -1)), 0.25f, 0.5f, -1 },
        { Shape.RectangleUniform(new(1, -0.5f), new(2, 1)), 0.5f, 2, -1 },
        { Shape.RectangleUniform(new(1, -0.5f), new(2, 1)), 0.125f, 1, 0 },
        { Shape.RectangleUniform(new(1, -0.5f), new(2, 1)), 1, 0, 0 },
        { Shape.Range(new(0, 0), new(10, 0)), 0, -10, 0 },
        { Shape.Range(new(0, 0), new(10, 0)), 1, 5, 0 },
        { Shape.Path(Hook), 0.75f, 1, 0.5f },
        { Shape.Path(Hook), 1.5f, 1, 0 },
        { Shape.Path(Hook, continueToStart: false), 1.5f, 1, 2 },
        { Shape.Path([new(3, 4), new(3, 4)]), 0.5f, 3, 4 },
        { Shape.Path([.. Hook, new(1, 1)], continueToStart: false), 1.5f, 1, 1 },
    };

    [Theory, MemberData(nameof(Points))]
    public void Each_shape_returns_the_point_at_a_given_fraction_of_its_path(Func<float, Vector2> shape, float t, float x, float y) =>
        Assert.True(Vector2.Distance(new(x, y), shape(t)) < 0.0001f, $"{shape(t)}");

    [Fact]
    public void CurvePointsBetween_returns_a_zigzag_around_the_straight_line()
    {
        var points = MathHelper.CurvePointsBetween(new(0, 0), new(4, 0), 2, 3);
        Assert.Equal([0, 1, 2, 3, 4], points.Select(static point => point.X));
        // The zigzag may begin on either side of the line. Multiplying by the sign of the first
        // inner point makes both variants compare equal.
        Assert.Equal([0, 2, -2, 2, 0], points.Select(point => point.Y * MathF.Sign(points[1].Y)));
    }

    [Theory]
    [InlineData(-1, "1 1")]
    [InlineData(0.25f, "1.5 1")]
    [InlineData(0.5f, "2 1")]
    [InlineData(0.75f, "2 2")]
    [InlineData(1, "2 3")]
    public void PointOnLineMultiLine_moves_along_each_line_of_a_path_in_the_same_time_whatever_the_length_of_the_line(float t, string expected)
    {
        // The two lines have the lengths 1 and 2, yet each takes half of the time: 0.75 is the
        // middle of the second line, (2, 2). A negative fraction stays at the first point.
        var position = MathHelper.PointOnLineMultiLine([new(1, 1), new(2, 1), new(2, 3)], t);
        Assert.Equal(expected, Format([position.X, position.Y]));
    }
}
