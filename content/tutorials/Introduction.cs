namespace Content;

/// <summary>
/// The tutorial for the first half minute: the player buys a car, sends it onto the road, merges it with another one and sends out the
/// result. The player can also do other things in the meantime. Steps that are already done are skipped.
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
            new() // Gives the car on the road time to earn its first money.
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
            new() // Gives another car to players who have fewer than two, because the next steps show how to merge two cars.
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
            Merge(TutorScreenPos.TestIt, forAltBoards: false),
            Merge(TutorScreenPos.TopSmall, forAltBoards: true),
            WaitForNewCarWindow,
            SendOut("intro.again", TutorPose.PointingExcited, new IsHighestLevelUnitEarning(), Knows(3)),
            WaitForNewCarWindow, // the player may have discovered another new car during the previous step
            new()
            {
                StepType = TutorialStepType.None,
                ExecuteOnEnter = [new MarkTutorialFlagCompleted { Flag = SharedTutorial.IntroTutorialFlag }],
                BlockRaycasts = false,
                Active = false,
            },
            new() // Praises the player, but only if a car is on the road. Otherwise, the board's help hand shows what to do.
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
    /// <summary>Whether all slots that a new player has are occupied, for example by free cars.</summary>
    static ICondition HasNoRoom => new NumSlotOccupiedWithUnits { ActivationVal = 4 };
    static ICondition HasTwoCars => new NumSlotOccupiedWithUnits { ActivationVal = 2 };

    static ICondition Knows(int level) => new LastUnitLevelDiscovered { ActivationVal = level };

    /// <summary>Waits until no window is open, so that the tutorial's robot does not speak while a new car is presented.</summary>
    static UnitorTutorialStep WaitForNewCarWindow => new()
    {
        StepType = TutorialStepType.WaitUntil,
        WaitUntil = new WaitForAllWindowsToClose { SkipIfNoWindowsOpened = true },
        BlockRaycasts = false,
        Active = false,
    };

    static UnitorTutorialStep SendOut(string term, TutorPose pose, params IEnumerable<ICondition> skipConditions) => new()
    {
        StepType = TutorialStepType.Drag,
        DragFrom = BestCar.Value,
        DragTo = Road.Value,
        BlockRaycasts = false,
        BubbleTerm = term,
        ScreenPos = TutorScreenPos.TestIt,
        Pose = pose,
        SkipStepIfAnyTrue = [HasNoRoad, .. skipConditions],
    };

    /// <param name="forAltBoards">True for a step that is only played on boards that the tutorial's robot would cover at its usual
    /// position. False for a step that is only played on all other boards.</param>
    static UnitorTutorialStep Merge(TutorScreenPos screenPos, bool forAltBoards) => new()
    {
        StepType = TutorialStepType.Drag,
        DragFrom = new MergeableSlot { Order = 1 },
        DragTo = new MergeableSlot(),
        BlockRaycasts = false,
        BubbleTerm = "intro.merge",
        ScreenPos = screenPos,
        Pose = TutorPose.Pointing,
        SkipStepIfAnyTrue =
        [
            new IsUseAltTutorPositionForFirstMerge { ActivationRule = forAltBoards ? BoolActivationRule.IsFalse : BoolActivationRule.IsTrue },
            Knows(2),
        ],
    };
}
