namespace Game;

public enum SpriteSize { Small, Normal, Large, Huge, Outline, RewardMinor, RewardMajor }

/// <summary>The look of one currency.</summary>
public sealed class CurrencySkin : DataAsset
{
    public Color TextColor { get; init; } = Color.White;
    public Color BackgroundColor { get; init; } = Color.White;

    /// <summary>Of text on a light sheet.</summary>
    public required Color ColorOnCream { get; init; }
    public required Sprite SmallSprite { get; init; }
    public required Sprite NormalSprite { get; init; }
    public required Sprite LargeSprite { get; init; }
    public required Sprite HugeSprite { get; init; }
    public required Sprite OutlineSprite { get; init; }
    public required Sprite RewardSpriteMinor { get; init; }
    public required Sprite RewardSpriteMajor { get; init; }

    /// <summary>Flies about when the currency is won.</summary>
    public required Sprite ParticleSprite { get; init; }

    public Sprite GetSprite(SpriteSize size) => size switch
    {
        SpriteSize.Small => SmallSprite,
        SpriteSize.Normal => NormalSprite,
        SpriteSize.Large => LargeSprite,
        SpriteSize.Huge => HugeSprite,
        SpriteSize.Outline => OutlineSprite,
        SpriteSize.RewardMinor => RewardSpriteMinor,
        SpriteSize.RewardMajor => RewardSpriteMajor,
    };
}
