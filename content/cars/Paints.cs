namespace Content;

/// <summary>The paints and metals that cover the parts of cars.</summary>
static class Paints
{
    const float Glossiness = 0.4f;

    /// <summary>The material for car parts that keep the original colours of their images.</summary>
    public static UnitMaterial AsDrawn => UnitMaterial.Plain;

    public static UnitMaterial Chrome => Metal(0xEDF2FF, 0.8f);
    public static UnitMaterial Gold => Metal(0xFFCE48, 0.7f);
    public static UnitMaterial Gunmetal => Metal(0x6A5EA6, 0.35f);
    public static UnitMaterial BrightGold => new(Color.FromRgb(0xFFC62B), 0.75f, Glossiness, 0.35f);

    public static UnitMaterial Metal(uint color, float shininess) => new(Color.FromRgb(color), shininess, Glossiness);

    public static UnitMaterial Paint(uint color, float shininess) => new(Color.FromRgb(color), shininess, Glossiness, 0.2f);
}
