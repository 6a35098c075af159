/*
 * The tests run a server inside the test process and let the game connect to it. Each test first
 * plays without a server, then RestartWithServer writes the address into the settings and starts
 * the game again, which brings up two questions, answered with Agree and Yes. What the game sends
 * is judged by the requests that the server logs and by the events it has received, and the effect
 * on the board by the save.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Server;

namespace Tests;

/// <summary>Tests the real program together with a local server.</summary>
public class ServerMouseTests : MouseTest
{
    static readonly Vector2 Agree = new(360, 832), Yes = new(495, 837), Billboard = ScaleForBanner(430, 1041);

    /// <summary>
    /// The server adds requests while the test reads them, hence a concurrent queue. The test
    /// framework creates a new object for each test, so the queue starts empty.
    /// </summary>
    readonly ConcurrentQueue<string> _requests = [];

    /// <summary>
    /// Converts a position in the 720 × 1280 layout to a position in the window. The game is drawn smaller while a banner advert is shown
    /// below it.
    /// </summary>
    static Vector2 ScaleForBanner(float x, float y)
    {
        // The layout and the banner together are 1380 high and must fit into 1280, a factor of
        // about 0.93. The picture stays centred at x = 360 and starts at the top: (430, 1041)
        // becomes about (425, 966).
        const float fraction = 1280f / 1380;
        return new(360 + (x - 360) * fraction, y * fraction);
    }

    PlayServer StartServer(PlayedGame game)
    {
        string folder = Path.Combine(game.SaveFolder, "server");
        ServedGameTest.CopyData(folder);
        return new(ServedGameTest.FreePort(), folder) { Log = _requests.Enqueue };
    }

    static void RestartWithServer(PlayedGame game, string address)
    {
        // The game must have ended before the settings change, because it is the next start that
        // has to find the new address.
        game.Kill();
        File.WriteAllText(Path.Combine(game.SaveFolder, "services", "settings.json"), $$"""{"server": "{{address}}", "valuesSeconds": 10}""");
        game.StartAgain();
    }

    [Fact]
    public void The_game_sends_nothing_without_consent_and_asks_for_consent_again_if_the_server_changes()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in"); // without a server, the game starts without asking for consent
        using var server = StartServer(game);
        // These events were recorded before the player agreed to anything. They are kept here to
        // check later that none of them reaches the server.
        string[] earlierEvents = [.. Directory.GetFiles(Path.Combine(game.SaveFolder, "services", "activity")).SelectMany(File.ReadAllLines)];
        Assert.NotEmpty(earlierEvents);

        RestartWithServer(game, server.Address);
        game.Until(() => ShowsButton(game, Agree), "the first question");
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "the second one");
        // The second question is still open here, and nothing may have been sent yet.
        Assert.Empty(_requests);
        game.Kill();
        game.StartAgain();
        game.UntilLogged("loaded in");
        game.Until(() => _requests.Any(static request => request.Contains("/adverts/banner")) && server.Events.Count > 0, "an advert and a note");
        Assert.DoesNotContain(_requests, static request => request.Contains("/adverts/") && request.Contains("player"));
        Assert.Empty(server.Events.Intersect(earlierEvents));

        // Any other address counts as a new server, so the earlier consent must not apply to it.
        RestartWithServer(game, server.Address + "other");
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "both questions again");
    }

    [Fact]
    public void A_car_that_is_dropped_on_the_billboard_is_sent_to_the_road()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        File.WriteAllText(Path.Combine(game.SaveFolder, "services", "remote-config.json"), """
            { "free_unit_box_frequency": 100000, "cross_promo_vid_config": { "IdleTriggerCooldownSeconds": 1, "IdleTriggerDelayOnTapSeconds": 1 } }
            """);
        Begin(game, bestCar: 3, static () => GameMode.Current!.SlotContentManager.AddUnitToSlot(3, GameMode.Current.SlotManager.Slots[0]));
        using var server = StartServer(game);
        RestartWithServer(game, server.Address);
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "the second question");
        PressUntil(game, Yes, () => !ShowsButton(game, Yes), "the way on");
        game.Until(
            () => CountPixels(game, Area.At(Billboard.X, Billboard.Y, 30, 8), static color => color is [> 235, > 185 and < 230, > 110 and < 175]) > 150,
            "the billboard");
        // The banner is visible now, so the position of the first slot must be scaled too;
        // Billboard already is.
        game.Press(ScaleForBanner(First.X, First.Y), Billboard);
        game.Until(() => Read(game.SaveFolder).Board == "3* . . .", "the car on the road");
    }
}
