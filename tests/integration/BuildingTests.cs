using System.Globalization;

namespace Tests;

/// <summary>The player builds the places of his board.</summary>
public class BuildingTests : WholeGameTest
{
    static NextSlotPlaceholderVisual? Next => Mode.NextSlotPlaceholder!.CurrentInstance;
    static double Remaining => Mode.SlotManager.SlotConstructionTimer.GetRemainingTimeInSeconds();

    /// <summary>A board as it was left.</summary>
    /// <param name="timer">Of the building site: its seconds, and the number of the place.</param>
    void StartWith(int level, int places, double coins, string timer = "")
    {
        Start();
        var economy = Mode.SaveData.Economy;
        economy.PlayerLevel = economy.LastPlayerLevelRewardedFor = level;
        Mode.SaveData.Slots.GetOrCreateSlot(places - 1, true);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins));
        if (timer.Split(' ') is [var seconds, var number])
            TimerManager.Instance!.Tm.CreateTimer("mainslotConstruction", float.Parse(seconds, CultureInfo.InvariantCulture), number);
        Restart();
        Start();
        Assert.Equal(places, Slots.Count);
    }

    [Theory]
    [InlineData(1, 4, 1000, "", SlotConstructionState.HasAllCurrentlyAvailableSlots, "")]
    [InlineData(2, 4, 299, "", SlotConstructionState.NewSlotAvailable, "")]
    [InlineData(2, 4, 300, "", SlotConstructionState.NewSlotAvailable, "Start")]
    [InlineData(2, 4, 0, "100 5", SlotConstructionState.SlotConstructionInProgress, "")]
    [InlineData(2, 4, 0, "30 5", SlotConstructionState.SlotConstructionInProgress, "SpeedUp")]
    [InlineData(2, 4, 0, "1 5", SlotConstructionState.SlotConstructionCompleted, "Finish")]
    [InlineData(4, 5, 300, "1 5", SlotConstructionState.NewSlotAvailable, "")] // the game was killed when that place stood already
    [InlineData(4, 5, 300, "100 5", SlotConstructionState.NewSlotAvailable, "")]
    [InlineData(30, 11, 6e6, "", SlotConstructionState.NewSlotAvailable, "Start")]
    public void The_hand_points_at_what_can_be_done_without_a_video(
        int level, int places, double coins, string timer, SlotConstructionState state, string button)
    {
        StartWith(level, places, coins, timer);
        Advance(3);
        var sceneObject = SceneObject.FindAll<Button>().Find(each => each.Name == button)?.Object;
        Assert.Equal((state, button != ""), (Next!.CurrentState, sceneObject != null && Next.IsDue));
        if (sceneObject == null) return;
        var before = (Next.CurrentState, Slots.Count);
        Assert.True(FollowHand());
        Advance(0.5);
        Assert.NotEqual(before, (Next.CurrentState, Slots.Count));
    }

    [Fact]
    public void Two_seconds_after_a_place_is_collected_the_next_one_stands_behind_it()
    {
        StartWith(level: 5, places: 4, coins: 2000);
        Advance(3);
        Assert.True(Build());
        Assert.Equal(1700, Coins);
        Advance(1);
        Assert.True(Build()); // so little is left that this tap collects it
        Assert.Equal((5, -1), (Slots.Count, Remaining));
        Assert.False(Build());
        Restart(killed: true);
        Start();
        Assert.Equal((5, 1700), (Slots.Count, Coins));
        Advance(3);
        Assert.True(Build());
        Advance(11);
        Assert.True(Build());
        Assert.Equal(6, Slots.Count);
        Advance(5);
        Assert.Equal((200, SlotConstructionState.NewSlotAvailable, false), (Coins, Next!.CurrentState, Build()));
    }

    [Fact]
    public void The_last_place_takes_a_video_and_an_absence_and_nothing_follows_it()
    {
        StartWith(level: 13, places: 11, coins: 6e6);
        Advance(3);
        Assert.True(Build());
        Advance(0.5); // a double click starts no video
        Watch(Next!.ButtonSpeedUp.Button, Outcome.Done);
        Assert.InRange(Remaining, 1150, 1200);
        Run.ShutDown();
        Time.Move(1200);
        Restart(killed: true); // it has left already
        Start();
        Advance(3);
        Assert.True(Build());
        Advance(5);
        Assert.Equal((12, 0, false), (Slots.Count, Coins, Next!.TryGetButtonTransform(out _)));
        Restart();
        Start();
        Assert.Equal((12, null), (Slots.Count, Next));
    }

    [Fact]
    public void Every_mode_builds_with_its_own_money_and_in_its_own_time()
    {
        StartWith(level: 2, places: 4, coins: 300);
        Advance(3);
        Assert.True(Build());
        TimerManager.Instance!.Tm.CreateTimer("mainslotConstruction", 100, "5");
        Change(GameModes.Event);
        Mode.SaveData.Economy.PlayerLevel = Mode.SaveData.Economy.LastPlayerLevelRewardedFor = 2;
        Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(2, new Dictionary<string, double>());
        var money = Mode.PrimaryCurrency;
        Currency.Instance!.SetCurrency(new(money, 300));
        Currency.Instance.SetCurrency(new(CurrencyID.Coins, 50));
        Advance(3);
        Assert.True(Build());
        Assert.Equal((0, 50), (Currency.Instance.GetCurrency(money), Coins));
        Advance(6);
        Assert.Equal(SlotConstructionState.SlotConstructionCompleted, Next!.CurrentState);
        Change(GameModes.Main);
        Advance(3);
        Assert.Equal(SlotConstructionState.SlotConstructionInProgress, Next!.CurrentState);
        Assert.InRange(Remaining, 50, 99);
    }

    [Fact]
    public void Whoever_has_no_room_left_is_shown_how_to_build()
    {
        StartWith(level: 2, places: 4, coins: 300);
        SaveData.AppData.NumTimesSlotUnlockTutorialShown = 0;
        Advance(3);
        for (int car = 0; car < 4; car++) Mode.SlotContentManager.AddUnitToSlot(car + 1, Slots[car]);
        var lessons = AGame.Service<ITutorialsManager>()!;
        Until(() => lessons.IsTutorialActive);
        Advance(1);
        var start = MiddleOf(Next!.ButtonStartConstruction.Object);
        Drag(start, () => start); // the lesson lies over the button
        Until(() => !lessons.IsTutorialActive);
        Assert.Equal((SlotConstructionState.SlotConstructionInProgress, 1), (Next.CurrentState, SaveData.AppData.NumTimesSlotUnlockTutorialShown));
    }
}
