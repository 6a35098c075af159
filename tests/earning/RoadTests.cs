using System.Numerics;

namespace Tests;

/// <summary>In the small economy a unit earns its level in a second, and a lap takes five.</summary>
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

    static UnitOnTrack Runner => SceneObject.FindAll<UnitOnTrack>().Single();

    static SceneObject PictureOf(UnitOnTrack runner) => runner.Object.Child(runner.Object.ChildCount - 1);

    string Sign => Find<RoadSlotManager>().GetInChildren<Label>()!.Text;

    double Coins => Wallet.GetCurrency(CurrencyID.Coins);

    void SpeedUp(float bonus)
    {
        SaveData.TownState.SetPrestigeUpgradeValue(PrestigeUpgradeType.Speed, bonus);
        Mode.Economy.SignalOnUpdateSpeed.Dispatch();
    }

    [Fact]
    public void A_unit_that_is_sent_out_pays_each_lap_and_comes_back_when_it_is_called()
    {
        Board = "3 . . .";
        Drag(Slots[0].Object, Road.InteractableZones[0].Object);
        Assert.Equal(("3* . . .", "1/2"), (Board, Sign));
        Advance(1.2); // half a lap, at double speed
        Assert.Empty(Paid);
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
    public void The_sign_is_part_of_the_road()
    {
        SetRemotely("allow_send_to_earn_tolerance_assist", "false");
        Board = "3 . . .";
        Drag(Slots[0].Object, Find<RoadSlotManager>().GetInChildren<Label>()!.Object);
        Assert.Equal("3* . . .", Board);
    }

    [Theory]
    [InlineData("1 2* . .", "1* 2* . .", "put-car-on-track")]
    [InlineData("1 2* 3* .", "1 2* 3* .", "insufficient-funds")]
    public void A_unit_that_is_dropped_on_another_one_there_is_dropped_on_the_road(string board, string then, string heard)
    {
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Run.Clock.Scale = 0;
        Drag(Slots[0].Object, PictureOf(SceneObject.FindAll<UnitOnTrack>().First()));
        Assert.Equal((then, heard), (Board, Log.Single(sound => sound != "highlight-slot")));
    }

    [Theory]
    [InlineData(0, false, false, 3)]
    [InlineData(0.5f, false, false, 4.5)]
    [InlineData(0.5f, true, false, 9)]
    [InlineData(0.5f, true, true, 18)]
    public void A_minute_brings_what_the_rate_promises(float upgrade, bool turbo, bool multiplier, double rate)
    {
        Board = "1 2* 1* .";
        SpeedUp(upgrade);
        if (turbo) Road.DoubleSpeed.AddTimeOrStart(150);
        if (multiplier) Road.ActivateEarningsMultiplier(150);
        Assert.Equal((3, rate), (Road.GetEarningsPerSec(includeMultipliers: false), Road.GetEarningsPerSec(includeMultipliers: true)));
        Advance(5); // first laps are shorter
        double before = Coins;
        Advance(60);
        Assert.Equal(60 * rate, Coins - before, tolerance: rate * 5);
        Assert.Equal(Paid.Sum(), Coins - 1000);
    }

    [Fact]
    public void However_far_a_step_goes_no_lap_is_lost()
    {
        Board = "1* . . .";
        SpeedUp(99);
        Frame(1, seconds: 0.2f); // four laps, twice as fast until the first one ends
        Assert.Equal(8, Paid.Count);
        Frame(1, seconds: 0.2f);
        Assert.Equal(12, Paid.Count);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)] // on top of turbo
    public void A_tap_spurs_a_unit_on_until_its_lap_ends(bool turbo, float speed)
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

        float Speed()
        {
            float start = Runner.CurrentPosition;
            Frame(6, 1 / 60f);
            return (Runner.CurrentPosition - start) * Runner.SecPerLoop * 10;
        }
    }

    [Fact]
    public void Units_of_one_level_that_go_out_together_do_not_stay_on_top_of_each_other()
    {
        Board = "1* 1* 1* 1*";
        Until(() => Paid.Count == 4);
        Assert.Single(Driven().Distinct());
        Advance(8);
        float[] driven = Driven();
        for (int i = 1; i < driven.Length; i++) Assert.Equal(100, driven[i - 1] - driven[i], tolerance: 2f);
        Advance(592);
        Assert.InRange(Paid.Sum(), 0.99 * 4 * 600, 4 * 600 + 20);

        float[] Driven() => [.. SceneObject.FindAll<UnitOnTrack>().Select(runner => runner.CurrentPosition * Road.TrackSpline.Length)];
    }

    [Fact]
    public void Turbo_takes_the_place_of_the_first_spurt_and_brings_its_own_music()
    {
        string[] calm = [.. Mode.GameModeSkin.Music.Select(song => song.SongAudioClip.Name)];
        Board = "1* . . .";
        Assert.Contains(Music.Song!.Name, calm);
        float start = Runner.CurrentPosition;
        Road.DoubleSpeed.AddTimeOrStart(10);
        Assert.Equal("music-turbo", Music.Song!.Name);
        Advance(1);
        Assert.Equal(start + 2 / 5f, 1 + Runner.CurrentPosition, 2);
        Advance(12);
        Assert.Contains(Music.Song!.Name, calm);
    }

    [Fact]
    public void Units_that_are_out_drive_on_in_their_own_mode_only()
    {
        Board = "1* 2* . .";
        Advance(3);
        double coins = Coins;
        Play(Mine.GemsLook, CurrencyID.EventCoins);
        Assert.Equal(("0/2", 0), (Sign, Road.GetNumberOfUnitsOnRoad()));
        Advance(10);
        Assert.Equal(coins, Coins, tolerance: 10); // laps that ended on the way out
        coins = Coins;
        Play(Skins.Cars);
        Assert.Equal(("2/2", 2), (Sign, SceneObject.FindAll<UnitOnTrack>().Count()));
        Assert.All(SceneObject.FindAll<UnitOnTrack>(), runner => Assert.InRange(runner.CurrentPosition, 0.25f, 0.55f));
        Advance(5);
        Assert.Equal(coins + 5 + 10, Coins);
    }

    [Fact]
    public void A_window_that_changes_its_shape_does_not_shake_anyone_off_the_road()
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
        Assert.Equal(2, Paid.Count);
    }

    [Fact]
    public void A_level_brings_more_lamps()
    {
        Board = "1* 2* 3* .";
        Assert.Equal(("3/2", "on on"), (Sign, Lamps()));
        Mode.Economy.AddPlayerXP(5 + 10);
        Celebrate();
        Until(() => Sign == "3/4");
        Assert.Equal(("3/4", "on on on off"), (Sign, Lamps()));
        Slots[0].Content!.ProcessClick();
        Assert.Equal(("2/4", "on on off off"), (Sign, Lamps()));
    }

    [Fact]
    public void A_level_that_comes_while_the_first_lamps_do_brings_none_too_many()
    {
        var sign = Find<RoadSlotManager>();
        sign.RequestResetState();
        sign.StartRoutine(sign.InitializationRoutine(Mode));
        Mode.Economy.AddPlayerXP(5);
        Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(2, new Dictionary<string, double>());
        Frame(10);
        Assert.Equal(("0/3", "off off off"), (Sign, Lamps()));
    }

    static string Lamps() => string.Join(' ',
        SceneObject.FindAll<RoadSlotController>().Select(lamp => lamp.Get<Image>()!.Sprite == Sprites.LampOn ? "on" : "off"));

    [Fact]
    public void Driving_and_dragging_take_no_memory()
    {
        Board = "1* 2* 3* 4";
        Road.DoubleSpeed.AddTimeOrStart(500);
        Until(() => Paid.Count == 18, seconds: 20);
        Advance(1.25); // the amounts have faded, and the wallet is saved
        Vector2 from = MiddleOf(Slots[3].Object), to = MiddleOf(Slots[1].Object);
        for (int i = 0; i < 10; i++) Move(Vector2.Lerp(from, to, i / 9f));
        Assert.Equal(0, Garbage.Of(50, i => Move(to + new Vector2(i, -i))));
        Assert.Equal((18, true), (Paid.Count, SlotDragEvents.IsActualDragInProgress));

        void Move(Vector2 point)
        {
            Pointer.Feed(point, isDown: true);
            Frame(seconds: 1 / 60f);
        }
    }
}
