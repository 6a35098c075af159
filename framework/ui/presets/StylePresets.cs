namespace Framework;

/// <summary>One colour that many elements share.</summary>
public sealed class ColorStylePreset : DataAsset
{
    public required Color Color { get; init; }
}

/// <summary>One picture that many elements share.</summary>
public sealed class SpriteStylePreset : DataAsset
{
    public required Sprite Sprite { get; init; }
}
