namespace Tests;

/// <summary>Somebody who comes three times a day, and presses whatever there is to press.</summary>
public class MonthTests : SteadyPlayerTest
{
    const int VisitsADay = 3;
    const double VisitSeconds = 300;

    readonly List<WeakReference> _windows = [];

    /// <summary>What the wallet has to hold, by its own reports.</summary>
    readonly Dictionary<CurrencyID, double> _books = [];

    void OpenBooks()
    {
        var wallet = Currency.Instance!;
        foreach (var currency in wallet.Definitions.List) _books.TryAdd(currency.ID, wallet.GetCurrency(currency.ID));
        CheckBooks();
        wallet.SignalOnCurrencyChange.AddListener((id, amount, change, _) =>
        {
            double due = _books[id] + change;
            if (Math.Abs(due - amount) > Math.Max(0.001, 1e-9 * amount)) Assert.Fail($"{id}: {_books[id]} and {change} make {amount}.");
            _books[id] = amount;
        });
    }

    void CheckBooks()
    {
        foreach (var (id, amount) in _books) Assert.Equal(amount, Currency.Instance!.GetCurrency(id));
    }

    /// <summary>DAYS makes it a month.</summary>
    [Fact]
    public void Days_of_play_lose_nothing_and_leave_nothing_behind()
    {
        const int bytesOfSaves = 40_000;
        Start();
        OpenBooks();
        int changes = 0;
        GameMode.OnGameModeChanged.AddListener(() => changes++);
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
            CheckBooks();
        }
        Assert.InRange(changes, Days, int.MaxValue);
        Assert.InRange(new DirectoryInfo(Folder).GetFiles("*.dat").Sum(file => file.Length), 0, bytesOfSaves);
        GC.Collect();
        var kept = _windows.Select(window => window.Target).OfType<BaseWindowController>().Distinct().ToList();
        Assert.Distinct(kept.Select(window => window.GetType()));
    }
}
