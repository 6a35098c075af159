namespace Content;

/// <summary>Shows the player how to build a new slot when the board is full and nothing on it can merge.</summary>
public static class SlotTutorial
{
    static readonly Asset<TutorialSceneObjectReference> StartButton = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "place",
        StartConditions = SharedTutorial.When(),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = StartButton.Value,
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                BubbleTerm = "lesson.place",
                ScreenPos = TutorScreenPos.OpenMysteryBox, // further down, the speech bubble would cover the button that the player has to click
                Pose = TutorPose.Pointing,
            },
        ],
    });

    public static Component Trigger(NextSlotPlaceholderVisual nextSlot) => new SlotConstructionTutorialTrigger
    {
        TutorialPreset = Lesson.Value,
        NextSlotPlaceholder = nextSlot,
        ReferencedObjects = [new(StartButton, nextSlot.ButtonStartConstruction.Object)],
    };
}
