namespace Framework;

/// <summary>
/// The valid range of a property that is read from a remote value. A time is measured in seconds. In a list or table, the range applies to
/// each entry.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WithinAttribute(double from, double to = double.MaxValue) : Attribute
{
    public static WithinAttribute AnyNumber { get; } = new(double.MinValue);

    public double From => from;
    public double To => to;

    /// <summary>Whether the number is within the range. Infinity and NaN never are.</summary>
    public bool Allows(double number) => double.IsFinite(number) && number >= from && number <= to;
}
