using System.Globalization;

namespace Framework;

/// <summary>Small calculations with numbers, and numbers by lot.</summary>
public static class MathUtil
{
    /// <summary>Numbers that lie no further apart count as equal.</summary>
    public const float epsilon = 0.00001f;

    /// <summary>Starts gently, and comes to its end in a second bow.</summary>
    /// <param name="t">From 0 to 1.</param>
    public static float QuadInOut(float from, float to, float t)
    {
        if (t is not (>= 0 and <= 1))
        {
            GameLog.Error(string.Create(CultureInfo.InvariantCulture, $"Invalid r ({t}) value for QuadInOut!"));
            return 0;
        }
        float middle = (from + to) / 2, way = 2 * t;
        return way < 1 ? from + (middle - from) * way * way : middle + (to - middle) * MathF.Sqrt(way - 1);
    }

    /// <summary>Normally distributed around 0, with a deviation of 1.</summary>
    public static float SampleNormalizedGaussian()
    {
        float u, v, square;
        do
        {
            (u, v) = (Chance.Range(-1f, 1), Chance.Range(-1f, 1));
            square = u * u + v * v;
        }
        while (square is >= 1 or 0);
        return u * MathF.Sqrt(-2 * MathF.Log(square) / square);
    }

    /// <summary>Never further from the mean than 3.5 deviations.</summary>
    public static float SampleGaussian(float mean, float deviation)
    {
        float sample;
        do sample = SampleNormalizedGaussian();
        while (MathF.Abs(sample) > 3.5f);
        return mean + sample * deviation;
    }

    /// <returns>-1 or 1.</returns>
    public static int RandomSign() => Chance.ZeroToOne <= 0.5 ? -1 : 1;

    /// <summary>Goes on at the lower end when it comes to the upper one.</summary>
    public static int Wrap(int value, int min, int max)
    {
        int rest = value % max;
        return rest < min ? rest + max : rest;
    }

    /// <summary>The upper bound wins when the two are the wrong way round.</summary>
    public static int Clamp(int value, int min, int max) => value > max ? max : value < min ? min : value;

    /// <param name="period">0 counts as 1.</param>
    public static float EvaluateSine(float x, float amplitude, float period, float offset) =>
        MathF.Sin(MathF.Tau * x / (period == 0 ? 1 : period)) * amplitude + offset;

    /// <summary>Halves go to the even digit.</summary>
    public static float RoundToDecimalPlace(float value, int places)
    {
        float scale = MathF.Pow(10, places);
        return MathF.Round(value * scale) / scale;
    }

    /// <summary>From a share between 0 and 1, cut off.</summary>
    public static byte ConvertToByte(float value) => (byte)(MathHelper.Saturate(value) * byte.MaxValue);
}
