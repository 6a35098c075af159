namespace Game;

/// <summary>What paints a new vehicle.</summary>
/// <param name="Can">All of it.</param>
/// <param name="ColoredLabel">Shows the colour that comes out.</param>
public sealed record Spray(SceneObject Can, Image ColoredLabel, Particles Particles)
{
    public void SetColor(Color color) => ColoredLabel.Color = Particles.StartColor = color;

    public void Start()
    {
        Can.Active = true;
        Particles.Play();
    }

    public void Stop()
    {
        Particles.Stop();
        Can.Active = false;
    }
}

/// <summary>From the side, with its nose on the right. Can be built and sprayed.</summary>
public class CarViewInSlot : ABaseCarView
{
    public Image? RoofNumber { get; init; }
    public required Spray Spray { get; init; }

    protected override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.InSlot;

    protected override Sprite? GetUnpainted(CarBodyDetailDefinition detail) => detail.UnpaintedState;

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Apply(RoofNumber, number);
        Spray.SetColor(skin.BodyMaterial.Color);
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Spray.Stop();
    }
}
