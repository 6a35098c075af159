using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>The desktop's own service for short messages. All calls wait for its answer: they belong beside the game.</summary>
sealed class DesktopMessages : IDisposable
{
    const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications", Click = "default";

    /// <summary>The game's own, which lies beside the program.</summary>
    static readonly string Picture = PathUtility.GetAbsolutePath("icon.png") is var file && File.Exists(file) ? new Uri(file).AbsoluteUri : "";

    readonly DBusConnection _bus;
    readonly ConcurrentDictionary<uint, Reminder> _shown = [];

    DesktopMessages(DBusConnection bus) => _bus = bus;

    /// <summary>The player has clicked a message, or it was closed. Comes on a thread of its own.</summary>
    public event Action<Reminder, bool>? Ended;

    /// <summary>None on a machine without such a desktop.</summary>
    /// <param name="address">Of the bus.</param>
    public static DesktopMessages? Find(string? address)
    {
        if (DesktopBus.Connect(address) is not { } bus) return null;
        try
        {
            if (Answer(bus.ListServicesAsync()).Contains(Service) || Answer(bus.ListActivatableServicesAsync()).Contains(Service))
            {
                var desktop = new DesktopMessages(bus);
                desktop.Listen("ActionInvoked", isClick: true);
                desktop.Listen("NotificationClosed", isClick: false);
                return desktop;
            }
        }
        catch (DBusExceptionBase)
        {
            // As good as none.
        }
        bus.Dispose();
        return null;
    }

    static T Answer<T>(Task<T> call) => call.GetAwaiter().GetResult();

    void Listen(string signal, bool isClick) => _bus.WatchSignalAsync(
        Service, Place, Service, signal, static (message, _) => message.GetBodyReader().ReadUInt32(),
        (Notification<uint> told) =>
        {
            if (told.HasValue && _shown.TryRemove(told.Value, out var reminder)) Ended?.Invoke(reminder, isClick);
        }, ObserverFlags.None, emitOnCapturedContext: false).AsTask().GetAwaiter().GetResult();

    /// <returns>False when the desktop does not take it.</returns>
    public bool Show(Reminder reminder)
    {
        try
        {
            // Noted while the answer is read: a click could come right behind it.
            return Answer(_bus.CallMethodAsync(Notify(reminder), (message, _) =>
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

    MessageBuffer Notify(Reminder reminder)
    {
        using var message = _bus.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        message.WriteString(Device.ProductName);
        message.WriteUInt32(0); // replaces none
        message.WriteString(Picture);
        message.WriteString(reminder.Title);
        message.WriteString(reminder.Text);
        message.WriteArray(new[] { Click, reminder.Title });
        message.WriteDictionary([new("urgency", VariantValue.Byte(reminder.IsQuiet ? (byte)0 : (byte)1))]);
        message.WriteInt32(-1); // for as long as the desktop thinks right
        return message.CreateMessage();
    }

    /// <summary>Takes a message back that is still to be seen.</summary>
    public void Close(int id)
    {
        foreach (var (number, reminder) in _shown)
        {
            if (reminder.Id != id || !_shown.TryRemove(number, out _)) continue;
            using var message = _bus.GetMessageWriter();
            message.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
            message.WriteUInt32(number);
            _bus.TrySendMessage(message.CreateMessage());
        }
    }

    public void Dispose() => _bus.Dispose();
}
