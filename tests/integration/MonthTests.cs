/*
 * Plays through whole days in simulated time and looks for slow damage: money that changes without
 * a report, save files that grow, and closed windows that stay in memory. TrackWallet must run
 * after the start and before play, since it takes the opening amounts and then follows the
 * wallet's reports, which AssertWalletIsCorrect compares with the wallet after each day.
 */
namespace Tests;

/// <summary>Simulates a player who visits the game three times a day, and also presses buttons at random.</summary>
public class MonthTests : SteadyPlayerTest
{
    const int VisitsADay = 3;
    const double VisitSeconds = 300;

    readonly List<WeakReference> _windows = [];

    /// <summary>The amount of each currency that results from the changes reported by the wallet.</summary>
    readonly Dictionary<CurrencyID, double> _expectedAmounts = [];

    void TrackWallet()
    {
        var wallet = Currency.Instance!;
        foreach (var currency in wallet.Definitions.List) _expectedAmounts.TryAdd(currency.ID, wallet.GetCurrency(currency.ID));
        AssertWalletIsCorrect();
        wallet.SignalOnCurrencyChange.AddListener((id, amount, change, _) =>
        {
            double due = _expectedAmounts[id] + change;
            // The tolerance is 0.001 up to an amount of 1,000,000 and grows in proportion above
            // that, because a double loses absolute precision as it grows.
            if (Math.Abs(due - amount) > Math.Max(0.001, 1e-9 * amount)) Assert.Fail($"{id}: {_expectedAmounts[id]} and {change} make {amount}.");
            // Storing the reported amount instead of the sum keeps rounding errors from adding up.
            _expectedAmounts[id] = amount;
        });
    }

    void AssertWalletIsCorrect()
    {
        // The comparison is exact, so it also finds a change that the wallet never reported.
        foreach (var (id, amount) in _expectedAmounts) Assert.Equal(amount, Currency.Instance!.GetCurrency(id));
    }

    /// <summary>Simulates two days, or as many as the environment variable <c>DAYS</c> says.</summary>
    [Fact]
    public void Days_of_simulated_play_lose_no_in_game_money_and_leak_no_closed_windows_or_disk_space()
    {
        const int bytesOfSaves = 40_000;
        Start();
        TrackWallet();
        int changes = 0;
        GameMode.OnGameModeChanged.AddListener(() => changes++);
        // Weak references let the test remember windows without keeping them alive itself.
        UnitorGame.WindowMgr!.OnWindowEventSignal.AddListener((_, window) => _windows.Add(new(window?.WindowController)));
        for (int day = 0; day < Days; day++)
        {
            for (int visit = 0; visit < VisitsADay; visit++)
            {
                Play(MoveOrPress, VisitSeconds / 2);
                ChangeWorld();
                Play(MoveOrPress, VisitSeconds / 2);
                MinimiseFor(TimeSpan.FromHours(24.0 / VisitsADay));
            }
            AssertWalletIsCorrect();
        }
        Assert.InRange(changes, Days, int.MaxValue);
        Assert.InRange(new DirectoryInfo(Folder).GetFiles("*.dat").Sum(file => file.Length), 0, bytesOfSaves);
        GC.Collect();
        var kept = _windows.Select(window => window.Target).OfType<BaseWindowController>().Distinct().ToList();
        // One surviving controller of a type is accepted, but two of the same type count as a
        // leak.
        Assert.Distinct(kept.Select(window => window.GetType()));
    }
}
