namespace Game;

/// <summary>Some parts of the game at work, for the gallery.</summary>
public sealed class Exhibit : DataAsset
{
    /// <summary>Its turn, from 1 on.</summary>
    public required int Number { get; init; }
    public required string Title { get; init; }

    /// <summary>600 × 840 units, which stand in the frame.</summary>
    public required Template Template { get; init; }

    /// <summary>Whether something changes by itself.</summary>
    public bool Moves { get; init; }
}
