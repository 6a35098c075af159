namespace Tests;

/// <summary>Whatever happens to the process, the disk or the player's files: the game starts, and with all that can be there.</summary>
public class SurvivalTests : WholeGameTest
{
    string PathOf(string file) => Path.Combine(Folder, file);

    static string ShownCoins => MainCurrencyDisplay.ActiveInstance!.CurrencyDisplay.GetInChildren<Label>()!.Text;

    static int Cars => Slots.Count(slot => slot.Content is IHasUnitLevel);

    void StartAgain(bool killed)
    {
        Restart(killed);
        Start();
    }

    [Theory, InlineData(true, 1.1), InlineData(false, 0)]
    public void Money_and_cars_outlive_the_process(bool killed, double seconds)
    {
        Start();
        Buy();
        Buy();
        Advance(seconds);
        StartAgain(killed);
        Assert.Equal((1000 - 200 - 220, "580", 2), (Coins, ShownCoins, Cars));
    }

    [Fact]
    public void A_merge_writes_what_it_changes_and_nothing_else()
    {
        Start();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Mode.SlotContentManager.AddUnit(1);
        Mode.SlotContentManager.AddUnit(1);
        Advance(3);
        foreach (string file in Directory.GetFiles(Folder, "*.dat")) File.Delete(file);
        Drag(Slots[0].Object, Slots[1].Object);
        var written = Directory.GetFiles(Folder, "*.dat").Select(Path.GetFileNameWithoutExtension).Order();
        Assert.Equal("mainecostate mainofflineearnings mainslotdata mainstatistics", string.Join(' ', written));
    }

    [Fact]
    public void Half_a_file_costs_nothing()
    {
        Start();
        Buy();
        Restart();
        byte[] wallet = File.ReadAllBytes(PathOf("curr.dat")), board = File.ReadAllBytes(PathOf("mainslotdata.dat"));
        File.WriteAllBytes(PathOf("curr.dat"), wallet[..(wallet.Length / 2)]);
        Start();
        Assert.Equal((800, 1), (Coins, Cars));
        Assert.Equal(wallet[..(wallet.Length / 2)], File.ReadAllBytes(PathOf("curr.bkp")));
        Assert.Equal(board, File.ReadAllBytes(PathOf("mainslotdata.dat")));
    }

    /// <summary>As a cloud lets them.</summary>
    [Fact]
    public void Two_computers_that_share_the_folder_keep_a_game_each()
    {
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
    public void Saves_that_an_older_version_locked_with_the_system_number_can_be_copied_to_another_computer()
    {
        Device.Id = "c1965cebceab0dc42df5146465eed1eb"; // for the number 1234
        Start();
        Buy();
        foreach (string system in new[] { "1234", "5678" })
        {
            Restart();
            File.WriteAllText(PathOf("machine-id"), system);
            Device.Id = DeviceId.Read([PathOf("machine-id")], PathOf("configuration of " + system), Folder);
            Start();
            Assert.Equal((800, 1), (Coins, Cars));
        }
    }

    [Fact]
    public void The_best_unit_is_known_also_without_the_file_that_says_so()
    {
        Start();
        Mode.SlotContentManager.AddUnit(5);
        Restart();
        File.Delete(PathOf("mainecostate.dat"));
        Start();
        Assert.Equal((5, 5), (Mode.Economy.CurrentLastUnitLevelDiscovered, Mode.Economy.LifetimeLastUnitLevelDiscovered));
    }

    /// <summary>One letter of one save is another. Every second time there is no second copy.</summary>
    [Fact]
    public void A_value_that_is_lost_leaves_the_damaged_file_and_a_line_in_the_log()
    {
        const int changes = 200;
        const string others = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
        var random = new Random(1);
        WriteRemoteValues("""{"free_unit_box_frequency": 100000}"""); // time goes on from start to start
        Start();
        Mode.SlotContentManager.AddUnit(3);
        (Mode.Economy.State.PlayerLevel, Mode.Economy.State.LastPlayerLevelRewardedFor, Mode.Economy.State.PlayerXP) = (2, 2, 7);
        foreach (var upgrade in Mode.Economy.GetDefinedShopUpgrades()) Mode.Economy.State.SetUpgradeLevel(upgrade.Type, 1);
        Buy();
        Advance(3);
        Restart();
        var files = ReadFiles();
        string[] saves = [.. Directory.GetFiles(Folder, "*.dat").Order()];
        var letters = saves.SelectMany(save => Enumerable.Range(0, files[save].Length).Select(at => (File: save, At: at))).ToArray();
        Start();
        string whole = Describe();
        int lost = 0;
        for (int i = 0; i < changes; i++)
        {
            Restart(killed: true);
            WriteFiles(files);
            if (i % 2 == 0) Directory.Delete(Directory.GetDirectories(Folder, "copies-*").Single(), recursive: true);
            var (damaged, at) = letters[random.Next(letters.Length)];
            var changed = File.ReadAllText(damaged).ToCharArray();
            changed[at] = others[random.Next(others.Length)];
            File.WriteAllText(damaged, new(changed));
            Start();
            if (Describe() == whole) continue;
            Assert.Equal(0, i % 2);
            lost++;
            Assert.Equal(new(changed), File.ReadAllText(Path.ChangeExtension(damaged, "bkp")));
            Assert.Contains(GameLog.LastLines, line => line.Contains(Path.GetFileName(damaged) + " is damaged"));
        }
        Assert.InRange(lost, 1, changes);

        string Describe() => string.Join(' ', Coins, JsonDataStorageUtils.Serialize(Mode.SaveData.Economy),
            JsonDataStorageUtils.Serialize(Mode.SaveData.Slots), SaveData.AppData.PlayerName);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_holds_nothing_up_and_is_made_up_for()
    {
        Start();
        Buy();
        StartAgain(killed: false);
        UnitorGame.EventAggregator!.Register<InGameNotification>(toast => Log.Add(toast.InfoText.ToString()));
        var stops = Directory.GetFiles(Folder, "*.dat").Select(file => File.CreateSymbolicLink(file + ".new", "/dev/full")).ToList();
        Buy();
        Advance(60);
        Assert.Single(GameLog.LastLines, line => line.Contains("curr.dat cannot be saved"));
        Assert.Equal("Your progress cannot be saved.", TakeLog());
        double coins = Coins;
        foreach (var stop in stops) stop.Delete();
        Advance(2);
        Assert.Equal("Saving works again", TakeLog());
        StartAgain(killed: true);
        Assert.Equal(coins, Coins);
    }

    /// <param name="fault">What the log says about it.</param>
    [Theory]
    [InlineData("""{"start_coins": 999999}""", "999,999", 1, "")]
    [InlineData("""{"start_coins": 1234567, "ui_scale": 0.5}""", "1,235K", 0.5f, "")]
    [InlineData("""{"start_coins": 5000, "ui_sc""", "1,000", 1, "remote-config.json")]
    [InlineData("""{"start_coins": "many", "ui_scale": "big", "unlock_lvls": "x", "economy_definition": PRICES}""", "1,000", 1, "rices")]
    [InlineData("""{"ui_scale": 0}""", "1,000", 1, "")]
    [InlineData("""{"ui_scale": -1}""", "1,000", 1, "")]
    public void Whatever_the_configuration_says_the_game_can_be_played(string text, string coins, float scale, string fault)
    {
        WriteRemoteValues(text.Replace("PRICES", $$"""{"BasePriceOverrides": [{{string.Join(", ", Enumerable.Repeat("1", 100))}}]}"""));
        Start();
        Assert.Equal((coins, scale), (ShownCoins, Mode.MainCanvas.Object.WorldScale.X));
        Assert.Equal(scale, SceneObject.FindFirst<CurrencyOverlay>()!.Object.WorldScale.X);
        Assert.Contains(GameLog.LastLines, line => line.Contains(fault));
        Buy();
        Assert.Equal(1, Cars);
    }
}
