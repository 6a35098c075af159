namespace Game;

/// <summary>A page of the developers' gallery, which demonstrates some parts of the game.</summary>
public sealed class Exhibit : DataAsset
{
    /// <summary>The position of this page in the developers' gallery, starting with 1.</summary>
    public required int Number { get; init; }
    public required string Title { get; init; }

    /// <summary>
    /// Creates the objects on this page of the gallery. The page is 600 units wide and 840 units high in the 720 × 1280 layout.
    /// </summary>
    public required Template Template { get; init; }

    /// <summary>Whether something on this page of the gallery moves or changes without a click.</summary>
    public bool Moves { get; init; }
}
