namespace Tests;

/// <summary>How somebody lives with the game.</summary>
/// <param name="Visits">On each day.</param>
/// <param name="Minutes">Of a visit.</param>
/// <param name="SecondsPerMove">As long as it takes him to see what to do.</param>
/// <param name="MinutesPerVideo">One could be watched each minute. None for somebody who watches none.</param>
/// <param name="UsesShop">Else he buys what the big button offers.</param>
/// <param name="ThrowsAway">Cars, the locked box and quests. Else he leaves all of them where they are.</param>
public sealed record Habit(
    string Name, int Visits, double Minutes, double SecondsPerMove, int MinutesPerVideo, bool UsesShop = true, bool ThrowsAway = true)
{
    public static readonly Habit
        Guest = new("guest", Visits: 3, Minutes: 5, SecondsPerMove: 3.5, MinutesPerVideo: 0, UsesShop: false, ThrowsAway: false),
        Regular = new("regular", Visits: 2, Minutes: 20, SecondsPerMove: 2, MinutesPerVideo: 3),
        RegularWithoutVideos = Regular with { Name = "regular without videos", MinutesPerVideo = 0 },
        Fan = new("fan", Visits: 4, Minutes: 30, SecondsPerMove: 2, MinutesPerVideo: 1);
}

/// <summary>What a day has brought.</summary>
/// <param name="Earned">Diamonds.</param>
/// <param name="Spent">Diamonds, by what they went for.</param>
/// <param name="Idle">The share of his moves that found nothing to do.</param>
/// <param name="IdlestVisit">The same in the worst visit.</param>
/// <param name="OnReturn">New cars in the first five minutes of a visit, at most.</param>
public sealed record Diary(
    int Day, int Car, int Level, double CoinsPerSecond, int CarsBought, double Earned, string Spent, double Idle, double IdlestVisit, int OnReturn,
    string Opened);

/// <summary>Comes back day after day, and uses what the game offers.</summary>
public sealed class EverydayPlayer : SteadyPlayerTest
{
    const string TimeAway = "time away", TimePotions = "time potions", Present = "a present", Car = "car ";

    /// <summary>Of his diamonds, for the next return.</summary>
    const int Reserve = 20;

    readonly Habit _habit;
    readonly SortedDictionary<string, double> _spent = [];

    /// <summary>How far his quests were when he left.</summary>
    Dictionary<Quest, int> _quests = [];
    double _earned, _leaves, _nextVideo;
    int _bought, _wanted;
    string _spendsOn = "";

    public EverydayPlayer(Habit habit)
    {
        _habit = habit;
        Start();
        Currency.Instance!.SignalOnCurrencyChange.AddListener((id, _, change, _) =>
        {
            if (id != CurrencyID.Diamonds) return;
            if (change > 0) _earned += change;
            else _spent[_spendsOn] = _spent.GetValueOrDefault(_spendsOn) - change;
        });
        Mode.UnitStore.OnUnitPurchased.AddListener((_, _, _) => _bought++);
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelDiscovered>(e => Note($"{Car}{e.UnitLevel}"));
        Mode.Economy.SignalOnPlayerLevelReached.AddListener(level => Note($"level {level}"));
        Mode.Economy.SignalOnShopUpgradePurchased.AddListener((type, level) => Note($"{type} {level}"));
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => Note($"place {Slots.Count}"));
    }

    /// <summary>All that was new to him, and when.</summary>
    public List<(double Time, string What)> News { get; } = [];

    protected override double SecondsPerMove => _habit.SecondsPerMove;

    protected override bool UsesBin => _habit.ThrowsAway;

    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    bool WantsVideo => _habit.MinutesPerVideo > 0 && Run.Clock.UnscaledNow >= _nextVideo && AdvertNetwork.IsVideoAvailable;

    void Note(string news) => News.Add((Run.Clock.UnscaledNow, news));

    public void Enter(GameModeDefinition mode) => Change(mode);

    /// <summary>With that car and those before it on a full board, and with what he has learnt on the way.</summary>
    public void BeginAt(int car)
    {
        Discover(car);
        Mode.SaveData.Economy.PlayerLevel = Mode.Economy.LastPlayerLevelRewardedFor = car;
        while (Slots.Count < Mode.Economy.AvailableMergeSlots) Mode.SlotManager.AddSlotController(save: true);
        for (int i = 0; i < Slots.Count; i++)
        {
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[i]); // boxes have come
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

    /// <returns>The share of his moves that found nothing to do.</returns>
    public double Visit(double seconds)
    {
        int moves = 0, idle = 0;
        _leaves = Run.Clock.UnscaledNow + seconds;
        Play(() =>
        {
            if (SeeToOffers()) return;
            Move();
            moves++;
            if (IsIdle) idle++;
        }, seconds);
        return (double)idle / moves;
    }

    /// <returns>False when there are none, and he can play on.</returns>
    bool SeeToOffers()
    {
        if (SceneObject.FindFirst<SoldierReportController>() != null) return TapInterruptionAway();
        if (TakeWhatWasEarned() || CloseReward()) return true;
        bool isFree = UnitorGame.WindowMgr!.OpenedWindows.Count == 0;
        return isFree && (ClaimQuest() || TakeFreeDiamonds() || DrinkPotion() || TakeOffer() || _habit.ThrowsAway && ThrowBoxAway());
    }

    /// <summary>While he was away: several times over, if he can.</summary>
    bool TakeWhatWasEarned()
    {
        if (SceneObject.FindFirst<OfflineEarningsWindowController>() is not { } window) return false;
        if (UnitorGame.WindowMgr!.WindowDetailInFocus is not { State: WindowState.Opened }) return true;
        _spendsOn = TimeAway;
        if (Diamonds >= OfflineEarnings.DiamondCost) Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        else if (WantsVideo)
        {
            PlanNextVideo();
            Watch(window.GetInChildren<VideoButton>()!);
        }
        else Press(Key.Escape);
        return true;
    }

    /// <summary>Those that were not his kind: others will come.</summary>
    void DropQuests()
    {
        foreach (var (quest, count) in _quests)
            if (quest.CurrentCount == count && !quest.IsClaimable) quest.Cancel(QuestCancelSourceType.User);
    }

    /// <summary>It lies over everything else that wants to be seen.</summary>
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

    /// <summary>The best that leaves him the reserve.</summary>
    bool DrinkPotion()
    {
        if (!Economies.Features.Value.IsFeatureUnlocked("TimePotions", Mode.Economy.CurrentLastUnitLevelDiscovered)) return false;
        var potion = Mode.Economy.GetTimeSkipDefinition(1);
        if (Diamonds < potion.CostInDiamonds + Reserve) return false;
        _spendsOn = TimePotions;
        Currency.Instance!.SpendCurrency(new(CurrencyID.Diamonds, potion.CostInDiamonds), save: true);
        Mode.EarningArea.ComputeEarningsAfterTimeSkip(potion.MinutesToSkip).Apply();
        return true;
    }

    /// <summary>One that only a video opens, when it takes the place of a car.</summary>
    static bool ThrowBoxAway()
    {
        if (!Mode.SlotManager.AreSlotsOccupied() || Slots.FirstOrDefault(slot => slot.Content is not IHasUnitLevel) is not { } slot) return false;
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
        Watch(Opened<LuckyWheelWindowController>().GetInChildren<VideoButton>()!);
        Press(Key.Escape);
        return true;
    }

    void PlanNextVideo() => _nextVideo = Run.Clock.UnscaledNow + 60 * _habit.MinutesPerVideo;

    /// <summary>The best with which his coins last until he leaves: every other move puts two together.</summary>
    protected override int ChooseUnit(IReadOnlyList<SlotController> units)
    {
        if (!_habit.UsesShop || SceneObject.FindFirst<ShopButton>() == null) return base.ChooseUnit(units);
        const int useful = 13; // below the best: the board has no room for more single ones, and whoever has little buys cheap ones
        int dearest = Mode.Economy.LevelOfFirstItemForDiamonds - 1, lowest = Math.Max(1, Mode.Economy.CurrentLastUnitLevelDiscovered - useful);
        int cheapest = Enumerable.Range(lowest, dearest - lowest + 1).MinBy(Price);
        if (!CanPay(_wanted) || !HasOne(_wanted))
        {
            double purchases = Math.Max(1, (_leaves - Run.Clock.UnscaledNow) / SecondsPerMove / 2);
            for (_wanted = dearest; _wanted > cheapest && Price(_wanted) * purchases > Money;) _wanted--;
        }
        if (!CanPay(_wanted)) return 0;
        int free = Mode.SlotManager.GetNumFreeSlots();
        if (free > 1 || free == 1 && HasOne(_wanted)) return _wanted;

        // The last place is for the second of a pair.
        int single = units.Select(Level).FirstOrDefault(level => level > _wanted && level <= dearest && Price(level) <= Money / 10);
        if (free == 0 || single == 0) return MakeRoom;
        return _wanted = single;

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
