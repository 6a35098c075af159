using System.Numerics;

namespace Framework;

/// <summary>Returns the area of a texture that a sprite uses.</summary>
public static class TextureHelper
{
    static readonly Vector4 Whole = new(0, 0, 1, 1);

    /// <summary>Whether the sprite uses only a part of its texture.</summary>
    public static bool IsSubTexture(Sprite sprite) => GetUVInAtlas(sprite) != Whole;

    public static bool IsSubTexture(Image image) => image.Sprite is { } sprite && IsSubTexture(sprite);

    /// <summary>
    /// Returns the sprite's area as fractions of the texture: the corner with the lowest coordinates, the width and the height.
    /// </summary>
    public static Vector4 GetUVInAtlas(Sprite sprite)
    {
        var (left, bottom, right, top) = sprite.Uv;
        return new(MathF.Min(left, right), MathF.Min(bottom, top), MathF.Abs(right - left), MathF.Abs(top - bottom));
    }

    /// <summary>Returns the area of the image's sprite, or the whole texture if there is no sprite.</summary>
    public static Vector4 GetUVInAtlas(Image image) => image.Sprite is { } sprite ? GetUVInAtlas(sprite) : Whole;
}
