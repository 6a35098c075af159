using System.Diagnostics;
using Tmds.DBus.Protocol;

namespace Tests;

/// <summary>A simulated desktop with its own D-Bus. It receives notifications and requests to keep the screen on.</summary>
public sealed class ToyDesktop : IPathMethodHandler, IDisposable
{
    const string Service = "org.freedesktop.Notifications", ObjectPath = "/org/freedesktop/Notifications", Screen = "org.freedesktop.ScreenSaver";

    readonly Process _daemon;
    readonly DBusConnection _bus;
    readonly List<string> _shown = [];
    readonly List<uint> _closed = [];
    string? _screenUser;

    public ToyDesktop()
    {
        Installed.Require("dbus-daemon");
        _daemon = Process.Start(new ProcessStartInfo("dbus-daemon", ["--session", "--nofork", "--print-address"]) { RedirectStandardOutput = true })!;
        Address = _daemon.StandardOutput.ReadLine()!;
        _bus = new(Address);
        _bus.ConnectAsync().AsTask().GetAwaiter().GetResult();
        _bus.AddMethodHandler(this);
        foreach (string service in new[] { Service, Screen }) _bus.RequestNameAsync(service).GetAwaiter().GetResult();
    }

    public string Address { get; }
    public string Path => "/org/freedesktop";
    public bool HandlesChildPaths => true;

    /// <summary>Whether the program that asked to keep the screen on is still connected to the D-Bus of this desktop.</summary>
    public bool IsKeptAwake => _bus.ListServicesAsync().GetAwaiter().GetResult().Contains(_screenUser);

    /// <summary>
    /// The urgency, title and text of each notification that was shown. The number of a notification is its index plus 1.
    /// </summary>
    public string[] Shown
    {
        get { lock (_shown) return [.. _shown]; }
    }

    /// <summary>The label of the button on the last notification. Only some desktops show this button.</summary>
    public string? ButtonLabel { get; private set; }

    /// <summary>The numbers of the notifications that their sender has closed.</summary>
    public uint[] Closed
    {
        get { lock (_shown) return [.. _closed]; }
    }

    public ValueTask HandleMethodAsync(MethodContext context)
    {
        var body = context.Request.GetBodyReader();
        if (context.Request.MemberAsString == "Notify")
        {
            body.ReadString();
            body.ReadUInt32();
            body.ReadString();
            var (title, text, actions) = (body.ReadString(), body.ReadString(), body.ReadArrayOfString());
            byte urgency = body.ReadDictionaryOfStringToVariantValue()["urgency"].GetByte();
            using var reply = context.CreateReplyWriter("u");
            lock (_shown)
            {
                _shown.Add($"{urgency} {title}: {text}");
                ButtonLabel = actions[1];
                reply.WriteUInt32((uint)_shown.Count);
                context.Reply(reply.CreateMessage());
            }
        }
        else if (context.Request.MemberAsString == "Inhibit")
        {
            _screenUser = context.Request.SenderAsString;
            using var reply = context.CreateReplyWriter("u");
            reply.WriteUInt32(1);
            context.Reply(reply.CreateMessage());
        }
        else
        {
            lock (_shown) _closed.Add(body.ReadUInt32());
            using var reply = context.CreateReplyWriter(null!);
            context.Reply(reply.CreateMessage());
        }
        return default;
    }

    public void Click(uint number)
    {
        using var signal = _bus.GetMessageWriter();
        signal.WriteSignalHeader(null, ObjectPath, Service, "ActionInvoked", "us");
        signal.WriteUInt32(number);
        signal.WriteString("default");
        _bus.TrySendMessage(signal.CreateMessage());
    }

    public void Dispose()
    {
        _bus.Dispose();
        _daemon.Kill();
        _daemon.Dispose();
    }
}
