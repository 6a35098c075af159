/*
 * Turns the game's feature events into analytics records. Begin() in the other part of the class
 * calls RegisterProgress() and then RegisterUserActions(), once a game mode exists; both attach
 * handlers that run whenever a matching event arrives. Most handlers go through Action() or
 * ScreenAction(), which put the action's name into a shared user action event, while quests,
 * tutorial steps and level-ups have events of their own. Small static helpers build the
 * parameters, so that a key is spelled in one place, and they use null for a value that does not
 * apply.
 */
using System.Text.Json;
using static Game.AnalyticsRewardID;

namespace Game;

/// <summary>
/// This part of the class defines the names and parameters of the analytics events. They must not change, because the evaluation of the
/// events relies on them.
/// </summary>
public sealed partial class UnitorAnalyticsManager
{
    public const string EventUserAction = "userAction";
    public const string EventNewUser = "new_user";
    public const string EventVideoAdWatchName = "video_ad_watched";
    public const string EventVideoAdCancelName = "video_ad_cancel";
    public const string EventNotificationClicked = "notification_clicked";
    public const string EventCrossPromoClicked = "cross_promo_clicked";
    public const string EventTutorialProgress = "tutorial_progress";
    public const string EventNewUnitLevelDiscoveredName = "newMaxMerge";
    public const string EventQuestResultName = "questResult";

    /// <summary>
    /// The key for the level of a unit that the player gets for a video or in a big sale. Special offers use the key
    /// <see cref="UnitLevel"/> instead.
    /// </summary>
    const string SingleUnitLevel = "unitLevel";

    /// <summary>
    /// Pads the number with zeros to four digits: the 7th advert gives "ad_rew_0007". The caller
    /// passes only numbers accepted by IsAdNumberWorthReporting(), which limits how many different
    /// event names arise.
    /// </summary>
    public static string EventAdRewNumber(int number) => $"ad_rew_{number:0000}";
    public static string EventAdInterNumber(int number) => $"ad_inter_{number:0000}";
    public static string EventUnitLevelReached(int level) => $"main_reached_unit_{level}";

    /// <summary>
    /// Null outside of the main game mode. The check also guarantees that GameMode.Current is not
    /// null when it is dereferenced. As a property, it reads the level at the moment of each event.
    /// </summary>
    static AnalyticsParameter? Level => IsMainGameMode ? new("currentUnitLevel", GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered) : null;

    static AnalyticsParameter? Watched(bool? watched) => Flag("adWatched", watched);
    static AnalyticsParameter? Cancelled(bool? cancelled) => Flag("actCancel", cancelled);
    /// <summary>
    /// Keeps three cases apart: true gives 1, false gives 0, and null gives no parameter, so an
    /// unknown answer is not counted as a no.
    /// </summary>
    static AnalyticsParameter? Flag(string name, bool? value) => value is { } known ? new(name, known ? 1 : 0) : null;
    static AnalyticsParameter? Gained(double? gems) => Param("gemsGained", gems);
    static AnalyticsParameter? Spent(double? gems) => Param("gemsSpent", gems);
    /// <summary>
    /// Uses the same key as Reward(), but with a plain number instead of a JSON object. An action
    /// should therefore pass only one of the two.
    /// </summary>
    static AnalyticsParameter Amount(double amount) => new("actReward", Text(amount));
    static AnalyticsParameter Context(string text) => new("actContext", text);

    static AnalyticsParameter Reward(params ReadOnlySpan<(string Key, double Amount)> rewards) => new("actReward", List(rewards));
    /// <summary>
    /// The collection expression selects the overload with the span, so this is not a recursion.
    /// </summary>
    static AnalyticsParameter Reward(IReadOnlyDictionary<string, double> rewards) => Reward([.. rewards.Select(static reward => (reward.Key, reward.Value))]);

    /// <summary>Returns the amounts as a JSON object, in the given order.</summary>
    static string List(ReadOnlySpan<(string Key, double Amount)> amounts)
    {
        // The indexer overwrites, so a later amount replaces an earlier one with the same key; the
        // lucky wheel relies on this. Amounts become JSON strings, not numbers: unitLevel 12 and
        // unitCount 3 give {"unitLevel":"12","unitCount":"3"}.
        var texts = new Dictionary<string, string>();
        foreach (var (key, amount) in amounts) texts[key] = Text(amount);
        return JsonSerializer.Serialize(texts);
    }

    void Action(string name, params ReadOnlySpan<AnalyticsParameter?> parameters) => LogEvent(EventUserAction, [new("actName", name), .. parameters]);

    /// <summary>
    /// Records an action that the player can take in several game modes. The recorded name begins with the name of the current game mode
    /// or, outside of the main screen, of the current screen.
    /// </summary>
    void ScreenAction(string name, params ReadOnlySpan<AnalyticsParameter?> parameters) => Action($"{LastScreenClass}_{name}", parameters);

    /// <summary>
    /// The mode is checked when the event arrives, not at registration, so the handlers stay
    /// correct when the player switches modes.
    /// </summary>
    void OnMain<T>(Action<T> handler) where T : IEvent => RegisterEventHandler<T>(e =>
    {
        if (IsMainGameMode) handler(e);
    });

    void RegisterUserActions()
    {
        RegisterEventHandler<EventLuckyWheelSpin>(e =>
        {
            // All five usual rewards are listed with 0 first, and the one that was won comes last,
            // where List() lets it replace its zero. Winning 2 golden boxes thus gives "2" for
            // that key and "0" for the other four. Without a key for the reward type, only the
            // zeros remain.
            string? key = e.Reward.RewardType.GetAnalyticsRewardID;
            (string, double)[] all =
            [
                (Gems, 0), (EarningsX5Seconds, 0), (GoldenBoxes, 0), (SpeedUpSeconds, 0), (TimeSkipSeconds, 0),
                .. key == null ? [] : new[] { (key, e.Reward.Amount) },
            ];
            ScreenAction("luckyWheel", Watched(e.AdWatched), Gained(key == Gems ? e.Reward.Amount : 0), Spent(e.GemsSpent), Reward(all),
                ParamTimeInGame, Level);
        });
        OnMain<EventFreeUnitForVideo>(e => Action("freeUnit", Watched(true), Reward((SingleUnitLevel, e.UnitLevel)), ParamTimeInGame, Level));
        OnMain<EventBigSaleResult>(e =>
        {
            // The reward describes the units on offer, even if the player declined. The cost in
            // gems is recorded only if the player paid with gems, otherwise 0.
            var (context, result) = e.Result;
            Action("bigSale", Watched(result == BigSaleResultType.BoughtForVideo), Cancelled(result == BigSaleResultType.Declined),
                Spent(result == BigSaleResultType.BoughtForGems ? context.DiamondCost : 0),
                Reward((SingleUnitLevel, context.UnitLevel), ("unitCount", context.UnitCount)), ParamTimeInGame, Level);
        });
        RegisterEventHandler<EventFreeGemsClaimResult>(e =>
            ScreenAction("gemsFree", Watched(e.AdWatched), Gained(e.IsCancel ? null : e.Gems), Cancelled(e.IsCancel), ParamTimeInGame, Level));
        // The dictionary holds just the one reward from this box. If the definition lists no time
        // skip, 0 minutes are recorded.
        OnMain<EventMysterySubBoxOpened>(e => MysteryBox(e.WatchedAd, new Dictionary<RewardType, double>
        {
            // The reward of a time skip is an amount of coins, but MysteryBox() needs the skipped minutes.
            [e.Reward.RewardType] = e.Reward.RewardType != RewardType.TimeSkip ? e.Reward.Amount
                : e.Definition.RewardProbabilityPairs.FirstOrDefault(static pair => pair.RewardType == RewardType.TimeSkip)?.MinRewardValue ?? 0,
        }));
        OnMain<EventFinalMysteryBoxOpened>(e => MysteryBox(false, e.Rewards));
        RegisterEventHandler<EventSpeedUpActivated>(e => ScreenAction("turbo", Watched(e.AdWatched), Spent(e.GemsSpent), Amount(e.SecondsAdded),
            new("turboSpeed", (double)e.SpeedMultiplier), ParamTimeInGame, Level));
        OnMain<EventAutoMergeActivated>(e => Action("autoPlay", Watched(e.AdWatched), Amount(e.SecondsAdded), ParamTimeInGame, Level));
        RegisterEventHandler<EventFreeUpgradeResult>(e => ScreenAction("unitUpgrade", Watched(e.AdWatched), Spent(e.GemsSpent), Amount(e.UnitLevel),
            Cancelled(e.IsCancel), ParamTimeInGame, Level));
        RegisterEventHandler<EventBoostBoxResult>(e => ScreenAction("boostBox", Watched(e.AdWatched), Spent(e.GemsSpent), Reward(e.Reward),
            Cancelled(e.IsCancel), ParamTimeInGame, Level));
        OnMain<EventShopUpgradePurchase>(e => Upgrade("purchase", e));
        OnMain<EventShopUpgradeSkip>(e => Upgrade("skip", e));
        OnMain<EventShopUpgradeClaim>(e => Upgrade("claim", e));
        RegisterEventHandler<EventRateAppResult>(e => Action("rateBox", e.Rating is { } stars ? Context(Text(stars)) : null, Gained(e.GemsGained),
            Reward((GoldenBoxes, e.NumGoldenBoxesReward)), Cancelled(e.IsCancel), ParamTimeInGame, Level));
        // The reward is what was offered, while the gained gems count only after a watched video:
        // an offer of 20 gems without a video gives a reward of 20 but a gain of 0.
        RegisterEventHandler<EventCodeBoxResult>(e => Action("codeBox", Gained(e.AdWatched == true ? e.GemsOffered : 0), Reward((Gems, e.GemsOffered)),
            Watched(e.AdWatched), Cancelled(e.IsCancel), ParamTimeInGame, Level));
        RegisterEventHandler<EventOfflineEarningsShown>(_ => LogEvent("OfflineEarningsShown"));
        RegisterEventHandler<EventOfflineEarningsFailsafeTrigger>(_ => LogEvent("OfflineEarningsFailsafeTrigger"));
        RegisterEventHandler<EventOfflineEarningsClaimed>(e =>
        {
            // A watched video is recorded in every game mode, the action below only in the main
            // one, so one claim can produce two records.
            if (e.AdWatched == true) LogEvent("OfflineEarningsAdWatched");
            if (IsMainGameMode)
                Action("offlineEarnings", Watched(e.AdWatched),
                    Context(List([("offlineSec", e.OfflineDurationSeconds), ("rewMultiplier", e.RewardMultiplier)])), ParamTimeInGame, Level);
        });
        RegisterEventHandler<EventSpecialOfferResult>(e => Action($"specialOffer_{e.OfferNumber}", Gained(e.IsCancel == true ? null : e.GemsGained),
            Reward(e.Rewards), Cancelled(e.IsCancel), ParamTimeInGame, Level, Context($"{e.Source}")));
        RegisterEventHandler<EventLiveOpsFinished>(e => Action("liveOpsFinished", Gained(e.GemsGained), Reward((Gems, e.GemsGained)),
            Context(JsonSerializer.Serialize(new Dictionary<string, string>
            {
                ["gameMode"] = e.GameModeName,
                ["maxUnitLvl"] = Text(e.UnitLevelReached),
                ["clickedCP"] = e.CrossPromoClicked ? "1" : "0",
            })), ParamTimeInGame, Level));
        RegisterEventHandler<EventTimePotionBought>(e =>
            ScreenAction("timePotion", Spent(e.GemsSpent), Reward((TimeSkipSeconds, e.TimeSkipSeconds)), ParamTimeInGame, Level));
        RegisterEventHandler<EventCrossPromoResult>(e =>
        {
            // A cancelled promotion is recorded only as an action; an accepted one also triggers
            // the separate click event.
            Action("crossPromo", Reward((Gems, e.GemReward)), Cancelled(e.IsCancel), ParamTimeInGame, Level, Promoted(e.PackageName, e.Context));
            if (!e.IsCancel) LogEvent(EventCrossPromoClicked);
        });
        RegisterEventHandler<EventCrossPromoRewardClaimed>(e => Action("crossPromoReward", Gained(e.GemReward), Reward((Gems, e.GemReward)),
            ParamTimeInGame, Level, Promoted(e.PackageName, e.Context)));
        RegisterEventHandler<EventUnitBoughtForDiamonds>(e => ScreenAction("unitBought", Spent(e.GemsSpent), Amount(e.UnitLevel), ParamTimeInGame, Level));
        RegisterEventHandler<EventCrossPromoVidShow>(e => Clip("Show", null, e));
        RegisterEventHandler<EventCrossPromoVidClick>(e => Clip("Click", null, e));
        // Only this step passes gained gems. Show and click pass null, though Clip() still adds
        // the offered reward to them.
        RegisterEventHandler<EventCrossPromoVidReward>(e => Clip("Reward", e.GemReward < 1 ? null : e.GemReward, e));
    }

    /// <summary>Returns a parameter that names the promoted game and where it was shown.</summary>
    static AnalyticsParameter Promoted(string? package, string? context) => Context($"{package ?? "Undefined"};{context ?? "Undefined"}");

    void Clip(string what, double? gained, AEventCrossPromoVid e) => Action($"crossPromoVid{what}", Gained(gained),
        e.GemReward < 1 ? null : Reward((Gems, e.GemReward)), Context(e.GetContextString()), ParamTimeInGame, Level);

    void MysteryBox(bool? watched, IReadOnlyDictionary<RewardType, double> rewards)
    {
        // Reward types missing from the dictionary are written as 0, so the keys are the same for
        // every box. Time skips arrive in minutes and are recorded in seconds: 5 becomes 300.
        Action("mysteryBox", Watched(watched), Reward((Gems, Of(RewardType.Diamonds)), (EarningsX5Seconds, Of(RewardType.EarningsMultiplier)),
            (GoldenBoxes, Of(RewardType.Cars)), (SpeedUpSeconds, Of(RewardType.SpeedUp)), (TimeSkipSeconds, 60 * Of(RewardType.TimeSkip))),
            new("boxAD", SaveData.AppData.TotalMysteryBoxAdsWatched), ParamTimeInGame, Level);

        double Of(RewardType type) => rewards.GetValueOrDefault(type);
    }

    /// <summary>
    /// The context holds four fields separated by semicolons, so their order matters: type, level,
    /// total seconds and current seconds of the timer.
    /// </summary>
    void Upgrade(string what, AEventShopUpgradeAnalytics e) => Action($"shopUpgrade_{what}", ParamTimeInGame, Level,
        Context($"{e.UpgradeType};{e.Level};{e.TotalTimerSeconds};{e.CurrentTimerSeconds}"));

    void RegisterProgress()
    {
        OnMain<EventTutorialStepStarted>(e => LogEvent(EventTutorialProgress, new("type", e.Type), new("step", e.StepIndex)));
        // Splits the quest's life into two spans. Received at 100, completed at 160 and claimed at
        // 175 gives 60 to resolve and 15 to claim.
        OnMain<EventQuestClaimed>(e => LogEvent(EventQuestResultName, Between(e.Quest.State.TimeReceived, e.Quest.State.TimeCompleted, "timeToResolve"),
            Between(e.Quest.State.TimeCompleted, Engagement.Time, "timeToClaim"), Flag("questDouble", e.IsDoubled), new("questName", e.Quest.Definition.Name),
            new("resolvedFrom", e.Source), ParamTimeInGame, Level, RewardOf(e.Quest)));
        OnMain<EventQuestCanceled>(e =>
        {
            // Cancellations from other sources are not recorded. This shares the event name with
            // claimed quests and differs by "questCancel"; the time to resolve runs until now,
            // since the quest was not completed.
            if (e.QuestCancelSource == QuestCancelSourceType.User)
                LogEvent(EventQuestResultName, Between(e.Quest.State.TimeReceived, Engagement.Time, "timeToResolve"), new("questName", e.Quest.Definition.Name),
                    new("resolvedFrom", "questCancel"), ParamTimeInGame, Level, RewardOf(e.Quest));
        });
    }

    /// <summary>
    /// The subtraction gives null if either time is missing, so no false duration is computed.
    /// </summary>
    static AnalyticsParameter? Between(long? from, long? to, string name) => Param(name, to - from);

    static AnalyticsParameter RewardOf(Quest quest)
    {
        var reward = quest.Definition.CompletionReward;
        // Gems count only if the reward is no time skip and was paid in diamonds; another currency
        // gives 0.
        double gems = !reward.IsTimeSkip && quest.State.CompletionReward is { ID: CurrencyID.Diamonds } paid ? paid.Value : 0;
        // Unlike in List(), the values are JSON numbers here. Minutes are converted to seconds, so
        // 30 becomes 1800.
        return new("questReward", JsonSerializer.Serialize(new Dictionary<string, double> { [TimeSkipSeconds] = 60 * reward.SkipMinutes, [Gems] = gems }));
    }

    /// <summary>
    /// LinkToGameMode() subscribes this for the main game mode only and drops the previous
    /// subscription first, so a level-up is not recorded twice after a change of mode.
    /// </summary>
    void OnPlayerLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) =>
        LogEvent("levelUp", new("level", level), Level, ParamTimeInGame, new("levelReward", JsonSerializer.Serialize(rewards)));
}
