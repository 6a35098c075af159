/*
 * Checks animators that move, turn, scale or fade objects, and the AnimationBasic player for
 * clips. Show puts components on a new object and adds it to the scene, and Seconds makes linear
 * time settings, so that expected values follow from the elapsed share of the duration. The tests
 * mostly advance in frames of a quarter of a second and read the object's transform or a captured
 * variable.
 */
using static Framework.TransformAction;

namespace Tests;

public class TransformAnimatorTests : GameTest
{
    /// <summary>
    /// Adds the components before the object enters the scene, so their settings are complete when
    /// the object becomes part of it.
    /// </summary>
    static SceneObject Show(params ReadOnlySpan<Component> parts)
    {
        var sceneObject = new SceneObject("thing", Rect.Centre(10, 10));
        foreach (var part in parts) sceneObject.Add(part);
        Scenes.Active.Add(sceneObject);
        return sceneObject;
    }

    /// <summary>
    /// Repeats forever unless told otherwise, given the default of -1 loops. Linear easing keeps
    /// the results exact: a quarter of the duration gives a quarter of the range.
    /// </summary>
    static TimeControler Seconds(float duration, int loops = -1, float firstDelay = 0) =>
        new() { Duration = duration, Loops = loops, FirstDelay = firstDelay, EaseFunction = EaseFunctions.Linear };

    [Fact]
    public void An_animated_movement_uses_its_own_time_settings_or_else_the_global_ones()
    {
        var thing = Show(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = Seconds(4),
            Rotation = new() { AngleRange = new(0, 360) },
            Scale = new() { ScaleRangeX = new(1, 2) },
            Position = new()
            {
                Shape = Shape.Position(new(0, 0), new(8, 8)),
                MoveMode = PositionSettings.MoveModes.X,
                TimeSettings = Seconds(1, firstDelay: 0.5f),
            },
        });
        // A position off the path, which makes it visible whether the animator writes to X or Y.
        thing.AnchoredPosition = new(5, 3, 0);
        Frame(1, 0.25f);
        // After 0.25 of 4 seconds, 1/16 is done: 360 / 16 = 22.5 degrees, and a scale of 1 + 1/16.
        // The movement is still in its own delay, so X keeps its 5 instead of jumping to the start
        // of the path.
        Assert.Equal((22.5f, 1.0625f, 1, 5), (thing.LocalAngles.Z, thing.LocalScale.X, thing.LocalScale.Y, thing.AnchoredPosition.X));
        Frame(2, 0.25f);
        // After 0.75 seconds, 3/16 is done: 67.5 degrees and a scale of 1.1875. Y stays 3 because
        // the move mode is X.
        Assert.Equal((67.5f, 1.1875f, 1, new(4, 3, 0)), (thing.LocalAngles.Z, thing.LocalScale.X, thing.LocalScale.Y, thing.AnchoredPosition));
    }

    [Fact]
    public void A_scale_animation_without_a_range_enlarges_its_object_by_a_quarter()
    {
        var thing = Show(new TransformAnimatorUltimate { GlobalTimeSettings = Seconds(1), Scale = new() });
        Frame(2, 0.25f);
        // Halfway through, half of the quarter has been added, on all three axes.
        Assert.Equal(new(1.125f), thing.LocalScale);
    }

    [Fact]
    public void Actions_for_the_same_animation_event_are_called_from_the_last_added_to_the_first()
    {
        var animator = new TransformAnimatorUltimate { GlobalTimeSettings = Seconds(1, loops: 1, firstDelay: 0.4f), Rotation = new() };
        // Registers actions for all events, so an event that fires unexpectedly would appear in
        // the log. The actions for Scale must stay silent because this animator has no scale
        // movement.
        foreach (var moment in Enum.GetValues<Events>())
        {
            animator.Actions.Add(new(moment, Targets.Rotation, () => Log.Add(moment + "1")));
            animator.Actions.Add(new(moment, Targets.Rotation, () => Log.Add(moment + "2")));
            animator.Actions.Add(new(moment, Targets.Scale, () => Log.Add("no such movement")));
        }
        Show(animator);
        // These 2.5 seconds cover the delay of 0.4 seconds and the single loop of one second, so
        // the end is reached as well.
        Frame(10, 0.25f);
        Assert.Equal("Enable2 Enable1 StartDelayFirstTime2 StartDelayFirstTime1 Start2 Start1 End2 End1", TakeLog());
        animator.Play();
        // The action runs inside Play itself, before another frame passes.
        Assert.Equal("OnPlay2 OnPlay1", TakeLog());
    }

    [Fact]
    public void A_TransformAnimatorUltimate_with_PlayMode_OnPlay_keeps_its_object_at_the_end_position_until_Play_is_called()
    {
        var animator = new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new() { PlayMode = TimeControler.PlayModes.OnPlay, EaseFunction = EaseFunctions.Linear, Loops = 1 },
            Position = new() { Shape = Shape.Position(new(0, 0), new(8, 0)) },
        };
        var thing = Show(animator);
        Frame(2, 0.25f);
        // The end of the path is 8, and the object is there although nothing has been played.
        Assert.Equal(8, thing.AnchoredPosition.X);
        animator.Play();
        Frame(1, 0.25f);
        // Play starts from the beginning of the path: a quarter of 8 is 2.
        Assert.Equal(2, thing.AnchoredPosition.X);
        animator.Stop();
        Frame(2, 0.25f);
        // Stop does not freeze the object at 2 but returns it to the end position.
        Assert.Equal(8, thing.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(TimeControler.PlayModes.FromBeginOnce)]
    [InlineData(TimeControler.PlayModes.RandomInTime)]
    public void ResetAllTimers_restarts_animations_whatever_their_play_mode_is(TimeControler.PlayModes mode)
    {
        var shown = new ColorBasicAnimator { GlobalTimeSettings = Seconds(1) };
        shown.GlobalTimeSettings.PlayMode = mode;
        var below = new SceneObject("below");
        Show(new Image(), shown).Add(below);
        Frame(2, 0.25f);
        // The call is made on a child, while the animator is on its parent, so the reset has to
        // reach upwards in the hierarchy.
        below.ResetAllTimers();
        Frame(1, 0.25f);
        // One frame after the reset, a quarter of the fade is done. Without it, FromBeginOnce
        // would be at 0.75 and RandomInTime at a value that depends on its random start.
        Assert.Equal(0.25f, shown.Get<Image>()!.Color.A);
    }

    [Theory]
    [InlineData(3, 4, 53.13f, 1)]
    [InlineData(-3, 4, 126.87f, -1)]
    [InlineData(-3, -4, 233.13f, -1)]
    [InlineData(-3, -4, 233.13f, 1, true)]
    public void An_object_that_turns_in_the_direction_of_its_movement_is_flipped_instead_of_upside_down(
        float x, float y, float angle, float scaleY, bool isInverse = false)
    {
        var thing = Show(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = Seconds(1),
            Position = new()
            {
                Shape = Shape.Position(new(0, 0), new(x, y)),
                RotationSetting = new() { MinimalDistance = 1.5f, FlipScaleY = true, InverseFlip = isInverse },
            },
        });
        Frame(1, 0.25f);
        // The path is 5 long, so 1.25 has been covered here. This is less than the minimal
        // distance of 1.5, and the object does not turn yet.
        Assert.Equal(0, thing.LocalAngles.Z);
        Frame(1, 0.25f);
        // At 2.5 the distance suffices. Movement to the left, such as 126.87 degrees for (-3, 4),
        // flips Y to -1, and InverseFlip leaves it at 1 for that side.
        Assert.Equal((angle, scaleY), (MathF.Round(thing.LocalAngles.Z, 2), thing.LocalScale.Y));
    }

    [Fact]
    public void An_animator_whose_target_was_destroyed_does_not_move_its_own_object()
    {
        var target = new SceneObject("target");
        Scenes.Active.Add(target);
        var thing = Show(new TransformAnimatorUltimate
        {
            Target = target,
            GlobalTimeSettings = Seconds(1),
            Position = new() { Shape = Shape.Position(new(0, 0), new(4, 0)) },
        });
        Frame(1, 0.25f);
        Assert.Equal(1, target.LocalPosition.X);
        target.DestroyNow();
        Frame(1, 0.25f);
        // A lost target must not be treated like a target that was never set, which would make the
        // animator move the object it is on.
        Assert.Equal(0, thing.LocalPosition.X);
    }

    [Fact]
    public void If_AutoPlay_is_set_to_IndexOnce_the_animation_starts_at_the_next_activation_of_its_object_but_not_at_later_activations()
    {
        float x = 0;
        var animation = new AnimationBasic { Animations = [new Clip(1).Move(value => x = value, 0, 4)] };
        Show(animation);
        // Set after the object has entered the scene, so the next activation is the first that can
        // start the clip.
        animation.AutoPlay = AnimationBasic.AutoPlayIndex.IndexOnce;
        foreach (float then in (float[])[2, -1])
        {
            animation.Object.Active = false;
            animation.Object.Active = true;
            Frame(2, 0.25f);
            Assert.Equal(then, x);
            // Stopping has to come before x is set to -1, since stopping can itself write a
            // frame's value to x.
            animation.StopCurrentAnimation();
            // No frame of the clip gives -1, so finding it again after the second activation
            // proves that nothing was played.
            x = -1;
        }
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 0)]
    public void An_ended_animation_shows_its_last_frame_unless_it_is_set_to_return_to_its_first_frame(bool isReset, float rest)
    {
        float x = -1;
        var animation = new AnimationBasic
        {
            Animations = [new Clip(1).Move(value => x = value, 0, 4), new Clip(1, loop: true).Move(value => x = value, 10, 14)],
            OnComepleteAnimationDefault = isReset,
        };
        animation.SIGNAL_ANIMATION_COMPLETED += () => Log.Add("end");
        Show(animation);
        Frame(2, 0.25f);
        // There are two clips, so index 2 is out of range and the call is ignored. That x is still
        // -1 also shows that nothing played by itself before.
        animation.PlayOnIndex(2);
        Assert.Equal(-1, x);
        animation.PlayOnIndex(0);
        Frame(2, 0.25f);
        Assert.Equal(2, x);
        animation.PauseCurrentAnimation();
        Frame(4, 0.25f);
        animation.ContinueCurrentAnimation();
        Frame(1, 0.25f);
        // The second spent in pause does not count: the clip goes on from 2 to 3, and no
        // completion is signalled.
        Assert.Equal((3, ""), (x, TakeLog()));
        Frame(5, 0.25f);
        // The clip ends at 4, or goes back to 0 if it is set to return. The signal is sent once,
        // though more frames pass than the clip needs.
        Assert.Equal((rest, "end"), (x, TakeLog()));

        animation.PlayOnIndex(1);
        Frame(2, 0.25f);
        animation.Object.Active = false;
        animation.Object.Active = true;
        Frame(1, 0.25f);
        // The clip was at 12 when its object was deactivated and goes on from there. A restart
        // would give 11.
        Assert.Equal(13, x);
        animation.StopCurrentAnimation();
        Frame(5, 0.25f);
        // Stopping a looping clip shows its last frame, 14, or its first, 10, by the same setting,
        // but sends no completion signal.
        Assert.Equal((10 + rest, ""), (x, TakeLog()));

        // A clip that is not in the list follows the same rules for its end, including the signal.
        animation.PlayAnimation(new Clip(0.5f).Move(value => x = value, 20, 24));
        Frame(1, 0.25f);
        Assert.Equal(22, x);
        Frame(1, 0.25f);
        Assert.Equal((20 + rest, "end"), (x, TakeLog()));
    }
}
