namespace Content;

/// <summary>No player meets it: a list of what the lessons do not use yet, in which the figure does all that it can.</summary>
public static class Exercises
{
    /// <summary>The view that shows the exercises to whoever plays them.</summary>
    public static readonly Asset<ViewIdentifier> View = new(() => new());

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

    static UnitorTutorialStep Wait(
        string name, ATutorialWaitUntil? wait, TutorPose pose, TutorGesture gesture, TutorScreenPos place, params ICondition[] needless) =>
        new()
        {
            StepName = name,
            StepType = TutorialStepType.WaitUntil,
            WaitUntil = wait,
            BlockRaycasts = false,
            ScreenPos = place,
            Pose = pose,
            Gesture = gesture,
            SkipStepIfAnyTrue = needless,
        };
}
