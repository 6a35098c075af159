/*
 * Writes save files through JsonDataStorageDirty in the folder of the current run and reads them
 * back. Change sets the coins and a dirty flag, and the flag decides whether the write happens at
 * once or in a later frame, pause or restart. CoinsOnDisk then opens a second storage, so it sees
 * the file and not the object in memory. Tests of failures put a directory or a link in the place
 * of a file, advance the game, remove the obstacle and advance it again for the next attempt.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Tests;

/// <summary>Checks mainly that saves survive crashes of the game, errors of the disk, and damaged or missing files.</summary>
public class SaveTests : GameTest
{
    sealed class Purse : AJsonSaveObjectDirty
    {
        [JsonProperty("c")] public long Coins;
        [JsonProperty("names")] public List<string> Names = [];
        [JsonProperty("g")] public SDouble Gems;

        /// <summary>
        /// Ten coins are the mark of a save that was neither loaded nor restored. Tests therefore
        /// write other amounts, such as 11, and read 10 as "nothing was there".
        /// </summary>
        public override void WriteDefaults()
        {
            Coins = 10;
            Names = [];
            Gems = 1;
        }
    }

    JsonDataStorageDirty<Purse> _purse;

    /// <summary>
    /// The constructor of GameTest has run before this, so the storage is created within a running
    /// game. It does not load a file yet.
    /// </summary>
    public SaveTests() => _purse = Open();

    /// <summary>
    /// Without a key word the file is plain JSON, which lets a test write it by hand.
    /// </summary>
    static JsonDataStorageDirty<Purse> Open(string name = "purse", string? keyWord = "sesam") => new(name, keyWord);

    string PathOf(string file) => Path.Combine(Folder, file);

    /// <summary>
    /// Loads the file anew at each reading. If the file is missing or cannot be used, the result
    /// comes from a backup or is the default of 10.
    /// </summary>
    long CoinsOnDisk => new JsonDataStorage<Purse>("purse", "sesam", autoLoad: true).SaveObject.Coins;

    /// <summary>
    /// The coins must be set first, because SetDirty with the flag Immediate writes the file before
    /// it returns.
    /// </summary>
    void Change(long coins, DirtyFlag flag)
    {
        _purse.SaveObject.Coins = coins;
        _purse.SetDirty(flag);
    }

    [Fact]
    public void Encryption_stays_compatible_with_existing_save_files()
    {
        // The letters of both texts alternate until the shorter one ends, and the rest "e-1"
        // follows unchanged.
        Assert.Equal("dseevsiacme-1", DataStorageUtils.AddStrings("device-1", "sesam"));
        Assert.Equal("sesam", DataStorageUtils.AddStrings("", "sesam"));
        var crypt = DataStorageUtils.MakeCrypt("device-1", "sesam");
        // The same text and key must give exactly these characters. Any change to how the key is
        // made or the text encrypted would make existing saves unreadable.
        Assert.Equal("kOTw6Xfq4n4vPu1Ugds16w==", crypt.Encrypt("""{"a":1}"""));
        // Line breaks and spaces within the encrypted text are ignored.
        Assert.True(crypt.Decrypt("\nkOTw6Xfq4n4v\nPu1Ugds16w== ", out string? text));
        Assert.Equal("""{"a":1}""", text);
        foreach (string damaged in new[] { "", "kOTw6Xfq4n4vPu1U", "kOTw6Xfq4n4vPu1Ugds16g==", "not letters!" })
            Assert.False(crypt.Decrypt(damaged, out _));
        Assert.False(DataStorageUtils.MakeCrypt("other", "").Decrypt("kOTw6Xfq4n4vPu1Ugds16w==", out _));
    }

    [Fact]
    public void An_encrypted_save_can_be_read_only_with_the_id_of_the_device_that_wrote_it()
    {
        Device.Id = "far away";
        Open().SetDirty(DirtyFlag.Immediate);
        Device.Id = "here";
        Assert.Contains("purse.dat", DataStorageUtils.GetAvailableSaveFiles()!);
        string file = ADataStorage.GetFilePath("purse");
        Assert.True(DataStorageUtils.ReadData(file, "far away", "sesam", out string? text));
        Assert.Contains("\"c\":10", text);
        Assert.False(DataStorageUtils.ReadData(file, Device.Id, "sesam", out _));
        // With catchError off, the same failure that gave false above reaches the caller as an
        // exception.
        Assert.Throws<System.Security.Cryptography.CryptographicException>(() =>
            DataStorageUtils.ReadData(file, Device.Id, "sesam", out _, catchError: false));
    }

    /// <summary>
    /// Ten frames are still too early for the flag WithinOneSecond and twelve are enough. Tests
    /// that wait for another attempt to save therefore advance 11 frames after an earlier one.
    /// </summary>
    [Theory]
    [InlineData(DirtyFlag.Immediate, "at once")]
    [InlineData(DirtyFlag.OnEndOfFrame, "in this frame")]
    [InlineData(DirtyFlag.WithinOneSecond, "after a second")]
    [InlineData(DirtyFlag.OnApplicationPause, "at the pause")]
    [InlineData(DirtyFlag.Manual, "never")]
    public void A_changed_save_is_written_at_once_or_within_a_second_or_at_a_pause_depending_on_its_dirty_flag(DirtyFlag flag, string moment)
    {
        Change(11, flag);
        LogIfSaved("at once");
        Frame();
        LogIfSaved("in this frame");
        Frame(9);
        LogIfSaved("too early");
        Frame(2);
        LogIfSaved("after a second");
        Run.Step(0.1f, minimised: true);
        LogIfSaved("at the pause");
        // The file stays once it is written, so each later check logs as well, and the first entry
        // tells the moment of writing.
        Assert.Equal(moment, Log.FirstOrDefault("never"));

        void LogIfSaved(string now)
        {
            if (File.Exists(PathOf("purse.dat"))) Log.Add(now);
        }
    }

    /// <summary>
    /// Makes its change at one of three moments of the shutdown: the pause, the quitting or the
    /// destruction of the object. The last two come after the pause that the flag
    /// OnApplicationPause waits for, so the game has to save once more after them.
    /// </summary>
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
    public void Changes_made_while_the_game_is_shutting_down_are_still_saved(int step)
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
    public void Changes_made_during_an_asynchronous_save_are_saved_afterwards()
    {
        Change(11, DirtyFlag.OnEndOfFrame);
        // While this save is running, the storage refuses to load or to save again and returns
        // false. The change to 12 is not lost, because it makes the object dirty again.
        Assert.True(_purse.SaveAsync(_ => Log.Add("written")));
        Assert.False(_purse.LoadAsync(_ => Log.Add("never")));
        Assert.False(_purse.Save());
        Change(12, DirtyFlag.OnEndOfFrame);
        Until(() => Log.Count > 0);
        Frame(11);
        Assert.Equal(12, CoinsOnDisk);
        Change(13, DirtyFlag.Manual);
        _purse.SaveAsync(_ => Log.Add("waited for"));
        // The change to 13 has the flag Manual, so it reaches the disk only if closing the game
        // waits for the running save.
        Restart();
        Assert.Equal(13, CoinsOnDisk);
        Assert.Equal("written waited for", TakeLog());
    }

    [Fact]
    public void Pausing_the_game_waits_for_a_running_asynchronous_save_and_then_saves_later_changes()
    {
        Change(11, DirtyFlag.Manual);
        _purse.SaveAsync();
        Change(12, DirtyFlag.OnApplicationPause);
        // The running save contains 11. The pause must wait for it and then write 12, otherwise
        // the older content could be the last on the disk.
        Run.Step(0.1f, minimised: true);
        Assert.Equal(12, CoinsOnDisk);
    }

    [Fact]
    public void A_change_that_a_listener_makes_after_a_save_is_saved_in_the_next_frame()
    {
        _purse.SaveObject.OnDirtyChangeEvent += (purse, _) =>
        {
            // The event is raised both when the object becomes dirty and when it has been saved,
            // so the condition picks the second case. Three frames write 11, 12 and 13, and the
            // change to 14 is left waiting.
            if (!purse.IsDirty()) Change(_purse.SaveObject.Coins + 1, DirtyFlag.OnEndOfFrame);
        };
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame(3);
        Assert.Equal(13, CoinsOnDisk);
    }

    [Fact]
    public void A_change_made_by_an_end_of_frame_callback_is_saved_in_the_same_frame()
    {
        Change(11, DirtyFlag.OnEndOfFrame);
        // The result is 12 only if 11 is on the disk when the callback runs and the new change
        // gets another write before the frame is over.
        AGame.AddEOFCallback(() => Change(CoinsOnDisk + 1, DirtyFlag.OnEndOfFrame)); // runs after the first change was saved
        Frame();
        Assert.Equal(12, CoinsOnDisk);
    }

    [Fact]
    public void Pausing_the_game_takes_less_than_a_second_even_if_a_save_is_written_twice()
    {
        var other = Open("other");
        // Saves the other file whenever the purse changes its state, also in the middle of the
        // pause, which has to write that file itself.
        _purse.SaveObject.OnDirtyChangeEvent += (_, _) => other.Save();
        Change(11, DirtyFlag.OnApplicationPause);
        other.SetDirty(DirtyFlag.OnApplicationPause);
        var time = System.Diagnostics.Stopwatch.StartNew();
        Run.Step(0.1f, minimised: true);
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 1);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_save_file_that_is_kept_open_is_closed_before_it_is_deleted_or_replaced(bool isDeleted)
    {
        _purse.KeepFileOpen = true;
        Change(11, DirtyFlag.Immediate);
        if (isDeleted) _purse.DeleteData();
        else
        {
            // Without the flag the next save replaces the file. The change to 13 must then go to
            // the new file and not to one that was opened earlier.
            _purse.KeepFileOpen = false;
            Change(12, DirtyFlag.Immediate);
            _purse.KeepFileOpen = true;
        }
        Change(13, DirtyFlag.Immediate);
        Assert.Equal(13, CoinsOnDisk);
        _purse.DeleteData(); // closes the file, because Windows cannot delete the folder of an open one
    }

    /// <param name="listed">Whether the list of files that are saved together was written before the game crashed.</param>
    /// <param name="moved">The number of new files that had already replaced the old ones when the game crashed.</param>
    [Theory]
    [InlineData(false, 0, 11)]
    [InlineData(true, 0, 12)]
    [InlineData(true, 1, 12)]
    [InlineData(true, 2, 12)]
    public void After_a_crash_the_files_saved_in_one_frame_are_either_all_old_or_all_new(bool listed, int moved, long coins)
    {
        string[] files = [PathOf("purse.dat"), PathOf("other.dat")];
        var other = Open("other");
        // Saves both files with 11 and then with 12 and keeps their texts: states[0] is the old
        // state and states[1] the new one.
        string[][] states = [.. new long[] { 11, 12 }.Select(SaveBoth)];
        // Builds the state at the crash. Files before the index moved already have the new text,
        // and the others have it in a ".new" file beside the old one.
        for (int i = 0; i < files.Length; i++) File.WriteAllText(i < moved ? files[i] : files[i] + ".new", states[1][i]);
        for (int i = moved; i < files.Length; i++) File.WriteAllText(files[i], states[0][i]);
        // The list decides what happens at the next start. With it the remaining new files are
        // moved into place, so the result is 12. Without it they are ignored and both files stay
        // at 11.
        if (listed) File.WriteAllLines(PathOf("saved-together"), files.Select(Path.GetFileName)!);
        Restart(killed: true);
        Assert.Equal((coins, coins), (CoinsOnDisk, new JsonDataStorage<Purse>("other", "sesam", autoLoad: true).SaveObject.Coins));
        Assert.False(File.Exists(PathOf("saved-together")));

        string[] SaveBoth(long coins)
        {
            // This flag would allow a whole second, but both files are read after a single frame.
            // The save due in this frame therefore has to take the purse along.
            Change(coins, DirtyFlag.WithinOneSecond);
            other.SaveObject.Coins = coins;
            other.SetDirty(DirtyFlag.OnEndOfFrame);
            Frame();
            return [.. files.Select(File.ReadAllText)];
        }
    }

    [Fact]
    public void A_save_whose_file_is_locked_does_not_keep_other_saves_from_being_written()
    {
        var (other, third) = (Open("other"), Open("third"));
        // A directory with the name of the save file cannot be replaced by a file, which has the
        // effect of a lock.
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
    public void If_the_disk_is_full_all_saves_wait_until_there_is_space_again(DirtyFlag flag)
    {
        Change(11, DirtyFlag.Immediate);
        var other = Open("other");
        var full = Installed.Link(PathOf("purse.dat.new"), "/dev/full"); // writing to /dev/full fails as on a full disk
        other.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(12, flag);
        // NoChange does not request a save, so this case starts one itself. The callback comes
        // although writing fails, and the failed save must be tried again like the others.
        if (flag == DirtyFlag.NoChange) _purse.SaveAsync(_ => Log.Add("failed"));
        Until(() => flag != DirtyFlag.NoChange || Log.Count > 0);
        Frame(30);
        // The other file has no obstacle of its own, but it has to wait as well while the disk is
        // full.
        Assert.Equal((11, false, true), (CoinsOnDisk, File.Exists(PathOf("other.dat")), ADataStorage.AnyCannotSave));
        // Thirty frames are enough for several attempts, yet the failure is logged a single time.
        Assert.Single(GameLog.LastLines, line => line.Contains("purse.dat cannot be saved yet"));

        full.Delete();
        Frame(11);
        Assert.Equal((12, true, false), (CoinsOnDisk, File.Exists(PathOf("other.dat")), ADataStorage.AnyCannotSave));
    }

    [Fact]
    public void A_temporary_file_of_another_user_does_not_prevent_saving()
    {
        Installed.Link(PathOf("purse.dat.new"), "/proc/self"); // like a file of another user, this link can be deleted, but not overwritten
        Change(11, DirtyFlag.Immediate);
        Assert.Equal(11, CoinsOnDisk);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void If_writing_several_save_files_fails_all_files_are_written_later_even_one_that_a_listener_saved_during_the_failed_attempt(bool isDiskFull)
    {
        var (other, third) = (Open("other"), Open("third"));
        _purse.SaveObject.OnDirtyChangeEvent += SaveOther;
        third.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        // The obstacle hits either the third file while its new content is written or the other
        // file while it is replaced.
        FileSystemInfo obstacle = isDiskFull
            ? Installed.Link(PathOf("third.dat.new"), "/dev/full")
            : Directory.CreateDirectory(PathOf("other.dat"));
        Frame();
        obstacle.Delete();
        Frame(11);
        Assert.Equal((11, true, true), (CoinsOnDisk, File.Exists(PathOf("other.dat")), File.Exists(PathOf("third.dat"))));

        void SaveOther(ASaveObjectDirty purse, DirtyFlag previous)
        {
            // The event also comes when the purse becomes dirty, which is too early. The listener
            // then removes itself, so it saves the other file once, in the middle of writing the
            // group.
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
            // The new content has been written but cannot replace the directory, so it is left
            // waiting. DeleteData must discard it too, or the next start would bring back 11.
            Run.Step(0.1f, minimised: true);
            held.Delete();
            _purse.DeleteData();
        }
        else
        {
            // Is attached after both objects have become dirty, so it is first called when the
            // other file has been saved during the pause. The purse belongs to the same group and
            // is deleted at that moment.
            other.SaveObject.OnDirtyChangeEvent += (_, _) => _purse.DeleteData();
            Run.Step(0.1f, minimised: true);
        }
        Restart(killed: true);
        Assert.Equal((10, true), (CoinsOnDisk, File.Exists(PathOf("other.dat"))));
    }

    [Fact]
    public void If_the_list_of_files_to_save_together_cannot_be_written_all_of_them_are_saved_later()
    {
        var other = Open("other");
        var full = Installed.Link(PathOf("saved-together.new"), "/dev/full");
        other.SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame();
        // No save file may appear before the list exists, because a crash could then leave some
        // files new and some old.
        Assert.Equal((0, true), (Directory.GetFiles(Folder, "*.dat").Length, ADataStorage.AnyCannotSave));
        full.Delete();
        Frame(11);
        Assert.Equal((2, false), (Directory.GetFiles(Folder, "*.dat").Length, ADataStorage.AnyCannotSave));
    }

    [Fact]
    public void A_save_file_that_was_not_loaded_yet_is_not_overwritten()
    {
        _purse.SaveObject.Gems = 2.5;
        Change(50, DirtyFlag.Immediate);
        // Stands for a write that a crash interrupted. No list mentions it, so it must not be
        // used.
        File.WriteAllText(PathOf("purse.dat.new"), "half a fi");
        Restart(killed: true);
        _purse = Open();
        // The new storage has not read its file yet, so writing 11 now would destroy the 50 coins.
        Change(11, DirtyFlag.Immediate);
        _purse.LoadAsync(_ => Log.Add("loaded"));
        _purse.SaveObject.SetDirty(DirtyFlag.OnEndOfFrame);
        Assert.False(_purse.Save());
        Until(() => Log.Count > 0);
        Frame(11);
        // The loaded values win over the change to 11 made before loading, and the object ends up
        // clean, so nothing is written later.
        Assert.Equal((50, 2.5, 50), (_purse.SaveObject.Coins, _purse.SaveObject.Gems, CoinsOnDisk));
        Assert.False(_purse.IsDirty());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_save_file_that_cannot_be_read_is_not_overwritten(bool hasOldBackup)
    {
        Change(20, DirtyFlag.Immediate);
        // The backup is made while the file contains 20, before the change to 40. Reading 20 later
        // thus shows that the backup was used, and 10 that there was none.
        if (hasOldBackup) SaveBackups.Begin();
        Frame();
        Change(40, DirtyFlag.Immediate);
        Restart(killed: true);
        _purse = Open();
        File.Move(PathOf("purse.dat"), PathOf("whole"));
        Installed.Link(PathOf("purse.dat"), "/proc/self/mem"); // reading this file always fails
        // The callback must come even if the file cannot be read, since a game that waits for it
        // would not go on.
        LoadingUtility.Load(_purse, () => Log.Add("called back"));
        Until(() => LoadingUtility.NumProcessesRunning == 0);
        Assert.Equal(("called back", hasOldBackup ? 20 : 10), (TakeLog(), _purse.SaveObject.Coins));
        // Tries the ways of saving one after another: at once, by another attempt after a second
        // and at a pause.
        Change(11, DirtyFlag.Immediate);
        Frame(11);
        Run.Step(0.1f, minimised: true);
        Assert.Equal((true, true), (_purse.IsUnread, ADataStorage.AnyCannotSave)); // AnyCannotSave makes the game warn the player
        // A save would have replaced the link with an ordinary file.
        Assert.NotNull(new FileInfo(PathOf("purse.dat")).LinkTarget);

        File.Move(PathOf("whole"), PathOf("purse.dat"), overwrite: true);
        Frame(11);
        // The file can be read again, but the purse has not read it, so its 11 coins still must
        // not replace the 40. The call of Load below ends this state and drops the 11.
        Assert.Equal((40, true), (CoinsOnDisk, ADataStorage.AnyCannotSave));
        _purse.Load();
        Assert.Equal((40, false), (_purse.SaveObject.Coins, ADataStorage.AnyCannotSave));
    }

    [Fact]
    public void A_save_file_that_appears_only_after_loading_is_not_overwritten()
    {
        // Loading finds no file, so the storage knows of none. A file that is there at the next
        // save must come from elsewhere.
        _purse.Load();
        File.WriteAllText(PathOf("purse.dat"), "the player's");
        Change(11, DirtyFlag.Immediate);
        Assert.Equal("the player's", File.ReadAllText(PathOf("purse.dat")));
        Assert.True(ADataStorage.AnyCannotSave); // AnyCannotSave makes the game warn the player
    }

    [Theory]
    [InlineData("sesam", "", 10)]
    [InlineData("sesam", "kOTw6Xfq4n4vPu1Ugds16w==", 10)]
    [InlineData(null, """{"c":40,"names":["a""", 40)]
    [InlineData(null, """{"c":"many"}""", 10)]
    [InlineData(null, "{\"c\":40,\"n\uFFFDmes\":[\"a\"]}", 40)] // counts as damaged although the JSON is valid, because \uFFFD stands for undecodable bytes
    public void A_damaged_save_file_is_copied_and_the_first_copy_is_never_overwritten(string? keyWord, string damaged, long coins)
    {
        // The second round adds a space to the damaged text, so the copy equals the text without
        // it only if the first copy was kept.
        for (int i = 0; i < 2; i++)
        {
            File.WriteAllText(PathOf("box.dat"), damaged + new string(' ', i));
            var box = Open("box", keyWord);
            box.Load();
            Assert.Equal(coins, box.SaveObject.Coins);
            Assert.Equal(damaged, File.ReadAllText(PathOf("box.bkp")));
            // Replacing the damaged file is allowed now, because its copy exists.
            Assert.True(box.Save());
            Assert.NotEqual(damaged, File.ReadAllText(PathOf("box.dat")));
            box.Dispose();
        }
    }

    /// <summary>A field with an invalid value keeps its default, and invalid elements of a list are left out.</summary>
    [Theory]
    [InlineData("""{"names":null,"c":40}""", 40, "")]
    [InlineData("""{"c":null,"g":null,"names":["a",null,"b"]}""", 10, "ab")]
    [InlineData("""{"c":"many","names":["a",{"x":[1]},"b"]}""", 10, "ab")]
    [InlineData("""{"names":{"a":1},"g":[[]],"c":40}""", 40, "")]
    public void An_invalid_value_in_a_save_file_does_not_affect_the_other_values(string text, long coins, string names)
    {
        File.WriteAllText(PathOf("box.dat"), text);
        var box = Open("box", keyWord: null);
        box.Load();
        // The gems are 1 in each case, whether their value is missing, null or of the wrong kind.
        Assert.Equal((coins, names, 1), (box.SaveObject.Coins, string.Concat(box.SaveObject.Names), box.SaveObject.Gems));
    }

    /// <summary>
    /// The file is restored if it alone is lost or unreadable. If the game deleted it, or if all
    /// save files are gone together, the backup is left unused and the defaults apply.
    /// </summary>
    [Theory]
    [InlineData("gone", 11)]
    [InlineData("zeros", 11)]
    [InlineData("of another machine", 11)]
    [InlineData("unreadable", 11)]
    [InlineData("deleted by the game", 10)]
    [InlineData("gone like all others", 10)]
    public void A_lost_or_unreadable_save_is_restored_from_its_backup_unless_deleted_on_purpose(string loss, long coins)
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
        // The text is whole but encrypted for another device. Its 12 coins differ from the 11 in
        // the backup, so the result shows which one was read.
        if (loss == "of another machine") File.WriteAllText(file, DataStorageUtils.MakeCrypt("far away", "sesam").Encrypt("""{"c":12}"""));
        if (loss == "unreadable")
        {
            File.Delete(file);
            Installed.Link(file, "/proc/self/mem");
        }
        Assert.Equal(coins, CoinsOnDisk);
    }

    [Fact]
    public void A_truncated_backup_is_not_used_instead_of_a_damaged_save()
    {
        Open("box", keyWord: null).SetDirty(DirtyFlag.OnEndOfFrame);
        SaveBackups.Begin();
        Restart();
        // The folder holds two files of this name, the save and its copy, and the path of the copy
        // contains "copies-". The copy is cut off after a value of 1.
        File.WriteAllText(Directory.GetFiles(Folder, "box.dat", SearchOption.AllDirectories).Single(file => file.Contains("copies-")), """{"c":1""");
        File.WriteAllText(PathOf("box.dat"), "{\"c\":40,\"names\":[\"\uFFFD\"]}");
        var box = Open("box", keyWord: null);
        box.Load();
        // The save is damaged but its coins can still be read, so 40 is better than the 1 from the
        // incomplete copy.
        Assert.Equal(40, box.SaveObject.Coins);
    }

    [Fact]
    public void A_locked_backup_file_does_not_delay_closing_the_game()
    {
        Open("other").SetDirty(DirtyFlag.OnEndOfFrame);
        Change(11, DirtyFlag.OnEndOfFrame);
        Frame();
        SaveBackups.Begin();
        // Waits for two save files and a copy of each.
        Until(() => Directory.GetFiles(Folder, "*.dat", SearchOption.AllDirectories).Length == 4);
        foreach (string copy in Directory.GetFiles(Directory.GetDirectories(Folder, "copies-*").Single()))
        {
            // A directory in the place of each copy prevents the backup from being renewed, while
            // the save files themselves stay free.
            File.Delete(copy);
            Directory.CreateDirectory(copy);
        }
        Change(12, DirtyFlag.OnApplicationPause);
        var time = System.Diagnostics.Stopwatch.StartNew();
        Restart();
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 1);
    }

    /// <summary>Virus scanners and cloud folders can lock a file for a while.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_save_whose_file_is_locked_when_the_game_is_closed_is_not_lost(bool isUnlockedSoon)
    {
        Open("other").SetDirty(DirtyFlag.OnApplicationPause);
        Change(11, DirtyFlag.OnApplicationPause);
        var held = Directory.CreateDirectory(PathOf("purse.dat"));
        // Removes the obstacle while Restart is under way, so closing the game has to try for a
        // while before it gives up.
        if (isUnlockedSoon) Soon(held.Delete);
        Restart();
        // If the obstacle stays, the list remains on the disk as a note that a new file still has
        // to be moved into place.
        Assert.Equal(!isUnlockedSoon, File.Exists(PathOf("saved-together")));
        if (!isUnlockedSoon) held.Delete();
        // The waiting file is completed when the save is next read, so 11 appears without another
        // call of Change.
        Assert.Equal(11, CoinsOnDisk);
    }

    [Fact]
    public void A_save_that_a_locked_file_has_interrupted_is_not_completed_if_the_game_ends_because_of_another_computer()
    {
        Change(11, DirtyFlag.OnApplicationPause);
        var held = Directory.CreateDirectory(PathOf("purse.dat"));
        Run.Step(0.1f, minimised: true);
        held.Delete();
        // The save of another computer counts as newer here, so the content left waiting must be
        // discarded and not completed at the next start.
        Run.EndWithoutSaving("another computer has saved");
        Restart(killed: true);
        Assert.Equal(10, CoinsOnDisk);
    }

    [Fact]
    public void A_damaged_save_file_is_not_overwritten_before_it_could_be_copied()
    {
        File.WriteAllText(PathOf("purse.dat"), "damaged");
        // Blocks the temporary file of the copy, so the damaged text cannot be kept anywhere else
        // yet.
        var stop = Directory.CreateDirectory(PathOf("purse.bkp.new"));
        _purse.Load();
        Change(11, DirtyFlag.Immediate);
        Assert.Equal("damaged", File.ReadAllText(PathOf("purse.dat")));

        stop.Delete();
        // One attempt now has to do both in this order: copy the damaged text, then write 11 over
        // it.
        Frame(11);
        Assert.Equal(("damaged", 11), (File.ReadAllText(PathOf("purse.bkp")), CoinsOnDisk));
    }

    [Fact]
    public void LoadingUtility_loads_one_save_file_after_another_and_creates_missing_files()
    {
        var second = Open("second");
        LoadingUtility.Load(_purse, () => Log.Add($"first {File.Exists(PathOf("purse.dat"))} {second.SaveFileExists}"));
        LoadingUtility.Load(second, () => throw new InvalidOperationException("broken"));
        LoadingUtility.Load(second, () => Log.Add($"third {second.SaveFileExists}"));
        // Counts the loads that are still waiting as well as the one in progress.
        Assert.Equal(3, LoadingUtility.NumProcessesRunning);
        Until(() => LoadingUtility.NumProcessesRunning == 0);
        // "False" shows that the second file is not touched before the first callback has run. The
        // exception of the second callback must not stop the third load.
        Assert.Equal("first True False third True", TakeLog());
        ExpectFault("broken");
    }

    sealed class Hasty : AJsonSaveObjectDirty
    {
        /// <summary>
        /// Makes the object dirty while it is still being filled with defaults, which the storage
        /// must refuse with an exception.
        /// </summary>
        public override void WriteDefaults() => SetDirty(DirtyFlag.OnEndOfFrame);
    }

    sealed class Garden : AJsonSaveObjectDirty
    {
        [JsonProperty] public Size Size { get; set; }
        [JsonProperty] public ODouble Water { get; set; } = new();

        [JsonProperty] public SerializableDictionary<string, int> Plants { get; set; } = [];

        /// <summary>
        /// Sets the value inside Water and keeps the object itself, whereas the dictionary is
        /// replaced.
        /// </summary>
        public override void WriteDefaults() => (Size, Water.Value, Plants) = (default, 0, []);
    }

    [Fact]
    public void Sizes_and_observable_numbers_and_dictionaries_can_be_saved_and_loaded()
    {
        var garden = new JsonDataStorageDirty<Garden>("garden", "green");
        garden.SaveObject.Size = new(3, 2);
        garden.SaveObject.Water += 0.5;
        garden.SaveObject.Plants = new() { ["rose"] = 2, ["aster"] = 5 };
        garden.SetDirty(DirtyFlag.Immediate);
        var read = new JsonDataStorage<Garden>("garden", "green", autoLoad: true).SaveObject;
        Assert.Equal((new Size(3, 2), 0.5), (read.Size, read.Water.Value));
        // The entries must come back in the order in which they were added, not sorted by key.
        Assert.Equal([new("rose", 2), new("aster", 5)], read.Plants.ToArray());
    }

    [Fact]
    public void Creating_the_storage_of_a_save_object_throws_an_exception_if_the_object_calls_SetDirty_in_WriteDefaults() =>
        Assert.Throws<InvalidOperationException>(() => new JsonDataStorageDirty<Hasty>("hasty", null));

    [Fact]
    public void A_deleted_save_file_is_not_written_again_when_the_game_is_closed()
    {
        Change(11, DirtyFlag.Immediate);
        _purse.DeleteData();
        Restart();
        // Deleting also resets the object in memory to its 10 coins and clears the pending state,
        // so closing the game has nothing to write.
        Assert.Equal((10, false), (_purse.SaveObject.Coins, File.Exists(PathOf("purse.dat"))));
    }

    /// <summary>The file would otherwise contain the name that the compiler gives to the backing field.</summary>
    [Fact]
    public void Every_saved_backing_field_has_an_explicit_name_in_the_save_file()
    {
        // Looks at the private fields of all types in both assemblies and keeps those that the
        // compiler made for a property and that carry a JsonProperty attribute.
        var fields = new[] { typeof(ASaveObject), typeof(AppDataSO) }.SelectMany(static type => type.Assembly.GetTypes())
            .SelectMany(static type => type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            .Where(static field => field.IsDefined(typeof(CompilerGeneratedAttribute)) && field.IsDefined(typeof(JsonPropertyAttribute)))
            .ToList();
        // Makes sure that the search finds such fields at all, because the next check would also
        // pass with an empty list.
        Assert.Contains(fields, static field => field.DeclaringType == typeof(AppDataSO));
        Assert.DoesNotContain(fields, static field => field.GetCustomAttribute<JsonPropertyAttribute>()!.PropertyName == null);
    }
}
