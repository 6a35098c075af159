namespace Tests;

/// <summary>A lesson lies above all windows, and must not keep the player from what has nothing to do with it.</summary>
public class TutorialLayerTests : TutorialTest
{
    static readonly UnitorTutorialStep Second = new() { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 1 };

    static float Alpha => Tutorial.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void The_question_whether_to_leave_can_be_answered()
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.ClickButton, ClickTarget = new Find(() => Buying) });
        Advance(1);
        Press(Key.Escape);
        Advance(1);
        var window = UnitorGame.WindowMgr!.WindowDetailInFocus!;
        Assert.Equal(0, Alpha);
        Tap(window.RootSceneObject.GetInChildren<Button>()!);
        Until(() => !UnitorGame.WindowMgr.IsWindowOpened(window));
        Frame(2);
        Assert.Equal((1, 0), (Alpha, Tutorial.CurrentStepIndex));
        Tap(Tutorial.Object.GetInChildren<Button>()!);
    }

    [Fact]
    public void What_the_figure_says_lies_in_nobodys_way()
    {
        Start();
        Play(new UnitorTutorialStep
        {
            StepType = TutorialStepType.WaitUntil,
            BlockRaycasts = false,
            ScreenPos = TutorScreenPos.Lower,
            BubbleTerm = "lesson.shop",
        });
        Advance(1);
        Pointer.Feed(MiddleOf(Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object), isDown: false);
        Frame();
        Assert.NotNull(Pointer.Hit);
        Assert.False(Pointer.IsOver(Tutorial.Object));
    }

    [Fact]
    public void Time_stands_still_for_a_lesson_that_nobody_sees()
    {
        Start();
        Play(Second);
        var celebration = new WaitingSequenceAction();
        AGame.Service<ISequencer>()!.Append(celebration);
        Advance(2);
        Assert.Equal(0, Alpha);
        celebration.IsFinished = true;
        Advance(0.9);
        Assert.Equal(1, Alpha);
        Advance(0.2);
        Assert.False(Tutorials.IsTutorialActive);
    }

    /// <summary>Also when it has opened while the lesson waited for it.</summary>
    [Fact]
    public void The_window_that_a_lesson_is_about_does_not_hide_it()
    {
        Start();
        SceneObject? Row() => SceneObject.FindFirst<ShopUnitEntryDisplay>()?.Object;
        Play(
            new UnitorTutorialStep
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new WaitUntilWindow { WindowDefinition = ShopWindow.Definition, AwaitingEvent = WindowEventType.Open },
            },
            new UnitorTutorialStep { StepType = TutorialStepType.ClickButton, ClickTarget = new Find(Row) });
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ShopWindow.Definition, new ShopContext(Mode));
        Until(() => Tutorial.CurrentStepIndex == 1);
        Frame();
        Assert.Equal(1, Alpha);

        UnitorGame.WindowMgr.CloseWindow(ShopWindow.Definition);
        Advance(1);
        Assert.False(Tutorials.IsTutorialActive);
    }

    [Fact]
    public void Pictures_behind_windows_show_nothing_of_a_lesson()
    {
        Start();
        Play(Second);
        CachedRenderTextures.SignalWillRenderBlurredBackground.AddListener(() => Log.Add($"{Alpha}"));
        CachedRenderTextures.SignalBlurredBackgroundRenderingFinished.AddListener(() => Log.Add($"{Alpha}"));
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ClaimCurrencyWindow.Definition);
        Frame();
        Assert.Equal("0 1", TakeLog());
    }
}
