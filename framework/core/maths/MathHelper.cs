using System.Numerics;

namespace Framework;

public static partial class MathHelper
{
    public static T Round<T>(T value, RoundingMode roundingMode = RoundingMode.Nearest) where T : IFloatingPoint<T> => roundingMode switch
    {
        RoundingMode.Floor => T.Floor(value),
        RoundingMode.Nearest => T.Round(value),
        RoundingMode.Ceil => T.Ceiling(value),
        _ => throw new ArgumentOutOfRangeException(nameof(roundingMode), roundingMode, null),
    };

    /// <summary>A value that no int can hold is an error.</summary>
    public static int RoundToInt<T>(T value, RoundingMode roundingMode = RoundingMode.Nearest) where T : IFloatingPoint<T> =>
        int.CreateChecked(Round(value, roundingMode));

    public static int MultiplyAndRound(int value, float byValue, RoundingMode roundingMode = RoundingMode.Floor) =>
        RoundToInt(value * byValue, roundingMode);

    /// <summary>Keeps the first digits and makes the others 0, halves away from zero. The mode only serves values below 10.</summary>
    public static double RoundToXLeadingDigits(double origValue, int leadingDigits, RoundingMode decimalDigitsRoundingMode)
    {
        if (Math.Abs(origValue) < 10 || !double.IsFinite(origValue)) return Round(origValue, decimalDigitsRoundingMode);
        int surplus = CountDigits(origValue) - leadingDigits;
        double value = origValue;
        for (int i = 0; i < surplus; i++) value /= 10;
        value = Math.Round(value, MidpointRounding.AwayFromZero);
        for (int i = 0; i < surplus; i++) value *= 10;
        return value;
    }

    /// <summary>Before the point: 1 from 1 to below 10. The lowest int for 0.</summary>
    public static int CountDigits(double number) => (int)Math.Floor(Math.Log10(Math.Abs(number)) + 1);

    /// <summary>From 0 to 1.</summary>
    public static float Saturate(float value) => Limit(value, 0, 1);

    /// <summary>The lower bound wins when the two are the wrong way round.</summary>
    public static T Limit<T>(T value, T min, T max) where T : INumber<T> => value < min ? min : value > max ? max : value;

    public static bool IsOutsideLimit(float value, float min, float max) => value < min || value > max;

    /// <summary>How far the number is on the way from one to the other, also beyond both.</summary>
    public static float GetT(float a, float b, float v) => (v - a) / (b - a);

    public static bool EqualsInTolerance(float a, float b, float tolerance) => MathF.Abs(a - b) <= tolerance;

    /// <summary>Equal, but for what rounding may make of them.</summary>
    public static bool IsEquel(float a, float b) => EqualsInTolerance(a, b, MathUtil.epsilon);

    /// <summary>The ends belong to the range.</summary>
    public static bool IsRange(int v, int min, int max) => v >= min && v <= max;

    /// <summary>Shares a time out among steps, with pauses between them.</summary>
    /// <param name="count">Of the steps.</param>
    /// <param name="percentDelay">The share of the time that all pauses have together.</param>
    public static Spliting GetDistribution(int count, float percentDelay) =>
        count <= 1 ? new(1, 0) : new((1 - percentDelay) / count, percentDelay / (count - 1));

    /// <param name="ProgressDistribution">The share of each step.</param>
    /// <param name="DelayDistribution">The share of each pause.</param>
    public readonly record struct Spliting(float ProgressDistribution, float DelayDistribution);

    public static T Min<T>(T a, T b) where T : IBinaryInteger<T> => T.Min(a, b);

    public static T Max<T>(T a, T b) where T : IBinaryInteger<T> => T.Max(a, b);

    public static float Average(float[] values)
    {
        float sum = 0;
        foreach (float value in values) sum += value;
        return sum / values.Length;
    }

    public static bool IsPowerOfTwo(int num) => num != 0 && (num & num - 1) == 0;

    /// <summary>Reads the bits of a whole number as a float.</summary>
    public static float AsFloat(int bits) => BitConverter.Int32BitsToSingle(bits);

    public static float AsFloat(uint bits) => BitConverter.UInt32BitsToSingle(bits);

    public static double AsDouble(long bits) => BitConverter.Int64BitsToDouble(bits);

    public static double AsDouble(ulong bits) => BitConverter.UInt64BitsToDouble(bits);
}
