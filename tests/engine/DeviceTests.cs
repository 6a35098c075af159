namespace Tests;

/// <summary>What the game keeps on the player's machine beside the saves.</summary>
public class DeviceTests : GameTest
{
    string Preferred => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void Preferences_outlive_a_killed_game()
    {
        Assert.False(Preferences.Has("fps"));
        Assert.Equal(60, Preferences.Get("fps", otherwise: 60));
        Preferences.Set("fps", 30);
        Preferences.Set("zero", 0);
        Preferences.Set("hero", "Zoë \"7\"");
        Restart(killed: true);
        var held = File.Open(Preferred, FileMode.Open, FileAccess.Read, FileShare.None); // by a virus scanner
        Soon(held.Dispose);
        Assert.Equal("Zoë \"7\"", Preferences.Get("hero", otherwise: "nobody"));
        Assert.Equal(("nobody", 7), (Preferences.Get("fps", otherwise: "nobody"), Preferences.Get("hero", otherwise: 7)));
        Assert.Equal(30, Preferences.Get("fps", otherwise: 60));
        Assert.True(Preferences.Has("zero"));
    }

    [Theory, InlineData("rubbish"), InlineData(""), InlineData("[30]")]
    public void Unreadable_preferences_start_anew_and_are_kept(string rubbish)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Preferred, rubbish);
        Assert.Equal(60, Preferences.Get("fps", otherwise: 60));
        Preferences.Set("fps", 30);
        Assert.Contains("30", File.ReadAllText(Preferred));
        Assert.Equal(rubbish, File.ReadAllText(Preferred + ".unreadable"));
    }

    [Fact]
    public void Without_a_place_to_write_the_game_goes_on()
    {
        File.WriteAllText(Folder, "a file where the folder should be");
        Preferences.Set("fps", 30);
        Assert.Equal(30, Preferences.Get("fps"));
        Run.Log.Open(StandardPaths.SaveDataDirectory);
        GameLog.Write("still here");
        Assert.Contains("still here", GameLog.LastLines[^1]);
        File.Delete(Folder);
    }

    [Fact]
    public void A_log_on_a_full_disk_does_not_end_the_game()
    {
        Run.Log.WriteTo(File.OpenWrite("/dev/full"));
        for (int i = 0; i < 1000; i++) GameLog.Write("still here");
        Run.ShutDown();
    }

    [Fact]
    public void A_machine_without_a_number_gets_one_that_stays_with_the_saves()
    {
        string system = Path.Combine(Directory.CreateDirectory(Folder).FullName, "machine-id");
        string own = Path.Combine(Folder, "own"), saves = Path.Combine(Folder, "saves");
        string drawn = Read(own, saves);
        Assert.NotEqual(drawn, Read(Path.Combine(Folder, "another"), Path.Combine(Folder, "others")));
        Directory.Delete(own, recursive: true); // a new system, or a cleaning tool
        Assert.Equal(drawn, Read(own, saves));
        Directory.Delete(saves, recursive: true); // or an older game, which kept it only there
        Assert.Equal(drawn, Read(own, saves));
        Assert.Equal(drawn, Read(Path.Combine(Folder, "second computer"), saves));
        using (File.Open(Path.Combine(saves, "device-id"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.NotEqual(drawn, Read(Path.Combine(Folder, "third computer"), saves)); // it cannot know better, and leaves the file alone
        Assert.Equal(drawn, Read(Path.Combine(Folder, "third computer"), saves));
        var held = File.Open(Path.Combine(saves, "device-id"), FileMode.Open, FileAccess.Read, FileShare.None); // only for a moment
        Soon(held.Dispose);
        Assert.Equal(drawn, Read(Path.Combine(Folder, "patient computer"), saves));
        File.Delete(Path.Combine(saves, "device-id")); // or the saves reach a computer before it does
        File.WriteAllText(Path.Combine(saves, "curr.dat"), "of the first computer");
        for (int start = 0; start < 2; start++) Assert.NotEqual(drawn, Read(Path.Combine(Folder, "fourth computer"), saves));
        Assert.Equal(drawn, Read(own, saves));
        Assert.Equal(drawn, Read(Path.Combine(Folder, "fourth computer"), saves));

        string unwritable = Path.Combine(own, "device-id");
        string named = Read(unwritable, unwritable);
        Assert.Equal(named, Read(unwritable, unwritable));
        File.WriteAllText(Path.Combine(Folder, "curr.dat"), "written under that name");
        Assert.Equal(named, Read(Path.Combine(Folder, "writable by now"), Folder));

        File.WriteAllText(system, "1234\n");
        string known = Read(own, saves);
        Assert.NotEqual(drawn, known);
        Assert.DoesNotContain("1234", known);

        string Read(string configuration, string data) => DeviceId.Read([system], configuration, data);
    }

    [Fact]
    public void The_desktop_leaves_the_screen_bright_while_the_game_can_be_seen()
    {
        using var desktop = new ToyDesktop();
        DesktopBus.Address = desktop.Address;
        var screen = new ScreenSleep();
        foreach (bool isSeen in new[] { false, true, false, true })
        {
            screen.Prevent(isSeen);
            Assert.True(SpinWait.SpinUntil(() => desktop.IsKeptAwake == isSeen, TimeSpan.FromSeconds(10)));
        }
    }

    [Fact]
    public void The_log_counts_a_fault_that_comes_again_and_keeps_the_file_before()
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, "game.log"), "the run before");
        GameLog.Write("early");
        Run.Log.Open(Folder);
        for (int i = 0; i < 60; i++) Run.Report(new InvalidOperationException($"at {i}"), null, "step");
        Run.Report(new ArgumentException("another"), null, "step");
        ExpectFault("at 0");
        ExpectFault("another");
        Run.Report(new InvalidOperationException("anew"), null, "step");
        Run.Report(new InvalidOperationException("and again"), null, "step");
        Run.ShutDown();
        ExpectFault("anew");

        var lines = File.ReadAllLines(Path.Combine(Folder, "game.log"));
        Assert.EndsWith("early", lines[0]);
        Assert.Equal(3, lines.Count(line => line.Contains(" error: ")));
        Assert.Contains("2 times", lines[^2]);
        Assert.EndsWith("left", lines[^1]);
        Assert.Equal("the run before", File.ReadAllText(Path.Combine(Folder, "game-before.log")));
    }
}
