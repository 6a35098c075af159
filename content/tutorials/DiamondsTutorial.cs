namespace Content;

/// <summary>Gives the player diamonds when he first comes to the shop, and shows him a car for them.</summary>
public static class DiamondsTutorial
{
    /// <summary>Up to this car they are enough.</summary>
    const int LastCar = 8;

    public static readonly Asset<TutorialFlag> DiamondsTutorialFlag = new(() => new());
    static readonly Asset<TutorialSceneObjectReference> Rows = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "diamonds",
        StartConditions = SharedTutorial.Until(
            DiamondsTutorialFlag,
            new LastUnitLevelDiscovered { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = LastCar },
            new NumSlotOccupiedWithUnits { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = 3 }),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new GiveTutorialCurrencyReward { CurrencyReward = new(CurrencyID.Diamonds, 10) },
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = DiamondsTutorialFlag }], // before he is paid, so that it comes once
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new ScrollToEntry { Scroller = Rows.Value, Entry = new ShopEntryForDiamondsReference() },
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = new ShopEntryForDiamondsBuyButtonReference(),
                AdditionalSpotlightTargets = [new ShopEntryForDiamondsReference()],
                OverlayType = TutorialOverlayType.Spotlight,
                SpotlightMaxCornerRadius = SharedTutorial.LightCorner,
                BubbleTerm = "lesson.diamonds",
                ScreenPos = TutorScreenPos.TopSmall,
                Pose = TutorPose.ThumbsUp,
            },
        ],
    });

    /// <param name="rows">Those of the shop, which scroll.</param>
    public static Component Trigger(SceneObject rows) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Rows, rows)],
    };
}
