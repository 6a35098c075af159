using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Tests;

/// <summary>Whatever happens to the process, the disk or the files: what the player owned is still there.</summary>
public class SaveTests : GameTest
{
    sealed class Purse : AJsonSaveObjectDirty
    {
        [JsonProperty("c")] public long Coins;
        [JsonProperty("names")] public List<string> Names = [];
        [JsonProperty("g")] public SDouble Gems;

        public override void WriteDefaults()
        {
            Coins = 10;
            Names = [];
            Gems = 1;
        }
    }

    JsonDataStorageDirty<Purse> _purse;

    public SaveTests() => _purse = Open();

    static JsonDataStorageDirty<Purse> Open(string name = "purse", string? keyWord = "sesam") => new(name, keyWord);

    string PathOf(string file) => Path.Combine(Folder, file);

    long CoinsOnDisk => new JsonDataStorage<Purse>("purse", "sesam", autoLoad: true).SaveObject.Coins;

    void Change(long coins, DirtyFlag flag)
    {
        _purse.SaveObject.Coins = coins;
        _purse.SetDirty(flag);
    }

    [Fact]
    public void The_cipher_is_the_one_that_all_files_are_written_with()
    {
        Assert.Equal("dseevsiacme-1", DataStorageUtils.AddStrings("device-1", "sesam"));
        Assert.Equal("sesam", DataStorageUtils.AddStrings("", "sesam"));
        var crypt = DataStorageUtils.MakeCrypt("device-1", "sesam");
        Assert.Equal("kOTw6Xfq4n4vPu1Ugds16w==", crypt.Encrypt("""{"a":1}"""));
        Assert.True(crypt.Decrypt("\nkOTw6Xfq4n4v\nPu1Ugds16w== ", out string? text));
        Assert.Equal("""{"a":1}""", text);
        foreach (string damaged in new[] { "", "kOTw6Xfq4n4vPu1U", "kOTw6Xfq4n4vPu1Ugds16g==", "not letters!" })
            Assert.False(crypt.Decrypt(damaged, out _));
        Assert.False(DataStorageUtils.MakeCrypt("other", "").Decrypt("kOTw6Xfq4n4vPu1Ugds16w==", out _));
    }

    [Fact]
    public void A_tool_reads_the_file_of_another_device_by_that_devices_id()
    {
        Device.Id = "far away";
        Open().SetDirty(DirtyFlag.Immediate);
        Device.Id = "here";
        Assert.Contains("purse.dat", DataStorageUtils.GetAvailableSaveFiles()!);
        string file = ADataStorage.GetFilePath("purse");
        Assert.True(DataStorageUtils.ReadData(file, "far away", "sesam", out string? text));
        Assert.Contains("\"c\":10", text);
        Assert.False(DataStorageUtils.ReadData(file, Device.Id, "sesam", out _));
        Assert.Throws<System.Security.Cryptography.CryptographicException>(() =>
            DataStorageUtils.ReadData(file, Device.Id, "sesam", out _, catchError: false));
    }

    [Theory]
    [InlineData(DirtyFlag.Immediate, "at once")]
    [InlineData(DirtyFlag.OnEndOfFrame, "in this frame")]
    [InlineData(DirtyFlag.WithinOneSecond, "after a second")]
    [InlineData(DirtyFlag.OnApplicationPause, "at the pause")]
    [InlineData(DirtyFlag.Manual, "never")]
    public void Each_flag_has_its_moment(DirtyFlag flag, string moment)
    {
        Change(11, flag);
        Look("at once");
        Frame();
        Look("in this frame");
        Frame(9);
        Look("too early");
        Frame(2);
        Look("after a second");
        Run.Step(0.1f, minimised: true);
        Look("at the pause");
        Assert.Equal(moment, Log.FirstOrDefault("never"));

        void Look(string now)
        {
            if (File.Exists(PathOf("purse.dat"))) Log.Add(now);
        }
    }

    sealed class LastMinute(Action<int> change) : Component
    {
        protected internal override void OnPause(bool paused) => change(1);
        protected internal override void OnQuit() => change(2);
        protected internal override void OnDestroyed() => change(3);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_changes_on_the_way_out_is_written(int step)
    {
        void ChangeAt(int now)
        {
            if (now == step) Change(11, DirtyFlag.OnApplicationPause);
        }
        Scenes.Active.Add(new SceneObject("late") { new LastMinute(ChangeAt) });
        Restart();
        Assert.Equal(11, CoinsOnDisk);
    }

    [Fact]
    public void What_changes_while_another_thread_writes_is_written_after_it()
    {
        Change(11, DirtyFlag.OnEndOfFrame);
        Assert.True(_purse.SaveAsync(_ => Log.Add("written")));
        Assert.False(_purse.LoadAsync(_ => Log.Add("never")));
        Assert.False(_purse.Save());
        Change(12, DirtyFlag.OnEndOfFrame);
        Until(() => Log.Count > 0);
        Frame(11);
        Assert.Equal(12, CoinsOnDisk);
        Change(13, DirtyFlag.Manual);
        _purse.SaveAsync(_ => Log.Add("waited for"));
        Restart();
        Assert.Equal(13, CoinsOnDisk);
        Assert.Equal("written waited for", TakeLog());
    }

    [Fact]
    public void A_pause_waits_for_the_other_thread_and_writes_what_has_changed_since()
    {
        Change(11, DirtyFlag.Manual);
        _purse.SaveAsync();
        Change(12, DirtyFlag.OnApplicationPause);
        Run.Step(0.1f, minimised: true);
        Assert.Equal(12, CoinsOnDisk);
    }

    [Fact]
    public void What_a_listener_changes_as_it_hears_of_a_save_is_written_in_the_next_frame()
    {
        _purse.SaveObject.OnDirtyChangeEvent += (purse, _) =>
        {
            if (!purse.IsDirty()) Change(_purse.SaveObject.Coins + 1, DirtyFlag.OnEndOfFrame);
        };
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame(3);
        Assert.Equal(13, CoinsOnDisk);
    }

    [Fact]
    public void A_change_at_the_end_of_a_frame_is_written_in_that_frame()
    {
        Change(11, DirtyFlag.OnEndOfFrame);
        AGame.AddEOFCallback(() => Change(CoinsOnDisk + 1, DirtyFlag.OnEndOfFrame)); // after the first change was written
        Frame();
        Assert.Equal(12, CoinsOnDisk);
    }

    [Fact]
    public void What_is_saved_twice_at_a_pause_waits_for_nothing()
    {
        var other = Open("other");
        _purse.SaveObject.OnDirtyChangeEvent += (_, _) => other.Save();
        Change(11, DirtyFlag.OnApplicationPause);
        other.SetDirty(DirtyFlag.OnApplicationPause);
        var time = System.Diagnostics.Stopwatch.StartNew();
        Run.Step(0.1f, minimised: true);
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 1);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_file_that_is_kept_open_is_let_go_before_it_is_deleted_or_replaced(bool isDeleted)
    {
        _purse.KeepFileOpen = true;
        Change(11, DirtyFlag.Immediate);
        if (isDeleted) _purse.DeleteData();
        else
        {
            _purse.KeepFileOpen = false;
            Change(12, DirtyFlag.Immediate);
            _purse.KeepFileOpen = true;
        }
        Change(13, DirtyFlag.Immediate);
        Assert.Equal(13, CoinsOnDisk);
    }

    /// <param name="listed">Whether the list of the files was written before the process was killed.</param>
    /// <param name="moved">How many were in their places by then.</param>
    [Theory]
    [InlineData(false, 0, 11)]
    [InlineData(true, 0, 12)]
    [InlineData(true, 1, 12)]
    [InlineData(true, 2, 12)]
    public void What_is_saved_in_one_frame_counts_together_wherever_a_crash_comes(bool listed, int moved, long coins)
    {
        string[] files = [PathOf("purse.dat"), PathOf("other.dat")];
        var other = Open("other");
        string[][] states = [.. new long[] { 11, 12 }.Select(SaveBoth)];
        for (int i = 0; i < files.Length; i++) File.WriteAllText(i < moved ? files[i] : files[i] + ".new", states[1][i]);
        for (int i = moved; i < files.Length; i++) File.WriteAllText(files[i], states[0][i]);
        if (listed) File.WriteAllLines(PathOf("saved-together"), files.Select(Path.GetFileName)!);
        Restart(killed: true);
        Assert.Equal((coins, coins), (CoinsOnDisk, new JsonDataStorage<Purse>("other", "sesam", autoLoad: true).SaveObject.Coins));
        Assert.False(File.Exists(PathOf("saved-together")));

        string[] SaveBoth(long coins)
        {
            Change(coins, DirtyFlag.WithinOneSecond);
            other.SaveObject.Coins = coins;
            other.SetDirty(DirtyFlag.OnEndOfFrame);
            Frame();
            return [.. files.Select(File.ReadAllText)];
        }
    }

    [Fact]
    public void A_place_that_is_blocked_holds_up_no_other_save()
    {
        var (other, third) = (Open("other"), Open("third"));
        var block = Directory.CreateDirectory(PathOf("other.dat"));
        Change(11, DirtyFlag.OnEndOfFrame);
        other.SetDirty(DirtyFlag.OnEndOfFrame);
        third.SetDirty(DirtyFlag.OnEndOfFrame);
        Frame();
        Assert.Equal((11, true), (CoinsOnDisk, File.Exists(PathOf("third.dat"))));
        block.Delete();
        Frame(11);
        Assert.True(File.Exists(PathOf("other.dat")));
    }

    [Theory]
    [InlineData(DirtyFlag.Immediate)]
    [InlineData(DirtyFlag.OnEndOfFrame)]
    [InlineData(DirtyFlag.NoChange)]
    public void What_a_disk_refuses_keeps_the_other_saves_waiting_but_not_the_game(DirtyFlag flag)
    {
        Change(11, DirtyFlag.Immediate);
        var other = Open("other");
        var full = File.CreateSymbolicLink(PathOf("purse.dat.new"), "/dev/full"); // has no space left, ever
        other.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(12, flag);
        if (flag == DirtyFlag.NoChange) _purse.SaveAsync(_ => Log.Add("failed"));
        Until(() => flag != DirtyFlag.NoChange || Log.Count > 0);
        Frame(30);
        Assert.Equal((11, false, true), (CoinsOnDisk, File.Exists(PathOf("other.dat")), ADataStorage.AnyCannotSave));
        Assert.Single(GameLog.LastLines, line => line.Contains("purse.dat cannot be saved yet"));

        full.Delete();
        Frame(11);
        Assert.Equal((12, true, false), (CoinsOnDisk, File.Exists(PathOf("other.dat")), ADataStorage.AnyCannotSave));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_a_listener_saves_during_a_failing_transaction_is_written_later(bool isRefused)
    {
        var (other, third) = (Open("other"), Open("third"));
        _purse.SaveObject.OnDirtyChangeEvent += SaveOther;
        third.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        FileSystemInfo obstacle = isRefused
            ? File.CreateSymbolicLink(PathOf("third.dat.new"), "/dev/full")
            : Directory.CreateDirectory(PathOf("other.dat"));
        Frame();
        obstacle.Delete();
        Frame(11);
        Assert.Equal((11, true, true), (CoinsOnDisk, File.Exists(PathOf("other.dat")), File.Exists(PathOf("third.dat"))));

        void SaveOther(ASaveObjectDirty purse, DirtyFlag previous)
        {
            if (purse.IsDirty()) return;
            purse.OnDirtyChangeEvent -= SaveOther;
            other.SetDirty(DirtyFlag.Immediate);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_save_that_is_deleted_before_its_new_file_replaces_the_old_one_stays_deleted(bool isLocked)
    {
        var other = Open("other");
        other.SetDirty(DirtyFlag.OnApplicationPause);
        Change(11, DirtyFlag.OnApplicationPause);
        if (isLocked)
        {
            var held = Directory.CreateDirectory(PathOf("purse.dat"));
            Run.Step(0.1f, minimised: true);
            held.Delete();
            _purse.DeleteData();
        }
        else
        {
            other.SaveObject.OnDirtyChangeEvent += (_, _) => _purse.DeleteData();
            Run.Step(0.1f, minimised: true);
        }
        Restart(killed: true);
        Assert.Equal((10, true), (CoinsOnDisk, File.Exists(PathOf("other.dat"))));
    }

    [Fact]
    public void Room_for_the_saves_but_not_for_their_list_is_too_little()
    {
        var other = Open("other");
        var full = File.CreateSymbolicLink(PathOf("saved-together.new"), "/dev/full");
        other.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame();
        Assert.Equal((0, true), (Directory.GetFiles(Folder, "*.dat").Length, ADataStorage.AnyCannotSave));
        full.Delete();
        Frame(11);
        Assert.Equal((2, false), (Directory.GetFiles(Folder, "*.dat").Length, ADataStorage.AnyCannotSave));
    }

    [Fact]
    public void A_file_that_was_not_read_yet_is_not_written_over()
    {
        _purse.SaveObject.Gems = 2.5;
        Change(50, DirtyFlag.Immediate);
        File.WriteAllText(PathOf("purse.dat.new"), "half a fi");
        Restart(killed: true);
        _purse = Open();
        Change(11, DirtyFlag.Immediate);
        _purse.LoadAsync(_ => Log.Add("loaded"));
        _purse.SaveObject.SetDirty(DirtyFlag.OnEndOfFrame);
        Assert.False(_purse.Save());
        Until(() => Log.Count > 0);
        Frame(11);
        Assert.Equal((50, 2.5, 50), (_purse.SaveObject.Coins, _purse.SaveObject.Gems, CoinsOnDisk));
        Assert.False(_purse.IsDirty());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_file_that_the_disk_does_not_hand_out_stays_as_it_is(bool hasOldCopy)
    {
        Change(20, DirtyFlag.Immediate);
        if (hasOldCopy) SaveBackups.Begin();
        Frame();
        Change(40, DirtyFlag.Immediate);
        Restart(killed: true);
        _purse = Open();
        File.Move(PathOf("purse.dat"), PathOf("whole"));
        File.CreateSymbolicLink(PathOf("purse.dat"), "/proc/self/mem"); // reading it is an error
        LoadingUtility.Load(_purse, () => Log.Add("called back"));
        Until(() => LoadingUtility.NumProcessesRunning == 0);
        Assert.Equal(("called back", hasOldCopy ? 20 : 10), (TakeLog(), _purse.SaveObject.Coins));
        Change(11, DirtyFlag.Immediate);
        Frame(11);
        Run.Step(0.1f, minimised: true);
        Assert.Equal((true, true), (_purse.IsUnread, ADataStorage.AnyCannotSave)); // the player is told
        Assert.NotNull(new FileInfo(PathOf("purse.dat")).LinkTarget);

        File.Move(PathOf("whole"), PathOf("purse.dat"), overwrite: true);
        Frame(11);
        Assert.Equal((40, true), (CoinsOnDisk, ADataStorage.AnyCannotSave));
        _purse.Load();
        Assert.Equal((40, false), (_purse.SaveObject.Coins, ADataStorage.AnyCannotSave));
    }

    [Fact]
    public void A_file_that_comes_into_sight_later_is_not_written_over()
    {
        _purse.Load();
        File.WriteAllText(PathOf("purse.dat"), "the player's");
        Change(11, DirtyFlag.Immediate);
        Assert.Equal("the player's", File.ReadAllText(PathOf("purse.dat")));
        Assert.True(ADataStorage.AnyCannotSave); // and the player is told
    }

    [Theory]
    [InlineData("sesam", "", 10)]
    [InlineData("sesam", "kOTw6Xfq4n4vPu1Ugds16w==", 10)]
    [InlineData(null, """{"c":40,"names":["a""", 40)]
    [InlineData(null, """{"c":"many"}""", 10)]
    [InlineData(null, "{\"c\":40,\"n\uFFFDmes\":[\"a\"]}", 40)] // bytes that are no text, but all can be read
    public void Of_a_damaged_file_the_first_copy_stays(string? keyWord, string damaged, long coins)
    {
        for (int i = 0; i < 2; i++)
        {
            File.WriteAllText(PathOf("box.dat"), damaged + new string(' ', i));
            var box = Open("box", keyWord);
            box.Load();
            Assert.Equal(coins, box.SaveObject.Coins);
            Assert.Equal(damaged, File.ReadAllText(PathOf("box.bkp")));
            Assert.True(box.Save());
            Assert.NotEqual(damaged, File.ReadAllText(PathOf("box.dat")));
            box.Dispose();
        }
    }

    /// <summary>No damage to a file leads there, only a mistake in another version of the game.</summary>
    [Theory]
    [InlineData("""{"names":null,"c":40}""", 40, "")]
    [InlineData("""{"c":null,"g":null,"names":["a",null,"b"]}""", 10, "ab")]
    [InlineData("""{"c":"many","names":["a",{"x":[1]},"b"]}""", 10, "ab")]
    [InlineData("""{"names":{"a":1},"g":[[]],"c":40}""", 40, "")]
    public void An_odd_member_costs_no_other(string text, long coins, string names)
    {
        File.WriteAllText(PathOf("box.dat"), text);
        var box = Open("box", keyWord: null);
        box.Load();
        Assert.Equal((coins, names, 1), (box.SaveObject.Coins, string.Concat(box.SaveObject.Names), box.SaveObject.Gems));
    }

    [Theory]
    [InlineData("gone", 11)]
    [InlineData("zeros", 11)]
    [InlineData("of another machine", 11)]
    [InlineData("unreadable", 11)]
    [InlineData("deleted by the game", 10)]
    [InlineData("gone like all others", 10)]
    public void A_lost_save_comes_from_its_second_copy(string loss, long coins)
    {
        Open("other").SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame();
        SaveBackups.Begin();
        Frame();
        if (loss == "deleted by the game") _purse.DeleteData();
        Restart(killed: true);
        string file = PathOf("purse.dat");
        if (loss.StartsWith("gone", StringComparison.Ordinal)) File.Delete(file);
        if (loss == "gone like all others") File.Delete(PathOf("other.dat"));
        if (loss == "zeros") File.WriteAllBytes(file, new byte[100]);
        if (loss == "of another machine") File.WriteAllText(file, DataStorageUtils.MakeCrypt("far away", "sesam").Encrypt("""{"c":12}"""));
        if (loss == "unreadable")
        {
            File.Delete(file);
            File.CreateSymbolicLink(file, "/proc/self/mem");
        }
        Assert.Equal(coins, CoinsOnDisk);
    }

    [Fact]
    public void A_second_copy_that_breaks_off_replaces_nothing()
    {
        Open("box", keyWord: null).SetDirty(DirtyFlag.OnEndOfFrame);
        SaveBackups.Begin();
        Restart();
        File.WriteAllText(Directory.GetFiles(Folder, "box.dat", SearchOption.AllDirectories).Single(file => file.Contains("copies-")), """{"c":1""");
        File.WriteAllText(PathOf("box.dat"), "{\"c\":40,\"names\":[\"\uFFFD\"]}");
        var box = Open("box", keyWord: null);
        box.Load();
        Assert.Equal(40, box.SaveObject.Coins);
    }

    [Fact]
    public void A_held_second_copy_keeps_nobody_waiting()
    {
        Open("other").SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame();
        SaveBackups.Begin();
        Until(() => Directory.GetFiles(Folder, "*.dat", SearchOption.AllDirectories).Length == 4);
        foreach (string copy in Directory.GetFiles(Directory.GetDirectories(Folder, "copies-*").Single()))
        {
            File.Delete(copy);
            Directory.CreateDirectory(copy);
        }
        Change(12, DirtyFlag.OnApplicationPause);
        var time = System.Diagnostics.Stopwatch.StartNew();
        Restart();
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 1);
    }

    /// <summary>As virus scanners and cloud folders do.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_place_that_is_held_while_the_game_ends_still_gets_its_save(bool isSoonFree)
    {
        Open("other").SetDirty(DirtyFlag.OnApplicationPause);
        Change(11, DirtyFlag.OnApplicationPause);
        var held = Directory.CreateDirectory(PathOf("purse.dat"));
        if (isSoonFree) Soon(held.Delete);
        Restart();
        Assert.Equal(!isSoonFree, File.Exists(PathOf("saved-together")));
        if (!isSoonFree) held.Delete();
        Assert.Equal(11, CoinsOnDisk);
    }

    [Fact]
    public void A_damaged_file_is_kept_itself_until_it_can_be_copied()
    {
        File.WriteAllText(PathOf("purse.dat"), "damaged");
        var stop = Directory.CreateDirectory(PathOf("purse.bkp.new"));
        _purse.Load();
        Change(11, DirtyFlag.Immediate);
        Assert.Equal("damaged", File.ReadAllText(PathOf("purse.dat")));

        stop.Delete();
        Frame(11);
        Assert.Equal(("damaged", 11), (File.ReadAllText(PathOf("purse.bkp")), CoinsOnDisk));
    }

    [Fact]
    public void Loads_wait_for_each_other_and_make_missing_files()
    {
        var second = Open("second");
        LoadingUtility.Load(_purse, () => Log.Add($"first {File.Exists(PathOf("purse.dat"))} {second.SaveFileExists}"));
        LoadingUtility.Load(second, () => throw new InvalidOperationException("broken"));
        LoadingUtility.Load(second, () => Log.Add($"third {second.SaveFileExists}"));
        Assert.Equal(3, LoadingUtility.NumProcessesRunning);
        Until(() => LoadingUtility.NumProcessesRunning == 0);
        Assert.Equal("first True False third True", TakeLog());
        ExpectFault("broken");
    }

    sealed class Hasty : AJsonSaveObjectDirty
    {
        public override void WriteDefaults() => SetDirty(DirtyFlag.OnEndOfFrame);
    }

    sealed class Garden : AJsonSaveObjectDirty
    {
        [JsonProperty] public Size Size { get; set; }
        [JsonProperty] public ODouble Water { get; set; } = new();

        [JsonProperty] public SerializableDictionary<string, int> Plants { get; set; } = [];

        public override void WriteDefaults() => (Size, Water.Value, Plants) = (default, 0, []);
    }

    [Fact]
    public void Small_values_come_back_from_a_file_as_they_were()
    {
        var garden = new JsonDataStorageDirty<Garden>("garden", "green");
        garden.SaveObject.Size = new(3, 2);
        garden.SaveObject.Water += 0.5;
        garden.SaveObject.Plants = new() { ["rose"] = 2, ["aster"] = 5 };
        garden.SetDirty(DirtyFlag.Immediate);
        var read = new JsonDataStorage<Garden>("garden", "green", autoLoad: true).SaveObject;
        Assert.Equal((new Size(3, 2), 0.5), (read.Size, read.Water.Value));
        Assert.Equal([new("rose", 2), new("aster", 5)], read.Plants.ToArray());
    }

    [Fact]
    public void Defaults_raise_no_flag() => Assert.Throws<InvalidOperationException>(() => new JsonDataStorageDirty<Hasty>("hasty", null));

    [Fact]
    public void A_deleted_file_stays_away_until_something_changes()
    {
        Change(11, DirtyFlag.Immediate);
        _purse.DeleteData();
        Restart();
        Assert.Equal((10, false), (_purse.SaveObject.Coins, File.Exists(PathOf("purse.dat"))));
    }

    /// <summary>Else the file would say how the compiler calls the field.</summary>
    [Fact]
    public void Every_saved_property_gives_its_name_in_the_file()
    {
        var fields = new[] { typeof(ASaveObject), typeof(AppDataSO) }.SelectMany(static type => type.Assembly.GetTypes())
            .SelectMany(static type => type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            .Where(static field => field.IsDefined(typeof(CompilerGeneratedAttribute)) && field.IsDefined(typeof(JsonPropertyAttribute)))
            .ToList();
        Assert.Contains(fields, static field => field.DeclaringType == typeof(AppDataSO));
        Assert.DoesNotContain(fields, static field => field.GetCustomAttribute<JsonPropertyAttribute>()!.PropertyName == null);
    }
}
