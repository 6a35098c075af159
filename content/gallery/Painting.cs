/*
 * Builds a screen on which a car can be painted. Build creates the controls and hands them to one
 * PaintShop component, so no handler is attached here. Picker assembles the colour picker from two
 * draggable areas, Slider makes a captioned slider, and Number adds a button with a lamp to such a
 * slider. Number and Slider also put their controls into the panel they are given, and return what
 * PaintShop needs to reach them.
 */
namespace Content;

public static class Painting
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 9, Title = "Paint shop", Template = new(Build) });

    /// <summary>A texture with all hues side by side.</summary>
    static readonly PixelTexture Hues = new(HueCount, 1, Sampling.Smooth, static () =>
        [.. Enumerable.Range(0, HueCount).Select(static hue => (Rgba)(Color)new HueColor(hue / (HueCount - 1f), 1, 1))]);

    /// <summary>
    /// Width of the hue texture in pixels. Hues divides by HueCount - 1, so that pixel 0 has hue 0
    /// and pixel 255 has exactly 1. A width of 1 would divide zero by zero.
    /// </summary>
    const int HueCount = 256;
    /// <summary>
    /// Distance between the rows of sliders. The fifth row starts at 4 * 64 + 16 = 272 and ends at
    /// 318, which just fits the panel height of 320.
    /// </summary>
    const float RowHeight = 64;

    static SceneObject Build()
    {
        // Both stay empty here and are handed to PaintShop.
        SceneObject fromTheSide = new("FromTheSide", Rect.FromTopLeft(20, -8, 270, 270)), fromAbove = new("FromAbove", Rect.FromTopLeft(330, 0, 250, 250));
        Button previous = Arrow("Previous", 0, 180), next = Arrow("Next", 536, 0);
        Button clear = Ui.Button("Clear", Rect.FromTopLeft(0, 756, 290, 74), Buttons.Neutral, TextStyles.Button, out var clearing),
            copy = Ui.Button("Copy", Rect.FromTopLeft(310, 756, 290, 74), Buttons.Yes, TextStyles.Button, out var copying);
        (clearing.Text, copying.Text) = ("As it was", "Copy");
        var name = Ui.Text("CarName", Rect.FromTopLeft(70, 262, 460, 56), TextStyles.Button);
        var line = Ui.Text("Line", Rect.FromTopLeft(24, 664, 552, 70), new TextStyle(21) { Wraps = true }.OnCream);
        (line.IsLiteral, line.Align) = (true, Anchor.Left);
        var picker = Picker(Rect.FromTopLeft(0, 334, 270, 310));
        // Goes into the exhibit while still empty. The calls of Number and Slider further down in
        // the same expression fill it.
        SceneObject numbers = new("Numbers", Rect.FromTopLeft(290, 330, 310, 320));
        // Backgrounds such as the stage and the paper come before what lies on them. The shop gets
        // the first car of each CarLevels asset, sorted by number, so an asset without cars would
        // fail here.
        return new("Exhibit", Rect.Fill())
        {
            Ui.Decoration("Stage", Rect.FromTopLeft(0, 0, 600, 250), Sprites.Inset),
            fromTheSide, fromAbove, previous, name, next, picker, numbers,
            Ui.Decoration("Paper", Rect.FromTopLeft(0, 656, 600, 86), Sprites.Row),
            line, clear, copy,
            new PaintShop
            {
                Cars = [.. Assets.All<CarLevels>().Select(static levels => levels.Cars[0]).OrderBy(static car => car.Number)],
                FromTheSide = fromTheSide,
                FromAbove = fromAbove,
                Previous = previous,
                Next = next,
                CarName = name,
                ColorPicker = picker,
                Shininess = Number(numbers, 0, "Shine"),
                Glossiness = Number(numbers, 1, "Gloss"),
                MidtoneBoost = Number(numbers, 2, "Glow"),
                AttachmentOffset = Slider(numbers, 3, "Bumper", -25, 25, 0),
                AttachmentSize = Slider(numbers, 4, "Its size", 0.5f, 1.5f, 1),
                Clear = clear,
                Line = line,
                Copy = copy,
            },
        };
    }

    /// <summary>
    /// One arrow sprite serves both directions: an angle of 180 turns it round for the previous
    /// car.
    /// </summary>
    static Button Arrow(string name, float x, float angle)
    {
        var icon = Ui.Decoration("Icon", Rect.Centre(30, 30), Sprites.Arrow).Object.SetAngle(angle);
        return Ui.Button(name, Rect.FromTopLeft(x, 262, 64, 56), Buttons.Neutral.Small, new SceneObject("Contents", Rect.Fill(0, 0, 0, 5)) { icon });
    }

    static ColorPicker Picker(Rect rect)
    {
        var white = Colors.White;

        // The colour picker tints this gradient with the chosen hue. To the left it becomes transparent, so that the white below it shows.
        SmoothGradient hue = new() { TopLeftColor = white.Faded(0), TopRightColor = white, BottomLeftColor = white.Faded(0), BottomRightColor = white };
        // Created ahead of the areas, because each thumb is needed twice: as a child of its area
        // and as the target of the Draggable.
        SceneObject shadeThumb = Controls.Thumb(default), hueThumb = Controls.Thumb(Anchor.Left);
        // The layers depend on their order: edge, white, hue, shade, and the thumb last. Add
        // returns the added component, so this variable holds the Draggable and not the scene
        // object.
        var shades = new SceneObject("Shades", Rect.FromTopLeft(0, 0, 270, 190))
        {
            Edge(),
            Ui.Plain("White", Rect.Fill(), white),
            new SceneObject("Hue", Rect.Fill()) { hue },
            new SceneObject("Shade", Rect.Fill()) { new SmoothGradient() },
            shadeThumb,
        }.Add(new Draggable { Thumb = shadeThumb });
        // FixY keeps the thumb at its height, as the rainbow varies only from left to right.
        var hues = new SceneObject("Hues", Rect.FromTopLeft(0, 206, 270, 36))
        {
            Edge(), new SceneObject("Rainbow", Rect.Fill()) { new TextureImage { Texture = Hues } }, hueThumb,
        }.Add(new Draggable { Thumb = hueThumb, FixY = true });
        var chosen = Ui.Plain("Chosen", Rect.Fill(), white);
        return new SceneObject("Picker", rect) { shades, hues, new SceneObject("Choice", Rect.FromTopLeft(0, 258, 270, 50)) { Edge(), chosen } }
            .Add(new ColorPicker { HuePicker = hues, SaturationBrightnessPicker = shades, Background = hue, ColorIndicator = chosen });
    }

    /// <summary>
    /// The negative margin makes the ink reach 4 units beyond its parent. It has to be the first
    /// child, so that the others cover its middle and leave a frame.
    /// </summary>
    static Image Edge() => Ui.Plain("Edge", Rect.Fill(-4), Colors.Ink);

    /// <summary>
    /// Creates a slider for a property of the paint, such as its shine. A button disconnects the slider from the paint, or connects it
    /// again. The lamp on the button is lit while the slider is connected.
    /// </summary>
    static PaintNumber Number(SceneObject rows, int row, string name)
    {
        // Lies over the dark lamp of the same size, so hiding this one object makes the lamp look
        // off. That is why PaintNumber receives it.
        var light = Ui.Decoration("Light", Rect.Centre(22, 22), Sprites.LampOn);
        var lamp = new SceneObject("Lamp", Rect.Fill(0, 0, 0, 5)) { Ui.Decoration("Dark", Rect.Centre(22, 22), Sprites.LampOff), light };
        var wire = Ui.Button("Wire", Rect.FromTopLeft(0, row * RowHeight + 16, 44, 44), Buttons.Neutral.Small, lamp);
        rows.Add(wire);
        // Runs from 0 to 1 and starts at 0. The call to Slider also adds the caption and the
        // slider to the row.
        return new(Slider(rows, row, name, 0, 1, 0), wire, light.Object);
    }

    static SliderWithInputField Slider(SceneObject rows, int row, string name, float from, float to, float value)
    {
        // Leaves room for the wire button, which is 44 wide. Rows without a button keep the same
        // indent so that the sliders line up, and 54 + 256 = 310 fills the panel width.
        const float x = 54;
        var caption = Ui.Line("Name", x, row * RowHeight + 16, 140, new TextStyle(20).OnCream);
        caption.Text = name;
        rows.Add(caption);
        var slider = Controls.Number(name, Rect.FromTopLeft(x, row * RowHeight + 16, 256, 46), from, to, value);
        rows.Add(slider);
        return slider;
    }
}
