/*
 * Tests the components that change a camera or choose which one draws a canvas: the cutout, the
 * global override and the layer and position helpers of a view. The tests build small scenes, run
 * a frame where the components need one, and then undo the change by a restore, a disable or a
 * hide. The state from before must come back, not just the effect disappear.
 */
using System.Numerics;

namespace Tests;

public class CameraTests : GameTest
{
    [Theory]
    [InlineData(0, 1, 0, 1, 3)]
    [InlineData(0.7f, 1, 0, 0.3f, 1.25f)]
    [InlineData(0, 0.7f, 0.3f, 1, 3.75f)]
    public void If_a_camera_draws_a_fraction_of_its_view_into_an_equal_fraction_of_the_screen_the_picture_is_not_scaled(
        float screenLeft, float screenRight, float viewLeft, float viewRight, float cameraX)
    {
        // The view is 5 wide around x = 3, so it spans 0.5 to 5.5. Its part from 0 to 0.3 spans
        // 0.5 to 2, which puts the camera at 1.25 with a width of 1.5.
        var camera = new Camera { Position = new(3, 4), Size = new(5, 10) };
        var cutout = new CameraCutout
        {
            Camera = camera,
            AutoUpdate = true,
            ViewportCutoutRect = new(screenLeft, 0, screenRight, 1),
            CameraCutoutRect = new(viewLeft, 0, viewRight, 1),
        };
        Scenes.Active.Add(new SceneObject("camera") { cutout });
        Frame();
        Assert.Equal((cameraX, 4), (camera.Position.X, camera.Position.Y), Near);
        Assert.Equal((5 * (viewRight - viewLeft), 10), (camera.Size!.Value.X, camera.Size.Value.Y), Near);
        cutout.RestoreSettingsSnapshot();
        Assert.Equal((new(3, 4), new Vector2(5, 10), new(0, 0, 1, 1)), (camera.Position, camera.Size.Value, camera.Viewport));

        // Adds up both differences, because the fractions leave small rounding errors that an
        // exact comparison would reject.
        static bool Near((float X, float Y) a, (float X, float Y) b) => MathF.Abs(a.X - b.X) + MathF.Abs(a.Y - b.Y) < 0.001f;
    }

    [Fact]
    public void The_last_enabled_override_camera_draws_the_canvas_until_that_camera_is_disabled()
    {
        Camera first = new(), second = new();
        var canvas = new Canvas();
        GlobalCameraOverride one = new() { TargetCamera = first, Enabled = false }, two = new() { TargetCamera = second, Enabled = false };
        Scenes.Active.Add(new SceneObject("cameras") { new GlobalCamera(), one, two });
        Scenes.Active.Add(new SceneObject("canvas") { canvas, new GlobalCameraLinkToCanvas() });
        Frame();
        Assert.Same(Camera.Main, canvas.WorldCamera);
        one.Enabled = true;
        two.Enabled = true;
        one.Enabled = false;
        // Disabling the override that is not in charge must change nothing, and the main camera
        // stays disabled while an override draws.
        Assert.Equal((second, false), (canvas.WorldCamera, Camera.Main.Enabled));
        two.Enabled = false;
        Assert.Equal((Camera.Main, true), (canvas.WorldCamera, Camera.Main.Enabled));
    }

    [Fact]
    public void Showing_a_UI_view_adds_its_layers_to_the_main_camera_and_registers_its_position_converter_and_hiding_undoes_both()
    {
        Camera.Main.Layers = 1;
        var screen = new ParentViewBehaviour();
        Scenes.Active.Add(new SceneObject("cameras") { new GlobalCamera() });
        Scenes.Active.Add(new SceneObject("screen") { new Canvas(), screen, new GlobalCameraLayerBehaviour { Mask = 6 }, new TopUIPositionTranslator() });
        screen.OnShowView();
        // Layers are bits: 1 combined with the mask 6 gives 7, and hiding must leave 1.
        Assert.Equal(7, Camera.Main.Layers);
        Assert.Equal(new(360, 640, 5), AGame.Service<TopUIPositionTranslator>()!.WorldToScreen(new(0, 0, 5)));
        screen.OnHideView();
        Assert.Equal((1, null), (Camera.Main.Layers, AGame.Service<TopUIPositionTranslator>()));
    }
}
