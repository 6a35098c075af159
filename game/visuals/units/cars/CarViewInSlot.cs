using Game.Visuals.Skins;

namespace Game.Visuals.Units.Cars;

/// <summary>From the side, with its nose on the right.</summary>
public sealed class CarViewInSlot : ABaseCarView
{
    public Image? RoofNumber { private get; init; }

    protected override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.InSlot;

    protected override Sprite? GetUnpainted(CarBodyDetailDefinition detail) => detail.UnpaintedState;

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        Apply(RoofNumber, number);
    }
}
