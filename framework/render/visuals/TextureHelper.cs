using System.Numerics;

namespace Framework;

/// <summary>Tells where in its texture a picture lies.</summary>
public static class TextureHelper
{
    static readonly Vector4 Whole = new(0, 0, 1, 1);

    /// <summary>Others lie beside it.</summary>
    public static bool IsSubTexture(Sprite sprite) => GetUVInAtlas(sprite) != Whole;

    public static bool IsSubTexture(Image image) => image.Sprite is { } sprite && IsSubTexture(sprite);

    /// <summary>Its corner with the lowest values, its width and its height, all as shares of the texture.</summary>
    public static Vector4 GetUVInAtlas(Sprite sprite)
    {
        var (left, bottom, right, top) = sprite.Uv;
        return new(MathF.Min(left, right), MathF.Min(bottom, top), MathF.Abs(right - left), MathF.Abs(top - bottom));
    }

    /// <summary>All of the texture, if it shows no picture.</summary>
    public static Vector4 GetUVInAtlas(Image image) => image.Sprite is { } sprite ? GetUVInAtlas(sprite) : Whole;
}
