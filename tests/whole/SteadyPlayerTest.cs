/*
 * Gives tests a player who makes one move every two seconds, and the accounts to check his money
 * with. A test starts a mode, calls KeepAccounts, lets Play repeat Move or a move of its own, and
 * ends with AssertNoCoinIsLost. Listeners add laps and rewards to _earned, while Move itself
 * enters what it spends and what a sale brings. A move of another kind that costs or brings money
 * has to be entered too, or the balance will not agree.
 */
using Engine;
using Framework.Persistence.Timers;
using Framework.View.Windows;
using Game.Board.Hand;
using Game.Board.Items;
using Game.Board.Slots;
using Game.Earning.Boosts;
using Game.Earning.Buying;
using Game.Earning.Road;
using Game.Model.Root;
using Game.Model.Wallet;
using Game.Shop;
using Game.Windows.Features;
using Game.Windows.Hud;

namespace Tests;

/// <summary>Somebody who makes one move every two seconds, in whatever mode is played, and keeps accounts.</summary>
public abstract class SteadyPlayerTest : WholeGameTest
{
    /// <summary>
    /// A unit in the bin brings SaleShare of its coin price: 50 for one worth 5000.
    /// </summary>
    const double SecondsPerMove = 2, DragSeconds = 0.05, SaleShare = 0.01;

    double _begun, _earned, _spent;

    /// <summary>Each mode has its own.</summary>
    protected static double Money => Currency.Instance!.GetCurrency(Mode.Economy.PrimaryCurrency);

    /// <summary>From now on, in this mode.</summary>
    protected void KeepAccounts()
    {
        (_begun, _earned, _spent) = (Money, 0, 0);
        // Both listeners hang on the mode of this moment, and _begun is in its currency. After a
        // change of mode the accounts have to be begun again.
        Mode.EarningArea.OnFinishReached.AddListener(amount => _earned += amount);
        Mode.Economy.SignalOnPlayerLevelChanged.AddListener((_, rewards) => _earned += rewards.GetValueOrDefault("Coins"));
    }

    protected void AssertNoCoinIsLost()
    {
        double due = _begun + _earned - _spent;
        // Rounding errors of doubles grow with the sums. Up to a million the tolerance is 0.001,
        // beyond that a billionth: 1000 for a sum of 1e12.
        Assert.Equal(due, Money, tolerance: Math.Max(0.001, 1e-9 * due));
    }

    /// <param name="isOver">Asked before each move.</param>
    protected void Play(Action move, double seconds, Func<bool>? isOver = null)
    {
        // Without isOver only the time ends the loop. The clock is the unscaled one, so the scale
        // of the game does not change the number of moves.
        for (double end = Run.Clock.UnscaledNow + seconds; Run.Clock.UnscaledNow < end && isOver?.Invoke() != true;)
        {
            // Taken before the move, so that its own duration is part of the two seconds.
            double next = Run.Clock.UnscaledNow + SecondsPerMove;
            move();
            Wait(next - Run.Clock.UnscaledNow);
        }
    }

    /// <summary>In long frames, so that an hour takes seconds.</summary>
    protected void Wait(double seconds)
    {
        const float frame = 0.2f;
        if (seconds > 0) Frame((int)Math.Round(seconds / frame), frame);
    }

    /// <summary>The first thing that a player would see to. Boxes open in the hand.</summary>
    protected void Move()
    {
        // One call does one thing at most. What stands further down is tried only when nothing
        // above it could be done.
        if (TapInterludeAway()) return;
        if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0)
        {
            if (SceneObject.First<CloseWindowButton>() is { } close) Tap(close); // the map closes by itself
            return;
        }
        // Leaves out what was earned so far, so that income during Build does not hide part of the
        // price. With 100 in hand, a price of 30 and a lap that pays 5, Money ends at 75, and 100
        // + 5 - 75 = 30 is spent.
        double before = Money - _earned;
        if (Build())
        {
            _spent += before + _earned - Money; // a lap may end in the same frame
            return;
        }
        // Sorted by level, so the lowest pair is merged first, the best unit goes to the road and
        // the worst is sold.
        var units = Places.Where(place => place.Content is IHasUnitLevel).OrderBy(Level).ToList();
        if (units.GroupBy(Level).FirstOrDefault(equals => equals.Count() > 1) is { } pair)
        {
            Drag(pair.First().Object, pair.Last().Object, DragSeconds);
            return;
        }
        // Where the earning area is of another kind, this step is passed over.
        if (Mode.EarningArea is AEarningArea road && !road.IsFull()
            && units.LastOrDefault(IsHome) is { } best)
        {
            Drag(best.Object, road.InteractableZones[0].Object, DragSeconds);
            return;
        }
        var buying = Mode.UnitInstantBuyController!.Button;
        if (!buying.Button.CanBePressed) return;
        if (!Mode.SlotManager.AreSlotsOccupied())
        {
            // Read before the tap, since a purchase can raise it.
            double price = Mode.Economy.GetUnitShopPrice(buying.Level).Value;
            Tap(buying.Button);
            _spent += price;
        }
        else if (units.FirstOrDefault(IsHome) is { } worst && Level(worst) < buying.Level)
        {
            // Only on a full board, and only for a unit below the level on offer. No listener
            // tells of a sale, so its yield is worked out here, before the unit is gone. The place
            // it leaves is filled in a later move.
            _earned += SaleShare * Mode.Economy.GetUnitCoinPrice(Level(worst)).Value;
            Drag(worst.Object, SceneObject.First<TrashBin>()!.Object, DragSeconds);
        }

        // Content with a level that is no SlotUnitController counts as at home.
        static bool IsHome(SlotController place) => place.Content is not SlotUnitController { IsAway: true };

        static int Level(SlotController place) => ((IHasUnitLevel)place.Content!).GetUnitLevel();
    }

    /// <summary>
    /// Reading this may tap an interlude away, and then it is false.
    /// </summary>
    protected bool CanWatch => UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && !TapInterludeAway() && AdvertNetwork.IsVideoAvailable;

    /// <summary>Turbo or an upgrade.</summary>
    /// <returns>False when there is none.</returns>
    protected bool TakeBoost()
    {
        if (!CanWatch) return false;
        if (SceneObject.First<SpeedUpButton>() != null && HasRoomForTurbo())
        {
            Mode.EarningArea.OpenSpeedUpWindow();
            Watch(Opened<SpeedUpWindowController>().GetDown<VideoButton>()!);
            Press(Key.Escape);
        }
        else if (SceneObject.First<ShopButton>() != null && Mode.Economy.GetNumAffordableUpgradeTypes(Money) > 0)
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot("Upgrades");
            Opened<UpgradesWindowController>();
            Watch(SceneObject.All<ShopUpgradeEntryDisplay>().First(row => row.IsAffordable).PurchaseButtonAd);
            Press(Key.Escape);
        }
        else return false;
        return true;

        // Strictly more than one activation must be free, so that no part of the new turbo is cut
        // off at the maximum.
        static bool HasRoomForTurbo() =>
            SpeedMultiplier.MaxDuration - Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds() > SpeedMultiplier.SecondsPerActivation;
    }

    protected void Watch(VideoButton button)
    {
        Tap(button.Button);
        Wait(ServiceSettings.Current.VideoSeconds + 1);
    }
}
