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

    /// <summary>
    /// Waits until the save and the game mode are loaded, because the notifications depend on them. If the player closes the game before
    /// that, the notifications of the previous run remain scheduled.
    /// </summary>
    protected override void OnStarted() => SaveData.DoWhenLoaded(() => GameMode.DoWhenLoaded(() =>
    {
        if (!IsWanted) return;
        base.OnStarted();
        if (Run.Current.IsPaused) RescheduleNotifications(ScheduleModes.OnSwitchToBackground); // OnPause was called too early to do this
    }), CallOrderPriority.Late);
}
