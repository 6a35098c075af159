/*
 * Measures three things in turn: frames of the main screen with and without quest buttons, merges
 * with and without quests that count them, and the number of row objects after a thousand claimed
 * quests. All of them start from OpenScreen, which suspends the boxes and the helping hand and
 * sets the same level. The helpers work on the current game, so a game has to be open before they
 * are called.
 */
namespace Benchmarks;

/// <summary>Measures how much longer frames and merges take with quests, and whether finished quests leave objects behind.</summary>
static class QuestCost
{
    const int Merges = 1000, Quests = 1000;

    public static void Show()
    {
        Report.Title("The main screen with more buttons, as a share of it without quests and wheel");
        var costs = FrameCost.MeasureInTurns(
            static () => OpenScreen(hasQuestsAndWheel: false), static () => OpenScreen(hasQuestsAndWheel: true), OpenQuests);
        Report.Line("without", costs[0], costs[0]);
        Report.Line("with their buttons and badges", costs[1], costs[0], limit: 1.1);
        Report.Line("behind the window of the quests", costs[2], costs[0]);

        ShowMerges();
        ShowPool();
    }

    /// <summary>Opens the main screen of a player who has discovered seven cars, without the banners that present new features.</summary>
    static void OpenScreen(bool hasQuestsAndWheel)
    {
        FreshGame.OpenMainScreen();
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        mode.HelpHandManager.Enabled = false;
        mode.Economy.CurrentLastUnitLevelDiscovered = 7;
        GameMode.OnGameModeChanged.Dispatch(); // unlocks new features now, so that EventNewUnitLevelDiscovered shows no banners for them
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(7, mode.Definition));
        // Hides the objects of all alert hints that exist at this point, not only those of quests.
        if (!hasQuestsAndWheel)
            foreach (var hint in SceneObject.FindAll<AAlertHint>()) hint.Object.Active = false;
        Wait(seconds: 3);
    }

    static void OpenQuests()
    {
        OpenScreen(hasQuestsAndWheel: true);
        UnitorGame.WindowExt!.OpenOnTop(WindowID.Quests);
        Wait(seconds: 1);
    }

    static void Wait(double seconds)
    {
        // Steps the game until its RealNow clock has advanced by the given time. The last step can
        // go beyond the end.
        for (double end = Run.Clock.RealNow + seconds; Run.Clock.RealNow < end;) Run.Current.Step();
    }

    static void ShowMerges()
    {
        using FreshGame uncounted = Open(quests: 0), counted = Open(quests: 2);
        // Merge finds its board through GameMode.Current, so each action is passed together with
        // the game that it belongs to.
        var costs = Cost.Of(Merges, 1, (uncounted, Merge), (counted, Merge)); // compares only the fastest merges, because the disk can delay the others
        Report.Title($"The fastest of {Merges:N0} merges");
        Report.Line("that no quest counts", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("that two quests count", costs[1].Milliseconds, costs[0].Milliseconds, limit: 1.2);

        static FreshGame Open(int quests)
        {
            var game = new FreshGame();
            OpenScreen(hasQuestsAndWheel: true);
            // Iterates over a copy, because cancelling can change the list of active quests.
            // Afterwards, the endless quests below are the ones meant to count merges.
            foreach (var quest in GameMode.Current!.QuestsManager!.ActiveQuests.ToList()) quest.Cancel(QuestCancelSourceType.User);
            for (int i = 0; i < quests; i++)
            {
                // The required count is far beyond the number of merges here, so the quest keeps
                // counting and is never completed during the measurement.
                var endless = new QuestMergeUnitsDefinition
                {
                    TitleTerm = "quest.merge",
                    DescTerm = "quest.merge.text",
                    RequiredCount = int.MaxValue,
                    CompletionReward = new CurrencyAmount(CurrencyID.Diamonds, 1),
                };
                new Quest(new() { QuestType = endless }).Initialize(isNew: true);
            }
            return game;
        }

        static void Merge()
        {
            var mode = GameMode.Current!;
            var (first, second) = (mode.SlotManager.Slots[0], mode.SlotManager.Slots[1]);
            mode.SlotContentManager.AddUnitToSlot(1, first);
            mode.SlotContentManager.AddUnitToSlot(1, second);
            mode.SlotInteractionManager.ProcessSlotInteraction(second, first);
            // Empties the board, so that the first two slots are free again for the next call.
            mode.SlotContentManager.ClearAllSlots();
            Run.Current.Step(0.1f);
        }
    }

    /// <summary>Completes many quests while the quests window is open, and checks that the window reuses its rows.</summary>
    static void ShowPool()
    {
        using var game = new FreshGame();
        OpenQuests();
        var board = GameMode.Current!.QuestsManager!;
        int done = 0, maxShown = 0;
        // Checks the number only between batches, so done can exceed Quests: with three active
        // quests per batch, the loop ends at 1002. The title therefore prints done.
        while (done < Quests)
        {
            foreach (var quest in board.ActiveQuests.ToList())
            {
                while (!quest.IsClaimable) quest.Definition.IncrementSignal.Dispatch();
                quest.Claim(1, "benchmark");
                done++;
            }
            // Lets the refill timer expire at once. Otherwise the list of active quests could stay
            // empty and the loop would make no progress.
            TimerManager.Instance!.Tm.SetExpiredIfRunning(QuestsManager.RefillTimerID);
            // Plays one simulated second per batch in steps of 0.1 s, and looks for the largest
            // number of visible rows after each step.
            for (int i = 0; i < 10; i++)
            {
                game.Run.Step(0.1f);
                // An entry whose parent is the pool lies there unused, so only the others count as
                // shown: of five entries with two in the pool, three.
                maxShown = Math.Max(maxShown, All().Count(entry => entry.Object.Parent != Pools.QuestEntryPool.Object));
            }
        }
        Report.Title($"After {done:N0} quests, as a share of those shown at the same time");
        // Counts unused entries, too. If the window created new rows instead of reusing old ones,
        // this number would grow beyond maxShown.
        Report.Line("their entries", All().Count, maxShown, limit: 1, unit: "objects");

        static List<QuestEntryDisplay> All() => SceneObject.FindAll<QuestEntryDisplay>(inactive: true);
    }
}
