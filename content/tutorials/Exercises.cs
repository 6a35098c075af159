/*
 * Builds one list of eight steps that tries out a click, a drag and several kinds of waiting. Two
 * steps are written out because they need a target to click or slots to drag between. The others
 * come from Wait, which fills in what all waiting steps have in common. View ties the list to the
 * gallery, since one step waits until exactly this view is shown.
 */
namespace Content;

/// <summary>
/// A tutorial for developers, which no player sees. It covers gestures, poses and waits that the real tutorials do not use.
/// </summary>
public static class Exercises
{
    /// <summary>The view in the developers' gallery that shows the tutorial for developers.</summary>
    public static readonly Asset<ViewIdentifier> View = new(() => new());

    /// <summary>
    /// The steps also cover rarely used cases of Tutor. CurlUp is drawn like the idle pose there,
    /// and HeadScratch, Achoo and Dramatic are gestures without a movement of their own, so they
    /// end in its "Startles" state. The last step passes null instead of a wait and is the only one
    /// with a skip condition, one opened mystery box.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> All = new(() => new()
    {
        Steps =
        [
            Wait("exercise.still", new WaitForSlotAnimationsToFinish(), TutorPose.Idle, TutorGesture.HeadScratch, TutorScreenPos.Default),
            new()
            {
                StepName = "exercise.tap",
                StepType = TutorialStepType.ClickButton,
                ClickTarget = new SlotReference(),
                BlockRaycasts = false,
                ExecuteOnEnter = [new SendAnalyticsEvent { EventName = "exercise_begun" }],
                ScreenPos = TutorScreenPos.OpenMysteryBox,
                Pose = TutorPose.PointingExcited,
                Gesture = TutorGesture.PointUp,
            },
            new()
            {
                StepName = "exercise.twins",
                StepType = TutorialStepType.Drag,
                DragFrom = new HighestLevelSlot(),
                DragTo = new HighestLevelCompatibleSlot(),
                BlockRaycasts = false,
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.Pointing,
                Gesture = TutorGesture.GoAhead,
            },
            Wait("exercise.unit", new WaitUntilUnitLevel { RequiredLevel = 2 }, TutorPose.GrandioseHappy, TutorGesture.Giddy, TutorScreenPos.TestIt),
            Wait("exercise.level", new WaitUntilProfileLevel { RequiredLevel = 2 }, TutorPose.ThumbsUp, TutorGesture.OhYeah, TutorScreenPos.BuyButton),
            Wait("exercise.timer", new WaitUntilTimerExpires { TimerID = "autoMergeCooldown" }, TutorPose.CurlUp, TutorGesture.Achoo, TutorScreenPos.TopSmall),
            Wait(
                "exercise.view", new TutorialWaitUntilShow { ViewIdentifier = View }, TutorPose.Dramatic, TutorGesture.Dramatic,
                TutorScreenPos.InYourFace),
            Wait(
                "exercise.box", null, TutorPose.HiBoss, TutorGesture.HiBoss, TutorScreenPos.TestIt,
                new NumMysteryBoxesOpened { ActivationVal = 1 }),
        ],
    });

    /// <summary>
    /// Without skip conditions, the params array is empty and not null, so SkipStepIfAnyTrue then
    /// has no condition that could skip the step.
    /// </summary>
    static UnitorTutorialStep Wait(
        string name, ATutorialWaitUntil? wait, TutorPose pose, TutorGesture gesture, TutorScreenPos screenPos, params ICondition[] skipConditions) =>
        new()
        {
            StepName = name,
            StepType = TutorialStepType.WaitUntil,
            WaitUntil = wait,
            BlockRaycasts = false,
            ScreenPos = screenPos,
            Pose = pose,
            Gesture = gesture,
            SkipStepIfAnyTrue = skipConditions,
        };
}
