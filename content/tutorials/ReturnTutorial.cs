/*
 * Lets SharedTutorial show the gift button and wait for the window, then points at the button
 * until it is clicked or the window begins to close. Trigger binds the two window objects that
 * these steps refer to.
 */
namespace Content;

/// <summary>
/// Offers the higher offline earnings without the usual video, when the window with the offline earnings opens for the first time.
/// </summary>
public static class ReturnTutorial
{
    public static readonly Asset<TutorialFlag> ReturnTutorialFlag = new(() => new());

    /// <summary>
    /// BringGift must come first, because it switches on the button that the next step wants
    /// clicked. TakeGiftAway runs on exit, so the button also disappears when the player ignores it
    /// and closes the window.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "return",
        StartConditions = SharedTutorial.Until(ReturnTutorialFlag),
        Steps =
        [
            SharedTutorial.BringGift,
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = SharedTutorial.Gift.Value,
                WaitUntil = new WaitUntilWindow { WindowDefinition = OfflineEarningsWindow.Definition, AwaitingEvent = WindowEventType.Closing },
                ExecuteOnExit = [SharedTutorial.TakeGiftAway, new MarkTutorialFlagCompleted { Flag = ReturnTutorialFlag }],
                BlockRaycasts = false,
                BubbleTerm = "lesson.return",
                ScreenPos = TutorScreenPos.TopSmall,
                Pose = TutorPose.ThumbsUp,
            },
        ],
    });

    /// <inheritdoc cref="SharedTutorial.GiveOnShow"/>
    public static Component Trigger(SceneObject offer, SceneObject gift) => SharedTutorial.GiveOnShow(Lesson.Value, offer, gift);
}
