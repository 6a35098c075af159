namespace Tests;

/// <summary>Plays the tutorials like players who follow the help hand, and like players who ignore it.</summary>
public class TutorialPlaythroughTests : TutorialTest
{
    static bool HasCompleted(TutorialFlag flag) => Tutorials.IsTutorialFlagCompleted(flag);

    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => $"{unit.Level}{(unit.IsEarning ? "*" : "")}",
        UnitBoxController => "b",
        _ => "-",
    }));

    static int BestOnRoad => Slots.Max(slot => slot.Content.OrNull() is SlotUnitController { IsEarning: true } unit ? unit.Level : 0);

    /// <summary>
    /// Plays the current tutorial to its end: does what the help hand shows, and closes the windows and pop-ups that open in between.
    /// </summary>
    /// <param name="allowsSkippedSteps">Whether steps may be skipped because the object at which they point is missing or hidden.</param>
    void PlayTutorial(double seconds, bool allowsSkippedSteps = false)
    {
        var steps = PointingSteps();
        for (double end = Run.Clock.UnscaledNow + seconds; Tutorials.IsTutorialActive;)
        {
            if (Run.Clock.UnscaledNow >= end) Assert.Fail($"Step {Tutorial.CurrentStepIndex} does not end: {Board}");
            if (!CloseWindow()) FollowHand(seconds: 0.5);
        }
        Assert.All(steps, step => Assert.True(step.HasBegun || allowsSkippedSteps, $"What step {step.Index} is about is not there."));
    }

    /// <summary>
    /// Returns a list that is empty at first. Whenever a tutorial step that points at an object ends, this step is added to the list.
    /// HasBegun is false if the step was skipped because its object was missing or hidden.
    /// </summary>
    static List<(int Index, bool HasBegun)> PointingSteps()
    {
        List<(int, bool)> ended = [];
        int begun = Tutorial.CurrentStepIndex;
        Tutorial.SignalOnStepEntered.AddListener((step, index) => begun = index);
        Tutorial.SignalOnWillExitStep.AddListener((step, index) =>
        {
            if (step.HasClickTarget || step.IsDragStep || step.HasSpotlight) ended.Add((index, begun == index));
        });
        return ended;
    }

    /// <summary>Drags one object onto another, even if something else covers them.</summary>
    void DragAnyway(SceneObject from, SceneObject to) => Drag(MiddleOf(from), () => MiddleOf(to));

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"start_coins": 250}""")]
    [InlineData("""{"allow_drag_units_on_track": false}""")]
    [InlineData("""{"allow_merge_units_on_track": false}""")]
    public void A_player_who_follows_the_help_hand_completes_the_intro_tutorial_in_40_seconds(string remote)
    {
        WriteRemoteValues(remote);
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        PlayTutorial(seconds: 40);
        Assert.Equal((2, true), (BestOnRoad, HasCompleted(SharedTutorial.IntroTutorialFlag)));
        AssertConsistent();
        Restart();
        StartForTheFirstTime();
        Advance(1);
        Assert.False(Tutorials.IsTutorialActive);
    }

    /// <summary>The game is killed after each move of the player.</summary>
    [Fact]
    public void The_intro_tutorial_continues_after_a_crash_where_it_was_interrupted()
    {
        for (int starts = 0; ; starts++)
        {
            StartForTheFirstTime();
            Assert.True(starts < 12, Board);
            Advance(0.5);
            if (!Tutorials.IsTutorialActive) break;
            while (CloseWindow()) { }
            FollowHand();
            Advance(1.5);
            Restart(killed: true);
        }
        Assert.Equal(2, Mode.Economy.CurrentLastUnitLevelDiscovered);
        Assert.InRange(Mode.Economy.GetNumUnitsBought(1), 1, 2);
    }

    [Fact]
    public void The_intro_tutorial_can_still_be_completed_after_two_minutes_without_input()
    {
        StartForTheFirstTime();
        Advance(120);
        PlayTutorial(seconds: 60, allowsSkippedSteps: true);
        Assert.Equal((true, true), (BestOnRoad >= 2, HasCompleted(SharedTutorial.IntroTutorialFlag)));
    }

    [Fact]
    public void The_intro_tutorial_ends_if_the_player_discovers_the_third_car_without_following_the_tutorial()
    {
        StartForTheFirstTime();
        Advance(0.5);
        for (int i = 0; i < 4; i++) DragAnyway(BuyButton, BuyButton);
        while (Mode.Economy.CurrentLastUnitLevelDiscovered < 3)
        {
            while (CloseWindow()) { }
            var equals = Slots.Where(slot => slot.Content.OrNull() is IHasUnitLevel)
                .GroupBy(slot => ((IHasUnitLevel)slot.Content!).GetUnitLevel()).First(equals => equals.Count() > 1).ToList();
            DragAnyway(equals[1].Object, equals[0].Object);
            Advance(1);
            Assert.False(SceneObject.FindFirst<NewUnitDiscoveredWindowController>() is { IsVisible: true } && Tutorials.IsTutorialActive
                && Tutorial.CurrentStep is { Active: true } && SceneObject.FindFirst<TutorialLayer>() is { IsSuspended: false });
            Assert.True(Run.Clock.UnscaledNow < 60, Board);
        }
        while (CloseWindow()) { }
        Advance(4);
        Assert.Equal((false, true), (Tutorials.IsTutorialActive, HasCompleted(SharedTutorial.IntroTutorialFlag)));
    }

    /// <summary>Starts a new game in which the intro tutorial has been skipped. The other tutorials are still to come.</summary>
    void StartAfterIntro(int bestCar = 1)
    {
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        Tutorial.SkipIntroTutorial();
        Frame(2);
        if (bestCar > 1) Discover(bestCar);
    }

    [Fact]
    public void The_shop_tutorial_ends_after_six_seconds_and_does_not_block_purchases()
    {
        StartAfterIntro(bestCar: 4);
        Until(() => Tutorials.IsTutorialActive);
        Buy();
        Assert.Equal(1, Mode.Economy.GetNumUnitsBought(1));
        Advance(5);
        Assert.True(Tutorials.IsTutorialActive);
        Advance(1.5);
        Assert.Equal((false, true), (Tutorials.IsTutorialActive, HasCompleted(ShopTutorial.ShopTutorialFlag)));
    }

    [Fact]
    public void The_quests_tutorial_leads_the_player_to_the_reward_of_the_first_quest()
    {
        StartAfterIntro(bestCar: 4);
        Advance(46); // until the shop tutorial is over and the next tutorial may begin
        double before = Diamonds;
        Discover(5);
        Until(() => !CloseWindow() && Tutorials.IsTutorialActive);
        PlayTutorial(seconds: 20);
        Assert.Equal((before + 5, true), (Diamonds, HasCompleted(QuestsTutorial.QuestsTutorialFlag)));
    }

    [Fact]
    public void A_new_car_and_an_unlocked_feature_and_a_level_up_and_a_tutorial_are_shown_one_after_another()
    {
        StartAfterIntro(bestCar: 4);
        Advance(46); // until the shop tutorial is over and the next tutorial may begin
        var twins = Slots.Where(slot => !slot.IsOccupied).Take(2).ToList();
        foreach (var slot in twins) Mode.SlotContentManager.AddUnitToSlot(4, slot);
        Mode.Economy.AddPlayerXP(4); // one point less than the next player level needs
        Drag(twins[0].Object, twins[1].Object);
        for (double end = Run.Clock.UnscaledNow + 30; !Log.Contains("tutorial"); Assert.True(Run.Clock.UnscaledNow < end))
        {
            string[] seen =
            [
                .. SceneObject.FindFirst<NewUnitDiscoveredWindowController>() is { IsVisible: true } ? ["car"] : Array.Empty<string>(),
                .. SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() != null ? ["level-up"] : Array.Empty<string>(),
                .. FeatureUnlockAnim.Instance!.Content.Active ? ["banner"] : Array.Empty<string>(),
                .. SceneObject.FindFirst<TutorialLayer>() is { IsSuspended: false } ? ["tutorial"] : Array.Empty<string>(),
            ];
            Assert.True(seen.Length < 2, string.Join(" and ", seen));
            if (seen is [var one] && Log.LastOrDefault() != one) Log.Add(one);
            CloseWindow();
        }
        Assert.Equal("car banner level-up tutorial", TakeLog());
        PlayTutorial(seconds: 20);
        Assert.True(HasCompleted(QuestsTutorial.QuestsTutorialFlag));
    }

    /// <param name="car">The level of the new car: 4 unlocks the shop and the shop tutorial, 5 the quests and the quests tutorial.</param>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void A_tutorial_starts_after_a_restart_if_the_game_was_closed_before_the_tutorial_began(int car)
    {
        StartAfterIntro(bestCar: car - 1);
        if (car == 5) Advance(46); // until the shop tutorial is over and the next tutorial may begin
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = car;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(car, Mode.Definition));
        Frame();
        Restart();
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        var flag = car == 4 ? ShopTutorial.ShopTutorialFlag : QuestsTutorial.QuestsTutorialFlag;
        PlayTutorial(seconds: 20);
        Assert.True(HasCompleted(flag));
    }

    /// <param name="leavesShop">Whether the player leaves the shop right after receiving the diamonds, instead of buying a car with
    /// them.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_diamonds_tutorial_gives_its_diamonds_only_once(bool leavesShop)
    {
        StartAfterIntro(bestCar: 4);
        Advance(7);
        double before = Diamonds;
        VisitShop();
        Opened<ShopItemWindowController>(); // the pop-up with the diamonds must not open before the shop is completely visible
        Until(() => Diamonds == before + 10);
        if (leavesShop)
        {
            while (CloseWindow()) { }
            Press(Key.Escape);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
            Advance(1);
            Assert.False(Tutorials.IsTutorialActive);
        }
        else
        {
            PlayTutorial(seconds: 20);
            Assert.Equal("b", Board.Split(' ').Single(place => place != "-"));
            Press(Key.Escape);
            Advance(1);
        }
        double left = Diamonds;
        VisitShop();
        Advance(1);
        Assert.Equal(left, Diamonds);
    }

    void VisitShop() => Tap(SceneObject.FindFirst<ShopButton>()!);

    [Fact]
    public void The_upgrade_tutorial_leads_to_an_upgrade_that_the_player_can_afford()
    {
        StartAfterIntro(bestCar: 4);
        Advance(7);
        Tutorials.SetTutorialFlagCompleted(DiamondsTutorial.DiamondsTutorialFlag, true);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 6000), save: true);
        VisitShop();
        Until(() => Tutorials.IsTutorialActive);
        PlayTutorial(seconds: 20);
        Until(() => Coins == 1000);
        Assert.True(HasCompleted(UpgradeTutorial.UpgradeTutorialFlag));
    }

    [Fact]
    public void Only_the_first_offline_earnings_are_multiplied_without_a_video()
    {
        StartAfterIntro();
        Mode.SlotContentManager.AddUnitToSlot(3, Slots[0])!.IsEarning = true;
        for (int visit = 1; visit <= 2; visit++)
        {
            double before = Coins;
            MinimiseFor(TimeSpan.FromMinutes(10));
            Opened<OfflineEarningsWindowController>();
            Advance(1);
            Assert.Equal(visit == 1, Tutorials.IsTutorialActive);
            if (visit == 2) break;
            PlayTutorial(seconds: 10);
            Until(() => !CloseWindow() && UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
            Assert.True(Coins > before + 2.9 * 0.3 * 19 * 600, $"{Coins - before}");
        }
        Assert.True(SceneObject.FindFirst<VideoButtonWithErrorMessage>()!.Object.ActiveInHierarchy);
    }
}
