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

    /// <summary>Rounds to an int. Throws an exception if the value does not fit.</summary>
    public static int RoundToInt<T>(T value, RoundingMode roundingMode = RoundingMode.Nearest) where T : IFloatingPoint<T> =>
        int.CreateChecked(Round(value, roundingMode));

    public static int MultiplyAndRound(int value, float byValue, RoundingMode roundingMode = RoundingMode.Floor) =>
        RoundToInt(value * byValue, roundingMode);

    /// <summary>
    /// Rounds to the given number of leading digits, and always to a whole number. Halves are rounded away from zero. Values between -10
    /// and 10 are only rounded to whole numbers, by <paramref name="decimalDigitsRoundingMode"/>.
    /// </summary>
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

    /// <summary>
    /// Returns the number of digits before the decimal point: 1 for 1 to 9.99. For numbers between -1 and 1, the result is 0 or negative.
    /// </summary>
    public static int CountDigits(double number) => (int)Math.Floor(Math.Log10(Math.Abs(number)) + 1);

    /// <summary>Limits a value to the range from 0 to 1.</summary>
    public static float Saturate(float value) => Limit(value, 0, 1);

    /// <summary>
    /// Limits a value to a range. If <paramref name="min"/> is above <paramref name="max"/>, all values below <paramref name="min"/> become
    /// <paramref name="min"/>.
    /// </summary>
    public static T Limit<T>(T value, T min, T max) where T : INumber<T> => value < min ? min : value > max ? max : value;

    public static bool IsOutsideLimit(float value, float min, float max) => value < min || value > max;

    /// <summary>
    /// Returns the position of <paramref name="v"/> between a and b: 0 at a, 1 at b. Below 0 or above 1 if the value is not between them.
    /// </summary>
    public static float GetT(float a, float b, float v) => (v - a) / (b - a);

    public static bool EqualsInTolerance(float a, float b, float tolerance) => MathF.Abs(a - b) <= tolerance;

    /// <summary>Whether two numbers differ by at most <see cref="MathUtil.epsilon"/>.</summary>
    public static bool IsEquel(float a, float b) => EqualsInTolerance(a, b, MathUtil.epsilon);

    /// <summary>Whether a number is in a range that includes both ends.</summary>
    public static bool IsRange(int v, int min, int max) => v >= min && v <= max;

    /// <summary>Divides a duration into equal steps with equal pauses between them.</summary>
    /// <param name="count">The number of steps into which the duration is divided.</param>
    /// <param name="percentDelay">The fraction of the whole duration that the pauses between the steps take together.</param>
    public static Spliting GetDistribution(int count, float percentDelay) =>
        count <= 1 ? new(1, 0) : new((1 - percentDelay) / count, percentDelay / (count - 1));

    /// <param name="ProgressDistribution">The length of each step, as a fraction of the whole duration.</param>
    /// <param name="DelayDistribution">The length of each pause between two steps, as a fraction of the whole duration.</param>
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

    /// <summary>Returns the float that has the same bits as an integer.</summary>
    public static float AsFloat(int bits) => BitConverter.Int32BitsToSingle(bits);

    public static float AsFloat(uint bits) => BitConverter.UInt32BitsToSingle(bits);

    public static double AsDouble(long bits) => BitConverter.Int64BitsToDouble(bits);

    public static double AsDouble(ulong bits) => BitConverter.UInt64BitsToDouble(bits);
}
