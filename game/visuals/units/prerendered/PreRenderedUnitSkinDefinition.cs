namespace Game;

/// <summary>A unit with finished pictures, one from the side and one from above.</summary>
public sealed class PreRenderedUnitSkinDefinition : AUnitSkinDefinition
{
    public required Sprite PictureFromAbove { get; init; }

    /// <summary>Nobody can give it another one.</summary>
    public override Sprite SpriteTop { get => PictureFromAbove; set { } }

    public Color TrailColor { get; init; } = Color.White;

    /// <summary>Shows it from above. None when the one of its look does.</summary>
    public Template? UnitTemplateOnTrackOverride { get; init; }

    public override Color GetTurboTrailColor() => TrailColor;
}
