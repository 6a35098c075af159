/*
 * Builds two groups of faint wave pictures, one laid out from the top of the screen and one from
 * the bottom. Upper and Lower list the waves, Wave turns each entry into a picture, and Drifting
 * moves the whole group. The reaches have opposite signs and the periods differ (7.4 and 9.1
 * seconds), so the groups don't move in step.
 */
namespace Content;

/// <summary>The light reflections on the water around the land, which drift to and fro.</summary>
static class Waves
{
    public static SceneObject Upper() => Drifting(6, 7.4f, new("UpperWaves", Ui.ReferenceScreen(Anchor.Top))
    {
        Wave(261, 38, 58, 0.13f),
        Wave(500.8f, 26.8f, 43.5f, 0.15f),
        Wave(300.1f, 140.3f, 55.8f, 0.19f),
        Wave(302.1f, 143.3f, 55.8f, 0.19f),
        // outside of the 720 × 1280 layout, so visible only in wide windows
        Wave(-92, 270, 46, 0.2f),
        Wave(-70, 610, 54, 0.16f),
        Wave(-104, 890, 42, 0.22f),
        Wave(762, 340, 50, 0.18f),
        Wave(741, 700, 44, 0.22f),
        Wave(770, 960, 56, 0.15f),
    });

    public static SceneObject Lower() => Drifting(-8, 9.1f, new("LowerWaves", Ui.ReferenceScreen(Anchor.Bottom))
    {
        Wave(259.5f, 1101.1f, 49.1f, 0.14f),
        Wave(585.8f, 1081.9f, 42.4f, 0.26f),
        Wave(411.3f, 1211.8f, 51.3f, 0.21f),
        Wave(489.6f, 1155.3f, 46.8f, 0.24f),
        Wave(551.3f, 1183, 33.5f, 0.14f),
        Wave(338.6f, 1135.3f, 46.8f, 0.16f),
        Wave(118.9f, 1260.9f, 59.1f, 0.19f),
        Wave(304.3f, 1174, 33.5f, 0.21f),
        Wave(112.4f, 1102.4f, 30.1f, 0.14f),
        Wave(420.8f, 1180.9f, 42.4f, 0.25f),
        Wave(401.9f, 1167, 41.3f, 0.25f),
    });

    /// <summary>
    /// Only the width is given; the height follows from the sprite's proportions, so that no wave
    /// is distorted. With a sprite twice as wide as it is high, a width of 58 would give a height
    /// of 29.
    /// </summary>
    static Image Wave(float x, float y, float width, float alpha)
    {
        var wave = Ui.Decoration("Wave", Rect.FromTopLeft(x, y, width, width * Sprites.Wave.Size.Y / Sprites.Wave.Size.X), Sprites.Wave);
        wave.Color = Colors.White.Faded(alpha);
        return wave;
    }

    /// <summary>
    /// The endless clip sets the x of the parent, so the waves keep their distances from each
    /// other, and one motion is enough for the group.
    /// </summary>
    static SceneObject Drifting(float reach, float seconds, SceneObject waves)
    {
        waves.Add(Motion.Play(new Clip(seconds, loop: true).Swing(waves.SetX, reach)));
        return waves;
    }
}
