using System.Globalization;

namespace Framework;

/// <summary>Functions for small calculations and random numbers.</summary>
public static class MathUtil
{
    /// <summary>The largest difference at which two numbers count as equal.</summary>
    public const float epsilon = 0.00001f;

    /// <summary>Interpolates between two values. The change speeds up in the first half and slows down in the second.</summary>
    /// <param name="t">The progress from 0 to 1.</param>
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

    /// <summary>Returns a random number from a normal distribution with mean 0 and standard deviation 1.</summary>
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

    /// <summary>Returns a random number from a normal distribution, at most 3.5 standard deviations from the mean.</summary>
    public static float SampleGaussian(float mean, float deviation)
    {
        float sample;
        do sample = SampleNormalizedGaussian();
        while (MathF.Abs(sample) > 3.5f);
        return mean + sample * deviation;
    }

    /// <returns>Randomly -1 or 1.</returns>
    public static int RandomSign() => Chance.ZeroToOne <= 0.5 ? -1 : 1;

    /// <summary>
    /// Returns the remainder of a division by <paramref name="max"/>. If the remainder is below <paramref name="min"/>,
    /// <paramref name="max"/> is added to it.
    /// </summary>
    public static int Wrap(int value, int min, int max)
    {
        int rest = value % max;
        return rest < min ? rest + max : rest;
    }

    /// <summary>
    /// Limits a value to a range. If <paramref name="min"/> is above <paramref name="max"/>, all values above <paramref name="max"/> become
    /// <paramref name="max"/>.
    /// </summary>
    public static int Clamp(int value, int min, int max) => value > max ? max : value < min ? min : value;

    /// <param name="period">The length of one wave; 0 counts as 1.</param>
    public static float EvaluateSine(float x, float amplitude, float period, float offset) =>
        MathF.Sin(MathF.Tau * x / (period == 0 ? 1 : period)) * amplitude + offset;

    /// <summary>Rounds to the given number of decimals. Halves are rounded to the even digit.</summary>
    public static float RoundToDecimalPlace(float value, int places)
    {
        float scale = MathF.Pow(10, places);
        return MathF.Round(value * scale) / scale;
    }

    /// <summary>Converts a fraction from 0 to 1 into a byte from 0 to 255, rounded down. Other values are limited to that range.</summary>
    public static byte ConvertToByte(float value) => (byte)(MathHelper.Saturate(value) * byte.MaxValue);
}
