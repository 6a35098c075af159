namespace Game;

public enum SpriteSize { Small, Normal, Large, Huge, Outline, RewardMinor, RewardMajor }

/// <summary>The icons and colours of one currency.</summary>
public sealed class CurrencySkin : DataAsset
{
    public Color TextColor { get; init; } = Color.White;
    public Color BackgroundColor { get; init; } = Color.White;

    /// <summary>The colour of amounts on a cream background.</summary>
    public required Color ColorOnCream { get; init; }
    public required Sprite SmallSprite { get; init; }
    public required Sprite NormalSprite { get; init; }
    public required Sprite LargeSprite { get; init; }
    public required Sprite HugeSprite { get; init; }
    public required Sprite OutlineSprite { get; init; }
    public required Sprite RewardSpriteMinor { get; init; }
    public required Sprite RewardSpriteMajor { get; init; }

    /// <summary>The sprite of particle effects with this currency, for example at the finish line.</summary>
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
