namespace Game;

/// <summary>A font, and the effects that its texts can have, such as an outline.</summary>
public sealed class GameModeFontPreset : DataAsset
{
    public required FontFace MainFontAsset { get; init; }
    public TextEffect FontMaterialPlain { get; init; } = TextEffect.Plain;
    public TextEffect FontMaterialOutline { get; init; } = TextEffect.Outline;
    public TextEffect FontMaterialUnderlay { get; init; } = TextEffect.Underlay;
    public TextEffect FontMaterialGlow { get; init; } = TextEffect.Glow;

    /// <returns>The effect of this font that corresponds to an effect of the <paramref name="other"/> font; null if the other font does not
    /// have the given effect.</returns>
    public TextEffect? GetCounterpart(TextEffect effect, GameModeFontPreset other) =>
        effect == other.FontMaterialPlain ? FontMaterialPlain
        : effect == other.FontMaterialOutline ? FontMaterialOutline
        : effect == other.FontMaterialUnderlay ? FontMaterialUnderlay
        : effect == other.FontMaterialGlow ? FontMaterialGlow
        : null;
}
