namespace Game;

public sealed record ReceivedNotificationInfo(string Title, string Text, string NotificationProfile, int UniqueID);

/// <summary>What the device tells of its messages.</summary>
public interface INotificationCallbacks
{
    void OnInitialized();
    void OnNotificationClicked(ReceivedNotificationInfo notification);
    void OnReceivedNotifications(IReadOnlyList<ReceivedNotificationInfo> notifications);

    /// <summary>By which a server can reach this player.</summary>
    void OnRegistrationIdReceived(string provider, string id);
}

/// <summary>The device that shows messages.</summary>
public abstract class ANotificationsImplementation : Component
{
    public abstract void Initialize(INotificationCallbacks callbacks);
    public abstract void ScheduleNotification(int secondsFromNow, string title, string text, int id, string profile);
    public abstract void CancelNotification(int id);
    public abstract void CancelAllNotifications();
}

/// <summary>Asks each message, when the game starts and whenever it goes to the background, whether it has something to tell.</summary>
public class NotificationsManager : AServiceManager<NotificationsManager>, INotificationCallbacks
{
    sealed class State
    {
        public string? PushToken;
        public Action<string>? PushTokenCallback;
        public Action<ALocalNotificationPreset>? ClickedCallback;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public required ANotificationsImplementation Implementation { get; init; }

    /// <summary>A server may tell the player something, too.</summary>
    public bool RegisterForPush { get; init; } = true;

    /// <summary>The first is the most important.</summary>
    public required IReadOnlyList<NotificationProbability> NotificationPresetsByPriority { get; init; }

    /// <summary>The one that the player clicked last.</summary>
    public ReceivedNotificationInfo? ClickedNotification { get; private set; }

    /// <summary>Those that came last.</summary>
    public IReadOnlyList<ReceivedNotificationInfo> ReceivedNotifications { get; private set; } = [];

    /// <summary>Without it nothing is scheduled.</summary>
    protected bool IsInitialized { get; set; }

    protected override void OnStarted() => Implementation.Initialize(this);

    public virtual void OnInitialized()
    {
        IsInitialized = true;
        Implementation.CancelAllNotifications();
        RescheduleNotifications(ScheduleModes.OnGameStart);
    }

    protected override void OnPause(bool paused)
    {
        if (!IsInitialized) return;
        if (!paused)
        {
            CancelNotificationInMode(ScheduleModes.OnSwitchToBackground);
            return;
        }
        CancelNotificationInMode(ScheduleModes.OnGameStart); // what they tell may have changed since
        RescheduleNotifications(ScheduleModes.OnGameStart);
        RescheduleNotifications(ScheduleModes.OnSwitchToBackground);
    }

    /// <summary>Whoever comes first in the list keeps the others at a distance.</summary>
    public virtual void RescheduleNotifications(ScheduleModes mode)
    {
        var taken = new List<int>();
        foreach (var (preset, distance, chanceToSkip) in NotificationPresetsByPriority)
        {
            if (preset.ScheduleMode != mode || !preset.IsConditionSatisfied || Chance.Range(0f, 1f) < chanceToSkip) continue;
            if (preset.OnRescheduleRequest() is not { FirstTriggerInSeconds: > 0 and var seconds } setup) continue; // what is due, he has seen
            if (distance > 0 && taken.Exists(other => Math.Abs(other - seconds) < distance)) continue;
            taken.Add(seconds);
            ScheduleNotification(preset, setup);
        }
    }

    public void ScheduleNotification(LocalAutoNotificationPreset preset) => ScheduleNotification(preset, preset.ScheduleSetup);

    public void ScheduleNotification(ALocalNotificationPreset preset, ScheduleSetup setup)
    {
        GameLog.Write($"reminder {preset.Name}: {setup.PrintSchedule()}");
        Implementation.ScheduleNotification(
            setup.FirstTriggerInSeconds, preset.GetLocalizedTitleString(), preset.GetLocalizedTextString(), preset.UniqueID, preset.NotificationProfile);
    }

    public void CancelNotificationInMode(ScheduleModes mode)
    {
        foreach (var (preset, _, _) in NotificationPresetsByPriority)
            if (preset.ScheduleMode == mode) Implementation.CancelNotification(preset.UniqueID);
    }

    public ALocalNotificationPreset? GetNotificationPresetByID(int id) =>
        NotificationPresetsByPriority.FirstOrDefault(entry => entry.Notification.UniqueID == id)?.Notification;

    /// <summary>Gets each token that comes.</summary>
    public static void RegisterPushNotificationsWhenReady(Action<string> callback)
    {
        ThisRun.Value.PushTokenCallback = callback;
        CheckPushRegistrationReadiness();
    }

    public void OnRegistrationIdReceived(string provider, string id)
    {
        ThisRun.Value.PushToken = id;
        CheckPushRegistrationReadiness();
    }

    static void CheckPushRegistrationReadiness()
    {
        if (ThisRun.Value is { PushTokenCallback: { } callback, PushToken: { } token }) callback(token);
    }

    /// <summary>Gets the next one that the player clicks, or has clicked already.</summary>
    public static void RegisterOnClickedNotificationWhenReady(Action<ALocalNotificationPreset> callback)
    {
        ThisRun.Value.ClickedCallback = callback;
        CheckClickedNotification();
    }

    public static void UnRegisterOnClickedNotificationWhenReady() => ThisRun.Value.ClickedCallback = null;

    public void OnNotificationClicked(ReceivedNotificationInfo notification)
    {
        ClickedNotification = notification;
        CheckClickedNotification();
    }

    static void CheckClickedNotification()
    {
        if (ThisRun.Value.ClickedCallback is not { } callback
            || AGame.Service<NotificationsManager>() is not { ClickedNotification: { } clicked } manager) return;
        if (manager.GetNotificationPresetByID(clicked.UniqueID) is not { } preset) return;
        ThisRun.Value.ClickedCallback = null;
        callback(preset);
    }

    public void OnReceivedNotifications(IReadOnlyList<ReceivedNotificationInfo> notifications) => ReceivedNotifications = notifications;

    /// <summary>For whoever makes the list: two with one number would replace each other.</summary>
    /// <returns>None when all is well.</returns>
    public string? CheckIdDuplicity()
    {
        if (NotificationPresetsByPriority.Count == 0)
            return "No notification presets! (Please use NotificationPresetsByPriority, NotificationPresets is obsolete.)";
        var doubled = from entry in NotificationPresetsByPriority
                      group entry.Notification.Name by entry.Notification.UniqueID into names
                      where names.Count() > 1
                      select $"\nduplicate ID {names.Key}: {string.Join(", ", names)}";
        return doubled.Any() ? "ID duplication found! This will cause notification override." + string.Concat(doubled) : null;
    }
}
