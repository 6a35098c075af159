using System.Globalization;
using Game.Visuals.Skins;

namespace Game.Visuals.Units.Cars;

/// <summary>From above, with its nose at the bottom.</summary>
public class CarViewOnTrack : ABaseCarView
{
    public Label? RoofNumber { private get; init; }

    protected override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.OnTrack;

    protected override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        if (RoofNumber != null) RoofNumber.Text = skin.Number.ToString(CultureInfo.InvariantCulture);
    }
}
