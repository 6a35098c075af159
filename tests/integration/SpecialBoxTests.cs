namespace Tests;

public class SpecialBoxTests : WholeGameTest
{
    static SlotController? Boost => Slots.FirstOrDefault(slot => slot.Content.OrNull() is BoostBoxController);
    static SlotController? Rate => Slots.FirstOrDefault(slot => slot.Content.OrNull() is RateBoxController);

    void BeginWithBoost()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(4);
        Until(() => Boost != null, seconds: 6);
        Advance(1);
    }

    [Fact]
    public void A_boost_box_stays_for_a_while_and_the_next_one_comes_after_a_minute()
    {
        BeginWithBoost();
        Tap(Boost!);
        var window = Opened<BoxWindowController>();
        Advance(60); // an open window stops its time
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Advance(10);
        Assert.NotNull(Boost);
        Advance(5);
        Assert.Null(Boost);
        Assert.All(Slots, slot => Assert.False(slot.IsOccupied));
        Advance(58);
        Assert.Null(Boost);
        Until(() => Boost != null, seconds: 33);
    }

    [Fact]
    public void A_boost_box_that_has_waited_for_room_comes_with_the_first_merge_only()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(4);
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
    [InlineData("a lesson")]
    [InlineData("a celebration")]
    public void Its_time_stands_still_under_what_takes_all_presses(string what)
    {
        BeginWithBoost();
        var lesson = new UnitorTutorialStepList { Steps = [new() { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 60 }] };
        if (what == "a lesson") Assert.True(AGame.Service<ITutorialsManager>()!.TryStartTutorialIfReady(lesson));
        else Mode.Economy.AddPlayerXP(5);
        Advance(61);
        Assert.NotNull(Boost);
        while (TapInterruptionAway()) Frame();
        Advance(8);
        Assert.NotNull(Boost);
        Until(() => Boost == null, seconds: 10);
    }

    [Fact]
    public void Dragged_it_keeps_its_lid_and_leaves_a_ghost()
    {
        BeginWithBoost();
        var box = Boost!.Content!;
        var ghost = box.Get<CanvasGroup>()!;
        var (start, end) = (MiddleOf(Boost.Object), MiddleOf(Slots[3].Object));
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
    public void What_is_in_it_comes_with_its_price()
    {
        BeginWithBoost();
        Tap(Boost!);
        var window = Opened<BoxWindowController>();
        bool hasBoxes = window.Context!.CargoType == BonusType.GoldenBox;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        Assert.Equal((hasBoxes ? 4 : 0, !hasBoxes), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.EarningArea.EarningsMultiplier.IsActive));
        Assert.Null(Boost);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(20, false)]
    [InlineData(-3600, true)]
    public void It_ages_while_the_game_is_closed(double seconds, bool isThere)
    {
        BeginWithBoost();
        Run.ShutDown();
        Time.Move(seconds);
        Restart(killed: true);
        Start();
        Advance(0.5);
        Assert.Equal(isThere, Boost != null);
    }

    [Fact]
    public void It_is_thrown_away_only_after_a_yes()
    {
        BeginWithBoost();
        foreach (string answer in new[] { "Keep", "Yes" })
        {
            Drag(Boost!.Object, SceneObject.FindFirst<TrashBin>()!.Object);
            var window = Opened<ConfirmationWindowController>();
            var buttons = new List<Button>();
            window.Object.GetComponentsWithChildren(buttons);
            Tap(buttons.Single(button => button.GetInChildren<Label>()!.Text == answer));
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
        Assert.Null(Boost);
    }

    [Theory]
    [InlineData(5, 5, true, "https://example.org/")]
    [InlineData(3, 0, false, "")]
    public void Only_five_stars_bring_golden_boxes_and_open_the_home_page(int stars, int boxes, bool isFinished, string page)
    {
        WriteServiceSettings("""{"homePage": "https://example.org/"}""");
        Start();
        WebPage.Opened += Log.Add;
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        Until(() => Rate != null);
        Advance(1);
        Tap(Rate!);
        var window = Opened<RateAppWindowController>();
        Tap(window.Stars[stars - 1].Button);
        Tap(window.SendRatingButton);
        Assert.Equal((boxes, isFinished, null), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.Economy.RateAppFinished, Rate));
        Assert.Equal(page, TakeLog());
    }

    [Fact]
    public void Who_does_not_answer_is_asked_again_three_cars_later()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        Until(() => Rate != null);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile)!;
        Advance(60); // behind it nobody can answer
        window.WindowController.CloseWindow();
        Advance(28);
        Assert.NotNull(Rate);
        Until(() => Rate == null, seconds: 4);
        Assert.Equal(12, Mode.Economy.RateAppUnitLevel);
    }
}
