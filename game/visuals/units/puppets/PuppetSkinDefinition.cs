/*
 * Supplies the sprites and materials that PuppetView.ApplySkin puts on the images of an athlete.
 */
namespace Game;

/// <summary>The head, hands and clothes of an athlete, with the colours that tint the clothes.</summary>
public sealed class PuppetSkinDefinition : AUnitSkinDefinition
{
    public required Sprite HeadSprite { get; init; }
    public required Sprite JerseySprite { get; init; }
    /// <summary>
    /// PuppetView also tints the sleeves with this material, but leaves their sprites unchanged.
    /// </summary>
    public required UnitMaterial JerseyColor { get; init; }
    public Sprite? JerseyDetailSprite { get; init; }
    public UnitMaterial? JerseyDetailColor { get; init; }
    public Color NumberColor { get; init; } = Color.White;
    public required Sprite HandSprite { get; init; }
    public Sprite? SleeveDetailSprite { get; init; }
    public UnitMaterial? SleeveDetailColor { get; init; }
    public Sprite? GloveSprite { get; init; }
    public UnitMaterial? GloveColor { get; init; }

    protected override TopPicture Top => TopPicture.Shared;

    /// <summary>
    /// Moves the jersey colour 22.5% towards white, so a black jersey gives a dark grey trail.
    /// </summary>
    public override Color GetTurboTrailColor() => Color.Lerp(JerseyColor.Color, Color.White, 0.225f);
}
