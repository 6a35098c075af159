namespace Tests;

/// <summary>Counts that come back by themselves. It is noon.</summary>
public class CounterTests : GameTest
{
    RegeneratingCurrency _turns = null!;

    public CounterTests() => Open();

    /// <summary>Three turns, one an hour.</summary>
    void Open(double perDay = 24)
    {
        OpenWithoutFrames(perDay);
        Until(() => _turns.CurrentValue > 0 || _turns.GetTimeToNextRecharge() != null);
    }

    void OpenWithoutFrames(double perDay = 24)
    {
        var timers = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { timers, new TimerManager { Tm = timers } });
        _turns = new("turns", 3, 3, perDay);
        _turns.SignalOnValueChanged.AddListener(() => Log.Add($"{_turns.CurrentValue}"));
        _turns.SignalOnRegenerated.AddListener(() => Log.Add("back"));
    }

    string Countdown => _turns.GetTimeToNextRecharge() is { } time ? Math.Round(time.TotalMinutes) + "m" : "none";

    [Fact]
    public void What_came_back_while_the_game_was_closed_is_paid_at_once()
    {
        Assert.Equal("none", Countdown);
        for (int i = 0; i < 3; i++) _turns.CurrentValue--;
        Assert.Equal("60m", Countdown);
        Time.Move(30 * 60);
        Restart();
        Time.Move(2 * 3600);
        Assert.Equal("2 1 0", TakeLog());
        Open();
        Assert.Equal("2 back", TakeLog());
        Assert.Equal((2, "30m"), (_turns.CurrentValue, Countdown));
        Time.Move(31 * 60);
        Frame(3);
        Assert.Equal("3 back", TakeLog());
        Assert.Equal("none", Countdown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    [InlineData(double.NaN)]
    [InlineData(1e-300)]
    public void Without_a_sound_rate_nothing_comes_back_until_there_is_one(double perDay)
    {
        _turns.Override(3, 3, perDay);
        for (int i = 0; i < 3; i++) _turns.CurrentValue--;
        Time.Move(1e6);
        Frame(3);
        Assert.Equal((0, "none"), (_turns.CurrentValue, Countdown));
        _turns.Override(3, 3, 24);
        Assert.Equal("60m", Countdown);
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(1, 0)]
    public void Other_settings_change_the_count_once_even_when_they_come_before_it(long deposit, long left)
    {
        _turns.CurrentValue = 1;
        _turns.Override(deposit, 6, 24);
        _turns.Override(deposit, 6, 24);
        Assert.Equal(left, _turns.CurrentValue);
        Restart();
        OpenWithoutFrames();
        _turns.Override(deposit, 6, 24);
        Assert.Equal((0, "none"), (_turns.CurrentValue, Countdown));
        Until(() => _turns.GetTimeToNextRecharge() != null);
        Assert.Equal((left, 6), (_turns.CurrentValue, _turns.RegenMax));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_clock_that_was_set_back_costs_one_interval_at_most(bool isClosed)
    {
        _turns.CurrentValue = 1;
        if (isClosed) Restart();
        Time.Move(-1e5);
        if (isClosed) Open();
        else Frame(3);
        Assert.Equal("60m", Countdown);
    }

    [Fact]
    public void Each_id_has_a_count_of_its_own()
    {
        _turns.CurrentValue = 1;
        _turns.Reinitialize("event_turns");
        _turns.CurrentValue = 2;
        _turns.Reinitialize("turns");
        Assert.Equal("1 3 2 1", TakeLog());
    }
}
