/*
 * Plays random actions from a seeded generator and then checks that the displayed money and the
 * board agree with the save data. The test fills the wallet, lets Act perform the actions,
 * minimises the game for a day, and calls CloseEverything so that the display can catch up before
 * the comparison. A RequestWatch counts web requests during all of this.
 */
using System.Diagnostics.Tracing;
using System.Numerics;

namespace Tests;

/// <summary>Simulates a player who clicks, drags, changes the game mode and minimises the game at random.</summary>
public class RestlessPlayerTests : WholeGameTest
{
    const int Actions = 150;

    static readonly Vector2 BuyButton = new(360, 100);

    /// <summary>Counts the web requests that are started on the thread of the test.</summary>
    sealed class RequestWatch : EventListener
    {
        /// <summary>
        /// Field initialisers run before the base constructor, which already reports existing event
        /// sources, so the thread is known by then.
        /// </summary>
        readonly int _thread = Environment.CurrentManagedThreadId;

        public int Count { get; private set; }

        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "System.Net.Http") EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs e)
        {
            // Other tests may send requests at the same time; comparing threads leaves those out.
            if (e.EventName == "RequestStart" && Environment.CurrentManagedThreadId == _thread) Count++;
        }
    }

    [Theory, InlineData(3), InlineData(8), InlineData(25)]
    public void After_random_clicks_and_drags_the_displayed_money_and_the_board_match_the_save_data(int seed)
    {
        var random = new Random(seed);
        using var requests = new RequestWatch();
        Start();
        foreach (var money in new[] { CurrencyID.Coins, CurrencyID.EventCoins }) Currency.Instance!.SetCurrency(new(money, 1e7));
        for (int action = 0; action < Actions; action++) Act(random.Next(20), random);
        MinimiseFor(TimeSpan.FromDays(1));
        CloseEverything();
        var wallet = Currency.Instance!;
        foreach (var money in new[] { CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.EventCoins })
            Assert.Equal(wallet.GetCurrency(money), wallet.GetDisplayValue(money), tolerance: 1);
        AssertConsistent();
        Assert.Equal(Mode.Economy.GetPlayerLevel(), Mode.Economy.LastPlayerLevelRewardedFor);
        Assert.Equal(0, requests.Count); // no server is configured
    }

    /// <summary>
    /// Of 20 equally likely numbers, 7 press and release at one place, 5 drag, 2 buy, 2 change the
    /// mode, 1 presses Escape, 1 minimises and 2 wait.
    /// </summary>
    void Act(int action, Random random)
    {
        // Both points are drawn even if the action needs none. Changing the number or order of
        // draws changes what each seed plays.
        Vector2 from = Anywhere(), to = Anywhere();
        if (action < 7) Drag(from, () => from, 0);
        else if (action < 12) Drag(from, () => to);
        else if (action < 14) Drag(BuyButton, () => BuyButton, 0);
        else if (action < 16) MainScreenController.ChangeMode(random.Next(2) == 0 ? GameModes.Main : GameModes.Event);
        else if (action == 16) Press(Key.Escape);
        else if (action == 17) MinimiseFor(TimeSpan.FromMinutes(random.Next(60)));
        else Advance(3 * random.NextDouble());

        Vector2 Anywhere() => new(random.Next(720), random.Next(1280));
    }

    /// <summary>Closes level-up pop-ups and windows, until no new one has appeared for 15 seconds.</summary>
    void CloseEverything()
    {
        // Anything that had to be closed, or a main screen that is not ready, moves the end
        // another 15 seconds away. The "continue" skips that, but still advances the time.
        for (double end = Run.Clock.UnscaledNow + 15; Run.Clock.UnscaledNow < end; Advance(0.5))
        {
            if (SceneObject.FindFirst<LevelUpPopUp>()?.GetInChildren<Button>() is { CanBePressed: true } levelUpButton) Tap(levelUpButton);
            else if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0) Press(Key.Escape);
            else if (SceneObject.FindFirst<MainScreenController>()!.Ready) continue;
            end = Run.Clock.UnscaledNow + 15;
        }
    }
}
