/*
 * Checks how a board slot is bought, built, sped up and finished, across restarts, kills and game
 * modes. StartWith prepares a save, restarts the game so that it loads this save, and leaves the
 * board ready. The tests then follow the help hand through Build or FollowHand and compare the
 * placeholder's state, the slot count, the coins and the remaining time. They advance the clock
 * between steps, because the hand appears only after a pause.
 */
using System.Globalization;

namespace Tests;

/// <summary>Tests how the player adds slots to the board.</summary>
public class BuildingTests : WholeGameTest
{
    static NextSlotPlaceholderVisual? Next => Mode.NextSlotPlaceholder!.CurrentInstance;
    /// <summary>
    /// The tests expect -1 here once a slot is finished and its timer is gone.
    /// </summary>
    static double Remaining => Mode.SlotManager.SlotConstructionTimer.GetRemainingTimeInSeconds();

    /// <summary>Starts the game with a saved board.</summary>
    /// <param name="timer">The remaining seconds and the number of the slot under construction, such as "100 5"; empty if there is
    /// none.</param>
    void StartWith(int level, int slotCount, double coins, string timer = "")
    {
        Start();
        var economy = Mode.SaveData.Economy;
        // Both levels are set to the same value, so that no reward for a level-up is outstanding
        // when the game starts again.
        economy.PlayerLevel = economy.LastPlayerLevelRewardedFor = level;
        // The argument is a zero-based index: creating slot 3 gives a board of four slots, which
        // the last line of this method verifies.
        Mode.SaveData.Slots.GetOrCreateSlot(slotCount - 1, true);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins));
        // "100 5" splits into two parts and creates a timer of 100 seconds for slot 5. Without a
        // space there is only one part, the pattern does not match, and no timer is created.
        if (timer.Split(' ') is [var seconds, var number])
            TimerManager.Instance!.Tm.CreateTimer("mainslotConstruction", float.Parse(seconds, CultureInfo.InvariantCulture), number);
        // The values were written into the save of the running game. Only a restart makes the game
        // build its board and placeholder from them.
        Restart();
        Start();
        Assert.Equal(slotCount, Slots.Count);
    }

    [Theory]
    [InlineData(1, 4, 1000, "", SlotConstructionState.HasAllCurrentlyAvailableSlots, "")]
    [InlineData(2, 4, 299, "", SlotConstructionState.NewSlotAvailable, "")]
    [InlineData(2, 4, 300, "", SlotConstructionState.NewSlotAvailable, "Start")]
    [InlineData(2, 4, 0, "100 5", SlotConstructionState.SlotConstructionInProgress, "")]
    [InlineData(2, 4, 0, "30 5", SlotConstructionState.SlotConstructionInProgress, "SpeedUp")]
    [InlineData(2, 4, 0, "1 5", SlotConstructionState.SlotConstructionCompleted, "Finish")]
    [InlineData(4, 5, 300, "1 5", SlotConstructionState.NewSlotAvailable, "")] // the game was killed after slot 5 was added, but before its timer was removed
    [InlineData(4, 5, 300, "100 5", SlotConstructionState.NewSlotAvailable, "")]
    [InlineData(30, 11, 6e6, "", SlotConstructionState.NewSlotAvailable, "Start")]
    public void The_help_hand_shows_the_next_step_of_slot_construction_only_if_it_is_affordable_and_needs_no_video(
        int level, int slotCount, double coins, string timer, SlotConstructionState state, string button)
    {
        StartWith(level, slotCount, coins, timer);
        Advance(3);
        var sceneObject = SceneObject.FindAll<Button>().Find(each => each.Name == button)?.Object;
        // The state and the hand are compared together. With 299 coins the slot is available but
        // no hand is due; with 300 coins the hand points to "Start".
        Assert.Equal((state, button != ""), (Next!.CurrentState, sceneObject != null && Next.IsDue));
        if (sceneObject == null) return;
        // Following the hand must change at least one of these two values: "Start" changes the
        // state, while "Finish" can add a slot.
        var before = (Next.CurrentState, Slots.Count);
        Assert.True(FollowHand());
        Advance(0.5);
        Assert.NotEqual(before, (Next.CurrentState, Slots.Count));
    }

    [Fact]
    public void Two_slots_can_be_built_one_after_another_and_the_first_one_survives_a_kill_of_the_game()
    {
        StartWith(level: 5, slotCount: 4, coins: 2000);
        Advance(3);
        Assert.True(Build());
        Assert.Equal(1700, Coins);
        Advance(1);
        Assert.True(Build()); // less than 30 seconds of construction are left, so the player can finish the slot without a video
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
        // The second slot has cost 1500 of the 1700 coins. A third slot is available, but no step
        // can be followed with the remaining 200.
        Assert.Equal((200, SlotConstructionState.NewSlotAvailable, false), (Coins, Next!.CurrentState, Build()));
    }

    [Fact]
    public void A_video_shortens_the_construction_of_the_last_board_slot_which_also_continues_while_the_game_is_closed()
    {
        StartWith(level: 13, slotCount: 11, coins: 6e6);
        Advance(3);
        Assert.True(Build());
        Advance(0.5); // an earlier click would be ignored as part of a double click
        Watch(Next!.ButtonSpeedUp.Button, Outcome.Done);
        Assert.InRange(Remaining, 1150, 1200);
        Run.ShutDown();
        // At most 1200 seconds were left after the video, so this pause is long enough to end the
        // construction while the game is closed.
        Time.Move(1200);
        Restart(killed: true); // Run.ShutDown has already closed the game, so Restart must not close it again
        Start();
        Advance(3);
        Assert.True(Build());
        Advance(5);
        // The placeholder still exists after the last slot is finished but offers no button; only
        // after a restart is there no placeholder.
        Assert.Equal((12, 0, false), (Slots.Count, Coins, Next!.TryGetButtonTransform(out _)));
        Restart();
        Start();
        Assert.Equal((12, null), (Slots.Count, Next));
    }

    [Fact]
    public void Each_game_mode_has_its_own_currency_and_timer_for_the_construction_of_board_slots()
    {
        StartWith(level: 2, slotCount: 4, coins: 300);
        Advance(3);
        Assert.True(Build());
        // This timer of 100 seconds replaces the one that Build started, so that the main mode is
        // still building when the test comes back from the event.
        TimerManager.Instance!.Tm.CreateTimer("mainslotConstruction", 100, "5");
        Change(GameModes.Event);
        Mode.SaveData.Economy.PlayerLevel = Mode.SaveData.Economy.LastPlayerLevelRewardedFor = 2;
        // The level was written directly into the save data, so the signal must be sent by hand
        // for its listeners to react.
        Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(2, new Dictionary<string, double>());
        var money = Mode.PrimaryCurrency;
        Currency.Instance!.SetCurrency(new(money, 300));
        Currency.Instance.SetCurrency(new(CurrencyID.Coins, 50));
        Advance(3);
        Assert.True(Build());
        // The slot in the event was paid with the 300 of the event's own currency, and the 50
        // coins are untouched.
        Assert.Equal((0, 50), (Currency.Instance.GetCurrency(money), Coins));
        Advance(6);
        Assert.Equal(SlotConstructionState.SlotConstructionCompleted, Next!.CurrentState);
        Change(GameModes.Main);
        Advance(3);
        Assert.Equal(SlotConstructionState.SlotConstructionInProgress, Next!.CurrentState);
        // The main timer kept running during the visit to the event, so less than 100 seconds are
        // left, but it was not replaced by the event's timer.
        Assert.InRange(Remaining, 50, 99);
    }

    [Fact]
    public void A_tutorial_shows_how_to_build_a_slot_when_the_board_is_full()
    {
        StartWith(level: 2, slotCount: 4, coins: 300);
        SaveData.AppData.NumTimesSlotUnlockTutorialShown = 0;
        Advance(3);
        // The cars get the levels 1 to 4, so no two are equal and all four slots are occupied.
        for (int car = 0; car < 4; car++) Mode.SlotContentManager.AddUnitToSlot(car + 1, Slots[car]);
        var tutorials = AGame.Service<ITutorialsManager>()!;
        Until(() => tutorials.IsTutorialActive);
        Advance(1);
        var start = MiddleOf(Next!.ButtonStartConstruction.Object);
        Drag(start, () => start); // Tap would fail, because the tutorial covers the button
        Until(() => !tutorials.IsTutorialActive);
        Assert.Equal((SlotConstructionState.SlotConstructionInProgress, 1), (Next.CurrentState, SaveData.AppData.NumTimesSlotUnlockTutorialShown));
    }
}
