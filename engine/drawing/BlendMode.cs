namespace Engine;

/// <summary>How a graphic is mixed with what is drawn below it.</summary>
public enum BlendMode
{
    /// <summary>
    /// Covers everything below, even where the graphic is transparent. Also makes the graphic darker: each colour channel, from 0 to 1, is
    /// squared.
    /// </summary>
    NoAlpha,

    /// <summary>Covers what is below according to the alpha of the graphic. Materials use this mode by default.</summary>
    Alpha,
    Additive,
    Multiply,

    /// <summary>Makes dark parts of the background darker and light ones lighter, like <see cref="LayerBlendMode.Overlay"/>.</summary>
    Overlay,
}

/// <summary>Blend modes as in image editors. Before each graphic with such a mode is drawn, everything below it is copied.</summary>
public enum LayerBlendMode
{
    Darken, Multiply, ColorBurn, LinearBurn, DarkerColor,
    Lighten, Screen, ColorDodge, LinearDodge, LighterColor,
    Overlay, SoftLight, HardLight, VividLight, LinearLight, PinLight, HardMix,
    Difference, Exclusion, Subtract, Divide,
    Hue, Saturation, Color, Luminosity,
}
