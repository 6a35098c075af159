using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>
/// Connects to D-Bus, through which Linux desktops offer their services. <see cref="Connect"/> blocks until the connection is open or has
/// failed, so it should run on a worker thread.
/// </summary>
static class DesktopBus
{
    static readonly PerRun<string?> ThisRun = new(static () => Run.Current.Options.IsInteractive ? SessionAddress : null);

    /// <summary>
    /// The address of the desktop's message bus; null if there is none. Also null in most tests, but a test can set the address of a bus of
    /// its own.
    /// </summary>
    public static string? Address { get => ThisRun.Value; set => ThisRun.Value = value; }

    /// <summary>The address of the message bus of the user who has started this program; null if there is none.</summary>
    public static string? SessionAddress
    {
        get
        {
            try
            {
                return DBusAddress.Session;
            }
            catch (Exception e) when (IsNoBus(e) || e is DllNotFoundException)
            {
                return null; // the D-Bus library needs the machine's id and X11, and one of them is missing
            }
        }
    }

    public static DBusConnection? Connect(string? address)
    {
        if (string.IsNullOrEmpty(address)) return null;
        var bus = new DBusConnection(address);
        try
        {
            bus.ConnectAsync().AsTask().GetAwaiter().GetResult();
            return bus;
        }
        catch (Exception e) when (IsNoBus(e))
        {
            bus.Dispose();
            return null;
        }
    }

    public static bool IsNoBus(Exception e) => e is DBusExceptionBase or IOException or ArgumentException;
}
