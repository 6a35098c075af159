namespace Game;

/// <summary>What paints a new vehicle.</summary>
/// <param name="Can">All of it.</param>
/// <param name="SprayColoredLabel">Shows the colour that comes out.</param>
public sealed record Spray(SceneObject Can, Image SprayColoredLabel, Particles SprayParticles)
{
    public void SetColor(Color color) => SprayColoredLabel.Color = SprayParticles.StartColor = color;

    public void SetSprayActive(bool isActive) => Can.Active = isActive;

    public void StartSprayParticles() => SprayParticles.Play();

    public void StopSprayParticles() => SprayParticles.Stop();
}

/// <summary>From the side, with its nose on the right. Can be built and sprayed.</summary>
public class CarViewInSlot : ABaseCarView
{
    public Image? RoofNumber { get; init; }
    public required Spray Spray { get; init; }

    public override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.InSlot;

    protected override Sprite? GetUnpainted(CarBodyDetailDefinition detail) => detail.UnpaintedState;

    public override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Apply(RoofNumber, number);
        Spray.SetColor(skin.BodyMaterial.Color);
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Spray.SetSprayActive(false);
    }
}
