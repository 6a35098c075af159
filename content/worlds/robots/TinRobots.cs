namespace Content;

/// <summary>The twelve robots of the workshop event. Most of them are made of household things.</summary>
static class TinRobots
{
    public static IReadOnlyList<PreRenderedIsometricUnitSkinDefinition> All =>
    [
        Robot(1, "Tinny Tim", "tin", 0.78f),
        Robot(2, "Early Bertie", "clock", 0.78f),
        Robot(3, "Toasty Tess", "toaster", 0.84f),
        Robot(4, "Lady Lumen", "lamp", 0.88f, isLit: true),
        Robot(5, "Whistling Wilma", "kettle", 0.86f),
        Robot(6, "Baron Fluff", "vacuum", 0.9f,
            wheels: [Wheel(Rubber, 78, 157, 1), Wheel(Rubber, 170, 163, 0.78f)]),
        Robot(7, "DJ Static", "radio", 0.92f,
            wheels: [Wheel(Spoked, 68, 167, 0.64f), Wheel(Spoked, 160, 167, 0.64f)]),
        Robot(8, "Madame Meringue", "mixer", 0.94f),
        Robot(9, "Rumbling Rudi", "washer", 1),
        Robot(10, "Count Espresso", "espresso", 0.97f,
            wheels: [Wheel(Golden, 74, 170, 0.5f), Wheel(Golden, 182, 170, 0.5f)]),
        Robot(11, "Jukebox Joy", "jukebox", 1, isLit: true),
        Robot(12, "King Clockwork", "king", 1, isLit: true),
    ];

    /// <param name="size">The scale of the robot; the largest ones have 1.</param>
    /// <param name="isLit">Whether the layer behind the robot is a light instead of a wind-up key.</param>
    static PreRenderedIsometricUnitSkinDefinition Robot(
        int number, string name, string picture, float size, bool isLit = false, WheelAttachment[]? wheels = null) => new()
        {
            Number = number,
            DisplayName = name,
            Picture = Part(picture),
            SpriteBgLayer = Part("behind/" + picture),
            SpriteFgLayer = Part("front/" + picture),
            CustomShadow = Part("shadows/" + picture),
            IsBgLayerLit = isLit,
            BaseScale = size,
            WheelAttachments = wheels ?? [],
        };

    /// <param name="x">The position of the wheel's hub, from the left edge of the robot's canvas; <paramref name="y"/> counts from the
    /// top.</param>
    static WheelAttachment Wheel(Template wheel, float x, float y, float scale) =>
        new(wheel, new(x / Workshop.Canvas, 1 - y / Workshop.Canvas), scale);

    static readonly Template Rubber = Turning("rubber"), Spoked = Turning("spoked"), Golden = Turning("golden");

    static Template Turning(string picture) => new(() =>
    {
        var wheel = Ui.Decoration("Wheel", Rect.Centre(Workshop.Canvas, Workshop.Canvas), Part("wheels/" + picture)).Object;
        wheel.Add(Motion.Play(new Clip(1.5f, loop: true).Move(angle => wheel.SetAngle(angle), 0, -360)));
        return wheel;
    });

    static Sprite Part(string name) => Workshop.Art["units/" + name];
}
