using System.Globalization;

namespace Tests;

/// <summary>Somebody who makes one move every two seconds, in whatever mode is played, and keeps accounts.</summary>
public abstract class SteadyPlayerTest : WholeGameTest
{
    /// <summary>Instead of a level: the worst unit has to go first.</summary>
    protected const int MakeRoom = int.MaxValue;

    const double DragSeconds = 0.05;

    /// <summary>Of months that tests live through.</summary>
    protected static readonly int Days = int.Parse(Environment.GetEnvironmentVariable("DAYS") ?? "2", CultureInfo.InvariantCulture);

    readonly Random _whims = new(1);
    double _begun, _earned, _spent;

    protected virtual double SecondsPerMove => 2;

    /// <summary>Else he buys on a full board, too.</summary>
    protected virtual bool UsesBin => true;

    /// <summary>The last move found nothing to do.</summary>
    protected bool IsIdle { get; private set; }

    /// <summary>Each mode has its own.</summary>
    protected static double Money => Currency.Instance!.GetCurrency(Mode.Economy.PrimaryCurrency);

    /// <summary>From now on, in this mode.</summary>
    protected void KeepAccounts()
    {
        (_begun, _earned, _spent) = (Money, 0, 0);
        Mode.EarningArea.OnFinishReached.AddListener(amount => _earned += amount);
        Mode.Economy.SignalOnPlayerLevelChanged.AddListener((_, rewards) => _earned += rewards.GetValueOrDefault("Coins"));
    }

    protected void AssertNoCoinIsLost()
    {
        double due = _begun + _earned - _spent;
        Assert.Equal(due, Money, tolerance: Math.Max(0.001, 1e-9 * due));
    }

    /// <param name="isOver">Asked before each move.</param>
    protected void Play(Action move, double seconds, Func<bool>? isOver = null)
    {
        for (double end = Run.Clock.UnscaledNow + seconds; Run.Clock.UnscaledNow < end && isOver?.Invoke() != true;)
        {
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
        IsIdle = false;
        if (TapInterruptionAway()) return;
        if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0)
        {
            var window = UnitorGame.WindowMgr.WindowDetailInFocus?.WindowController.Object;
            if (window?.GetInChildren<CloseWindowButton>() is { } close) Tap(close); // the map closes by itself
            return;
        }
        double before = Money - _earned;
        if (Build())
        {
            _spent += before + _earned - Money; // a lap may end in the same frame
            return;
        }
        var units = Slots.Where(slot => slot.Content is IHasUnitLevel).OrderBy(Level).ToList();
        if (units.GroupBy(Level).FirstOrDefault(equals => equals.Count() > 1 && equals.Key < Mode.Definition.GetMaxUnitLevel()) is { } pair)
        {
            Drag(pair.First(), pair.Last().Object);
            return;
        }
        if (Mode.EarningArea is AEarningArea road && !road.IsFull()
            && units.LastOrDefault(IsHome) is { } best)
        {
            Drag(best, road.InteractableZones[0].Object);
            return;
        }
        int level = ChooseUnit(units);
        if (level == 0) IsIdle = true;
        else if (level != MakeRoom && (!UsesBin || !Mode.SlotManager.AreSlotsOccupied()))
        {
            var (price, bought) = (Mode.Economy.GetUnitShopPrice(level).Value, Mode.Economy.GetNumUnitsBought(level));
            Buy(level);
            IsIdle = Mode.Economy.GetNumUnitsBought(level) == bought;
            if (!IsIdle) _spent += price;
        }
        else if (UsesBin && units.FirstOrDefault(IsHome) is { } worst && Level(worst) < level)
        {
            _earned += SlotInteractionManager.GetSaleAmount(Mode.Economy, Level(worst)).Value;
            Drag(worst, SceneObject.FindFirst<TrashBin>()!.Object);
        }
        else IsIdle = true;
    }

    /// <summary>In the zoo another animal may stand before it, until they have pushed each other apart.</summary>
    void Drag(SlotController slot, SceneObject target)
    {
        if (Mode.SlotManager is ZooSlotManager) Until(() => IsInFront(slot));
        Drag(slot.Object, target, DragSeconds);
    }

    bool IsInFront(SlotController slot)
    {
        Pointer.Feed(MiddleOf(slot.Object), isDown: false);
        Frame(seconds: 0);
        return Pointer.Hit?.Get<SlotController>() is not { } front || front == slot;
    }

    /// <param name="units">On the board, from the worst on.</param>
    /// <returns>What he can pay and wants to buy; 0 for nothing, or <see cref="MakeRoom"/>.</returns>
    protected virtual int ChooseUnit(IReadOnlyList<SlotController> units) =>
        Mode.UnitInstantBuyController!.Button is { Button.CanBePressed: true } buying ? buying.Level : 0;

    protected virtual void Buy(int level) => Tap(Mode.UnitInstantBuyController!.Button.Button);

    protected static bool IsHome(SlotController slot) => slot.Content is not SlotUnitController { IsOnTrack: true };

    protected static int Level(SlotController slot) => ((IHasUnitLevel)slot.Content!).GetUnitLevel();

    /// <summary>There and back. It comes once no window is open.</summary>
    protected static void ChangeWorld()
    {
        if (!Mode.IsMainGameMode) MainScreenController.ChangeMode(GameMode.Main!);
        else if (EventManager.Instance!.CurrentEvent is { } world)
        {
            EventManager.RefreshEventSkin(world);
            MainScreenController.ChangeMode(world.GameModeDefinition);
        }
    }

    /// <summary>Mostly something that brings him on, else whatever can be pressed.</summary>
    protected void MoveOrPress()
    {
        if (_whims.Next(5) == 0)
        {
            Button[] buttons = [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed)];
            if (buttons.Length == 0) return;
            var position = PlaceOf(buttons[_whims.Next(buttons.Length)]);
            Drag(position, () => position, 0);
        }
        else if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0) Press(Key.Escape);
        else if (CanReachBoard() && (_whims.Next(5) > 0 || !TakeBoost())) Move();
    }

    /// <summary>No advert covers it, and no splash.</summary>
    bool CanReachBoard()
    {
        if (SceneObject.FindFirst<MainScreenController>() is not { Ready: true }) return false;
        Pointer.Feed(PlaceOf(Slots[0]), isDown: false);
        Frame(2, seconds: 0); // the change of worlds begins behind the last window
        return Pointer.IsOver(Slots[0].Object);
    }

    protected bool CanWatch => UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && !TapInterruptionAway() && AdvertNetwork.IsVideoAvailable;

    /// <summary>A car, or a box that holds some.</summary>
    /// <returns>False when there is none.</returns>
    protected bool TakeUnit()
    {
        if (!CanWatch) return false;
        if (SceneObject.FindFirst<InstantFreeUnitVideoButton>() is { Button.CanBePressed: true } freeCar && !Mode.SlotManager.AreSlotsOccupied())
            Watch(freeCar);
        else if (Slots.FirstOrDefault(slot => slot.Content is BoostBoxController) is { } box)
        {
            Tap(box);
            Wait(1);
            if (SceneObject.FindFirst<BoxWindowController>() is not { } offer) return false; // it had just gone
            Watch(offer.GetInChildren<VideoButton>()!);
        }
        else if (Slots.FirstOrDefault(slot => slot.Content is PromoCodeBoxController) is { } chest)
        {
            Tap(chest);
            Watch(Opened<PromoCodeOfferWindowController>().GetInChildren<VideoButton>()!);
            Press(Key.Escape);
        }
        else return false;
        return true;
    }

    /// <summary>Takes turbo or an upgrade that is offered for nothing.</summary>
    /// <returns>False when there is none.</returns>
    protected bool TakeBoost()
    {
        if (!CanWatch) return false;
        if (SceneObject.FindFirst<SpeedUpButton>() == null || !HasRoomForTurbo()) return TakeUpgrade(Money);
        Mode.EarningArea.OpenSpeedUpWindow();
        Watch(Opened<SpeedUpWindowController>().GetInChildren<VideoButton>()!);
        Press(Key.Escape);
        return true;

        static bool HasRoomForTurbo() =>
            SpeedMultiplier.MaxDuration - Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds() > SpeedMultiplier.SecondsPerActivation;
    }

    /// <param name="price">He pays no more.</param>
    /// <returns>False when there is none.</returns>
    protected bool TakeUpgrade(double price)
    {
        if (SceneObject.FindFirst<ShopButton>() == null || Mode.Economy.GetNumAffordableUpgradeTypes(price) == 0) return false;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades);
        Opened<UpgradesWindowController>();
        Watch(SceneObject.FindAll<ShopUpgradeEntryDisplay>().First(row => row.IsAffordable).PurchaseButtonAd);
        Press(Key.Escape);
        return true;
    }

    protected void Watch(VideoButton button)
    {
        Tap(button.Button);
        Wait(ServiceSettings.Current.VideoSeconds + 1);
    }
}
