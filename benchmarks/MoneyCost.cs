using System.Diagnostics;
using Content.Modes;
using Engine;
using Framework.Persistence.Remote;
using Framework.Values.Masked;
using Game.Model.Wallet;

namespace Benchmarks;

/// <summary>What it costs to pay the player, beside the arithmetic alone.</summary>
static class MoneyCost
{
    const int Payments = 100_000, Turns = 15;

    public static void Show()
    {
        string folder = Directory.CreateTempSubdirectory("unitor-money").FullName;
        using var run = new Run(new RunOptions { DataFolder = folder });
        var wallet = new Currency { Definitions = Currencies.All };
        Scenes.Active.Add(new SceneObject("wallet") { wallet });
        RemoteConfigFetcher.Fetch();
        while (!wallet.IsInitialized) run.Step();

        var coin = new CurrencyAmount(CurrencyID.Coins, 1);
        SDouble number = 0;
        var (additions, _) = Measure(() => number.Value++);
        var (payments, bytes) = Measure(() => wallet.AddCurrency(coin));
        Report.Title("100,000 payments, as a share of additions to a masked number");
        Report.Line("additions", additions, additions);
        Report.Line("payments into the wallet", payments, additions, limit: 20, bytes);
        Directory.Delete(folder, recursive: true);
    }

    static (double Milliseconds, long Bytes) Measure(Action pay)
    {
        double best = double.PositiveInfinity;
        long bytes = long.MaxValue;
        for (int turn = 0; turn < Turns; turn++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Payments; i++) pay();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return (best, bytes);
    }
}
