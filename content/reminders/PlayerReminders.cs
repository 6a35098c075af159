/*
 * Describes each reminder as an asset and puts them together in Manager, which returns the object
 * that runs them. The manager component ranks the reminders by their order in one array and shows
 * them through the desktop implementation beside it. A new reminder needs an unused UniqueID, its
 * two texts and a place in that array; without the last, the manager doesn't know it.
 */
namespace Content;

/// <summary>
/// The notifications that the game shows on the desktop. Apart from <see cref="SwitchedOn"/>, they are only shown while the game is closed
/// or minimised. If two of them would be less than an hour apart, the less important one is left out.
/// </summary>
public static class PlayerReminders
{
    /// <summary>
    /// Both in seconds, like the delays and the minimum distance that use them.
    /// </summary>
    const int Hour = 3600, Day = 86400;

    /// <summary>
    /// Connects the reminder for the special offer with its channel. Both use this constant,
    /// because the names must be equal for the reminder to find the channel's settings.
    /// </summary>
    const string Offers = "offers";

    static readonly Asset<DeviceNotificationSettings> Channels = new(() => new() { Presets = [new(""), new(Offers, Importance: 2)] });

    static readonly Asset<OfflineEarningsLimitNotificationPreset> FullUp =
        new(() => new() { UniqueID = 1, TrackingID = "full_up", TitleTerm = "remind.full", TextTerm = "remind.full.text" });

    static readonly Asset<EventEndNotificationPreset> EventEnd =
        new(() => new() { UniqueID = 2, TrackingID = "event_end", TitleTerm = "remind.event_over", TextTerm = "remind.event_over.text" });

    static readonly Asset<EventStartNotificationPreset> EventStart =
        new(() => new() { UniqueID = 3, TrackingID = "event_start", TitleTerm = "remind.event", TextTerm = "remind.event.text" });

    static readonly Asset<LuckyWheelNotificationPreset> FreeSpin =
        new(() => new() { UniqueID = 4, TrackingID = "free_spin", TitleTerm = "remind.spin", TextTerm = "remind.spin.text" });

    /// <summary>
    /// Depends on the timer of the free diamonds in the shop. Taking the ID from there keeps the
    /// reminder tied to the right timer if the ID changes.
    /// </summary>
    static readonly Asset<TimerExpireNotification> FreeDiamonds = new(() => new()
    {
        UniqueID = 5,
        TrackingID = "free_gems",
        TitleTerm = "remind.diamonds",
        TextTerm = "remind.diamonds.text",
        TimerID = ShopFreeGems.TimerID,
    });

    static readonly Asset<QuestReceivedNotificationPreset> NewQuest =
        new(() => new() { UniqueID = 6, TrackingID = "new_quest", TitleTerm = "remind.quest", TextTerm = "remind.quest.text" });

    static readonly Asset<LocalUnclaimedQuestReminderPreset> QuestDone =
        new(() => new() { UniqueID = 7, TrackingID = "quest_done", TitleTerm = "remind.reward", TextTerm = "remind.reward.text" });

    /// <summary>
    /// The only reminder that names a profile, so it alone goes to the channel with an importance
    /// of 2.
    /// </summary>
    static readonly Asset<TimerExpireNotification> SpecialOffer = new(() => new()
    {
        UniqueID = 8,
        TrackingID = "special_offer",
        NotificationProfile = Offers,
        TitleTerm = "remind.offer",
        TextTerm = "remind.offer.text",
        TimerID = ServicesScene.SpecialOfferCooldown,
    });

    static readonly Asset<TimerExpireNotification> LockedBox = new(() => new()
    {
        UniqueID = 9,
        TrackingID = "locked_box",
        TitleTerm = "remind.box",
        TextTerm = "remind.box.text",
        TimerID = ServicesScene.LockedBox,
    });

    static readonly Asset<LegacyOfflineEarningsNotificationPreset> Earnings =
        new(() => new() { UniqueID = 10, TrackingID = "earnings", TitleTerm = "remind.earned", TextTerm = "remind.earned.text" });

    /// <summary>
    /// The delay is 3600 / 2 = 1800 seconds, half an hour. The first one can be replaced by a
    /// remote value, which must also be in seconds, as its key says.
    /// </summary>
    static readonly Asset<TrackNotFullNotificationPreset> RoomOnTheRoad = new(() => new()
    {
        UniqueID = 11,
        TrackingID = "road",
        TitleTerm = "remind.road",
        TextTerm = "remind.road.text",
        NotificationDelayInSeconds = Hour / 2,
        OverrideFirstTriggerFromRemoteConfig = true,
        FirstTriggerRemoteConfigID = "track_reminder_seconds",
    });

    /// <summary>
    /// The text contains the name of the next unit, so the condition is needed: a player without a
    /// next unit would get a reminder with no name to fill in. The parameter's name has to match
    /// the placeholder in the translations.
    /// </summary>
    static readonly Asset<UnitorAutoNotificationPreset> NextCar = new(() => new()
    {
        UniqueID = 12,
        TrackingID = "next_car",
        RequiredCondition = new HasNextUnit(),
        ScheduleSetup = new(Day),
        TitleTerm = "remind.next",
        TextTerm = "remind.next.text",
        Parameters = [new LocalizationParamNextUnitName("NEXT_UNIT")],
    });

    /// <summary>
    /// Isn't scheduled like the others; the manager receives it separately as its welcome message.
    /// It has no TrackingID.
    /// </summary>
    static readonly Asset<LocalAutoNotificationPreset> SwitchedOn = new(() => new()
    {
        UniqueID = 13,
        ScheduleMode = ScheduleModes.DoNotSchedule,
        ScheduleSetup = new(1),
        TitleTerm = "remind.on",
        TextTerm = "remind.on.text",
    });

    public static SceneObject Manager()
    {
        // The order is the ranking. It decides which reminder is left out when two are due less
        // than an hour apart, so moving an entry changes what players see.
        ALocalNotificationPreset[] all =
            [FullUp, EventEnd, EventStart, FreeSpin, FreeDiamonds, NewQuest, QuestDone, SpecialOffer, LockedBox, Earnings, RoomOnTheRoad, NextCar, SwitchedOn];
        // One instance serves both as a component of the returned object and as the manager's
        // implementation, so that the reminders go out with the channels set here.
        var desktop = new DeviceNotificationsImplementation { Settings = Channels };
        return new("Reminders")
        {
            desktop,
            new UnitorNotificationsManager
            {
                Implementation = desktop,
                NotificationPresetsByPriority = [.. all.Select(static preset => new NotificationProbability(preset, Hour))],
                Welcome = SwitchedOn,
            },
            new NotificationClickedTracker(),
            new PushMessagingNotifications(),
        };
    }
}
