/*
 * Runs the whole game and checks the generated leaderboards: the player's rank, the stability of
 * the rivals, the window that pages through the ranks, and the leaderboard of an event after its
 * end. Most tests go through GetRankWith, which writes the player's total earnings, regenerates
 * the leaderboard and returns the new position. Board and Leaderboards are read from the running
 * game, so Start has to come first. Tests that compare two generations copy Board before the
 * second one. For the EVENT version the earnings belong to the event mode, so the tests enter it
 * before they set them.
 */
namespace Tests;

public class LeaderboardTests : WholeGameTest
{
    static LeaderboardsManager Leaderboards => AGame.Service<LeaderboardsManager>()!;
    /// <summary>
    /// Read again at each access, so it shows the latest generation. A list that is needed for a
    /// later comparison has to be copied with ToList.
    /// </summary>
    static IReadOnlyList<LeaderboardEntity> Board => Leaderboards.NewestGeneratedLeaderboardEntities;

    /// <summary>
    /// Writes the earnings into the save data of the current game mode, so the mode must fit the
    /// version: callers enter the event before they pass EVENT. Position 1 is the best rank.
    /// </summary>
    static int GetRankWith(double earnings, LeaderboardVersion version = LeaderboardVersion.MAIN)
    {
        Mode.SaveData.Statistics.TotalEarnings = earnings;
        Leaderboards.GenerateLeaderboardEntities(version);
        // The position stored during the generation and the one calculated on request must agree.
        // Checking it here covers each amount that a rank test tries.
        Assert.Equal(Leaderboards.NewestGeneratedPlayerEntity!.Position, Leaderboards.GetPlayerPositionInLeaderboard(version));
        return Leaderboards.NewestGeneratedPlayerEntity!.Position;
    }

    /// <summary>
    /// The hashes were calculated with an older .NET runtime. They must stay the same in newer ones, because each player's rivals depend on
    /// them.
    /// </summary>
    [Theory, InlineData("main", -756894925), InlineData("", 371857150)]
    public void The_stable_hash_of_a_text_never_changes(string text, int hash) => Assert.Equal(hash, StringHelper.StableHash(text));

    /// <summary>
    /// Runs both ways of choosing a syllable with nothing to choose from; neither may throw.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_random_name_from_an_empty_set_of_syllables_is_an_empty_text(bool minimizesRepetition) =>
        Assert.Equal("", new SyllableSet { MinimizeRepetition = minimizesRepetition }.GetRandomWordPart());

    /// <summary>The rank differs slightly, because the game generates other rivals on each computer.</summary>
    [Fact]
    public void Higher_earnings_give_the_player_a_better_leaderboard_rank_that_is_nearly_the_same_on_every_computer()
    {
        Start();
        for (int machine = 0; machine < 20; machine++)
        {
            // Another device ID gives other rivals, so the ranks below are checked for 20
            // different populations and not 20 times for the same one.
            Device.Id = $"machine {machine}";
            // Position 250,001 means that 250,000 participants are ahead of a player who has
            // earned nothing.
            Assert.Equal(250_001, GetRankWith(0));
            Assert.InRange(GetRankWith(1e11), 80_000, 110_000);
            Assert.InRange(GetRankWith(1e12), 10_000, 60_000);
            // These ranks may differ by 6 places to either side. For 1e14 the allowed range is 88
            // to 100, for 1e29 it is 4 to 16.
            foreach (var (earnings, rank) in new[] { (1e14, 94), (1e19, 63), (1e24, 36), (1e29, 10) })
                Assert.InRange(GetRankWith(earnings), rank - 6, rank + 6);
            Assert.Equal((100, true), (Board.Count, Leaderboards.IsPlayerInTopArea(LeaderboardVersion.MAIN)));
        }
    }

    /// <param name="maxZeros">The number of zeros in the player's highest total earnings.</param>
    [Theory, InlineData(LeaderboardVersion.MAIN, 30), InlineData(LeaderboardVersion.EVENT, 13)]
    public void At_most_one_rival_near_the_player_is_nearly_equal_to_the_player_and_none_changes_places_with_the_player_each_minute(
        LeaderboardVersion version, int maxZeros)
    {
        const int minutes = 60;
        const double growthPerMinute = 1e-4;
        Start();
        if (version == LeaderboardVersion.EVENT) EnterEvent();
        Leaderboards.ShouldGenerateGraphData = true; // the graph contains the rivals who are not listed, too
        for (int zeros = 0; zeros <= maxZeros; zeros++)
        {
            double earnings = Math.Pow(10, zeros);
            // With 60 steps the last factor is 1 + 59 * 0.0001 = 1.0059, so the player grows by
            // about 0.6 % in total. ToList is needed because GetRankWith regenerates the
            // leaderboard, and the ranks are read more than once below.
            var ranks = Enumerable.Range(0, minutes).Select(minute => GetRankWith(earnings * (1 + minute * growthPerMinute), version)).ToList();
            // Compares each rank with the next one and counts the changes: 40, 40, 39, 39 has one.
            // Ranks below the listed places are not compared.
            if (ranks[0] <= Board.Count) Assert.InRange(ranks.Zip(ranks.Skip(1)).Count(pair => pair.First != pair.Second), 0, 1);

            // The last generation used the earnings of minute 59. The distances below are relative
            // to the unchanged amount, so the leaderboard is generated again with it.
            GetRankWith(earnings, version);
            var rivals = Leaderboards.NewestGeneratedPopulationGraphSet.Where(point => point.BehaviourType == BotProgressionBehaviourType.NEMESIS);
            // Relative distances, nearest first. A rival with 1.05e6 next to a player with 1e6 has
            // the distance 0.05.
            var distances = rivals.Select(rival => Math.Abs(rival.Value / earnings - 1)).Order().ToList();
            Assert.InRange(distances[1], 0.002, 1); // the nearest rival can be equal, while the player overtakes this rival
            // Even the farthest of these rivals has at most twice the player's earnings.
            Assert.InRange(distances[^1], 0, 1);
        }
    }

    [Theory, InlineData(LeaderboardVersion.MAIN, 2e30), InlineData(LeaderboardVersion.EVENT, 2e10)]
    public void A_player_who_earns_more_and_more_never_loses_a_rank_and_finally_becomes_and_stays_first(LeaderboardVersion version, double enough)
    {
        Start();
        if (version == LeaderboardVersion.EVENT) EnterEvent();
        // The amounts must ascend, because the ranks are compared in this order. The middle part
        // has five steps per power of ten, from 1e6 to about 6e31; the ends cover zero, a huge
        // number and infinity.
        double[] earnings = [0, .. Enumerable.Range(0, 130).Select(step => Math.Pow(10, 6 + step / 5.0)), 1e300, double.PositiveInfinity];
        for (int machine = 0; machine < 20; machine++)
        {
            Device.Id = $"machine {machine}";
            var ranks = earnings.Select(amount => GetRankWith(amount, version)).ToList();
            // Sorting must not change the ranks. 5, 5, 3 passes, while 5, 6, 3 would be sorted to
            // 6, 5, 3 and fail.
            Assert.Equal(ranks.OrderDescending(), ranks);
            Assert.Equal(1, GetRankWith(enough, version));
        }
    }

    [Theory, InlineData(BotProgressionBehaviourType.NORMAL, 0), InlineData(BotProgressionBehaviourType.NEMESIS, 1e6)]
    public void A_rival_whose_settings_are_all_zero_earns_nothing_or_for_the_type_NEMESIS_as_much_as_the_player(
        BotProgressionBehaviourType type, double earnings)
    {
        Start();
        // Generates a single rival directly, with the player's earnings given as 1e6, and then
        // reads it as the last entry of the board.
        Leaderboards.GenerateBotEntityType(LeaderboardVersion.MAIN, new() { BotProgressionBehaviourType = type, PopulationSize = 1 }, 1e6, 0);
        Assert.Equal(earnings, Board[^1].LeaderboardValue);
    }

    [Fact]
    public void A_leaderboard_has_the_same_rivals_each_time_and_does_not_use_the_games_random_numbers()
    {
        Start();
        GetRankWith(1e15);
        var before = Board.ToList();
        // Taken between the two generations. If the generator drew from the game's random numbers,
        // the state would differ after the second one.
        ulong state = Chance.State;
        GetRankWith(1e15);
        Assert.Equal(state, Chance.State);
        Assert.Equal(before, Board);
        Assert.Equal(100, Board.Select(entity => entity.Name).Distinct().Count());
        Assert.All(Board, entity => Assert.Matches("^[A-Za-z0-9 ]{3,15}$", entity.Name));

        // The player takes the name of the best rival. That rival must then get another name, or
        // Single would find two entries and throw.
        string taken = Board[0].Name;
        SaveData.AppData.PlayerName = taken;
        GetRankWith(1e15);
        Assert.True(Board.Single(entity => entity.Name == taken).IsPlayer);
        // Of the 100 old names, two drop out: the player's former name and the taken one, which
        // now belongs to the player. The renamed rival is first and is left out by Skip(1), so 98
        // rivals must have kept their names.
        Assert.Equal(98, before.Select(entity => entity.Name).Intersect(Board.Skip(1).Select(entity => entity.Name)).Except([taken]).Count());
    }

    [Fact]
    public void The_debug_graph_of_the_leaderboard_has_one_point_per_participant_and_the_name_generator_logs_examples_of_rivals_names()
    {
        Start();
        Leaderboards.ShouldGenerateGraphData = true;
        // Generating twice shows that the points are replaced and not added to those of the first
        // generation.
        for (int i = 0; i < 2; i++) GetRankWith(1e15);
        var points = Leaderboards.NewestGeneratedPopulationGraphSet;
        int rivals = Leaderboards.GetLeaderboardSettings(LeaderboardVersion.MAIN).GetCompletePopulationSize();
        // The one point without a behaviour type is the player, hence one more point than there
        // are rivals.
        Assert.Equal((rivals + 1, 1), (points.Count, points.Count(point => point.BehaviourType == null)));

        var names = Names.Players.Value;
        Assert.Equal("beginning + ending + (number) = Bramko(99)", names.GeneratorRules[0].GetInspectorTitle());
        names.ListChances();
        Assert.EndsWith(" 2: 300x TurboOtter(9)", Run.Log.LastLines[^2]);
    }

    /// <summary>If the player is not on the displayed page, the player's row is shown below the ten other rows.</summary>
    [Fact]
    public void The_buttons_of_the_leaderboard_lead_to_its_first_and_last_page_and_to_the_players_own_page()
    {
        Start();
        // The first position on the player's page of ten. Rank 94 gives 94 - 93 % 10 = 91, and
        // rank 88 gives 81.
        int rank = GetRankWith(1e14), first = rank - (rank - 1) % 10;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext());
        Opened<LeaderboardsWindowController>();
        AssertPage(first, hasPlayer: true);
        // Each pair is a button and the first position expected after the tap. "On" and "Back"
        // move by 10, "FarOn" and "FarBack" by 50, but not past the ends: 61 + 50 stops at 91, and
        // 31 - 50 stops at 1.
        foreach (var (button, start) in new[] { ("Top", 1), ("On", 11), ("FarOn", 61), ("FarOn", 91), ("Back", 81), ("FarBack", 31), ("FarBack", 1) })
        {
            Tap(Find(button));
            AssertPage(start, hasPlayer: start == first);
        }
        Tap(Find("MyPlace"));
        AssertPage(first, hasPlayer: true);
    }

    /// <summary>
    /// Looks only inside the leaderboard window, because Single would throw if a button elsewhere
    /// had the same name.
    /// </summary>
    static Button Find(string name) =>
        SceneObject.FindAll<Button>().Single(button => button.Object.Name == name && button.GetComponentInParent<LeaderboardsWindowController>() != null);

    void AssertPage(int start, bool hasPlayer)
    {
        Advance(0.5);
        var names = Board.Skip(start - 1).Take(10).Select(entity => entity.Name);
        var seen = SceneObject.FindAll<LeaderboardEntry>().Select(row => SceneObject.FindAll<Label>().Single(
            label => label.Object.Name == "Name" && label.GetComponentInParent<LeaderboardEntry>() == row).Text);
        // Compares the names in their displayed order. On a page without the player, the player's
        // name is expected as an eleventh row.
        Assert.Equal(hasPlayer ? names : names.Append(SaveData.AppData.PlayerName), seen);
        Assert.Equal((start > 1, start < 91), (Find("Back").Interactable, Find("FarOn").Interactable));
    }

    /// <summary>The leaderboard must not change when the player's progress in the event is deleted and the next event is chosen.</summary>
    [Fact]
    public void The_leaderboard_of_an_event_stays_the_same_after_the_event_has_ended()
    {
        Start();
        Discover(10);
        Assert.Null(LeaderboardsManager.RankedEvent);
        SkipToNextStep();
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 9;
        Mode.SaveData.Statistics.TotalEarnings = 3e7;
        Leaderboards.GenerateLeaderboardEntities(LeaderboardVersion.EVENT);
        var before = Board.ToList();
        // The index starts at 0, so the player is between places 21 and 81 and has rivals on both
        // sides.
        Assert.InRange(before.FindIndex(entity => entity.IsPlayer), 20, 80);
        SkipToNextStep();
        // The next event must have been chosen before the leaderboard is generated again, since
        // this choice is one of the things that could change it.
        Until(() => EventManager.Instance!.NextEvent != null);
        Leaderboards.GenerateLeaderboardEntities(LeaderboardVersion.EVENT);
        Assert.Equal(before, Board);
    }

    [Fact]
    public void After_a_restart_the_leaderboard_of_an_event_still_contains_the_players_earnings_from_that_event()
    {
        Start();
        EnterEvent();
        Mode.SaveData.Statistics.TotalEarnings = 3e7;
        Change(GameModes.Main);
        Restart();
        Start();
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext(Tab: LeaderboardVersion.EVENT));
        Opened<LeaderboardsWindowController>();
        // The test generates nothing itself after the restart, so the earnings come from what was
        // saved and from opening the window.
        Assert.Equal(3e7, Board.Single(entity => entity.IsPlayer).LeaderboardValue);
    }

    [Fact]
    public void When_the_next_event_opens_the_open_leaderboard_of_the_last_event_is_replaced()
    {
        Start();
        EnterEvent();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 9;
        Mode.SaveData.Statistics.TotalEarnings = 3e7;
        SkipToNextStep();
        Opened<EventOverWindowController>().CloseWindow();
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext(Tab: LeaderboardVersion.EVENT));
        // This row is used only while the player is outside the listed places. It is kept in a
        // variable to watch the same open window before and after the next event opens.
        var ownRow = Opened<LeaderboardsWindowController>().Display.PlayerOutsideTheTopAreaEntry.Object;
        Assert.Equal((3e7, false), (Leaderboards.NewestGeneratedPlayerEntity!.LeaderboardValue, ownRow.Active));
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        Advance(1);
        // In the new event the player has earned nothing and drops out of the listed places, so
        // the separate row appears without the window being opened again.
        Assert.Equal((0, true), (Leaderboards.NewestGeneratedPlayerEntity.LeaderboardValue, ownRow.Active));
        var shown = Board.ToList();
        // A fresh generation must equal what the window already shows; otherwise the window would
        // still have used old data.
        Leaderboards.GenerateLeaderboardEntities(LeaderboardVersion.EVENT);
        Assert.Equal(shown, Board);
    }

    /// <summary>
    /// Must be called in the main mode. The clock is moved first, because the event has to be open
    /// before the mode can change to it.
    /// </summary>
    void EnterEvent()
    {
        Discover(10);
        SkipToNextStep();
        Change(GameModes.Event);
    }

    /// <summary>
    /// Moves the clock to the time at which the next event opens or the current event ends, and closes the pop-ups that appear.
    /// </summary>
    void SkipToNextStep()
    {
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        // Closing one pop-up can make room for another, so the game runs for another second after
        // each one until none is left.
        do Advance(1);
        while (TapInterruptionAway());
    }
}
