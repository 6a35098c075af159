using System.Diagnostics;

namespace Tests;

/// <summary>Tests the preferences, the log, the device id and the blocking of the screen saver.</summary>
public class DeviceTests : GameTest
{
    string PreferencesFile => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void Preferences_are_still_there_after_the_game_was_killed()
    {
        Assert.False(Preferences.Has("fps"));
        Assert.Equal(60, Preferences.Get("fps", otherwise: 60));
        Preferences.Set("fps", 30);
        Preferences.Set("zero", 0);
        Preferences.Set("hero", "Zoë \"7\"");
        Restart(killed: true);
        var held = File.Open(PreferencesFile, FileMode.Open, FileAccess.Read, FileShare.None); // locks the file, as a virus scanner can do
        Soon(held.Dispose);
        Assert.Equal("Zoë \"7\"", Preferences.Get("hero", otherwise: "nobody"));
        Assert.Equal(("nobody", 7), (Preferences.Get("fps", otherwise: "nobody"), Preferences.Get("hero", otherwise: 7)));
        Assert.Equal(30, Preferences.Get("fps", otherwise: 60));
        Assert.True(Preferences.Has("zero"));
    }

    [Theory, InlineData("rubbish"), InlineData(""), InlineData("[30]")]
    public void Unreadable_preferences_are_replaced_by_new_ones_and_kept_as_a_copy(string rubbish)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(PreferencesFile, rubbish);
        Assert.Equal(60, Preferences.Get("fps", otherwise: 60));
        Preferences.Set("fps", 30);
        Assert.Contains("30", File.ReadAllText(PreferencesFile));
        Assert.Equal(rubbish, File.ReadAllText(PreferencesFile + ".unreadable"));
    }

    [Fact]
    public void Preferences_and_the_log_still_work_in_memory_if_the_data_folder_cannot_be_created()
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
    public void The_game_continues_if_the_log_cannot_be_written_because_the_disk_is_full()
    {
        Installed.Require("/dev/full");
        Run.Log.WriteTo(File.OpenWrite("/dev/full"));
        for (int i = 0; i < 1000; i++) GameLog.Write("still here");
        Run.ShutDown();
    }

    [Theory]
    [InlineData("/dev/full", FileAccess.Write)]
    [InlineData("/dev/null", FileAccess.Read)]
    public void The_game_continues_after_an_error_if_the_terminal_that_has_started_it_is_closed(string closedTerminal, FileAccess access)
    {
        Installed.Require(closedTerminal);
        Run.Log.WriteTo(Stream.Null); // errors only appear on the terminal if there is also a log file
        var terminal = Console.Error;
        using var handle = File.OpenHandle(closedTerminal, FileMode.Open, access, FileShare.ReadWrite);
        Console.SetError(new StreamWriter(new FileStream(handle, FileAccess.Write, bufferSize: 0)) { AutoFlush = true });
        try
        {
            GameLog.Error("something is wrong");
        }
        finally
        {
            Console.SetError(terminal);
        }
        ExpectFault("something is wrong");
    }

    /// <summary>The device ids that the game uses for new saves on Linux computers with the machine ids 1234 and 5678.</summary>
    const string Id1234 = "c1965cebceab0dc42df5146465eed1eb", Id5678 = "b22d7dab8ef6f23da4f3e0b645738a70";

    /// <summary>A line that an older version has written to the file "device-id", and the device id that it stands for.</summary>
    const string OldLine = "fedcba9876543210fedcba9876543210", OldId = "c466942c5b6c1a6b1bdd3c1b98222fc0";

    string FileOf(string folder) => Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, folder)).FullName, "device-id");

    /// <summary>Returns the game's device id on a Linux computer.</summary>
    /// <param name="system">The machine id of the computer. Its configuration folder has the same name.</param>
    string ReadId(string system, string saves = "saves")
    {
        string systemFile = Path.Combine(Directory.CreateDirectory(Folder).FullName, "machine-id");
        File.WriteAllText(systemFile, system + "\n");
        return DeviceId.Read([systemFile], Path.Combine(Folder, system), Path.Combine(Folder, saves));
    }

    /// <summary>Writes two or more save files, which begin with the device id like encrypted ones, and their backups.</summary>
    /// <param name="isKilled">Whether the game is killed before it has updated the backups.</param>
    /// <param name="events">The number of events that the player has seen. Each adds a save file.</param>
    void Play(string id, string saves = "saves", bool isKilled = false, int events = 0)
    {
        string folder = Path.Combine(Folder, saves), backups = Directory.CreateDirectory(Path.Combine(folder, DeviceId.GetBackupFolder(id))).FullName;
        foreach (string name in Enumerable.Range(1, events).Select(static number => $"event{number}.dat").Concat(["curr.dat", "main.dat"]))
        {
            File.WriteAllText(Path.Combine(backups, name), id + " before");
            File.WriteAllText(Path.Combine(folder, name), id + (isKilled ? " now" : " before"));
        }
    }

    /// <param name="damage">The text that replaces the file "device-id"; null if the file is deleted.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("\0\0\0\0")]
    [InlineData("fedcba98765")]
    [InlineData("fedcba9876543210fedcba987654321O\nid c1965cebceab0dc42df5146465eed1eb")]
    public void A_damaged_or_lost_file_with_the_device_id_does_not_change_the_device_id(string? damage)
    {
        File.WriteAllText(FileOf("saves"), OldLine);
        Assert.Equal(OldId, ReadId("1234"));
        foreach (bool isKilled in new[] { false, true })
        {
            Play(OldId, isKilled: isKilled);
            foreach (string folder in new[] { "saves", "1234", "saves" })
            {
                Damage(folder);
                Assert.Equal(OldId, ReadId("1234"));
            }
        }

        Play(Id1234, "new game");
        Damage("new game");
        Damage("1234");
        Assert.Equal(Id1234, ReadId("1234", "new game"));

        void Damage(string folder)
        {
            if (damage == null) File.Delete(FileOf(folder));
            else File.WriteAllText(FileOf(folder), damage);
        }
    }

    /// <param name="isMerged">Whether the copy is merged into the second computer's save folder, instead of replacing it.</param>
    /// <param name="isKilled">Whether the game is killed before each copy, so that the saves are newer than their backups.</param>
    [Theory, InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void Saves_keep_their_device_id_when_they_are_copied_to_another_computer_and_back(bool isMerged, bool isKilled)
    {
        Play(Id5678, "other saves");
        Assert.Equal(Id5678, ReadId("5678", "other saves"));
        Play(Id1234, isKilled: isKilled);
        Assert.Equal(Id1234, ReadId("1234"));

        Copy("saves", "other saves");
        Assert.Equal(Id1234, ReadId("5678", "other saves"));
        File.Delete(FileOf("other saves"));
        Assert.Equal(Id1234, ReadId("5678", "other saves"));
        Play(Id1234, "other saves", isKilled);
        Copy("other saves", "saves");
        Assert.Equal(Id1234, ReadId("1234"));

        Play(Id5678, "other saves", isKilled);
        Copy("other saves", "saves");
        Assert.Equal(Id5678, ReadId("1234"));
        foreach (string folder in new[] { "saves", "other saves", "1234", "5678" })
            Assert.Equal(["id " + Id1234, "id " + Id5678], File.ReadAllLines(FileOf(folder)).Order().Reverse());

        void Copy(string from, string to)
        {
            if (!isMerged) Directory.Delete(Path.Combine(Folder, to), recursive: true);
            Merge(from, to);
        }
    }

    /// <summary>Copies all files of a folder into another one, where they replace files with the same names.</summary>
    void Merge(string from, string to)
    {
        foreach (string file in Directory.GetFiles(Path.Combine(Folder, from), "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(Folder, to, Path.GetRelativePath(Path.Combine(Folder, from), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    /// <param name="missing">The folders that the player does not copy.</param>
    /// <param name="damaged">The files that a power cut empties after the copy.</param>
    [Theory]
    [InlineData("none", "none")]
    [InlineData("copies-*", "none")]
    [InlineData("none", "device-id")]
    [InlineData("none", "event*.dat")]
    public void A_young_game_that_is_copied_into_the_folder_of_a_long_one_keeps_its_device_id(string missing, string damaged)
    {
        Play(Id5678, events: 20);
        Assert.Equal(Id5678, ReadId("5678"));
        Play(Id1234, "copy", events: 4);
        Assert.Equal(Id1234, ReadId("1234", "copy"));
        foreach (string folder in Directory.GetDirectories(Path.Combine(Folder, "copy"), missing)) Directory.Delete(folder, recursive: true);
        Merge("copy", "saves");
        Assert.Equal(Id1234, ReadId("5678"));

        Play(Id1234, events: 4);
        foreach (string file in Directory.GetFiles(Path.Combine(Folder, "saves"), damaged)) File.WriteAllText(file, "\0\0\0\0");
        Assert.Equal(Id1234, ReadId("5678"));
    }

    /// <param name="isBrought">Whether the cloud service brings the file "device-id" in the end.</param>
    /// <param name="events">The number of events in the long game. The new game replaces up to half of its saves.</param>
    /// <param name="newEvents">The number of events in the new game.</param>
    [Theory]
    [InlineData(true, 20, 4)]
    [InlineData(true, 10, 4)]
    [InlineData(true, 2, 0)]
    [InlineData(false, 20, 4)]
    public void A_long_game_continues_if_a_cloud_service_brings_its_device_id_after_another_computer_has_begun_a_new_game(
        bool isBrought, int events, int newEvents)
    {
        Play(Id1234, events: events);
        Assert.Equal(Id1234, ReadId("1234"));
        string file = FileOf("saves"), text = File.ReadAllText(file);
        File.Delete(file);
        Assert.Equal(Id5678, ReadId("5678"));
        Assert.False(File.Exists(file), "The cloud service would find two versions of this file.");

        Play(Id5678, events: newEvents);
        if (isBrought) File.WriteAllText(file, text);
        string id = isBrought ? Id1234 : Id5678;
        Assert.Equal(id, ReadId("5678"));
        Assert.StartsWith("id " + id, File.ReadAllText(file));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void Two_saves_that_were_copied_without_their_backups_keep_their_device_id_next_to_remaining_saves_of_another_game(int remaining)
    {
        Play(Id5678, events: remaining);
        string saves = Path.Combine(Folder, "saves");
        Assert.Equal(Id5678, ReadId("5678"));

        foreach (string name in new[] { "curr.dat", "main.dat" }) File.WriteAllText(Path.Combine(saves, name), Id1234);
        File.WriteAllText(FileOf("saves"), "id " + Id1234);
        Assert.Equal(Id1234, ReadId("5678"));
        File.Delete(FileOf("saves"));
        Assert.Equal(Id1234, ReadId("5678"));
    }

    [Fact]
    public void Two_computers_that_share_a_folder_for_their_saves_continue_the_game_that_was_saved_last()
    {
        foreach (string system in new[] { "1234", "5678" }) ReadId(system);
        foreach (string id in new[] { Id1234, Id5678, Id1234 })
        {
            Play(id);
            Assert.Equal((id, id), (ReadId("1234"), ReadId("5678")));
        }
    }

    [Fact]
    public void A_locked_file_with_the_device_id_is_read_as_soon_as_possible_and_never_replaced()
    {
        File.WriteAllText(FileOf("saves"), OldLine);
        Play(OldId);
        using (File.Open(FileOf("saves"), FileMode.Open, FileAccess.Read, FileShare.None)) Assert.Equal(Id1234, ReadId("1234"));
        Assert.Equal(OldLine, File.ReadAllText(FileOf("saves")));
        var held = File.Open(FileOf("saves"), FileMode.Open, FileAccess.Read, FileShare.None);
        Soon(held.Dispose);
        Assert.Equal(OldId, ReadId("1234"));
    }

    [Fact]
    public void Locked_saves_do_not_delay_the_search_for_the_device_id()
    {
        Play(Id1234);
        Assert.Equal(Id1234, ReadId("1234"));
        string[] files = Directory.GetFiles(Path.Combine(Folder, "saves"), "*.dat", SearchOption.AllDirectories);
        FileStream[] locked = [.. files.Select(static file => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))];
        var time = Stopwatch.StartNew();
        Assert.Equal(Id1234, ReadId("1234"));
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 1.9); // a single locked file would take two seconds
        foreach (var file in locked) file.Dispose();
    }

    [Fact]
    public void The_device_id_of_a_computer_without_a_machine_id_stays_the_same_even_if_no_file_can_be_written()
    {
        string file = Path.Combine(Directory.CreateDirectory(Folder).FullName, "file");
        File.WriteAllText(file, "a file where the folders should be");
        string id = DeviceId.Read([], file, file);
        Assert.Equal(id, DeviceId.Read([], file, file));
        Assert.Equal(id, DeviceId.Read([], Path.Combine(Folder, "configuration"), Folder));
        Assert.NotEqual(id, ReadId("1234"));
    }

    [Fact]
    public void The_screen_saver_is_blocked_only_while_the_game_is_visible()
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
    public void The_log_counts_repeated_errors_and_keeps_the_log_of_the_previous_run()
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
