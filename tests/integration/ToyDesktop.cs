using System.Diagnostics;
using Tmds.DBus.Protocol;

namespace Tests;

/// <summary>A desktop that shows messages and darkens the screen, on a bus of its own.</summary>
public sealed class ToyDesktop : IPathMethodHandler, IDisposable
{
    const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications", Screen = "org.freedesktop.ScreenSaver";

    readonly Process _daemon;
    readonly DBusConnection _bus;
    readonly List<string> _shown = [];
    readonly List<uint> _closed = [];
    string? _watcher;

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

    /// <summary>Whoever has asked for it is still there.</summary>
    public bool IsKeptAwake => _bus.ListServicesAsync().GetAwaiter().GetResult().Contains(_watcher);

    /// <summary>How loud each message is, its title and its text. The first has the number 1.</summary>
    public string[] Shown
    {
        get { lock (_shown) return [.. _shown]; }
    }

    /// <summary>The numbers of those that were taken back.</summary>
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
            var (title, text, _) = (body.ReadString(), body.ReadString(), body.ReadArrayOfString());
            byte urgency = body.ReadDictionaryOfStringToVariantValue()["urgency"].GetByte();
            using var reply = context.CreateReplyWriter("u");
            lock (_shown)
            {
                _shown.Add($"{urgency} {title}: {text}");
                reply.WriteUInt32((uint)_shown.Count);
                context.Reply(reply.CreateMessage());
            }
        }
        else if (context.Request.MemberAsString == "Inhibit")
        {
            _watcher = context.Request.SenderAsString;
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
        signal.WriteSignalHeader(null, Place, Service, "ActionInvoked", "us");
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
