namespace Engine;

/// <summary>What something needs along one axis: at least, at best, and its share of what is left over.</summary>
readonly record struct SizeRequest(float Min, float Preferred, float Flexible)
{
    /// <summary>What both need when one stands behind the other.</summary>
    public static SizeRequest operator +(SizeRequest a, SizeRequest b) => new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);

    /// <summary>What both need when they stand side by side.</summary>
    public SizeRequest Beside(SizeRequest other) =>
        new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred), MathF.Max(Flexible, other.Flexible));
}
