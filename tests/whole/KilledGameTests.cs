/*
 * Kills real processes in the middle of their writing and checks that the files they leave belong
 * to one frame. KillWhile starts one of the two explicit tests in a process of its own over the
 * same folder, waits for its first write and kills it after a random delay. The test that called
 * it then reads the saves: four counters must be equal, or the wallet, economy, board and
 * statistics together must match a line that Witness noted. Describe builds both the noted and the
 * saved text, so equal states give equal strings.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;
using Framework.Persistence.Json;
using Framework.Persistence.Saving;
using Framework.Persistence.Storages;
using Game.Board.Items;
using Game.Model.Economics;
using Game.Model.Saves;
using Game.Model.Wallet;
using Newtonsoft.Json;

namespace Tests;

/// <summary>Real processes that are killed at any moment: their files tell of one and the same frame.</summary>
public class KilledGameTests : WholeGameTest
{
    /// <summary>
    /// KILLS sets the number of rounds. Text that is no whole number throws while the class is
    /// initialised, so its tests fail.
    /// </summary>
    static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "4", CultureInfo.InvariantCulture);

    /// <summary>
    /// The last name is also the file that the killing test watches, as "fourth.dat", so the two
    /// have to change together.
    /// </summary>
    static readonly string[] Names = ["first", "second", "third", "fourth"];

    sealed class Count : AJsonSaveObjectDirty
    {
        [JsonProperty] public long Frames;

        /// <summary>Makes the writing last longer.</summary>
        [JsonProperty] public string Load = "";

        public override void WriteDefaults() => (Frames, Load) = (0, new('x', 5000));
    }

    static JsonDataStorageDirty<Count>[] OpenCounts() =>
        [.. Names.Select(name => new JsonDataStorageDirty<Count>(name, "count", autoLoad: true))];

    /// <summary>Who is to kill this process may be gone himself.</summary>
    static bool IsAwaited => DateTime.Now - Process.GetCurrentProcess().StartTime < TimeSpan.FromMinutes(1);

    string Notes => Path.Combine(Folder, "notes.txt");

    /// <summary>
    /// Explicit keeps this endless loop out of ordinary runs. KillWhile asks for it by name.
    /// </summary>
    [Fact(Explicit = true)]
    public void Count_frames_in_four_saves()
    {
        var counts = OpenCounts();
        while (IsAwaited)
        {
            // All four counters rise before the one Frame below, so files of the same frame hold
            // the same number.
            foreach (var count in counts)
            {
                count.SaveObject.Frames++;
                count.SetDirty(DirtyFlag.OnEndOfFrame);
            }
            Frame();
        }
    }

    [Fact]
    public void Four_saves_that_change_in_every_frame_agree()
    {
        // The fixed seed gives the same delays in each run.
        var random = new Random(1);
        long last = 0;
        for (int i = 0; i < Kills; i++)
        {
            KillWhile(nameof(Count_frames_in_four_saves), Path.Combine(Folder, "fourth.dat"), random);
            long[] frames = [.. OpenCounts().Select(count => count.SaveObject.Frames)];
            // Counters of 57, 57, 57 and 56 leave two distinct numbers, and Single fails.
            Assert.Equal(frames[0], Assert.Single(frames.Distinct()));
            // As last begins at 0, even the first round must have saved a frame, and each later
            // process must go on from the files of the one before.
            Assert.True(frames[0] > last, "It began anew.");
            last = frames[0];
        }
    }

    /// <summary>Notes what the saves will have to say of each frame.</summary>
    sealed class Witness(string notes) : Component
    {
        protected internal override void OnLateFrame()
        {
            var (wallet, save) = (Currency.Instance!, Mode.SaveData);
            string[] frame = [Describe(wallet.GetCurrency, save.Economy, save.Slots, save.Statistics)];
            // The line has to be in the notes before the saves of its frame reach the files.
            // Otherwise a kill in between would leave saves that match no line.
            File.AppendAllLines(notes, frame);
        }
    }

    static string Describe(Func<CurrencyID, double> wallet, params object[] saves) =>
        $"{wallet(CurrencyID.Coins)} {wallet(CurrencyID.Diamonds)} "
        + string.Join(' ', saves.Select(save => JsonDataStorageUtils.Serialize(save)));

    [Fact(Explicit = true)]
    public void Buy_and_merge_in_every_frame()
    {
        Start();
        BuyAndMerge();
        Advance(2);
        // The notes file is first written here, after the game has started and settled, so the
        // wait in KillWhile also covers the start.
        Scenes.Active.Add(new SceneObject("witness") { new Witness(Notes) });
        Frame(); // what is in the files by now
        while (IsAwaited) BuyAndMerge();

        void BuyAndMerge()
        {
            // The price makes the purchase affordable, and the coin left over moves the balance
            // on, so that one frame can be told from the next.
            Currency.Instance!.AddCurrency(new(CurrencyID.Coins, Mode.Economy.GetUnitShopPrice(1).Value + 1), save: true);
            Mode.UnitStore.PurchaseUnit(1, UnitStore.WithoutBox, default, raisesPrice: false, out _);
            Mode.SlotInteractionManager.TryProcessTapToMerge();
            Frame(seconds: 1 / 60f);
        }
    }

    [Fact]
    public void A_purchase_and_a_merge_are_saved_whole()
    {
        var random = new Random(1);
        for (int i = 0; i < Kills; i++)
        {
            KillWhile(nameof(Buy_and_merge_in_every_frame), Notes, random);
            var wallet = Read<CurrencySO>("curr", "gold").Items.ToDictionary(item => CurrencyUtils.SaveIDToID(item.ID), item => item.Value);
            string saved = Describe(id => wallet[id], Read<EconomyStateSO>("mainecostate", "maineconomics"),
                Read<SlotsSO>("mainslotdata", "mainboard"), Read<StatisticsSO>("mainstatistics", "mainscorebooks"));
            Assert.Contains(saved, File.ReadAllLines(Notes));
            // The next round must find its match among its own frames, and KillWhile must again
            // see the file appear.
            File.Delete(Notes);
        }
    }

    static T Read<T>(string name, string keyWord) where T : ASaveObject, new() =>
        new JsonDataStorage<T>(name, keyWord, autoLoad: true).SaveObject;

    /// <summary>Starts a test of this class in a process of its own, over the same saves, and kills that once it writes.</summary>
    void KillWhile(string test, string file, Random random)
    {
        // For a file that does not exist this gives a fixed early time and no exception, so its
        // creation counts as a write too.
        var before = File.GetLastWriteTimeUtc(file);
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", $"{typeof(KilledGameTests)}.{test}"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment["SAVE_FOLDER"] = Folder;
        using var game = Process.Start(start)!;
        while (File.GetLastWriteTimeUtc(file) == before && !game.HasExited) Thread.Sleep(1);
        // Up to 99 ms more, so that the kills fall at different points of a frame.
        Thread.Sleep(random.Next(100));
        // The loop above also ends when the process exits, so a test that failed over there is
        // reported here.
        Assert.False(game.HasExited, "It ended by itself.");
        game.Kill();
        // Kill does not wait for the end, and the files may be read only once the process is gone.
        game.WaitForExit();
        Restart(killed: true);
    }
}
