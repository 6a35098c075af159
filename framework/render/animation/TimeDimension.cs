using System.Numerics;

namespace Framework;

/// <summary>
/// Converts the progress of an animation, from 0 to 1, into the animated value. Settings can let the value change in steps, return to its
/// start, or have another range than 0 to 1.
/// </summary>
public sealed record TimeDimension
{
    /// <summary>The number of steps in which the animated value goes from its start to its end.</summary>
    public int TSplit { get; init; } = 1;

    /// <summary>The pause at the end of each of the <see cref="TSplit"/> steps, as a fraction of the step's duration.</summary>
    public float TSplitPercentDelay { get; init; }

    /// <summary>
    /// An easing function for the progress of the animation, before the progress is divided into steps. Only used if <see cref="TSplit"/>
    /// is greater than 1.
    /// </summary>
    public Ease TSplitEaseCurve { get; init; } = Eases.Linear;

    /// <summary>Whether the animated value reaches its end in the middle of the animation, and then returns to its start.</summary>
    public bool YoyoEmulation { get; init; }
    public Vector2 TRange { get; init; } = new(0, 1);

    /// <summary>
    /// Shifts the animated value by this fraction of <see cref="TRange"/>. A value beyond the end of the range continues at its beginning.
    /// </summary>
    public float TShift { get; init; }

    /// <summary>
    /// A value that replaces the calculated value when the progress of the animation reaches 1; null to keep the calculated value.
    /// </summary>
    public float? TEndValue { get; init; }

    public float GetT(float progress, Ease ease)
    {
        float t = TSplit > 1 ? TSplitEaseCurve(progress) : progress;
        if (TEndValue is { } end && (t > 1 || MathHelper.IsEquel(t, 1))) return end;
        float way = YoyoEmulation ? 2 * t : t, value = Step(YoyoEmulation && way > 1 ? MathHelper.Modulo(way, 1) : way, ease);
        if (YoyoEmulation && way > 1) value = 1 - value;

        var (from, to) = (TRange.X, TRange.Y);
        if (TShift == 0) return from + (to - from) * value;
        float length = MathF.Abs(to - from), along = MathHelper.Modulo(length * (TShift + value), length);
        return to > from ? from + along : from - along;
    }

    float Step(float t, Ease ease)
    {
        if (TSplit < 2) return ease(MathHelper.Saturate(t));
        float length = 1f / TSplit;
        int done = (int)((t - MathUtil.epsilon) / length);
        float step = MathHelper.Modulo(t, length) / (length * (1 - TSplitPercentDelay));
        return (done + ease(MathF.Min(step, 1))) * length;
    }
}
