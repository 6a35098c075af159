/*
 * Checks what the game writes to its activity files, to the recording of clicks and to a local
 * server. Most tests pass an action to AssertLines, which compares only the lines added by that
 * action, after Shorten has removed the changing times and simplified the quotes. Some actions
 * trigger an event directly, others tap through the real screens. The server tests compare the
 * received events with the written lines, and the last tests restart the game to check which state
 * survives.
 */
using System.Text.Encodings.Web;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Tests the analytics events that the game writes to a file on the player's computer.</summary>
public class RecordTests : ServedGameTest
{
    /// <summary>
    /// Reads the files again on each use and joins them in the ordinal order of their names.
    /// AssertLines relies on new lines coming last, so a new file must have a name that sorts after
    /// the older ones.
    /// </summary>
    string[] Lines => [.. Directory.GetFiles(Path.Combine(Folder, "services", "activity")).Order(StringComparer.Ordinal).SelectMany(File.ReadAllLines)];

    /// <summary>Returns an analytics event in a short form: without its time, the played seconds and the quotes around names.</summary>
    static string Shorten(string line)
    {
        var note = JsonNode.Parse(line)!.AsObject();
        // Checks the time before it is dropped: it must lie on the test clock's day, at an hour
        // from 10 to 19 UTC, and have no fractions of a second.
        Assert.Matches("^2031-05-04T1[0-9:]+Z$", note["at"]!.GetValue<string>());
        note.Remove("at");
        note.Remove("timeInGame");
        string text = note.ToJsonString(new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }).Replace('"', '\'').Replace(@"\'", "\"");
        // Removes the quotes around names at both levels; \1 requires the closing quote to be of
        // the same kind as the opening one. A user action is then shortened further, from its
        // event and actName to a single action.
        return Regex.Replace(text, """(['"])(\w+)\1:""", "$2:").Replace("event:'userAction',actName:", "action:");
    }

    /// <summary>
    /// Pairs an event with all the lines it must produce, joined by spaces where there are several.
    /// Some values change on the way: 2.96 diamonds are written as 3 gems, and a time skip of 5 as
    /// 300, which is 5 × 60. A missing button becomes Undefined, while a missing third value of a
    /// promotion video leaves an empty place between two semicolons. The unit level is 1
    /// throughout, because each case starts its own game.
    /// </summary>
    public static readonly TheoryData<IEvent, string> GameEvents = new()
    {
        { new EventSpeedUpActivated(null, 3, 120, 2), "{action:'main_turbo',gemsSpent:3,actReward:'120',turboSpeed:2,currentUnitLevel:1}" },
        { new EventFreeUnitForVideo(4), """{action:'freeUnit',adWatched:1,actReward:'{unitLevel:"4"}',currentUnitLevel:1}""" },
        { new EventAutoMergeActivated(true, 12.5f), "{action:'autoPlay',adWatched:1,actReward:'12.5',currentUnitLevel:1}" },
        { new EventFreeGemsClaimResult(3, null, true), "{action:'main_gemsFree',actCancel:1,currentUnitLevel:1}" },
        { new EventCodeBoxResult(null, false, 5), """{action:'codeBox',gemsGained:0,actReward:'{gems:"5"}',actCancel:0,currentUnitLevel:1}""" },
        {
            new EventRateAppResult(5, 0, 5, false),
            """{action:'rateBox',actContext:'5',gemsGained:0,actReward:'{goldBox:"5"}',actCancel:0,currentUnitLevel:1}"""
        },
        { new EventFreeUpgradeResult(true, null, 6, false), "{action:'main_unitUpgrade',adWatched:1,actReward:'6',actCancel:0,currentUnitLevel:1}" },
        {
            new EventBoostBoxResult(null, 5, false, One("speedUp", 90)),
            """{action:'main_boostBox',gemsSpent:5,actReward:'{speedUp:"90"}',actCancel:0,currentUnitLevel:1}"""
        },
        {
            new EventFinalMysteryBoxOpened(new Dictionary<RewardType, double> { [RewardType.Diamonds] = 2.96, [RewardType.TimeSkip] = 5 }),
            """{action:'mysteryBox',adWatched:0,actReward:'{gems:"3",coinsX5:"0",goldBox:"0",speedUp:"0",timeSkip:"300"}',boxAD:0,currentUnitLevel:1}"""
        },
        { new EventOfflineEarningsShown(), "{event:'OfflineEarningsShown'}" },
        { new EventOfflineEarningsFailsafeTrigger(), "{event:'OfflineEarningsFailsafeTrigger'}" },
        {
            new EventOfflineEarningsClaimed(true, 2, 3600),
            "{event:'OfflineEarningsAdWatched'} " +
            """{action:'offlineEarnings',adWatched:1,actContext:'{offlineSec:"3600",rewMultiplier:"2"}',currentUnitLevel:1}"""
        },
        {
            new EventSpecialOfferResult(2, 50, One("gems", 50), null, SpecialOfferSource.PopUp),
            """{action:'specialOffer_2',gemsGained:50,actReward:'{gems:"50"}',currentUnitLevel:1,actContext:'PopUp'}"""
        },
        {
            new EventLiveOpsFinished("gems", 9, 20, true),
            """{action:'liveOpsFinished',gemsGained:20,actReward:'{gems:"20"}',""" +
            """actContext:'{gameMode:"gems",maxUnitLvl:"9",clickedCP:"1"}',currentUnitLevel:1}"""
        },
        {
            new EventCrossPromoResult(null!, "org.other", 10, true),
            """{action:'crossPromo',actReward:'{gems:"10"}',actCancel:1,currentUnitLevel:1,actContext:'org.other;Undefined'}"""
        },
        {
            new EventCrossPromoResult("button", "org.other", 10, false),
            """{action:'crossPromo',actReward:'{gems:"10"}',actCancel:0,currentUnitLevel:1,actContext:'org.other;button'} {event:'cross_promo_clicked'}"""
        },
        {
            new EventCrossPromoRewardClaimed("button", "org.other", 10),
            """{action:'crossPromoReward',gemsGained:10,actReward:'{gems:"10"}',currentUnitLevel:1,actContext:'org.other;button'}"""
        },
        {
            new EventCrossPromoVidShow("org.other", "v1", "t2", "start", 0),
            "{action:'crossPromoVidShow',actContext:'org.other;v1;t2;start',currentUnitLevel:1}"
        },
        {
            new EventCrossPromoVidClick("org.other", "v1", null, "start", 10),
            """{action:'crossPromoVidClick',actReward:'{gems:"10"}',actContext:'org.other;v1;;start',currentUnitLevel:1}"""
        },
        {
            new EventCrossPromoVidReward("org.other", "v1", "t2", "start", 10),
            """{action:'crossPromoVidReward',gemsGained:10,actReward:'{gems:"10"}',actContext:'org.other;v1;t2;start',currentUnitLevel:1}"""
        },
        { new EventShopUpgradePurchase(UpgradeType.Track, 3, 600, 600), "{action:'shopUpgrade_purchase',currentUnitLevel:1,actContext:'Track;3;600;600'}" },
        {
            new EventShopUpgradeClaim(UpgradeType.OfflineEarningsCap, 3, 600, 0),
            "{action:'shopUpgrade_claim',currentUnitLevel:1,actContext:'OfflineEarningsCap;3;600;0'}"
        },
        { new EventShopUpgradeSkip(UpgradeType.Nitro, 2, 600, 30), "{action:'shopUpgrade_skip',currentUnitLevel:1,actContext:'Nitro;2;600;30'}" },
        { new EventTimePotionBought(10, 3600), """{action:'main_timePotion',gemsSpent:10,actReward:'{timeSkip:"3600"}',currentUnitLevel:1}""" },
        { new EventInterstitialShown("close"), "{property:'ads_watched_inter',value:'1'} {event:'ad_inter_0001'}" },
    };

    static Dictionary<string, double> One(string key, double amount) => new() { [key] = amount };

    [Theory, MemberData(nameof(GameEvents))]
    public void Boosts_and_offers_and_adverts_and_upgrades_are_written_to_the_analytics_file_with_their_details(IEvent gameEvent, string lines)
    {
        Start();
        // Gives the events of the game's start time to be written, so that they are not mistaken
        // for lines of the tested event.
        Advance(1);
        AssertLines(lines, () => UnitorGame.EventAggregator!.Trigger(gameEvent));
    }

    /// <summary>
    /// Remembers how many lines exist, acts, runs one frame and compares everything after that
    /// position. An unexpected extra line fails as surely as a missing one, and an empty expected
    /// text means that nothing may be written.
    /// </summary>
    void AssertLines(string lines, Action act)
    {
        int before = Lines.Length;
        act();
        Frame();
        Assert.Equal(lines, string.Join(" ", Lines[before..].Select(Shorten)));
    }

    /// <summary>
    /// The steps share one game and build on each other: once level 10 is stored, later lines
    /// report a currentUnitLevel of 10. A step that is moved needs its expected level checked
    /// again.
    /// </summary>
    [Fact]
    public void Prizes_and_sales_and_quests_and_cars_and_levels_and_videos_are_written_to_the_analytics_file()
    {
        Start();
        Advance(1);
        var bus = UnitorGame.EventAggregator!;
        var (wheel, ads) = (new RewardDefinition(RewardTypes.LegendaryBoxes, 2), AGame.Service<IAds>()!);
        // The key legBox appears only in this line, with the 2 from the prize; the usual rewards
        // are still listed, each with 0.
        AssertLines("""{action:'main_luckyWheel',adWatched:1,gemsGained:0,gemsSpent:0,""" +
            """actReward:'{gems:"0",coinsX5:"0",goldBox:"0",speedUp:"0",timeSkip:"0",legBox:"2"}',currentUnitLevel:1}""",
            () => bus.Trigger(new EventLuckyWheelSpin(true, 0, wheel.GenerateInstance())));
        AssertLines("""{action:'bigSale',adWatched:0,actCancel:1,gemsSpent:0,actReward:'{unitLevel:"4",unitCount:"3"}',currentUnitLevel:1}""",
            () => bus.Trigger(new EventBigSaleResult(new(new(Mode, 4, 3, 20), BigSaleResultType.Declined))));

        Until(() => Time.GetUtcNow().Millisecond < 100); // waits for the start of a second, because the times of a quest are whole seconds
        // Received 15 seconds ago and completed just now, which gives a timeToResolve of 15 and a
        // timeToClaim of 0 when the claim follows within the same second.
        var quest = new Quest(new()
        {
            QuestType = QuestPool.MergeSome,
            TimeReceived = Engagement.Time - 15,
            TimeCompleted = Engagement.Time,
            CurrentCount = 10,
        });
        quest.GetCompletionReward();
        AssertLines("{event:'questResult',timeToResolve:15,timeToClaim:0,questDouble:1," +
            "questName:'MergeSome',resolvedFrom:'window',currentUnitLevel:1,questReward:'{timeSkip:0,gems:3}'}",
            () => bus.Trigger(new EventQuestClaimed(quest, "window", true)));
        // A quest cancelled by prestige leaves no line. One cancelled by the player does, but
        // without timeToClaim and questDouble, since nothing was claimed.
        AssertLines("", () => bus.Trigger(new EventQuestCanceled(quest, QuestCancelSourceType.Prestige)));
        AssertLines("{event:'questResult',timeToResolve:15," +
            "questName:'MergeSome',resolvedFrom:'questCancel',currentUnitLevel:1,questReward:'{timeSkip:0,gems:3}'}",
            () => bus.Trigger(new EventQuestCanceled(quest, QuestCancelSourceType.User)));

        AssertLines("""{action:'mysteryBox',adWatched:1,actReward:'{gems:"0",coinsX5:"0",goldBox:"2",speedUp:"0",timeSkip:"0"}',boxAD:0,currentUnitLevel:1}""",
            () => bus.Trigger(new EventMysterySubBoxOpened(new(RewardType.Cars, 2), MysteryBoxes.Rewards.MysteryBoxRewardSubBoxes[0], true)));
        // Level 1 also reports a new user, whereas level 10 below adds an event of its own for
        // reaching that unit.
        AssertLines("{property:'max_merge',value:'1'} {event:'new_user'} {event:'newMaxMerge',mergeNumber:1,userLevel:1}",
            () => bus.Trigger(new EventNewUnitLevelDiscovered(1, Mode.Definition)));

        AssertLines("{property:'max_merge',value:'10'} {event:'newMaxMerge',mergeNumber:10,userLevel:1} {event:'main_reached_unit_10'}", () =>
        {
            // The event alone does not store the level, so both saved values are set first to
            // match what it announces.
            Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 10;
            bus.Trigger(new EventNewUnitLevelDiscovered(10, Mode.Definition));
        });
        AssertLines("{event:'so_far'}", () => new SendAnalyticsEvent { EventName = "so_far" }.Execute());
        AssertLines("{event:'levelUp',level:2,currentUnitLevel:10,levelReward:'{gems:5}'}",
            () => Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(2, One("gems", 5)));
        // The cancelled video comes first to show that it is not counted: the watched video after
        // it still reports 1 as the total. The short context wheel is written as main_wheel in
        // both cases.
        AssertLines("{event:'video_ad_cancel',context:'main_wheel'}", () => ads.OnRewardedVideoResultSignal.Dispatch("wheel", false));
        AssertLines("{property:'ads_watched_rew',value:'1'} {event:'video_ad_watched',context:'main_wheel'} {event:'ad_rew_0001'}",
            () => ads.OnRewardedVideoResultSignal.Dispatch("wheel", true));
    }

    [Fact]
    public void A_car_bought_for_diamonds_in_the_shop_is_written_to_the_analytics_file()
    {
        Start();
        // Level 4 has to be discovered before the shop is opened, so that the car of level 2 can
        // be bought there for diamonds. The price of 6 leaves 14 of the 20 that the player starts
        // with.
        Discover(4);
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(1);
        var cherryPip = SceneObject.FindAll<ShopUnitEntryDisplay>().Single(row => row.Level == 2);
        AssertLines("{property:'inv_gems',value:'14'} {action:'main_unitBought',gemsSpent:6,actReward:'2',currentUnitLevel:4}",
            () => Tap(cherryPip.UnitPurchaseDisplay.Button));
    }

    [Fact]
    public void Opened_mystery_boxes_and_their_tutorial_are_written_to_the_analytics_file()
    {
        Start();
        Discover(12);
        // Stores a reward of two gold boxes before the window opens, and the tutorial below then
        // hands out exactly this reward.
        SaveData.AppData.RecordMysteryBoxReward(new(RewardType.Cars, 2), index: 0, currentUnitLevel: 12);
        Tap(SceneObject.FindFirst<Flyout>()!.GetInChildren<Button>()!);
        Advance(0.5);
        AssertLines("{event:'tutorial_progress',type:'mysteryBox',step:0} {event:'tutorial_progress',type:'mysteryBox',step:1} " +
            """{action:'mysteryBox',actReward:'{gems:"0",coinsX5:"0",goldBox:"2",speedUp:"0",timeSkip:"0"}',boxAD:0,currentUnitLevel:12}""", () =>
            {
                Tap(SceneObject.FindAll<Button>().Single(button => button.Name == "Boxes"));
                // Follows the tutorial's hand step by step until FollowHand reports true; the two
                // tutorial steps and the opened box are all written during this one action.
                Until(() => FollowHand(seconds: 1));
            });
        // The 20 gems from the box are added to the 20 that the player already had, hence the
        // balance of 40.
        AssertLines("{property:'inv_gems',value:'40'} " +
            """{action:'mysteryBox',adWatched:0,actReward:'{gems:"20",coinsX5:"0",goldBox:"4",speedUp:"0",timeSkip:"3600"}',boxAD:1,currentUnitLevel:12}""",
            () => AGame.Service<MysteryBoxManager>()!.ClaimMysteryBox());
    }

    [Fact]
    public void A_change_to_another_screen_of_the_game_is_written_to_the_analytics_file()
    {
        Start();
        Advance(1);
        AssertLines("{event:'screenView',name:'Default',class:'Gallery'}", () =>
        {
            UnitorGame.ScreenMgr!.ChangeScreen(GalleryController.ID);
            // A change of screen takes time, so both conditions are needed: the gallery is the
            // current screen and no further change is pending.
            Until(() => UnitorGame.ScreenMgr is { NextScreenName: null, CurrentScreenID: GalleryController.ID });
        });
    }

    [Fact]
    public void The_server_gets_each_analytics_event_once_even_if_the_game_or_server_restarts()
    {
        var server = Open();
        // The port is kept because the second server must answer at the address that the game
        // already has in its settings.
        int port = new Uri(server.Address).Port;
        StartWithConsent(server);
        Until(() => GameMode.Current != null);
        Until(() => server.Events.Count > 0); // the game is killed before it gets the server's answer
        Restart(killed: true);
        Start();
        Advance(12);
        // From here on nobody answers, so the time potion event below can only reach the server
        // after the restart, from what the game has kept on disk.
        server.Dispose();
        UnitorGame.EventAggregator!.Trigger(new EventTimePotionBought(10, 3600));
        Advance(12);
        Restart();
        using var again = Open(port);
        Start();
        Advance(15);
        string[] written = Lines, sent = [.. again.Events];
        Assert.Contains(sent, line => line.Contains("timePotion"));
        // The received events must equal the beginning of the written lines. This one comparison
        // rules out gaps, duplicates and a changed order, including for the events that were sent
        // just before the game was killed.
        Assert.Equal(written[..sent.Length], sent);
        Assert.InRange(written.Length - sent.Length, 0, 20); // events of the last seconds may still be unsent
    }

    [Fact]
    public void If_recording_is_switched_off_no_events_or_clicks_are_written_and_the_server_gets_nothing()
    {
        using var server = Open();
        StartWithConsent(server);
        WriteServiceSettings($$"""{"server": "{{server.Address}}", "record": false}""");
        // Selects the player for click recording with certainty, so that a missing recording can
        // only be due to the record setting.
        WriteRemoteValues("""{"session_recording": {"Enabled": true, "AllowNewUsers": true, "ChanceToRecordUser": 1}}""");
        Restart();
        Start();
        Buy();
        Advance(15);
        // The search includes subfolders, so it covers the activity folder as well as the
        // recording file beside it.
        Assert.Empty(Directory.GetFiles(Path.Combine(Folder, "services"), "*.jsonl", SearchOption.AllDirectories));
        Assert.Empty(server.Events);
    }

    [Fact]
    public void An_analytics_event_before_the_players_consent_is_reported_as_not_sent()
    {
        // The component is put into the scene by itself, without starting the game or giving
        // consent, so it is never initialised. The event must then be reported as a fault instead
        // of throwing an exception.
        var server = new CloudAnalyticsImplementation();
        Scenes.Active.Add(new SceneObject("server") { server });
        server.LogEvent("lap");
        ExpectFault("[CloudAnalyticsImplementation] Server not initialized! Event 'lap' will not be logged");
    }

    /// <param name="values">The remote settings for session recording at the first start of the game.</param>
    /// <param name="later">The remote settings for session recording from the second start on; null if they stay the same.</param>
    /// <param name="recorded">1 for each start whose session is recorded, 0 for the others.</param>
    [Theory]
    [InlineData("{'Enabled':true,'AllowNewUsers':true,'ChanceToRecordUser':1,'MaxSessions':3}", null, "1110")]
    [InlineData("{'Enabled':true,'AllowNewUsers':false,'ChanceToRecordUser':1}", "{'Enabled':true,'AllowNewUsers':true,'ChanceToRecordUser':1}", "0000")]
    [InlineData("'nonsense'", "{'Enabled':true,'AllowNewUsers':true,'ChanceToRecordUser':1}", "0111")]
    public void A_players_clicks_are_recorded_only_if_remote_settings_select_the_player_and_only_in_a_limited_number_of_game_sessions(
        string values, string? later, string recorded)
    {
        // The three cases show when the choice is made. With MaxSessions 3, the fourth start is no
        // longer recorded. A player refused at the first start stays refused, although later
        // settings would allow new users. Settings that are a mere string decide nothing, so the
        // valid ones from the second start on still select the player.
        string file = Path.Combine(Folder, "services", "recording.jsonl");
        string found = "";
        for (int run = 0; run < recorded.Length; run++)
        {
            if (run > 0) Restart();
            // The settings are written before each start so that the game finds them when it
            // begins. Single quotes keep the test data readable and become double quotes here to
            // make valid JSON.
            WriteRemoteValues($"{{'session_recording':{(run > 0 ? later ?? values : values)}}}".Replace('\'', '"'));
            Start();
            Buy();
            UnitorGame.WindowExt!.OpenOnTop(WindowID.Quests);
            Frame(2);
            found += File.Exists(file) ? "1" : "0";
            if (!File.Exists(file)) continue;
            string all = string.Join(" ", File.ReadAllLines(file).Select(Shorten));
            // The recording must begin with the main screen and end with the press on the buy
            // button followed by the opened window, in that order.
            Assert.Matches("^{event:'screen',name:'Main'}.* {event:'press',x:[0-9]+,y:[0-9]+,on:'MainScreen/[^']+'} {event:'window',name:'Quests'}$", all);
            // Without this, the file of a recorded session would make the next start look recorded
            // too.
            File.Delete(file);
        }
        Assert.Equal(recorded, found);
    }

    [Fact]
    public void The_played_time_excludes_pauses_and_is_null_if_an_older_version_did_not_record_it()
    {
        Start();
        Advance(40);
        // The upper limits are a few seconds above the advanced time, because starting the game
        // also takes some played time.
        Assert.InRange(Engagement.Time!.Value, 39, 43);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Advance(20);
        // Only the 20 seconds after the pause are added to the first 40; the ten minutes in the
        // background are not.
        Assert.InRange(Engagement.Time!.Value, 59, 64);
        Advance(20);
        Restart();
        Time.Move(3600);
        Start();
        // Three active periods of 40, 20 and 20 seconds make 80. The total survives the restart,
        // and the hour that passes while the game is closed adds nothing.
        Assert.InRange(Engagement.Time!.Value, 79, 87);
        // Imitates a save without any recorded time in which units have already been discovered.
        // The played time is then unknown, so the result must be null and not 0.
        SaveData.AppData.EngagementTimeSO.RecordedTimeSeconds = 0;
        SaveData.AppData.EngagementTimeSO.TrackingStartTimestamp = 0;
        Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 7;
        Assert.Null(Engagement.Time);
    }
}
