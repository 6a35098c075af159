/*
 * Fills the images and both labels from a game mode's skin for one unit level, only when a caller
 * asks, so a later change needs another call.
 */
using System.Globalization;

namespace Game;

/// <summary>Shows a unit with its level and name.</summary>
public sealed class UnitNameDisplay : Component
{
    public required IReadOnlyList<Image> UnitImages { get; init; }
    public required Label LevelText { get; init; }
    public required Label NameText { get; init; }

    public void Display(GameMode mode, int level)
    {
        var unit = mode.GameModeSkin.GetUnitSkinByLevel(level);
        foreach (var image in UnitImages)
        {
            image.Sprite = unit.GetFrontSprite();
            // The offset comes from the mode's skin, like the sprite, so both are applied
            // together.
            mode.GameModeSkin.ApplyUnitCenterPivotOffset(image);
        }
        LevelText.Text = level.ToString(CultureInfo.InvariantCulture);
        NameText.Text = unit.DisplayName;
    }
}
