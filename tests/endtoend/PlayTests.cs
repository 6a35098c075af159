using System.Diagnostics;
using System.Globalization;

namespace Tests;

/// <summary>Tests how the real program starts, looks, pauses and exits.</summary>
[Trait("Needs", "screen")]
public class PlayTests
{
    public PlayTests() => OnScreen.RequireHand();

    [Fact]
    public void The_command_dotnet_run_starts_the_game_which_pauses_only_while_it_is_minimised()
    {
        using var game = new PlayedGame("360x640", "dotnet", "run", "--project", "desktop", "--");
        game.UntilLogged("loaded in");
        var shown = game.Log.Single(line => line.Contains("loaded in")).Split("shown: ")[1].Split(' ').Select(int.Parse).ToArray();
        Assert.Equal((0, 100), (shown[0], shown[^1]));
        Assert.Equal(shown.Order(), shown);

        game.Activate();
        game.RunXdotool("key", "Escape");
        game.TakeFocusAway();
        game.RunWindowCommand("windowminimize");
        game.UntilLogged("paused");
        game.RunWindowCommand("windowmap");
        game.UntilLogged("resumed");
        Assert.Single(game.Log, line => line.Contains("paused"));

        game.Activate();
        game.RunXdotool("key", "alt+F4");
        game.AssertExited();
    }

    /// <summary>X11 reports errors to the game then, as it does when a monitor is unplugged. By default, they end a program at once.</summary>
    [Fact]
    public void The_game_is_saved_and_ends_when_another_program_destroys_its_window()
    {
        using var game = new PlayedGame("360x640", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.RunWindowCommand("windowclose");
        game.AssertExited();
    }

    [Fact]
    public void The_sound_device_is_closed_while_the_game_is_minimised()
    {
        using var card = new VirtualSoundCard();
        using var game = new PlayedGame("360x640", ["env", .. card.Variables, Path.Combine(PlayedGame.Program, "Unitor")]);
        game.Until(() => card.IsHeard, "any sound");
        game.UntilLogged("loaded in");
        game.RunWindowCommand("windowminimize");
        game.Until(() => !card.IsOpen, "a closed sound device");
        game.RunWindowCommand("windowmap");
        game.Until(() => card.IsHeard, "any sound after the pause");
    }

    [Fact]
    public void A_sound_device_that_stops_playing_is_closed_and_opened_again()
    {
        using var card = new VirtualSoundCard();
        using var game = new PlayedGame("360x640", ["env", .. card.Variables, Path.Combine(PlayedGame.Program, "Unitor")]);
        game.Until(() => card.IsHeard, "any sound");
        card.IsStuck = true;
        game.UntilLogged("the sound device has stopped playing");
        card.IsStuck = false;
        game.Until(() => card.IsHeard, "any sound from the device that was opened again");
    }

    [Fact]
    public void The_loading_screen_waits_for_a_slow_file_and_unreadable_files_are_logged()
    {
        const string page = "art/interface-1.png";
        using var program = new ProgramCopy();
        program.Remove("sound/coin-splash.ogg");
        program.Block(page);
        using var game = new PlayedGame("720x1280", program.Program);

        game.UntilLogged("waits for Services: interface-1.png");
        AssertLoading(game.TakeScreenshot(720, 1280));
        foreach (var (width, height, bars) in new[] { (300, 533, (0, 0)), (1600, 900, (462, 0)), (400, 1200, (0, 133)) })
        {
            game.RunWindowCommand("windowsize", Number(width), Number(height));
            Assert.Equal(bars, BarsOf(game.TakeScreenshot(width, height)));
        }

        program.Unblock(page);
        game.UntilLogged("the game cannot be shown: The picture interface-1.png");
        Assert.Contains(game.Log, line => line.Contains("error") && line.Contains("coin-splash"));
        game.Terminate();
        game.AssertExited();
    }

    /// <summary>
    /// The test ignores the cars, money and features in the artist's picture, because a new player does not have them yet.
    /// </summary>
    [Fact]
    public void The_island_of_a_new_player_looks_like_the_artists_picture()
    {
        // Only these parts of the screen are compared. They contain no palms, because swaying palms would differ from the artist's picture.
        (int Left, int Top, int Width, int Height)[] pieces =
            [(0, 172, 230, 90), (0, 262, 34, 360), (0, 760, 104, 210), (470, 970, 180, 90), (470, 20, 50, 46)];
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        var drawn = Likeness.Target("main-screen");
        game.Until(() => Differences(game.TakeScreenshot(720, 1280)).Max() < PictureTests.Limit, "the island");

        IEnumerable<float> Differences(Bitmap shown) =>
            from piece in pieces
            select Likeness.Compare(Crop(shown, piece), Crop(drawn, piece)).Difference;

        static Bitmap Crop(Bitmap picture, (int Left, int Top, int Width, int Height) piece) =>
            picture.Crop(piece.Left, piece.Top, piece.Width, piece.Height);
    }

    /// <summary>Two games with the same saves would overwrite each other's progress.</summary>
    [Fact]
    public void The_game_does_not_start_while_another_instance_uses_the_same_saves()
    {
        using var game = new PlayedGame("360x640", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        Assert.StartsWith("The game is open already", game.StartSecondGame());
        game.Kill();
        game.StartAgain();
        game.UntilLogged("loaded in");
    }

    /// <summary>If a cloud service copies the save folder, two open games would overwrite each other's progress.</summary>
    [Fact]
    public void The_game_ends_without_saving_after_a_later_start_on_another_computer_but_can_be_started_again()
    {
        using var game = new PlayedGame("360x640", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        string file = Path.Combine(game.SaveFolder, "latest-start");
        string[] start = File.ReadAllLines(file);
        long time = long.Parse(start[0], CultureInfo.InvariantCulture);
        const string otherComputer = "id of another computer";
        foreach (var (seconds, computer) in new[] { (-60, otherComputer), (60, start[1]) })
        {
            File.WriteAllLines(file, [Number(time + seconds), computer, "LAPTOP"]);
            Thread.Sleep(1500);
            if (seconds < 0) Assert.Equal(start, File.ReadAllLines(file)); // the game has replaced the earlier start by its own
        }
        game.TakeScreenshot(360, 640); // fails if the game has ended

        var saves = ReadSaves();
        File.WriteAllLines(file, [Number(time + 90), otherComputer, "LAPTOP"]);
        var (exitCode, message) = game.WaitForExit();
        Assert.Equal(5, exitCode);
        Assert.Contains("LAPTOP", message);
        Assert.Equal(saves, ReadSaves());

        game.StartAgain();
        game.UntilLogged("loaded in");
        game.Terminate();
        game.AssertExited();
        Assert.NotEqual(saves, ReadSaves());

        Dictionary<string, string> ReadSaves() => Directory.GetFiles(game.SaveFolder, "*.dat").ToDictionary(static save => save, File.ReadAllText);
    }

    /// <summary>GNOME ignores requests for the focus while its list of notifications is open.</summary>
    [Fact]
    public void A_second_start_brings_the_open_game_to_the_front_once_even_if_the_desktop_ignores_the_first_request()
    {
        using var game = new PlayedGame("360x640", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.TakeFocusAway(() =>
        {
            game.RunWithoutWindowManager(() => game.StartSecondGame());
            game.Until(() => game.IsActive, "itself in front");
        });
        game.RunWindowCommand("windowminimize");
        game.UntilLogged("paused");
        Thread.Sleep(1000);
        Assert.DoesNotContain(game.Log, static line => line.Contains("resumed"));
    }

    [Fact]
    public void Without_a_graphical_display_the_game_prints_an_error_and_exits()
    {
        var start = new ProcessStartInfo(Path.Combine(PlayedGame.Program, "Unitor")) { RedirectStandardError = true };
        start.Environment.Remove("DISPLAY");
        using var game = Process.Start(start)!;
        Assert.StartsWith("No window can be opened: there is no screen", game.StandardError.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(3, game.ExitCode);
    }

    static string Number(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Checks that a screenshot looks like the artist's picture of the loading screen, except for the progress bar and the hint below it.
    /// </summary>
    static void AssertLoading(Bitmap shown)
    {
        const int barTop = 1140, hintBottom = 1270;
        var drawn = Likeness.Target("loading-screen");
        Array.Copy(drawn.Pixels, barTop * 720 * 4, shown.Pixels, barTop * 720 * 4, (hintBottom - barTop) * 720 * 4);
        var (difference, at) = Likeness.Compare(shown, drawn);
        Assert.True(difference < PictureTests.Limit, $"The loading picture differs by {difference:0.0} at {at}.");
    }

    /// <summary>Returns how wide the empty bars at the left and at the top of the game's window are, in pixels.</summary>
    static (int Left, int Top) BarsOf(Bitmap picture)
    {
        int left = 0, top = 0;
        while (IsBar(left, picture.Height / 2)) left++;
        while (IsBar(picture.Width / 2, top)) top++;
        return (left, top);

        bool IsBar(int x, int y) => picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3) is [0x2A, 0x1D, 0x52];
    }
}
