namespace Game;

/// <summary>A font, and what lies under its letters in each kind of text.</summary>
public sealed class GameModeFontPreset : DataAsset
{
    public required FontFace MainFontAsset { get; init; }
    public TextEffect FontMaterialPlain { get; init; } = TextEffect.Plain;
    public TextEffect FontMaterialOutline { get; init; } = TextEffect.Outline;
    public TextEffect FontMaterialUnderlay { get; init; } = TextEffect.Underlay;
    public TextEffect FontMaterialGlow { get; init; } = TextEffect.Glow;

    /// <returns>What takes the place of a look of the other preset; none for one that it does not know.</returns>
    public TextEffect? GetCounterpart(TextEffect effect, GameModeFontPreset other) =>
        effect == other.FontMaterialPlain ? FontMaterialPlain
        : effect == other.FontMaterialOutline ? FontMaterialOutline
        : effect == other.FontMaterialUnderlay ? FontMaterialUnderlay
        : effect == other.FontMaterialGlow ? FontMaterialGlow
        : null;
}
