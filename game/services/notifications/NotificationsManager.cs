namespace Game;

public sealed record ReceivedNotificationInfo(string Title, string Text, string NotificationProfile, int UniqueID);

/// <summary>The callbacks by which a device reports that notifications are ready, shown or clicked.</summary>
public interface INotificationCallbacks
{
    void OnInitialized();
    void OnNotificationClicked(ReceivedNotificationInfo notification);
    void OnReceivedNotifications(IReadOnlyList<ReceivedNotificationInfo> notifications);

    /// <summary>Called with the ID by which a server can send notifications to this player.</summary>
    void OnRegistrationIdReceived(string provider, string id);
}

/// <summary>Shows and cancels notifications on a certain kind of device.</summary>
public abstract class ANotificationsImplementation : Component
{
    public abstract void Initialize(INotificationCallbacks callbacks);
    public abstract void ScheduleNotification(int secondsFromNow, string title, string text, int id, string profile);
    public abstract void CancelNotification(int id);
    public abstract void CancelAllNotifications();
}

/// <summary>Schedules notifications when the game starts and whenever it goes to the background.</summary>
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

    /// <summary>Whether the game receives messages from the server, in addition to the notifications that it schedules itself.</summary>
    public bool RegisterForPush { get; init; } = true;

    /// <summary>The notifications of the game, beginning with the most important one.</summary>
    public required IReadOnlyList<NotificationProbability> NotificationPresetsByPriority { get; init; }

    /// <summary>The notification that the player clicked last; null if there is none.</summary>
    public ReceivedNotificationInfo? ClickedNotification { get; private set; }

    /// <summary>The notifications that were shown most recently.</summary>
    public IReadOnlyList<ReceivedNotificationInfo> ReceivedNotifications { get; private set; } = [];

    /// <summary>Whether notifications are ready and switched on. If not, none are scheduled when the game goes to the background.</summary>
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
        if (paused) RescheduleNotifications(ScheduleModes.OnSwitchToBackground);
        else CancelNotificationInMode(ScheduleModes.OnSwitchToBackground);
    }

    /// <summary>
    /// Schedules the notifications with the given <see cref="ScheduleModes"/>. A notification is left out if there is no reason to show it,
    /// if it is too close in time to a more important one, or at random.
    /// </summary>
    public virtual void RescheduleNotifications(ScheduleModes mode)
    {
        var taken = new List<int>();
        foreach (var (preset, distance, chanceToSkip) in NotificationPresetsByPriority)
        {
            if (preset.ScheduleMode != mode || !preset.IsConditionSatisfied || Chance.Range(0f, 1f) < chanceToSkip) continue;
            // leaves out notifications that are due now, because the player can already see the reason in the game
            if (preset.OnRescheduleRequest() is not { FirstTriggerInSeconds: > 0 and var seconds } setup) continue;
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

    /// <summary>
    /// Sets the callback that receives the player's ID for messages from a server. It is called whenever a new ID arrives, and immediately
    /// if the ID is already known.
    /// </summary>
    public static void RegisterPushNotificationsWhenReady(Action<string> callback)
    {
        ThisRun.Value.PushTokenCallback = callback;
        CheckPushRegistrationReadiness();
    }

    public virtual void OnRegistrationIdReceived(string provider, string id)
    {
        ThisRun.Value.PushToken = id;
        CheckPushRegistrationReadiness();
    }

    static void CheckPushRegistrationReadiness()
    {
        if (ThisRun.Value is { PushTokenCallback: { } callback, PushToken: { } token }) callback(token);
    }

    /// <summary>
    /// Sets a callback for the next click on a notification. If the player has already clicked one, the callback is called immediately. It
    /// is called only once.
    /// </summary>
    public static void RegisterOnClickedNotificationWhenReady(Action<ALocalNotificationPreset> callback)
    {
        ThisRun.Value.ClickedCallback = callback;
        CheckClickedNotification();
    }

    public static void UnRegisterOnClickedNotificationWhenReady() => ThisRun.Value.ClickedCallback = null;

    public virtual void OnNotificationClicked(ReceivedNotificationInfo notification)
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

    public virtual void OnReceivedNotifications(IReadOnlyList<ReceivedNotificationInfo> notifications) => ReceivedNotifications = notifications;

    /// <summary>Checks whether several notifications have the same ID, because they would replace each other.</summary>
    /// <returns>An error message for developers if several notifications have the same ID or if there are no notifications; otherwise
    /// null.</returns>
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
