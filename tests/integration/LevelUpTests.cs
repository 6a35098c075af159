/*
 * Checks when the level-up pop-up may appear, that its reward is paid once, and that it hides the
 * currencies while it is open. The tests give the player experience with AddPlayerXP, wait until
 * LevelUpButton can be pressed, and tap it. Until waits for something that must happen, while
 * Advance lets a fixed time pass, for example to show that the pop-up stays away. DiamondsOpacity
 * tells whether the currency bar is visible: 1 before and after the pop-up, 0 while it is open.
 */
using System.Numerics;

namespace Tests;

public class LevelUpTests : WholeGameTest
{
    /// <summary>The opacity of the diamonds in the currency bar.</summary>
    static float DiamondsOpacity => SceneObject.FindFirst<CurrencyOverlayItem>()!.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void A_level_up_pop_up_that_was_open_when_the_game_was_killed_returns_and_pays_once()
    {
        Start();
        Mode.Economy.AddPlayerXP(6);
        Until(() => LevelUpButton.CanBePressed);
        Advance(1.2); // long enough for the new level to be saved
        Restart(killed: true);
        Start();
        Until(() => LevelUpButton.CanBePressed);
        // The coins are still at their starting amount, because the reward is paid only after the
        // tap.
        Assert.Equal(1000, Coins);
        Tap(LevelUpButton);
        Until(() => Coins > 1000);
        // The reward for level 2 is 600 coins and a new slot.
        Assert.Equal((1600, SlotConstructionState.NewSlotAvailable), (Coins, Mode.NextSlotPlaceholder!.CurrentInstance!.CurrentState));
        Restart();
        Start();
        // Leaves time for the pop-up to return, so that its absence below means something.
        Advance(3);
        Assert.Equal((1600, false), (Coins, LevelUpButton.Object.ActiveInHierarchy));
    }

    /// <summary>Auto-merge can discover a better car while the pop-up is open.</summary>
    [Fact]
    public void A_better_car_that_is_discovered_while_the_level_up_pop_up_is_open_does_not_change_the_reward_for_that_level()
    {
        Start();
        Discover(20);
        Mode.Economy.AddPlayerXP(5);
        Until(() => LevelUpButton.CanBePressed);
        // Read before the better car is set below, so this is the reward for car 20 that the tap
        // must still pay.
        double reward = Mode.Economy.GetRewardByLevel(2, Economy.LevelUpRewardType.Coins);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 21;
        Tap(LevelUpButton);
        Until(() => Mode.Economy.LastPlayerLevelRewardedFor == 2);
        Assert.Equal(1000 + reward, Coins);
        Assert.InRange(reward, 1e10, 1e11); // half an hour of the earnings of car 20
    }

    [Fact]
    public void A_click_on_the_displayed_player_level_opens_a_window_that_shows_the_rewards_the_player_got_for_reaching_that_level()
    {
        Start();
        Mode.Economy.AddPlayerXP(6);
        Until(() => LevelUpButton.CanBePressed);
        Tap(LevelUpButton);
        // The pop-up has lost its button once it is done. Only then is the level display tapped.
        Until(() => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() == null);
        Tap(SceneObject.FindFirst<PlayerProgressDisplay>()!.GetInChildren<Button>()!);
        var window = Opened<LevelUpWindowController>();
        var texts = new List<Label>();
        window.Object.GetComponentsWithChildren(texts, inactive: false);
        // The 600 coins and the one slot are what the pop-up paid for level 2. Labels after the
        // first four are not checked.
        Assert.Equal(["Level 2", "2", "+600", "+1"], texts.Select(static text => text.Text).Take(4));
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_level_up_pop_up_waits_until_windows_are_closed_and_mode_changes_are_over_and_then_hides_the_currencies(bool changesMode)
    {
        Start();
        Until(() => DiamondsOpacity == 1);
        var windows = UnitorGame.WindowMgr!;
        if (!changesMode) Assert.NotNull(windows.OpenWindowOnRoot(WindowID.NewUnitDiscovered));
        // The experience is given while the window is open or just before the mode changes, so the
        // pop-up is due at a time when it has to wait.
        Mode.Economy.AddPlayerXP(5);
        if (changesMode)
        {
            Change(GameModes.Event);
            Change(GameModes.Main);
        }
        else
        {
            Advance(4);
            Assert.False(LevelUpButton.Object.ActiveInHierarchy);
            windows.CloseWindow(WindowID.NewUnitDiscovered);
        }
        Until(() => LevelUpButton.CanBePressed);
        Advance(1);
        Assert.Equal(0, DiamondsOpacity);
        Tap(LevelUpButton);
        Advance(1);
        Assert.Equal(1, DiamondsOpacity);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_level_up_pop_up_waits_until_the_player_has_dropped_a_car_or_the_game_has_lost_the_focus(bool losesFocus)
    {
        Start();
        var slot = Mode.SlotContentManager.AddUnit(1)!;
        Advance(0.5);
        var place = MiddleOf(slot.Object);
        Pointer.Feed(place, isDown: true);
        Frame();
        // Moves the held pointer by 100, so that the press becomes a drag. The assignment also
        // keeps the new position for the release below.
        Pointer.Feed(place += new Vector2(0, 100), isDown: true);
        Mode.Economy.AddPlayerXP(5);
        Advance(4);
        // After four seconds the car is still being dragged, the pop-up is hidden and the
        // currencies are visible.
        Assert.Equal((slot, false, 1), (SlotDragEvents.CurrentlyDraggedSlot, LevelUpButton.Object.ActiveInHierarchy, DiamondsOpacity));
        if (losesFocus) Run.SetFocus(false);
        Pointer.Feed(place, isDown: false); // the window also reports this when it loses the focus
        // No frame runs between the release and this press, so the pop-up must not depend on a
        // frame in which nothing is held.
        if (!losesFocus) Pointer.Feed(place, isDown: true); // the player begins the next drag at once
        Until(() => LevelUpButton.CanBePressed);
        Assert.Equal(0, DiamondsOpacity);
    }

    [Fact]
    public void A_click_that_has_begun_when_a_level_up_pop_up_is_due_still_buys_a_car()
    {
        Start();
        // Without free boxes, an occupied slot below can only come from the purchase.
        Mode.UnitBoxManager.Suspend();
        var place = MiddleOf(Mode.UnitInstantBuyController!.Button.Object);
        Mode.Economy.AddPlayerXP(5);
        // The press begins before a frame has run since the level was reached, so the pop-up is
        // due but not yet open.
        Pointer.Feed(place, isDown: true);
        Advance(2);
        // Holding the button for two seconds buys nothing. The purchase happens on release, and
        // the pop-up has to wait for it.
        Assert.DoesNotContain(Slots, slot => slot.IsOccupied);
        Pointer.Feed(place, isDown: false);
        Until(() => LevelUpButton.CanBePressed);
        Assert.Contains(Slots, slot => slot.IsOccupied);
    }

    [Fact]
    public void The_object_pools_stop_growing_after_several_level_ups_and_windows_of_new_units()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        List<int> pooledObjects = [];
        for (int round = 0; round < 12; round++)
        {
            Mode.Economy.AddPlayerXP(10, new(0, -200, 0));
            Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, 5));
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.NewUnitDiscovered);
            Advance(2);
            UnitorGame.WindowMgr.CloseWindow(WindowID.NewUnitDiscovered);
            Advance(4);
            // The experience of one round can lead to no level, one or several. Each level has its
            // own pop-up, so all of them are closed before the objects are counted.
            while (Mode.Economy.LastPlayerLevelRewardedFor < Mode.Economy.GetPlayerLevel())
            {
                Until(() => LevelUpButton.CanBePressed);
                Tap(LevelUpButton);
                Advance(1);
            }
            Advance(5);
            // Adds up the children of all pools, including the inactive ones, after five seconds
            // in which used objects can return.
            pooledObjects.Add(SceneObject.FindAll<SpawnPool>(inactive: true).Sum(pool => pool.Object.ChildCount));
        }
        // the first seven rounds are not compared, because the pools may still grow during these rounds
        Assert.Equal(pooledObjects[7], pooledObjects[^1]);
    }
}
