using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Asks the system not to darken the screen over the game. One that refuses may do so.</summary>
sealed partial class ScreenSleep
{
    const uint UntilToldOtherwise = 0x80000000, NeedsDisplay = 2;
    const string Service = "org.freedesktop.ScreenSaver", Place = "/org/freedesktop/ScreenSaver";

    readonly Lock _door = new();
    volatile bool _isWanted;
    Action? _release;

    /// <summary>In each frame, on the thread of the window: Windows ends a wish with the thread that had it.</summary>
    public void Prevent(bool isAwake)
    {
        if (isAwake == _isWanted) return;
        _isWanted = isAwake;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(isAwake ? UntilToldOtherwise | NeedsDisplay : UntilToldOtherwise);
        else Run.Work(Follow);
    }

    void Follow()
    {
        lock (_door)
        {
            if (_isWanted == (_release != null)) return;
            _release?.Invoke();
            _release = !_isWanted ? null : OperatingSystem.IsMacOS() ? AskMac() : AskDesktop();
        }
    }

    /// <summary>The system's own program for it, which ends with the game.</summary>
    static Action? AskMac()
    {
        try
        {
            return Process.Start("caffeinate", ["-d", "-w", Environment.ProcessId.ToString(CultureInfo.InvariantCulture)]).Kill;
        }
        catch (Win32Exception)
        {
            return null;
        }
    }

    /// <summary>The wish holds as long as the connection.</summary>
    static Action? AskDesktop()
    {
        if (DesktopBus.Connect(DesktopBus.Address) is not { } bus) return null;
        try
        {
            using var message = bus.GetMessageWriter();
            message.WriteMethodCallHeader(Service, Place, Service, "Inhibit", "ss");
            message.WriteString(Device.ProductName);
            message.WriteString("The game is running.");
            bus.CallMethodAsync(message.CreateMessage()).GetAwaiter().GetResult();
            return bus.Dispose;
        }
        catch (DBusExceptionBase)
        {
            bus.Dispose();
            return null;
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
