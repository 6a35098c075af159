using Game.Visuals.Skins;

namespace Game.Visuals.Units.Cars;

/// <param name="Can">All of it.</param>
/// <param name="ColoredLabel">Shows the colour that comes out.</param>
public sealed record Spray(SceneObject Can, Image ColoredLabel, Particles Particles);

/// <summary>From the side, with its nose on the right. Can be built and sprayed.</summary>
public class CarViewInSlot : ABaseCarView
{
    public Image? RoofNumber { private get; init; }
    public required Spray Spray { get; init; }

    protected override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.InSlot;

    protected override Sprite? GetUnpainted(CarBodyDetailDefinition detail) => detail.UnpaintedState;

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Apply(RoofNumber, number);
        Spray.ColoredLabel.Color = Spray.Particles.StartColor = skin.BodyMaterial.Color;
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        StopSprayParticles();
        SetSprayActive(false);
    }

    public void SetSprayActive(bool isActive) => Spray.Can.Active = isActive;
    public void StartSprayParticles() => Spray.Particles.Play();
    public void StopSprayParticles() => Spray.Particles.Stop();
}
