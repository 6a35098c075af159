namespace Game;

/// <summary>The lacquer on one part of a unit.</summary>
/// <param name="Color">Tints the grey picture of the part.</param>
/// <param name="Shininess">How white its highlights are.</param>
/// <param name="Glossiness">How small its highlights are.</param>
/// <param name="MidtoneBoost">How much the colour glows where the picture is neither light nor dark.</param>
public sealed record UnitMaterial(Color Color, float Shininess = 0, float Glossiness = 0, float MidtoneBoost = 0)
{
    /// <summary>Leaves a picture as it was drawn.</summary>
    public static readonly UnitMaterial Plain = new(Color.White);

    /// <summary>Colours a grey picture.</summary>
    public void ApplyTo(Image image)
    {
        image.Color = Color;
        image.GetOrAddComponent<UIColorizedEffect>().ApplyMaterial(this);
    }
}
