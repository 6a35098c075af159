/*
 * Runs a lesson of a single step; its start conditions do not look at the road, so add the
 * component from Trigger only where there is none.
 */
namespace Content;

/// <summary>Explains how units earn money, when the player first enters a world without a road.</summary>
public static class NoRoadTutorial
{
    public static readonly Asset<TutorialFlag> NoRoadTutorialFlag = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "noRoad",
        StartConditions = SharedTutorial.Until(NoRoadTutorialFlag),
        Steps =
        [
            new()
            {
                // The flag is set on entering, so the lesson counts as done even if the player
                // leaves before tapping.
                StepType = TutorialStepType.TapToContinue,
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = NoRoadTutorialFlag }],
                OverlayType = TutorialOverlayType.DarkenBg,
                BubbleTerm = "lesson.no_road",
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.ThumbsUp,
            },
        ],
    });

    public static Component Trigger() => new TriggerTutorialWhenPlayerIsFree { TutorialPreset = Lesson.Value };
}
