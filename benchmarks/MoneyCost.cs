/*
 * Puts a wallet into a new game, waits until it is initialized, and then times payments of one
 * coin against increments of an SDouble.
 */
namespace Benchmarks;

/// <summary>Measures how much longer a payment to the player takes than adding 1 to an <see cref="SDouble"/>.</summary>
static class MoneyCost
{
    const int Payments = 100_000, Turns = 15;

    public static void Show()
    {
        using var game = new FreshGame();
        var wallet = new Currency { Definitions = Currencies.All };
        Scenes.Active.Add(new SceneObject("wallet") { wallet });
        RemoteConfigFetcher.Fetch();
        FreshGame.StepUntil(() => wallet.IsInitialized);

        var coin = new CurrencyAmount(CurrencyID.Coins, 1);
        SDouble number = 0;
        // Each lambda does a single operation, because Payments is passed as the number of calls
        // per turn.
        var costs = Cost.Of(Turns, Payments, () => number.Value++, () => wallet.AddCurrency(coin));
        Report.Title("100,000 payments, as a share of additions to a masked number");
        Report.Line("additions", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("payments into the wallet", costs[1], costs[0], limit: 20);
    }
}
