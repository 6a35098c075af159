using System.Globalization;

namespace Game;

/// <summary>One unit for sale: its picture, its level and the buttons that bring it.</summary>
public sealed class UnitPurchaseDisplay : Component
{
    GameMode? _mode;

    public Image? ItemBackground { get; init; }
    public required Image ItemImage { get; init; }

    /// <summary>They show the unit once more.</summary>
    public IReadOnlyList<Image> SecondaryItemImages { get; init; } = [];

    /// <summary>The unit grows from its foot. None where there is room for all of them.</summary>
    public SceneObject? Stand { get; init; }
    public required Label ItemLevelDisplay { get; init; }
    public required UnitPurchaseButton Button { get; init; }

    /// <summary>Takes the place of the other one while the unit is free.</summary>
    public FreeUnitVideoButton? VideoButton { get; init; }

    /// <param name="offers">None where free units are not offered.</param>
    public void Initialize(GameMode mode, FreeUnitOfferManager? offers)
    {
        _mode = mode;
        Button.Initialize(mode, offers);
    }

    /// <summary>Offers the unit of that level, with its picture.</summary>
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
