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
    public Sprite SpriteTop { get; set; } = Sprite.Empty;
}

public sealed class CarSkinDefinition : AUnitSkinDefinition;
