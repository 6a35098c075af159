/*
 * Checks the activity record line by line, and the count of played seconds. For each fact an event
 * is triggered, a frame is run, and the lines that have been added to the files since are compared
 * with the expected text. Told strips from each line what differs from run to run, and turns its
 * quotes so that the expected text stays readable in C#.
 */
using System.Text.Json.Nodes;
using Framework.Core.Events;
using Game.Model.Economics;
using Game.Model.Events;
using Game.Model.Root;
using Game.Model.Saves;
using Game.Services.Analytics;

namespace Tests;

/// <summary>What the game notes of how it is played, in a file that the player can read.</summary>
public class RecordTests : WholeGameTest
{
    /// <summary>
    /// The files are read anew at each call and joined in the order of their names. Lines[before..]
    /// is right only as long as new lines come last in that order.
    /// </summary>
    string[] Lines => [.. Directory.GetFiles(Path.Combine(Folder, "services", "activity")).Order(StringComparer.Ordinal).SelectMany(File.ReadAllLines)];

    /// <summary>Without the moment, and without how long was played.</summary>
    static string Told(string line)
    {
        var note = JsonNode.Parse(line)!.AsObject();
        // The moment is checked before it is dropped: it must be on the one day the tests play on,
        // between 10 and 19 o'clock, in UTC.
        Assert.Matches("^2031-05-04T1[0-9:]+Z$", note["at"]!.GetValue<string>());
        note.Remove("at");
        note.Remove("timeInGame");
        // Outer quotes become single and escaped inner ones plain: "{\"gems\":\"5\"}" is told as
        // '{"gems":"5"}'.
        return note.ToJsonString(new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }).Replace('"', '\'').Replace(@"\'", "\"");
    }

    /// <summary>
    /// An event may write several lines. They are expected in their order with a space between
    /// them, as in the last case.
    /// </summary>
    public static readonly TheoryData<IEvent, string> Facts = new()
    {
        { new EventSpeedUpActivated(null, 3, 120, 2), "{'event':'userAction','actName':'main_turbo','gemsSpent':3,'actReward':'120','turboSpeed':2,'currentUnitLevel':1}" },
        { new EventFreeUnitForVideo(4), "{'event':'userAction','actName':'freeUnit','adWatched':1,'actReward':'{\"unitLevel\":\"4\"}','currentUnitLevel':1}" },
        { new EventAutoMergeActivated(true, 12.5f), "{'event':'userAction','actName':'autoPlay','adWatched':1,'actReward':'12.5','currentUnitLevel':1}" },
        { new EventFreeGemsClaimResult(3, null, true), "{'event':'userAction','actName':'main_gemsFree','actCancel':1,'currentUnitLevel':1}" },
        { new EventCodeBoxResult(null, false, 5), "{'event':'userAction','actName':'codeBox','gemsGained':0,'actReward':'{\"gems\":\"5\"}','actCancel':0,'currentUnitLevel':1}" },
        { new EventRateAppResult(5, 0, 5, false), "{'event':'userAction','actName':'rateBox','actContext':'5','gemsGained':0,'actReward':'{\"goldBox\":\"5\"}','actCancel':0,'currentUnitLevel':1}" },
        { new EventShopUpgradeSkip(UpgradeType.Nitro, 2, 600, 30), "{'event':'userAction','actName':'shopUpgrade_skip','currentUnitLevel':1,'actContext':'Nitro;2;600;30'}" },
        { new EventTimePotionBought(10, 3600), "{'event':'userAction','actName':'main_timePotion','gemsSpent':10,'actReward':'{\"timeSkip\":\"3600\"}','currentUnitLevel':1}" },
        { new EventTutorialStepStarted("intro", 2), "{'event':'tutorial_progress','type':'intro','step':2}" },
        { new EventInterstitialShown("close"), "{'property':'ads_watched_inter','value':'1'} {'event':'ad_inter_0001'}" },
    };

    [Theory, MemberData(nameof(Facts))]
    public void A_fact_is_a_line(IEvent fact, string lines)
    {
        Start();
        // Lets the lines of the start be written first, so that they are not taken for lines of
        // the fact.
        Advance(1);
        int before = Lines.Length;
        UnitorGame.EventAggregator!.Trigger(fact);
        Frame();
        Assert.Equal(lines, string.Join(" ", Lines[before..].Select(Told)));
    }

    [Fact]
    public void Played_seconds_leave_out_pauses_and_whoever_played_before_they_were_counted()
    {
        Start();
        Advance(40);
        Assert.InRange(Engagement.Time!.Value, 39, 43);
        Away(TimeSpan.FromMinutes(10));
        Advance(20);
        // 40 + 20 seconds were played. Had the ten minutes away counted, it would be about 660.
        Assert.InRange(Engagement.Time!.Value, 59, 64);
        SaveData.AppData.EngagementTimeSO.RecordedTimeSeconds = 0;
        SaveData.AppData.EngagementTimeSO.TrackingStartTimestamp = 0;
        Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 7;
        // No recorded time beside a unit of level 7 means that somebody played before the counting
        // began. The answer is then null and not a figure that is too small.
        Assert.Null(Engagement.Time);
    }
}
