namespace Engine;

/// <summary>A value at a time, and how steep the curve comes in and goes out there.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A smooth line through keys, flat beyond its ends. Serves as an ease: <c>tween.By(curve.At)</c>.</summary>
/// <param name="keys">In the order of their times.</param>
public sealed class Curve(params CurveKey[] keys)
{
    /// <summary>The time of the last key.</summary>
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
