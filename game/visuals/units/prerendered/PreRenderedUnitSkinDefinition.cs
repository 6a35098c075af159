namespace Game;

/// <summary>The skin of a unit that has two finished sprites, one from the side and one from above.</summary>
public sealed class PreRenderedUnitSkinDefinition : AUnitSkinDefinition
{
    public required Sprite PictureFromAbove { get; init; }

    /// <summary>The sprite of the unit from above. The setter has no effect.</summary>
    public override Sprite SpriteTop { get => PictureFromAbove; set { } }

    public Color TrailColor { get; init; } = Color.White;

    /// <summary>The view that shows this unit from above; null to use the default view of the game mode skin.</summary>
    public Template? UnitTemplateOnTrackOverride { get; init; }

    public override Color GetTurboTrailColor() => TrailColor;
}
