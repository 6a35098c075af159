namespace Game;

/// <summary>A unit with finished pictures, one from the side and one from above.</summary>
public sealed class PreRenderedUnitSkinDefinition : AUnitSkinDefinition
{
    public Color TrailColor { get; init; } = Color.White;

    public override Color GetTurboTrailColor() => TrailColor;
}
