using System.Numerics;

namespace Tests;

public class RectangleTests : GameTest
{
    /// <summary>An object on a canvas, under a parent that is twice as large and lies 100 to the right.</summary>
    static SceneObject Place(Rect rect, float parentAngle = 0)
    {
        var place = new SceneObject("place", rect);
        var parent = new SceneObject("parent", Rect.Centre(200, 100, 100, 0)) { place };
        (parent.LocalScale, parent.LocalAngles) = (new(2), new(0, 0, parentAngle));
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), parent });
        return place;
    }

    [Fact]
    public void A_snapshot_puts_a_place_back_into_any_parent()
    {
        var place = Place(Rect.Centre(10, 20, 3, 4));
        (place.LocalAngles, place.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = TransformSnapshot.FromTransform(place);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(place));

        var other = Place(Rect.Drawn(0, 0, 50, 50), parentAngle: 90);
        snapshot.ApplyTo(other);
        Assert.Equal(snapshot, TransformSnapshot.FromTransform(other));
        Assert.Equal(new(50), other.Size);
    }

    [Fact]
    public void A_snapshot_of_a_rectangle_keeps_its_turn_in_the_world()
    {
        var place = Place(Rect.At(Corner.TopRight, -10, -20, 30, 40), parentAngle: 90);
        (place.LocalAngles, place.LocalScale) = (new(0, 0, 30), new(3));
        var snapshot = UiRectSnapshot.FromUiRect(place);
        Assert.NotEqual(snapshot, snapshot with { Rect = place.Rect with { Pivot = new(1, 0.9f) } });

        var other = Place(Rect.Fill(), parentAngle: 45);
        snapshot.ApplyTo(other);
        Assert.Equal((place.Rect, place.LocalScale), (other.Rect, other.LocalScale));
        Assert.Equal(75, other.LocalAngles.Z, 0.01f);
    }

    [Fact]
    public void An_element_can_be_laid_on_another_one_elsewhere()
    {
        var (from, to) = (Place(new(Corner.Left, Corner.Left, Corner.Left, new(10, 20), new(30, 40))), Place(Rect.Centre(5, 5)));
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
        var place = Place(new(Corner.Centre, Corner.Centre, Corner.BottomLeft, new(10, 20), new(30, 40)));
        Assert.Equal(new Area(480, 680, 540, 760), place.GetScreenRect());
        Assert.Equal(Area.At(480, 1280 - 760, 60, 80), place.ToScreenSpaceRect());
        Assert.Equal(new(490, 530), place.PointLocalToScreenSpace(new(5, 5)));
        Assert.Equal(new(150, 80, 100), place.PointRelativeLocalToWorldSpace(new(0.5f, 0.5f, 0)));
        Assert.Equal(new(120, 40, 0), place.GetCanvasPosition());
        Assert.Equal(new(540, 700), place.GetScreenRect().Clamp(new(600, 700)));
        place.LocalScale = new(1, -1, 1);
        Assert.Equal(new Area(480, 600, 540, 680), place.GetScreenRect());
        place.GetComponentInParent<Canvas>()!.WorldCamera = new() { Place = new(100, 0) };
        Assert.Equal(new Area(380, 600, 440, 680), place.GetScreenRect());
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
        var place = new SceneObject("place", Rect.Centre(30, 40));
        place.SetAnchor(preset, 5, -6);
        Assert.Equal(new(new(left, bottom), new(right, top), new(0.5f), new(5, -6), new(30, 40)), place.Rect);
    }

    [Fact]
    public void A_new_pivot_leaves_a_rectangle_where_it_is()
    {
        SceneObject small = Place(Rect.Centre(100, 50)), wide = Place(Rect.Fill(10));
        wide.LocalScale = new(0.5f);
        foreach (var place in (SceneObject[])[small, wide])
        {
            var before = place.GetScreenRect();
            place.SetPivot(Vector2.Zero);
            Assert.Equal(before, place.GetScreenRect());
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
