using System.Diagnostics.Tracing;
using System.Numerics;

namespace Tests;

/// <summary>Somebody presses and drags without a plan, changes the mode, goes away and comes back.</summary>
public class RestlessPlayerTests : WholeGameTest
{
    const int Deeds = 150;

    static readonly Vector2 BuyButton = new(360, 100);

    /// <summary>Hears of each request that leaves its thread for the web.</summary>
    sealed class RequestWatch : EventListener
    {
        readonly int _thread = Environment.CurrentManagedThreadId;

        public int Count { get; private set; }

        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "System.Net.Http") EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs e)
        {
            if (e.EventName == "RequestStart" && Environment.CurrentManagedThreadId == _thread) Count++;
        }
    }

    [Theory, InlineData(3), InlineData(8), InlineData(25)]
    public void Whatever_is_done_the_screen_shows_what_is_saved(int seed)
    {
        var random = new Random(seed);
        using var requests = new RequestWatch();
        Start();
        foreach (var money in new[] { CurrencyID.Coins, CurrencyID.EventCoins }) Currency.Instance!.SetCurrency(new(money, 1e7));
        for (int deed = 0; deed < Deeds; deed++) Do(random.Next(20), random);
        MinimiseFor(TimeSpan.FromDays(1));
        Rest();
        var wallet = Currency.Instance!;
        foreach (var money in new[] { CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.EventCoins })
            Assert.Equal(wallet.GetCurrency(money), wallet.GetDisplayValue(money), tolerance: 1);
        AssertConsistent();
        Assert.Equal(Mode.Economy.GetPlayerLevel(), Mode.Economy.LastPlayerLevelRewardedFor);
        Assert.Equal(0, requests.Count); // nobody has named a server
    }

    void Do(int deed, Random random)
    {
        Vector2 from = Anywhere(), to = Anywhere();
        if (deed < 7) Drag(from, () => from, 0);
        else if (deed < 12) Drag(from, () => to);
        else if (deed < 14) Drag(BuyButton, () => BuyButton, 0);
        else if (deed < 16) MainScreenController.ChangeMode(random.Next(2) == 0 ? GameModes.Main : GameModes.Event);
        else if (deed == 16) Press(Key.Escape);
        else if (deed == 17) MinimiseFor(TimeSpan.FromMinutes(random.Next(60)));
        else Advance(3 * random.NextDouble());

        Vector2 Anywhere() => new(random.Next(720), random.Next(1280));
    }

    /// <summary>Until nothing waits for the player, and nothing flies.</summary>
    void Rest()
    {
        for (double end = Run.Clock.UnscaledNow + 15; Run.Clock.UnscaledNow < end; Advance(0.5))
        {
            if (SceneObject.FindFirst<LevelUpPopUp>()?.GetInChildren<Button>() is { CanBePressed: true } celebration) Tap(celebration);
            else if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0) Press(Key.Escape);
            else if (SceneObject.FindFirst<MainScreenController>()!.Ready) continue;
            end = Run.Clock.UnscaledNow + 15;
        }
    }
}
