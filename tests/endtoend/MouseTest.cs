using System.Numerics;

namespace Tests;

/// <summary>Plays the real program with the mouse. The classes run side by side, each game on a screen of its own.</summary>
[Trait("Needs", "screen")]
public abstract class MouseTest
{
    protected static readonly Vector2 Buy = new(360, 1230), First = new(230, 400), Second = new(490, 400), Third = new(230, 612), Fifth = new(360, 908),
        Close = new(360, 1130), Road = new(66, 700), RightRoad = new(654, 800), Sea = new(14, 1080), Leave = new(495, 747), Stay = new(225, 747),
        Claim = new(360, 990);

    /// <summary>Where nothing lies below the button: pressed once more, it must not buy a car.</summary>
    protected static readonly Vector2 CloseEnd = new(462, 1130);

    protected static readonly Area FirstRow = Area.At(110, 290, 500, 240);

    /// <summary>Where the sleeve of a hand is that points at the edge of the buy control.</summary>
    protected static readonly Area BesideBuy = Area.At(440, 1215, 100, 65);

    protected MouseTest() => OnScreen.RequireHand();

    /// <summary>With a save that is that far.</summary>
    private protected static void Begin(PlayedGame game, int bestCar, Action prepare)
    {
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered = bestCar;
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, 1e6f); // no event announces itself
        prepare();
        run.ShutDown();
        game.StartAgain();
        WaitForIsland(game);
    }

    /// <summary>
    /// For what does not take a press from the first moment on. A second look comes before the next press: in the first picture something
    /// may still be there that has taken this one and is on its way out.
    /// </summary>
    private protected static void PressUntil(PlayedGame game, Vector2 position, Func<bool> condition, string what) => game.Until(
        () =>
        {
            game.Press(position);
            return condition() || condition();
        },
        what);

    /// <summary>A green one with its middle there, by its left end, where it has no letters.</summary>
    private protected static bool ShowsButton(PlayedGame game, Vector2 middle) =>
        Count(game, Area.At(middle.X - 120, middle.Y - 30, 24, 60), static color => color is [> 110 and < 210, > 190, < 110]) > 1000;

    /// <summary>Whether the helping hand is seen, by its red sleeve.</summary>
    private protected static bool ShowsHand(PlayedGame game, Area area) => Count(game, area, static color => color is [0xFF, 0x5A, 0x5F]) > 100;

    /// <param name="area">Counts from the upper left corner.</param>
    private protected static int Count(PlayedGame game, Area area, Predicate<byte[]> isMeant)
    {
        var picture = game.Picture(720, 1280).Cut((int)area.Left, (int)area.Bottom, (int)area.Size.X, (int)area.Size.Y);
        return picture.Pixels.Chunk(4).Count(pixel => isMeant(pixel[..3]));
    }

    /// <summary>Until the loading picture has gone, nobody can press anything.</summary>
    private protected static void WaitForIsland(PlayedGame game) =>
        game.Until(() => Count(game, Area.At(660, 44, 1, 1), static color => color is [> 100 and < 116, > 72 and < 88, > 190 and < 208]) == 1, "the gear");

    private protected static (double Coins, string Board) Read(string saves) => Read(saves, static () => (
        Currency.Instance!.GetCurrency(CurrencyID.Coins),
        string.Join(' ', GameMode.Current!.SlotManager.Slots.Select(slot => BoardTest.Describe(slot.Data.Content)))));

    private protected static double Diamonds(PlayedGame game) =>
        Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds));

    /// <summary>As the game would find it if it started now, on a clock that stands too early for any pay for the time away.</summary>
    private protected static T Read<T>(string saves, Func<T> read)
    {
        string copy = Directory.CreateDirectory(Path.Combine(saves, "copy")).FullName;
        foreach (string file in Directory.GetFiles(saves, "*.dat").Append(Path.Combine(saves, "device-id")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        using var run = Open(copy, DateTimeOffset.UnixEpoch);
        return read();
    }

    /// <summary>For a player who has had all lessons.</summary>
    private protected static Run Open(string saves, DateTimeOffset time)
    {
        var run = new Run(new()
        {
            DataFolder = saves,
            Content = [GameStart.Assembly],
            Time = new HandTime(time),
            Workers = new OnTheSpot(), // who has read deletes the folder
        });
        GameStart.Begin();
        while (SceneObject.FindFirst<MainScreenController>() is not { Ready: true }) run.Step();
        WholeGameTest.LearnEverything();
        return run;
    }
}
