/*
 * Fills the images of an animal view from its skin. The views with changeable eyes share a base
 * class that applies body, eyes and pillow and remembers the skin, so ApplySkin has to come before
 * the methods that switch the eyes. Their subclasses then add the images that only their own type
 * of skin provides.
 */
namespace Game;

/// <summary>Shows an animal whose eyes can be open, shut or laughing.</summary>
public abstract class AAnimalView : AUnitView
{
    /// <summary>
    /// Null until ApplySkin receives an animal; the eye methods read their sprites from it.
    /// </summary>
    AAnimalSkinDefinition? _skin;

    public required Image Body { get; init; }
    public required Image EyesOpen { get; init; }

    /// <summary>The pillow below the animal; null on the board, where the pillow belongs to the slot.</summary>
    public Image? Pillow { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        // Null or a skin of another kind changes nothing, so the previous animal stays visible and
        // remembered.
        if (skin is not AAnimalSkinDefinition animal) return;
        _skin = animal;
        Apply(Body, animal.BodySprite);
        Apply(EyesOpen, animal.EyesOpenSprite);
        if (Pillow != null) animal.PillowColor.ApplyTo(Pillow);
    }

    /// <summary>
    /// The three eye states swap the sprite of one image. Without a skin, the sprite becomes null.
    /// </summary>
    public void OpenEyes() => EyesOpen.Sprite = _skin?.EyesOpenSprite;
    public void ShutEyes() => EyesOpen.Sprite = _skin?.EyesShutSprite;
    public void Laugh() => EyesOpen.Sprite = _skin?.EyesHappySprite;
}

public sealed class AnimalViewNew : AAnimalView
{
    public required Image Head { get; init; }
    public required Image EyesAccessory { get; init; }
    public required Image Tail { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        // The base call accepts other types of animal too, so their body and eyes are already
        // applied when this returns, while head, tail and accessory keep their previous sprites.
        if (skin is not AnimalSkinDefinitionNew animal) return;
        Apply(Head, animal.HeadSprite);
        Apply(Tail, animal.TailSprite);
        Apply(EyesAccessory, animal.EyesAccessorySprite);
    }
}

public sealed class AnimalViewSmol : AAnimalView
{
    public required IReadOnlyList<Image> Ears { get; init; }
    public required IReadOnlyList<Image> Legs { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        if (skin is not AnimalSkinDefinitionSmol animal) return;
        Apply(Ears, animal.EarSprite);
        Apply(Legs, animal.LegSprite);
    }
}

/// <summary>Shows an animal as a single image on its pillow.</summary>
public sealed class AnimalViewOld : AUnitView
{
    public required Image Figure { get; init; }
    public required Image Pillow { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not AnimalSkinDefinitionOld animal) return;
        // Uses the front sprite of the whole animal, so this view has no eyes to switch.
        Figure.Sprite = animal.SpriteFront;
        animal.PillowColor.ApplyTo(Pillow);
    }
}
