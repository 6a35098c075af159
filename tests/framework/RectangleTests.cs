/*
 * Checks how rectangles, anchors, pivots, parents and the camera together decide where a scene
 * object lies, and how its placement is carried over to another object. CreateObject puts a
 * canvas, a parent and the object into the active scene, and many expected numbers follow from
 * that parent's offset of 100 and scale of 2. The last test destroys and moves children, where the
 * order of calls matters because one way of destroying takes effect only at the end of the frame.
 */
using System.Numerics;

namespace Tests;

public class RectangleTests : GameTest
{
    /// <summary>Creates an object on a canvas. Its parent is scaled by 2 and lies 100 units to the right of the canvas's centre.</summary>
    static SceneObject CreateObject(Rect rect, float parentAngle = 0)
    {
        var sceneObject = new SceneObject("place", rect);
        var parent = new SceneObject("parent", Rect.Centre(200, 100, 100, 0)) { sceneObject };
        (parent.LocalScale, parent.LocalAngles) = (new(2), new(0, 0, parentAngle));
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), parent });
        return sceneObject;
    }

    [Fact]
    public void A_transform_snapshot_gives_another_object_the_same_position_rotation_and_scale_within_its_parent()
    {
        var sceneObject = CreateObject(Rect.Centre(10, 20, 3, 4));
        (sceneObject.LocalAngles, sceneObject.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = TransformSnapshot.FromTransform(sceneObject);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(sceneObject));

        // This parent is turned by 90 degrees, so equal snapshots show that the values are
        // relative to the parent. The size stays 50, because applying the snapshot does not change
        // it.
        var other = CreateObject(Rect.FromTopLeft(0, 0, 50, 50), parentAngle: 90);
        snapshot.ApplyTo(other);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(other));
        Assert.Equal(new(50), other.Size);
    }

    [Fact]
    public void A_rectangle_snapshot_restores_the_rotation_in_the_world_even_under_another_parent()
    {
        var sceneObject = CreateObject(Rect.At(Anchor.TopRight, -10, -20, 30, 40), parentAngle: 90);
        (sceneObject.LocalAngles, sceneObject.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = UiRectSnapshot.FromUiRect(sceneObject);
        Assert.NotEqual(snapshot, snapshot with { Rect = sceneObject.Rect with { Pivot = new(1, 0.9f) } });

        var other = CreateObject(Rect.Fill(), parentAngle: 45);
        snapshot.ApplyTo(other);
        Assert.Equal((sceneObject.Rect, sceneObject.LocalScale), (other.Rect, other.LocalScale));
        // The angle in the world is 90 + 30 = 120 degrees, which leaves 75 under a parent turned
        // by 45. The rectangle and the scale are taken over as local values instead.
        Assert.Equal(75, other.LocalAngles.Z, 0.01f);
    }

    [Fact]
    public void A_UI_element_can_be_moved_to_the_same_screen_position_as_an_element_with_another_parent()
    {
        var (from, to) = (CreateObject(new(Anchor.Left, Anchor.Left, Anchor.Left, new(10, 20), new(30, 40))), CreateObject(Rect.Centre(5, 5)));
        // Gives the two parents different scales, 2 and 1, so the conversion has to take them into
        // account.
        to.Parent!.LocalScale = new(1);
        to.AnchoredPosition = new(from.SwitchToUiRect(to), 0);
        Assert.Equal(from.Position, to.Position);
        to.AnchoredPosition = new(from.SwitchToUiRect(to, centerX: true), 0);
        // The pivot of the source lies on its left edge, so its centre is half of its unscaled
        // width of 30 further right.
        Assert.Equal(from.Position.X + 15, to.Position.X);
        to.CopyFrom(from);
        Assert.Equal((from.AnchorMin, from.SizeDelta, from.AnchoredPosition), (to.AnchorMin, to.SizeDelta, to.AnchoredPosition));
    }

    [Fact]
    public void The_screen_area_of_an_object_follows_from_its_rectangle_and_its_scale_and_the_camera()
    {
        var sceneObject = CreateObject(new(Anchor.Centre, Anchor.Centre, Anchor.BottomLeft, new(10, 20), new(30, 40)));
        // The left edge is 360 + 100 + 2 * 10 = 480 and the lower edge 640 + 2 * 20 = 680, where
        // (360, 640) is the middle of the screen. The size of 30 by 40 doubles to 60 by 80.
        Assert.Equal(new Area(480, 680, 540, 760), sceneObject.GetScreenRect());
        // Here y is counted from the top of a screen 1280 high, so the upper edge at 760 becomes
        // 520.
        Assert.Equal(Area.At(480, 1280 - 760, 60, 80), sceneObject.ToScreenSpaceRect());
        Assert.Equal(new(490, 530), sceneObject.PointLocalToScreenSpace(new(5, 5)));
        Assert.Equal(new(150, 80, 100), sceneObject.PointRelativeLocalToWorldSpace(new(0.5f, 0.5f, 0)));
        Assert.Equal(new(120, 40, 0), sceneObject.GetCanvasPosition());
        Assert.Equal(new(540, 700), sceneObject.GetScreenRect().Clamp(new(600, 700)));
        sceneObject.LocalScale = new(1, -1, 1);
        // The negative scale mirrors the object at its pivot, y = 680. The area still has its
        // smaller y first.
        Assert.Equal(new Area(480, 600, 540, 680), sceneObject.GetScreenRect());
        sceneObject.GetComponentInParent<Canvas>()!.WorldCamera = new() { Position = new(100, 0) };
        // A camera 100 further right makes everything appear 100 further left.
        Assert.Equal(new Area(380, 600, 440, 680), sceneObject.GetScreenRect());
    }

    [Theory]
    [InlineData(AnchorPresets.BottonCenter, 0.5f, 0, 0.5f, 0)]
    [InlineData(AnchorPresets.BottomStretch, 0, 0, 1, 0)]
    [InlineData(AnchorPresets.VertStretchRight, 1, 0, 1, 1)]
    [InlineData(AnchorPresets.HorStretchTop, 0, 1, 1, 1)]
    [InlineData(AnchorPresets.StretchAll, 0, 0, 1, 1)]
    [InlineData((AnchorPresets)17, 0.5f, 0.5f, 0.5f, 0.5f)]
    public void An_anchor_preset_sets_the_anchors_of_a_rectangle_and_keeps_its_size(AnchorPresets preset, float left, float bottom, float right, float top)
    {
        var sceneObject = new SceneObject("place", Rect.Centre(30, 40));
        sceneObject.SetAnchor(preset, 5, -6);
        // The offset (5, -6) is applied for each preset, also for the value 17, which is expected
        // to give anchors in the centre.
        Assert.Equal(new(new(left, bottom), new(right, top), new(0.5f), new(5, -6), new(30, 40)), sceneObject.Rect);
    }

    [Fact]
    public void Changing_the_pivot_does_not_move_a_rectangle()
    {
        SceneObject small = CreateObject(Rect.Centre(100, 50)), wide = CreateObject(Rect.Fill(10));
        // With this scale the test fails if the position is corrected by the unscaled shift of the
        // pivot.
        wide.LocalScale = new(0.5f);
        foreach (var sceneObject in (SceneObject[])[small, wide])
        {
            var before = sceneObject.GetScreenRect();
            sceneObject.SetPivot(Vector2.Zero);
            Assert.Equal(before, sceneObject.GetScreenRect());
        }
        // The pivot moved from the centre to the lower left corner, which is half of 100 by 50
        // away.
        Assert.Equal(new(-50, -25, 0), small.LocalPosition);
    }

    [Fact]
    public void DestroyChildren_keeps_the_excluded_children_which_can_then_move_to_another_parent()
    {
        SceneObject parent = new("parent"), other = new("other");
        var children = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}")).ToArray();
        foreach (var child in children) parent.Add(child);
        Scenes.Active.Add(parent);
        Scenes.Active.Add(other);

        parent.DestroyChildrenImmediate(children[1], children[2]);
        Assert.Equal(children[1..3], parent.GetChildren());
        // Child 1 still counts until the frame ends, whereas children 0 and 3 were gone at once.
        parent.DestroyChildren(children[2]);
        Assert.Equal(2, parent.ChildCount);
        parent.ReParentChildren(other, keepPlacement: false); // moves only child 2, because child 1 is destroyed at the end of this frame
        Assert.Equal([children[2]], other.GetChildren());
        Frame();
        Assert.Equal(0, parent.ChildCount);
        Assert.Equal("/other/2", children[2].GetFullPath());
    }
}
