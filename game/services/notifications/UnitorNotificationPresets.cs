namespace Game;

/// <summary>A message in the words of the mode that is played.</summary>
public abstract class UnitorLocalNotificationPreset : ALocalNotificationPreset
{
    public required GameModeTermSelector TitleTerm { get; init; }
    public required GameModeTermSelector TextTerm { get; init; }
    public IReadOnlyList<ALocalizeParameterReplacer> Parameters { get; init; } = [];

    public override string GetLocalizedTitleString() => Parameters.Apply(TitleTerm.GetTranslation());
    public override string GetLocalizedTextString() => Parameters.Apply(TextTerm.GetTranslation());

    public override ScheduleSetup? OnRescheduleRequest() => GetSeconds() is { } seconds ? new ScheduleSetup(Math.Round(seconds)) : null;

    /// <returns>None when there is nothing to tell.</returns>
    protected abstract double? GetSeconds();

    /// <returns>None unless it runs.</returns>
    protected static double? Until(string timerID) =>
        TimerManager.Instance?.Tm is { } timers && timers.GetRunningTimerInfo(timerID) is { } timer
            ? timers.GetTimerExpirationDuration(timer)
            : null;

    /// <returns>None if the world that is played is gone by then: an event takes with it all that it promised.</returns>
    protected static double? WhileItLasts(double? seconds) =>
        GameMode.Current is { IsMainGameMode: true } || EventManager.Instance?.GetSecondsRemaining() > seconds ? seconds : null;

    protected static ABaseEarningArea? Track => GameMode.Current?.EarningArea;
    protected static bool HasEarnings => Track.OrNull()?.GetEarningsPerSec(includeMultipliers: false) > 0;
}

/// <summary>Comes without a reason, unless it has nothing to name.</summary>
public sealed class UnitorAutoNotificationPreset : UnitorLocalNotificationPreset
{
    public ScheduleSetup ScheduleSetup { get; init; } = new(60);

    protected override double? GetSeconds() =>
        Parameters.All(static parameter => parameter.TryGetParameterValue(out _)) ? WhileItLasts(ScheduleSetup.FirstTriggerInSeconds) : null;
}

/// <summary>What the units will have earned by then. For a game in which they earn without an end.</summary>
public sealed class LegacyOfflineEarningsNotificationPreset : UnitorLocalNotificationPreset
{
    public int NotificationDelayInSeconds { get; init; } = 28800;

    double Amount => OfflineEarnings.Evaluate(GameMode.Current!, NotificationDelayInSeconds);

    protected override double? GetSeconds() =>
        !OfflineEarnings.IsLimitActive && HasEarnings && Amount > 0 ? WhileItLasts(NotificationDelayInSeconds) : null;

    public override string GetLocalizedTextString() => $"{base.GetLocalizedTextString()} {LargeCurrencyFormatter.Convert(Amount)}";
}

/// <summary>The units earn no more.</summary>
public sealed class OfflineEarningsLimitNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        OfflineEarnings.IsLimitActive && HasEarnings ? WhileItLasts(Math.Floor(OfflineEarnings.LimitSeconds)) : null;
}

public sealed class LuckyWheelNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        TimerManager.Instance == null ? null : WhileItLasts(LuckyWheel.AdsPerDay.GetTimeToNextRecharge()?.TotalSeconds);
}

public sealed class EventStartNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        EventManager.Instance is { CurrentEvent: null, NextEvent: not null } ? Until(EventManager.TimerID) : null;
}

/// <summary>Only for a player who has been there.</summary>
public sealed class EventEndNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        EventManager.Instance is { CurrentEvent: { } current } && GameModeSaveData.GetSaveData(current.EventID) is { IsLoaded: true } save
        && save.Economy.CurrentLastUnitLevelDiscovered > 1 ? Until(EventManager.TimerID) : null;
}

public sealed class QuestReceivedNotificationPreset : UnitorLocalNotificationPreset
{
    protected override double? GetSeconds() =>
        GameMode.Current?.QuestsManager is { IsReady: true } quests && quests.ActiveQuests.Count < quests.MaxActiveQuestCount
            && Until(QuestsManager.RefillTimerID) is { } seconds ? Math.Floor(seconds) : null;
}

/// <summary>The player has left a reward behind.</summary>
public sealed class LocalUnclaimedQuestReminderPreset : UnitorLocalNotificationPreset
{
    const int Seconds = 3600;

    protected override double? GetSeconds() =>
        GameMode.Current?.QuestsManager is { } quests && quests.ActiveQuests.Any(static quest => quest.IsClaimable) ? Seconds : null;
}

/// <summary>Something that the player waits for is there.</summary>
public sealed class TimerExpireNotification : UnitorLocalNotificationPreset
{
    public required string TimerID { get; init; }

    protected override double? GetSeconds() => Until(TimerID);
}

public sealed class TrackNotFullNotificationPreset : UnitorLocalNotificationPreset
{
    public int NotificationDelayInSeconds { get; init; } = 30;

    /// <summary>The remote value of this name counts instead.</summary>
    public bool OverrideFirstTriggerFromRemoteConfig { get; init; }
    public string FirstTriggerRemoteConfigID { get; init; } = "";

    RemoteConfigField<int> RemoteDelay => field ??= new(FirstTriggerRemoteConfigID, NotificationDelayInSeconds, from: 1);

    /// <summary>There is a road, and room on it.</summary>
    public static bool IsApplicable => Track.OrNull() is { ForceDisableTrackInteraction: false } road && !road.IsFull();

    protected override double? GetSeconds() =>
        IsApplicable ? WhileItLasts(OverrideFirstTriggerFromRemoteConfig ? RemoteDelay.Value : NotificationDelayInSeconds) : null;
}
