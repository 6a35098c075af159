namespace Content;

/// <summary>
/// The first half minute: the player buys a car, sends it out, merges it and sends it out again. Nothing is locked meanwhile, and
/// whatever he has done by himself is not asked for.
/// </summary>
public static class Introduction
{
    static readonly Asset<UnitPurchaseButtonReference> BuyButton = new(() => new());
    static readonly Asset<EarningAreaReference> Road = new(() => new());
    static readonly Asset<HighestLevelSlot> BestCar = new(() => new());

    public static readonly Asset<UnitorTutorialStepList> Lesson = new(() => new()
    {
        AnalyticsID = "intro",
        StartConditions = SharedTutorial.Until(
            SharedTutorial.IntroTutorialFlag,
            new LastUnitLevelDiscovered { ActivationRule = ComparisonActivationRule.LessOrEqualsTo, ActivationVal = 2 }),
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = BuyButton.Value,
                ExecuteOnExit = [new TriggerEventNewUnitDiscovered()],
                OverlayType = TutorialOverlayType.Spotlight,
                BlockRaycasts = false,
                BubbleTerm = "intro.buy",
                ScreenPos = TutorScreenPos.BuyButton,
                Pose = TutorPose.HiBoss,
                Gesture = TutorGesture.HiBoss,
                SkipStepIfAnyTrue = [new NumUnitsBoughtAtLevel { ActivationVal = 1 }, HasNoRoom, Knows(2)],
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = new UnitBoxFromShopReference(),
                BlockRaycasts = false,
                BubbleTerm = "intro.open",
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.PointingExcited,
                SkipStepIfAnyTrue = [Knows(2)],
            },
            SendOut("intro.drive", TutorPose.Pointing, HasCarOnRoad, Knows(2)),
            new() // It pays for the first time.
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 2,
                BlockRaycasts = false,
                Active = false,
                SkipOnlyIfPreviousSkipped = true,
                SkipStepIfAnyTrue = [HasCarOnRoad, HasNoRoad, HasTwoCars, Knows(2)],
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = BuyButton.Value,
                BlockRaycasts = false,
                Active = false,
                SkipStepIfAnyTrue = [HasTwoCars, Knows(2)],
            },
            new() // For whoever could not pay.
            {
                StepType = TutorialStepType.None,
                ExecuteOnEnter = [new SpawnUnitBox { BoxQuality = BoxQuality.Shop }],
                BlockRaycasts = false,
                Active = false,
                SkipStepIfAnyTrue = [HasTwoCars, Knows(2)],
            },
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = BestCar.Value,
                BlockRaycasts = false,
                BubbleTerm = "intro.call",
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.PointingExcited,
                SkipStepIfAnyTrue =
                [
                    new IsMergingUnitsOnTrackAllowed(),
                    HasEmptyRoad,
                    Knows(2),
                ],
            },
            Merge(TutorScreenPos.TestIt, BoolActivationRule.IsTrue),
            Merge(TutorScreenPos.TopSmall, BoolActivationRule.IsFalse),
            SeeNewCar,
            SendOut("intro.again", TutorPose.PointingExcited, new IsHighestLevelUnitEarning(), Knows(3)),
            SeeNewCar, // that of a player who has gone on by himself
            new()
            {
                StepType = TutorialStepType.None,
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = SharedTutorial.IntroTutorialFlag }],
                BlockRaycasts = false,
                Active = false,
            },
            new() // Whoever has sent nobody out yet earns no praise. The hand shows him how.
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 3,
                BlockRaycasts = false,
                SkipStepIfAnyTrue = [HasEmptyRoad],
                BubbleTerm = "intro.done",
                ScreenPos = TutorScreenPos.TestIt,
                Pose = TutorPose.ThumbsUp,
                Gesture = TutorGesture.OhYeah,
            },
        ],
    });

    static ICondition HasCarOnRoad => new NumUnitsOnRoad { ActivationVal = 1 };
    static ICondition HasEmptyRoad => new NumUnitsOnRoad { ActivationRule = ComparisonActivationRule.LessThan, ActivationVal = 1 };
    static ICondition HasNoRoad => new HasEarningArea { ActivationRule = BoolActivationRule.IsFalse };
    /// <summary>Free cars have taken all places of the beginning.</summary>
    static ICondition HasNoRoom => new NumSlotOccupiedWithUnits { ActivationVal = 4 };
    static ICondition HasTwoCars => new NumSlotOccupiedWithUnits { ActivationVal = 2 };

    static ICondition Knows(int level) => new LastUnitLevelDiscovered { ActivationVal = level };

    /// <summary>The robot does not speak before its window.</summary>
    static UnitorTutorialStep SeeNewCar => new()
    {
        StepType = TutorialStepType.WaitUntil,
        WaitUntil = new WaitForAllWindowsToClose { SkipIfNoWindowsOpened = true },
        BlockRaycasts = false,
        Active = false,
    };

    static UnitorTutorialStep SendOut(string term, TutorPose pose, params IEnumerable<ICondition> needless) => new()
    {
        StepType = TutorialStepType.Drag,
        DragFrom = BestCar.Value,
        DragTo = Road.Value,
        BlockRaycasts = false,
        BubbleTerm = term,
        ScreenPos = TutorScreenPos.TestIt,
        Pose = pose,
        SkipStepIfAnyTrue = [HasNoRoad, .. needless],
    };

    /// <param name="otherBoards">Where this one would hide what it is about.</param>
    static UnitorTutorialStep Merge(TutorScreenPos place, BoolActivationRule otherBoards) => new()
    {
        StepType = TutorialStepType.Drag,
        DragFrom = new MergeableSlot { Order = 1 },
        DragTo = new MergeableSlot(),
        BlockRaycasts = false,
        BubbleTerm = "intro.merge",
        ScreenPos = place,
        Pose = TutorPose.Pointing,
        SkipStepIfAnyTrue = [new IsUseAltTutorPositionForFirstMerge { ActivationRule = otherBoards }, Knows(2)],
    };
}
