namespace Game;

/// <summary>The spray can that paints a new vehicle.</summary>
/// <param name="Can">The object that contains the spray can and the mist of paint.</param>
/// <param name="SprayColoredLabel">The label on the can, which has the colour of the paint.</param>
public sealed record Spray(SceneObject Can, Image SprayColoredLabel, Particles SprayParticles)
{
    public void SetColor(Color color) => SprayColoredLabel.Color = SprayParticles.StartColor = color;

    public void SetSprayActive(bool isActive) => Can.Active = isActive;

    public void StartSprayParticles() => SprayParticles.Play();

    public void StopSprayParticles() => SprayParticles.Stop();
}

/// <summary>Shows a car from the side, with its front on the right. The car can be assembled and spray-painted in this view.</summary>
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
