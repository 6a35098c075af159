/*
 * Plays scenarios in simulated time and checks what units on the road pay, how fast they drive and
 * what the road sign shows. A test writes the board as text, in which a star marks a unit that is
 * on the road, and then lets time pass with Advance, Frame or Until. The constructor adds the
 * timers, restarts the two boosts and collects the payment for each lap in Paid. Tests compare
 * these payments with the wallet, which starts with 1000 coins.
 */
using System.Numerics;

namespace Tests;

/// <summary>In the economy of these tests, a unit earns as many coins per second as its level, and takes five seconds for a lap.</summary>
public class RoadTests : BoardTest
{
    public RoadTests()
    {
        var timers = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { timers, new TimerManager { Tm = timers } });
        Road.DoubleSpeed.RestartController();
        Road.EarningsMultiplier.RestartController();
        Road.OnFinishReached.AddListener(Paid.Add);
    }

    AEarningArea Road => (AEarningArea)Mode.EarningArea;

    List<double> Paid { get; } = [];

    /// <summary>
    /// Throws unless exactly one unit is on the road, so only tests with a single driving unit can
    /// use it.
    /// </summary>
    static UnitOnTrack Runner => SceneObject.FindAll<UnitOnTrack>().Single();

    static SceneObject PictureOf(UnitOnTrack runner) => runner.Object.Child(runner.Object.ChildCount - 1);

    string Sign => Find<RoadSlotManager>().GetInChildren<Label>()!.Text;

    double Coins => Wallet.GetCurrency(CurrencyID.Coins);

    /// <summary>
    /// The bonus is added to a factor of 1: 0.5 makes units 1.5 times as fast, and 99 makes them
    /// 100 times as fast. The signal announces the new value after it was stored.
    /// </summary>
    void SpeedUp(float bonus)
    {
        SaveData.TownState.SetPrestigeUpgradeValue(PrestigeUpgradeType.Speed, bonus);
        Mode.Economy.SignalOnUpdateSpeed.Dispatch();
    }

    [Fact]
    public void A_unit_on_the_road_pays_after_each_lap_until_a_tap_calls_it_back()
    {
        Board = "3 . . .";
        Drag(Slots[0].Object, Road.InteractableZones[0].Object);
        Assert.Equal(("3* . . .", "1/2"), (Board, Sign));
        Advance(1.2); // units start in the middle of a lap, and the other half takes 1.25 s at double speed
        Assert.Empty(Paid);
        // Now 1.3 s have passed, so the first half lap is over. It pays like a whole lap: level 3
        // times 5 s is 15. The next payment is due after 6.25 s, between the checks at 6.2 s and
        // 6.3 s.
        Advance(0.1);
        Assert.Equal([15], Paid);
        Advance(4.9);
        Assert.Single(Paid);
        Advance(0.1);
        Assert.Equal([15, 15], Paid);

        Tap(Slots[0].Object);
        Assert.Equal(("3 . . .", "0/2"), (Board, Sign));
        Assert.Empty(SceneObject.FindAll<UnitOnTrack>());
        Advance(10);
        Assert.Equal(1000 + 30, Coins);
        Assert.Equal(default, Slots[0].Content!.Picture.Object.LocalPosition);
    }

    [Fact]
    public void A_unit_that_is_dropped_on_the_road_sign_is_sent_to_the_road()
    {
        SetRemotely("allow_send_to_earn_tolerance_assist", "false");
        Board = "3 . . .";
        Drag(Slots[0].Object, Find<RoadSlotManager>().GetInChildren<Label>()!.Object);
        Assert.Equal("3* . . .", Board);
    }

    /// <summary>
    /// The road has room for two units. In the first case one place is free, so the dropped unit
    /// joins. In the second case both are taken, so the board stays the same and the refusal is
    /// heard.
    /// </summary>
    [Theory]
    [InlineData("1 2* . .", "1* 2* . .", "put-car-on-track")]
    [InlineData("1 2* 3* .", "1 2* 3* .", "insufficient-funds")]
    public void A_unit_dropped_on_another_unit_on_the_road_counts_as_dropped_on_the_road(string board, string boardAfter, string expectedSound)
    {
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        // Stops the game time, so that the unit on the road stays where the drag is aimed.
        Run.Clock.Scale = 0;
        Drag(Slots[0].Object, PictureOf(SceneObject.FindAll<UnitOnTrack>().First()));
        Assert.Equal((boardAfter, expectedSound), (Board, Log.Single(sound => sound != "highlight-slot")));
    }

    /// <summary>
    /// Only the starred units of levels 2 and 1 earn, which gives 3 per second. The upgrade makes
    /// it 4.5, turbo doubles that to 9, and the multiplier doubles it again to 18.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, 3)]
    [InlineData(0.5f, false, false, 4.5)]
    [InlineData(0.5f, true, false, 9)]
    [InlineData(0.5f, true, true, 18)]
    public void Units_earn_as_much_in_a_minute_as_the_displayed_earnings_per_second_promise(float upgrade, bool turbo, bool multiplier, double rate)
    {
        Board = "1 2* 1* .";
        SpeedUp(upgrade);
        if (turbo) Road.DoubleSpeed.AddTimeOrStart(150);
        if (multiplier) Road.ActivateEarningsMultiplier(150);
        Assert.Equal((3, rate), (Road.GetEarningsPerSec(includeMultipliers: false), Road.GetEarningsPerSec(includeMultipliers: true)));
        Advance(5); // skips the first laps, which are shorter than the others
        double before = Coins;
        Advance(60);
        // Coins arrive only at the end of a lap, so the minute can contain a little more or less
        // than its share. Five seconds of earnings cover one normal lap of each unit.
        Assert.Equal(60 * rate, Coins - before, tolerance: rate * 5);
        Assert.Equal(Paid.Sum(), Coins - 1000);
    }

    [Fact]
    public void All_laps_are_paid_even_if_a_unit_finishes_several_laps_in_one_frame()
    {
        Board = "1* . . .";
        SpeedUp(99);
        // At 100 times the speed, a lap takes 0.05 s, so 0.2 s are four laps, or eight at double
        // speed. Because the unit starts half a lap from the finish, the count is never close to a
        // rounding limit.
        Frame(1, seconds: 0.2f); // the unit finishes eight laps in this frame instead of four, because it starts at double speed
        Assert.Equal(8, Paid.Count);
        Frame(1, seconds: 0.2f);
        Assert.Equal(12, Paid.Count);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)] // a tap also doubles the speed of turbo
    public void A_tap_on_a_unit_on_the_road_doubles_its_speed_until_the_lap_ends(bool turbo, float speed)
    {
        Board = "1* . . .";
        if (turbo) Road.DoubleSpeed.AddTimeOrStart(150);
        Until(() => Paid.Count == 1);
        Advance(0.5);
        Assert.Equal(speed / 2, Speed(), 2);
        Tap(PictureOf(Runner));
        Assert.Equal(speed, Speed(), 2);
        Until(() => Paid.Count == 2);
        Assert.Equal(speed / 2, Speed(), 2);

        // Measures the speed as a multiple of the normal one. Six frames last 0.1 s, in which a
        // unit with a lap of 5 s covers 0.02 laps, and 0.02 * 5 * 10 is 1. The position must not
        // start again from zero during these frames.
        float Speed()
        {
            float start = Runner.CurrentPosition;
            Frame(6, 1 / 60f);
            return (Runner.CurrentPosition - start) * Runner.SecPerLoop * 10;
        }
    }

    [Fact]
    public void Units_of_the_same_level_that_start_together_spread_out_on_the_road()
    {
        Board = "1* 1* 1* 1*";
        Until(() => Paid.Count == 4);
        Assert.Single(Driven().Distinct());
        Advance(8);
        float[] driven = Driven();
        // Each unit must be 100 units of track length behind the one before it in the list,
        // although all were at the same place 8 s earlier.
        for (int i = 1; i < driven.Length; i++) Assert.Equal(100, driven[i - 1] - driven[i], tolerance: 2f);
        Advance(592);
        // The first four payments are 20 coins, and 600 s at 4 coins per second add at most 2400.
        // The lower limit allows a loss of 1% for the time that units need to spread out.
        Assert.InRange(Paid.Sum(), 0.99 * 4 * 600, 4 * 600 + 20);

        float[] Driven() => [.. SceneObject.FindAll<UnitOnTrack>().Select(runner => runner.CurrentPosition * Road.TrackSpline.Length)];
    }

    [Fact]
    public void Turbo_replaces_the_start_boost_of_a_unit_and_changes_the_music()
    {
        string[] calm = [.. Mode.GameModeSkin.Music.Select(song => song.SongAudioClip.Name)];
        Board = "1* . . .";
        Assert.Contains(Music.Song!.Name, calm);
        float start = Runner.CurrentPosition;
        Road.DoubleSpeed.AddTimeOrStart(10);
        Assert.Equal("music-turbo", Music.Song!.Name);
        Advance(1);
        // One second at double speed is 2/5 of a lap. If turbo and the start boost were combined,
        // it would be 4/5. The 1 is added because the position has started again from zero on the
        // way.
        Assert.Equal(start + 2 / 5f, 1 + Runner.CurrentPosition, 2);
        Advance(12);
        Assert.Contains(Music.Song!.Name, calm);
    }

    [Fact]
    public void Units_on_the_road_earn_only_while_their_own_game_mode_is_played()
    {
        Board = "1* 2* . .";
        Advance(3);
        double coins = Coins;
        Play(Mine.GemsLook, CurrencyID.EventCoins);
        Assert.Equal(("0/2", 0), (Sign, Road.GetNumberOfUnitsOnRoad()));
        Advance(10);
        Assert.Equal(coins, Coins, tolerance: 10); // the tolerance allows for laps that ended while the game mode changed
        coins = Coins;
        Play(Skins.Cars);
        Assert.Equal(("2/2", 2), (Sign, SceneObject.FindAll<UnitOnTrack>().Count()));
        Assert.All(SceneObject.FindAll<UnitOnTrack>(), runner => Assert.InRange(runner.CurrentPosition, 0.25f, 0.55f));
        Advance(5);
        // Five seconds are exactly one lap, so each unit passes the finish once, wherever it was:
        // 5 coins for level 1 and 10 for level 2.
        Assert.Equal(coins + 5 + 10, Coins);
    }

    [Fact]
    public void Units_move_smoothly_along_the_road_while_the_game_window_changes_its_shape()
    {
        Board = "1* . . .";
        var before = Runner.Object.Position;
        for (int i = 0; i < 600; i++)
        {
            Screen.SizeDelta = new(0, 200 * MathF.Sin(i / 60f));
            Frame(seconds: 1 / 60f);
            var now = Runner.Object.Position;
            Assert.InRange((now - before).Length(), 0, 25);
            before = now;
        }
        // The 600 frames last 10 s. Payments are due after 1.25 s and 6.25 s, and the third would
        // follow only after 11.25 s.
        Assert.Equal(2, Paid.Count);
    }

    [Fact]
    public void A_new_player_level_adds_lamps_to_the_road_sign()
    {
        Board = "1* 2* 3* .";
        Assert.Equal(("3/2", "on on"), (Sign, Lamps()));
        // The first level-up takes 5 points and the second 10. Each adds one place, so the sign
        // goes from 2 to 4.
        Mode.Economy.AddPlayerXP(5 + 10);
        CloseLevelUpPopUp();
        Until(() => Sign == "3/4");
        Assert.Equal(("3/4", "on on on off"), (Sign, Lamps()));
        Slots[0].Content!.ProcessClick();
        Assert.Equal(("2/4", "on on off off"), (Sign, Lamps()));
    }

    [Fact]
    public void A_level_up_while_the_road_sign_creates_its_lamps_does_not_add_too_many_lamps()
    {
        var sign = Find<RoadSlotManager>();
        sign.RequestResetState();
        sign.StartRoutine(sign.InitializationRoutine(Mode));
        Mode.Economy.AddPlayerXP(5);
        // The level changes before any frame lets the routine go on, so both the routine and the
        // signal could add the third lamp.
        Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(2, new Dictionary<string, double>());
        Frame(10);
        Assert.Equal(("0/3", "off off off"), (Sign, Lamps()));
    }

    static string Lamps() => string.Join(' ',
        SceneObject.FindAll<RoadSlotController>().Select(lamp => lamp.Get<Image>()!.Sprite == Sprites.LampOn ? "on" : "off"));

    [Fact]
    public void Driving_units_and_dragging_a_unit_allocate_no_memory()
    {
        Board = "1* 2* 3* 4";
        Road.DoubleSpeed.AddTimeOrStart(500);
        Until(() => Paid.Count == 18, seconds: 20);
        Advance(1.25); // waits until the displayed amounts have faded and the wallet is saved
        Vector2 from = MiddleOf(Slots[3].Object), to = MiddleOf(Slots[1].Object);
        for (int i = 0; i < 10; i++) Move(Vector2.Lerp(from, to, i / 9f));
        // At double speed a lap takes 2.5 s. The wait of 1.25 s leaves time for these moves before
        // the next payments, and the unchanged count of 18 afterwards confirms that none fell into
        // the measurement.
        Assert.Equal(0, Garbage.Of(50, i => Move(to + new Vector2(i, -i))));
        Assert.Equal((18, true), (Paid.Count, SlotDragEvents.IsActualDragInProgress));

        void Move(Vector2 point)
        {
            Pointer.Feed(point, isDown: true);
            Frame(seconds: 1 / 60f);
        }
    }
}
