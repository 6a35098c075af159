/*
 * Plays tutorials made of named steps and compares the log of what happened with an expected
 * order. Begin splits a string such as "none zero over" into names, Make turns each name into a
 * step, and the steps, the listeners and the finish callback all write to the same Log. TakeLog
 * then returns the entries as one string and empties the log. The word "over" can appear for two
 * reasons: with a sign it is the step of that name, without one it is the deactivation of the
 * tutorial.
 */
namespace Tests;

/// <summary>Tests the order in which the steps of a tutorial begin and end.</summary>
public class TutorialStepTests : TutorialTest
{
    /// <summary>
    /// If isOver is true, the wait completes while it is still beginning, as if the awaited event
    /// had already happened. Otherwise it never completes by itself.
    /// </summary>
    sealed class Wait(bool isOver) : ATutorialWaitUntil
    {
        protected override void Begin()
        {
            if (isOver) Complete();
        }
    }

    /// <summary>
    /// The skip conditions of all steps from Make read this field whenever they are evaluated, so
    /// setting it affects the running step and those after it.
    /// </summary>
    bool _isSkipConditionMet;

    /// <summary>
    /// Creates a step whose name determines what it does. The step logs its name with a + when it begins, and with a - when it ends.
    /// </summary>
    UnitorTutorialStep Make(string name)
    {
        // Names without a case of their own, such as "none", "skipped", "stubborn" and "failing",
        // become steps without a task.
        var kind = name switch
        {
            "click" or "gone" => TutorialStepType.ClickButton,
            "expiring" => TutorialStepType.ClickButtonWithExpiration,
            "tap" => TutorialStepType.TapToContinue,
            "over" or "waiting" => TutorialStepType.WaitUntil,
            "second" or "zero" => TutorialStepType.WaitForSeconds,
            _ => TutorialStepType.None,
        };
        // The action that logs the + stands before the one that throws, so "failing" still leaves
        // its + in the log. "expiring" gets a wait that never completes, which leaves the click as
        // the way to end it.
        return new()
        {
            StepName = name,
            StepType = kind,
            ClickTarget = new Find(() => name == "gone" ? null : BuyButton),
            WaitUntil = name is "over" or "waiting" or "expiring" ? new Wait(name == "over") : null,
            SecondsToWait = name == "zero" ? 0 : 1,
            SkipStepIfAnyTrue = [new When(() => name == "skipped" || _isSkipConditionMet)],
            SkipOnlyIfPreviousSkipped = name == "stubborn",
            ExecuteOnEnter = [new Do(() => Log.Add("+" + name)), new Do(() => { if (name == "failing") throw new InvalidOperationException("so it is"); })],
            ExecuteOnExit = [new Do(() => Log.Add("-" + name))],
        };
    }

    void Begin(string steps)
    {
        Start();
        // The listeners have to be added before the start, because the first step can begin and
        // even end during the call: "none" logs + and - before "begun".
        Tutorials.TutorialInitialized.AddListener(() => Log.Add("begun"));
        Tutorials.TutorialDeactivated.AddListener(() => Log.Add("over"));
        var tutorial = new UnitorTutorialStepList { Steps = [.. steps.Split(' ').Select(Make)] };
        Assert.True(Tutorials.TryStartTutorialIfReady(tutorial, () => Log.Add("finished")));
    }

    /// <summary>
    /// In the "stubborn" row the previous step is skipped but the step's own condition is false, so
    /// it still runs. After "failing" neither its - nor "finished" is logged, yet the tutorial is
    /// deactivated.
    /// </summary>
    [Theory]
    [InlineData("none zero over", "+none -none begun +zero -zero +over -over finished over")]
    [InlineData("skipped skipped", "finished over")]
    [InlineData("skipped second skipped", "+second begun -second finished over")]
    [InlineData("none skipped stubborn", "+none -none begun +stubborn -stubborn finished over")]
    [InlineData("gone second", "+gone -gone begun +second -second finished over")]
    [InlineData("none failing second", "+none -none begun +failing over")]
    public void A_tutorial_step_without_a_task_ends_by_itself_and_a_step_whose_skip_condition_is_met_never_begins(string steps, string order)
    {
        Begin(steps);
        Advance(3);
        Assert.Equal(order, TakeLog());
        Assert.False(Tutorials.IsTutorialActive);
        if (!steps.Contains("failing")) return;
        ExpectFault("so it is");
        Assert.Contains("step 1: failing <empty bubble>", string.Join('\n', GameLog.LastLines));
    }

    [Theory]
    [InlineData("click", "+click begun -click finished over")]
    [InlineData("expiring", "+expiring begun -expiring finished over")]
    [InlineData("tap", "+tap begun -tap finished over")]
    public void A_tutorial_step_ends_when_the_player_makes_the_click_or_tap_that_it_asks_for(string steps, string order)
    {
        Begin(steps);
        Advance(1);
        Pointer.Feed(MiddleOf(BuyButton), true);
        Frame();
        Pointer.Feed(MiddleOf(BuyButton), false);
        Frame(2);
        Assert.Equal(order, TakeLog());
        // A click also reaches the button and buys one unit, while a tap to continue ends the step
        // without buying anything.
        Assert.Equal(steps == "tap" ? 0 : 1, Slots.Count(slot => slot.IsOccupied));
    }

    [Fact]
    public void A_tutorial_step_ends_as_soon_as_its_skip_condition_is_met()
    {
        Begin("click click click");
        Advance(1);
        _isSkipConditionMet = true;
        Frame(2);
        // The second and third step are skipped too, so they leave no entries.
        Assert.Equal("+click begun -click finished over", TakeLog());
    }

    [Fact]
    public void A_tutorial_step_ends_when_the_object_at_which_it_points_is_hidden()
    {
        Begin("click second");
        Advance(1);
        BuyButton.Active = false;
        // Half a second is enough to leave the hidden button's step but not to finish the next
        // one, which lasts a second.
        Advance(0.5);
        Assert.Equal("+click begun -click +second", TakeLog());
    }

    [Fact]
    public void A_tutorial_ends_when_the_game_mode_changes_and_another_tutorial_can_start()
    {
        Begin("waiting");
        Assert.False(Play(Make("second")));
        Change(GameModes.Event);
        // The step is cut off: neither "-waiting" nor "finished" is logged.
        Assert.Equal("+waiting begun over", TakeLog());
        Assert.True(Play(Make("second")));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Clicks_between_two_tutorial_steps_are_blocked_only_if_the_first_step_blocks_clicks(bool blocks, int bought)
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.None, BlockRaycasts = blocks }, Make("waiting"));
        Pointer.Feed(MiddleOf(BuyButton), true);
        // The frames are short so that press and release both happen before the second step
        // begins, which the step index of 0 confirms below.
        Frame(seconds: 0.05f);
        Pointer.Feed(MiddleOf(BuyButton), false);
        Frame(seconds: 0.05f);
        Assert.Equal((0, bought), (Tutorial.CurrentStepIndex, Slots.Count(slot => slot.IsOccupied)));
    }
}
