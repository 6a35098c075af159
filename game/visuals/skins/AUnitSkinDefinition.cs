namespace Game.Visuals.Skins;

/// <summary>How the unit of one level looks.</summary>
public abstract class AUnitSkinDefinition
{
    /// <summary>The level that the player reads.</summary>
    public required int Number { get; init; }
    public required string DisplayName { get; init; }

    /// <summary>From the side, for the board and windows.</summary>
    public Sprite SpriteFront { get; set; } = Sprite.Empty;

    /// <summary>From above, for the road.</summary>
    public virtual Sprite SpriteTop { get; set; } = Sprite.Empty;

    /// <summary>Of the band that the unit leaves behind while turbo is on.</summary>
    public virtual Color GetTurboTrailColor() => Color.White;
}

/// <summary>Something that is built from parts.</summary>
public abstract class AVehicleSkinDefinition<TPartType> : AUnitSkinDefinition where TPartType : struct, Enum
{
    public abstract bool HasPart(TPartType part);
}

/// <summary>Of units that have to show which of them is larger.</summary>
public interface IHasRelativeScale
{
    /// <summary>Beside that of the heaviest one that is shown it makes a unit small.</summary>
    float ScaleWeight { get; }

    /// <summary>Beside all that are shown now.</summary>
    float GetAdjustedScale();
}
