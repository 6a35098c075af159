namespace Framework;

/// <summary>The numbers that make sense for a member of a remote record, or for each entry of one that is a list or table.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WithinAttribute(double from, double to = double.MaxValue) : Attribute
{
    public static WithinAttribute AnyNumber { get; } = new(double.MinValue);

    public double From => from;
    public double To => to;

    /// <summary>Infinity and what is no number never do.</summary>
    public bool Allows(double number) => double.IsFinite(number) && number >= from && number <= to;
}
