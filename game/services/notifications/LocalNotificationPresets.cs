namespace Game;

/// <summary>The moment at which the game decides whether a notification has to be scheduled.</summary>
public enum ScheduleModes { DoNotSchedule, OnGameStart, OnSwitchToBackground }

public enum ScheduleTypes { SingleAfterSeconds, SingleByDateTime }

/// <summary>When a notification is shown: after a number of seconds, or at a local date and time.</summary>
public readonly record struct ScheduleSetup
{
    readonly int _seconds;

    public ScheduleSetup(double seconds) => _seconds = (int)Math.Min(seconds, int.MaxValue);
    public ScheduleSetup(DateTime at) => FirstTrigger = at;

    public ScheduleTypes Type => FirstTrigger == null ? ScheduleTypes.SingleAfterSeconds : ScheduleTypes.SingleByDateTime;

    public DateTime? FirstTrigger { get; }

    /// <summary>The seconds from now until the notification is shown.</summary>
    public int FirstTriggerInSeconds => FirstTrigger is { } at ? (int)(at - Run.Clock.LocalNow).TotalSeconds : _seconds;

    public string PrintSchedule()
    {
        var time = TimeSpan.FromSeconds(FirstTriggerInSeconds);
        return $"trigger in {time.Days}d, {time.Hours}h, {time.Minutes}m, {time.Seconds}s";
    }
}

/// <summary>Defines a notification: its texts, and whether and when it is shown.</summary>
public abstract class ALocalNotificationPreset : DataAsset
{
    /// <summary>The ID of the notification. It must be unique, because a notification replaces an earlier one with the same ID.</summary>
    public required int UniqueID { get; init; }
    public ScheduleModes ScheduleMode { get; init; } = ScheduleModes.OnSwitchToBackground;

    /// <summary>The name of the notification channel; empty for the default channel.</summary>
    public string NotificationProfile { get; init; } = "";

    /// <summary>The name under which the analytics record a click on the notification. Without a name, clicks are not recorded.</summary>
    public string? TrackingID { get; init; }
    public ICondition? RequiredCondition { get; init; }

    public bool IsConditionSatisfied => RequiredCondition?.Evaluate() ?? true;

    /// <returns>When to show the notification, or null if there is no reason to show it.</returns>
    public virtual ScheduleSetup? OnRescheduleRequest() => null;

    public abstract string GetLocalizedTitleString();
    public abstract string GetLocalizedTextString();
}

public class LocalNotificationPreset : ALocalNotificationPreset
{
    public required string TitleTerm { get; init; }
    public required string TextTerm { get; init; }

    public override string GetLocalizedTitleString() => Terms.Translate(TitleTerm);
    public override string GetLocalizedTextString() => Terms.Translate(TextTerm);
}

/// <summary>A notification that is shown after a fixed delay or at a fixed date and time.</summary>
public sealed class LocalAutoNotificationPreset : LocalNotificationPreset
{
    public ScheduleSetup ScheduleSetup { get; init; } = new(60);

    public override ScheduleSetup? OnRescheduleRequest() => ScheduleSetup;
}

/// <param name="MinSecondsFromOtherNotifications">The minimum number of seconds between this notification and more important ones with the
/// same <see cref="ALocalNotificationPreset.ScheduleMode"/>; 0 for no minimum.</param>
/// <param name="ChanceToSkip">The probability, from 0 to 1, that the notification is left out.</param>
public sealed record NotificationProbability(ALocalNotificationPreset Notification, int MinSecondsFromOtherNotifications, float ChanceToSkip = 0);
