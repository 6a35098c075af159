namespace Game;

/// <summary>A page of the developers' gallery, which demonstrates some parts of the game.</summary>
public sealed class Exhibit : DataAsset
{
    /// <summary>The position of this page in the developers' gallery, starting with 1.</summary>
    public required int Number { get; init; }
    public required string Title { get; init; }

    /// <summary>Creates the contents of this page of the gallery, which has room for 600 × 840 units.</summary>
    public required Template Template { get; init; }

    /// <summary>Whether something on this page of the gallery moves or changes without a click.</summary>
    public bool Moves { get; init; }
}
