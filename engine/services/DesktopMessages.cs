using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>
/// Shows notifications through the notification service of a Linux desktop. Connecting and showing block until the service answers, so they
/// should run on a worker thread.
/// </summary>
sealed class DesktopMessages : IDisposable
{
    const string Service = "org.freedesktop.Notifications", ObjectPath = "/org/freedesktop/Notifications", ClickAction = "default";

    /// <summary>The address of the game's icon for the notifications; empty if the file is missing.</summary>
    static readonly string Icon = PathUtility.GetAbsolutePath("icon.png") is var file && File.Exists(file) ? new Uri(file).AbsoluteUri : "";

    readonly DBusConnection _bus;
    readonly ConcurrentDictionary<uint, Reminder> _shown = [];

    DesktopMessages(DBusConnection bus) => _bus = bus;

    /// <summary>
    /// Dispatched on a background thread when the player clicks on a notification (true), or when it closes without a click (false). Not
    /// dispatched for notifications that the game removes with <see cref="Close"/>.
    /// </summary>
    public event Action<Reminder, bool>? Ended;

    /// <summary>Connects to the desktop's notification service. Returns null if there is none.</summary>
    /// <param name="address">The address of the message bus; null if there is none.</param>
    public static DesktopMessages? Find(string? address)
    {
        if (DesktopBus.Connect(address) is not { } bus) return null;
        try
        {
            if (WaitFor(bus.ListServicesAsync()).Contains(Service) || WaitFor(bus.ListActivatableServicesAsync()).Contains(Service))
            {
                var desktop = new DesktopMessages(bus);
                desktop.Listen("ActionInvoked", isClick: true);
                desktop.Listen("NotificationClosed", isClick: false);
                return desktop;
            }
        }
        catch (DBusExceptionBase)
        {
            // After an error of the message bus, this method returns null, as if there were no notification service.
        }
        bus.Dispose();
        return null;
    }

    static T WaitFor<T>(Task<T> call) => call.GetAwaiter().GetResult();

    void Listen(string signal, bool isClick) => _bus.WatchSignalAsync(
        Service, ObjectPath, Service, signal, static (message, _) => message.GetBodyReader().ReadUInt32(),
        (Notification<uint> id) =>
        {
            if (id.HasValue && _shown.TryRemove(id.Value, out var reminder)) Ended?.Invoke(reminder, isClick);
        }, ObserverFlags.None, emitOnCapturedContext: false).AsTask().GetAwaiter().GetResult();

    /// <param name="staysOpen">Whether the notification is shown in full until the player closes it.</param>
    /// <returns>Whether the desktop has accepted the notification.</returns>
    public bool Show(Reminder reminder, bool staysOpen = false)
    {
        try
        {
            // Stores the reminder as soon as the desktop has answered, because the player can click on the notification at once.
            return WaitFor(_bus.CallMethodAsync(BuildMessage(reminder, staysOpen), (message, _) =>
            {
                _shown[message.GetBodyReader().ReadUInt32()] = reminder;
                return true;
            }));
        }
        catch (DBusExceptionBase)
        {
            return false;
        }
    }

    MessageBuffer BuildMessage(Reminder reminder, bool staysOpen)
    {
        using var message = _bus.GetMessageWriter();
        message.WriteMethodCallHeader(Service, ObjectPath, Service, "Notify", "susssasa{sv}i");
        message.WriteString(Device.ProductName);
        message.WriteUInt32(0); // 0 for a new notification that replaces no earlier one
        message.WriteString(Icon);
        message.WriteString(reminder.Title);
        message.WriteString(reminder.Text);
        message.WriteArray(new[] { ClickAction, Device.ProductName });
        byte urgency = staysOpen ? (byte)2 : reminder.IsQuiet ? (byte)0 : (byte)1; // GNOME shows long texts in full only with the highest urgency, 2
        message.WriteDictionary([new("urgency", VariantValue.Byte(urgency))]);
        message.WriteInt32(staysOpen ? 0 : -1); // 0 for no time limit, -1 for that of the desktop
        return message.CreateMessage();
    }

    /// <summary>Removes the notification of the reminder with this <see cref="Reminder.Id"/>, if it is still shown.</summary>
    public void Close(int id)
    {
        foreach (var (number, reminder) in _shown)
        {
            if (reminder.Id != id || !_shown.TryRemove(number, out _)) continue;
            using var message = _bus.GetMessageWriter();
            message.WriteMethodCallHeader(Service, ObjectPath, Service, "CloseNotification", "u");
            message.WriteUInt32(number);
            _bus.TrySendMessage(message.CreateMessage());
        }
    }

    public void Dispose() => _bus.Dispose();
}
