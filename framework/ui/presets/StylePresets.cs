namespace Framework;

/// <summary>A colour that several elements share.</summary>
public sealed class ColorStylePreset : DataAsset
{
    public required Color Color { get; init; }
}

/// <summary>A sprite that several elements share.</summary>
public sealed class SpriteStylePreset : DataAsset
{
    public required Sprite Sprite { get; init; }
}
