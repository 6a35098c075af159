namespace Game;

/// <summary>Determines which sprite shows a unit from above.</summary>
public enum TopPicture
{
    Own,

    /// <summary>
    /// The unit has the same sprite on the road as on the board. Changing <see cref="AUnitSkinDefinition.SpriteTop"/> also changes
    /// <see cref="AUnitSkinDefinition.SpriteFront"/>.
    /// </summary>
    Shared,

    /// <summary>
    /// The unit has the same sprite on the road as on the board. Attempts to change <see cref="AUnitSkinDefinition.SpriteTop"/> are
    /// ignored.
    /// </summary>
    Fixed,
}

/// <summary>The appearance of the unit of one level.</summary>
public abstract class AUnitSkinDefinition
{
    /// <summary>The level of the unit, as the player sees it.</summary>
    public required int Number { get; init; }
    public required string DisplayName { get; init; }

    /// <summary>The name of the unit as a sprite, if there is one.</summary>
    public Sprite? NameSprite { get; init; }

    /// <summary>
    /// The game mode skin that is used to render missing sprites of the unit. Null while <see cref="UnitSpritePrerenderer"/> must not
    /// render the unit.
    /// </summary>
    public AGameModeSkin? Skin { get; set; }

    /// <summary>
    /// The name of the set of textures with the unit's parts; null if the textures of the game mode skin contain all parts.
    /// </summary>
    public virtual string? Parts => null;

    /// <summary>
    /// The unit's main sprite, for the board and windows. It usually shows the unit from the side. Can be empty until
    /// <see cref="GetFrontSprite"/> creates it.
    /// </summary>
    public Sprite SpriteFront { get; set; } = Sprite.Empty;

    /// <summary>The unit's sprite from above, for the road. Can be empty until <see cref="GetTopSprite"/> creates it.</summary>
    public virtual Sprite SpriteTop
    {
        get => Top == TopPicture.Own ? field : SpriteFront;
        set
        {
            if (Top == TopPicture.Own) field = value;
            else if (Top == TopPicture.Shared) SpriteFront = value;
        }
    } = Sprite.Empty;

    protected virtual TopPicture Top => TopPicture.Own;

    /// <summary>
    /// Returns the unit's main sprite, for the board and windows, and renders it if it does not exist yet. Without a <see cref="Skin"/>,
    /// the result can be empty.
    /// </summary>
    public Sprite GetFrontSprite() => SpriteFront == Sprite.Empty && Skin != null ? SpriteFront = Prerenderer.GetFrontSprite(this, Skin) : SpriteFront;

    /// <summary>
    /// Returns the unit's sprite from above, and renders it if it does not exist yet. Without a <see cref="Skin"/>, the result can be
    /// empty.
    /// </summary>
    public Sprite GetTopSprite() => SpriteTop == Sprite.Empty && Skin != null ? SpriteTop = Prerenderer.GetTopSprite(this, Skin) : SpriteTop;

    static UnitSpritePrerenderer Prerenderer => Singleton.GetInstance<UnitSpritePrerenderer>()!;

    /// <summary>Returns the colour of the trail that the unit leaves behind while turbo is on.</summary>
    public virtual Color GetTurboTrailColor() => Color.White;
}

/// <summary>The appearance of a vehicle that is built from parts.</summary>
public abstract class AVehicleSkinDefinition<TPartType> : AUnitSkinDefinition where TPartType : struct, Enum
{
    public abstract bool HasPart(TPartType type);
}

/// <summary>Implemented by the skins of units that are drawn smaller while larger units are visible.</summary>
public interface IHasRelativeScale
{
    /// <summary>The size of the unit in comparison with other units. The unit is drawn smaller while a larger unit is visible.</summary>
    float ScaleWeight { get; }

    /// <summary>A factor of the unit's scale that does not depend on the other visible units.</summary>
    float BaseScale { get; }

    /// <summary>A factor of the unit's scale that compensates for sprites with much or little empty space around the unit.</summary>
    float ScaleMultiplier { get; }

    /// <summary>Returns the scale of the unit, which depends on the largest unit that is visible now.</summary>
    float GetAdjustedScale();
}
