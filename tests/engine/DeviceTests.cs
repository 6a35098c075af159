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
        Run.Log.WriteTo(File.OpenWrite("/dev/full"));
        for (int i = 0; i < 1000; i++) GameLog.Write("still here");
        Run.ShutDown();
    }

    [Fact]
    public void The_device_id_of_a_computer_without_a_machine_id_is_stored_with_the_saves()
    {
        string system = Path.Combine(Directory.CreateDirectory(Folder).FullName, "machine-id");
        string own = Path.Combine(Folder, "own"), saves = Path.Combine(Folder, "saves");
        string id = Read(own, saves);
        Assert.NotEqual(id, Read(Path.Combine(Folder, "another"), Path.Combine(Folder, "others")));
        Directory.Delete(own, recursive: true); // imitates a new installation of the operating system, which deletes the configuration folder
        Assert.Equal(id, Read(own, saves));
        Directory.Delete(saves, recursive: true); // now only the configuration folder contains the device id, as with older versions of the game
        Assert.Equal(id, Read(own, saves));
        Assert.Equal(id, Read(Path.Combine(Folder, "second computer"), saves));
        using (File.Open(Path.Combine(saves, "device-id"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.NotEqual(id, Read(Path.Combine(Folder, "third computer"), saves)); // another id is used while the file with the id is locked
        Assert.Equal(id, Read(Path.Combine(Folder, "third computer"), saves));
        var held = File.Open(Path.Combine(saves, "device-id"), FileMode.Open, FileAccess.Read, FileShare.None); // locks the file for a moment
        Soon(held.Dispose);
        Assert.Equal(id, Read(Path.Combine(Folder, "patient computer"), saves));
        File.Delete(Path.Combine(saves, "device-id")); // as if the saves had already been copied to another computer, but not yet the file with the id
        File.WriteAllText(Path.Combine(saves, "curr.dat"), "of the first computer");
        for (int start = 0; start < 2; start++) Assert.NotEqual(id, Read(Path.Combine(Folder, "fourth computer"), saves));
        Assert.Equal(id, Read(own, saves));
        Assert.Equal(id, Read(Path.Combine(Folder, "fourth computer"), saves));

        string unwritable = Path.Combine(own, "device-id");
        string idFromName = Read(unwritable, unwritable);
        Assert.Equal(idFromName, Read(unwritable, unwritable));
        File.WriteAllText(Path.Combine(Folder, "curr.dat"), "written under that name");
        Assert.Equal(idFromName, Read(Path.Combine(Folder, "writable by now"), Folder));
        // with this backup folder, the game knows that the saves were not copied from another computer
        Directory.CreateDirectory(Path.Combine(Folder, DeviceId.GetBackupFolder(idFromName)));
        Assert.Equal(idFromName, Read(Path.Combine(Folder, "writable by now"), Folder));
        Assert.True(File.Exists(Path.Combine(Folder, "device-id")));

        File.WriteAllText(system, "1234\n");
        Assert.Equal(id, Read(own, saves));

        string Read(string configuration, string data) => DeviceId.Read([system], configuration, data);
    }

    /// <summary>Returns the game's device id on a Linux computer with the machine id <paramref name="system"/>.</summary>
    string ReadId(string system, string configuration, string saves = "saves")
    {
        string systemFile = Path.Combine(Directory.CreateDirectory(Folder).FullName, "machine-id");
        File.WriteAllText(systemFile, system + "\n");
        return DeviceId.Read([systemFile], Path.Combine(Folder, configuration), Path.Combine(Folder, saves));
    }

    /// <summary>Creates the save file and the backup folder of a game with this device id, but not its file "device-id".</summary>
    void Play(string id, string saves = "saves")
    {
        Directory.CreateDirectory(Path.Combine(Folder, saves, DeviceId.GetBackupFolder(id)));
        File.WriteAllText(Path.Combine(Folder, saves, "curr.dat"), id);
    }

    /// <summary>The device ids that older versions of the game calculated from the Linux machine ids 1234 and 5678.</summary>
    const string Old1234 = "c1965cebceab0dc42df5146465eed1eb", Old5678 = "b22d7dab8ef6f23da4f3e0b645738a70";

    /// <param name="number">The initial content of the file "device-id"; null if there is no such file. The device id must be the same in
    /// all cases.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("\0\0\0\0")]
    [InlineData("fedcba9876543210fedcba9876543210")]
    public void A_device_id_derived_from_a_machine_id_is_kept_when_the_saves_are_copied_to_another_computer(string? number)
    {
        Play(Old1234);
        string file = Path.Combine(Folder, "saves", "device-id");
        if (number != null) File.WriteAllText(file, number);
        Assert.Equal(Old1234, ReadId("1234", "first"));
        Assert.DoesNotContain("1234", File.ReadAllText(file));
        Assert.Equal(Old1234, ReadId("5678", "second"));
        File.Delete(file);
        Assert.Equal(Old1234, ReadId("5678", "second"));
    }

    [Theory, InlineData("first", "second"), InlineData("shared", "shared")]
    public void Two_Linux_computers_that_share_a_folder_for_their_saves_keep_their_own_device_ids(string firstConfiguration, string secondConfiguration)
    {
        Play(Old5678);
        Play(Old1234);
        for (int start = 0; start < 3; start++)
        {
            Assert.Equal(Old1234, ReadId("1234", firstConfiguration));
            Assert.Equal(Old5678, ReadId("5678", secondConfiguration));
        }
    }

    /// <param name="isUpdated">Whether the second computer already has a stored device id of its own when the saves are copied to
    /// it.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void Copied_saves_keep_their_device_id_even_if_they_replace_the_saves_of_another_computer(bool isUpdated)
    {
        Play(Old1234, "saves");
        Play(Old5678, "other saves");
        ReadId("1234", "first");
        if (isUpdated) Assert.Equal(Old5678, ReadId("5678", "second", "other saves"));
        Play(Old1234, "other saves");
        string copy = Path.Combine(Folder, "other saves", "device-id");
        File.Copy(Path.Combine(Folder, "saves", "device-id"), copy, overwrite: true);
        for (int start = 0; start < 2; start++) Assert.Equal(Old1234, ReadId("5678", "second", "other saves"));
        File.Delete(copy);
        for (int start = 0; start < 2; start++) Assert.Equal(Old1234, ReadId("5678", "second", "other saves"));
    }

    [Fact]
    public void A_new_game_in_a_folder_with_unreadable_saves_does_not_change_the_device_id_of_the_old_game()
    {
        string first = ReadId("1234", "first");
        Play(first);
        File.Delete(Path.Combine(Folder, "saves", "device-id"));
        Assert.Equal(Old5678, ReadId("5678", "second"));
        Play(Old5678);
        Assert.Equal(Old5678, ReadId("5678", "second"));
        Assert.Equal(Old5678, ReadId("9999", "third"));
        Assert.Equal(first, ReadId("1234", "first"));
        Assert.Equal(Old5678, ReadId("5678", "second"));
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
