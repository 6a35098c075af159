namespace Game;

/// <summary>The paint on one part of a unit.</summary>
/// <param name="Color">The colour that tints the grey sprites of units.</param>
/// <param name="Shininess">How white the highlights are, from 0 to 1.</param>
/// <param name="Glossiness">How small the highlights are, from 0 (largest) to 1 (smallest).</param>
/// <param name="MidtoneBoost">How much the colour is brightened where the sprite is neither light nor dark, from 0 to 1.</param>
public sealed record UnitMaterial(Color Color, float Shininess = 0, float Glossiness = 0, float MidtoneBoost = 0)
{
    /// <summary>White without gloss, which leaves the colours of a sprite unchanged.</summary>
    public static readonly UnitMaterial Plain = new(Color.White);

    /// <summary>Gives the image this colour and gloss.</summary>
    public void ApplyTo(Image image)
    {
        image.Color = Color;
        image.GetOrAddComponent<UIColorizedEffect>().ApplyMaterial(this);
    }
}
