namespace Game;

/// <summary>What a unit shows from above.</summary>
public enum TopPicture
{
    Own,

    /// <summary>That from the side: who sets one sets both.</summary>
    Shared,

    /// <summary>That from the side, whatever is set.</summary>
    Fixed,
}

/// <summary>How the unit of one level looks.</summary>
public abstract class AUnitSkinDefinition
{
    /// <summary>The level that the player reads.</summary>
    public required int Number { get; init; }
    public required string DisplayName { get; init; }

    /// <summary>The name as a sign.</summary>
    public Sprite? NameSprite { get; init; }

    /// <summary>Has the views of which its pictures are taken. None while nobody shows a unit that brings no pictures.</summary>
    public AGameModeSkin? Skin { get; set; }

    /// <summary>The set of the pictures that it is put together from. None if its look brings them.</summary>
    public virtual string? Parts => null;

    /// <summary>From the side, for the board and windows. Empty until it is taken, if the unit is put together from parts.</summary>
    public Sprite SpriteFront { get; set; } = Sprite.Empty;

    /// <summary>From above, for the road.</summary>
    /// <inheritdoc cref="SpriteFront"/>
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

    /// <summary>Who shows the unit asks for its picture here: one put together from parts is drawn at the first time, by the graphics card.</summary>
    public Sprite GetFrontSprite() => SpriteFront == Sprite.Empty && Skin != null ? SpriteFront = Prerenderer.GetFrontSprite(this, Skin) : SpriteFront;

    /// <inheritdoc cref="GetFrontSprite"/>
    public Sprite GetTopSprite() => SpriteTop == Sprite.Empty && Skin != null ? SpriteTop = Prerenderer.GetTopSprite(this, Skin) : SpriteTop;

    static UnitSpritePrerenderer Prerenderer => Singleton.GetInstance<UnitSpritePrerenderer>()!;

    /// <summary>Of the band that the unit leaves behind while turbo is on.</summary>
    public virtual Color GetTurboTrailColor() => Color.White;
}

/// <summary>Something that is built from parts.</summary>
public abstract class AVehicleSkinDefinition<TPartType> : AUnitSkinDefinition where TPartType : struct, Enum
{
    public abstract bool HasPart(TPartType type);
}

/// <summary>Of units that have to show which of them is larger.</summary>
public interface IHasRelativeScale
{
    /// <summary>Beside that of the heaviest one that is shown it makes a unit small.</summary>
    float ScaleWeight { get; }

    /// <summary>Whatever else is shown.</summary>
    float BaseScale { get; }

    /// <summary>Evens out drawings that fill their canvas more or less than others.</summary>
    float ScaleMultiplier { get; }

    /// <summary>Beside all that are shown now.</summary>
    float GetAdjustedScale();
}
