namespace Tests;

/// <summary>A steady player has the whole game before him: he never waits long for something new, and no coin goes astray.</summary>
public class RhythmTests : SteadyPlayerTest
{
    const double Tolerance = 0.25, MostIdle = 0.1;

    readonly Dictionary<string, double> _reached = [];
    double _start;

    [Fact]
    public void The_first_quarter_of_an_hour_is_full_of_news()
    {
        const double quarter = 15 * 60, longestWait = 90;
        using var player = new EverydayPlayer(Habit.Regular);
        double last = Run.Clock.UnscaledNow, end = last + quarter, idle = player.Visit(quarter + longestWait);
        foreach (var (time, what) in player.News.Append((double.PositiveInfinity, "nothing")))
        {
            if (last < end) Assert.True(time - last <= longestWait, $"{time - last:0} s without news, then {what}");
            last = time;
        }
        Assert.InRange(idle, 0, MostIdle);
    }

    [Fact]
    public void An_hour_of_steady_play()
    {
        Begin();
        KeepAccounts();
        Play(Move, ("car 2", 6), ("car 3", 20), ("level 2", 30), ("car 5", 90), ("place 6", 90), ("level 5", 240), ("car 8", 6.2 * 60),
            ("place 9", 10 * 60), ("car 10", 10 * 60), ("place 10", 16 * 60), ("place 11", 33 * 60), ("car 15", 47 * 60));
        AssertNoCoinIsLost();
    }

    /// <summary>Every video that is offered brings him on, and none of them makes the cars between worthless.</summary>
    [Fact]
    public void Whoever_takes_every_offer_is_faster()
    {
        WriteServiceSettings("""{"videoSupply": 1000000}"""); // in real life they run out
        Begin();
        Play(TakeOfferOrMove, ("car 15", 45 * 60), ("car 17", 80 * 60));
    }

    /// <summary>An event lasts three days. Whoever comes often reaches the last unit, in a short one perhaps on the first evening.</summary>
    /// <param name="economy">Of ten, twelve, sixteen or thirty units.</param>
    /// <param name="visits">On each day.</param>
    /// <param name="units">The best at the end of each day.</param>
    [Theory]
    [InlineData(nameof(Economies.Shortest), 3, 5, false, 8, 9, 9)]
    [InlineData(nameof(Economies.Short), 3, 5, false, 9, 11, 11)]
    [InlineData(nameof(Economies.Event), 1, 10, true, 9, 12, 13)]
    [InlineData(nameof(Economies.Event), 3, 5, false, 10, 13, 14)]
    [InlineData(nameof(Economies.Event), 3, 10, true, 13, 15, 16)]
    [InlineData(nameof(Economies.Long), 3, 5, false, 13, 16, 20)]
    public void Three_days_in_an_event(string economy, int visits, int minutes, bool withBoosts, params int[] units)
    {
        Start();
        Change(EventWith(economy));
        var best = new List<int>();
        foreach (int _ in units)
        {
            for (int visit = 0; visit < visits; visit++)
            {
                Play(MoveOn, 60 * minutes);
                MinimiseFor(TimeSpan.FromHours(24.0 / visits));
            }
            best.Add(Mode.Economy.CurrentLastUnitLevelDiscovered);
        }
        Assert.True(units.Zip(best).All(day => Math.Abs(day.First - day.Second) <= 1), string.Join(", ", best));

        void MoveOn()
        {
            if (SceneObject.FindFirst<OfflineEarningsWindowController>() != null) Press(Key.Escape);
            else if (!withBoosts || !TakeBoost()) Move();
        }
    }

    /// <param name="least">The regular's best unit after the three days, as the next one.</param>
    [Theory]
    [InlineData(nameof(Economies.Shortest), 10, 10)]
    [InlineData(nameof(Economies.Short), 12, 12)]
    [InlineData(nameof(Economies.Event), 16, 16)]
    [InlineData(nameof(Economies.Long), 16, 25)]
    public void The_regular_sees_the_last_unit_of_an_event_and_the_guest_not_before_the_last_day(string economy, int least, int most)
    {
        Assert.InRange(Live(Habit.Regular, days: 3), least, most);
        Assert.InRange(Live(Habit.Guest, days: 2), 1, least - 1);

        int Live(Habit habit, int days)
        {
            const int opensEvents = 6;
            using var player = new EverydayPlayer(habit);
            player.BeginAt(opensEvents); // by then he knows the shop
            player.Enter(EventWith(economy));
            int best = 0;
            for (int day = 1; day <= days; day++)
            {
                var diary = player.LiveADay(day);
                Assert.True(diary.Idle <= MostIdle, $"{diary}");
                best = diary.Car;
            }
            return best;
        }
    }

    /// <summary>After the last car as well, and for the guest, who throws nothing away, on a board of different cars. DAYS makes it a month.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Each_day_has_something_to_do(bool isGuest)
    {
        using var player = new EverydayPlayer(isGuest ? Habit.Guest : Habit.Regular);
        player.BeginAt(isGuest ? 14 : Mode.Definition.GetMaxUnitLevel());
        for (int day = 1; day <= Days; day++)
        {
            var diary = player.LiveADay(day);
            Assert.True(diary.Idle <= MostIdle, $"{diary}");
        }
    }

    static GameModeDefinition EventWith(string economy)
    {
        var mode = GameModes.EventWith(Assets.All<EconomyDefinition>().Single(definition => definition.Name == economy));
        mode.GameModeSkin = Assets.All<EventDefinition>().Select(definition => definition.GameModeSkin).MaxBy(skin => skin.GetUnitSkinCount())!;
        return mode;
    }

    void Begin()
    {
        Start();
        _start = Run.Clock.UnscaledNow;
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelReached>(e => Reach("car", e.UnitLevel));
        Mode.Economy.SignalOnPlayerLevelReached.AddListener(level => Reach("level", level));
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => Reach("place", Slots.Count));
    }

    void Reach(string what, int level) => _reached.Add($"{what} {level}", Run.Clock.UnscaledNow - _start);

    /// <param name="rhythm">When each car, each player level and each place of the board comes, in seconds.</param>
    void Play(Action move, params ReadOnlySpan<(string What, double After)> rhythm)
    {
        var (last, end) = rhythm[^1];
        Play(move, end * (1 + Tolerance), isOver: () => _reached.ContainsKey(last));
        string all = string.Join(", ", _reached.Select(reached => $"{reached.Key}: {reached.Value:0} s"));
        foreach (var (what, after) in rhythm)
            Assert.True(Math.Abs(_reached.GetValueOrDefault(what) - after) <= Tolerance * after, $"{what} is due after {after} s. It went {all}");
    }

    void TakeOfferOrMove()
    {
        if (!TakeUnit() && !TakeBoost()) Move();
    }
}
