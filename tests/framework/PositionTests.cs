/*
 * Checks the translators between screen, viewport and world positions, their registration as
 * services, and the component that keeps one object at the position of another. AddToScene places
 * a translator beside a canvas in the active scene, which gives it a camera to convert with. The
 * expected numbers follow from a screen of 720 by 1280 whose centre is the world's origin.
 * Services are looked up by type, so the order of registering and unregistering decides who is
 * found.
 */
using System.Numerics;

namespace Tests;

public class PositionTests : GameTest
{
    sealed class Layer : ACanvasPositionTranslator;

    static T AddToScene<T>(T translator) where T : Component
    {
        Scenes.Active.Add(new SceneObject("layer") { new Canvas(), translator });
        return translator;
    }

    [Fact]
    public void Screen_positions_are_converted_to_positions_on_the_canvas_plane_unless_ClampToPlane_is_off()
    {
        var layer = AddToScene(new Layer());
        // 0 - 720 / 2 = -360 and 1280 - 1280 / 2 = 640. The depth 7 is replaced by 100, the plane
        // of the canvas; with ClampToPlane off, the 7 is kept.
        Assert.Equal(new(-360, 640, 100), layer.ScreenToWorld(new(0, 1280, 7)));
        Assert.Equal(new(180, 0, 100), layer.ViewportToWorld(new(0.75f, 0.5f, 7)));
        layer.ClampToPlane = false;
        Assert.Equal(new(-360, 640, 7), layer.ScreenToWorld(new(0, 1280, 7)));
        Assert.Equal(new(0.75f, 0.5f, 7), layer.WorldToViewport(new(180, 0, 7)));
    }

    [Fact]
    public void Converting_a_position_between_the_world_and_the_screen_returns_zero_if_the_canvas_has_no_camera()
    {
        // This canvas sits on an object that is never added to the scene, so it finds no camera.
        var layer = AddToScene(new Layer { Canvas = new SceneObject("kept back").Add(new Canvas()) });
        Vector3 point = new(1, 2, 3);
        Assert.All(
            [layer.WorldToViewport(point), layer.ViewportToWorld(point), layer.WorldToScreen(point), layer.ScreenToWorld(point)],
            answer => Assert.Equal(Vector3.Zero, answer));
    }

    [Fact]
    public void A_screen_position_converter_can_register_as_a_service_and_never_unregisters_another_converter()
    {
        var first = AddToScene(new Layer());
        Assert.Null(AGame.Service<Layer>());
        first.RegisterAsService = true;
        Assert.Same(first, AGame.Service<Layer>());

        var second = AddToScene(new Layer { RegisterAsService = true });
        // By now the second converter holds the service. Switching off the first must not remove
        // it, so a converter may clear the entry only while the entry is its own.
        first.RegisterAsService = false;
        Assert.Same(second, AGame.Service<Layer>());
        second.RegisterAsService = false;
        Assert.Null(AGame.Service<Layer>());

        // This translator registers without setting the flag, and the entry is gone once its
        // destruction has been carried out in a frame.
        var camera = AddToScene(new CameraPositionTranslator());
        Assert.Same(camera, AGame.Service<CameraPositionTranslator>());
        camera.Destroy();
        Frame();
        Assert.Null(AGame.Service<CameraPositionTranslator>());
    }

    [Fact]
    public void ScreenPositionTranslator_measures_screen_positions_from_the_centre_of_its_rectangle()
    {
        // The rectangle is 200 by 100 around (30, 40). Results are relative to its centre, so that
        // position does not enter: the left top corner is (-100, 50), and x = 100 maps to 100 /
        // 200 + 0.5 = 1.
        Scenes.Active.Add(new SceneObject("map", Rect.Centre(200, 100, 30, 40)) { new ScreenPositionTranslator() });
        var map = AGame.Service<IScreenPositionTranslator>()!;
        Assert.Equal(new(0, 0, 3), map.ViewportToScreen(new(0.5f, 0.5f, 3)));
        Assert.Equal(new(-100, 50, 3), map.ViewportToScreen(new(0, 1, 3)));
        Assert.Equal(new(1, 0.75f, 3), map.ScreenToViewport(new(100, 25, 3)));
    }

    [Fact]
    public void An_object_follows_its_target_only_when_the_target_has_moved()
    {
        var target = new SceneObject("target", Rect.Centre(0, 0, 50, 60));
        var follower = new SceneObject("follower", Rect.Centre(0, 0, 1, 2)) { new SyncObjectPosition { TargetTransform = target } };
        var room = new SceneObject("room", Rect.Centre(0, 0, 100, 0)) { target };
        Scenes.Active.Add(room);
        Scenes.Active.Add(follower);
        // Building the scene has marked the target as moved. With the mark cleared, the frame
        // leaves the follower at its own (1, 2).
        target.Moved = false;
        Frame();
        Assert.Equal(new(1, 2, 0), follower.Position);

        // Only the parent moves, yet the target counts as moved and its world position becomes 200
        // + 50 = 250.
        room.LocalPosition = new(200, 0, 0);
        Frame();
        Assert.Equal(new(250, 60, 0), follower.Position);
        target.Moved = false;
        follower.Position = default;
        Frame();
        Assert.Equal(default, follower.Position);
        // SyncNow copies the position without asking whether the target has moved.
        follower.Get<SyncObjectPosition>()!.SyncNow();
        Assert.Equal(new(250, 60, 0), follower.Position);
    }
}
