/*
 * Describes the steps that bring a gift, wait for a click on it and take it away again, using the
 * parts in SharedTutorial. A caller attaches the component from Trigger, which passes the steps
 * together with the scene's own offer and gift.
 */
namespace Content;

/// <summary>Lets the player open the first small mystery box without watching a video.</summary>
public static class BoxesTutorial
{
    /// <summary>
    /// BringGift has to come first, because the next step waits for a click on that gift.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "mysteryBox",
        StartConditions = SharedTutorial.When(new NumMysteryBoxesOpened { ActivationRule = ComparisonActivationRule.LessThan, ActivationVal = 1 }),
        Steps =
        [
            SharedTutorial.BringGift,
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = SharedTutorial.Gift.Value,
                ExecuteOnExit = [SharedTutorial.TakeGiftAway],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                BubbleTerm = "lesson.boxes",
                ScreenPos = TutorScreenPos.OpenMysteryBox,
                Pose = TutorPose.PointingExcited,
            },
        ],
    });

    /// <inheritdoc cref="SharedTutorial.GiveOnShow"/>
    public static Component Trigger(SceneObject offer, SceneObject gift) => SharedTutorial.GiveOnShow(Lesson.Value, offer, gift);
}
