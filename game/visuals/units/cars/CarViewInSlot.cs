using Game.Visuals.Skins;

namespace Game.Visuals.Units.Cars;

/// <summary>From the side, with its nose on the right. Can be built and sprayed.</summary>
public sealed class CarViewInSlot : ABaseCarView
{
    public Image? RoofNumber { private get; init; }

    /// <summary>The can.</summary>
    public required SceneObject Spray { private get; init; }

    /// <summary>What shows the colour that comes out of it.</summary>
    public required Image SprayColoredLabel { private get; init; }
    public required Particles SprayParticles { private get; init; }

    protected override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.InSlot;

    protected override Sprite? GetUnpainted(CarBodyDetailDefinition detail) => detail.UnpaintedState;

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Apply(RoofNumber, number);
        SprayColoredLabel.Color = SprayParticles.StartColor = skin.BodyMaterial.Color;
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        StopSprayParticles();
        SetSprayActive(false);
    }

    public void SetSprayActive(bool isActive) => Spray.Active = isActive;
    public void StartSprayParticles() => SprayParticles.Play();
    public void StopSprayParticles() => SprayParticles.Stop();
}
