using System.Diagnostics;
using System.Globalization;
using Newtonsoft.Json;

namespace Tests;

/// <summary>
/// Tests what is left in the save files after the game was killed or a file was damaged. Some of the tests start a real process of the game
/// and kill it at a random moment.
/// </summary>
public class KilledGameTests : SteadyPlayerTest
{
    static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "4", CultureInfo.InvariantCulture);

    static readonly string[] Names = ["first", "second", "third", "fourth"];

    sealed class Count : AJsonSaveObjectDirty
    {
        [JsonProperty] public long Frames;

        /// <summary>Makes the save file larger, so that writing it takes longer.</summary>
        [JsonProperty] public string Load = "";

        public override void WriteDefaults() => (Frames, Load) = (0, new('x', 5000));
    }

    static JsonDataStorageDirty<Count>[] OpenCounts() =>
        [.. Names.Select(name => new JsonDataStorageDirty<Count>(name, "count", autoLoad: true))];

    /// <summary>
    /// Whether this process may continue. The process ends itself after a minute, because the test that should kill it may have stopped.
    /// </summary>
    static bool HasTimeLeft => DateTime.Now - Process.GetCurrentProcess().StartTime < TimeSpan.FromMinutes(1);

    string Notes => Path.Combine(Folder, "notes.txt");

    [Fact(Explicit = true)]
    public void Not_a_test_but_a_process_that_saves_four_files_in_every_frame_until_a_test_kills_it()
    {
        var counts = OpenCounts();
        while (HasTimeLeft)
        {
            foreach (var count in counts)
            {
                count.SaveObject.Frames++;
                count.SetDirty(DirtyFlag.OnEndOfFrame);
            }
            Frame();
        }
    }

    [Fact]
    public void After_the_game_process_is_killed_four_save_files_that_change_in_every_frame_are_all_from_the_same_frame()
    {
        var random = new Random(1);
        long last = 0;
        for (int i = 0; i < Kills; i++)
        {
            RunAndKill(nameof(Not_a_test_but_a_process_that_saves_four_files_in_every_frame_until_a_test_kills_it), Path.Combine(Folder, "fourth.dat"), random);
            long[] frames = [.. OpenCounts().Select(count => count.SaveObject.Frames)];
            Assert.Equal(frames[0], Assert.Single(frames.Distinct()));
            Assert.True(frames[0] > last, "It began anew.");
            last = frames[0];
        }
    }

    /// <summary>Reports at the end of each frame what the save files should contain.</summary>
    sealed class FrameRecorder(Action<string> note) : Component
    {
        protected internal override void OnLateFrame()
        {
            var (wallet, save) = (Currency.Instance!, GameModeSaveData.Main);
            note(Describe(wallet.GetCurrency, save.Economy, save.Slots, save.Statistics));
        }
    }

    /// <summary>Returns the saved state as text. Empty slots are left out, because they are only created when they are needed.</summary>
    static string Describe(Func<CurrencyID, double> wallet, EconomyStateSO economy, SlotsSO board, StatisticsSO statistics)
    {
        var items = board.Slots.Index().Where(slot => slot.Item.Content != null).ToDictionary();
        object[] saves = [economy, items, board.NumQueuedUnitBoxes, board.NumEnqueuedGoldCrates, statistics];
        return $"{wallet(CurrencyID.Coins)} {wallet(CurrencyID.Diamonds)} {string.Join(' ', saves.Select(save => JsonDataStorageUtils.Serialize(save)))}";
    }

    [Fact(Explicit = true)]
    public void Not_a_test_but_a_process_that_buys_and_merges_cars_in_every_frame_until_a_test_kills_it()
    {
        Start();
        BuyAndMerge();
        Advance(2);
        Scenes.Active.Add(new SceneObject("recorder") { new FrameRecorder(frame => File.AppendAllLines(Notes, [frame])) });
        Frame(); // lets FrameRecorder write down the current state, because the game may be killed before it saves again
        while (HasTimeLeft) BuyAndMerge();

        void BuyAndMerge()
        {
            Currency.Instance!.AddCurrency(new(CurrencyID.Coins, Mode.Economy.GetUnitShopPrice(1).Value + 1), save: true);
            Mode.UnitStore.PurchaseUnit(1, BoxQuality.None, default, raisesPrice: false, out _);
            Mode.SlotInteractionManager.TryProcessTapToMerge();
            Frame(seconds: 1 / 60f);
        }
    }

    [Fact]
    public void After_the_game_process_is_killed_the_save_files_contain_only_complete_purchases_and_merges()
    {
        var random = new Random(1);
        for (int i = 0; i < Kills; i++)
        {
            RunAndKill(nameof(Not_a_test_but_a_process_that_buys_and_merges_cars_in_every_frame_until_a_test_kills_it), Notes, random);
            Assert.Contains(ReadSaves(), File.ReadAllLines(Notes));
            File.Delete(Notes);
        }
    }

    static string ReadSaves()
    {
        var wallet = Read<CurrencySO>("curr", "gold").Items.ToDictionary(item => CurrencyUtils.SaveIDToID(item.ID), item => item.Value);
        return Describe(id => wallet[id], Read<EconomyStateSO>("mainecostate", "maineconomics"),
            Read<SlotsSO>("mainslotdata", "mainboard"), Read<StatisticsSO>("mainstatistics", "mainscorebooks"));
    }

    static T Read<T>(string name, string keyWord) where T : ASaveObject, new() =>
        new JsonDataStorage<T>(name, keyWord, autoLoad: true).SaveObject;

    /// <param name="hundreds">The expected change of the player's coins, in hundreds.</param>
    /// <param name="goods">The expected number of new boxes, including boxes that still wait for a slot. Free boxes do not count.</param>
    [Theory]
    [InlineData("several cars for one", 3, -2, 4)]
    [InlineData("golden boxes", 3, 0, 4)]
    [InlineData("five times the earnings", 20, 531, 0)]
    public void A_purchase_with_diamonds_is_neither_lost_nor_doubled_if_the_game_is_killed_afterwards(string offer, double diamonds, int hundreds, int goods)
    {
        WriteRemoteValues("""{"big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Start();
        Mode.UnitBoxManager.Suspend();
        if (offer == "several cars for one") Buy();
        else if (offer == "golden boxes") Mode.BoostBoxBonusManager!.ShowBonusWindow(BonusType.GoldenBox, static _ => { });
        else
        {
            Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[0]);
            Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 3, IsEarning = true }, Slots[1]);
            Advance(0.5);
            MinimiseFor(TimeSpan.FromMinutes(10));
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]);
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        }
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened });
        Advance(1);
        var before = GetPossessions();
        Tap(SceneObject.FindFirst<PurchaseWithDiamondsButton>()!);
        Restart(killed: true);
        Start();
        Advance(1);
        Assert.Equal((before.Diamonds - diamonds, before.Hundreds + hundreds, before.Goods + goods), GetPossessions());
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);

        static (double Diamonds, int Hundreds, int Goods) GetPossessions()
        {
            var board = Mode.SaveData.Slots;
            int boxes = board.Slots.Count(static slot => slot.Content is UnitBoxSO { BoxQuality: > BoxQuality.Free });
            int goods = boxes + board.NumQueuedUnitBoxes + board.NumEnqueuedGoldCrates;
            return (Diamonds, (int)(Coins / 100), goods);
        }
    }

    /// <summary>The ways in which a disk error or a curious player may damage a save file. Null stands for a deleted file.</summary>
    static readonly Func<byte[], byte[]?>[] Damages =
    [
        file => null,
        file => [],
        file => file[..(file.Length / 2)],
        file => file[..^1],
        file => file[1..],
        file => [.. file, .. file],
        file => new byte[file.Length],
        file => [.. file[..(file.Length / 2)], .. new byte[file.Length / 2]],
        file => [.. file[..(file.Length / 3)], (byte)(file[file.Length / 3] ^ 1), .. file[(file.Length / 3 + 1)..]],
        file => [.. file.Select((letter, at) => (byte)(letter * 31 + at * 17))],
    ];

    /// <summary>
    /// Each round kills the game and damages one save file. With a high value of the environment variable KILLS, there are enough rounds to
    /// damage each file in each way.
    /// </summary>
    [Fact]
    public void Killing_the_game_loses_only_the_last_second_and_damaging_a_file_loses_only_its_own_content()
    {
        var random = new Random(1);
        var frames = new List<(double Time, string Saves)>();
        Start();
        for (int i = 0; i < 10 * Kills; i++)
        {
            frames.Clear();
            Scenes.KeepAcrossScenes(new SceneObject("recorder") { new FrameRecorder(saves => frames.Add((Run.Clock.UnscaledNow, saves))) });
            if (random.Next(4) == 0) ChangeWorld();
            Play(MoveOrPress, seconds: 2 + random.Next(60));
            Frame(random.Next(10));
            double end = Run.Clock.UnscaledNow;
            Restart(killed: true);
            string saved = ReadSaves();
            Assert.Contains(frames, frame => frame.Saves == saved && frame.Time > end - 1.3);

            double coins = Read<CurrencySO>("curr", "gold").Items.Single(item => item.ID == CurrencyUtils.IDToSaveID(CurrencyID.Coins)).Value;
            var units = Units(Read<SlotsSO>("mainslotdata", "mainboard")).ToList();
            string[] files = [.. Directory.GetFiles(Folder, "*.dat").Order()];
            string damaged = files[(i + i / Damages.Length) % files.Length];
            byte[] content = File.ReadAllBytes(damaged); // can be empty, because an earlier pass of this loop may have damaged the same file
            byte[]? left = content is [] ? null : Damages[i % Damages.Length](content);
            if (left == null) File.Delete(damaged);
            else File.WriteAllBytes(damaged, left);
            Start();
            string name = Path.GetFileNameWithoutExtension(damaged);
            if (name != "curr") Assert.True(Coins >= coins, $"{name}: {coins} coins, then {Coins}");
            if (name is not ("mainslotdata" or "mainecostate")) Assert.Empty(units.Except(Units(GameModeSaveData.Main.Slots)));
            AssertConsistent();
        }

        static IEnumerable<(int Slot, int Level)> Units(SlotsSO board) =>
            board.Slots.Index().Where(slot => slot.Item.Content is UnitSO).Select(slot => (slot.Index, ((UnitSO)slot.Item.Content!).Level));
    }

    /// <summary>
    /// Runs a test of this class in another process with the same saves, and kills it soon after it has written to the given file.
    /// </summary>
    void RunAndKill(string test, string file, Random random)
    {
        var before = File.GetLastWriteTimeUtc(file);
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", $"{typeof(KilledGameTests)}.{test}"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment["SAVE_FOLDER"] = Folder;
        using var game = Process.Start(start)!;
        // a new file is still empty for a moment
        while ((File.GetLastWriteTimeUtc(file) == before || new FileInfo(file).Length == 0) && !game.HasExited) Thread.Sleep(1);
        Thread.Sleep(random.Next(100));
        Assert.False(game.HasExited, "It ended by itself.");
        game.Kill();
        game.WaitForExit();
        Restart(killed: true);
    }
}
