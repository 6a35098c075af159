namespace Framework;

public readonly record struct MinMaxPair(float Min, float Max)
{
    public float Length => Max - Min;

    /// <summary>A random number between both ends, which are included.</summary>
    public float RandomValue => Chance.Range(Min, Max);

    /// <summary>Limits a value to the range. If <see cref="Min"/> is above <see cref="Max"/>, all values below Min become Min.</summary>
    public float Clamp(float value) => value < Min ? Min : value > Max ? Max : value;

    /// <summary>Limits a value to the range. If <see cref="Min"/> is above <see cref="Max"/>, all values above Max become Max.</summary>
    public float Limit(float value) => value > Max ? Max : value < Min ? Min : value;
}

/// <summary>The smallest and the largest number that an editor allows in a <see cref="MinMaxPair"/>.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MinMaxAttribute(float min, float max) : Attribute
{
    public float Min => min;
    public float Max => max;
}
