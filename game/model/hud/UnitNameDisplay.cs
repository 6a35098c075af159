/*
 * Fills images and labels with one unit's look, level and name from the skin of the given mode.
 * Nothing follows later changes, so Display must be called again when the level or the mode
 * changes.
 */
using System.Globalization;
using Game.Model.Modes;

namespace Game.Model.Hud;

/// <summary>A unit with its level and name.</summary>
public sealed class UnitNameDisplay : Component
{
    public required IReadOnlyList<Image> UnitImages { private get; init; }
    public required Label LevelText { private get; init; }
    public required Label NameText { private get; init; }

    public void Display(GameMode mode, int level)
    {
        var unit = mode.GameModeSkin.GetUnitSkinByLevel(level);
        foreach (var image in UnitImages)
        {
            image.Sprite = unit.SpriteFront;
            mode.GameModeSkin.ApplyUnitCenterPivotOffset(image);
        }
        // The invariant culture keeps the number independent of the device's language settings.
        LevelText.Text = level.ToString(CultureInfo.InvariantCulture);
        NameText.Text = unit.DisplayName;
    }
}
