namespace Game;

/// <summary>A notification whose texts depend on the current game mode.</summary>
public abstract class UnitorLocalNotificationPreset : ALocalNotificationPreset
{
    public required GameModeTermSelector TitleTerm { get; init; }
    public required GameModeTermSelector TextTerm { get; init; }

    /// <summary>The values for placeholders in the texts. The notification is left out if one of them is missing.</summary>
    public IReadOnlyList<ALocalizeParameterReplacer> Parameters { get; init; } = [];

    public override string GetLocalizedTitleString() => Parameters.Apply(TitleTerm.GetTranslation());
    public override string GetLocalizedTextString() => Parameters.Apply(TextTerm.GetTranslation());

    public override ScheduleSetup? OnRescheduleRequest() =>
        Parameters.All(static parameter => parameter.TryGetParameterValue(out _)) && GetSeconds() is { } seconds
            ? new ScheduleSetup(Math.Round(seconds))
            : null;

    /// <returns>The seconds until the notification is shown, or null if there is no reason to show it.</returns>
    protected abstract double? GetSeconds();

    /// <returns>The seconds until the timer expires, or null if it is not running.</returns>
    protected static double? GetSecondsUntilExpiry(string timerID) =>
        TimerManager.Instance?.Tm is { } timers && timers.GetRunningTimerInfo(timerID) is { } timer
            ? timers.GetTimerExpirationDuration(timer)
            : null;

    /// <returns>The given number of seconds. Null in an event that ends sooner, because all progress in an event is deleted at its
    /// end.</returns>
    protected static double? UnlessModeEndsBefore(double? seconds) =>
        GameMode.Current is { IsMainGameMode: true } || EventManager.Instance?.GetSecondsRemaining() > seconds ? seconds : null;

    protected static ABaseEarningArea? Track => GameMode.Current?.EarningArea;
    protected static bool HasEarnings => Track.OrNull()?.GetEarningsPerSec(includeMultipliers: false) > 0;
}

/// <summary>A notification that is shown after a fixed delay or at a fixed time.</summary>
public sealed class UnitorAutoNotificationPreset : UnitorLocalNotificationPreset
{
    public ScheduleSetup ScheduleSetup { get; init; } = new(60);

    protected override double? GetSeconds() => UnlessModeEndsBefore(ScheduleSetup.FirstTriggerInSeconds);
}

/// <summary>
/// Tells the player what the units have earned while the game was closed. Used only if there is no time limit for these earnings.
/// </summary>
public sealed class LegacyOfflineEarningsNotificationPreset : UnitorLocalNotificationPreset
{
    public int NotificationDelayInSeconds { get; init; } = 28800;

    double Amount => OfflineEarnings.Evaluate(GameMode.Current!, NotificationDelayInSeconds);

    protected override double? GetSeconds() =>
        !OfflineEarnings.IsLimitActive && HasEarnings && Amount > 0 ? UnlessModeEndsBefore(NotificationDelayInSeconds) : null;

    public override string GetLocalizedTextString() => $"{base.GetLocalizedTextString()} {LargeCurrencyFormatter.Convert(Amount)}";
}

/// <summary>
/// Tells the player that the units have stopped earning, because the time limit for earnings while the game is closed is reached.
/// </summary>
public sealed class OfflineEarningsLimitNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        OfflineEarnings.IsLimitActive && HasEarnings ? UnlessModeEndsBefore(Math.Floor(OfflineEarnings.LimitSeconds)) : null;
}

public sealed class LuckyWheelNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        TimerManager.Instance == null ? null : UnlessModeEndsBefore(LuckyWheel.AdsPerDay.GetTimeToNextRecharge()?.TotalSeconds);
}

public sealed class EventStartNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        EventManager.Instance is { CurrentEvent: null, NextEvent: not null } ? GetSecondsUntilExpiry(EventManager.TimerID) : null;
}

/// <summary>Tells the player that the event is over, but only if the player has played in the event.</summary>
public sealed class EventEndNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        EventManager.Instance is { CurrentEvent: { } current } && GameModeSaveData.GetSaveData(current.EventID) is { IsLoaded: true } save
        && save.Economy.CurrentLastUnitLevelDiscovered > 1 ? GetSecondsUntilExpiry(EventManager.TimerID) : null;
}

public sealed class QuestReceivedNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        GameMode.Current?.QuestsManager is { IsReady: true } quests && quests.ActiveQuests.Count < quests.MaxActiveQuestCount
            && GetSecondsUntilExpiry(QuestsManager.RefillTimerID) is { } seconds ? Math.Floor(seconds) : null;
}

/// <summary>Reminds the player of a completed quest whose reward has not been collected.</summary>
public sealed class LocalUnclaimedQuestReminderPreset : UnitorLocalNotificationPreset
{
    const int DelayInSeconds = 3600;

    protected override double? GetSeconds() =>
        GameMode.Current?.QuestsManager is { } quests && quests.ActiveQuests.Any(static quest => quest.IsClaimable) ? DelayInSeconds : null;
}

/// <summary>A notification that is shown when a certain timer expires.</summary>
public sealed class TimerExpireNotification : UnitorLocalNotificationPreset
{
    public required string TimerID { get; init; }

    protected override double? GetSeconds() => GetSecondsUntilExpiry(TimerID);
}

public sealed class TrackNotFullNotificationPreset : UnitorLocalNotificationPreset
{
    public int NotificationDelayInSeconds { get; init; } = 30;

    /// <summary>
    /// Whether the remote setting <see cref="FirstTriggerRemoteConfigID"/> overrides <see cref="NotificationDelayInSeconds"/>.
    /// </summary>
    public bool OverrideFirstTriggerFromRemoteConfig { get; init; }
    public string FirstTriggerRemoteConfigID { get; init; } = "";

    RemoteConfigField<int> RemoteDelay => field ??= new(FirstTriggerRemoteConfigID, NotificationDelayInSeconds, from: 1);

    /// <summary>Whether the game mode has a track to which the player can send another unit.</summary>
    public static bool IsApplicable => Track.OrNull() is { IsInitialized: true, ForceDisableTrackInteraction: false } road && !road.IsFull();

    protected override double? GetSeconds() =>
        IsApplicable ? UnlessModeEndsBefore(OverrideFirstTriggerFromRemoteConfig ? RemoteDelay.Value : NotificationDelayInSeconds) : null;
}
