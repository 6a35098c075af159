/*
 * Checks when the tutorial is hidden, what it lets through and what happens to a step meanwhile.
 * Most tests play a step, let a window or a waiting sequence action get in its way, and read
 * Alpha, which is 0 while the tutorial is hidden and 1 while it is visible. Hiding does not end a
 * step: its index and its remaining time are kept until the tutorial is visible again. The order
 * of waiting and reading matters, because Alpha changes only as frames pass.
 */
namespace Tests;

/// <summary>Tests that a tutorial does not block unrelated objects, although it is drawn above all windows.</summary>
public class TutorialLayerTests : TutorialTest
{
    static readonly UnitorTutorialStep WaitOneSecond = new() { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 1 };

    static float Alpha => Tutorial.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void A_tutorial_is_hidden_while_the_player_is_asked_whether_to_quit()
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.ClickButton, ClickTarget = new Find(() => BuyButton) });
        Advance(1);
        Press(Key.Escape);
        Advance(1);
        var window = UnitorGame.WindowMgr!.WindowDetailInFocus!;
        Assert.Equal(0, Alpha);
        Tap(window.RootSceneObject.GetInChildren<Button>()!);
        Until(() => !UnitorGame.WindowMgr.IsWindowOpened(window));
        Frame(2);
        // The same step is still current: being hidden neither completed nor skipped it.
        Assert.Equal((1, 0), (Alpha, Tutorial.CurrentStepIndex));
        Tap(Tutorial.Object.GetInChildren<Button>()!);
    }

    [Fact]
    public void The_speech_bubble_of_a_tutorial_does_not_block_clicks_on_the_game_behind_the_bubble()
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
        // The pointer only hovers here, so that the test finds out what lies under the bubble
        // without clicking it.
        Pointer.Feed(MiddleOf(Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object), isDown: false);
        Frame();
        // Without this check, the next one would also pass if the pointer were over nothing at
        // all.
        Assert.NotNull(Pointer.Hit);
        Assert.False(Pointer.IsOver(Tutorial.Object));
    }

    [Fact]
    public void The_timer_of_a_tutorial_step_pauses_while_the_tutorial_is_hidden()
    {
        Start();
        Play(WaitOneSecond);
        var levelUpPopUp = new WaitingSequenceAction();
        AGame.Service<ISequencer>()!.Append(levelUpPopUp);
        // Twice the length of the step: if its timer ran on, the tutorial would be over by now.
        Advance(2);
        Assert.Equal(0, Alpha);
        levelUpPopUp.IsFinished = true;
        // The full second is still to come. After 0.9 seconds the step is on, after 1.1 it has
        // ended.
        Advance(0.9);
        Assert.Equal(1, Alpha);
        Advance(0.2);
        Assert.False(Tutorials.IsTutorialActive);
    }

    /// <summary>The tutorial step points into a window that has opened during the previous step.</summary>
    [Fact]
    public void A_window_does_not_hide_a_tutorial_step_that_points_into_that_window()
    {
        Start();
        // Looked up whenever the step asks for its target, since the row does not exist before the
        // shop opens; until then the result is null.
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

        // Closing the shop takes the target away, and the tutorial ends instead of waiting for a
        // click that can no longer happen.
        UnitorGame.WindowMgr.CloseWindow(ShopWindow.Definition);
        Advance(1);
        Assert.False(Tutorials.IsTutorialActive);
    }

    [Fact]
    public void A_tutor_whom_a_window_has_hidden_does_not_reappear_in_front_of_the_window_to_leave()
    {
        Start();
        Play(
            new UnitorTutorialStep
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new WaitUntilWindow { WindowDefinition = ShopWindow.Definition, AwaitingEvent = WindowEventType.Open },
            },
            new UnitorTutorialStep { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 2, Active = false });
        Advance(1);
        var tutor = Tutorial.TutorAnimator.Object.Child(0);
        float visibleX = tutor.AnchoredPosition.X;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ShopWindow.Definition, new ShopContext(Mode));
        // Alpha is still 1 when the shop is opened, so the test must see it drop to 0 first;
        // waiting only for 1 would end at once.
        Until(() => Alpha == 0);
        Until(() => Alpha == 1);
        float x = tutor.AnchoredPosition.X;
        Advance(0.5);
        // The tutor must already be away from its visible place when the tutorial reappears, and
        // must stay put for the next half second. A changing x would mean that it is seen leaving
        // in front of the window.
        Assert.NotEqual(visibleX, x);
        Assert.Equal(x, tutor.AnchoredPosition.X);
    }

    [Fact]
    public void The_blurred_background_of_windows_does_not_show_the_tutorial()
    {
        Start();
        Play(WaitOneSecond);
        // Alpha is recorded on both sides of the rendering: 0 as it begins, so the tutorial is not
        // in the picture, and 1 once it has finished.
        CachedRenderTextures.SignalWillRenderBlurredBackground.AddListener(() => Log.Add($"{Alpha}"));
        CachedRenderTextures.SignalBlurredBackgroundRenderingFinished.AddListener(() => Log.Add($"{Alpha}"));
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ClaimCurrencyWindow.Definition);
        Frame();
        Assert.Equal("0 1", TakeLog());
    }
}
