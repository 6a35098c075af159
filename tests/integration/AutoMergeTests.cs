/*
 * Checks auto-merge, in which a hand opens boxes, merges cars and drives them to the road for a
 * limited time, together with what may interrupt it. Begin starts the game, fills the slots from a
 * text and starts a run; Board turns the slots back into such text for comparison. Tests often
 * wait until a drag is in progress, then act as the player and check that auto-merge continues or
 * leaves the board as it was. AssertConsistent follows where a car could have been lost or
 * duplicated.
 */
namespace Tests;

public class AutoMergeTests : WholeGameTest
{
    static AutoHandManager Hand => Mode.AutoHandManager;
    /// <summary>
    /// Describes the slots from first to last: a level, with an asterisk if the car is earning on
    /// the road, "b" for a box and a dot for anything else. It is built anew at each access, so
    /// Until can poll it.
    /// </summary>
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => unit.Level + (unit.IsEarning ? "*" : ""),
        UnitBoxController => "b",
        _ => ".",
    }));

    /// <summary>
    /// Sets up a board in the notation of Board. The supply of boxes is suspended first, so that no
    /// unexpected box takes a free slot, and the run starts last, when the slots are filled and the
    /// game has settled.
    /// </summary>
    void Begin(string board, float seconds = 100)
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        SaveData.AppData.HasEverActivatedAutoMerge = true;
        foreach (var (slot, item) in Slots.Zip(board.Split(' ')))
        {
            if (item == ".") continue;
            if (item == "b") Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = 1 }, slot);
            else Mode.SlotContentManager.AddUnitToSlot(int.Parse(item.TrimEnd('*'), null), slot)!.IsEarning = item.EndsWith('*');
        }
        // Cars up to level 9 count as known, so merging them opens no window. Two cars of level 9
        // make an undiscovered level 10, which some tests use to open one.
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 9;
        Advance(1);
        Hand.AddSeconds(seconds);
    }

    [Fact]
    public void The_first_auto_merge_fills_the_board_with_boxes_and_opens_them_and_sends_a_car_to_the_road()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Assert.Null(SceneObject.FindFirst<AutoMergeButtonController>());
        Discover(6);
        Tap(SceneObject.FindFirst<AutoMergeButtonController>()!.Object.GetInChildren<Button>()!);
        // Checked straight after the tap: the empty slots are filled with boxes before the hand
        // starts to open them.
        Assert.Equal("b b b b", Board);
        // The cooldown starts when the run is over, so the board is inspected in its final state.
        Until(() => Hand.CooldownTimer.State == TimerState.Running, seconds: 25);
        Assert.DoesNotContain("b", Board);
        Assert.Contains("*", Board);
        AssertConsistent();
        do Advance(1);
        while (TapInterruptionAway()); // closes the level-up pop-up that appears after the auto-merge
        Until(() => Mode.HelpHandManager.HelpHand.IsRunning);
        // After the run, the general help hand takes over, and the hand of auto-merge must have
        // disappeared.
        Assert.False(Hand.HelpHand.IsCurrentlyVisible);
    }

    /// <summary>
    /// In the first case the box is opened although two cars could merge. In the second, the pair
    /// of 2s is merged before the pair of 3s. In the third there is no pair, so the stronger car
    /// drives off. In the last the board is full without a pair and two cars are on the road, so
    /// the 1 is discarded.
    /// </summary>
    [Theory]
    [InlineData("2 b 2 .", "2 1 2 .")]
    [InlineData("3 2 3 2", "3 3 3 .")]
    [InlineData("1 4 . .", "1 4* . .")]
    [InlineData("1 2* 3* 4", ". 2* 3* 4")]
    public void Auto_merge_first_opens_boxes_then_merges_cars_then_sends_cars_to_the_road_and_then_discards_a_car(string board, string boardAfter)
    {
        Begin(board);
        // Stops as soon as the board matches, so this checks the first step and not the end of the
        // run.
        Until(() => Board == boardAfter, seconds: 5);
        AssertConsistent();
    }

    [Theory]
    [InlineData("the run ends")]
    [InlineData("a window opens")]
    [InlineData("the game is left")]
    public void A_car_that_is_dragged_by_auto_merge_returns_to_its_slot_if_the_drag_is_interrupted(string interruption)
    {
        Begin("1 . . 1");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        // Leaves the car in mid-air, neither in its old slot nor merged.
        Advance(0.2);
        if (interruption == "the run ends") Hand.AutoHandTimer.ExpireTimer();
        if (interruption == "a window opens") Press(Key.Escape);
        // The board is loaded from the save here, so a half-finished drag must not have been saved
        // as a lost car.
        if (interruption == "the game is left")
        {
            Restart();
            Start();
        }
        Advance(0.5);
        Assert.Equal("1 . . 1", Board);
        Assert.Null(SlotDragEvents.CurrentlyDraggedSlot);
        AssertConsistent();
    }

    /// <summary>
    /// The player's drag leaves both 3s on the board, so auto-merge can still make a 4 from them,
    /// which proves that it has resumed.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 0.3, "3 5 . 3")]
    [InlineData(2, 1, 5, "3 5 . 3")] // auto-merge waits until the player releases the mouse button
    [InlineData(0, 1, 0.3, ". 3 5 3")] // the player takes the car that auto-merge is dragging
    public void The_player_can_drag_a_car_during_auto_merge_which_resumes_after_the_drag(int from, int to, double seconds, string boardAfter)
    {
        Begin("3 . 5 3");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Drag(Slots[from].Object, Slots[to].Object, seconds);
        Assert.Equal(boardAfter, Board);
        Until(() => Board.Contains('4'), seconds: 5);
        AssertConsistent();
    }

    /// <summary>
    /// Auto-merge is about to drag the weakest car to the trash bin. At this moment, the player buys a car, which arrives in a box and
    /// replaces the weakest car.
    /// </summary>
    [Theory]
    [InlineData("1 2* 3* 4")]
    [InlineData("1* 2* 3 4")]
    public void A_car_bought_on_a_full_board_is_merged_and_not_thrown_away_by_auto_merge(string board)
    {
        Begin(board);
        Currency.Instance!.AddCurrency(new(CurrencyID.Coins, 1e9), save: true);
        // Waits until the hand has set out for the weakest car but has not yet thrown it away.
        Until(() => Hand.HelpHand.IsRunning);
        Buy();
        Assert.StartsWith("b", Board);
        Advance(5);
        // The cars 2, 3 and 4 contain no pair, so a 5 can appear only if the bought car is merged.
        Assert.Contains("5", Board);
    }

    [Fact]
    public void The_player_can_tap_cars_and_boxes_while_auto_merge_drags_another_car()
    {
        Begin("3 5* . 3");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Tap(Slots[1]);
        // The tap calls the 5 back from the road, while the two 3s stay unmerged.
        Assert.Equal("3 5 . 3", Board);
        Mode.SlotContentManager.SpawnItemInSlot(new BoostBoxSO { CargoType = 1 }, Slots[2]);
        // Waits for a drag to be under way again, so that the second tap also happens during one.
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Tap(Slots[2]);
        Opened<BoxWindowController>();
    }

    [Fact]
    public void Auto_merge_pauses_while_the_window_that_presents_a_new_car_is_open_and_resumes_when_the_window_closes()
    {
        Begin("9 9 . .");
        var window = Opened<NewUnitDiscoveredWindowController>();
        double secondsLeft = Hand.AutoHandTimer.GetRemainingTimeInSeconds();
        // These 30 seconds must not be taken from the run, which the comparison with secondsLeft
        // verifies.
        Advance(30);
        Tap(window.GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(secondsLeft, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        Until(() => Board.Contains("10*"), seconds: 5);
    }

    /// <summary>During the video, auto-merge creates a new car, whose window then covers the video button.</summary>
    /// <param name="secondsLeft">How long auto-merge would still have run without the video.</param>
    [Theory, InlineData(100), InlineData(8)]
    public void A_video_prolongs_auto_merge_although_the_window_of_a_new_car_covers_the_video_button(double secondsLeft)
    {
        Begin(". . . .");
        Discover(6);
        var video = SceneObject.FindFirst<AutoMergeButtonController>()!.VideoButton;
        // Works inside the signal, when the video has just started: it sets the time left and adds
        // two cars of level 6. Their merge gives an undiscovered 7, whose window opens over the
        // button.
        video.SignalVideoStarted.AddListener(() =>
        {
            Hand.AutoHandTimer.StartTimer(secondsLeft);
            foreach (int index in (int[])[0, 1]) Mode.SlotContentManager.AddUnitToSlot(6, Slots[index]);
        });
        Watch(video.Button, Outcome.Done);
        var window = Opened<NewUnitDiscoveredWindowController>();
        Advance(30);
        Tap(window.GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        // The video adds 200 seconds. Up to 8 seconds may pass before the window pauses the
        // countdown, so with 8 seconds left the result lies between 200 and 208.
        Assert.InRange(Hand.AutoHandTimer.GetRemainingTimeInSeconds(), 200 + secondsLeft - 8, 200 + secondsLeft);
    }

    [Fact]
    public void If_the_game_mode_changes_during_a_merge_the_new_car_is_presented_when_the_player_returns_to_the_old_mode()
    {
        Begin("9 9 . .");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Advance(0.5); // auto-merge is about to drop the car that it drags
        Change(GameModes.Event);
        // The merge belongs to the mode that was left, so its window must wait and not appear over
        // the other mode.
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Change(GameModes.Main);
        Opened<NewUnitDiscoveredWindowController>();
    }

    [Fact]
    public void The_countdown_of_auto_merge_pauses_while_a_window_is_open_or_the_game_is_minimised()
    {
        Begin("1 . . .");
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
        double secondsLeft = Hand.AutoHandTimer.GetRemainingTimeInSeconds();
        // Longer than the 100 seconds of the run, so a countdown that did not pause would have
        // expired.
        Advance(120);
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(secondsLeft, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        MinimiseFor(TimeSpan.FromMinutes(5));
        Assert.Equal(secondsLeft, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        // The cooldown would be running if the run had ended during one of the pauses.
        Assert.Equal(TimerState.NotRunning, Hand.CooldownTimer.State);
    }
}
