/*
 * Shows ways in which colours meet: a gradient between four corners, the same four colours blurred
 * in a texture, a group of pictures that fade together, and a grid with one cell per blend mode.
 * Build lays out the first three in the top 180 units and then adds the cells below them. The
 * texture is computed pixel by pixel in Squares, while the other examples leave the mixing to
 * components and materials.
 */
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Content;

public static class Blending
{
    /// <summary>
    /// Six cells of 100 take up a width of 600, which is the width of the gallery's frame.
    /// </summary>
    const int Columns = 6;
    const float CellWidth = 100, CellHeight = 128;

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 5,
        Title = "Colours that meet",
        Template = new(Build),
        Moves = true,
    });

    /// <summary>A texture of four coloured squares that are blurred into each other.</summary>
    static readonly PixelTexture Squares = new(SquaresSide, SquaresSide, Sampling.Smooth, static () =>
    {
        Color[] colors = [Colors.Coins, Colors.Refusal, Colors.Diamonds, Colors.Xp];
        // Integer division turns each pixel index into a quadrant. Index 530 lies in row 16 and
        // column 18; both halve to 1, so the colour is number 1 * 2 + 1 = 3, Colors.Xp.
        Rgba[] sharp = [.. Enumerable.Range(0, SquaresSide * SquaresSide).Select(i =>
            (Rgba)colors[i / SquaresSide / (SquaresSide / 2) * 2 + i % SquaresSide / (SquaresSide / 2)])];
        // The bitmap takes plain bytes, so the pixels are reinterpreted and copied for it. The
        // blurred bytes are cast back to Rgba in the same way.
        var picture = new Bitmap(SquaresSide, SquaresSide, MemoryMarshal.AsBytes<Rgba>(sharp).ToArray());
        return MemoryMarshal.Cast<byte, Rgba>(BlurHelper.Blur(picture, radius: 5, iterations: 2).Pixels).ToArray();
    });

    /// <summary>
    /// The side must be even. With 33, the half would be 16 and the last column would give 32 / 16
    /// = 2, so the last pixel would reach past the four colours.
    /// </summary>
    const int SquaresSide = 32;

    static SceneObject Build()
    {
        var corners = new SceneObject("Corners", Rect.FromTopLeft(0, 0, 140, 180))
        {
            new SmoothGradient
            {
                Sprite = Sprites.WhiteFill,
                Kind = ImageKind.Sliced,
                TopLeftColor = Colors.Coins,
                TopRightColor = Colors.Refusal,
                BottomLeftColor = Colors.Diamonds,
                BottomRightColor = Colors.Xp,
            },
        };
        var exhibit = new SceneObject("Exhibit", Rect.Fill())
        {
            corners,
            new SceneObject("Squares", Rect.FromTopLeft(150, 0, 140, 180)) { new TextureImage { Texture = Squares } },
            Group(),
        };
        // The counter runs on through both loops, so the layer modes follow the blend modes
        // without a gap. A new member of either enum gets a cell by itself.
        int cell = 0;
        foreach (var mode in Enum.GetValues<BlendMode>()) exhibit.Add(Cell(cell++, $"{mode}", new() { BlendMode = mode }));
        foreach (var mode in Enum.GetValues<LayerBlendMode>()) exhibit.Add(Cell(cell++, $"{mode}", new() { LayerBlendMode = mode }));
        return exhibit;
    }

    /// <summary>
    /// Creates an example of how colours can mix: a star in front of a car, and a name below them. The material of the star determines how
    /// its colours mix with those of the car.
    /// </summary>
    static SceneObject Cell(int number, string name, DynamicMaterial material)
    {
        // Cell 8 lands in row 1 and column 2, so its left edge is at 200 and its top at 195 + 128
        // = 323.
        var (row, column) = Math.DivRem(number, Columns);
        var caption = Ui.Text("Name", Rect.Bottom(24, margin: 3), new TextStyle(20).OnCream);
        // The lookbehind skips the first letter, so a name such as "SoftLight" becomes "Soft
        // light".
        caption.Text = Regex.Replace(name, "(?<=.)[A-Z]", static letter => " " + letter.Value.ToLowerInvariant());
        var star = Ui.Decoration("Star", Rect.FromTopLeft(14, 16, 72, 72), Sprites.RatingStar);
        // The material must sit on the star's own object, as it is the star that mixes with what
        // lies behind it. The car is therefore added before the star below.
        star.Object.Add(material);
        return new("Cell", Rect.FromTopLeft(column * CellWidth, 195 + row * CellHeight, CellWidth, CellHeight))
        {
            Ui.Decoration("Car", Rect.FromTopLeft(-4, -2, 108, 108), Cars.FromSide(7)), star, caption,
        };
    }

    /// <summary>
    /// Creates three pictures that fade in and out at the same time. The outer two also become a little brighter again and again.
    /// </summary>
    static SceneObject Group()
    {
        // The light is a sibling of the group rather than a part of it, so it keeps its own
        // animation and does not fade with the pictures.
        var light = Ui.Decoration("Light", Rect.Centre(180, 180), Sprites.Glow);
        light.Object.Add(new ColorBasicAnimator
        {
            Moves = ColorBasicAnimator.Transition.Color,
            Color = Colors.Confetti,
            GlobalTimeSettings = new() { Duration = 4 },
        });
        var fading = new AlphaGroup();
        var calm = Ui.Decoration("Stars", Rect.Centre(80, 80), Sprites.StarsFew).Object;
        // All three pictures fade through the AlphaGroup, whose alpha runs from 0.2 to 1 as way
        // goes from -1 to 1. The stars in the middle are exempt from the material group only, so
        // they fade but do not brighten. Brightening takes 1.4 seconds and fading 4, so the two
        // drift against each other.
        var group = new SceneObject("Group", Rect.Fill())
        {
            Ui.Decoration("Coins", Rect.Centre(110, 110, -90), Sprites.CoinsFew),
            calm,
            Ui.Decoration("Diamonds", Rect.Centre(110, 110, 90), Sprites.DiamondsFew),
            fading,
            new DynamicMaterialGroup { IgnoreSceneObjects = [calm] },
            new DynamicMaterialAnimator
            {
                FromTo = new(0, 0.15f), GlobalTimeSettings = new() { Duration = 1.4f, EaseFunction = EaseFunctions.HalfSin },
            },
            Motion.Play(new Clip(4, loop: true).Swing(way => fading.Alpha = 0.6f + 0.4f * way, 1)),
        };
        return new("Place", Rect.FromTopLeft(310, 0, 290, 180)) { light, group };
    }
}
