namespace Content;

/// <summary>The light of the main game at each time of day, and the sun, the moon and the stars.</summary>
public static class Sky
{
    public const float DaySeconds = 240;

    public static readonly WorldArt Art = new("sky");

    public static readonly Asset<DayNightColorPreset> Ground = new(() => Light(
        (0, 0xFFFFFF), (0.4f, 0xFFFFFF), (0.49f, 0xFFCFD6), (0.55f, 0xD994DC), (0.63f, 0x6455C0), (0.83f, 0x6455C0), (0.9f, 0xCC9AE4),
        (0.95f, 0xFFDAE4), (1, 0xFFFFFF)));

    /// <summary>Tints the island and the scenery on it with the time of day.</summary>
    public static readonly Asset<DayNightColorPreset> Land = new(() => Light(
        (0, 0xFFFFFF), (0.4f, 0xFFFFFF), (0.49f, 0xFFE0E2), (0.55f, 0xE4B4E2), (0.63f, 0x9C88E0), (0.83f, 0x9C88E0), (0.9f, 0xDAB6EA),
        (0.95f, 0xFFE8EE), (1, 0xFFFFFF)));

    public static readonly Asset<DayNightColorPreset> Places = new(() => Light(
        (0, 0xFFFFFF), (0.4f, 0xFFFFFF), (0.49f, 0xFFF0F0), (0.55f, 0xF4DCF2), (0.63f, 0xD8CCF8), (0.83f, 0xD8CCF8), (0.9f, 0xEEDCF6),
        (0.95f, 0xFFF4F6), (1, 0xFFFFFF)));

    public static readonly Asset<DayNightColorPreset> Stars = new(() => new()
    {
        Gradient = new([(0, Color.White)], [(0, 0), (0.55f, 0), (0.63f, 1), (0.83f, 1), (0.9f, 0), (1, 0)]),
    });

    static DayNightColorPreset Light(params (float Time, uint Color)[] keys) =>
        new() { Gradient = new([.. keys.Select(key => (key.Time, Color.FromRgb(key.Color)))], [(0, 1)]) };

    /// <summary>Returns the stars, the sun and the moon behind the horizon of a landscape.</summary>
    public static SceneObject Build()
    {
        var stars = Ui.Decoration("Stars", Rect.Top(Art["stars"].Size.Y), Art["stars"]);
        stars.Object.Add(new GameModeColorSwitcher { ColorID = ElementIds.Stars, Enabled = false }); // disabled, because only its ColorID is needed
        stars.Object.Add(new DayNightColorReceiverWithSwitcher { Preset = Stars, TargetImage = stars });
        return new("Sky", Rect.Fill())
        {
            stars,
            Sun(Ui.Decoration("Sun", Rect.Centre(104, 104), Art["sun"])),
            Moon(Ui.Decoration("Moon", Rect.Centre(104, 104), Art["moon"])),
        };
    }

    /// <summary>Returns the reflections of the sun and the moon on the sea, for a landscape without a visible sky.</summary>
    public static SceneObject BuildReflections()
    {
        return new("Sky", Rect.Fill())
        {
            Sun(Shine(0xFFF6C8, Glitter(noon: 0.22f, speed: 1.0312f))),
            Moon(Shine(0xDDE4FF, Glitter(noon: 0.7275f, speed: 2.0308f))),
        };

        static Image Shine(uint color, DayNightColorPreset light)
        {
            var shine = Ui.Decoration("Shine", Rect.Centre(250, 120), Sprites.Glow);
            (shine.Color, shine.IsAdditive) = (Color.FromRgb(color, 0.25f), true);
            var glitter = Ui.Decoration("Glitter", Rect.Centre(104, 64), Art["glitter"]);
            glitter.Color = Color.FromRgb(color, 0.9f);
            glitter.Object.Add(new DayNightColorReceiver { Preset = light, TargetImage = glitter });
            glitter.Object.Add(Motion.Play(new Clip(3.6f, loop: true).Swing(breath => glitter.Object.LocalScale = new(1 + breath, 1, 1), 0.1f)));
            shine.Object.Add(glitter.Object);
            return shine;
        }
    }

    /// <summary>
    /// Returns the opacity of the glitter that the sun or the moon causes on the sea, at each time of day. The glitter is invisible while
    /// it passes behind the display of the player's money.
    /// </summary>
    /// <param name="noon">The time of day, from 0 to 1, at which the reflection of the sun or the moon is in the middle of the
    /// screen.</param>
    /// <param name="speed">How fast the reflection of the sun or the moon moves across the screen, in screen widths per day.</param>
    static DayNightColorPreset Glitter(float noon, float speed)
    {
        const float behind = 0.19f, beside = 0.225f;
        return new() { Gradient = new([(0, Color.White)], [At(-beside, 1), At(-behind, 0), At(behind, 0), At(beside, 1)]) };

        (float, float) At(float distance, float alpha) => (noon + distance / speed, alpha);
    }

    static Image Sun(Image image) => Travelling(image,
        x: new(
            new(0, 0.2731f, 1.0312f, 1.0312f), new(0.06f, 0.335f, 1.0312f, 1.0312f), new(0.22f, 0.5f, 1.0312f, 1.0312f),
            new(0.38f, 0.665f, 1.0312f, 1.0312f), new(0.5395f, 0.83f, 1.0312f, 1.0312f), new(0.5405f, 0.83f, -1.8333f, -1.8333f),
            new(0.8995f, 0.17f, -1.8333f, -1.8333f), new(0.9005f, 0.17f, 1.0312f, 1.0312f), new(1, 0.2731f, 1.0312f, 1.0312f)),
        y: new(
            new(0, 0.8886f, 0.5844f, 0.5844f), new(0.06f, 0.9205f, 0.4686f, 0.4686f), new(0.22f, 0.96f, 0, 0),
            new(0.38f, 0.9205f, -0.4686f, -0.4686f), new(0.5395f, 0.825f, -0.6627f, -0.6627f), new(0.5405f, 0.825f, 0, 0),
            new(0.8995f, 0.825f, 0, 0), new(0.9005f, 0.825f, 0.6627f, 0.6627f), new(1, 0.8886f, 0.5844f, 0.5844f)));

    static Image Moon(Image image) => Travelling(image,
        x: new(
            new(0, 0.7224f, -0.9778f, -0.9778f), new(0.5645f, 0.17f, -0.9778f, -0.9778f), new(0.5655f, 0.17f, 2.0308f, 2.0308f),
            new(0.6462f, 0.3349f, 2.0308f, 2.0308f), new(0.7275f, 0.5f, 2.0308f, 2.0308f), new(0.8088f, 0.6651f, 2.0308f, 2.0308f),
            new(0.8895f, 0.83f, 2.0308f, 2.0308f), new(0.8905f, 0.83f, -0.9778f, -0.9778f), new(1, 0.7224f, -0.9778f, -0.9778f)),
        y: new(
            new(0, 0.825f, 0, 0), new(0.5645f, 0.825f, 0, 0), new(0.5655f, 0.825f, 1.305f, 1.305f),
            new(0.6462f, 0.9204f, 0.9232f, 0.9232f), new(0.7275f, 0.96f, 0, 0), new(0.8088f, 0.9204f, -0.9232f, -0.9232f),
            new(0.8895f, 0.825f, -1.305f, -1.305f), new(0.8905f, 0.825f, 0, 0), new(1, 0.825f, 0, 0)));

    static Image Travelling(Image image, Curve x, Curve y)
    {
        image.Object.Add(new DayNightTrajectoryWithinParent { XCurve = x, YCurve = y });
        return image;
    }
}
