namespace Tests;

public class LeaderboardTests : WholeGameTest
{
    static LeaderboardsManager Leaders => AGame.Service<LeaderboardsManager>()!;
    static IReadOnlyList<LeaderboardEntity> Board => Leaders.NewestGeneratedLeaderboardEntities;

    static int PlaceWith(double earnings)
    {
        Mode.SaveData.Statistics.TotalEarnings = earnings;
        Leaders.GenerateLeaderboardEntities(LeaderboardVersion.MAIN);
        Assert.Equal(Leaders.NewestGeneratedPlayerEntity!.Position, Leaders.GetPlayerPositionInLeaderboard(LeaderboardVersion.MAIN));
        return Leaders.NewestGeneratedPlayerEntity!.Position;
    }

    /// <summary>Of an older runtime, so nobody's rivals change with a new one.</summary>
    [Theory, InlineData("main", -756894925), InlineData("", 371857150)]
    public void A_text_has_one_hash_for_ever(string text, int hash) => Assert.Equal(hash, StringHelper.StableHash(text));

    [Theory, InlineData(false), InlineData(true)]
    public void No_syllables_add_nothing_to_a_name(bool areDealt) =>
        Assert.Equal("", new SyllableSet { MinimizeRepetition = areDealt }.GetRandomWordPart());

    /// <summary>The rivals differ from machine to machine.</summary>
    [Fact]
    public void There_is_always_somebody_to_overtake()
    {
        Start();
        for (int machine = 0; machine < 20; machine++)
        {
            Device.Id = $"machine {machine}";
            Assert.Equal(250_001, PlaceWith(0));
            Assert.InRange(PlaceWith(1e11), 80_000, 110_000);
            Assert.InRange(PlaceWith(1e12), 10_000, 60_000);
            foreach (var (earnings, rank) in new[] { (1e14, 94), (1e19, 63), (1e24, 36), (1e29, 10) })
                Assert.InRange(PlaceWith(earnings), rank - 6, rank + 6);
            Assert.Equal((100, true), (Board.Count, Leaders.IsPlayerInTopArea(LeaderboardVersion.MAIN)));
        }
    }

    [Fact]
    public void The_same_rivals_are_met_again_whatever_is_drawn_meanwhile()
    {
        Start();
        PlaceWith(1e15);
        var before = Board.ToList();
        ulong state = Chance.State;
        PlaceWith(1e15);
        Assert.Equal(state, Chance.State);
        Assert.Equal(before, Board);
        Assert.Equal(100, Board.Select(entity => entity.Name).Distinct().Count());
        Assert.All(Board, entity => Assert.Matches("^[A-Za-z0-9 ]{3,15}$", entity.Name));

        string taken = Board[0].Name;
        SaveData.AppData.PlayerName = taken;
        PlaceWith(1e15);
        Assert.True(Board.Single(entity => entity.Name == taken).IsPlayer);
        Assert.Equal(98, before.Select(entity => entity.Name).Intersect(Board.Skip(1).Select(entity => entity.Name)).Except([taken]).Count());
    }

    [Fact]
    public void A_graph_shows_all_rivals_and_the_log_their_names()
    {
        Start();
        Leaders.ShouldGenerateGraphData = true;
        for (int i = 0; i < 2; i++) PlaceWith(1e15);
        var points = Leaders.NewestGeneratedPopulationGraphSet;
        int rivals = Leaders.GetLeaderboardSettings(LeaderboardVersion.MAIN).GetCompletePopulationSize();
        Assert.Equal((rivals + 1, 1), (points.Count, points.Count(point => point.BehaviourType == null)));

        var names = Names.Players.Value;
        Assert.Equal("beginning + ending + (number) = Bramko(99)", names.GeneratorRules[0].GetInspectorTitle());
        names.ListChances();
        Assert.EndsWith(" 2: 300x TurboOtter(9)", Run.Log.LastLines[^2]);
    }

    /// <summary>A player who is not on the page stands below it.</summary>
    [Fact]
    public void Pages_are_turned_up_to_both_ends()
    {
        Start();
        int rank = PlaceWith(1e14), first = rank - (rank - 1) % 10;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext());
        Opened<LeaderboardsWindowController>();
        AssertPage(first, hasPlayer: true);
        foreach (var (button, start) in new[] { ("Top", 1), ("On", 11), ("FarOn", 61), ("FarOn", 91), ("Back", 81), ("FarBack", 31), ("FarBack", 1) })
        {
            Tap(Find(button));
            AssertPage(start, hasPlayer: start == first);
        }
        Tap(Find("MyPlace"));
        AssertPage(first, hasPlayer: true);
    }

    static Button Find(string name) =>
        SceneObject.FindAll<Button>().Single(button => button.Object.Name == name && button.GetComponentInParent<LeaderboardsWindowController>() != null);

    void AssertPage(int start, bool hasPlayer)
    {
        Advance(0.5);
        var names = Board.Skip(start - 1).Take(10).Select(entity => entity.Name);
        var seen = SceneObject.FindAll<LeaderboardEntry>().Select(row => SceneObject.FindAll<Label>().Single(
            label => label.Object.Name == "Name" && label.GetComponentInParent<LeaderboardEntry>() == row).Text);
        Assert.Equal(hasPlayer ? names : names.Append(SaveData.AppData.PlayerName), seen);
        Assert.Equal((start > 1, start < 91), (Find("Back").Interactable, Find("FarOn").Interactable));
    }

    /// <summary>Its saves are gone by then, and the next one is chosen.</summary>
    [Fact]
    public void The_board_of_an_event_outlives_it()
    {
        Start();
        Discover(10);
        Assert.Null(LeaderboardsManager.RankedEvent);
        Wait();
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 9;
        Mode.SaveData.Statistics.TotalEarnings = 3e7;
        Leaders.GenerateLeaderboardEntities(LeaderboardVersion.EVENT);
        var before = Board.ToList();
        Assert.InRange(before.FindIndex(entity => entity.IsPlayer), 20, 80);
        Wait();
        Until(() => EventManager.Instance!.NextEvent != null);
        Leaders.GenerateLeaderboardEntities(LeaderboardVersion.EVENT);
        Assert.Equal(before, Board);
    }

    [Fact]
    public void After_a_start_the_board_of_the_event_knows_what_was_earned_there()
    {
        Start();
        Discover(10);
        Wait();
        Change(GameModes.Event);
        Mode.SaveData.Statistics.TotalEarnings = 3e7;
        Change(GameModes.Main);
        Restart();
        Start();
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext(Tab: LeaderboardVersion.EVENT));
        Opened<LeaderboardsWindowController>();
        Assert.Equal(3e7, Board.Single(entity => entity.IsPlayer).LeaderboardValue);
    }

    /// <summary>Until the next event opens, or the open one is over.</summary>
    void Wait()
    {
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
    }
}
