namespace Content;

/// <summary>Gives the player some diamonds in the shop, only once, and shows which car can be bought with them.</summary>
public static class DiamondsTutorial
{
    /// <summary>
    /// The tutorial only starts while the player's best car has at most this level. Later, the car that the tutorial offers costs more
    /// diamonds than the tutorial gives.
    /// </summary>
    const int MaxBestCar = 8;

    public static readonly Asset<TutorialFlag> DiamondsTutorialFlag = new(() => new());
    static readonly Asset<TutorialSceneObjectReference> Rows = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "diamonds",
        StartConditions = SharedTutorial.Until(
            DiamondsTutorialFlag,
            new LastUnitLevelDiscovered { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = MaxBestCar },
            new NumSlotOccupiedWithUnits { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = 3 }),
        Steps =
        [
            new() // Lets the shop open completely. Otherwise, the pop-up with the diamonds would fade in at the same time.
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 0.3f,
                Active = false,
            },
            new()
            {
                StepType = TutorialStepType.WaitUntil,
                WaitUntil = new GiveTutorialCurrencyReward { CurrencyReward = new(CurrencyID.Diamonds, 10) },
                // Marks the tutorial as completed before the player gets the diamonds, so that the player gets them only once.
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = DiamondsTutorialFlag }],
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

    /// <param name="rows">The scrolling list of the shop.</param>
    public static Component Trigger(SceneObject rows) => new TriggerTutorialOnShow
    {
        TutorialPreset = Lesson.Value,
        ReferencedObjects = [new(Rows, rows)],
    };
}
