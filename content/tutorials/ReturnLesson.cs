/*
 * Runs the steps for the gift in the window with the offline earnings: Lessons.BringGift comes
 * first, then the player is pointed to the gift until a click or the closing of the window ends
 * the step.
 */
namespace Content;

/// <summary>Whoever comes back for the first time gets for nothing what a video brings later.</summary>
public static class ReturnLesson
{
    public static readonly Asset<TutorialFlag> ReturnTutorialFlag = new(() => new());

    /// <summary>
    /// The gift is taken away and the flag is set on leaving the last step, so both happen whether
    /// or not the player has clicked. Until then, the lesson is not marked as completed.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "return",
        StartConditions = Lessons.Until(ReturnTutorialFlag),
        Steps =
        [
            Lessons.BringGift,
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = Lessons.Gift.Value,
                WaitUntil = new WaitUntilWindow { WindowDefinition = OfflineEarningsWindow.Definition, AwaitingEvent = WindowEventType.Closing },
                ExecuteOnExit = [Lessons.TakeGiftAway, new MarkTutorialFlagCompleted { Flag = ReturnTutorialFlag }],
                BlockRaycasts = false,
                BubbleTerm = "lesson.return",
                ScreenPos = TutorScreenPos.TopSmall,
                Pose = TutorPose.ThumbsUp,
            },
        ],
    });

    /// <inheritdoc cref="Lessons.GiveOnShow"/>
    public static Component Trigger(SceneObject offer, SceneObject gift) => Lessons.GiveOnShow(Lesson.Value, offer, gift);
}
