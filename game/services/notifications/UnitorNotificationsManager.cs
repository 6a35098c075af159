namespace Game;

/// <summary>Reminds the player of the game, if he wants that.</summary>
public sealed class UnitorNotificationsManager : NotificationsManager
{
    const string Key = "reminders";

    /// <summary>Shows the player at once what he has switched on.</summary>
    public required LocalAutoNotificationPreset Welcome { get; init; }

    /// <summary>There is a desktop that can remind.</summary>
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

    /// <summary>What is to be told is known when everything is loaded. If the player is back by then, it is too late.</summary>
    public override void RescheduleNotifications(ScheduleModes mode) => SaveData.DoWhenLoaded(() => GameMode.DoWhenLoaded(() =>
    {
        if (mode != ScheduleModes.OnSwitchToBackground || Run.Current.IsPaused) base.RescheduleNotifications(mode);
    }), CallOrderPriority.Late);
}
