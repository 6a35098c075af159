namespace Content;

/// <summary>Shows how to build a place when there is no room left.</summary>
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
                ScreenPos = TutorScreenPos.OpenMysteryBox, // further down his speech would lie on the button
                Pose = TutorPose.Pointing,
            },
        ],
    });

    public static Component Trigger(NextSlotPlaceholderVisual place) => new SlotConstructionTutorialTrigger
    {
        TutorialPreset = Lesson.Value,
        NextSlotPlaceholder = place,
        ReferencedObjects = [new(StartButton, place.ButtonStartConstruction.Object)],
    };
}
