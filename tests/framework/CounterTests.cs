/*
 * Follows one currency through spending, waiting, restarts and changed settings, with time moved
 * by hand. The constructor creates and loads it, and tests that simulate a closed game call
 * Restart and then create it again, so only saved data connects the two runs. Log collects the
 * value after each change signal and the word back after each regeneration signal.
 */
namespace Tests;

/// <summary>Tests <see cref="RegeneratingCurrency"/>, an amount that regenerates over time.</summary>
public class CounterTests : GameTest
{
    RegeneratingCurrency _turns = null!;

    public CounterTests() => CreateAndLoadTurns();

    /// <summary>
    /// Creates a currency that regenerates by one per hour up to an amount of three, and waits until the saves are loaded.
    /// </summary>
    void CreateAndLoadTurns()
    {
        CreateTurns();
        // A new currency starts above zero, and a saved amount of zero has a countdown. Before
        // loading there is neither, so either one shows that loading is done.
        Until(() => _turns.CurrentValue > 0 || _turns.GetTimeToNextRecharge() != null);
    }

    void CreateTurns()
    {
        var timers = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { timers, new TimerManager { Tm = timers } });
        // The rate of 24 per day means one unit every 60 minutes.
        _turns = new("turns", initialDeposit: 3, regenMax: 3, regenPerDay: 24);
        _turns.SignalOnValueChanged.AddListener(() => Log.Add($"{_turns.CurrentValue}"));
        _turns.SignalOnRegenerated.AddListener(() => Log.Add("back"));
    }

    /// <summary>
    /// There is no countdown at the maximum, without a valid rate, or before the save is loaded.
    /// </summary>
    string Countdown => _turns.GetTimeToNextRecharge() is { } time ? Math.Round(time.TotalMinutes) + "m" : "none";

    [Fact]
    public void Currency_that_regenerated_while_the_game_was_closed_is_added_at_the_next_start()
    {
        Assert.Equal("none", Countdown);
        for (int i = 0; i < 3; i++) _turns.CurrentValue--;
        Assert.Equal("60m", Countdown);
        Time.Move(30 * 60);
        Restart();
        Time.Move(2 * 3600);
        Assert.Equal("2 1 0", TakeLog());
        CreateAndLoadTurns();
        Assert.Equal("2 back", TakeLog());
        // Two and a half hours passed since the first unit was spent, so two units are back and
        // the third needs 30 more minutes. The time before the restart counts too.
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
    public void A_currency_with_an_invalid_regeneration_rate_does_not_regenerate_until_a_valid_rate_is_set(double perDay)
    {
        _turns.Override(3, 3, perDay);
        // The amount must be below the maximum, or the missing countdown would prove nothing. The
        // rate 1e-300 is positive, but its interval is too long for a TimeSpan.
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
    public void A_changed_initial_amount_of_a_currency_is_applied_only_once_even_if_it_is_set_before_the_save_is_loaded(long deposit, long left)
    {
        _turns.CurrentValue = 1;
        _turns.Override(deposit, 6, 24);
        _turns.Override(deposit, 6, 24);
        // The amount changes by the difference of the deposits: 1 + (5 - 3) = 3, while 1 + (1 - 3)
        // would be negative and stops at 0. The repeated call adds nothing.
        Assert.Equal(left, _turns.CurrentValue);
        Restart();
        CreateTurns();
        _turns.Override(deposit, 6, 24);
        // The save is not loaded yet, so the new deposit must wait and must not be applied again
        // afterwards.
        Assert.Equal((0, "none"), (_turns.CurrentValue, Countdown));
        Until(() => _turns.GetTimeToNextRecharge() != null);
        Assert.Equal((left, 6), (_turns.CurrentValue, _turns.RegenMax));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void After_the_system_clock_is_set_back_a_currency_still_regenerates_within_one_regeneration_interval(bool isClosed)
    {
        _turns.CurrentValue = 1;
        if (isClosed) Restart();
        // The clock goes back almost 28 hours. Without a correction the countdown would grow by
        // that time.
        Time.Move(-1e5);
        if (isClosed) CreateAndLoadTurns();
        else Frame(3);
        Assert.Equal("60m", Countdown);
    }

    [Fact]
    public void Currencies_with_different_ids_have_separate_amounts()
    {
        _turns.CurrentValue = 1;
        _turns.Reinitialize("event_turns");
        _turns.CurrentValue = 2;
        _turns.Reinitialize("turns");
        // Switching the id reports the amount found there: 3 is the initial deposit of the new id,
        // and the last 1 is the kept amount of the first.
        Assert.Equal("1 3 2 1", TakeLog());
    }
}
