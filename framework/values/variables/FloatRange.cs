using System.Globalization;

namespace Framework;

public readonly record struct FloatRange(float LowerLimit, float UpperLimit)
{
    /// <summary>Interpolates between the lower limit at 0 and the upper limit at 1.</summary>
    public float LinearEvaluateFor(float t) => LowerLimit + (UpperLimit - LowerLimit) * MathHelper.Saturate(t);

    /// <summary>Returns the position of a value in the range, from 0 at the lower limit to 1 at the upper one.</summary>
    public float GetRangeRatio(float val) => MathHelper.Saturate((val - LowerLimit) / (UpperLimit - LowerLimit));

    public float RandomValueWithinRange() => Chance.Range(LowerLimit, UpperLimit);

    public float GetMidPoint() => (LowerLimit + UpperLimit) * 0.5f;

    public float ClampValueToRange(float valueToClamp) => MathHelper.Limit(valueToClamp, LowerLimit, UpperLimit);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[L: {LowerLimit} ] [U: {UpperLimit} ]");
}

public static class FloatRangeExtensionMethods
{
    public static FloatRange WithLower(this FloatRange range, float lower) => range with { LowerLimit = lower };
    public static FloatRange WithUpper(this FloatRange range, float upper) => range with { UpperLimit = upper };
    public static FloatRange WithLowerUpper(this FloatRange range, float lower, float upper) =>
        range with { LowerLimit = lower, UpperLimit = upper };

    public static FloatRange WithLowerPlus(this FloatRange range, float additionToLower) =>
        range.WithLower(range.LowerLimit + additionToLower);

    public static FloatRange WithUpperPlus(this FloatRange range, float additionToUpper) =>
        range.WithUpper(range.UpperLimit + additionToUpper);
}
