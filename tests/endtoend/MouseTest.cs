using System.Numerics;

namespace Tests;

/// <summary>
/// A base class for tests that play the real program with the mouse. They can run in parallel, because each game has a virtual screen of
/// its own.
/// </summary>
[Trait("Needs", "screen")]
public abstract class MouseTest
{
    protected static readonly Vector2 Buy = new(360, 1230), First = new(230, 400), Second = new(490, 400), Third = new(230, 612), Fifth = new(360, 908),
        Close = new(360, 1130), Road = new(66, 700), RightRoad = new(654, 800), Sea = new(14, 1080), Leave = new(495, 747), Stay = new(225, 747),
        Claim = new(360, 990);

    /// <summary>
    /// The right end of a window's close button. Even if the window has just closed, a click there misses the buy button behind it.
    /// </summary>
    protected static readonly Vector2 RightEndOfClose = new(462, 1130);

    protected static readonly Area FirstRow = Area.At(110, 290, 500, 240);

    /// <summary>The area in which the sleeve of the animated hand is visible while the hand points at the buy button.</summary>
    protected static readonly Area BuyHandArea = Area.At(440, 1215, 100, 65);

    protected MouseTest() => OnScreen.RequireHand();

    /// <summary>
    /// Restarts the game with a changed save. All tutorials are completed, the player has discovered car <paramref name="bestCar"/>, and
    /// <paramref name="prepare"/> makes further changes.
    /// </summary>
    private protected static void Begin(PlayedGame game, int bestCar, Action prepare)
    {
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered = bestCar;
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, 1e6f); // prevents the game from announcing a limited-time event during the test
        prepare();
        run.ShutDown();
        game.StartAgain();
        WaitForIsland(game);
    }

    /// <summary>
    /// Clicks again and again until the condition is true, because a window ignores clicks while it is opening. Checks the condition twice
    /// after each click, because the first screenshot can still show a window that the click has closed.
    /// </summary>
    private protected static void PressUntil(PlayedGame game, Vector2 position, Func<bool> condition, string awaited) => game.Until(
        () =>
        {
            game.Press(position);
            return condition() || condition();
        },
        awaited);

    /// <summary>Whether a green button is visible, recognised by its left end, where it has no text.</summary>
    /// <param name="middle">The centre of the button.</param>
    private protected static bool ShowsButton(PlayedGame game, Vector2 middle) =>
        CountPixels(game, Area.At(middle.X - 120, middle.Y - 30, 24, 60), static color => color is [> 110 and < 210, > 190, < 110]) > 1000;

    /// <summary>Whether the helping hand is visible in an area of the window, recognised by its red sleeve.</summary>
    private protected static bool ShowsHand(PlayedGame game, Area area) => CountPixels(game, area, static color => color is [0xFF, 0x5A, 0x5F]) > 100;

    /// <summary>Returns how many pixels of the game's window have a certain colour.</summary>
    /// <param name="area">The part of the window to search. Its position counts from the upper left corner.</param>
    /// <param name="matches">Decides whether a pixel counts, by its red, green and blue values.</param>
    private protected static int CountPixels(PlayedGame game, Area area, Predicate<byte[]> matches)
    {
        var picture = game.TakeScreenshot(720, 1280).Crop((int)area.Left, (int)area.Bottom, (int)area.Size.X, (int)area.Size.Y);
        return picture.Pixels.Chunk(4).Count(pixel => matches(pixel[..3]));
    }

    /// <summary>Waits until the loading screen, which blocks clicks, has disappeared.</summary>
    private protected static void WaitForIsland(PlayedGame game) =>
        game.Until(
            () => CountPixels(game, Area.At(660, 44, 1, 1), static color => color is [> 100 and < 116, > 72 and < 88, > 190 and < 208]) == 1,
            "the gear");

    private protected static (double Coins, string Board) Read(string saves) => Read(saves, static () => (
        Currency.Instance!.GetCurrency(CurrencyID.Coins),
        string.Join(' ', GameMode.Current!.SlotManager.Slots.Select(slot => BoardTest.Describe(slot.Data.Content)))));

    private protected static double Diamonds(PlayedGame game) =>
        Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds));

    /// <summary>
    /// Loads a copy of the game's current save, as the game would after a restart, and returns a value from it. The clock is set to 1970,
    /// so that no offline earnings are added.
    /// </summary>
    private protected static T Read<T>(string saves, Func<T> read)
    {
        string copy = Directory.CreateDirectory(Path.Combine(saves, "copy")).FullName;
        foreach (string file in Directory.GetFiles(saves, "*.dat").Append(Path.Combine(saves, "device-id")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        using var run = Open(copy, DateTimeOffset.UnixEpoch);
        return read();
    }

    /// <summary>Starts the game in this process, without a window, and marks all tutorials as completed.</summary>
    private protected static Run Open(string saves, DateTimeOffset time)
    {
        var run = new Run(new()
        {
            DataFolder = saves,
            Content = [GameStart.Assembly],
            Time = new HandTime(time),
            Workers = new OnTheSpot(), // no thread may still use the folder when the test deletes it
        });
        GameStart.Begin();
        while (SceneObject.FindFirst<MainScreenController>() is not { Ready: true }) run.Step();
        WholeGameTest.LearnEverything();
        return run;
    }
}
