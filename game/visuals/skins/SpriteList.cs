/*
 * Wraps an indexable list of sprites, which must be set at creation.
 */
namespace Game;

public sealed class SpriteList : DataAsset
{
    public required IReadOnlyList<Sprite> Sprites { get; init; }
}
