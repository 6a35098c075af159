/*
 * Tests how canvas scalers fit a canvas into the screen and how objects on or beside it react to
 * the resulting scale. Most tests set Screen.Size, build a scene, run a frame so that the
 * components can lay themselves out, and then compare scales, positions or areas. Positions are
 * measured from the middle of the screen, so a strip reserved at one edge moves the canvas by half
 * the strip's height.
 */
using System.Numerics;

namespace Tests;

public class CanvasScalerTests : GameTest
{
    /// <summary>
    /// The scaler and the Canvas must share one camera. The children are added before the canvas
    /// enters the scene, so they keep the first child indexes and whatever a scaler adds comes
    /// after them.
    /// </summary>
    static SceneObject Show(CanvasScalerSettings settings, params ReadOnlySpan<SceneObject> children)
    {
        var camera = new Camera();
        var canvas = new SceneObject("canvas") { new CanvasScalerCustom { Camera = camera, Settings = settings } };
        foreach (var child in children) canvas.Add(child);
        Scenes.Active.Add(new SceneObject("screen") { new Canvas { WorldCamera = camera }, canvas });
        return canvas;
    }

    /// <summary>The canvas is designed for 540 × 960 units and may be stretched to aspect ratios from 0.5 to 0.6.</summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 2, 2, 0)]
    [InlineData(1080, 1920, 100, 0, 2, 1.896f, 50)]
    [InlineData(1080, 1920, 0, 100, 2, 1.896f, -50)]
    [InlineData(1920, 1920, 0, 0, 2.133f, 2, 0)]
    [InlineData(540, 1920, 100, 100, 1, 1.125f, 0)]
    public void A_canvas_fills_the_free_part_of_the_screen_within_its_aspect_ratio_limits(
        int width, int height, int bottom, int top, float x, float y, float shift)
    {
        // With 100 reserved at the bottom, 1820 of 1920 remain and 1820 / 960 = 1.896. A square
        // screen is wider than the limit of 0.6, so the width is 0.6 × 1920 = 1152 and x is 1152 /
        // 540 = 2.133. A screen of 540 × 1920 with 1720 free is narrower than 0.5, so the height
        // is 540 / 0.5 = 1080 and y is 1.125. Equal strips at both ends cancel the shift.
        var canvas = Show(new() { MinimumAspectRatio = 0.5f, MaximumAspectRatio = 0.6f, ShiftYBottom = bottom, ShiftYTop = top });
        Screen.Size = new(width, height);
        Frame();
        Assert.Equal(0, Vector3.Distance(new(x, y, y), canvas.LocalScale), 0.001f);
        Assert.Equal(shift, canvas.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void A_canvas_fills_an_application_window_that_was_resized_while_the_camera_viewport_was_changing()
    {
        var camera = new Camera();
        var settings = new CanvasScalerSettings { MinimumAspectRatio = 0.5f, MaximumAspectRatio = 0.6f };
        var canvas = new SceneObject("canvas") { new CanvasScalerCustom { Camera = camera, Settings = settings } };
        Scenes.Active.Add(canvas);
        Frame();
        for (int step = 0; step <= 4; step++)
        {
            // The left edge moves from 1 to 0, so the viewport starts with no width at all and
            // ends as the full screen. The scaler must not keep a scale from one of the steps in
            // between.
            camera.Viewport = new(1 - step / 4f, 0, 1, 1);
            Screen.Size = new(1080, 1920);
            Frame();
        }
        Frame();
        Assert.Equal(0, Vector3.Distance(new(2, 2, 2), canvas.LocalScale), 0.001f);
    }

    /// <summary>The canvas leaves the lowest 300 units of the screen free.</summary>
    [Theory, InlineData(960, 1280), InlineData(720, 1680)]
    public void A_fullscreen_image_covers_the_screen_and_a_border_covers_all_but_the_canvas(int width, int height)
    {
        Screen.Size = new(width, height);
        var image = new Image { Sprite = new(Texture.White, default, new(30, 40)) };
        var ground = new SceneObject("ground") { image, new ScaleImageFullscreen() };
        var free = new SceneObject("free") { new Image(), new ScaleImageFullscreen { EnabledCanvasShift = true } };
        // Both limits have the same value, so the canvas has a fixed shape. Of 960 × 1280, 980
        // units of height are free and the canvas is only 551 wide, which leaves bars at the
        // sides. Of 720 × 1680, 1380 are free but the canvas is only 1280 high, which leaves bars
        // above and below.
        const float shape = 0.5625f;
        var settings = new CanvasScalerSettings { MinimumAspectRatio = shape, MaximumAspectRatio = shape, ShiftYBottom = 300, BlackBorder = true };
        var canvas = Show(settings, ground, free);
        Frame();
        float right = width / 2f, upper = height / 2f;
        Assert.Equal(new(-right, -upper, right, upper), AreaOf(ground));
        Assert.Equal(new(-right, 300 - upper, right, upper), AreaOf(free));
        // Children 0 and 1 are the two images passed to Show, so child 2 is the border that the
        // scaler created. Its hole must match the canvas.
        Assert.Equal(new(-right, -upper, right, upper), AreaOf(canvas.Child(2)));
        var border = canvas.GetInChildren<TextureImage>()!;
        Assert.Equal(AreaOf(canvas), Rounded(border.Hole.Bounds(border.Object.FlatMatrix)));

        static Area AreaOf(SceneObject sceneObject) => Rounded(sceneObject.Area.Bounds(sceneObject.FlatMatrix));
        static Area Rounded(Area area) =>
            new(MathF.Round(area.Left), MathF.Round(area.Bottom), MathF.Round(area.Right), MathF.Round(area.Top));
    }

    [Fact]
    public void ScaleImageFullscreen_does_not_resize_an_image_outside_of_a_scaled_canvas()
    {
        // No CanvasScalerCustom is above this object, so there is no scale to work from and the
        // size must stay.
        var picture = new SceneObject("picture", Rect.Centre(10, 20)) { new Image(), new ScaleImageFullscreen() };
        Scenes.Active.Add(picture);
        Frame();
        Assert.Equal(new(10, 20), picture.Size);
    }

    /// <summary>The canvas is stretched to twice its width, but not in height.</summary>
    [Fact]
    public void Objects_on_a_stretched_canvas_can_keep_their_shape_and_objects_outside_can_adopt_its_scale()
    {
        Screen.Size = new(1080, 960);
        SceneObject round = new("round") { new ScaleConstantRatio() }, beside = new("beside") { new ScaleCustomByCanvas() };
        Show(new() { MinimumAspectRatio = 0.1f }, round);
        Scenes.Active.Add(beside);
        Frame();
        // The width of 540 design units fills 1080, so x is doubled. The object on the canvas
        // takes the inverse, 1 / 2, to cancel it, while the one beside the canvas copies the scale
        // of 2.
        Assert.Equal((new(0.5f, 1, 0), new Vector3(2, 1, 1)), (round.LocalScale, beside.LocalScale));
        round.Get<ScaleConstantRatio>()!.Enabled = false;
        Assert.Equal(new(1, 1, 0), round.LocalScale);
    }

    /// <summary>The screen is 1,280 units high, and its lowest 320 units must stay free.</summary>
    [Fact]
    public void If_a_strip_at_the_bottom_of_the_screen_is_reserved_canvas_scalers_move_objects_up_and_scale_them_down()
    {
        SceneObject item = new("thing"), lower = new("lower");
        ACanvasStrip[] rows = [new CanvasScalerAdvanced { ScrollItems = [item] }, new CanvasScalerShiftY { ScrollItems = [lower] }];
        Scenes.Active.Add(new SceneObject("rows") { item, lower, rows[0], rows[1] });
        foreach (var row in rows)
        {
            row.ShiftYBottom = 320;
            row.Refresh();
        }
        // No frame runs before this check, so setting the strip and calling Refresh must be
        // enough. The scale is the free share of the height, (1280 - 320) / 1280 = 0.75.
        Assert.Equal((new(0, 120, 0), new Vector3(0, 60, 0)), (item.LocalPosition, lower.LocalPosition));
        Assert.Equal(new(0.75f, 0.75f, 1), item.LocalScale);
    }

    /// <summary>
    /// The ratio rises in steps, not in proportion, and a limit still belongs to the lower step:
    /// 160 gives 0.75 but 161 gives 1, and 640 gives 3 but 641 gives 4. The values 0 and 120 give
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1), InlineData(120, 1), InlineData(160, 0.75), InlineData(161, 1)]
    [InlineData(320, 1.5), InlineData(640, 3), InlineData(641, 4)]
    public void The_device_pixel_ratio_follows_from_the_dots_per_inch_of_the_screen(float dpi, double ratio) =>
        Assert.Equal(ratio, ScreenSizeHelper.GetDevicePixelRatio(dpi));
}
