/*
 * Tests the quest board: when quests are unlocked and refilled, how they survive events and
 * crashes, and how rewards are claimed in the quests window or with a video. Begin brings a new
 * game to the first three quests, Finish completes one with a chosen reward, and Quests turns the
 * active ones into a short text for comparison. Refills depend on a timer, so tests move the clock
 * or expire the timer and then advance the game to let it react.
 */
namespace Tests;

public class QuestBoardTests : WholeGameTest
{
    /// <summary>
    /// Written in the format of Quests: the name of each definition followed by its current count.
    /// </summary>
    const string FirstQuests = "FirstQuest 1, MergeSome 0, NextLevel 0";

    static QuestsManager Board => Mode.QuestsManager!;
    static string Quests => string.Join(", ", Board.ActiveQuests.Select(quest => $"{quest.Definition.Name} {quest.CurrentCount}"));
    /// <summary>
    /// The seconds that are left until the next refill. The timer must exist, so this cannot be
    /// read after RemoveTimer until the game has created a new one.
    /// </summary>
    static double NextRefill => TimerManager.Instance!.Tm.GetTimerExpirationDuration(TimerManager.Instance!.Tm.GetTimerInfo(QuestsManager.RefillTimerID)!);

    /// <summary>
    /// Single throws if the quest is absent or active twice, so a lookup is also a check.
    /// </summary>
    static Quest Find(string name) => Board.ActiveQuests.Single(quest => quest.Definition.Name == name);

    /// <summary>Starts a game in which the player has just got the first quests.</summary>
    void Begin()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        // Level 5 is the step that makes the board ready; at level 4 it has no quests.
        Discover(5);
    }

    static void Finish(Quest quest, CurrencyAmount reward)
    {
        // The reward is replaced before the quest is completed. The loop sends as many signals as
        // the quest needs, ten for MergeSome, and none if it can already be claimed.
        quest.State.CompletionReward = reward;
        while (!quest.IsClaimable) quest.Definition.IncrementSignal.Dispatch();
    }

    [Fact]
    public void The_fifth_car_unlocks_the_first_quests_and_more_come_at_fixed_hours()
    {
        Start();
        Discover(4);
        Assert.Equal((false, ""), (Board.IsReady, Quests));
        // The listener is added while the board is locked, so the single "changed" in the log
        // belongs to the unlocking.
        Board.SignalOnQuestboardChanged.AddListener(() => Log.Add("changed"));
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(5, Mode.Definition)); // no effect, because the best car in the save is still car 4
        Assert.False(Board.IsReady);
        Discover(5);
        Assert.Equal((FirstQuests, "changed"), (Quests, TakeLog()));
        Assert.DoesNotContain(Board.ActiveQuests, quest => quest.State.IsNew);
        Assert.Equal(2, NextRefill / 3600, tolerance: 0.02); // new quests come at even hours, and it is shortly after 12:00

        Advance(1);
        // The clock jumps exactly to the moment of the refill, and the next second lets the game
        // notice that the timer has run out.
        Time.Move(NextRefill);
        Advance(1);
        Assert.StartsWith(FirstQuests, Quests);
        // The three old quests stay, and two new ones without duplicates fill the board to five.
        Assert.Equal((5, 2), (Board.ActiveQuests.Select(quest => quest.Definition).Distinct().Count(), Board.ActiveQuests.Count(quest => quest.State.IsNew)));
        Assert.InRange(NextRefill, 7190, 7200);
    }

    /// <param name="wait">The expected hours until new quests come. The test starts at 12:00.</param>
    [Theory]
    [InlineData("[20, 8]", 8)]
    [InlineData("[8, 11]", 20)]
    [InlineData("[12]", 24)]
    [InlineData("[]", 2)]
    [InlineData("[25]", 2)]
    [InlineData("\"noon\"", 2)]
    public void The_times_of_day_at_which_new_quests_appear_can_be_changed_by_a_remote_setting_unless_the_setting_is_invalid(string hours, double wait)
    {
        // At 12:00, 20 is 8 hours away although it is not first in the list. With 8 and 11 both
        // have passed, so 8 comes after 20 hours, and 12 has just passed, which gives 24. An empty
        // list, the hour 25 and a text fall back to the usual 2 hours.
        WriteRemoteValues($$"""{"quest_refill_times": {{hours}}}""");
        Begin();
        Assert.Equal(wait, NextRefill / 3600, tolerance: 0.02);
    }

    [Theory]
    [InlineData("nothing", FirstQuests)]
    [InlineData("count", "FirstQuest 1, MergeSome 1, NextLevel 0")]
    [InlineData("finish", "FirstQuest 1, MergeSome 10, NextLevel 0")]
    [InlineData("claim", "MergeSome 0, NextLevel 0")]
    [InlineData("drop", "FirstQuest 1, NextLevel 0")]
    public void The_players_quests_are_unchanged_after_an_event_and_after_a_crash(string happens, string quests)
    {
        Begin();
        var merges = Find("MergeSome");
        if (happens == "count") merges.Definition.IncrementSignal.Dispatch();
        if (happens == "finish") Finish(merges, new(CurrencyID.Diamonds, 3));
        if (happens == "claim") Find("FirstQuest").Claim(1, "");
        if (happens == "drop") merges.Cancel(QuestCancelSourceType.User);
        Assert.Equal(quests, Quests);
        // Read after the action, so that it includes a claimed reward and any later difference is
        // a loss or a second payment.
        double diamonds = Diamonds;
        Frame();

        Change(GameModes.Event);
        // The event has a board of its own, which is not ready and must not show the quests of the
        // main game.
        Assert.Equal((false, ""), (Board.IsReady, Quests));
        Change(GameModes.Main);
        Assert.Equal(quests, Quests);
        Restart(killed: true);
        Start();
        Assert.Equal((quests, diamonds), (Quests, Diamonds));

        var level = Find("NextLevel");
        // A loaded quest must still listen to its signal and not just show its old count; one
        // signal completes NextLevel.
        level.Definition.IncrementSignal.Dispatch();
        Assert.Equal((1, true), (level.CurrentCount, level.IsClaimable));
    }

    /// <summary>
    /// The player has already claimed <c>FirstQuest</c>. That quest is given only once, so it must not be among the new quests.
    /// </summary>
    [Theory]
    [InlineData("the refill fell due in an event")]
    [InlineData("the game was closed for two days")]
    [InlineData("the timer was lost")]
    public void New_quests_are_given_exactly_once_after_an_event_or_a_long_break_or_if_the_refill_timer_is_missing(string reason)
    {
        Begin();
        Find("FirstQuest").Claim(1, "");
        if (reason.Contains("lost")) TimerManager.Instance!.Tm.RemoveTimer(QuestsManager.RefillTimerID);
        else if (reason.Contains("event"))
        {
            Change(GameModes.Event);
            // Refills are at most two hours apart, so after three hours one has fallen due while
            // the event was running.
            Time.Move(3 * 3600);
            Advance(1);
            Assert.Empty(Board.ActiveQuests);
            Change(GameModes.Main);
        }
        else
        {
            Restart();
            // Many refills are missed in 48 hours, but the board may only be filled up to five
            // once.
            Time.Move(48 * 3600);
            Start();
        }
        Advance(1);
        // Two quests are left after the claim, so three new and different ones must have joined
        // them.
        Assert.Equal(5, Board.ActiveQuests.Select(quest => quest.Definition).Distinct().Count());
        Assert.StartsWith("MergeSome 0, NextLevel 0, ", Quests);
        Assert.DoesNotContain("FirstQuest", Quests);
        // Reading the value also proves that a refill timer is running again, even in the case in
        // which it was removed.
        Assert.InRange(NextRefill, 1, 7200);
    }

    [Theory]
    [InlineData("multiply.all", 300, false)]
    [InlineData("multiply.decline", 100, false)]
    [InlineData(null, 0, true)]
    public void A_video_multiplies_the_reward_of_a_quest_and_the_back_key_leaves_the_reward_unclaimed(string? answer, double gain, bool isStillThere)
    {
        WriteRemoteValues("""{"quest_reward_video_multiplier": 3}""");
        Begin();
        Finish(Find("MergeSome"), new(CurrencyID.Diamonds, 100));
        double before = Diamonds;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests);
        Opened<QuestsWindowController>();
        Tap(SceneObject.FindAll<QuestEntryDisplay>().Single(entry => entry.LinkedQuest == Find("MergeSome")).ClaimButton);
        var offer = Opened<MultiplyRewardWindowController>();
        if (answer == null) Press(Key.Escape);
        else
        {
            // The answer is found by the term of its text instead of the translated words, and
            // then the button around that text is taken.
            var button = SceneObject.FindAll<Localize>().Single(text => text.Term == answer).GetComponentInParent<Button>()!;
            // Only the case with a gain of 300 goes through a video: 100 diamonds times the
            // multiplier of 3.
            if (gain > 100) Watch(button, Outcome.Done);
            else Tap(button);
        }
        // With the back key the offer closes without any payment, and the quest stays in the list
        // to be claimed later.
        Until(() => SceneObject.FindFirst<MultiplyRewardWindowController>() == null);
        Assert.Equal((gain, isStillThere), (Diamonds - before, Quests.Contains("MergeSome")));
        Assert.NotNull(Opened<QuestsWindowController>());
    }

    [Fact]
    public void A_click_on_the_pop_up_about_a_completed_quest_opens_the_quests_window()
    {
        Begin();
        Finish(Find("MergeSome"), new(CurrencyID.Diamonds, 100));
        Advance(1);
        Tap(SceneObject.FindFirst<QuestCompletedPopUp>()!.Button);
        Opened<QuestsWindowController>();
    }

    [Fact]
    public void The_pop_up_about_a_completed_quest_stays_visible_during_a_drag_but_does_not_cover_the_road_for_the_pointer()
    {
        Begin();
        var popUp = SceneObject.FindFirst<QuestCompletedPopUp>()!.Object;
        var slot = Slots[0];
        Mode.SlotContentManager.AddUnitToSlot(1, slot);
        Finish(Find("MergeSome"), new(CurrencyID.Diamonds, 100));
        Advance(1);
        // The press is held for a moment before the pointer moves to the pop-up, so that the slot
        // is being dragged when the two meet.
        Pointer.Feed(MiddleOf(slot.Object), isDown: true);
        Advance(0.1);
        Pointer.Feed(MiddleOf(popUp), isDown: true);
        Advance(0.5);
        Assert.Same(slot, SlotDragEvents.CurrentlyDraggedSlot);
        // The pop-up is fully opaque and yet not hit by the pointer, so a car can be dropped on
        // what lies beneath it.
        Assert.Equal((1, false), (OpacityOf(popUp), Pointer.IsOver(popUp)));
    }

    [Fact]
    public void A_quest_that_is_claimed_with_several_clicks_is_paid_once_and_frees_its_row_in_the_quests_window()
    {
        Begin();
        double before = Diamonds;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests);
        var window = Opened<QuestsWindowController>();
        var claim = SceneObject.FindAll<QuestEntryDisplay>().Single(entry => entry.LinkedQuest!.IsClaimable).ClaimButton;
        // The height is noted before the claim, because the row disappears soon afterwards.
        float height = MiddleOf(claim.Object).Y;
        for (int i = 0; i < 5; i++) Tap(claim);
        // One payment is 5 diamonds; if each of the five clicks were paid, it would be 25.
        Assert.Equal(5, Diamonds - before);
        Assert.InRange(SceneObject.FindFirst<ParticleCurrencyFlyInController>()!.Object.GetScreenPlace().Y, height, height + 100); // the row of the quest
        // Directly after the claim the row is still there, and half a second later it has become a
        // free one. Quests and free rows add up to five each time.
        Assert.Equal((3, 2), CountRows());
        Advance(0.5);
        Assert.Equal((2, 3), CountRows());
        Find("MergeSome").Cancel(QuestCancelSourceType.User);
        window.CloseWindowImmediately();
        UnitorGame.WindowMgr.OpenWindowOnRoot(WindowID.Quests);
        Opened<QuestsWindowController>();
        Assert.Equal((1, 4), CountRows());

        static (int Quests, int Free) CountRows() => (
            SceneObject.FindAll<QuestEntryDisplay>().Count, SceneObject.FindAll<Localize>().Count(text => text.Term == "quests.soon"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_quests_window_tells_how_to_make_room_in_a_full_list_until_a_quest_is_completed_or_cancelled(bool finishes)
    {
        Begin();
        Find("FirstQuest").Claim(1, "");
        // Expiring the timer forces a refill, which brings the two remaining quests back to a full
        // list of five.
        TimerManager.Instance!.Tm.SetExpiredIfRunning(QuestsManager.RefillTimerID);
        Advance(1);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests);
        Opened<QuestsWindowController>();
        Assert.Equal("quests.full", GetHint());
        if (finishes) Finish(Find("MergeSome"), new(CurrencyID.Diamonds, 100));
        else Find("MergeSome").Cancel(QuestCancelSourceType.User);
        // Completing a quest is enough to change the hint, even though it has not been claimed and
        // still takes up its row.
        Assert.Equal("quests.refill", GetHint());

        static string GetHint() => SceneObject.FindAll<Localize>().Single(text => text.Term is "quests.full" or "quests.refill").Term!;
    }

    /// <summary>
    /// A minimal second tab that shows a single note. It shares its parent object with the list of
    /// quests, so the tab that was open before must remove its entries first.
    /// </summary>
    sealed class NotesTab : ATasksTab
    {
        protected override SpawnPool EntrySpawnPool => Pools.QuestEntryPool;

        public override void UpdateEntries(bool withAnimations) => EntrySpawnPool.Spawn(EntryTemplate, EntriesParent);

        /// <summary>
        /// Removes only the first child, which suffices because UpdateEntries adds one note and the
        /// list holds nothing else while this tab is open.
        /// </summary>
        protected override void DespawnAllEntries() => EntrySpawnPool.Despawn(EntriesParent.Child(0));
    }

    static readonly Template Note = new(() => new SceneObject("Note"));

    static readonly Template<QuestsWindowController> WithNotes = new(() =>
    {
        // The templates are borrowed from the usual window, which must have exactly one tab for
        // Single to succeed.
        var usual = (QuestsTab)QuestsWindow.Window.SampleObject.Get<QuestsWindowController>()!.Tabs.Single();
        var button = Ui.Button("ToQuests", Rect.FromTopLeft(100, 100, 300, 100), Buttons.Shop, TextStyles.Button, "quests");
        SceneObject mark = new("Mark"), list = new("List", Rect.Centre(600, 900));
        return SharedWindow.Build(
            new QuestsWindowController
            {
                Tabs =
                [
                    list.Add(new QuestsTab
                    {
                        EntriesParent = list,
                        EntryTemplate = usual.EntryTemplate,
                        EmptySlotTemplate = usual.EmptySlotTemplate,
                        TabButton = button,
                        TabButtonActiveStateObject = mark,
                    }),
                    list.Add(new NotesTab { EntriesParent = list, EntryTemplate = Note }),
                ],
            },
            Rect.FromTopLeft(27, 143, 666, 1036), list, mark, button.Object);
    });

    [Fact]
    public void A_second_tab_of_the_quests_window_can_be_opened_by_its_index_and_then_replaces_the_list_of_quests()
    {
        Begin();
        // The number 1 is passed as the context and selects the second tab, so the window must
        // open with the note instead of the quests.
        UnitorGame.WindowMgr!.OpenWindowOnRoot(new WindowDefinition { ID = "Tasks", Template = WithNotes }, 1);
        var window = Opened<QuestsWindowController>();
        var quests = window.Tabs[0];
        Find("MergeSome").Cancel(QuestCancelSourceType.User); // the tab with the quests is not open, so it must ignore the cancelled quest
        Assert.Equal(("Note", false), Shown());
        Tap(quests.TabButton!);
        // The quest that was cancelled meanwhile is missing now: two quests and three free places
        // are listed.
        Assert.Equal(("Quest Quest FreePlace FreePlace FreePlace", true), Shown());
        window.Tabs[1].Activate();
        Assert.Equal(("Note", false), Shown());
        window.CloseWindowImmediately();
        // ActiveTab is static and outlives the window, so closing must clear it, even if the
        // window closes without an animation.
        Assert.Null(ATasksTab.ActiveTab);

        (string, bool) Shown()
        {
            var list = quests.EntriesParent;
            var names = Enumerable.Range(0, list.ChildCount).Select(i => list.Child(i).Name);
            return (string.Join(' ', names), quests.TabButtonActiveStateObject!.Active);
        }
    }

    [Fact]
    public void The_completed_quest_with_the_best_reward_can_be_claimed_on_the_main_screen_by_watching_a_video()
    {
        Begin();
        Find("FirstQuest").Claim(1, ""); // a video cannot multiply the reward of this quest
        TimerManager.Instance!.Tm.SetExpiredIfRunning(QuestsManager.RefillTimerID);
        Advance(3);
        var button = SceneObject.FindFirst<QuestInstantClaimButton>()!;
        // As long as no quest with a multipliable reward is completed, the button must not react.
        Assert.False(button.VideoButton.Button.CanBePressed);
        CurrencyAmount[] rewards = [new(CurrencyID.Diamonds, 5), new(CurrencyID.Diamonds, 8), new(CurrencyID.Coins, 1e6)];
        foreach (var quest in Board.ActiveQuests.Where(static quest => quest.Definition.Name == "ThreeQuests").ToList())
            quest.Cancel(QuestCancelSourceType.User); // otherwise, the test would also complete this quest, whose task is to complete other quests
        // The active quests are copied into a list, so that the loop works through the same three
        // even if the board changes.
        var quests = Board.ActiveQuests.ToList();
        for (int i = 0; i < rewards.Length; i++) Finish(quests[i], rewards[i]);
        // Of the three completed quests, the one with 8 diamonds is offered, doubled to 16. It
        // wins over the million coins, so the plain number does not decide.
        Assert.Equal("16 3", Shown());

        double before = Diamonds;
        Advance(3);
        Watch(button.VideoButton.Button, Outcome.Cancelled);
        // A cancelled video pays nothing and leaves the offer as it was.
        Assert.Equal((0, "16 3"), (Diamonds - before, Shown()));
        Watch(button.VideoButton.Button, Outcome.Done);
        // The next best reward follows: 5 diamonds doubled to 10, with two completed quests left.
        Assert.Equal((16, "10 2"), (Diamonds - before, Shown()));

        string Shown() => string.Join(' ', new[] { "Amount", "Number" }.Select(name =>
            SceneObject.FindAll<Label>().Single(label => label.Object.Name == name && label.GetComponentInParent<VideoButton>() == button.VideoButton).Text));
    }

    [Theory]
    [InlineData("""{"recv": 5, "done": 9}""")]
    [InlineData("""{"t_rec": 5, "t_com": 9}""")]
    public void The_times_at_which_a_quest_was_received_and_completed_are_read_from_old_and_new_saves(string saved)
    {
        var state = JsonDataStorageUtils.Deserialize<QuestStateSO>(saved)!;
        Assert.Equal((5, 9), (state.TimeReceived, state.TimeCompleted));
        string written = JsonDataStorageUtils.Serialize(state);
        // Both spellings are read into the same fields, but saving uses only the new ones, so an
        // old save is converted when it is next written.
        Assert.Equal((true, true, false), (written.Contains("\"t_rec\""), written.Contains("\"t_com\""), written.Contains("recv")));
    }
}
