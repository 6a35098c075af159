namespace Framework;

public readonly record struct MinMaxPair(float Min, float Max)
{
    public float Length => Max - Min;

    /// <summary>A random number between both ends, which can come themselves.</summary>
    public float RandomValue => Chance.Range(Min, Max);

    /// <summary>When the two are the wrong way round, the lower end wins.</summary>
    public float Clamp(float value) => value < Min ? Min : value > Max ? Max : value;

    /// <summary>When the two are the wrong way round, the upper end wins.</summary>
    public float Limit(float value) => value > Max ? Max : value < Min ? Min : value;
}

/// <summary>For an editor: how far the two ends of a pair can be moved.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MinMaxAttribute(float min, float max) : Attribute
{
    public float Min => min;
    public float Max => max;
}
