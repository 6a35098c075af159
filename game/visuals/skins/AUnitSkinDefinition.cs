namespace Game;

/// <summary>How the unit of one level looks.</summary>
public abstract class AUnitSkinDefinition
{
    /// <summary>The level that the player reads.</summary>
    public required int Number { get; init; }
    public required string DisplayName { get; init; }

    /// <summary>The name as a sign.</summary>
    public Sprite? NameSprite { get; init; }

    /// <summary>Has the views of which its pictures are taken. None while nobody shows a unit that brings no pictures.</summary>
    public AGameModeSkin? Look { get; set; }

    /// <summary>The set of the pictures that it is put together from. None if its look brings them.</summary>
    public virtual string? Parts => null;

    /// <summary>From the side, for the board and windows. A unit that is put together from parts is drawn when somebody first asks.</summary>
    public Sprite SpriteFront
    {
        get => field == Sprite.Empty && Look != null ? field = Prerenderer.TakeFront(this, Look) : field;
        set;
    } = Sprite.Empty;

    /// <summary>From above, for the road. Without one of its own it is that from the side.</summary>
    public virtual Sprite SpriteTop
    {
        get => field != Sprite.Empty ? field : Look != null ? field = Prerenderer.TakeTop(this, Look) : SpriteFront;
        set;
    } = Sprite.Empty;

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
