namespace Game;

/// <summary>The skin of a living creature. Slots show an animated view of the creature; most windows show a single sprite.</summary>
public abstract class ACreatureSkinDefinition : AUnitSkinDefinition
{
    public Sprite Prerender { get => SpriteFront; init => SpriteFront = value; }

    /// <summary>The colour of this unit's effects, such as its earnings gauge.</summary>
    public required UnitMaterial EffectsColor { get; init; }

    /// <summary>The view of this creature in a slot; null to use the default view of the game mode skin.</summary>
    public Template? TemplateOverride { get; init; }

    protected override TopPicture Top => TopPicture.Shared;

    public sealed override Color GetTurboTrailColor() => EffectsColor.Color;
}

public sealed class SharkSkinDefinition : ACreatureSkinDefinition
{
    /// <summary>The colours of the bubbles that the shark leaves behind while the turbo boost is active.</summary>
    public required Gradient TrailGradient { get; init; }
    public required Sprite TailSprite { get; init; }
    public required Sprite BodySprite { get; init; }

    /// <summary>The clothes that are drawn over the shark's body; null if the shark wears none.</summary>
    public Sprite? BodySpriteLayerUp { get; init; }
    public required Sprite FinSprite { get; init; }
    public Sprite? EyelidsSprite { get; init; }
    public required Sprite HeadAccessorySprite { get; init; }
}

/// <summary>The skin of an animal that sits on a pillow.</summary>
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

/// <summary>The skin of a small round animal. Its ear sprite and its leg sprite are each shown on both sides.</summary>
public sealed class AnimalSkinDefinitionSmol : AAnimalSkinDefinition
{
    public Sprite? EarSprite { get; init; }
    public Sprite? LegSprite { get; init; }
}

/// <summary>The skin of an animal that is a single image in its slot and can also run on the track.</summary>
public sealed class AnimalSkinDefinitionOld : AUnitSkinDefinition
{
    public Sprite Prerender { get => SpriteFront; init => SpriteFront = value; }
    public required UnitMaterial PillowColor { get; init; }

    /// <summary>The view of the animal in a slot.</summary>
    public required Template Template { get; init; }

    /// <summary>The running animal from above, for the track.</summary>
    public required Template TrackRunTemplate { get; init; }

    protected override TopPicture Top => TopPicture.Shared;

    public override Color GetTurboTrailColor() => PillowColor.Color;
}
