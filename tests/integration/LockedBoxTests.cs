/*
 * Checks the locked box on the board: when it appears, what its window offers, and that its
 * diamonds are paid once. Tests that need special settings write them first, then call Begin,
 * which starts the game, stops free boxes, sets the best car and logs each EventCodeBoxResult.
 * Merge triggers a box that is due, Open taps it, and PressBack closes its window. The tests then
 * compare the number of boxes, the diamonds and the text from TakeLog.
 */
namespace Tests;

public class LockedBoxTests : WholeGameTest
{
    /// <summary>
    /// Searches the slots anew at each access, so the count follows the board.
    /// </summary>
    static List<SlotController> Boxes => [.. Slots.Where(slot => slot.Content.OrNull() is PromoCodeBoxController)];

    void Begin(int best)
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        SetBestCar(best);
        // A missing value becomes an empty text. "/True/5" is a cancelled offer of 5 diamonds
        // without a value for AdWatched, and "True/False/5" is one that was paid for with a video.
        UnitorGame.EventAggregator!.Register<EventCodeBoxResult>(told => Log.Add($"{told.AdWatched}/{told.IsCancel}/{told.GemsOffered}"));
    }

    /// <summary>
    /// Writes to the save data of the current mode, so it has to be called again after a change to
    /// another mode.
    /// </summary>
    static void SetBestCar(int best) =>
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = best;

    void Merge()
    {
        // ToList picks the two slots before the first car is placed, because the filter reads the
        // occupancy that the loop changes.
        foreach (var slot in Slots.Where(slot => !slot.IsOccupied).Take(2).ToList()) Mode.SlotContentManager.AddUnitToSlot(1, slot);
        Assert.True(Mode.SlotInteractionManager.TryProcessTapToMerge());
        Advance(1);
    }

    PromoCodeOfferWindowController Open()
    {
        Tap(Boxes[0]);
        return Opened<PromoCodeOfferWindowController>();
    }

    void PressBack()
    {
        Press(Key.Escape);
        Press(Key.Escape); // the second press must not trigger EventCodeBoxResult again
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
    }

    [Fact]
    public void Merging_two_cars_while_the_game_mode_changes_causes_no_error()
    {
        Begin(best: 1);
        // Kept from before the change, because no mode is ready while the change is under way.
        var board = Mode.SlotInteractionManager;
        foreach (var slot in Slots.Take(2)) Mode.SlotContentManager.AddUnitToSlot(1, slot);
        MainScreenController.ChangeMode(GameModes.Event);
        Until(() => GameMode.CurrentIfReady == null);
        Assert.True(board.TryProcessTapToMerge());
        AssertNoFaults();
    }

    [Fact]
    public void Once_the_required_car_is_discovered_the_next_merge_brings_a_locked_box_that_stays_until_it_is_opened()
    {
        WriteRemoteValues("""{"promo_code_min_unit_lvl": 5}""");
        Begin(best: 4);
        Merge();
        Assert.Empty(Boxes);
        SetBestCar(5);
        Merge();
        Assert.Single(Boxes);

        double before = Diamonds;
        var window = Open();
        Watch(window.GetInChildren<VideoButton>()!.Button, Outcome.Cancelled);
        PressBack();
        Assert.Equal((1, before, "/True/5"), (Boxes.Count, Diamonds, TakeLog()));

        Watch(Open().GetInChildren<VideoButton>()!.Button, Outcome.Done);
        // the diamonds are paid before the player closes the window of the box, so they are not lost if the game ends now
        Assert.Equal((0, before + 5, "True/False/5"), (Boxes.Count, Diamonds, TakeLog()));
        PressBack();
        // TakeLog has already returned the entry for the payment. The empty text shows that
        // closing the window reports no second result.
        Assert.Equal((0, before + 5, ""), (Boxes.Count, Diamonds, TakeLog()));
    }

    [Fact]
    public void The_sign_on_a_new_locked_box_grows_to_its_full_size()
    {
        WriteRemoteValues("""{"promo_code_min_unit_lvl": 1}""");
        Begin(best: 1);
        Advance(1);
        // The box from the start has had a second to grow, so it is replaced by a new one whose
        // growth can be watched from the beginning.
        Mode.GetService<CodeChestManager>()!.TryDespawnCodeChest();
        Mode.GetService<CodeChestManager>()!.TrySpawnCodeChest();
        Advance(0.05);
        Assert.InRange(Size(), 0, 0.6f);
        Advance(1);
        Assert.Equal(1, Size(), 1e-3f);

        static float Size()
        {
            var box = Boxes.Single().Content!;
            // Divides by the scale of the picture, so that a change in the size of the whole box
            // cancels out: 0.9 / 0.9 is still 1.
            return box.GetInChildren<Label>()!.Object.WorldScale.X / box.Picture.Object.WorldScale.X;
        }
    }

    [Theory]
    [InlineData("video", "https://example.org", false, true)]
    [InlineData("Both", "https://example.org", true, true)]
    [InlineData("SocialPage", "https://example.org", true, false)]
    [InlineData("SocialPage", "", false, true)]
    public void A_locked_box_offers_a_video_or_a_home_page_link_or_both_as_configured_and_always_a_video_if_no_home_page_is_configured(
        string buttonType, string homePage, bool leadsToPage, bool hasVideo)
    {
        WriteServiceSettings($$"""{"HomePage": "{{homePage}}"}""");
        WriteRemoteValues($$"""{"promo_code_button_type": "{{buttonType}}", "promo_code_min_unit_lvl": 1}""");
        Begin(best: 1);
        Advance(1);
        var window = Open();
        Assert.Equal((leadsToPage, hasVideo), (window.GetInChildren<OpenURLButton>() != null, window.GetInChildren<VideoButton>() != null));
    }

    /// <summary>Delays the result of a code check until the test calls <see cref="Accept"/> or <see cref="Refuse"/>.</summary>
    sealed class SlowCodeCheck : CodeChestManager
    {
        public Action Accept = null!;
        public Action<PromoCodeSubmitFailType> Refuse = null!;

        /// <summary>
        /// Only stores the callbacks. Both fields are null until a code has been submitted, so the
        /// test must tap the submit button before it calls Accept or Refuse.
        /// </summary>
        public override void CheckCode(
            string? code, IUnitorReward reward, Action<IUnitorReward> onSuccess, Action<PromoCodeSubmitFailType> onFail) =>
            (Accept, Refuse) = (() => onSuccess(reward), onFail);
    }

    [Theory]
    [InlineData(PromoCodeSubmitFailType.WrongCode, "This code opens nothing.")]
    [InlineData(PromoCodeSubmitFailType.CodeAlreadyUsed, "Somebody has used this code.")]
    public void A_locked_box_stays_closed_until_its_code_has_been_accepted(PromoCodeSubmitFailType fail, string message)
    {
        WriteServiceSettings("""{"HomePage": "https://example.org"}""");
        WriteRemoteValues("""{"promo_code_button_type": "Both", "promo_code_min_unit_lvl": 1}""");
        Begin(best: 1);
        Advance(1);
        // Uses the timer of the manager that is already there. It is added before the window
        // opens, so that the submitted code reaches this check.
        var check = new SlowCodeCheck { RefreshTimer = Mode.GetService<CodeChestManager>()!.RefreshTimer };
        Mode.SlotManager.Object.Add(check);
        double before = Diamonds;
        var window = Open();
        // The code can be submitted only after the button for getting the code has been tapped.
        Assert.False(window.SubmitCodeButton.Interactable);
        Tap(window.GetTheCodeButton);
        Tap(window.SubmitCodeButton);
        // Escape must not close the window while the result of the check is still awaited.
        Press(Key.Escape);
        Advance(1);
        Assert.Equal((WindowState.Opened, true, false), (window.State, window.LoadingOverlay.Active, window.Chest.Active));

        check.Refuse(fail);
        Assert.Contains(SceneObject.FindAll<Label>(), label => label.Text == message);
        Assert.Equal((1, before), (Boxes.Count, Diamonds));

        // A refused code does not end the offer: the same window accepts another attempt.
        Tap(window.SubmitCodeButton);
        check.Accept();
        // A second answer to the same check must neither pay again nor add a second log entry.
        check.Accept();
        Assert.Equal((0, before + 5, "False/False/5"), (Boxes.Count, Diamonds, TakeLog()));
        Frame();
        // The game is killed one frame after the payment, so the diamonds and the opened box must
        // have been saved by then.
        Restart(killed: true);
        Start();
        Assert.Equal((0, before + 5), (Boxes.Count, Diamonds));
    }

    /// <summary>
    /// The box appears at the first hour in the list that is later than now, even if the list is not sorted. If there is no such hour, the
    /// box appears tomorrow at the first hour in the list. An invalid list is replaced by the hours 8, 14 and 18.
    /// </summary>
    [Theory]
    [InlineData("[8, 14, 18]", 7.9, 8)]
    [InlineData("[8, 14, 18]", 8, 14)]
    [InlineData("[8, 14, 18]", 18.5, 32)]
    [InlineData("[18, 8, 14]", 9, 18)]
    [InlineData("[18, 8, 14]", 18.5, 42)]
    [InlineData("[]", 9, 14)]
    [InlineData("[9, 24]", 8.5, 14)]
    [InlineData("\"noon\"", 9, 14)]
    public void The_next_locked_box_appears_at_an_hour_from_the_remote_settings(string hours, double now, double next)
    {
        WriteRemoteValues($$"""{"promo_refresh_times": {{hours}}, "promo_code_min_unit_lvl": 1}""");
        // Counting from the coming midnight means that the clock is only moved forward. Hours
        // above 24 are on the following day: 32 is 8 o'clock and 42 is 18 o'clock.
        var midnight = Run.Clock.UtcNow.Date.AddDays(1);
        Time.Move((midnight.AddHours(now) - Run.Clock.UtcNow).TotalSeconds);
        Begin(best: 1);
        // Throwing the first box away makes the game wait for the next one, whose time is tested
        // below.
        Drag(Boxes.Single().Object, SceneObject.FindFirst<TrashBin>()!.Object);
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened });
        Tap(SceneObject.FindAll<Button>().Single(button => button.GetInChildren<Label>()?.Text == "Yes"));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal((0, "False//5"), (Boxes.Count, TakeLog()));

        // Stops 5 seconds before the expected time. After 4 seconds there must be no box, and 2
        // seconds later there must be one.
        Time.Move((midnight.AddHours(next) - Run.Clock.UtcNow).TotalSeconds - 5);
        Advance(4);
        Assert.Empty(Boxes);
        Mode.SlotContentManager.ClearAllSlots(); // makes room, because free cars may have filled the board
        Advance(2);
        Assert.Single(Boxes);
    }

    [Fact]
    public void A_locked_box_whose_timer_expired_during_a_limited_time_event_appears_only_after_the_game_is_restarted()
    {
        Begin(best: 14);
        Merge();
        Mode.SlotContentManager.RemoveContentFromSlot(Boxes.Single());
        Change(GameModes.Event);
        // The timer runs out while the event mode is active, where no locked box may appear.
        TimerManager.Instance!.Tm.SetExpiredIfRunning("promoCodeChest");
        Advance(1);
        Change(GameModes.Main);
        Assert.Empty(Boxes);
        Restart();
        Start();
        // The restart alone brings the box; no merge is needed.
        Assert.Single(Boxes);
    }

    [Fact]
    public void A_locked_box_waits_for_a_free_slot_and_for_the_main_mode_and_appears_only_once()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        SetBestCar(14);
        // Fills the board with the cars 1, 1, 2, 3 and so on, so that no slot is free and only the
        // first two cars are equal.
        foreach (var (i, slot) in Slots.Index()) Mode.SlotContentManager.AddUnitToSlot(i == 0 ? 1 : i, slot);
        // Without the timer a box is due, but it finds no free slot.
        TimerManager.Instance!.Tm.RemoveTimer("promoCodeChest");
        Advance(1);
        Assert.Empty(Boxes);
        // The merge frees one slot, and the box takes it at once, without further time passing.
        Assert.True(Mode.SlotInteractionManager.TryProcessTapToMerge());
        Assert.Single(Boxes);

        Change(GameModes.Event);
        TimerManager.Instance!.Tm.SetExpiredIfRunning("promoCodeChest");
        Advance(1);
        SetBestCar(14);
        Merge();
        Assert.Empty(Boxes);
        Change(GameModes.Main);
        // This merge frees a slot again, but the box from before is still on the board, so no
        // second one may join it.
        Merge();
        Assert.Single(Boxes);
    }
}
