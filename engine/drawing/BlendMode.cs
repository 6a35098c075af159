namespace Engine;

/// <summary>How a picture meets what lies below it.</summary>
public enum BlendMode
{
    /// <summary>Nothing is seen through it, and its colours are multiplied by themselves.</summary>
    NoAlpha,

    /// <summary>Covers what lies below by its alpha, as usual.</summary>
    Alpha,
    Additive,
    Multiply,

    /// <summary>Makes dark places darker and light ones lighter, as <see cref="LayerBlendMode.Overlay"/> does.</summary>
    Overlay,
}

/// <summary>The ways in which painters lay a picture over others. For each such picture all that lies below it is copied first.</summary>
public enum LayerBlendMode
{
    Darken, Multiply, ColorBurn, LinearBurn, DarkerColor,
    Lighten, Screen, ColorDodge, LinearDodge, LighterColor,
    Overlay, SoftLight, HardLight, VividLight, LinearLight, PinLight, HardMix,
    Difference, Exclusion, Subtract, Divide,
    Hue, Saturation, Color, Luminosity,
}
