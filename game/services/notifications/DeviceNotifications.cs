namespace Game;

/// <summary>What kinds of messages there are.</summary>
/// <param name="ID">Empty for the usual one.</param>
/// <param name="Importance">2 is low, 3 usual, 4 high.</param>
public sealed record DeviceNotificationChannelPreset(string ID, int Importance = 3);

public sealed class DeviceNotificationSettings : DataAsset
{
    public const string DefaultChannelId = "default";

    public required IReadOnlyList<DeviceNotificationChannelPreset> Presets { get; init; }

    public static bool IsDefault(string channel) => channel is "" or DefaultChannelId;

    /// <summary>The first is the usual one.</summary>
    public bool TryGetPresetByChannelId(string channel, out DeviceNotificationChannelPreset? preset)
    {
        preset = Presets.FirstOrDefault(preset => IsDefault(channel) || string.Equals(preset.ID, channel, StringComparison.OrdinalIgnoreCase));
        return preset != null;
    }
}

/// <summary>Hands messages to the desktop.</summary>
public sealed class DeviceNotificationsImplementation : ANotificationsImplementation
{
    const int LowImportance = 2;

    INotificationCallbacks? _callbacks;

    public required DeviceNotificationSettings Settings { get; init; }

    protected override void OnCreated()
    {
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

    void OnClicked(Reminder reminder) => _callbacks?.OnNotificationClicked(Told(reminder));

    static ReceivedNotificationInfo Told(Reminder reminder) => new(reminder.Title, reminder.Text, reminder.Channel, reminder.Id);

    public override void ScheduleNotification(int secondsFromNow, string title, string text, int id, string profile)
    {
        bool isQuiet = Settings.TryGetPresetByChannelId(profile, out var channel) && channel!.Importance <= LowImportance;
        string name = DeviceNotificationSettings.IsDefault(profile) ? DeviceNotificationSettings.DefaultChannelId : profile;
        Reminders.Schedule(new(id, Run.Clock.UtcNow.AddSeconds(secondsFromNow), title, text, name, isQuiet));
    }

    public override void CancelNotification(int id) => Reminders.Cancel(id);
    public override void CancelAllNotifications() => Reminders.CancelAll();
}
