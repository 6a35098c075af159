using System.Diagnostics;
using System.Globalization;

namespace Tests;

/// <summary>Plays the real program as a player does.</summary>
[Trait("Needs", "screen")]
public class PlayTests
{
    public PlayTests() => OnScreen.RequireHand();

    [Fact]
    public void One_command_plays_and_the_game_pauses_only_when_it_is_minimised()
    {
        using var game = new PlayedGame("360x640", "dotnet", "run", "--project", "desktop", "--");
        game.UntilLogged("loaded in");
        var shown = game.Log.Single(line => line.Contains("loaded in")).Split("shown: ")[1].Split(' ').Select(int.Parse).ToArray();
        Assert.Equal((0, 100), (shown[0], shown[^1]));
        Assert.Equal(shown.Order(), shown);

        game.Activate();
        game.Hand("key", "Escape");
        game.TakeFocusAway();
        game.OnWindow("windowminimize");
        game.UntilLogged("paused");
        game.OnWindow("windowmap");
        game.UntilLogged("resumed");
        Assert.Single(game.Log, line => line.Contains("paused"));

        game.Activate();
        game.Hand("key", "alt+F4");
        game.AssertLeft();
    }

    [Fact]
    public void The_sound_device_is_closed_while_the_game_is_minimised()
    {
        using var card = new VirtualSoundCard();
        using var game = new PlayedGame("360x640", ["env", .. card.Variables, Path.Combine(PlayedGame.Program, "Unitor")]);
        game.Until(() => card.IsHeard, "any sound");
        game.UntilLogged("loaded in");
        game.OnWindow("windowminimize");
        game.Until(() => !card.IsOpen, "a closed sound device");
        game.OnWindow("windowmap");
        game.Until(() => card.IsHeard, "any sound after the pause");
    }

    [Fact]
    public void The_loading_picture_stands_while_a_file_keeps_it_waiting_and_the_game_tells_when_it_is_lost()
    {
        const string page = "art/interface-1.png";
        using var program = new ProgramCopy();
        program.Remove("sound/coin-splash.ogg");
        program.Stop(page);
        using var game = new PlayedGame("720x1280", program.Program);

        game.UntilLogged("waits for Services: interface-1.png");
        AssertLoading(game.Picture(720, 1280));
        foreach (var (width, height, bars) in new[] { (300, 533, (0, 0)), (1600, 900, (462, 0)), (400, 1200, (0, 133)) })
        {
            game.OnWindow("windowsize", Number(width), Number(height));
            Assert.Equal(bars, BarsOf(game.Picture(width, height)));
        }

        program.End(page);
        game.UntilLogged("the game cannot be shown: The picture interface-1.png");
        Assert.Contains(game.Log, line => line.Contains("error") && line.Contains("coin-splash"));
        game.Terminate();
        game.AssertLeft();
    }

    /// <summary>All that the artist's picture shows is there from the start but cars, amounts and what opens later.</summary>
    [Fact]
    public void A_new_player_finds_the_island_as_it_was_drawn()
    {
        (int Left, int Top, int Width, int Height)[] pieces =
            [(0, 172, 230, 90), (0, 262, 34, 360), (0, 760, 104, 210), (470, 970, 180, 90), (470, 20, 50, 46)]; // not the palms, which sway
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        var drawn = Likeness.Target("main-screen");
        game.Until(() => Differences(game.Picture(720, 1280)).Max() < PictureTests.Limit, "the island");

        IEnumerable<float> Differences(Bitmap shown) =>
            from piece in pieces
            select Likeness.Worst(Cut(shown, piece), Cut(drawn, piece)).Difference;

        static Bitmap Cut(Bitmap picture, (int Left, int Top, int Width, int Height) piece) =>
            picture.Cut(piece.Left, piece.Top, piece.Width, piece.Height);
    }

    /// <summary>Two would undo what each other earns.</summary>
    [Fact]
    public void The_saves_belong_to_one_game_at_a_time()
    {
        using var game = new PlayedGame("360x640", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        Assert.StartsWith("The game is open already", game.StartBeside());
        game.Kill();
        game.StartAgain();
        game.UntilLogged("loaded in");
    }

    [Fact]
    public void Without_a_display_the_game_says_so()
    {
        var start = new ProcessStartInfo(Path.Combine(PlayedGame.Program, "Unitor")) { RedirectStandardError = true };
        start.Environment.Remove("DISPLAY");
        using var game = Process.Start(start)!;
        Assert.StartsWith("No window can be opened: there is no screen", game.StandardError.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(3, game.ExitCode);
    }

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Everything but the length of the bar and the hint below it is as it was drawn.</summary>
    static void AssertLoading(Bitmap shown)
    {
        const int barTop = 1140, hintBottom = 1270;
        var drawn = Likeness.Target("loading-screen");
        Array.Copy(drawn.Pixels, barTop * 720 * 4, shown.Pixels, barTop * 720 * 4, (hintBottom - barTop) * 720 * 4);
        var (difference, at) = Likeness.Worst(shown, drawn);
        Assert.True(difference < PictureTests.Limit, $"The loading picture differs by {difference:0.0} at {at}.");
    }

    /// <summary>Widths of what stays free at the left and at the top.</summary>
    static (int Left, int Top) BarsOf(Bitmap picture)
    {
        int left = 0, top = 0;
        while (IsBar(left, picture.Height / 2)) left++;
        while (IsBar(picture.Width / 2, top)) top++;
        return (left, top);

        bool IsBar(int x, int y) => picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3) is [0x2A, 0x1D, 0x52];
    }
}
