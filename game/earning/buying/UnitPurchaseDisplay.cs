using System.Globalization;

namespace Game;

/// <summary>One unit for sale: its picture, its level and the buttons that bring it.</summary>
public sealed class UnitPurchaseDisplay : Component
{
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
    public void Initialize(GameMode mode, FreeUnitOfferManager? offers) => Button.Initialize(mode, offers);

    public void SetUnit(GameMode mode, int level)
    {
        Button.Level = level;
        if (VideoButton != null) VideoButton.Initialize(mode, level);
        ItemLevelDisplay.Text = level.ToString(CultureInfo.InvariantCulture);
        SetUnitSprite(mode, mode.GameModeSkin.GetUnitSkinByLevel(level).SpriteFront);
        if (Stand != null) Stand.LocalScale = new(mode.GameModeSkin.ScaleOnBuyControl);
    }

    public void SetUnitSprite(GameMode mode, Sprite sprite)
    {
        foreach (var image in SecondaryItemImages.Prepend(ItemImage))
        {
            image.Sprite = sprite;
            mode.GameModeSkin.ApplyUnitCenterPivotOffset(image);
        }
    }

    public void ResetState() => Button.ResetState();
}
