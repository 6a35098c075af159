using System.Numerics;

namespace Tests;

public class RectangleTests : GameTest
{
    /// <summary>An object on a canvas, under a parent that is twice as large and lies 100 to the right.</summary>
    static SceneObject Place(Rect rect, float parentAngle = 0)
    {
        var sceneObject = new SceneObject("place", rect);
        var parent = new SceneObject("parent", Rect.Centre(200, 100, 100, 0)) { sceneObject };
        (parent.LocalScale, parent.LocalAngles) = (new(2), new(0, 0, parentAngle));
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), parent });
        return sceneObject;
    }

    [Fact]
    public void A_snapshot_puts_a_place_back_into_any_parent()
    {
        var sceneObject = Place(Rect.Centre(10, 20, 3, 4));
        (sceneObject.LocalAngles, sceneObject.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = TransformSnapshot.FromTransform(sceneObject);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(sceneObject));

        var other = Place(Rect.FromTopLeft(0, 0, 50, 50), parentAngle: 90);
        snapshot.ApplyTo(other);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(other));
        Assert.Equal(new(50), other.Size);
    }

    [Fact]
    public void A_snapshot_of_a_rectangle_keeps_its_turn_in_the_world()
    {
        var sceneObject = Place(Rect.At(Anchor.TopRight, -10, -20, 30, 40), parentAngle: 90);
        (sceneObject.LocalAngles, sceneObject.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = UiRectSnapshot.FromUiRect(sceneObject);
        Assert.NotEqual(snapshot, snapshot with { Rect = sceneObject.Rect with { Pivot = new(1, 0.9f) } });

        var other = Place(Rect.Fill(), parentAngle: 45);
        snapshot.ApplyTo(other);
        Assert.Equal((sceneObject.Rect, sceneObject.LocalScale), (other.Rect, other.LocalScale));
        Assert.Equal(75, other.LocalAngles.Z, 0.01f);
    }

    [Fact]
    public void An_element_can_be_laid_on_another_one_elsewhere()
    {
        var (from, to) = (Place(new(Anchor.Left, Anchor.Left, Anchor.Left, new(10, 20), new(30, 40))), Place(Rect.Centre(5, 5)));
        to.Parent!.LocalScale = new(1);
        to.AnchoredPosition = new(from.SwitchToUiRect(to), 0);
        Assert.Equal(from.Position, to.Position);
        to.AnchoredPosition = new(from.SwitchToUiRect(to, centerX: true), 0);
        Assert.Equal(from.Position.X + 15, to.Position.X);
        to.CopyFrom(from);
        Assert.Equal((from.AnchorMin, from.SizeDelta, from.AnchoredPosition), (to.AnchorMin, to.SizeDelta, to.AnchoredPosition));
    }

    [Fact]
    public void A_rectangle_is_found_on_the_screen()
    {
        var sceneObject = Place(new(Anchor.Centre, Anchor.Centre, Anchor.BottomLeft, new(10, 20), new(30, 40)));
        Assert.Equal(new Area(480, 680, 540, 760), sceneObject.GetScreenRect());
        Assert.Equal(Area.At(480, 1280 - 760, 60, 80), sceneObject.ToScreenSpaceRect());
        Assert.Equal(new(490, 530), sceneObject.PointLocalToScreenSpace(new(5, 5)));
        Assert.Equal(new(150, 80, 100), sceneObject.PointRelativeLocalToWorldSpace(new(0.5f, 0.5f, 0)));
        Assert.Equal(new(120, 40, 0), sceneObject.GetCanvasPosition());
        Assert.Equal(new(540, 700), sceneObject.GetScreenRect().Clamp(new(600, 700)));
        sceneObject.LocalScale = new(1, -1, 1);
        Assert.Equal(new Area(480, 600, 540, 680), sceneObject.GetScreenRect());
        sceneObject.GetComponentInParent<Canvas>()!.WorldCamera = new() { Position = new(100, 0) };
        Assert.Equal(new Area(380, 600, 440, 680), sceneObject.GetScreenRect());
    }

    [Theory]
    [InlineData(AnchorPresets.BottonCenter, 0.5f, 0, 0.5f, 0)]
    [InlineData(AnchorPresets.BottomStretch, 0, 0, 1, 0)]
    [InlineData(AnchorPresets.VertStretchRight, 1, 0, 1, 1)]
    [InlineData(AnchorPresets.HorStretchTop, 0, 1, 1, 1)]
    [InlineData(AnchorPresets.StretchAll, 0, 0, 1, 1)]
    [InlineData((AnchorPresets)17, 0.5f, 0.5f, 0.5f, 0.5f)]
    public void Presets_hang_a_rectangle_up(AnchorPresets preset, float left, float bottom, float right, float top)
    {
        var sceneObject = new SceneObject("place", Rect.Centre(30, 40));
        sceneObject.SetAnchor(preset, 5, -6);
        Assert.Equal(new(new(left, bottom), new(right, top), new(0.5f), new(5, -6), new(30, 40)), sceneObject.Rect);
    }

    [Fact]
    public void A_new_pivot_leaves_a_rectangle_where_it_is()
    {
        SceneObject small = Place(Rect.Centre(100, 50)), wide = Place(Rect.Fill(10));
        wide.LocalScale = new(0.5f);
        foreach (var sceneObject in (SceneObject[])[small, wide])
        {
            var before = sceneObject.GetScreenRect();
            sceneObject.SetPivot(Vector2.Zero);
            Assert.Equal(before, sceneObject.GetScreenRect());
        }
        Assert.Equal(new(-50, -25, 0), small.LocalPosition);
    }

    [Fact]
    public void Children_go_or_move_but_for_the_excluded()
    {
        SceneObject parent = new("parent"), other = new("other");
        var children = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}")).ToArray();
        foreach (var child in children) parent.Add(child);
        Scenes.Active.Add(parent);
        Scenes.Active.Add(other);

        parent.DestroyChildrenImmediate(children[1], children[2]);
        Assert.Equal(children[1..3], parent.GetChildren());
        parent.DestroyChildren(children[2]);
        Assert.Equal(2, parent.ChildCount);
        parent.ReParentChildren(other, keepPlacement: false); // what is about to end stays
        Assert.Equal([children[2]], other.GetChildren());
        Frame();
        Assert.Equal(0, parent.ChildCount);
        Assert.Equal("/other/2", children[2].GetFullPath());
    }
}
