using System.Collections.Concurrent;
using System.Numerics;
using Server;

namespace Tests;

/// <summary>A player whose game has a server, on the same machine.</summary>
public class ServerMouseTests : MouseTest
{
    static readonly Vector2 Agree = new(360, 832), Yes = new(495, 837), Billboard = OverBanner(430, 1041);

    readonly ConcurrentQueue<string> _requests = [];

    /// <summary>The window shows the island smaller, since the banner has a strip below it.</summary>
    static Vector2 OverBanner(float x, float y)
    {
        const float fraction = 1280f / 1380;
        return new(360 + (x - 360) * fraction, y * fraction);
    }

    PlayServer Serve(PlayedGame game)
    {
        string folder = Path.Combine(game.SaveFolder, "server");
        ServedGameTest.CopyData(folder);
        return new(ServedGameTest.FreePort(), folder) { Log = _requests.Enqueue };
    }

    static void StartWith(PlayedGame game, string address)
    {
        game.Kill();
        File.WriteAllText(Path.Combine(game.SaveFolder, "services", "settings.json"), $$"""{"server": "{{address}}", "valuesSeconds": 10}""");
        game.StartAgain();
    }

    [Fact]
    public void Nothing_leaves_the_computer_before_the_player_agrees_and_each_server_asks_anew()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in"); // without a server nobody asks
        using var server = Serve(game);
        string[] notedBefore = [.. Directory.GetFiles(Path.Combine(game.SaveFolder, "services", "activity")).SelectMany(File.ReadAllLines)];
        Assert.NotEmpty(notedBefore);

        StartWith(game, server.Address);
        game.Until(() => ShowsButton(game, Agree), "the first question");
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "the second one");
        Assert.Empty(_requests);
        game.Kill();
        game.StartAgain();
        game.UntilLogged("loaded in");
        game.Until(() => _requests.Any(static request => request.Contains("/adverts/banner")) && server.Events.Count > 0, "an advert and a note");
        Assert.DoesNotContain(_requests, static request => request.Contains("/adverts/") && request.Contains("player"));
        Assert.Empty(server.Events.Intersect(notedBefore));

        StartWith(game, server.Address + "other");
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "both questions again");
    }

    [Fact]
    public void A_car_that_is_dropped_on_the_billboard_drives_off()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        File.WriteAllText(Path.Combine(game.SaveFolder, "services", "remote-config.json"), """
            { "free_unit_box_frequency": 100000, "cross_promo_vid_config": { "IdleTriggerCooldownSeconds": 1, "IdleTriggerDelayOnTapSeconds": 1 } }
            """);
        Begin(game, bestCar: 3, static () => GameMode.Current!.SlotContentManager.AddUnitToSlot(3, GameMode.Current.SlotManager.Slots[0]));
        using var server = Serve(game);
        StartWith(game, server.Address);
        PressUntil(game, Agree, () => ShowsButton(game, Yes), "the second question");
        PressUntil(game, Yes, () => !ShowsButton(game, Yes), "the way on");
        game.Until(
            () => Count(game, Area.At(Billboard.X, Billboard.Y, 30, 8), static color => color is [> 235, > 185 and < 230, > 110 and < 175]) > 150,
            "the billboard");
        game.Press(OverBanner(First.X, First.Y), Billboard);
        game.Until(() => Read(game.SaveFolder).Board == "3* . . .", "the car on the road");
    }
}
