using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Asks the operating system to keep the screen on. The system may refuse.</summary>
sealed partial class ScreenSleep
{
    const uint UntilNextCall = 0x80000000, NeedsDisplay = 2;
    const string Service = "org.freedesktop.ScreenSaver", ServicePath = "/org/freedesktop/ScreenSaver";

    readonly Lock _lock = new();
    volatile bool _isPrevented;
    Action? _allowSleep;

    /// <summary>
    /// Keeps the screen on, or allows it to turn off again. Must be called on the window's thread, because Windows drops the request when
    /// the thread ends. Can be called in every frame.
    /// </summary>
    public void Prevent(bool isPrevented)
    {
        if (isPrevented == _isPrevented) return;
        _isPrevented = isPrevented;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(isPrevented ? UntilNextCall | NeedsDisplay : UntilNextCall);
        else Run.Work(Update);
    }

    void Update()
    {
        lock (_lock)
        {
            if (_isPrevented == (_allowSleep != null)) return;
            _allowSleep?.Invoke();
            _allowSleep = !_isPrevented ? null : OperatingSystem.IsMacOS() ? PreventOnMac() : PreventOnLinux();
        }
    }

    /// <summary>
    /// Keeps the screen on with a program of macOS, which ends with the game. The returned action ends this program earlier.
    /// </summary>
    static Action? PreventOnMac()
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

    /// <summary>
    /// Asks the Linux desktop to keep the screen on. The returned action closes the connection to the desktop, which ends the request.
    /// </summary>
    static Action? PreventOnLinux()
    {
        if (DesktopBus.Connect(DesktopBus.Address) is not { } bus) return null;
        try
        {
            using var message = bus.GetMessageWriter();
            message.WriteMethodCallHeader(Service, ServicePath, Service, "Inhibit", "ss");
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
