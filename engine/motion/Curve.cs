namespace Engine;

/// <summary>A point of a <see cref="Curve"/>, with the slopes of the curve before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>
/// A curve through keys, constant before the first and after the last. It can be used as an ease: <c>tween.WithEase(curve.At)</c>.
/// </summary>
/// <param name="keys">The points of the curve, in the order of their times.</param>
public sealed class Curve(params CurveKey[] keys)
{
    /// <summary>The time of the curve's last point.</summary>
    public float End => keys.Length == 0 ? 0 : keys[^1].Time;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        if (next == keys.Length) return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        float length = to.Time - from.Time, t = (time - from.Time) / length, rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * from.Value + t * length * from.SlopeOut)
            + t * t * ((1 + 2 * rest) * to.Value - rest * length * to.SlopeIn);
    }
}
