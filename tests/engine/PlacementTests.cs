/*
 * Checks that the size, position, angles and scale of a child are right as soon as its parent is
 * resized or exchanged, without a frame in between.
 */
using System.Numerics;

namespace Tests;

public class PlacementTests : GameTest
{
    [Fact]
    public void A_child_that_fills_its_parent_is_resized_together_with_the_parent()
    {
        var parent = new SceneObject("parent", Rect.Centre(200, 100, 10, 20));
        var child = new SceneObject("child", Rect.Fill(10, 20, 30, 40));
        parent.Add(child);
        Scenes.Active.Add(parent);
        // The margins are taken off the parent's size: 200 - 10 - 30 = 160 and 100 - 20 - 40 = 40.
        Assert.Equal(new Vector2(160, 40), child.Size);
        Assert.Equal(new Vector3(0, 30, 0), child.Position);

        // Cleared first, so that the check below proves that resizing the parent sets it again.
        child.Moved = false;
        parent.SizeDelta = new(400, 100);
        Assert.True(child.Moved);
        Assert.Equal(new Vector2(360, 40), child.Size);
        Assert.Equal(new Vector2(-30, -20), child.OffsetMax);
    }

    [Fact]
    public void SetParent_keeps_the_screen_position_of_an_object_if_keepPlacement_is_true_and_otherwise_its_local_values()
    {
        var (a, b) = (new SceneObject("a", Rect.Centre(0, 0, 100, 0)), new SceneObject("b", Rect.Centre(0, 0, 0, 50)));
        b.LocalScale = new(2, 2, 1);
        b.LocalAngles = new(0, 0, 90);
        var child = new SceneObject("child", Rect.Centre(0, 0, 5, 6));
        a.Add(child);
        Scenes.Active.Add(a);
        Scenes.Active.Add(b);

        child.SetParent(b, keepPlacement: true);
        // The child stays at x = 100 + 5. The angle 270 and the scale 0.5 cancel the 90 degrees
        // and the scale 2 of b.
        Assert.Equal(new Vector3(105, 6, 0), Round(child.Position));
        Assert.Equal(new Vector3(0, 0, 270), Round(child.LocalAngles));
        Assert.Equal(new Vector3(0.5f, 0.5f, 1), Round(child.LocalScale));

        child.SetParent(a);
        Assert.Equal(0.5f, child.LocalScale.X, 4);
    }

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
}
