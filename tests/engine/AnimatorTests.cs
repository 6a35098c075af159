/*
 * Animators and their clips are tested here without a window. A test builds an animator from
 * states, puts it into the active scene with AddToScene and lets time pass with Frame, whose
 * default step is 0.1 seconds. The clips write into the field _x or an array, or add letters to
 * the log, and the test compares these with values worked out by hand. Faults that the engine
 * reports are checked with ExpectFault.
 */
namespace Tests;

public class AnimatorTests : GameTest
{
    /// <summary>
    /// The start value 5 lies outside the moves from 0 to 1, so an animator that has not yet acted
    /// can be told from one at its start.
    /// </summary>
    float _x = 5;

    Clip Move(float from, float to, bool loop = false) => new Clip(1, loop).Move(x => _x = x, from, to);

    Animator AddToScene(Animator animator)
    {
        Scenes.Active.Add(new SceneObject("a") { animator });
        return animator;
    }

    /// <summary>
    /// Both rows add up to 3.6 seconds. State "one" gives a at 0 and b at 1, although they are
    /// added in reverse; the loop then gives c at 1.5, 2.5 and 3.5.
    /// </summary>
    [Theory, InlineData(1, 3.6f), InlineData(36, 0.1f)]
    public void Callbacks_of_animation_clips_are_called_once_and_in_order_at_any_frame_rate(int frames, float seconds)
    {
        // Raises the limit for one frame, so that the frame of 3.6 seconds is not shortened.
        Run.Clock.LongestFrame = 100;
        AddToScene(new Animator().With(
            new State("one", new Clip(1).At(1, () => Log.Add("b")).At(0, () => Log.Add("a"))).After("two"),
            new State("two", new Clip(1, loop: true).At(0.5f, () => Log.Add("c")))));
        Frame(frames, seconds);
        Assert.Equal("a b c c c", TakeLog());
    }

    [Fact]
    public void An_animator_changes_its_object_from_the_first_frame_in_which_the_animator_is_enabled()
    {
        var skipped = AddToScene(new Animator().With(new State("build", Move(0, 1))));
        Assert.Equal(("build", 1), (skipped.StateName, skipped.StateLength));
        skipped.Enabled = false;
        Frame();
        Assert.Equal(5, _x);
        skipped.Enabled = true;
        Frame();
        Assert.Equal(0.1f, _x, 3);
    }

    sealed class LateAction(Action action) : Component
    {
        protected internal override void OnLateFrame() => action();
    }

    /// <summary>
    /// OnLateFrame adds the animator, and the only frame of the test must still set the value to 7.
    /// </summary>
    [Fact]
    public void An_animator_that_is_added_in_OnLateFrame_takes_effect_in_the_same_frame()
    {
        var late = new LateAction(() => AddToScene(new Animator().With(new State("only", new Clip(1).Hold(x => _x = x, 7)))));
        Scenes.Active.Add(new SceneObject("b") { late });
        Frame();
        Assert.Equal(7, _x);
    }

    [Fact]
    public void Deactivating_the_object_of_an_animator_resets_the_animator_but_disabling_the_animator_does_not()
    {
        var animator = AddToScene(new Animator("go", new("speed", 2)).With(
            new State("one", Move(0, 1)).While("go", "two"), new State("two", Move(1, 2)).AtSpeedOf("speed")));
        animator.Set("go", true);
        Frame();
        // The change to "two" takes no time of its own: 1 + 0.1 seconds × speed 2 = 1.2. The
        // disabled frame below adds nothing, and the next one leads to 1.4.
        Assert.Equal(1.2f, _x, 3);
        animator.Enabled = false;
        Frame();
        animator.Enabled = true;
        Frame();
        Assert.Equal(("two", 1.4f), (animator.StateName, MathF.Round(_x, 3)));

        animator.Set("speed", 1);
        animator.Enabled = false; // deactivating the object must reset even a disabled animator
        animator.Object.Active = false;
        Assert.Equal((false, 2), (animator.Is("go"), animator.Value("speed")));
        // This value is set while the object is inactive and must survive its activation: the
        // reset belongs to deactivating.
        animator.Set("speed", 3);
        animator.Object.Active = animator.Enabled = true;
        Assert.Equal(("one", 3), (animator.StateName, animator.Value("speed")));
    }

    [Fact]
    public void Layers_of_an_animator_play_at_the_same_time_and_react_to_the_same_trigger()
    {
        var values = new float[2];
        var animator = new Animator("show");
        for (int i = 0; i < 2; i++)
        {
            // Each callback needs its own copy, because a captured i would be 2 when the clips
            // run.
            int part = i;
            animator.With(
                new State("hidden", new Clip(0).Hold(x => values[part] = x, 0)).On("show", "shown"),
                new State("shown", new Clip(1).Move(x => values[part] = x, 0, 1 + part)).On("show", "hidden"));
        }
        AddToScene(animator).Trigger(Animator.Id("show"));
        // The trigger is taken back before a frame could use it, so both layers stay hidden.
        animator.ClearTrigger("show");
        Frame();
        Assert.Equal([0, 0], values);
        animator.Trigger("show");
        // After 0.5 seconds the layers are halfway to 1 and 2. The trigger must work only once in
        // each layer, since "show" also leads back from "shown" to "hidden".
        Frame(5);
        Assert.Equal([0.5f, 1], values.Select(value => MathF.Round(value, 3)));
    }

    [Fact]
    public void Two_animator_states_without_duration_that_lead_to_each_other_are_reported_as_an_error()
    {
        var clock = AddToScene(new Animator().With(new State("tick", Move(0, 1)).After("tock"), new State("tock", Move(1, 0)).After("tick")));
        // One round of tick and tock takes 2 seconds, so 3600 seconds are 1800 rounds, and the
        // rest ends in the middle of tick. Many changes in one step are allowed as long as the
        // states take time.
        clock.Advance(3600.5f);
        Assert.Equal(0.5f, _x, 2);
        AddToScene(new Animator().With(new State("here", new Clip(0)).After("there"), new State("there", new Clip(0)).After("here")));
        Frame();
        ExpectFault("without taking time");
    }

    [Fact]
    public void An_animation_callback_that_deactivates_its_object_prevents_the_later_callbacks_of_the_clip()
    {
        var animator = new Animator();
        animator.With(new State("one", new Clip(1).At(0.2f, () => animator.Object.Active = false).At(0.3f, () => Log.Add("late"))));
        AddToScene(animator);
        // The first frame passes both 0.2 and 0.3 seconds, so the second callback is already due
        // when the first one deactivates the object.
        Frame(2, 0.32f);
        animator.Object.Active = true;
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void If_two_moves_in_an_animation_clip_change_the_same_value_the_later_move_takes_over_when_it_starts()
    {
        void Set(float x) => _x = x;
        var clip = new Clip(1).Move(Set, 0, 10, end: 0.5f).Move(Set, 10, 8, start: 0.5f);
        var seen = new List<float>();
        foreach (float time in (float[])[0, 0.25f, 0.5f, 0.75f, 1])
        {
            // At 0.25 only the first move counts, giving 5. At 0.75 the second is halfway from 10
            // to 8, giving 9, where the finished first move would give 10.
            clip.Pose(time);
            seen.Add(_x);
        }
        Assert.Equal([0, 5, 10, 9, 8], seen);
    }

    /// <summary>
    /// Each row has one misspelt name and the part of the message that must point to it.
    /// </summary>
    [Theory]
    [InlineData("OpenIdel", "isOpen", "\"OpenIdel\", which is not there")]
    [InlineData("OpenIdle", "isOpne", "no parameter isOpne, only: isOpen")]
    public void A_misspelt_state_or_parameter_of_an_animator_is_reported_when_the_animator_is_created(string state, string parameter, string fault)
    {
        AddToScene(new Animator("isOpen").With(new State("Open", new Clip(0)).While(parameter, state), new State("OpenIdle", new Clip(0))));
        ExpectFault(fault);
        Frame();
    }
}
