/*
 * Plays the game on a controlled clock and checks how the boost box and the rating box appear on
 * the board, how long they stay, and how they react to taps, drags, payments and restarts. The
 * tests act through the input and time helpers of the base class and then read the board through
 * two lookups. The countdowns follow game time, so the seconds spent before a check are part of
 * what is tested.
 */
namespace Tests;

public class SpecialBoxTests : WholeGameTest
{
    /// <summary>
    /// Searches the board again on each access, so the result follows a box that moves to another
    /// slot and is null once the box is gone.
    /// </summary>
    static SlotController? BoostSlot => Slots.FirstOrDefault(slot => slot.Content.OrNull() is BoostBoxController);
    static SlotController? RateSlot => Slots.FirstOrDefault(slot => slot.Content.OrNull() is RateBoxController);

    /// <summary>
    /// Reaching level 4 brings the box within six seconds. The manager of the unit boxes is
    /// suspended first, since a test later expects a board without other boxes.
    /// </summary>
    void StartWithBoostBox()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(4);
        Until(() => BoostSlot != null, seconds: 6);
        Advance(1);
    }

    [Fact]
    public void A_boost_box_that_is_not_used_disappears_from_the_board_and_the_next_one_comes_after_about_a_minute()
    {
        StartWithBoostBox();
        Tap(BoostSlot!);
        var window = Opened<BoxWindowController>();
        Advance(60); // an open window pauses the countdown of the boost box
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Advance(10);
        // One second from the start and ten from here leave the box in place; five more remove it.
        // The minute with the open window must not count.
        Assert.NotNull(BoostSlot);
        Advance(5);
        Assert.Null(BoostSlot);
        Assert.All(Slots, slot => Assert.False(slot.IsOccupied));
        Advance(58);
        Assert.Null(BoostSlot);
        Until(() => BoostSlot != null, seconds: 33);
    }

    [Fact]
    public void A_boost_box_that_waited_for_a_free_slot_appears_once_after_the_next_merge()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(4);
        // Two pairs fill the board, so the box has no slot when it is due. The first merge makes
        // room for it; the second frees another slot, which must not receive a second box.
        foreach (int level in (int[])[1, 1, 2, 2]) Mode.SlotContentManager.AddUnit(level);
        Assert.True(Mode.SlotContentManager.SlotsOccupied);
        Advance(6);
        for (int merge = 0; merge < 2; merge++)
        {
            Drag(Slots[2 * merge].Object, Slots[2 * merge + 1].Object);
            Advance(1);
            Assert.Single(Slots, slot => slot.Content.OrNull() is BoostBoxController);
        }
    }

    [Theory]
    [InlineData("a tutorial")]
    [InlineData("a level-up pop-up")]
    public void The_countdown_of_a_boost_box_pauses_during_a_tutorial_or_level_up_pop_up(string interruption)
    {
        StartWithBoostBox();
        var tutorial = new UnitorTutorialStepList { Steps = [new() { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 60 }] };
        if (interruption == "a tutorial") Assert.True(AGame.Service<ITutorialsManager>()!.TryStartTutorialIfReady(tutorial));
        else Mode.Economy.AddPlayerXP(5);
        // The wait outlasts the 60 seconds of the tutorial step and far exceeds the countdown of
        // the box, so a countdown that ran on would fail the next check.
        Advance(61);
        Assert.NotNull(BoostSlot);
        while (TapInterruptionAway()) Frame();
        Advance(8);
        Assert.NotNull(BoostSlot);
        Until(() => BoostSlot == null, seconds: 10);
    }

    [Fact]
    public void A_dragged_boost_box_stays_half_transparent_in_its_slot_until_it_is_dropped()
    {
        StartWithBoostBox();
        var box = BoostSlot!.Content!;
        var ghost = box.Get<CanvasGroup>()!;
        var (start, end) = (MiddleOf(BoostSlot.Object), MiddleOf(Slots[3].Object));
        // Eleven steps keep the pointer pressed along the way. Integer division instead of 10f
        // would hold it at the start until the last step.
        for (int i = 0; i <= 10; i++)
        {
            Pointer.Feed(System.Numerics.Vector2.Lerp(start, end, i / 10f), isDown: true);
            Advance(0.02);
        }
        Assert.Contains(SceneObject.FindAll<Image>(),
            static image => image.GetComponentInParent<DragCursor>() != null && image.Sprite == Sprites.Box("boost-box"));
        Assert.Equal(0.5f, ghost.Alpha);
        Pointer.Feed(end, isDown: false);
        Advance(0.5);
        Assert.Equal((Slots[3].Content, 1f), (box, ghost.Alpha));
    }

    [Fact]
    public void A_boost_box_gives_its_bonus_and_disappears_when_the_player_pays_diamonds()
    {
        StartWithBoostBox();
        Tap(BoostSlot!);
        var window = Opened<BoxWindowController>();
        // The box holds golden boxes or an earnings multiplier. The expected result depends on
        // which, so the test reads this before it pays.
        bool hasBoxes = window.Context!.CargoType == BonusType.GoldenBox;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        Assert.Equal((hasBoxes ? 4 : 0, !hasBoxes), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.EarningArea.EarningsMultiplier.IsActive));
        Assert.Null(BoostSlot);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(20, false)]
    [InlineData(-3600, true)]
    public void The_countdown_of_a_boost_box_continues_while_the_game_is_closed(double seconds, bool isOnBoard)
    {
        StartWithBoostBox();
        // The clock moves between shutdown and restart, so the running game does not see this time
        // pass. Ten seconds leave the box in place, twenty exceed its countdown, and a clock set
        // back by an hour must not remove it.
        Run.ShutDown();
        Time.Move(seconds);
        Restart(killed: true);
        Start();
        Advance(0.5);
        Assert.Equal(isOnBoard, BoostSlot != null);
    }

    [Fact]
    public void A_boost_box_is_thrown_away_only_after_the_player_has_confirmed_it()
    {
        StartWithBoostBox();
        // The second round drags the box again, which works only if "Keep" has left it on the
        // board.
        foreach (string answer in new[] { "Keep", "Yes" })
        {
            Drag(BoostSlot!.Object, SceneObject.FindFirst<TrashBin>()!.Object);
            var window = Opened<ConfirmationWindowController>();
            var buttons = new List<Button>();
            window.Object.GetComponentsWithChildren(buttons);
            Tap(buttons.Single(button => button.GetInChildren<Label>()!.Text == answer));
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
        Assert.Null(BoostSlot);
    }

    [Theory]
    [InlineData(5, 5, true, "https://example.org/")]
    [InlineData(3, 0, false, "")]
    public void Only_a_five_star_rating_of_the_game_brings_golden_boxes_and_opens_the_home_page(int stars, int boxes, bool isFinished, string page)
    {
        WriteServiceSettings("""{"homePage": "https://example.org/"}""");
        Start();
        WebPage.Opened += Log.Add;
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        Until(() => RateSlot != null);
        Advance(1);
        Tap(RateSlot!);
        var window = Opened<RateAppWindowController>();
        Tap(window.Stars[stars - 1].Button);
        Tap(window.SendRatingButton);
        Assert.Equal((boxes, isFinished, null), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.Economy.RateAppFinished, RateSlot));
        Assert.Equal(page, TakeLog());
    }

    [Fact]
    public void A_player_who_ignores_the_request_to_rate_the_game_is_asked_again_after_three_more_new_cars()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        Until(() => RateSlot != null);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile)!;
        Advance(60); // an open window pauses the countdown after which the request for a rating disappears
        window.WindowController.CloseWindow();
        Advance(28);
        // The request survives 28 seconds without a window and must go within four more. The next
        // one is due at level 12, three above the level 9 reached here.
        Assert.NotNull(RateSlot);
        Until(() => RateSlot == null, seconds: 4);
        Assert.Equal(12, Mode.Economy.RateAppUnitLevel);
    }
}
