namespace Framework;

/// <summary>Which way a light runs over a picture.</summary>
public enum ShinyType
{
    /// <summary>From one lower corner to the upper one across.</summary>
    CLASSIC,
    LEFT,
    TOP,
    CENTER,

    /// <summary>That of a drawing of its own.</summary>
    CUSTOM,
}

/// <summary>The drawings that go with the types: grey, from the white where a light begins to the black where it ends.</summary>
public static class ShinyShared
{
    /// <summary>For a drawing of its own too there is one, as long as nobody has given it.</summary>
    public static Sprite GetTexture(ShinyType type) => type switch
    {
        ShinyType.CLASSIC => Sprite.Of("effects/shine-diagonal"),
        ShinyType.LEFT => Sprite.Of("effects/shine-left"),
        ShinyType.TOP => Sprite.Of("effects/shine-top"),
        ShinyType.CENTER or ShinyType.CUSTOM => Sprite.Of("effects/shine-centre"),
    };

    public static bool IsInDatabase(Sprite? texture) => texture is not null && Enum.GetValues<ShinyType>().Any(type => GetTexture(type) == texture);
}
