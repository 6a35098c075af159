namespace Game;

/// <summary>Reminds the player of the game, if the player has switched reminders on.</summary>
public sealed class UnitorNotificationsManager : NotificationsManager
{
    const string Key = "reminders";

    /// <summary>The notification that is shown as soon as the player switches reminders on.</summary>
    public required LocalAutoNotificationPreset Welcome { get; init; }

    /// <summary>Whether there is a desktop that can show notifications.</summary>
    public static bool IsAvailable => Reminders.IsAvailable;

    public bool IsWanted
    {
        get => Preferences.Get(Key) == 1;
        set
        {
            Preferences.Set(Key, value ? 1 : 0);
            if (!value)
            {
                IsInitialized = false;
                Implementation.CancelAllNotifications();
                return;
            }
            Implementation.Initialize(this);
            ScheduleNotification(Welcome);
        }
    }

    protected override void OnStarted()
    {
        if (IsWanted) base.OnStarted();
    }

    /// <summary>
    /// Waits until the save and the game mode are loaded. If the player has returned to the game by then, the notifications for
    /// <see cref="ScheduleModes.OnSwitchToBackground"/> are not scheduled.
    /// </summary>
    public override void RescheduleNotifications(ScheduleModes mode) => SaveData.DoWhenLoaded(() => GameMode.DoWhenLoaded(() =>
    {
        if (mode != ScheduleModes.OnSwitchToBackground || Run.Current.IsPaused) base.RescheduleNotifications(mode);
    }), CallOrderPriority.Late);
}
