/*
 * Starts a single hint through the component from Trigger, which ties the lesson to the gate that
 * hides the shop.
 */
namespace Content;

/// <summary>Points at the shop button when the shop is unlocked.</summary>
public static class ShopTutorial
{
    public static readonly Asset<TutorialFlag> ShopTutorialFlag = new(() => new());
    static readonly Asset<TutorialSceneObjectReference> ShopButton = new(() => new());

    /// <summary>
    /// The flag is set on entering, unlike in ReturnTutorial, so the hint is not repeated if the
    /// player ignores it. A click ends the step, and so does the wait, which has a timeout of 6.
    /// </summary>
    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "shop",
        StartConditions = SharedTutorial.Until(ShopTutorialFlag, new IsNewestFeature { FeatureID = FeatureIDs.Shop }),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButtonWithExpiration,
                ClickTarget = ShopButton.Value,
                WaitUntil = new WaitUntilSequencerIsClear { Timeout = 6 },
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = ShopTutorialFlag }],
                BlockRaycasts = false,
                BubbleTerm = "lesson.shop",
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.Pointing,
            },
        ],
    });

    /// <summary>
    /// The button is passed in here because the static step knows only the reference ShopButton.
    /// </summary>
    public static Component Trigger(HideUntilUnitDiscovered gate, SceneObject button) => new TriggerTutorialOnUnlock
    {
        TutorialPreset = Lesson.Value,
        Unlocker = gate,
        ReferencedObjects = [new(ShopButton, button)],
    };
}
