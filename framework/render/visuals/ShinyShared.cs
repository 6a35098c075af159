namespace Framework;

/// <summary>How a light moves across a graphic.</summary>
public enum ShinyType
{
    /// <summary>A slanted strip of light moves across a graphic from left to right.</summary>
    CLASSIC,
    LEFT,
    TOP,
    CENTER,

    /// <summary>A custom light moves from the white to the black parts of the texture <see cref="ShinyAnimator.ShinyTexture"/>.</summary>
    CUSTOM,
}

/// <summary>
/// The textures that describe how a light moves across a graphic. The light starts at the white parts and ends at the black parts.
/// </summary>
public static class ShinyShared
{
    /// <summary>
    /// Returns the texture of a type. <see cref="ShinyType.CUSTOM"/> and <see cref="ShinyType.CENTER"/> have the same texture.
    /// </summary>
    public static Sprite GetTexture(ShinyType type) => type switch
    {
        ShinyType.CLASSIC => Sprite.Of("effects/shine-diagonal"),
        ShinyType.LEFT => Sprite.Of("effects/shine-left"),
        ShinyType.TOP => Sprite.Of("effects/shine-top"),
        ShinyType.CENTER or ShinyType.CUSTOM => Sprite.Of("effects/shine-centre"),
    };

    public static bool IsInDatabase(Sprite? texture) => texture is not null && Enum.GetValues<ShinyType>().Any(type => GetTexture(type) == texture);
}
