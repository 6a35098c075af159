using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Over it a Linux desktop offers its services. All calls wait for an answer: they belong beside the game.</summary>
static class DesktopBus
{
    static readonly PerRun<string?> ThisRun = new(static () => Run.Current.Options.IsInteractive ? SessionAddress : null);

    /// <summary>None without a desktop. Tests set that of their own.</summary>
    public static string? Address { get => ThisRun.Value; set => ThisRun.Value = value; }

    /// <summary>That of whoever has started this program.</summary>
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
                return null; // the library looks for the machine's id and for X11, and there is none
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
