namespace Tests;

public class AnimatorTests : GameTest
{
    float _x = 5;

    Clip Move(float from, float to, bool loop = false) => new Clip(1, loop).Move(x => _x = x, from, to);

    Animator Live(Animator animator)
    {
        Scenes.Active.Add(new SceneObject("a") { animator });
        return animator;
    }

    [Theory, InlineData(1, 3.6f), InlineData(36, 0.1f)]
    public void Each_call_of_a_clip_comes_once_and_in_order(int frames, float seconds)
    {
        Run.Clock.LongestFrame = 100;
        Live(new Animator().With(
            new State("one", new Clip(1).At(1, () => Log.Add("b")).At(0, () => Log.Add("a"))).After("two"),
            new State("two", new Clip(1, loop: true).At(0.5f, () => Log.Add("c")))));
        Frame(frames, seconds);
        Assert.Equal("a b c c c", TakeLog());
    }

    [Fact]
    public void The_first_pose_comes_with_the_frame_unless_it_is_switched_off_before()
    {
        var skipped = Live(new Animator().With(new State("build", Move(0, 1))));
        Assert.Equal(("build", 1), (skipped.StateName, skipped.StateLength));
        skipped.Enabled = false;
        Frame();
        Assert.Equal(5, _x);
        skipped.Enabled = true;
        Frame();
        Assert.Equal(0.1f, _x, 3);
    }

    sealed class Late(Action action) : Component
    {
        protected internal override void OnLateFrame() => action();
    }

    [Fact]
    public void One_that_comes_alive_late_poses_before_the_drawing()
    {
        var late = new Late(() => Live(new Animator().With(new State("only", new Clip(1).Hold(x => _x = x, 7)))));
        Scenes.Active.Add(new SceneObject("b") { late });
        Frame();
        Assert.Equal(7, _x);
    }

    [Fact]
    public void It_forgets_with_its_object_only()
    {
        var animator = Live(new Animator("go", new("speed", 2)).With(
            new State("one", Move(0, 1)).While("go", "two"), new State("two", Move(1, 2)).AtSpeedOf("speed")));
        animator.Set("go", true);
        Frame();
        Assert.Equal(1.2f, _x, 3);
        animator.Enabled = false;
        Frame();
        animator.Enabled = true;
        Frame();
        Assert.Equal(("two", 1.4f), (animator.StateName, MathF.Round(_x, 3)));

        animator.Set("speed", 1);
        animator.Enabled = false; // its object counts even then
        animator.Object.Active = false;
        Assert.Equal((false, 2), (animator.Is("go"), animator.Value("speed")));
        animator.Set("speed", 3);
        animator.Object.Active = animator.Enabled = true;
        Assert.Equal(("one", 3), (animator.StateName, animator.Value("speed")));
    }

    [Fact]
    public void Layers_play_side_by_side_and_follow_the_same_trigger()
    {
        var values = new float[2];
        var animator = new Animator("show");
        for (int i = 0; i < 2; i++)
        {
            int part = i;
            animator.With(
                new State("hidden", new Clip(0).Hold(x => values[part] = x, 0)).On("show", "shown"),
                new State("shown", new Clip(1).Move(x => values[part] = x, 0, 1 + part)).On("show", "hidden"));
        }
        Live(animator).Trigger(Animator.Id("show"));
        animator.ClearTrigger("show");
        Frame();
        Assert.Equal([0, 0], values);
        animator.Trigger("show");
        Frame(5);
        Assert.Equal([0.5f, 1], values.Select(value => MathF.Round(value, 3)));
    }

    [Fact]
    public void States_that_lead_round_in_no_time_are_a_fault_and_long_ones_are_not()
    {
        var clock = Live(new Animator().With(new State("tick", Move(0, 1)).After("tock"), new State("tock", Move(1, 0)).After("tick")));
        clock.Advance(3600.5f);
        Assert.Equal(0.5f, _x, 2);
        Live(new Animator().With(new State("here", new Clip(0)).After("there"), new State("there", new Clip(0)).After("here")));
        Frame();
        ExpectFault("without taking time");
    }

    [Fact]
    public void A_call_that_puts_the_object_away_is_the_last()
    {
        var animator = new Animator();
        animator.With(new State("one", new Clip(1).At(0.2f, () => animator.Object.Active = false).At(0.3f, () => Log.Add("late"))));
        Live(animator);
        Frame(2, 0.32f);
        animator.Object.Active = true;
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void A_later_move_of_the_same_value_takes_over_at_its_start()
    {
        void Set(float x) => _x = x;
        var clip = new Clip(1).Move(Set, 0, 10, end: 0.5f).Move(Set, 10, 8, start: 0.5f);
        var seen = new List<float>();
        foreach (float time in (float[])[0, 0.25f, 0.5f, 0.75f, 1])
        {
            clip.Pose(time);
            seen.Add(_x);
        }
        Assert.Equal([0, 5, 10, 9, 8], seen);
    }

    [Theory]
    [InlineData("OpenIdel", "isOpen", "\"OpenIdel\", which is not there")]
    [InlineData("OpenIdle", "isOpne", "no parameter isOpne, only: isOpen")]
    public void A_misspelt_exit_is_told_at_creation(string state, string parameter, string fault)
    {
        Live(new Animator("isOpen").With(new State("Open", new Clip(0)).While(parameter, state), new State("OpenIdle", new Clip(0))));
        ExpectFault(fault);
        Frame();
    }
}
