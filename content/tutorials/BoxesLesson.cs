/*
 * Leads the player to open a first mystery box by handing over a gift and then pointing at it.
 * Trigger ties the steps in Lesson to the offer and gift of a particular scene, and GiveOnShow
 * starts them from there.
 */
namespace Content;

/// <summary>The first mystery box costs no video.</summary>
public static class BoxesLesson
{
    /// <summary>
    /// The condition holds for 0 opened boxes and fails from 1 on.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "mysteryBox",
        StartConditions = Lessons.When(new NumMysteryBoxesOpened { ActivationRule = ComparisonActivationRule.LessThan, ActivationVal = 1 }),
        Steps =
        [
            Lessons.BringGift,
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = Lessons.Gift.Value,
                ExecuteOnExit = [Lessons.TakeGiftAway],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = Lessons.LightCorner,
                BubbleTerm = "lesson.boxes",
                ScreenPos = TutorScreenPos.OpenMysteryBox,
                Pose = TutorPose.PointingExcited,
            },
        ],
    });

    /// <inheritdoc cref="Lessons.GiveOnShow"/>
    public static Component Trigger(SceneObject offer, SceneObject gift) => Lessons.GiveOnShow(Lesson.Value, offer, gift);
}
