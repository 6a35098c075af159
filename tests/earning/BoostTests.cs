/*
 * Tests the turbo timer of a game mode: how added time is limited, when nitro ends and what a mode
 * switch does to it. The constructor puts the timers into the scene and restarts the turbo
 * controller, and the tests then work on that _turbo object.
 */
namespace Tests;

public class BoostTests : BoardTest
{
    readonly SpeedMultiplier _turbo;

    public BoostTests()
    {
        var timers = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { timers, new TimerManager { Tm = timers } });
        _turbo = Mode.EarningArea.DoubleSpeed;
        _turbo.RestartController();
    }

    double RemainingSeconds => Math.Round(_turbo.GetRemainingTimeInSeconds());

    [Theory]
    [InlineData(0, 150, 0, 152)]
    [InlineData(500, 150, 0, 652)]
    [InlineData(1700, 150, 0, 1802)]
    [InlineData(2500, 150, 0, 2500)]
    [InlineData(0, 5000, 0, 1803)]
    [InlineData(0, 150, 2.5f, 154)]
    [InlineData(0, 150, 3.5f, 156)]
    public void Adding_turbo_time_prolongs_the_turbo_but_not_beyond_its_maximum(float before, float added, float bonus, double left)
    {
        if (before > 0) _turbo.StartTimer(before);
        SaveData.TownState.SetPrestigeUpgradeValue(PrestigeUpgradeType.TurboTime, bonus);
        // Below the maximum, an addition brings 2 extra seconds plus the bonus: 500 + 150 + 2 =
        // 652. Halves go to the even number, so 154.5 becomes 154 and 155.5 becomes 156. A turbo
        // already beyond the maximum, as with 2500, keeps its time.
        _turbo.AddTimeOrStart(added);
        Assert.Equal(left, RemainingSeconds);
    }

    [Theory]
    [InlineData(0, 900)]
    [InlineData(1, 750)]
    [InlineData(4, 300)]
    [InlineData(9, 300)]
    public void Nitro_ends_when_the_turbo_time_falls_below_the_threshold_of_the_nitro_upgrade(int upgrade, double threshold)
    {
        Mode.Economy.State.SetUpgradeLevel(UpgradeType.Nitro, upgrade);
        _turbo.StartTimer(threshold + 1);
        Assert.Equal((true, 3f), (_turbo.IsNitroActive, _turbo.MultiplierValue));
        // Listening starts after StartTimer, so the log holds only the later change, when the
        // multiplier has dropped from 3 to 2.
        _turbo.SignalOnTimerStateChange.AddListener(state => Log.Add($"{state} {_turbo.MultiplierValue}"));
        Board = "1* . . .";
        Advance(0.5);
        Assert.Equal("Running 2", TakeLog());
        Assert.Equal("2/s", Mode.EarningArea.GetEarningsPerSec(true) + "/s");
    }

    [Fact]
    public void Added_turbo_time_counts_in_full_if_the_old_time_ran_out_between_two_frames()
    {
        _turbo.StartTimer(5);
        // Time passes without a frame, so the timer has not yet ended. Counting the 95 overdue
        // seconds would leave 57 instead of 152.
        Time.Move(100);
        _turbo.AddTimeOrStart(150);
        Assert.Equal(152, RemainingSeconds);
    }

    [Fact]
    public void Each_game_mode_has_its_own_turbo_time()
    {
        _turbo.AddTimeOrStart(150);
        Play(Mine.GemsLook, CurrencyID.EventCoins);
        Assert.False(_turbo.IsActive);
        Play(Skins.Cars);
        Assert.True(_turbo.IsActive);
    }
}
