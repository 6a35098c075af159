/*
 * Runs the whole game repeatedly on one data folder and checks what it still knows afterwards. A
 * typical test starts the game, buys or adds cars, ends it with Restart, changes files or the
 * device id, and calls Start again. A file that the next start is to load must be changed between
 * these two calls, because a running game writes its saves itself. Results are read from the
 * wallet, the coin label, the board and the log. Some numbers recur: 1000 coins at first, 800
 * after a car for 200, and 580 after a second one for 220.
 */
namespace Tests;

/// <summary>
/// Tests that the game starts with as much of the player's progress as possible after crashes and with damaged, missing or copied files.
/// </summary>
public class SurvivalTests : WholeGameTest
{
    string PathOf(string file) => Path.Combine(Folder, file);

    /// <summary>
    /// Reads the text on the screen instead of the wallet, so that a display that was not refreshed
    /// after loading fails the test.
    /// </summary>
    static string ShownCoins => MainCurrencyDisplay.ActiveInstance!.CurrencyDisplay.GetInChildren<Label>()!.Text;

    static int Cars => Slots.Count(slot => slot.Content is IHasUnitLevel);

    void StartAgain(bool killed)
    {
        Restart(killed);
        Start();
    }

    /// <summary>
    /// A killed game keeps only what it had already written, so this case gets 1.1 seconds for the
    /// regular save. An orderly close gets no time and must save by itself.
    /// </summary>
    [Theory, InlineData(true, 1.1), InlineData(false, 0)]
    public void Money_and_cars_are_kept_when_the_game_is_closed_or_killed(bool killed, double seconds)
    {
        Start();
        Buy();
        Buy();
        Advance(seconds);
        StartAgain(killed);
        Assert.Equal((1000 - 200 - 220, "580", 2), (Coins, ShownCoins, Cars));
    }

    [Fact]
    public void A_merge_saves_only_the_files_whose_content_it_changes()
    {
        Start();
        // Two cars of level 1 merge into one of level 2. Because that level already counts as
        // discovered, the merge is not a discovery as well.
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Mode.SlotContentManager.AddUnit(1);
        Mode.SlotContentManager.AddUnit(1);
        Advance(3);
        // After three seconds the saves caused by the preparation are done. With the files gone,
        // each one that exists after the drag was written because of the merge.
        foreach (string file in Directory.GetFiles(Folder, "*.dat")) File.Delete(file);
        Drag(Slots[0].Object, Slots[1].Object);
        var written = Directory.GetFiles(Folder, "*.dat").Select(Path.GetFileNameWithoutExtension).Order();
        Assert.Equal("mainecostate mainofflineearnings mainslotdata mainstatistics", string.Join(' ', written));
    }

    [Fact]
    public void A_save_file_that_was_cut_in_half_is_restored_without_any_loss()
    {
        Start();
        Buy();
        Restart();
        byte[] wallet = File.ReadAllBytes(PathOf("curr.dat")), board = File.ReadAllBytes(PathOf("mainslotdata.dat"));
        File.WriteAllBytes(PathOf("curr.dat"), wallet[..(wallet.Length / 2)]);
        Start();
        Assert.Equal((800, 1), (Coins, Cars));
        // The damaged half must be kept under another extension, and the intact board file must
        // not be touched by the repair.
        Assert.Equal(wallet[..(wallet.Length / 2)], File.ReadAllBytes(PathOf("curr.bkp")));
        Assert.Equal(board, File.ReadAllBytes(PathOf("mainslotdata.dat")));
    }

    /// <summary>A cloud service, for example, can share the folder between two computers.</summary>
    [Fact]
    public void Two_computers_that_share_the_data_folder_have_separate_saves()
    {
        // Each round checks the state first and then buys one car, so a computer's next visit
        // shows one car more. "two" still has 1000 coins in the second round although "one" has
        // already spent 200.
        foreach (var (computer, coins, cars) in new[] { ("one", 1000, 0), ("two", 1000, 0), ("one", 800, 1), ("two", 800, 1), ("one", 580, 2) })
        {
            Device.Id = computer;
            Start();
            Assert.Equal((coins, cars), (Coins, Cars));
            Buy();
            Restart();
        }
    }

    [Fact]
    public void Saves_of_an_older_version_can_be_copied_to_another_computer()
    {
        Device.Id = "c1965cebceab0dc42df5146465eed1eb"; // the id that older versions computed from the machine id 1234
        Start();
        Buy();
        foreach (string system in new[] { "1234", "5678" })
        {
            Restart();
            File.WriteAllText(PathOf("machine-id"), system);
            // The first pass has the machine id that belongs to the old device id, the second a
            // different one. Each system has its own configuration path, so the second cannot find
            // anything stored there for the first.
            Device.Id = DeviceId.Read([PathOf("machine-id")], PathOf("configuration of " + system), Folder);
            Start();
            Assert.Equal((800, 1), (Coins, Cars));
        }
    }

    [Fact]
    public void The_level_of_the_best_unit_is_taken_from_the_board_if_the_save_file_with_that_level_is_missing()
    {
        Start();
        Mode.SlotContentManager.AddUnit(5);
        Restart();
        File.Delete(PathOf("mainecostate.dat"));
        Start();
        Assert.Equal((5, 5), (Mode.Economy.CurrentLastUnitLevelDiscovered, Mode.Economy.LifetimeLastUnitLevelDiscovered));
    }

    /// <summary>
    /// Changes one character in one save file at a time. In half of the cases, the copies of the save files are missing, too.
    /// </summary>
    [Fact]
    public void A_damaged_save_file_is_restored_from_its_backup_or_else_logged_and_preserved()
    {
        const int changes = 200;
        const string others = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
        // The fixed seed makes a failing round repeatable.
        var random = new Random(1);
        WriteRemoteValues("""{"free_unit_box_frequency": 100000}"""); // this interval in seconds is so long that no free box changes the board
        Start();
        Mode.SlotContentManager.AddUnit(3);
        (Mode.Economy.State.PlayerLevel, Mode.Economy.State.LastPlayerLevelRewardedFor, Mode.Economy.State.PlayerXP) = (2, 2, 7);
        foreach (var upgrade in Mode.Economy.GetDefinedShopUpgrades()) Mode.Economy.State.SetUpgradeLevel(upgrade.Type, 1);
        Buy();
        Advance(3);
        Restart();
        var files = ReadFiles();
        string[] saves = [.. Directory.GetFiles(Folder, "*.dat").Order()];
        // Lists each character position of each save file, so a file of 300 characters is hit
        // about three times as often as one of 100.
        var letters = saves.SelectMany(save => Enumerable.Range(0, files[save].Length).Select(at => (File: save, At: at))).ToArray();
        Start();
        // The reference is taken after loading the intact files, like the states it is compared
        // with. Anything that loading itself changes is thus in both.
        string undamaged = Describe();
        int lost = 0;
        for (int i = 0; i < changes; i++)
        {
            Restart(killed: true);
            // Undoes the damage and the saves of the previous round. This has to follow the
            // restart, and it also brings back the folder with the copies that even rounds delete.
            WriteFiles(files);
            if (i % 2 == 0) Directory.Delete(Directory.GetDirectories(Folder, "copies-*").Single(), recursive: true);
            var (damaged, at) = letters[random.Next(letters.Length)];
            var changed = File.ReadAllText(damaged).ToCharArray();
            changed[at] = others[random.Next(others.Length)];
            File.WriteAllText(damaged, new(changed));
            Start();
            // The state is also equal if the random character happens to be the one that was there
            // before.
            if (Describe() == undamaged) continue;
            // Progress may be lost only in even rounds, in which the copies are missing.
            Assert.Equal(0, i % 2);
            lost++;
            Assert.Equal(new(changed), File.ReadAllText(Path.ChangeExtension(damaged, "bkp")));
            Assert.Contains(GameLog.LastLines, line => line.Contains(Path.GetFileName(damaged) + " is damaged"));
        }
        // Without at least one loss, the checks after "continue" would never have run.
        Assert.InRange(lost, 1, changes);

        string Describe() => string.Join(' ', Coins, JsonDataStorageUtils.Serialize(Mode.SaveData.Economy),
            JsonDataStorageUtils.Serialize(Mode.SaveData.Slots), SaveData.AppData.PlayerName);
    }

    [Fact]
    public void The_game_can_be_played_while_the_disk_is_full_and_saves_everything_when_the_disk_has_space_again()
    {
        Start();
        Buy();
        StartAgain(killed: false);
        UnitorGame.EventAggregator!.Register<InGameNotification>(toast => Log.Add(toast.InfoText.ToString()));
        // A save goes to a ".new" file first. Linux reports a full disk for each write to
        // /dev/full, so these links make the saves fail while the old files stay readable.
        var blockers = Directory.GetFiles(Folder, "*.dat").Select(file => Installed.Link(file + ".new", "/dev/full")).ToList();
        Buy();
        Advance(60);
        Assert.Single(GameLog.LastLines, line => line.Contains("curr.dat cannot be saved"));
        Assert.Equal("Your progress cannot be saved.", TakeLog());
        Advance(300);
        // The player is told once in the first minute and once more in the next five, not at each
        // failed attempt.
        Assert.Equal("Your progress cannot be saved.", TakeLog());
        double coins = Coins;
        foreach (var blocker in blockers) blocker.Delete();
        Advance(2);
        Assert.Equal("Saving works again", TakeLog());
        // A killed game cannot save on its way out, so the coins must come from the saves made in
        // the two seconds after the links were removed.
        StartAgain(killed: true);
        Assert.Equal(coins, Coins);
    }

    /// <param name="fault">A part of the warning that the log must contain. If this is empty, the log is not checked.</param>
    [Theory]
    [InlineData("""{"start_coins": 999999}""", "999,999", 1, "")]
    [InlineData("""{"start_coins": 1234567, "ui_scale": 0.5}""", "1,235K", 0.5f, "")]
    [InlineData("""{"start_coins": 5000, "ui_sc""", "1,000", 1, "remote-config.json")]
    [InlineData("""{"start_coins": "many", "ui_scale": "big", "unlock_lvls": "x", "economy_definition": PRICES}""", "1,000", 1, "rices")]
    [InlineData("""{"ui_scale": 0}""", "1,000", 1, "")]
    [InlineData("""{"ui_scale": -1}""", "1,000", 1, "")]
    public void Invalid_remote_values_are_replaced_with_default_values_and_the_player_can_still_buy_a_car(string text, string coins, float scale, string fault)
    {
        // Attribute arguments must be constants, so the list of 100 prices is inserted here in
        // place of a marker.
        WriteRemoteValues(text.Replace("PRICES", $$"""{"BasePriceOverrides": [{{string.Join(", ", Enumerable.Repeat("1", 100))}}]}"""));
        Start();
        // Valid values are kept even if unusual, such as the scale 0.5. Text that is cut off is
        // rejected as a whole: its complete entry of 5000 coins is not used either.
        Assert.Equal((coins, scale), (ShownCoins, Mode.MainCanvas.Object.WorldScale.X));
        Assert.Equal(scale, SceneObject.FindFirst<CurrencyOverlay>()!.Object.WorldScale.X);
        Assert.Contains(GameLog.LastLines, line => line.Contains(fault));
        Buy();
        Assert.Equal(1, Cars);
    }
}
