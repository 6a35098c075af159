/*
 * Goes through the lessons in simulated time, without a window, as players who obey, hesitate, run
 * ahead, leave or are cut off by a crash. Most tests bring the game to the point where a lesson is
 * due, wait until it is active and let Follow do what the hand shows. They then check the lesson's
 * flag and what was gained or paid. StartAfterTheFirst skips the first lesson for tests of the
 * later ones, and a restart shows what the save has kept.
 */
namespace Tests;

/// <summary>The lessons as players go through them: some do what the hand shows, some do not.</summary>
public class LessonTests : TutorialTest
{
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    static bool Knows(TutorialFlag flag) => Tutorials.IsTutorialFlagCompleted(flag);

    /// <summary>
    /// One word for each place: "2*" is a car of level 2 that earns, "b" a box and "-" anything
    /// else, such as an empty place.
    /// </summary>
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => $"{unit.Level}{(unit.IsEarning ? "*" : "")}",
        UnitBoxController => "b",
        _ => "-",
    }));

    /// <summary>
    /// 0 if no car is on the road.
    /// </summary>
    static int BestOnRoad => Slots.Max(slot => slot.Content.OrNull() is SlotUnitController { IsEarning: true } unit ? unit.Level : 0);

    /// <summary>Does what he is shown, and taps away what comes between.</summary>
    /// <param name="misses">Something that a step is about may have gone before it begins.</param>
    void Follow(double seconds, bool misses = false)
    {
        // Has to listen before the first step ends. The list goes on filling while the loop runs.
        var steps = PointingSteps();
        // Ends at once if no lesson is active, so wait for one before the call if it has to be
        // followed.
        for (double end = Run.Clock.UnscaledNow + seconds; Tutorials.IsTutorialActive;)
        {
            if (Run.Clock.UnscaledNow >= end) Assert.Fail($"Step {Tutorial.CurrentStepIndex} does not end: {Board}");
            // A window goes first; the hand is followed only in a round that had none to close.
            if (!CloseWindow()) FollowHand(seconds: 0.5);
        }
        Assert.All(steps, step => Assert.True(step.HasBegun || misses, $"What step {step.Index} is about is not there."));
    }

    /// <summary>Those that end from now on, and whether all that they are about was there when they began.</summary>
    static List<(int Index, bool HasBegun)> PointingSteps()
    {
        List<(int, bool)> ended = [];
        // The current step was entered before anyone listened here, so its index is taken as
        // begun.
        int begun = Tutorial.CurrentStepIndex;
        Tutorial.SignalOnStepEntered.AddListener((step, index) => begun = index);
        Tutorial.SignalOnWillExitStep.AddListener((step, index) =>
        {
            // A step that ends without having been entered leaves begun at an earlier index: if 3
            // ends while begun is 2, it is noted as (3, false). Steps that point at nothing are
            // left out.
            if (step.HasClickTarget || step.IsDragStep || step.HasSpotlight) ended.Add((index, begun == index));
        });
        return ended;
    }

    /// <summary>Does not care what lies on top.</summary>
    void Pull(SceneObject from, SceneObject to) => Drag(MiddleOf(from), () => MiddleOf(to));

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"start_coins": 250}""")]
    [InlineData("""{"allow_drag_units_on_track": false}""")]
    [InlineData("""{"allow_merge_units_on_track": false}""")]
    public void Whoever_follows_the_hand_has_a_better_car_on_the_road_after_half_a_minute(string remote)
    {
        WriteRemoteValues(remote);
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        Follow(seconds: 40);
        Assert.Equal((2, true), (BestOnRoad, Knows(SharedTutorial.IntroTutorialFlag)));
        AssertConsistent();
        // The lesson must not come back, so its flag has to be in the save.
        Restart();
        StartForTheFirstTime();
        Advance(1);
        Assert.False(Tutorials.IsTutorialActive);
    }

    /// <summary>Killed after each move.</summary>
    [Fact]
    public void The_first_lesson_goes_on_where_a_crash_has_ended_it()
    {
        // Each round makes one move and is then killed, so the lesson can only get on through what
        // was saved. Twelve starts are the limit for one that goes round in circles.
        for (int starts = 0; ; starts++)
        {
            StartForTheFirstTime();
            Assert.True(starts < 12, Board);
            Advance(0.5);
            if (!Tutorials.IsTutorialActive) break;
            while (CloseWindow()) { }
            FollowHand();
            // Time for the move to take effect before the kill.
            Advance(1.5);
            Restart(killed: true);
        }
        Assert.Equal(2, Mode.Economy.CurrentLastUnitLevelDiscovered);
        // One or two cars of level 1 were bought: a crash must not make the lesson ask for them
        // again and again.
        Assert.InRange(Mode.Economy.GetNumUnitsBought(1), 1, 2);
    }

    [Fact]
    public void Whoever_touches_nothing_for_two_minutes_still_learns_it_all()
    {
        StartForTheFirstTime();
        Advance(120);
        // After two minutes, some of what the steps are about may be gone, hence the misses.
        Follow(seconds: 60, misses: true);
        Assert.Equal((true, true), (BestOnRoad >= 2, Knows(SharedTutorial.IntroTutorialFlag)));
    }

    [Fact]
    public void Nothing_is_asked_of_whoever_runs_ahead()
    {
        StartForTheFirstTime();
        Advance(0.5);
        // A drag from the control to itself is a press. Four cars of level 1 make two of level 2
        // and these one of level 3, just enough for the loop below.
        for (int i = 0; i < 4; i++) Pull(Buying, Buying);
        while (Mode.Economy.CurrentLastUnitLevelDiscovered < 3)
        {
            while (CloseWindow()) { }
            var equals = Slots.Where(slot => slot.Content.OrNull() is IHasUnitLevel)
                .GroupBy(slot => ((IHasUnitLevel)slot.Content!).GetUnitLevel()).First(equals => equals.Count() > 1).ToList();
            Pull(equals[1].Object, equals[0].Object);
            Advance(1);
            // The window of a new car and a step of the lesson must not both ask for attention; a
            // suspended layer does not count.
            Assert.False(SceneObject.FindFirst<NewUnitDiscoveredWindowController>() is { IsVisible: true } && Tutorials.IsTutorialActive
                && Tutorial.CurrentStep is { Active: true } && SceneObject.FindFirst<TutorialLayer>() is { IsSuspended: false });
            Assert.True(Run.Clock.UnscaledNow < 60, Board);
        }
        while (CloseWindow()) { }
        Advance(4);
        Assert.Equal((false, true), (Tutorials.IsTutorialActive, Knows(SharedTutorial.IntroTutorialFlag)));
    }

    /// <summary>With the later lessons before him.</summary>
    void StartAfterTheFirst(int bestCar = 1)
    {
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        Tutorial.SkipIntroTutorial();
        Frame(2);
        if (bestCar > 1) Discover(bestCar);
    }

    [Fact]
    public void The_shop_is_pointed_at_for_six_seconds_while_the_player_goes_on()
    {
        StartAfterTheFirst(bestCar: 4);
        Until(() => Tutorials.IsTutorialActive);
        // A purchase in the middle of the lesson must work, which shows that it does not block the
        // player.
        Buy();
        Assert.Equal(1, Mode.Economy.GetNumUnitsBought(1));
        Advance(5);
        Assert.True(Tutorials.IsTutorialActive);
        // 5 seconds were too few, 6.5 are enough, so the end lies in between.
        Advance(1.5);
        Assert.Equal((false, true), (Tutorials.IsTutorialActive, Knows(ShopTutorial.ShopTutorialFlag)));
    }

    [Fact]
    public void The_first_quest_is_claimed_with_two_clicks()
    {
        StartAfterTheFirst(bestCar: 4);
        Advance(46); // the shop, and time to play
        // Read before the fifth car is found, so that the quest's 5 diamonds show up as the
        // difference.
        double before = Diamonds;
        Discover(5);
        // Closes one window at a time, and is content only when none was left to close and the
        // lesson is active.
        Until(() => !CloseWindow() && Tutorials.IsTutorialActive);
        Follow(seconds: 20);
        Assert.Equal((before + 5, true), (Diamonds, Knows(QuestsTutorial.QuestsTutorialFlag)));
    }

    [Fact]
    public void Banner_celebration_and_lesson_come_one_after_another()
    {
        StartAfterTheFirst(bestCar: 4);
        Advance(46); // the shop, and time to play
        var twins = Slots.Where(slot => !slot.IsOccupied).Take(2).ToList();
        // Merging these gives car 5, and with it the new level, so window, banner, celebration and
        // lesson all become due together.
        foreach (var slot in twins) Mode.SlotContentManager.AddUnitToSlot(4, slot);
        Mode.Economy.AddPlayerXP(4); // one more is a new level
        Drag(twins[0].Object, twins[1].Object);
        // The time limit is checked after each round, and the loop ends once the lesson has been
        // noted.
        for (double end = Run.Clock.UnscaledNow + 30; !Log.Contains("lesson"); Assert.True(Run.Clock.UnscaledNow < end))
        {
            string[] seen =
            [
                .. SceneObject.FindFirst<NewUnitDiscoveredWindowController>() is { IsVisible: true } ? ["car"] : Array.Empty<string>(),
                .. SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() != null ? ["celebration"] : Array.Empty<string>(),
                .. FeatureUnlockAnim.Instance!.Content.Active ? ["banner"] : Array.Empty<string>(),
                .. SceneObject.FindFirst<TutorialLayer>() is { IsSuspended: false } ? ["lesson"] : Array.Empty<string>(),
            ];
            Assert.True(seen.Length < 2, string.Join(" and ", seen));
            // Noted only when it differs from the last one, so something seen for many rounds is
            // one word. If it came back after another, it would be noted again and spoil the order
            // below.
            if (seen is [var one] && Log.LastOrDefault() != one) Log.Add(one);
            CloseWindow();
        }
        Assert.Equal("car banner celebration lesson", TakeLog());
        Follow(seconds: 20);
        Assert.True(Knows(QuestsTutorial.QuestsTutorialFlag));
    }

    /// <summary>What has opened, and the prize that waits, are shown when he is back.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void Who_leaves_before_a_lesson_begins_has_it_the_next_time(int car)
    {
        StartAfterTheFirst(bestCar: car - 1);
        if (car == 5) Advance(46); // the shop, and time to play
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = car;
        // Announces the car but allows just a frame before the restart, too little for the lesson
        // to begin. The next start must find it due from the save.
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(car, Mode.Definition));
        Frame();
        Restart();
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive);
        var lesson = car == 4 ? ShopTutorial.ShopTutorialFlag : QuestsTutorial.QuestsTutorialFlag;
        Follow(seconds: 20);
        Assert.True(Knows(lesson));
    }

    /// <summary>Also for whoever leaves as soon as he has them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Diamonds_for_a_car_are_given_once(bool leaves)
    {
        StartAfterTheFirst(bestCar: 4);
        // Lets the six seconds of the shop lesson pass.
        Advance(7);
        double before = Diamonds;
        VisitShop();
        Until(() => Diamonds == before + 10);
        if (leaves)
        {
            while (CloseWindow()) { }
            Press(Key.Escape);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
            Advance(1);
            // Leaving the shop must also end the lesson about the diamonds.
            Assert.False(Tutorials.IsTutorialActive);
        }
        else
        {
            Follow(seconds: 20);
            // Single also fails if more than one place is taken, so the lesson has brought just
            // one box.
            Assert.Equal("b", Board.Split(' ').Single(place => place != "-"));
            Press(Key.Escape);
            Advance(1);
        }
        // Taken only now, as the lesson may have spent some of the 10 diamonds.
        double left = Diamonds;
        VisitShop();
        Advance(1);
        Assert.Equal(left, Diamonds);
    }

    void VisitShop() => Tap(SceneObject.FindFirst<ShopButton>()!);

    [Fact]
    public void An_upgrade_that_can_be_paid_is_pointed_at()
    {
        StartAfterTheFirst(bestCar: 4);
        Advance(7);
        // Marked as known, so that the visit leads to the lesson about upgrades and not to the one
        // about diamonds.
        Tutorials.SetTutorialFlagCompleted(DiamondsTutorial.DiamondsTutorialFlag, true);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 6000), save: true);
        VisitShop();
        Until(() => Tutorials.IsTutorialActive);
        Follow(seconds: 20);
        // The upgrade costs 5000 of the 6000 coins.
        Until(() => Coins == 1000);
        Assert.True(Knows(UpgradeTutorial.UpgradeTutorialFlag));
    }

    [Fact]
    public void Whoever_comes_back_gets_as_much_as_for_a_video_once_without_one()
    {
        StartAfterTheFirst();
        // A car on the road, so that there is something to earn while he is away.
        Mode.SlotContentManager.AddUnitToSlot(3, Slots[0])!.IsEarning = true;
        for (int visit = 1; visit <= 2; visit++)
        {
            double before = Coins;
            MinimiseFor(TimeSpan.FromMinutes(10));
            Opened<OfflineEarningsWindowController>();
            Advance(1);
            // Only the first return has the lesson; the second shows the plain window.
            Assert.Equal(visit == 1, Tutorials.IsTutorialActive);
            if (visit == 2) break;
            Follow(seconds: 10);
            Until(() => !CloseWindow() && UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
            // 600 is the ten minutes in seconds, and the product is 9,918 coins, so anything up to
            // that fails.
            Assert.True(Coins > before + 2.9 * 0.3 * 19 * 600, $"{Coins - before}");
        }
        // The second window is still open here, and now it offers the video.
        Assert.True(SceneObject.FindFirst<VideoButtonWithErrorMessage>()!.Object.ActiveInHierarchy);
    }
}
