namespace Game.Visuals.Skins;

/// <summary>Something alive, put together from parts on its place. Elsewhere it is one finished picture.</summary>
public abstract class ACreatureSkinDefinition : AUnitSkinDefinition
{
    public required Sprite Prerender { init => SpriteFront = SpriteTop = value; }

    /// <summary>Of its progress and its trail.</summary>
    public required Color EffectsColor { get; init; }

    public sealed override Color GetTurboTrailColor() => EffectsColor;
}

public sealed class SharkSkinDefinition : ACreatureSkinDefinition
{
    /// <summary>Of the bubbles that it leaves in turbo.</summary>
    public required Gradient TrailGradient { get; init; }
    public required Sprite TailSprite { get; init; }
    public required Sprite BodySprite { get; init; }

    /// <summary>Its clothes.</summary>
    public Sprite? BodySpriteLayerUp { get; init; }
    public required Sprite FinSprite { get; init; }
    public Sprite? EyelidsSprite { get; init; }
    public required Sprite HeadAccessorySprite { get; init; }
}
