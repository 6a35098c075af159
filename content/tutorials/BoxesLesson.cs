using Engine;
using Framework.Values.Conditions;
using Game.Tutorials.Engine;
using Game.Tutorials.Game;

namespace Content.Tutorials;

/// <summary>The first mystery box costs no video.</summary>
public static class BoxesLesson
{
    static readonly Asset<TutorialSceneObjectReference> Offer = new(() => new()), Gift = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "mysteryBox",
        StartConditions = Lessons.When(new NumMysteryBoxesOpened { ActivationRule = ComparisonActivationRule.LessThan, ActivationVal = 1 }),
        Steps =
        [
            new() // The window grows open.
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 0.6f,
                ExecuteOnEnter = [new SetToggleState { Toggle = Offer.Value, State = true }],
                BlockRaycasts = false,
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = Gift.Value,
                ExecuteOnExit = [new SetToggleState { Toggle = Offer.Value }],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = Lessons.LightCorner,
                BubbleTerm = "lesson.boxes",
                ScreenPos = TutorScreenPos.OpenMysteryBox,
                Pose = TutorPose.PointingExcited,
            },
        ],
    });

    /// <param name="offer">Its toggle puts the gift in the place of the video.</param>
    public static Component Trigger(SceneObject offer, SceneObject gift) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Offer, offer), new(Gift, gift)],
    };
}
