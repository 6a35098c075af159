/*
 * Checks, inside the running game, where the tutorial spotlight lies and how large its hole is.
 * The tests put plain rectangles on the main canvas, play steps that point at them through Find,
 * let frames pass and then read the hole back from the properties of the spotlight's material.
 * Shape turns these properties into a centre, half extents and a corner radius, which the tests
 * compare with a small tolerance. The spotlight must already exist when Hole or Shape is read.
 */
using System.Numerics;

namespace Tests;

public class TutorialSpotlightTests : TutorialTest
{
    static Material Hole => Tutorial.Object.GetInChildren<TutorialSpotlightController>()!.Object.Child(0).Get<Image>()!.Material!;

    /// <summary>
    /// The elongation is the half extent without the corner, so the radius is added on both axes:
    /// half extents of 100 and 50 with a radius of 20 come from elongations of 80 and 30.
    /// </summary>
    static (Vector2 Middle, Vector2 Half, float Corner) Shape
    {
        get
        {
            var (middle, radius) = (new Vector2(Hole["_CenterX"], Hole["_CenterY"]), Hole["_Radius"]);
            return (middle, new Vector2(Hole["_ElongationX"], Hole["_ElongationY"]) + new Vector2(radius), radius);
        }
    }

    static SceneObject AddObject(float x, float y, float width, float height)
    {
        var thing = new SceneObject("thing", Rect.Centre(width, height, x, y));
        Mode.MainCanvas.Object.Add(thing);
        return thing;
    }

    static UnitorTutorialStep CreateSpotlightStep(float corner, params SceneObject[] things) => new()
    {
        StepType = TutorialStepType.WaitUntil,
        OverlayType = TutorialOverlayType.Spotlight,
        SpotlightMaxCornerRadius = corner,
        AdditionalSpotlightTargets = [.. things.Select(thing => new Find(() => thing))],
    };

    /// <summary>
    /// Both rows light a target of 200 by 100. Without a corner radius the circle has to enclose
    /// the target's corners, so its radius is the square root of 100² + 50², about 111.8.
    /// </summary>
    [Theory]
    [InlineData(0, 111.8f, 111.8f, 111.8f)]
    [InlineData(20, 100, 50, 20)]
    public void The_tutorial_spotlight_is_a_rectangle_with_round_corners_if_a_corner_radius_is_set_and_otherwise_a_circle(
        float corner, float halfWidth, float halfHeight, float radius)
    {
        Start();
        Play(CreateSpotlightStep(corner, AddObject(30, -40, 200, 100)));
        Frame();
        AssertNear(new(30, -40), Shape.Middle);
        AssertNear(new(halfWidth, halfHeight), Shape.Half);
        Assert.Equal(radius, Shape.Corner, 0.1f);
    }

    [Fact]
    public void A_tutorial_that_waits_for_the_player_allocates_no_memory()
    {
        Start();
        // The drag needs a best unit and a second one of the same level, or its two references
        // would find no slots.
        for (int i = 0; i < 2; i++) Mode.SlotContentManager.AddUnitToSlot(1, Slots[i]);
        var thing = AddObject(0, 0, 100, 100);
        Play(new UnitorTutorialStep
        {
            StepType = TutorialStepType.Drag,
            OverlayType = TutorialOverlayType.Spotlight,
            DragFrom = new HighestLevelSlot(),
            DragTo = new HighestLevelCompatibleSlot(),
            AdditionalSpotlightTargets = [new Find(() => thing)],
        });
        // What the start of the tutorial allocates must not be counted, so five seconds pass
        // before the measurement.
        Advance(5);
        Assert.Equal(0, Garbage.Of(50, _ => Frame()));
        // Without an active tutorial the zero above would prove nothing.
        Assert.True(Tutorials.IsTutorialActive);
    }

    [Fact]
    public void The_tutorial_spotlight_follows_its_targets_when_they_grow_or_move()
    {
        Start();
        var (left, right) = (AddObject(-100, 0, 100, 100), AddObject(100, 0, 100, 100));
        left.LocalScale = right.LocalScale = default; // as in a window that has only begun to open
        Play(CreateSpotlightStep(1, left, right), CreateSpotlightStep(1, left));
        Frame(2);
        Assert.Equal(0, Hole["_Focus"]);
        left.LocalScale = right.LocalScale = Vector3.One;
        Frame(2);
        Assert.True(Hole["_Focus"] > 0);
        // Together the targets reach from -150 to 150. Once the right one is moved to 200, they
        // reach from -150 to 250, which makes the half width 200.
        AssertNear(new(150, 50), Shape.Half);
        right.LocalPosition = new(200, 0, 0);
        Frame();
        AssertNear(new(200, 50), Shape.Half);
        Tutorial.FinishStep();
        Advance(1);
        AssertNear(new(-100, 0), Shape.Middle);
    }

    [Fact]
    public void The_spotlight_moves_to_a_new_target_and_stays_there_if_the_target_is_destroyed()
    {
        Start();
        Play(CreateSpotlightStep(1, AddObject(-100, 0, 100, 100)));
        Advance(1);
        var light = Tutorial.TutorialSpotlight;
        Tutorial.Enabled = false;
        var target = AddObject(100, 0, 100, 100);
        // The tutorial is disabled here, so the new target comes from this call and not from the
        // step.
        light.FocusAt([target]);
        Advance(1);
        AssertNear(new(100, 0), Shape.Middle);
        target.Destroy();
        Frame();
        AssertNear(new(100, 0), Shape.Middle);
    }

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"{actual}");
}
