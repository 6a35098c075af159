using Engine;

namespace Content.Looks;

/// <summary>The pictures by their names in the code: only here stand those of their files.</summary>
public static class Sprites
{
    public static Sprite Splash => Sprite.Of("title/splash");
    public static Sprite Emblem => Sprite.Of("title/emblem");
    public static Sprite LoadingTrack => Sprite.Of("bars/loading-track");
    public static Sprite LoadingFill => Sprite.Of("bars/loading-fill");
    public static Sprite LoadingSpark => Sprite.Of("effects/loading-spark");
}
