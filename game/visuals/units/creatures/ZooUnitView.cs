namespace Game;

/// <summary>Shows an animal of the zoo as a single image.</summary>
public sealed class ZooUnitView : AUnitView
{
    // The parameters of the animal's animator.
    public const string IsWalking = "IsWalking", Step = "Step";

    public required Image UnitSprite { get; init; }
    public required SceneObject Shadow { get; init; }
    public required Animator Animator { get; init; }

    /// <summary>Scales the animal relative to the other visible animals; null where the animal is shown alone.</summary>
    public RelativeSize? Size { get; init; }

    public ZooUnitSkinDefinition? CurrentSkin { get; private set; }

    /// <summary>The image that reacts to clicks and drags on the animal.</summary>
    public Image ColliderImage => UnitSprite;

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not ZooUnitSkinDefinition animal) return;
        CurrentSkin = animal;
        Apply(UnitSprite, animal.SpriteFront);
        Shadow.AnchoredPosition = Shadow.AnchoredPosition with { X = animal.Shadow.X };
        Shadow.SizeDelta = Shadow.SizeDelta with { X = animal.Shadow.Width };
        Size.OrNull()?.RegisterSize(animal);
    }

    public override void OnDespawned()
    {
        Size.OrNull()?.UnregisterSize();
        base.OnDespawned();
    }
}
