using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Why the game cannot go on, for a player who sees neither its window nor a terminal.</summary>
public static partial class FatalErrorBox
{
    const uint ErrorSign = 0x10;

    /// <summary>In the system's own box, which the player closes. Linux has none, and shows a notification.</summary>
    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows()) _ = ShowBox(0, text, Device.ProductName, ErrorSign);
        else if (OperatingSystem.IsMacOS()) ShowAlert(text);
        else Notify(text);
    }

    static void ShowAlert(string text)
    {
        const string script = "on run argv\ndisplay alert (item 1 of argv) message (item 2 of argv) as critical\nend run";
        try
        {
            using var alert = Process.Start("osascript", ["-e", script, Device.ProductName, text]);
            alert.WaitForExit();
        }
        catch (Win32Exception)
        {
            // The terminal has it.
        }
    }

    static void Notify(string text)
    {
        using var desktop = DesktopMessages.Find(DesktopBus.SessionAddress);
        desktop?.Show(new Reminder(Id: 0, At: default, Device.ProductName, text, Channel: "", IsQuiet: false));
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint window, string text, string title, uint kind);
}
