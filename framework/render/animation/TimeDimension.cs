using System.Numerics;

namespace Framework;

/// <summary>Makes a value of a progress from 0 to 1: in steps, there and back, in another range.</summary>
public sealed record TimeDimension
{
    /// <summary>Into how many steps the progress is cut.</summary>
    public int TSplit { get; init; } = 1;

    /// <summary>The share of each step that is spent waiting at its end.</summary>
    public float TSplitPercentDelay { get; init; }

    /// <summary>How the steps are spread over the time.</summary>
    public Ease TSplitEaseCurve { get; init; } = Eases.Linear;

    /// <summary>There in the first half, back in the second.</summary>
    public bool YoyoEmulation { get; init; }
    public Vector2 TRange { get; init; } = new(0, 1);

    /// <summary>Begins so far on in the range, and goes on at its beginning when it comes to its end.</summary>
    public float TShift { get; init; }

    /// <summary>When the progress is over, in place of what comes out.</summary>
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
