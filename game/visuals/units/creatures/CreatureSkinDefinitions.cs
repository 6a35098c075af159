namespace Game;

/// <summary>Something alive, put together from parts on its place. Elsewhere it is one finished picture.</summary>
public abstract class ACreatureSkinDefinition : AUnitSkinDefinition
{
    public Sprite Prerender { get => SpriteFront; init => SpriteFront = value; }

    /// <summary>Of its progress and its trail.</summary>
    public required UnitMaterial EffectsColor { get; init; }

    /// <summary>Shows it on its place. None when the one of its look does.</summary>
    public Template? TemplateOverride { get; init; }

    protected override TopPicture Top => TopPicture.Shared;

    public sealed override Color GetTurboTrailColor() => EffectsColor.Color;
}

public sealed class SharkSkinDefinition : ACreatureSkinDefinition
{
    /// <summary>Of the bubbles that it leaves in turbo.</summary>
    public required Gradient TrailGradient { get; init; }
    public required Sprite TailSprite { get; init; }
    public required Sprite BodySprite { get; init; }

    /// <summary>The clothes of the body.</summary>
    public Sprite? BodySpriteLayerUp { get; init; }
    public required Sprite FinSprite { get; init; }
    public Sprite? EyelidsSprite { get; init; }
    public required Sprite HeadAccessorySprite { get; init; }
}

/// <summary>An animal on a pillow.</summary>
public abstract class AAnimalSkinDefinition : ACreatureSkinDefinition
{
    public required UnitMaterial PillowColor { get; init; }
    public required Sprite BodySprite { get; init; }
    public required Sprite EyesOpenSprite { get; init; }
    public required Sprite EyesShutSprite { get; init; }
    public required Sprite EyesHappySprite { get; init; }
}

public sealed class AnimalSkinDefinitionNew : AAnimalSkinDefinition
{
    public required Sprite HeadSprite { get; init; }
    public Sprite? EyesAccessorySprite { get; init; }
    public required Sprite TailSprite { get; init; }
}

/// <summary>A small round one. Ears and feet come in pairs.</summary>
public sealed class AnimalSkinDefinitionSmol : AAnimalSkinDefinition
{
    public Sprite? EarSprite { get; init; }
    public Sprite? LegSprite { get; init; }
}

/// <summary>A whole figure, which also runs.</summary>
public sealed class AnimalSkinDefinitionOld : AUnitSkinDefinition
{
    public Sprite Prerender { get => SpriteFront; init => SpriteFront = value; }
    public required UnitMaterial PillowColor { get; init; }

    /// <summary>Shows it on its place.</summary>
    public required Template Template { get; init; }

    /// <summary>The animal from above, on the move.</summary>
    public required Template TrackRunTemplate { get; init; }

    protected override TopPicture Top => TopPicture.Shared;

    public override Color GetTurboTrailColor() => PillowColor.Color;
}
