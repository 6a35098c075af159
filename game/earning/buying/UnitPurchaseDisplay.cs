using System.Globalization;

namespace Game;

/// <summary>Shows a unit that is for sale: its image, its level and the buttons to get it.</summary>
public sealed class UnitPurchaseDisplay : Component
{
    GameMode? _mode;

    public Image? ItemBackground { get; init; }
    public required Image ItemImage { get; init; }

    /// <summary>Further images of the unit that <see cref="ItemImage"/> shows.</summary>
    public IReadOnlyList<Image> SecondaryItemImages { get; init; } = [];

    /// <summary>
    /// The parent of the unit's image, at the unit's foot. Scaled down in game modes with tall units, so that the level number does not
    /// cover them. Null if the image is never scaled.
    /// </summary>
    public SceneObject? Stand { get; init; }
    public required Label ItemLevelDisplay { get; init; }
    public required UnitPurchaseButton Button { get; init; }

    /// <summary>Replaces <see cref="Button"/> while the unit is free for a video.</summary>
    public FreeUnitVideoButton? VideoButton { get; init; }

    /// <param name="offers">The offers that can replace the price with a video; null if units are never free here.</param>
    public void Initialize(GameMode mode, FreeUnitOfferManager? offers)
    {
        _mode = mode;
        Button.Initialize(mode, offers);
    }

    /// <summary>Offers the unit of this level for sale, and shows its image.</summary>
    public void SetUnitLevel(int level)
    {
        var skin = _mode!.GameModeSkin;
        Button.Level = level;
        if (VideoButton != null) VideoButton.Initialize(_mode, level);
        ItemLevelDisplay.Text = level.ToString(CultureInfo.InvariantCulture);
        SetUnitSprite(skin.GetUnitSkinByLevel(level).GetFrontSprite());
        if (Stand != null) Stand.LocalScale = new(skin.ScaleOnBuyControl);
    }

    public void SetUnitSprite(Sprite sprite)
    {
        foreach (var image in SecondaryItemImages.Prepend(ItemImage))
        {
            image.Sprite = sprite;
            _mode!.GameModeSkin.ApplyUnitCenterPivotOffset(image);
        }
    }

    public void ResetState()
    {
        Button.ResetState();
        _mode = null;
    }
}
