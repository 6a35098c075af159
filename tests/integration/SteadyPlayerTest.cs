using System.Globalization;

namespace Tests;

/// <summary>The base class of tests with a simulated player, who usually makes one move every two seconds.</summary>
public abstract class SteadyPlayerTest : WholeGameTest
{
    /// <summary>The result of <see cref="ChooseUnit"/> if the player should first sell the worst unit to make room.</summary>
    protected const int MakeRoom = int.MaxValue;

    const double DragSeconds = 0.05;

    /// <summary>The number of days that long tests simulate.</summary>
    protected static readonly int Days = int.Parse(Environment.GetEnvironmentVariable("DAYS") ?? "2", CultureInfo.InvariantCulture);

    readonly Random _random = new(1);
    double _startMoney, _earned, _spent;

    protected virtual double SecondsPerMove => 2;

    /// <summary>
    /// Whether the simulated player sells a weak unit to make room on a full board. If false, the player just buys the next unit, which can
    /// replace a weak one.
    /// </summary>
    protected virtual bool UsesBin => true;

    /// <summary>Whether the simulated player's last move found nothing to do.</summary>
    protected bool IsIdle { get; private set; }

    /// <summary>How much the player has of the current game mode's main currency.</summary>
    protected static double Money => Currency.Instance!.GetCurrency(Mode.Economy.PrimaryCurrency);

    /// <summary>Starts to count what the simulated player earns and spends in the current game mode.</summary>
    protected void StartCountingMoney()
    {
        (_startMoney, _earned, _spent) = (Money, 0, 0);
        Mode.EarningArea.OnFinishReached.AddListener(amount => _earned += amount);
        Mode.Economy.SignalOnPlayerLevelChanged.AddListener((_, rewards) => _earned += rewards.GetValueOrDefault("Coins"));
    }

    protected void AssertNoCoinIsLost()
    {
        double due = _startMoney + _earned - _spent;
        Assert.Equal(due, Money, tolerance: Math.Max(0.001, 1e-9 * due));
    }

    /// <param name="isOver">Called before each move. If it returns true, the player stops early.</param>
    protected void Play(Action move, double seconds, Func<bool>? isOver = null)
    {
        for (double end = Run.Clock.UnscaledNow + seconds; Run.Clock.UnscaledNow < end && isOver?.Invoke() != true;)
        {
            double next = Run.Clock.UnscaledNow + SecondsPerMove;
            move();
            Wait(next - Run.Clock.UnscaledNow);
        }
    }

    /// <summary>Advances the game in long frames, so that a test can simulate an hour in a few seconds.</summary>
    protected void Wait(double seconds)
    {
        const float frame = 0.2f;
        if (seconds > 0) Frame((int)Math.Round(seconds / frame), frame);
    }

    /// <summary>
    /// Makes the most useful move: closes a pop-up or window, builds a slot, merges units, sends a unit to the road, or buys or sells one.
    /// Unit boxes count as units, because they open when they are dragged.
    /// </summary>
    protected void Move()
    {
        IsIdle = false;
        if (TapInterruptionAway()) return;
        if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0)
        {
            var window = UnitorGame.WindowMgr.WindowDetailInFocus?.WindowController.Object;
            if (window?.GetInChildren<CloseWindowButton>() is { } close) Tap(close); // the world map has no close button, because it closes by itself
            return;
        }
        double before = Money - _earned;
        if (Build())
        {
            _spent += before + _earned - Money; // the price is the decrease in money plus what was earned during the purchase
            return;
        }
        var units = Slots.Where(slot => slot.Content is IHasUnitLevel).OrderBy(Level).ToList();
        if (units.GroupBy(Level).FirstOrDefault(equals => equals.Count() > 1 && equals.Key < Mode.Definition.GetMaxUnitLevel()) is { } pair)
        {
            Drag(pair.First(), pair.Last().Object);
            return;
        }
        if (Mode.EarningArea is AEarningArea road && !road.IsFull()
            && units.LastOrDefault(IsUnitInSlot) is { } best)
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
        else if (UsesBin && units.FirstOrDefault(IsUnitInSlot) is { } worst && Level(worst) < level)
        {
            _earned += SlotInteractionManager.GetSaleAmount(Mode.Economy, Level(worst)).Value;
            Drag(worst, SceneObject.FindFirst<TrashBin>()!.Object);
        }
        else IsIdle = true;
    }

    /// <summary>Drags a unit. In the zoo, first waits until no other animal covers it.</summary>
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

    /// <param name="units">The units on the board, in ascending order of their levels.</param>
    /// <returns>The level of the unit to buy; 0 to buy nothing; <see cref="MakeRoom"/> to sell the worst unit first.</returns>
    protected virtual int ChooseUnit(IReadOnlyList<SlotController> units) =>
        Mode.UnitInstantBuyController!.Button is { Button.CanBePressed: true } buying ? buying.Level : 0;

    protected virtual void Buy(int level) => Tap(Mode.UnitInstantBuyController!.Button.Button);

    protected static bool IsUnitInSlot(SlotController slot) => slot.Content is not SlotUnitController { IsOnTrack: true };

    protected static int Level(SlotController slot) => ((IHasUnitLevel)slot.Content!).GetUnitLevel();

    /// <summary>
    /// Requests a change from the main game mode to the current event, or back. The change begins when no window is open.
    /// </summary>
    protected static void ChangeWorld()
    {
        if (!Mode.IsMainGameMode) MainScreenController.ChangeMode(GameMode.Main!);
        else if (EventManager.Instance!.CurrentEvent is { } world)
        {
            EventManager.RefreshEventSkin(world);
            MainScreenController.ChangeMode(world.GameModeDefinition);
        }
    }

    /// <summary>Usually makes a sensible move, but sometimes presses a random button.</summary>
    protected void MoveOrPress()
    {
        if (_random.Next(5) == 0)
        {
            Button[] buttons = [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed)];
            if (buttons.Length == 0) return;
            var position = PlaceOf(buttons[_random.Next(buttons.Length)]);
            Drag(position, () => position, 0);
        }
        else if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0) Press(Key.Escape);
        else if (CanReachBoard() && (_random.Next(5) > 0 || !TakeBoost())) Move();
    }

    /// <summary>Whether a click would reach the board. False, for example, while an advert or a splash screen covers it.</summary>
    bool CanReachBoard()
    {
        if (SceneObject.FindFirst<MainScreenController>() is not { Ready: true }) return false;
        Pointer.Feed(PlaceOf(Slots[0]), isDown: false);
        Frame(2, seconds: 0); // two frames, because a change of the game mode can begin in the first one and then covers the board
        return Pointer.IsOver(Slots[0].Object);
    }

    protected bool CanWatch => UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && !TapInterruptionAway() && AdvertNetwork.IsVideoAvailable;

    /// <summary>Watches a video for a free car or for the content of a box.</summary>
    /// <returns>False if the player cannot watch a video now, or if nothing is offered for a video.</returns>
    protected bool TakeUnit()
    {
        if (!CanWatch) return false;
        if (SceneObject.FindFirst<InstantFreeUnitVideoButton>() is { Button.CanBePressed: true } freeCar && !Mode.SlotManager.AreSlotsOccupied())
            Watch(freeCar);
        else if (Slots.FirstOrDefault(slot => slot.Content is BoostBoxController) is { } box)
        {
            Tap(box);
            Wait(1);
            if (SceneObject.FindFirst<BoxWindowController>() is not { } offer) return false; // no window opens if the box disappeared just before the click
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

    /// <summary>
    /// Watches a video for turbo time. If turbo is locked or no more time can be added, watches a video for an upgrade instead.
    /// </summary>
    /// <returns>False if the player cannot watch a video now, or if nothing is offered for a video.</returns>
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

    /// <summary>Buys an upgrade, which requires a video in addition to its price.</summary>
    /// <param name="price">The player buys nothing if every upgrade costs more than this.</param>
    /// <returns>False if nothing was bought.</returns>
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
