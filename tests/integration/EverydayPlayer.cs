namespace Tests;

/// <summary>How often and how long a simulated player plays, and which features this player uses.</summary>
/// <param name="Visits">How often the player opens the game each day.</param>
/// <param name="Minutes">The length of a visit.</param>
/// <param name="MinutesPerVideo">The shortest time from one rewarded video to the next, or 0 if the player watches none.</param>
/// <param name="UsesShop">Whether the player chooses cars in the shop. Otherwise the player buys what the big buy button offers.</param>
/// <param name="ThrowsAway">Whether the player makes room by throwing away weak cars and other items, and by cancelling quests.</param>
public sealed record Habit(
    string Name, int Visits, double Minutes, double SecondsPerMove, int MinutesPerVideo, bool UsesShop = true, bool ThrowsAway = true)
{
    public static readonly Habit
        Guest = new("guest", Visits: 3, Minutes: 5, SecondsPerMove: 3.5, MinutesPerVideo: 0, UsesShop: false, ThrowsAway: false),
        Regular = new("regular", Visits: 2, Minutes: 20, SecondsPerMove: 2, MinutesPerVideo: 3),
        RegularWithoutVideos = Regular with { Name = "regular without videos", MinutesPerVideo = 0 },
        Fan = new("fan", Visits: 4, Minutes: 30, SecondsPerMove: 2, MinutesPerVideo: 1);
}

/// <summary>What a simulated player has achieved on one day.</summary>
/// <param name="Earned">The diamonds that the player received on this day.</param>
/// <param name="Spent">The diamonds that the player spent on this day, listed by purpose.</param>
/// <param name="Idle">How often the player looked for something to do and found nothing, as a fraction from 0 to 1. This is the average of
/// all visits of the day.</param>
/// <param name="IdlestVisit">How often the player looked for something to do and found nothing, as a fraction from 0 to 1, in the worst
/// visit of the day.</param>
/// <param name="OnReturn">How many new car levels the player reached in the first five minutes after opening the game. This is the largest
/// number of all visits of the day.</param>
public sealed record Diary(
    int Day, int Car, int Level, double CoinsPerSecond, int CarsBought, double Earned, string Spent, double Idle, double IdlestVisit, int OnReturn,
    string Opened);

/// <summary>Simulates a player who returns day after day and uses what the game offers.</summary>
public sealed class EverydayPlayer : SteadyPlayerTest
{
    const string TimeAway = "time away", TimePotions = "time potions", Present = "a present", Car = "car ";

    /// <summary>The diamonds that the player does not spend on time potions, but keeps to multiply the next offline earnings.</summary>
    const int Reserve = 20;

    readonly Habit _habit;
    readonly SortedDictionary<string, double> _spent = [];

    /// <summary>The progress of each active quest when the player last stopped playing.</summary>
    Dictionary<Quest, int> _quests = [];
    double _earned, _visitEnd, _nextVideo;
    int _bought, _wantedLevel;
    string _purpose = "";

    public EverydayPlayer(Habit habit)
    {
        _habit = habit;
        Start();
        Currency.Instance!.SignalOnCurrencyChange.AddListener((id, _, change, _) =>
        {
            if (id != CurrencyID.Diamonds) return;
            if (change > 0) _earned += change;
            else _spent[_purpose] = _spent.GetValueOrDefault(_purpose) - change;
        });
        Mode.UnitStore.OnUnitPurchased.AddListener((_, _, _) => _bought++);
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelDiscovered>(e => Note($"{Car}{e.UnitLevel}"));
        Mode.Economy.SignalOnPlayerLevelReached.AddListener(level => Note($"level {level}"));
        Mode.Economy.SignalOnShopUpgradePurchased.AddListener((type, level) => Note($"{type} {level}"));
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => Note($"place {Slots.Count}"));
    }

    /// <summary>The cars, levels, upgrades, slots and presents that were new on this day, each with its time in seconds.</summary>
    public List<(double Time, string What)> News { get; } = [];

    protected override double SecondsPerMove => _habit.SecondsPerMove;

    protected override bool UsesBin => _habit.ThrowsAway;

    bool WantsVideo => _habit.MinutesPerVideo > 0 && Run.Clock.UnscaledNow >= _nextVideo && AdvertNetwork.IsVideoAvailable;

    void Note(string news) => News.Add((Run.Clock.UnscaledNow, news));

    public void Enter(GameModeDefinition mode) => Change(mode);

    /// <summary>Sets the player's level and best car to this number, and fills the board with this car and cars of lower levels.</summary>
    public void BeginAt(int car)
    {
        Discover(car);
        Mode.SaveData.Economy.PlayerLevel = Mode.Economy.LastPlayerLevelRewardedFor = car;
        // Restarts the experience bar, which would otherwise pay the rewards for all these levels.
        Mode.PlayerProgress!.RequestResetState();
        Mode.PlayerProgress.Initialize(Mode);
        while (Slots.Count < Mode.Economy.AvailableMergeSlots) Mode.SlotManager.AddSlotController(save: true);
        for (int i = 0; i < Slots.Count; i++)
        {
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[i]); // removes a box that may have arrived
            Mode.SlotContentManager.AddUnitToSlot(car - i, Slots[i]);
        }
    }

    public Diary LiveADay(int number)
    {
        (_earned, _bought) = (0, 0);
        _spent.Clear();
        News.Clear();
        var (idle, onReturn) = (new List<double>(), 0);
        for (int visit = 0; visit < _habit.Visits; visit++)
        {
            if (_habit.ThrowsAway) DropQuests();
            double back = Run.Clock.UnscaledNow;
            idle.Add(Visit(60 * _habit.Minutes));
            onReturn = Math.Max(onReturn, News.Count(news => news.What.StartsWith(Car, StringComparison.Ordinal) && news.Time - back is >= 0 and <= 5 * 60));
            _quests = Mode.QuestsManager!.ActiveQuests.ToDictionary(quest => quest, quest => quest.CurrentCount);
            MinimiseFor(TimeSpan.FromHours(24.0 / _habit.Visits) - TimeSpan.FromMinutes(_habit.Minutes));
        }
        return new(number, Mode.Economy.CurrentLastUnitLevelDiscovered, Mode.Economy.GetPlayerLevel(),
            Mode.EarningArea.GetEarningsPerSec(includeMultipliers: false), _bought, _earned,
            string.Join(", ", _spent.Select(spent => $"{spent.Key} {spent.Value:0}")), idle.Average(), idle.Max(), onReturn,
            string.Join(", ", News.Select(news => news.What).Where(what => what != Present)));
    }

    /// <returns>How idle the player was, from 0 (always something to do) to 1 (never anything to do).</returns>
    public double Visit(double seconds)
    {
        int moves = 0, idle = 0;
        _visitEnd = Run.Clock.UnscaledNow + seconds;
        Play(() =>
        {
            if (HandleOffers()) return;
            Move();
            moves++;
            if (IsIdle) idle++;
        }, seconds);
        return (double)idle / moves;
    }

    /// <returns>True if a greeting, a reward or an offer kept the player busy. If false, the player has time for something else, such as a
    /// merge.</returns>
    bool HandleOffers()
    {
        if (SceneObject.FindFirst<SoldierReportController>() != null) return TapInterruptionAway();
        if (ClaimOfflineEarnings() || CloseReward()) return true;
        bool isFree = UnitorGame.WindowMgr!.OpenedWindows.Count == 0;
        return isFree && (ClaimQuest() || TakeFreeDiamonds() || DrinkPotion() || TakeOffer() || _habit.ThrowsAway && RemoveItemWithoutCar());
    }

    /// <summary>Claims the offline earnings, multiplied if the player has enough diamonds or wants to watch a video.</summary>
    bool ClaimOfflineEarnings()
    {
        if (SceneObject.FindFirst<OfflineEarningsWindowController>() is not { } window) return false;
        if (UnitorGame.WindowMgr!.WindowDetailInFocus is not { State: WindowState.Opened }) return true;
        _purpose = TimeAway;
        if (Diamonds >= OfflineEarnings.DiamondCost) Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        else if (WantsVideo)
        {
            PlanNextVideo();
            Watch(window.GetInChildren<VideoButton>()!);
        }
        else Press(Key.Escape);
        return true;
    }

    /// <summary>
    /// Cancels unfinished quests that have made no progress since the player last stopped playing, so that new quests can replace them.
    /// </summary>
    void DropQuests()
    {
        foreach (var (quest, count) in _quests)
            if (quest.CurrentCount == count && !quest.IsClaimable) quest.Cancel(QuestCancelSourceType.User);
    }

    /// <summary>Closes the window that shows a reward. If another window covers it, that window is closed first.</summary>
    bool CloseReward()
    {
        var windows = UnitorGame.WindowMgr!;
        if (!windows.OpenedWindows.Any(static window => window.WindowController is ClaimCurrencyWindowController)) return false;
        if (windows.WindowDetailInFocus is not { WindowController: ClaimCurrencyWindowController reward } front) Press(Key.Escape);
        else if (front.State == WindowState.Opened) Tap(reward.Object.GetInChildren<CloseWindowButton>()!);
        return true;
    }

    bool ClaimQuest()
    {
        if (Mode.QuestsManager!.ActiveQuests.FirstOrDefault(quest => quest.IsClaimable) is not { } quest) return false;
        quest.Claim(1, "");
        Note(Present);
        return true;
    }

    bool TakeFreeDiamonds()
    {
        if (SceneObject.FindFirst<ShopFreeGemsNotificationActivator>()?.HintObject.IsActiveMutex() != true || TapInterruptionAway()) return false;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        Tap(Opened<IAPShopWindowController>().Object.GetInChildren<ShopFreeGems>()!.ClaimButton);
        Opened<MultiplyRewardWindowController>();
        Tap(SceneObject.FindAll<Button>().Single(button => button.Name == "Decline"));
        Wait(1);
        Press(Key.Escape);
        return true;
    }

    /// <summary>Uses a time potion if the player still has <see cref="Reserve"/> diamonds after paying for it.</summary>
    bool DrinkPotion()
    {
        if (!Economies.Features.Value.IsFeatureUnlocked("TimePotions", Mode.Economy.CurrentLastUnitLevelDiscovered)) return false;
        var potion = Mode.Economy.GetTimeSkipDefinition(1);
        if (Diamonds < potion.CostInDiamonds + Reserve) return false;
        _purpose = TimePotions;
        Currency.Instance!.SpendCurrency(new(CurrencyID.Diamonds, potion.CostInDiamonds), save: true);
        Mode.EarningArea.ComputeEarningsAfterTimeSkip(potion.MinutesToSkip).Apply();
        return true;
    }

    /// <summary>Makes room on a full board by removing an item that is neither a car nor a box with a car.</summary>
    static bool RemoveItemWithoutCar()
    {
        if (!Mode.SlotManager.AreSlotsOccupied() || Slots.FirstOrDefault(slot => slot.Content is not IHasUnitLevel) is not { } slot) return false;
        slot.Content?.OnThrownAway();
        Mode.SlotContentManager.RemoveContentFromSlot(slot);
        return true;
    }

    bool TakeOffer()
    {
        if (!WantsVideo || !CanWatch) return false;
        PlanNextVideo();
        if (TakeUpgrade(Money / 10)) return true;
        if (!Spin() && !TakeUnit()) return TakeBoost();
        Note(Present);
        return true;
    }

    bool Spin()
    {
        if (LuckyWheel.AdsPerDay.CurrentValue < 1 || SceneObject.FindFirst<LuckyWheelButton>() is not { } wheel) return false;
        Tap(wheel);
        if (TapInterruptionAway()) return false; // the banner for a new feature can cover the button at the last moment
        Watch(Opened<LuckyWheelWindowController>().GetInChildren<VideoButton>()!);
        Press(Key.Escape);
        return true;
    }

    void PlanNextVideo() => _nextVideo = Run.Clock.UnscaledNow + 60 * _habit.MinutesPerVideo;

    /// <summary>Chooses which car to buy. The player's money should last until the end of the play session.</summary>
    protected override int ChooseUnit(IReadOnlyList<SlotController> units)
    {
        if (!_habit.UsesShop || SceneObject.FindFirst<ShopButton>() == null) return base.ChooseUnit(units);
        // A bought car can be at most this many levels below the best car. With a larger number, the board would fill with cars that match
        // no other car. With a smaller number, a player with few coins could buy nothing.
        const int maxDistance = 13;
        int dearest = Mode.Economy.LevelOfFirstItemForDiamonds - 1, lowest = Math.Max(1, Mode.Economy.CurrentLastUnitLevelDiscovered - maxDistance);
        int cheapest = Enumerable.Range(lowest, dearest - lowest + 1).MinBy(Price);
        if (!CanPay(_wantedLevel) || !HasOne(_wantedLevel))
        {
            double purchases = Math.Max(1, (_visitEnd - Run.Clock.UnscaledNow) / SecondsPerMove / 2); // assumes that every second move buys a car
            for (_wantedLevel = dearest; _wantedLevel > cheapest && Price(_wantedLevel) * purchases > Money;) _wantedLevel--;
        }
        if (!CanPay(_wantedLevel)) return 0;
        int free = Mode.SlotManager.GetNumFreeSlots();
        if (free > 1 || free == 1 && HasOne(_wantedLevel)) return _wantedLevel;

        // The player fills the last free slot only with a car that can be merged with a car on the board.
        int single = units.Select(Level).FirstOrDefault(level => level > _wantedLevel && level <= dearest && Price(level) <= Money / 10);
        if (free == 0 || single == 0) return MakeRoom;
        return _wantedLevel = single;

        bool HasOne(int level) => units.Any(unit => Level(unit) == level);
    }

    static double Price(int level) => Mode.Economy.GetUnitShopPrice(level).Value;

    static bool CanPay(int level) => level > 0 && Price(level) <= Money;

    protected override void Buy(int level)
    {
        if (_habit.UsesShop) Mode.UnitStore.PurchaseUnit(level, BoxQuality.Shop, default, raisesPrice: true, out _);
        else base.Buy(level);
    }
}
