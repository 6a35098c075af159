namespace Engine;

/// <summary>
/// The size that an object requests along one axis: minimum, preferred size, and its weight when remaining space is shared out.
/// </summary>
readonly record struct SizeRequest(float Min, float Preferred, float Flexible)
{
    /// <summary>Returns the sum of two requests, such as the widths of two objects in a row.</summary>
    public static SizeRequest operator +(SizeRequest a, SizeRequest b) => new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);

    /// <summary>Returns the larger values of two requests, such as the widths of two objects in a column.</summary>
    public SizeRequest Max(SizeRequest other) =>
        new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred), MathF.Max(Flexible, other.Flexible));
}
