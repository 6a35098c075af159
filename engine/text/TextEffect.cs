namespace Engine;

/// <summary>
/// An outline, shadow or glow of the letters in a label. Two effects with the same values are not equal, because a skin can replace each by
/// a different one.
/// </summary>
public sealed class TextEffect
{
    public static TextEffect Plain { get; } = new();

    /// <summary>An outline that is thicker at the bottom of the letters.</summary>
    public static TextEffect Outline { get; } = new() { Edge = 2.2f, EdgeGrowth = 0.075f, Drop = 0.05f };

    /// <summary>A soft shadow.</summary>
    public static TextEffect Underlay { get; } = new() { Drop = 0.07f, Softness = 0.08f };

    /// <summary>A wide outline that fades towards the outside.</summary>
    public static TextEffect Glow { get; } = new() { EdgeGrowth = 0.09f, Softness = 0.2f };

    /// <summary>The part of the outline's width that is the same for all text sizes, in canvas units.</summary>
    public float Edge { get; init; }

    /// <summary>
    /// The part of the outline's width that grows with the text, as a fraction of the text size. The whole width can be a fifth of the text
    /// size at most.
    /// </summary>
    public float EdgeGrowth { get; init; }

    /// <summary>How far a second copy of the outline or shadow is moved down, as a fraction of the text size; 0 for no copy.</summary>
    public float Drop { get; init; }

    /// <summary>Half the width of the soft edge of the outline, shadow or glow, as a fraction of the text size.</summary>
    public float Softness { get; init; }

    internal bool IsVisible => Edge > 0 || EdgeGrowth > 0 || Drop > 0;

    internal float EdgeAt(float size) => Edge + EdgeGrowth * size;
}
