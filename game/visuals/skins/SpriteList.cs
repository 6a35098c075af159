namespace Game;

/// <summary>Pictures that belong together.</summary>
public sealed class SpriteList : DataAsset
{
    public required IReadOnlyList<Sprite> Sprites { get; init; }
}
