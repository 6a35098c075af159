namespace Tests;

/// <summary>The order in which a lesson does things, whatever the player does.</summary>
public class TutorialStepTests : TutorialTest
{
    sealed class Wait(bool isOver) : ATutorialWaitUntil
    {
        protected override void Begin()
        {
            if (isOver) Complete();
        }
    }

    bool _isTrue;

    /// <summary>Each step tells of its beginning (+) and end (-).</summary>
    UnitorTutorialStep Make(string name)
    {
        var kind = name switch
        {
            "click" or "gone" => TutorialStepType.ClickButton,
            "expiring" => TutorialStepType.ClickButtonWithExpiration,
            "tap" => TutorialStepType.TapToContinue,
            "over" or "waiting" => TutorialStepType.WaitUntil,
            "second" or "zero" => TutorialStepType.WaitForSeconds,
            _ => TutorialStepType.None,
        };
        return new()
        {
            StepName = name,
            StepType = kind,
            ClickTarget = new Find(() => name == "gone" ? null : Buying),
            WaitUntil = name is "over" or "waiting" or "expiring" ? new Wait(name == "over") : null,
            SecondsToWait = name == "zero" ? 0 : 1,
            SkipStepIfAnyTrue = [new When(() => name == "skipped" || _isTrue)],
            SkipOnlyIfPreviousSkipped = name == "stubborn",
            ExecuteOnEnter = [new Do(() => Log.Add("+" + name)), new Do(() => { if (name == "failing") throw new InvalidOperationException("so it is"); })],
            ExecuteOnExit = [new Do(() => Log.Add("-" + name))],
        };
    }

    void Begin(string steps)
    {
        Start();
        Tutorials.TutorialInitialized.AddListener(() => Log.Add("begun"));
        Tutorials.TutorialDeactivated.AddListener(() => Log.Add("over"));
        var lesson = new UnitorTutorialStepList { Steps = [.. steps.Split(' ').Select(Make)] };
        Assert.True(Tutorials.TryStartTutorialIfReady(lesson, () => Log.Add("finished")));
    }

    [Theory]
    [InlineData("none zero over", "+none -none begun +zero -zero +over -over finished over")]
    [InlineData("skipped skipped", "finished over")]
    [InlineData("skipped second skipped", "+second begun -second finished over")]
    [InlineData("none skipped stubborn", "+none -none begun +stubborn -stubborn finished over")]
    [InlineData("gone second", "+gone -gone begun +second -second finished over")]
    [InlineData("none failing second", "+none -none begun +failing over")]
    public void A_lesson_goes_on_by_itself_where_nothing_is_asked_for(string steps, string order)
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
    public void What_is_asked_for_ends_the_step(string steps, string order)
    {
        Begin(steps);
        Advance(1);
        Pointer.Feed(MiddleOf(Buying), true);
        Frame();
        Pointer.Feed(MiddleOf(Buying), false);
        Frame(2);
        Assert.Equal(order, TakeLog());
        Assert.Equal(steps == "tap" ? 0 : 1, Slots.Count(slot => slot.IsOccupied));
    }

    [Fact]
    public void A_step_ends_when_it_has_become_needless()
    {
        Begin("click click click");
        Advance(1);
        _isTrue = true;
        Frame(2);
        Assert.Equal("+click begun -click finished over", TakeLog());
    }

    [Fact]
    public void A_step_ends_with_what_it_points_at()
    {
        Begin("click second");
        Advance(1);
        Buying.Active = false;
        Advance(0.5);
        Assert.Equal("+click begun -click +second", TakeLog());
    }

    [Fact]
    public void A_lesson_ends_with_its_board_and_can_be_had_again()
    {
        Begin("waiting");
        Assert.False(Play(Make("second")));
        Change(GameModes.Event);
        Assert.Equal("+waiting begun over", TakeLog());
        Assert.True(Play(Make("second")));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Between_two_steps_the_player_waits_only_if_he_had_to_before(bool blocks, int bought)
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.None, BlockRaycasts = blocks }, Make("waiting"));
        Pointer.Feed(MiddleOf(Buying), true);
        Frame(seconds: 0.05f);
        Pointer.Feed(MiddleOf(Buying), false);
        Frame(seconds: 0.05f);
        Assert.Equal((0, bought), (Tutorial.CurrentStepIndex, Slots.Count(slot => slot.IsOccupied)));
    }
}
