/*
 * Checks that EnsureNonZeroScale makes an object below collapsed parents measurable for a while
 * and hands back actions that undo its changes.
 */
using System.Numerics;

namespace Tests;

public class SqueezedPlaceTests : GameTest
{
    [Fact]
    public void An_object_can_be_measured_although_a_parent_has_the_scale_0_and_all_scales_are_restored_afterwards()
    {
        var sceneObject = new SceneObject("place");
        var panel = new SceneObject("panel") { LocalScale = new(0.5f) };
        var growing = new SceneObject("growing") { new SlideInScale() };
        growing.LocalScale = new(0.1f);
        var window = new SceneObject("window") { LocalScale = new(0, 1, 1) };
        Scenes.Active.Add(window);
        window.Add(growing);
        growing.Add(panel);
        panel.Add(sceneObject);
        Assert.True(sceneObject.EnsureNonZeroScale(out var restore));
        // The zero scale of window and the 0.1 of growing, which has a SlideInScale, both count as
        // 1 here, while panel keeps its own scale: 1 * 1 * 0.5.
        Assert.Equal(new Vector3(0.5f), sceneObject.WorldScale);
        foreach (var restoreScale in restore) restoreScale();
        restore.Dispose();
        Assert.Equal((new Vector3(0, 1, 1), new Vector3(0.1f), new Vector3(0.5f)), (window.LocalScale, growing.LocalScale, panel.LocalScale));
    }
}
