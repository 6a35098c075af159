namespace Game;

/// <summary>The settings of a notification channel. All notifications of a channel have the same importance.</summary>
/// <param name="ID">The name of the notification channel; empty for the default channel.</param>
/// <param name="Importance">2 for low, 3 for normal and 4 for high importance.</param>
public sealed record DeviceNotificationChannelPreset(string ID, int Importance = 3);

public sealed class DeviceNotificationSettings : DataAsset
{
    public const string DefaultChannelId = "default";

    public required IReadOnlyList<DeviceNotificationChannelPreset> Presets { get; init; }

    public static bool IsDefault(string channel) => channel is "" or DefaultChannelId;

    /// <summary>
    /// Finds the settings of a notification channel. The first entry of <see cref="Presets"/> applies to the default channel.
    /// </summary>
    public bool TryGetPresetByChannelId(string channel, out DeviceNotificationChannelPreset? preset)
    {
        preset = Presets.FirstOrDefault(preset => IsDefault(channel) || string.Equals(preset.ID, channel, StringComparison.OrdinalIgnoreCase));
        return preset != null;
    }
}

/// <summary>Shows the game's notifications on the desktop.</summary>
public sealed class DeviceNotificationsImplementation : ANotificationsImplementation
{
    const int LowImportance = 2;

    INotificationCallbacks? _callbacks;

    public required DeviceNotificationSettings Settings { get; init; }

    protected override void OnCreated()
    {
        Reminders.Shown += OnShown;
        Reminders.Clicked += OnClicked;
        Reminders.Connect();
    }

    protected override void OnQuit() => Reminders.HandOver();

    public override void Initialize(INotificationCallbacks callbacks)
    {
        _callbacks = callbacks;
        callbacks.OnInitialized();
        if (Run.Current.Options.Reminder is { } clicked) OnClicked(clicked);
    }

    void OnShown(Reminder reminder) => _callbacks?.OnReceivedNotifications([ToNotificationInfo(reminder)]);
    void OnClicked(Reminder reminder) => _callbacks?.OnNotificationClicked(ToNotificationInfo(reminder));

    static ReceivedNotificationInfo ToNotificationInfo(Reminder reminder) => new(reminder.Title, reminder.Text, reminder.Channel, reminder.Id);

    public override void ScheduleNotification(int secondsFromNow, string title, string text, int id, string profile) =>
        ScheduleNotificationRepeating(new(secondsFromNow), 0, title, text, id, profile);

    /// <param name="interval">The interval at which the notification is repeated, in seconds; 0 to show it only once.</param>
    public void ScheduleNotificationRepeating(ScheduleSetup firstTrigger, int interval, string title, string text, int id, string profile)
    {
        bool isQuiet = Settings.TryGetPresetByChannelId(profile, out var channel) && channel!.Importance <= LowImportance;
        string name = DeviceNotificationSettings.IsDefault(profile) ? DeviceNotificationSettings.DefaultChannelId : profile;
        Reminders.Schedule(new(id, Run.Clock.UtcNow.AddSeconds(firstTrigger.FirstTriggerInSeconds), title, text, name, isQuiet, interval));
    }

    public override void CancelNotification(int id) => Reminders.Cancel(id);
    public override void CancelAllNotifications() => Reminders.CancelAll();
}
