/*
 * Checks the timing, callbacks and order of tweens and tween sequences. Many tests animate the
 * field _x through Move, advance time with Frame, by 0.1 seconds a frame unless stated otherwise,
 * and compare the value with a linear course. Callbacks write to the log, whose order shows when
 * they ran. The last test goes through the easing functions by reflection.
 */
using System.Numerics;

namespace Tests;

public class TweenTests : GameTest
{
    float _x;

    /// <summary>
    /// Linear, so that values can be worked out: after a time t, _x has covered t / seconds of the
    /// way from its start value to the end.
    /// </summary>
    Tween Move(float end, float seconds) => Tween.To(() => _x, x => _x = x, end, seconds).WithEase(Eases.Linear);

    [Fact]
    public void A_delayed_tween_starts_from_the_value_that_its_target_has_at_the_end_of_the_delay()
    {
        Move(10, 1).After(0.5f);
        // Set after the tween was created but before its delay is over, so the tween runs from 5
        // to 10. After 1 second, half of it is done: 5 + 5 * 0.5 = 7.5.
        _x = 5;
        Frame(10);
        Assert.Equal(7.5f, _x, 3);
        Frame(5);
        Assert.Equal(10, _x);
    }

    [Fact]
    public void A_tween_can_be_paused_and_its_speed_can_change_while_it_runs()
    {
        var tween = Move(10, 1).Pause();
        Frame(5);
        Assert.Equal(0, _x);
        tween.Play();
        Frame(5);
        Assert.Equal(5, _x, 3);
        tween.AtSpeed(2);
        Frame(2);
        // At double speed 0.2 seconds count as 0.4, which adds 4 to the 5 reached before.
        Assert.Equal(9, _x, 3);
    }

    [Fact]
    public void A_stopped_tween_calls_no_callback_and_a_tween_completed_early_jumps_to_its_end_value()
    {
        var owner = new SceneObject("a");
        void Done() => Log.Add("done");
        Move(1, 1).WithTarget(owner).OnComplete(Done);
        Assert.Equal(1, Tweens.CountOf(owner));
        Assert.Equal(1, Tweens.Kill(owner));
        Assert.Equal((0, "", 0), (_x, TakeLog(), Tweens.CountOf(owner)));

        Move(2, 1).WithTarget(owner).OnComplete(Done);
        Tweens.Kill(owner, complete: true);
        Assert.Equal((2, "done"), (_x, TakeLog()));

        // Jumps to the end as well, but leaves out the callback, unlike Kill with complete.
        Move(3, 1).OnComplete(Done).Complete(callbacks: false);
        Assert.Equal((3, ""), (_x, TakeLog()));
    }

    [Fact]
    public void A_tween_played_backwards_ends_at_its_start_value_and_does_not_call_its_OnComplete_callback()
    {
        // The value jumps to 10 at once, waits there for 0.2 seconds and returns to 0 within 0.5.
        // After 0.4 seconds it is 10 - 10 * 0.2 / 0.5 = 6.
        Tween Back() => Move(10, 0.5f).OnComplete(() => Log.Add("end")).PlayBackwards(0.2f, () => Log.Add("start"));
        Back();
        Assert.Equal(10, _x);
        Frame();
        Assert.Equal(10, _x);
        Frame(3);
        Assert.Equal(6, _x, 3);
        Frame(4);
        Assert.Equal((0, "start"), (_x, TakeLog()));

        // For a tween that runs backwards, completing means jumping to the start value and calling
        // the callback given to PlayBackwards.
        Back().Kill(complete: true);
        Assert.Equal((0, "start"), (_x, TakeLog()));

        Move(10, 0).PlayBackwards();
        Frame();
        Assert.Equal(0, _x);
    }

    [Fact]
    public void A_tween_with_the_ease_OutBack_goes_past_its_end_value_and_returns()
    {
        Move(10, 1).WithEase(Eases.OutBack);
        Frame(6);
        Assert.InRange(_x, 10.5f, 11.5f);
        Frame(5);
        Assert.Equal(10, _x);
    }

    [Fact]
    public void A_tween_ends_when_its_target_is_destroyed_but_the_sequence_of_the_tween_continues()
    {
        var sceneObject = Scenes.Active.Add(new SceneObject("a"));
        sceneObject.TweenScale(5, 1);
        new TweenSequence().Append(sceneObject.TweenAnchoredX(5, 1)).Call(() => Log.Add("goes on"));
        sceneObject.Destroy();
        Frame(11);
        // Scale and position are unchanged, so neither tween moved the destroyed object, yet the
        // call that follows in the sequence still came.
        Assert.Equal((1, 0, "goes on"), (sceneObject.LocalScale.X, sceneObject.AnchoredPosition.X, TakeLog()));
    }

    [Theory, InlineData(1, 5f), InlineData(50, 0.1f)]
    public void A_tween_sequence_plays_in_order_even_within_one_long_frame(int frames, float seconds)
    {
        // Raises the limit for the length of a frame, so that the case with a single frame really
        // advances 5 seconds.
        Run.Clock.LongestFrame = 100;
        // Move ends at 0.5 seconds, where the inner sequence and the joined tween begin together.
        // The inner Move starts at 0.5 + 0.1 + 0.2 = 0.8 and ends at 1.3, the joined one ends at
        // 1.1, and the interval ends at 1.6. "early" comes first because CallAt counts from the
        // start of the sequence.
        new TweenSequence()
            .Append(Move(1, 0.5f).OnComplete(() => Log.Add("one")))
            .Call(() => Log.Add($"at {_x}"))
            .Append(new TweenSequence().Interval(0.1).Append(Move(3, 0.5f).After(0.2f).OnStart(() => Log.Add($"from {_x}"))))
            .Join(Tween.To(() => 0, y => { }, 1, 0.6f).OnComplete(() => Log.Add("joined")))
            .CallAt(0.2, () => Log.Add("early"))
            .Interval(0.3)
            .OnComplete(() => Log.Add("end"));
        Frame(frames, seconds);
        Assert.Equal("early one at 1 from 1 joined end", TakeLog());
        Assert.Equal(3, _x);
    }

    [Fact]
    public void Each_repetition_of_a_tween_sequence_starts_from_the_same_values()
    {
        _x = 1;
        var sequence = new TweenSequence().Append(Move(2, 0.5f)).Append(Move(5, 0.5f).OnStart(() => Log.Add($"{_x}")));
        sequence.Repeat(3).OnComplete(() => Log.Add("end"));
        Frame(13);
        // One round lasts 1 second. After 1.3 the second round has run for 0.3 seconds from 1
        // again: 1 + 0.3 / 0.5 = 1.6. Had it kept the 5 of the first round, it would fall towards
        // 2.
        Assert.Equal((1.6f, "2"), (MathF.Round(_x, 3), TakeLog()));
        Frame(20);
        Assert.Equal((5, "2 2 end"), (_x, TakeLog()));
    }

    [Fact]
    public void Overlapping_punch_tweens_add_up_and_end_at_the_original_scale()
    {
        var sceneObject = new SceneObject("a");
        float highest = 0;
        for (int i = 0; i < 1000; i++)
        {
            // Declared inside the loop, so each punch has its own copy. A punch adds only the
            // change since its last call; as its wave ends at 0, its additions sum up to nothing.
            float last = 0;
            Tween.Punch(() => Vector3.Zero, wave =>
            {
                sceneObject.LocalScale += new Vector3((wave.X - last) * 0.1f);
                last = wave.X;
            }, Vector3.UnitX, 0.3f, vibrato: 3);
            // A punch lasts 0.3 seconds and a new one starts every 1/30 second, so about nine
            // overlap.
            Frame(2, 1 / 60f);
            highest = MathF.Max(highest, sceneObject.LocalScale.X);
        }
        Frame(40, 1 / 60f);
        Assert.InRange(highest, 1.05f, 2);
        Assert.Equal(1, sceneObject.LocalScale.X, 5);
    }

    [Fact]
    public void A_rotation_tween_takes_the_shorter_direction()
    {
        var sceneObject = new SceneObject("a") { LocalAngles = new(0, 0, 350) };
        sceneObject.TweenAngles(new(0, 0, 20), 1).WithEase(Eases.Linear);
        Frame(5);
        // The short way is 30 degrees, and half of it leads from 350 to 365, which is read as 5.
        // The long way would give 185.
        Assert.Equal(5, sceneObject.LocalAngles.Z, 2);
    }

    [Fact]
    public void An_exception_in_a_tween_does_not_end_other_tweens()
    {
        Tween.To(() => 0, _ => throw new InvalidOperationException("bad"), 1, 1);
        // Created after the faulty tween, so it would stand still if the exception ended the
        // update of the tweens.
        Move(1, 1);
        Frame(10);
        Assert.Equal(1, _x);
        ExpectFault("bad");
    }

    /// <summary>
    /// Takes the names from the public fields of Eases, so a new easing function is tested without
    /// a change here. A public field of another type would fail at the cast.
    /// </summary>
    public static TheoryData<string> EaseNames =>
        [.. typeof(Eases).GetFields().Select(ease => ease.Name)];

    [Theory, MemberData(nameof(EaseNames))]
    public void Each_easing_function_goes_from_0_to_1_and_returns_values_near_1_just_beyond_its_end(string name)
    {
        var ease = (Ease)typeof(Eases).GetField(name)!.GetValue(null)!;
        Assert.Equal(0, ease(0), 5);
        Assert.Equal(1, ease(1), 5);
        Assert.InRange(ease(1.05f), 0.5f, 1.7f);
        // "InOut" is tested first, because such names also begin with "In". Names with none of
        // these beginnings, such as Linear, get just the checks above.
        if (name.StartsWith("InOut", StringComparison.Ordinal)) Assert.Equal(0.5f, ease(0.5f), 5);
        else if (name.StartsWith("In", StringComparison.Ordinal)) Assert.True(ease(0.4f) < 0.4f);
        else if (name.StartsWith("Out", StringComparison.Ordinal)) Assert.True(ease(0.4f) > 0.4f);
    }
}
