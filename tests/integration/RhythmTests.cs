namespace Tests;

/// <summary>
/// Tests the pace of the game for players who play steadily: new cars, levels, slots or presents come often enough, and no coins are lost.
/// </summary>
public class RhythmTests : SteadyPlayerTest
{
    const double Tolerance = 0.25, MaxIdleFraction = 0.1;

    readonly Dictionary<string, double> _reached = [];
    double _start;

    /// <summary>The longest pauses depend on luck, for example on the contents of the boxes. Most are shorter than 90 seconds.</summary>
    [Fact]
    public void During_the_first_15_minutes_a_new_car_or_level_or_upgrade_or_slot_or_present_comes_every_35_seconds_on_average_and_within_160_seconds()
    {
        const double quarter = 15 * 60, averageWait = 35, longestWait = 160;
        using var player = new EverydayPlayer(Habit.Regular);
        double last = Run.Clock.UnscaledNow, end = last + quarter, idle = player.Visit(quarter + longestWait);
        foreach (var (time, what) in player.News.Append((double.PositiveInfinity, "nothing")))
        {
            if (last < end) Assert.True(time - last <= longestWait, $"{time - last:0} s without news, then {what}");
            last = time;
        }
        Assert.InRange(player.News.Count(news => news.Time < end), quarter / averageWait, double.PositiveInfinity);
        Assert.InRange(idle, 0, MaxIdleFraction);
    }

    [Fact]
    public void In_an_hour_of_steady_play_new_cars_and_levels_and_slots_come_at_the_planned_times()
    {
        Begin();
        StartCountingMoney();
        Play(Move, ("car 2", 6), ("car 3", 20), ("level 2", 30), ("car 5", 90), ("place 6", 90), ("level 5", 240), ("car 8", 6.2 * 60),
            ("place 9", 10 * 60), ("car 10", 10 * 60), ("place 10", 16 * 60), ("place 11", 33 * 60), ("car 15", 47 * 60));
        AssertNoCoinIsLost();
    }

    /// <summary>Offers should help the player, but not so much that lower cars become worthless.</summary>
    [Fact]
    public void A_player_who_takes_every_offer_gets_new_cars_at_the_planned_times()
    {
        WriteServiceSettings("""{"videoSupply": 1000000}"""); // otherwise, the supply of videos would run out
        Begin();
        Play(TakeOfferOrMove, ("car 15", 45 * 60), ("car 17", 80 * 60));
    }

    /// <summary>An event lasts three days. The level of the best unit may differ by one from the planned level.</summary>
    /// <param name="economy">The name of the economy, which has ten, twelve, sixteen or thirty unit levels.</param>
    /// <param name="visits">The number of visits per day.</param>
    /// <param name="units">The planned level of the best unit at the end of each day.</param>
    [Theory]
    [InlineData(nameof(Economies.Shortest), 3, 5, false, 8, 9, 9)]
    [InlineData(nameof(Economies.Short), 3, 5, false, 9, 11, 11)]
    [InlineData(nameof(Economies.Event), 1, 10, true, 9, 12, 13)]
    [InlineData(nameof(Economies.Event), 3, 5, false, 10, 13, 14)]
    [InlineData(nameof(Economies.Event), 3, 10, true, 13, 15, 16)]
    [InlineData(nameof(Economies.Long), 3, 5, false, 13, 16, 20)]
    public void After_each_day_of_a_limited_time_event_the_players_best_unit_is_within_one_level_of_the_planned_unit(
        string economy, int visits, int minutes, bool withBoosts, params int[] units)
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

    /// <param name="minUnit">The lowest acceptable level of the regular player's best unit after three days.</param>
    [Theory]
    [InlineData(nameof(Economies.Shortest), 10, 10)]
    [InlineData(nameof(Economies.Short), 12, 12)]
    [InlineData(nameof(Economies.Event), 16, 16)]
    [InlineData(nameof(Economies.Long), 16, 25)]
    public void A_regular_player_reaches_the_planned_event_unit_in_three_days_and_a_casual_player_not_in_two_days(string economy, int minUnit, int maxUnit)
    {
        Assert.InRange(Live(Habit.Regular, days: 3), minUnit, maxUnit);
        Assert.InRange(Live(Habit.Guest, days: 2), 1, minUnit - 1);

        int Live(Habit habit, int days)
        {
            const int unlocksEvents = 6;
            using var player = new EverydayPlayer(habit);
            player.BeginAt(unlocksEvents);
            player.Enter(EventWith(economy));
            int best = 0;
            for (int day = 1; day <= days; day++)
            {
                var diary = player.LiveADay(day);
                Assert.True(diary.Idle <= MaxIdleFraction, $"{diary}");
                best = diary.Car;
            }
            return best;
        }
    }

    /// <summary>
    /// The simulated player begins with a full board of different cars. The test lasts two days, or as many as the environment variable
    /// <c>DAYS</c> says.
    /// </summary>
    /// <param name="isGuest">Whether the player is a casual one, who begins with car 14 as the best car and never throws a car away.
    /// Otherwise, the player plays regularly and has already discovered the last car of the game.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void On_each_day_a_simulated_player_finds_a_useful_move_such_as_a_merge_or_purchase_in_at_least_90_percent_of_the_attempts(bool isGuest)
    {
        using var player = new EverydayPlayer(isGuest ? Habit.Guest : Habit.Regular);
        player.BeginAt(isGuest ? 14 : Mode.Definition.GetMaxUnitLevel());
        for (int day = 1; day <= Days; day++)
        {
            var diary = player.LiveADay(day);
            Assert.True(diary.Idle <= MaxIdleFraction, $"{diary}");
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

    /// <param name="milestones">The names of new cars, player levels and slots, each with its planned time in seconds.</param>
    void Play(Action move, params ReadOnlySpan<(string What, double After)> milestones)
    {
        var (last, end) = milestones[^1];
        Play(move, end * (1 + Tolerance), isOver: () => _reached.ContainsKey(last));
        string all = string.Join(", ", _reached.Select(reached => $"{reached.Key}: {reached.Value:0} s"));
        foreach (var (what, after) in milestones)
            Assert.True(Math.Abs(_reached.GetValueOrDefault(what) - after) <= Tolerance * after, $"{what} is due after {after} s. It went {all}");
    }

    void TakeOfferOrMove()
    {
        if (!TakeUnit() && !TakeBoost()) Move();
    }
}
