namespace Tests;

public class AutoMergeTests : WholeGameTest
{
    static AutoHandManager Hand => Mode.AutoHandManager;
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => unit.Level + (unit.IsEarning ? "*" : ""),
        UnitBoxController => "b",
        _ => ".",
    }));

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
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 9;
        Advance(1);
        Hand.AddSeconds(seconds);
    }

    [Fact]
    public void The_first_run_brings_boxes_and_the_hand_plays_them()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Assert.Null(SceneObject.FindFirst<AutoMergeButtonController>());
        Discover(6);
        Tap(SceneObject.FindFirst<AutoMergeButtonController>()!.Object.GetInChildren<Button>()!);
        Assert.Equal("b b b b", Board);
        Until(() => Hand.CooldownTimer.State == TimerState.Running, seconds: 25);
        Assert.DoesNotContain("b", Board);
        Assert.Contains("*", Board);
        AssertConsistent();
        do Advance(1); // its merges have brought a level
        while (TapInterruptionAway());
        Until(() => Mode.HelpHandManager.HelpHand.IsRunning);
        Assert.False(Hand.HelpHand.IsCurrentlyVisible);
    }

    [Theory]
    [InlineData("2 b 2 .", "2 1 2 .")]
    [InlineData("3 2 3 2", "3 3 3 .")]
    [InlineData("1 4 . .", "1 4* . .")]
    [InlineData("1 2* 3* 4", ". 2* 3* 4")]
    public void It_opens_merges_sends_out_and_clears_in_this_order(string board, string then)
    {
        Begin(board);
        Until(() => Board == then, seconds: 5);
        AssertConsistent();
    }

    [Theory]
    [InlineData("the run ends")]
    [InlineData("a window opens")]
    [InlineData("the game is left")]
    public void Whatever_ends_a_drag_brings_the_car_home(string what)
    {
        Begin("1 . . 1");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Advance(0.2);
        if (what == "the run ends") Hand.AutoHandTimer.ExpireTimer();
        if (what == "a window opens") Press(Key.Escape);
        if (what == "the game is left")
        {
            Restart();
            Start();
        }
        Advance(0.5);
        Assert.Equal("1 . . 1", Board);
        Assert.Null(SlotDragEvents.CurrentlyDraggedSlot);
        AssertConsistent();
    }

    [Theory]
    [InlineData(2, 1, 0.3, "3 5 . 3")]
    [InlineData(2, 1, 5, "3 5 . 3")] // the hand waits until the player lets go
    [InlineData(0, 1, 0.3, ". 3 5 3")] // the very car that it holds
    public void The_players_drag_wins_and_the_hand_goes_on_after_it(int from, int to, double seconds, string then)
    {
        Begin("3 . 5 3");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Drag(Slots[from].Object, Slots[to].Object, seconds);
        Assert.Equal(then, Board);
        Until(() => Board.Contains('4'), seconds: 5);
        AssertConsistent();
    }

    /// <summary>The hand was on its way to the car that gave way.</summary>
    [Theory]
    [InlineData("1 2* 3* 4")]
    [InlineData("1* 2* 3 4")]
    public void It_does_not_throw_away_what_was_just_bought(string board)
    {
        Begin(board);
        Currency.Instance!.AddCurrency(new(CurrencyID.Coins, 1e9), save: true);
        Until(() => Hand.HelpHand.IsRunning);
        Buy();
        Assert.StartsWith("b", Board);
        Advance(5);
        Assert.Contains("5", Board);
    }

    [Fact]
    public void The_players_tap_wins()
    {
        Begin("3 5* . 3");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Tap(Slots[1]);
        Assert.Equal("3 5 . 3", Board);
        Mode.SlotContentManager.SpawnItemInSlot(new BoostBoxSO { CargoType = 1 }, Slots[2]);
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Tap(Slots[2]);
        Opened<BoxWindowController>();
    }

    [Fact]
    public void It_goes_on_when_a_new_car_has_been_seen()
    {
        Begin("9 9 . .");
        var window = Opened<NewUnitDiscoveredWindowController>();
        double left = Hand.AutoHandTimer.GetRemainingTimeInSeconds();
        Advance(30);
        Tap(window.GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(left, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        Until(() => Board.Contains("10*"), seconds: 5);
    }

    /// <summary>The hand makes a new car beneath the video, and its window covers the button that waits for the answer.</summary>
    /// <param name="left">How long the hand would still have played.</param>
    [Theory, InlineData(100), InlineData(8)]
    public void A_video_pays_also_behind_a_window(double left)
    {
        Begin(". . . .");
        Discover(6);
        var video = SceneObject.FindFirst<AutoMergeButtonController>()!.VideoButton;
        video.SignalVideoStarted.AddListener(() =>
        {
            Hand.AutoHandTimer.StartTimer(left);
            foreach (int index in (int[])[0, 1]) Mode.SlotContentManager.AddUnitToSlot(6, Slots[index]);
        });
        Watch(video.Button, Outcome.Done);
        var window = Opened<NewUnitDiscoveredWindowController>();
        Advance(30);
        Tap(window.GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.InRange(Hand.AutoHandTimer.GetRemainingTimeInSeconds(), 200 + left - 8, 200 + left);
    }

    [Fact]
    public void Who_travels_while_it_makes_a_new_car_finds_that_at_home()
    {
        Begin("9 9 . .");
        Until(() => SlotDragEvents.IsActualDragInProgress);
        Advance(0.5); // it is about to let go
        Change(GameModes.Event);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Change(GameModes.Main);
        Opened<NewUnitDiscoveredWindowController>();
    }

    [Fact]
    public void Time_stands_still_while_the_board_is_not_seen()
    {
        Begin("1 . . .");
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
        double left = Hand.AutoHandTimer.GetRemainingTimeInSeconds();
        Advance(120);
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(left, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        MinimiseFor(TimeSpan.FromMinutes(5));
        Assert.Equal(left, Hand.AutoHandTimer.GetRemainingTimeInSeconds(), tolerance: 1);
        Assert.Equal(TimerState.NotRunning, Hand.CooldownTimer.State);
    }
}
