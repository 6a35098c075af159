namespace Engine;

/// <summary>
/// What lies under the letters, in the label's ink. Compared by identity: a skin exchanges the looks it knows for its own.
/// </summary>
public sealed class TextEffect
{
    public static TextEffect Plain { get; } = new();

    /// <summary>An edge all round, thicker below.</summary>
    public static TextEffect Outline { get; } = new() { Edge = 2.2f, EdgeGrowth = 0.075f, Drop = 0.05f };

    /// <summary>A soft shadow.</summary>
    public static TextEffect Underlay { get; } = new() { Drop = 0.07f, Softness = 0.08f };

    /// <summary>A soft light all round.</summary>
    public static TextEffect Glow { get; } = new() { EdgeGrowth = 0.09f, Softness = 0.2f };

    /// <summary>Width of the edge in canvas units, whatever the size of the text.</summary>
    public float Edge { get; init; }

    /// <summary>What the edge has beyond that, in shares of the text size. Both together reach a fifth of it at most.</summary>
    public float EdgeGrowth { get; init; }

    /// <summary>How much lower the ink lies once more, in shares of the text size.</summary>
    public float Drop { get; init; }

    /// <summary>Over what width the ink fades out, in shares of the text size.</summary>
    public float Softness { get; init; }

    internal bool HasInk => Edge > 0 || EdgeGrowth > 0 || Drop > 0;

    internal float EdgeAt(float size) => Edge + EdgeGrowth * size;
}
