/*
 * Maps names used in code to the paths of picture files, so that a moved or renamed file needs a
 * change in one property and not at the places that use it. The part before the slash groups the
 * pictures, such as scene or bars.
 */
using Engine;

namespace Content.Looks;

/// <summary>The pictures by their names in the code: only here stand those of their files.</summary>
public static class Sprites
{
    /// <summary>
    /// A property and not a field, so Sprite.Of runs at each access and not once when the class is
    /// first used.
    /// </summary>
    public static Sprite Splash => Sprite.Of("title/splash");
    public static Sprite Emblem => Sprite.Of("title/emblem");
    public static Sprite LoadingTrack => Sprite.Of("bars/loading-track");
    public static Sprite LoadingFill => Sprite.Of("bars/loading-fill");
    public static Sprite LoadingSpark => Sprite.Of("effects/loading-spark");

    public static Sprite Sea => Sprite.Of("scene/sea");
    public static Sprite Wave => Sprite.Of("scene/wave");
    public static Sprite Island => Sprite.Of("scene/island");
    public static Sprite Bush => Sprite.Of("scene/bush");
    public static Sprite Palm => Sprite.Of("scene/palm");
    public static Sprite Boat => Sprite.Of("scene/boat");
    public static Sprite Buoy => Sprite.Of("scene/buoy");
    public static Sprite Gull => Sprite.Of("scene/gull");
    public static Sprite CloudShadow => Sprite.Of("scene/cloud-shadow");
    public static Sprite Road => Sprite.Of("scene/road");
    public static Sprite BoardFloor => Sprite.Of("scene/board-floor");
    public static Sprite FinishLine => Sprite.Of("scene/finish-line");
}
