/*
 * Checks that windows, scrolling lists and changes of the game mode remove the listeners they add.
 * OpenAndCloseAll goes through all of them once and ends in the main mode again. Sources counts
 * the listeners of each signal at that moment, partly by reading a private field through Count.
 * The test runs some rounds first, takes a copy of the counts, runs more rounds and expects the
 * same counts.
 */
using System.Reflection;

namespace Tests;

public class ListeningTests : WholeGameTest
{
    /// <summary>The signals to which windows, lists and game modes subscribe, each with the number of its listeners.</summary>
    static IEnumerable<(string Name, int Listeners)> Sources =>
    [
        ("bus", UnitorGame.EventAggregator!.GetNumberOfHandlers()),
        ("mode changed", Count(GameMode.OnGameModeChanged)),
        ("mode will change", Count(GameMode.OnGameModeStartChanging)),
        ("money", Count(Currency.Instance!.SignalOnCurrencyChange)),
        ("money on show", Count(Currency.Instance.SignalOnCurrencyDisplayValueChange)),
        ("windows", Count(UnitorGame.WindowMgr!.OnWindowEventSignal)),
        ("timers", Count(TimerManager.Instance!.Tm!.OnRefreshSignal)),
        ("drag", Count(SlotDragEvents.OnPreDragStart) + Count(SlotDragEvents.OnActualDragStart) + Count(SlotDragEvents.OnActualDragEnd)),
        ("places", Count(SlotController.SignalOnContentChanged)),
        ("merges", Count(Mode.SlotInteractionManager.SignalOnMergeUnits)),
        ("levels", Count(Mode.Economy.SignalOnPlayerLevelChanged)),
        // without the board, because presents that appear there by themselves would change the number of listeners
        ("components", SceneObject.FindAll<Component>().Where(IsOffTheBoard).Sum(component => component.SubscriptionCount)),
    ];

    /// <summary>
    /// Inactive parents are searched too; otherwise components below a slot that is switched off
    /// would be counted.
    /// </summary>
    static bool IsOffTheBoard(Component component) => component.GetComponentInParent<SlotController>(inactive: true) == null;

    /// <summary>
    /// Reflection does not return private fields of base classes, so each class up the hierarchy is
    /// asked separately. A class without the field, or with a null array, adds 0: if only the base
    /// class holds an array of 3 listeners, the result is 0 + 3.
    /// </summary>
    static int Count(BaseSignal signal)
    {
        int count = 0;
        for (var type = signal.GetType(); type != null; type = type.BaseType)
            count += (type.GetField("_listeners", BindingFlags.Instance | BindingFlags.NonPublic)?.GetValue(signal) as Array)?.Length ?? 0;
        return count;
    }

    [Fact]
    public void Opening_and_closing_windows_and_lists_and_changing_the_game_mode_leaves_no_listeners_behind()
    {
        Start();
        Discover(16);
        // two rounds before the listeners are counted, because these rounds create reusable objects that keep their listeners
        for (int i = 0; i < 2; i++) OpenAndCloseAll();
        // ToArray is needed because Sources counts again each time it is read.
        var before = Sources.ToArray();
        for (int i = 0; i < 6; i++) OpenAndCloseAll();
        Assert.Equal(before, Sources);
        // Guards against a test that compares only zeros, for example if the field "_listeners"
        // had another name. The last source, the components, is exempt.
        Assert.All(before.SkipLast(1), source => Assert.NotEqual(0, source.Listeners));
    }

    void OpenAndCloseAll()
    {
        Mode.UnitBoxManager.Suspend(); // prevents free boxes, because items on the board would change the number of listeners
        Action[] openers =
        [
            () => UnitorGame.WindowExt!.ShowShop(new ShopContext(Mode)),
            () => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop),
            () => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.LuckyWheel),
            () => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests),
            () => UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades),
            Mode.EarningArea.OpenSpeedUpWindow,
        ];
        foreach (var open in openers)
        {
            open();
            // Waits for the fully opened window, so that its listeners are registered before it is
            // closed.
            Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened });
            if (UnitorGame.WindowMgr!.WindowDetailInFocus!.WindowController.GetInChildren<ScrollView>() is { } list)
            {
                // Scrolls from 0 to 3000 in steps of 300, with two frames each, so that a list can
                // bring further rows into view and register their listeners.
                for (int i = 0; i <= 10; i++)
                {
                    list.Content.AnchoredPosition = new(0, i * 300, 0);
                    Frame(2);
                }
            }
            UnitorGame.WindowMgr.CloseAllWindows();
            Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        }
        // Ends in the main mode, because several sources belong to the current mode and can only
        // be compared within the same one.
        Change(GameModes.Event);
        Change(GameModes.Main);
        Advance(1);
    }
}
