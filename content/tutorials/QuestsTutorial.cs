/*
 * Leads from the quests button through the quests window to the reward and then to the countdown.
 * The steps are static and know scene objects only through references, which two components fill:
 * Trigger binds the button and starts the lesson, and Assigner binds the countdown and the arrow
 * of the window. Assigner's component must therefore be part of the quests window, or the last
 * step has nothing to point at.
 */
namespace Content;

/// <summary>
/// Shows the player how to claim the reward of a quest, and announces new quests. The first quest is completed as soon as the player gets
/// it.
/// </summary>
public static class QuestsTutorial
{
    /// <summary>
    /// Set on entering the last step. A lesson that is broken off earlier is not marked as
    /// completed, and the other start conditions decide whether it can start again.
    /// </summary>
    public static readonly Asset<TutorialFlag> QuestsTutorialFlag = new(() => new());
    /// <summary>
    /// These are keys, not objects: the same instances must be used in the steps and in
    /// ReferencedObjects, because they connect the two.
    /// </summary>
    static readonly Asset<TutorialSceneObjectReference> QuestsButton = new(() => new()), Countdown = new(() => new()), Arrow = new(() => new());

    /// <summary>
    /// The number of visits must be below 1, so 0 visits let the lesson start and a single visit
    /// rules it out. The step without a bubble waits for the window to open, because the next
    /// target, the claim button, belongs to an entry in it.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "quests",
        StartConditions = SharedTutorial.Until(
            QuestsTutorialFlag,
            new IsNewestFeature { FeatureID = FeatureIDs.Quests },
            new IsQuestActive { QuestDefinition = QuestPool.FirstQuest.Value },
            new NumTimesFeatureVisited { FeatureID = FeatureIDs.Quests, ActivationRule = ComparisonActivationRule.LessThan, ActivationVal = 1 }),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = QuestsButton.Value,
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                BubbleTerm = "lesson.quests",
                ScreenPos = TutorScreenPos.BuyButton,
                Pose = TutorPose.GrandioseHappy,
            },
            new()
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new WaitUntilWindow { WindowDefinition = QuestsWindow.Definition, AwaitingEvent = WindowEventType.Open },
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = new QuestEntryClaimButtonReference { QuestDefinition = QuestPool.FirstQuest.Value },
                AdditionalSpotlightTargets = [new QuestEntryReference { QuestDefinition = QuestPool.FirstQuest.Value }],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                BubbleTerm = "lesson.quests.claim",
                ScreenPos = TutorScreenPos.Lower,
                Pose = TutorPose.Pointing,
            },
            new()
            {
                StepType = TutorialStepType.TapToContinue,
                AdditionalSpotlightTargets = [Countdown.Value],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                ShowOnEnter = [Arrow.Value],
                HideOnExit = [Arrow.Value],
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = QuestsTutorialFlag }],
                BubbleTerm = "lesson.quests.more",
                ScreenPos = TutorScreenPos.Lower,
                Pose = TutorPose.Pointing,
            },
        ],
    });

    /// <summary>
    /// Only the button is bound here, because the countdown and the arrow come with the window,
    /// which is created separately.
    /// </summary>
    public static Component Trigger(SceneObject button) => new TriggerTutorialOnQuestCompleted
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(QuestsButton, button)],
    };

    /// <summary>Makes two objects of the quests window available to the tutorial, as soon as the window is created.</summary>
    public static Component Assigner(SceneObject countdown, SceneObject arrow) => new TutorialOnCreateReferencesAssigner
    {
        ReferencedObjects = [new(Countdown, countdown), new(Arrow, arrow)],
    };
}
