using System.Globalization;

namespace Game;

/// <summary>Shows a car from above, with its front at the bottom.</summary>
public class CarViewOnTrack : ABaseCarView
{
    public Label? RoofNumber { get; init; }

    public override Sprite? GetSprite(CarPartSprites? sprites) => sprites?.OnTrack;

    public override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        if (RoofNumber != null) RoofNumber.Text = skin.Number.ToString(CultureInfo.InvariantCulture);
    }
}
