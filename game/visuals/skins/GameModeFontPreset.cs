namespace Game;

/// <summary>A font, and what lies under its letters in each kind of text.</summary>
public sealed class GameModeFontPreset : DataAsset
{
    public required FontFace MainFontAsset { get; init; }
    public TextLook FontMaterialPlain { get; init; } = TextLook.Plain;
    public TextLook FontMaterialOutline { get; init; } = TextLook.Outline;
    public TextLook FontMaterialUnderlay { get; init; } = TextLook.Underlay;
    public TextLook FontMaterialGlow { get; init; } = TextLook.Glow;

    /// <returns>What takes the place of a look of the other preset; none for one that it does not know.</returns>
    public TextLook? GetCounterpart(TextLook look, GameModeFontPreset other) =>
        look == other.FontMaterialPlain ? FontMaterialPlain
        : look == other.FontMaterialOutline ? FontMaterialOutline
        : look == other.FontMaterialUnderlay ? FontMaterialUnderlay
        : look == other.FontMaterialGlow ? FontMaterialGlow
        : null;
}
