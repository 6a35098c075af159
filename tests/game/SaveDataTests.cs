/*
 * Checks that saved state survives a restart of the game and in which order the code waiting for
 * it runs. Tests of the whole game call Start, change SaveData.AppData, then call Restart and
 * Start and fetch the data afresh. The board test opens its own storage file, and the remaining
 * ones use bare save objects. Reading SaveData.AppData before Start throws.
 */
namespace Tests;

public class SaveDataTests() : GameTest(GameStart.Assembly)
{
    /// <summary>
    /// Boots the game as version 1.minor.0.0 and waits until both the saves and the remote
    /// configuration have finished. The second LoadAsync checks that a repeated request leaves the
    /// data loaded.
    /// </summary>
    void Start(int minor = 0)
    {
        AGame.SetRoot(() => new UnitorGame { GameVersion = new() { Version = new(1, minor, 0, 0) } });
        Scenes.Active.Add(new SceneObject("saves") { new TriggerGlobalDataLoad() });
        SaveData.LoadAsync();
        Until(() => SaveData.IsLoaded && RemoteConfigFetcher.HasEnded);
        SaveData.LoadAsync();
        Assert.True(SaveData.IsLoaded);
    }

    [Fact]
    public void Callbacks_for_loaded_saves_run_in_order_of_priority_even_if_one_of_them_fails()
    {
        // Twice is queued two times at the default priority but runs once there, and once more at
        // VeryLate, so duplicates are dropped only within one priority. The callback that throws
        // does not stop the later ones.
        SaveData.DoWhenLoaded(() => Log.Add("late"), CallOrderPriority.Late);
        SaveData.DoWhenLoaded(Twice);
        SaveData.DoWhenLoaded(() => throw new InvalidOperationException("unlucky"));
        SaveData.DoWhenLoaded(Twice);
        // This callback registers another one while callbacks are already running. Inner then runs
        // at once, before late, although its priority is VeryLate.
        SaveData.DoWhenLoaded(() => SaveData.DoWhenLoaded(() => Log.Add("inner"), CallOrderPriority.VeryLate));
        SaveData.DoWhenLoaded(() => Log.Add("early"), CallOrderPriority.VeryEarly);
        SaveData.DoWhenLoaded(Twice, CallOrderPriority.VeryLate);
        Assert.Throws<InvalidOperationException>(() => SaveData.AppData);
        Start();
        ExpectFault("unlucky");
        Assert.Equal("early twice inner late twice", TakeLog());

        void Twice() => Log.Add("twice");
    }

    [Fact]
    public void The_first_start_of_a_new_game_version_ignores_cached_remote_values()
    {
        var asked = new List<TimeSpan?>();
        foreach (int version in new[] { 0, 0, 1, 1 })
        {
            Start(version);
            asked.Add(RemoteConfigClient.LastCacheExpiration);
            SaveData.AppData.AppOpenCount++;
            SaveData.AppData.TryRegisterPlayedVersion(new Version(1, version, 0, 0));
            Frame();
            Restart();
        }
        Assert.Equal([TimeSpan.Zero, null, TimeSpan.Zero, null], asked);
    }

    [Fact]
    public void HasPlayedVersion_can_ignore_the_last_parts_of_a_version_number()
    {
        var app = new AppDataSO();
        app.TryRegisterPlayedVersion(new(1, 4, 2, 7));
        Assert.True(app.HasPlayedVersion(new(1, 4, 0, 0), Version.Category.Minor));
        Assert.False(app.HasPlayedVersion(new(1, 4, 0, 0), Version.Category.Patch));
    }

    [Fact]
    public void After_a_restart_of_the_game_the_players_name_and_settings_and_tutorial_progress_and_purchase_history_are_restored()
    {
        Start();
        var app = SaveData.AppData;
        string guest = app.PlayerName;
        Assert.Matches("^Guest[1-9][0-9]{5}$", guest);
        Assert.True(app is { MusicEnabled: true, SoundsEnabled: true, LowFPSModeEnabled: false, CrossPromoVidPackageIndex: -1 });
        (app.MusicEnabled, app.AvatarType, app.IsUserTrackedBySessionRecording) = (false, AvatarType.Female, false);
        app.SetTutorialFlagCompleted("intro", true);
        app.SetTutorialFlagCompleted("merge", true);
        app.SetTutorialFlagCompleted("merge", false);
        app.RecordFeatureVisit("Quests");
        app.RecordFeatureVisit("Quests");
        app.RegisterSpecialOfferBought("pack");
        app.RecordMysteryBoxReward(new(RewardType.Unit, 7), index: 4, currentUnitLevel: 9);
        app.FlagCrossPromoEntryAsRewardPending("boats", "button", "", "", "", "", new(CurrencyID.Diamonds, 5));
        app.EngagementTimeSO.RecordedTimeSeconds = 90;
        // The test clock stands still while no frame runs, so this is also the time recorded for
        // the visits and the purchase above.
        var visited = Run.Clock.UtcNow;
        Restart();

        Start();
        app = SaveData.AppData;
        Assert.Equal((guest, false, AvatarType.Female, false),
            (app.PlayerName, app.MusicEnabled, app.AvatarType, app.IsUserTrackedBySessionRecording));
        Assert.Equal((true, false), (app.IsTutorialFlagCompleted("intro"), app.IsTutorialFlagCompleted("merge")));
        Assert.Equal((2, visited), (app.GetFeatureVisitData("Quests").NumTimesVisited, app.GetFeatureVisitData("Quests").LastVisitTime));
        Assert.True(app.TryGetSpecialOfferLastBoughtTime("pack", out var bought));
        Assert.Equal((1, visited), (app.GetNumTimesSpecialOfferBought("pack"), bought));
        // Index 4 fills the fifth of six places, and places without a reward are null.
        Assert.Equal([null, null, null, null, new(RewardType.Unit, 7), null], app.LatestRecordedMysteryRewards);
        Assert.Equal(new CurrencyAmount(CurrencyID.Diamonds, 5), app.CrossPromotionCooldownRecords["boats"].PromisedReward);
        Assert.Equal(90, app.EngagementTimeSO.RecordedTimeSeconds);
    }

    [Fact]
    public void Save_data_with_older_field_names_can_still_be_read()
    {
        const string older = """{"RecordedTimeSeconds":90,"TrackingStartTimestamp":-1,"FirstTrackingStartTimestamp":null,"LastKnownRetentionDay":3}""";
        var time = JsonDataStorageUtils.Deserialize<EngagementTimeSO>(older)!;
        // Writing uses the short names, and the missing first timestamp is written as 0 although
        // the property stays null.
        Assert.Equal("""{"fs":0,"rec":90,"s":-1,"r":3}""", JsonDataStorageUtils.Serialize(time));
        Assert.Null(time.FirstTrackingStartTimestamp);
        var visits = JsonDataStorageUtils.Deserialize<FeatureAlertData>("""{"LastVisitTime":"2031-05-04T12:00:00Z","NumTimesVisited":2}""")!;
        Assert.Equal((new DateTime(2031, 5, 4, 12, 0, 0), 2), (visits.LastVisitTime, visits.NumTimesVisited));
        Assert.Contains("\"_numTimesVisited\":2", JsonDataStorageUtils.Serialize(visits));
    }

    static JsonDataStorageDirty<T> Open<T>(string file) where T : ASaveObjectDirty, new() => new(file, "word", autoLoad: true);

    [Fact]
    public void The_saved_board_restores_every_kind_of_item_and_is_marked_for_saving_when_an_item_changes()
    {
        var storage = Open<SlotsSO>("board");
        var board = storage.SaveObject;
        // Asking for slot 6 creates slots 0 to 6, so two empty slots follow the five items after
        // the restart. With allowSave off, this does not mark the storage as changed.
        board.GetOrCreateSlot(6, allowSave: false);
        Assert.False(storage.IsDirty());
        ASlotItemSO[] items = [new UnitSO { Level = 3 }, new UnitBoxSO(), new BoostBoxSO(), new RateBoxSO(), new PromoCodeBoxSO()];
        for (int i = 0; i < items.Length; i++) board.Slots[i].Content = items[i];
        board.EnqueueUnitBox(new() { UnitLevel = 8 });
        board.EnqueueUnitBox(new() { UnitLevel = 9 });
        Frame();
        Assert.False(storage.IsDirty());
        Restart();

        storage = Open<SlotsSO>("board");
        board = storage.SaveObject;
        Assert.Equal([.. items.Select(item => item.GetType()), null, null], board.Slots.Select(slot => slot.Content?.GetType()));
        Assert.Equal((8, 9), (board.DequeueUnitBox().UnitLevel, board.DequeueUnitBox().UnitLevel));
        var unit = (UnitSO)board.Slots[0].Content!;
        Assert.Equal((3, false), (unit.Level, unit.IsEarning));
        // The frame saves what the two dequeues changed, so that the next check sees only the
        // effect of IsEarning.
        Frame();
        unit.IsEarning = true;
        Assert.True(storage.IsDirty());
        // Once taken off the board, the unit no longer marks it as changed, even though IsEarning
        // really flips from true to false.
        board.Slots[0].Content = null;
        Frame();
        unit.IsEarning = false;
        Assert.False(storage.IsDirty());
    }

    [Fact]
    public void The_game_forgets_after_a_day_that_it_has_offered_a_free_upgrade()
    {
        var statistics = new StatisticsSO();
        var now = Run.Clock.UtcNow;
        Assert.Equal(default, statistics.GetLastItemInTimestamps());
        // The offers lie 5 hours ahead and 30, 24, 23 and 1 hours back. Only one counts, so
        // counting another, such as the one exactly 24 hours old, would break the total. The last
        // timestamp belongs to the offer added last, even though it was declined and is not the
        // latest.
        foreach (var (hours, accepted) in new[] { (-5, true), (30, true), (24, true), (23, true), (1, false) })
            statistics.AddFreeUnitTimestamp(now.AddHours(-hours), accepted);
        Assert.Equal((1, now.AddHours(-1)), (statistics.FreeUnitsTimestampsCount(now), statistics.GetLastItemInTimestamps()));
    }
}
