namespace Game;

/// <summary>When a message is considered.</summary>
public enum ScheduleModes { DoNotSchedule, OnGameStart, OnSwitchToBackground }

public enum ScheduleTypes { SingleAfterSeconds, SingleByDateTime }

/// <summary>When a message comes: after some seconds, or at a moment of the local time.</summary>
public readonly record struct ScheduleSetup
{
    readonly int _seconds;

    public ScheduleSetup(double seconds) => _seconds = (int)Math.Min(seconds, int.MaxValue);
    public ScheduleSetup(DateTime at) => FirstTrigger = at;

    public ScheduleTypes Type => FirstTrigger == null ? ScheduleTypes.SingleAfterSeconds : ScheduleTypes.SingleByDateTime;

    public DateTime? FirstTrigger { get; }

    /// <summary>Seconds from now until it comes.</summary>
    public int FirstTriggerInSeconds => FirstTrigger is { } at ? (int)(at - Run.Clock.LocalNow).TotalSeconds : _seconds;

    public string PrintSchedule()
    {
        var time = TimeSpan.FromSeconds(FirstTriggerInSeconds);
        return $"trigger in {time.Days}d, {time.Hours}h, {time.Minutes}m, {time.Seconds}s";
    }
}

/// <summary>One message of the game, and when there is a reason for it.</summary>
public abstract class ALocalNotificationPreset : DataAsset
{
    /// <summary>A second message with the same number takes the place of the first.</summary>
    public required int UniqueID { get; init; }
    public ScheduleModes ScheduleMode { get; init; } = ScheduleModes.OnSwitchToBackground;

    /// <summary>The channel; empty for the usual one.</summary>
    public string NotificationProfile { get; init; } = "";

    /// <summary>Under which a click is noted.</summary>
    public string? TrackingID { get; init; }
    public ICondition? RequiredCondition { get; init; }

    public bool IsConditionSatisfied => RequiredCondition?.Evaluate() ?? true;

    /// <returns>None when there is nothing to tell.</returns>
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

/// <summary>A message that needs no reason to come.</summary>
public sealed class LocalAutoNotificationPreset : LocalNotificationPreset
{
    public ScheduleSetup ScheduleSetup { get; init; } = new(60);

    public override ScheduleSetup? OnRescheduleRequest() => ScheduleSetup;
}

/// <param name="MinSecondsFromOtherNotifications">From those before it in the list; 0 for any distance.</param>
/// <param name="ChanceToSkip">From 0 to 1.</param>
public sealed record NotificationProbability(ALocalNotificationPreset Notification, int MinSecondsFromOtherNotifications, float ChanceToSkip = 0);
