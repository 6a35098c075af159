using System.Numerics;

namespace Tests;

/// <summary>Compares drawn colours with colours that were calculated by hand.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class MaterialPictureTests : GameTest
{
    const int Size = 64;

    public static TheoryData<ColorOperation, Color> Operations => new()
    {
        { default, new(0.8f, 0.4f, 0.2f) },
        { new() { Saturation = -1 }, new(0.497f, 0.497f, 0.497f) }, // the lightness of the original colour: 0.299 × 0.8 + 0.587 × 0.4 + 0.114 × 0.2
        { new() { Saturation = -0.5f }, new(0.648f, 0.448f, 0.348f) },
        { new() { Saturation = 0.1f }, new(0.891f, 0.371f, 0.111f) }, // a positive Saturation is multiplied by 3, so the distance from grey grows by 30 %
        { new() { Hue = 2 / 3f }, new(0.2f, 0.8f, 0.4f) }, // 1 is half a turn of the colour wheel, so this is a third of a turn
        { new() { BrightnessAddictive = 0.1f }, new(0.9f, 0.5f, 0.3f) },
        { new() { BrightnessMultiply = 0.1f }, new(1, 0.6f, 0.3f) }, // increases are multiplied by 5, so the colour becomes 50 % brighter
        { new() { BrightnessMultiply = -0.5f }, new(0.4f, 0.2f, 0.1f) },
        // Increases of the contrast are multiplied by 10, so the distance of red, green and blue from 0.5 grows by 50 %.
        { new() { Contrast = 0.05f }, new(0.95f, 0.35f, 0.05f) },
        { new() { Contrast = -0.5f }, new(0.65f, 0.45f, 0.35f) },
    };

    public MaterialPictureTests() : base(GameStart.Assembly) => OnScreen.Require();

    [Theory, MemberData(nameof(Operations))]
    public void The_hue_and_saturation_and_brightness_and_contrast_of_an_image_can_be_changed(ColorOperation operation, Color expected)
    {
        using var window = new GameWindow(Size, Size);
        var picture = Show(new(0.8f, 0.4f, 0.2f), new DynamicMaterial { Operation = operation });
        Assert.Equal(0, Distance(expected, Draw(picture)[0]), tolerance: 1.5f);
    }

    /// <summary>
    /// The light of the shine effect is stopped halfway across an image of 64 × 64 pixels. Each test case says whether the light then
    /// covers the pixel (x, y).
    /// </summary>
    [Theory]
    [InlineData(ShinyType.LEFT, 30, 5, true), InlineData(ShinyType.LEFT, 30, 60, true)]
    [InlineData(ShinyType.LEFT, 5, 30, false), InlineData(ShinyType.LEFT, 60, 30, false)]
    [InlineData(ShinyType.TOP, 5, 30, true), InlineData(ShinyType.TOP, 60, 30, true)]
    [InlineData(ShinyType.TOP, 30, 5, false), InlineData(ShinyType.TOP, 30, 60, false)]
    [InlineData(ShinyType.CENTER, 32, 11, true), InlineData(ShinyType.CENTER, 53, 32, true), InlineData(ShinyType.CENTER, 32, 32, false)]
    [InlineData(ShinyType.CLASSIC, 32, 5, true), InlineData(ShinyType.CLASSIC, 28, 60, true), InlineData(ShinyType.CLASSIC, 5, 32, false)]
    public void A_shine_effect_that_moves_across_an_image_brightens_a_different_area_for_each_type_of_shine(ShinyType type, int x, int y, bool isLit)
    {
        using var window = new GameWindow(Size, Size);
        var picture = Show(new(0.5f, 0.5f, 0.5f), new DynamicMaterial(), new ShinyAnimator
        {
            ShinyType = type,
            ShinyMove = new Vector2(0.5f),
        });
        Assert.Equal(0, Distance(isLit ? Colors.White : new(0.5f, 0.5f, 0.5f), Draw(picture)[y * Size + x]), tolerance: 2);
    }

    /// <summary>The expected colour for each blend mode, if the colour (0.65, 0.45, 0.2) is drawn over (0.4, 0.7, 0.3).</summary>
    static readonly (LayerBlendMode Mode, uint Expected)[] Layers =
    [
        (LayerBlendMode.Darken, 0x667333), (LayerBlendMode.Multiply, 0x42500F), (LayerBlendMode.ColorBurn, 0x145500),
        (LayerBlendMode.LinearBurn, 0x0D2600), (LayerBlendMode.DarkerColor, 0xA67333), (LayerBlendMode.Lighten, 0xA6B24C),
        (LayerBlendMode.Screen, 0xC9D570), (LayerBlendMode.ColorDodge, 0xFFFF60), (LayerBlendMode.LinearDodge, 0xFFFF80),
        (LayerBlendMode.LighterColor, 0x66B24C), (LayerBlendMode.Overlay, 0x85AB1F), (LayerBlendMode.SoftLight, 0x78AD2C),
        (LayerBlendMode.HardLight, 0x94A11F), (LayerBlendMode.VividLight, 0x92AA00), (LayerBlendMode.LinearLight, 0xB39900),
        (LayerBlendMode.PinLight, 0x66B24C), (LayerBlendMode.HardMix, 0xFFFF00), (LayerBlendMode.Difference, 0x404019),
        (LayerBlendMode.Exclusion, 0x878561), (LayerBlendMode.Subtract, 0x004019), (LayerBlendMode.Divide, 0x9DFFFF),
        (LayerBlendMode.Hue, 0xB68950), (LayerBlendMode.Saturation, 0x61B744), (LayerBlendMode.Color, 0xBB8848),
        (LayerBlendMode.Luminosity, 0x519D37),
    ];

    [Fact]
    public void Each_blend_mode_mixes_an_image_with_the_colour_below_it()
    {
        using var window = new GameWindow(Size, Size);
        Color below = new(0.4f, 0.7f, 0.3f), own = new(0.65f, 0.45f, 0.2f);
        var material = new DynamicMaterial();
        var top = new SceneObject("top", Rect.Fill()) { new Image { Color = own }, material };
        var picture = Show(below);
        picture.Add(top);
        foreach (var (mode, expected) in Layers)
        {
            material.LayerBlendMode = mode;
            Check(mode, Color.FromRgb(expected));
        }
        material.Color = own.Faded(0.5f);
        Check("half Luminosity", Color.Lerp(below, Color.FromRgb(0x519D37), 0.5f));

        (material.Color, material.LayerBlendMode) = (own, null);
        foreach (var (mode, expected) in new[]
        {
            (BlendMode.Alpha, own), (BlendMode.NoAlpha, own * own), (BlendMode.Additive, new(1, 1, 0.5f)),
            (BlendMode.Multiply, below * own), (BlendMode.Overlay, Color.FromRgb(0x85AB1F)),
        })
        {
            material.BlendMode = mode;
            Check(mode, expected);
        }

        void Check(object mode, Color expected) => Assert.True(Distance(expected, Draw(picture)[0]) < 2, $"{mode} is {Draw(picture)[0]}");
    }

    /// <summary>
    /// Each of the three images doubles the brightness of everything that is drawn before it, including the other images.
    /// </summary>
    [Fact]
    public void Images_that_share_a_blending_material_also_blend_with_each_other()
    {
        using var window = new GameWindow(Size, Size);
        var picture = Show(new(0.1f, 0.1f, 0.1f));
        var group = new SceneObject("group", Rect.Fill());
        for (int i = 0; i < 3; i++) group.Add(new SceneObject("half", Rect.Fill()) { new Image { Color = new(0.5f, 0.5f, 0.5f) } });
        group.Add(new DynamicMaterialGroup { LayerBlendMode = LayerBlendMode.ColorDodge });
        picture.Add(group);
        Assert.Equal(0, Distance(new(0.8f, 0.8f, 0.8f), Draw(picture)[Size * Size / 2]), tolerance: 8);
    }

    static SceneObject Show(Color tint, params ReadOnlySpan<Component> parts)
    {
        var picture = new SceneObject("picture", Rect.Centre(Size, Size, 20, 30)) { new Image { Color = tint } };
        foreach (var part in parts) picture.Add(part);
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), picture });
        return picture;
    }

    static Rgba[] Draw(SceneObject picture)
    {
        using var target = new RenderTarget(Size, Size);
        target.Draw(picture);
        return target.Read();
    }

    /// <summary>Returns the difference of the colour channel that differs most, from 0 to 255.</summary>
    static float Distance(Color expected, Rgba seen) =>
        new[] { 255 * expected.R - seen.R, 255 * expected.G - seen.G, 255 * expected.B - seen.B }.Max(MathF.Abs);
}
