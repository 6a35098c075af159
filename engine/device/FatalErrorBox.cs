using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Shows why the game has to end, for players who see neither its window nor a terminal.</summary>
public static partial class FatalErrorBox
{
    const uint ErrorIcon = 0x10;

    /// <summary>
    /// Shows the text on the terminal and in a message box, and waits until the player closes it. Linux has no such box and shows a
    /// notification.
    /// </summary>
    public static void Show(string text)
    {
        ParentConsole.WriteError(text);
        if (OperatingSystem.IsWindows()) _ = ShowBox(0, text, Device.ProductName, ErrorIcon);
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
            // The message box cannot be shown, but the text is already on the terminal.
        }
    }

    static void Notify(string text)
    {
        using var desktop = DesktopMessages.Find(DesktopBus.SessionAddress);
        desktop?.Show(new Reminder(Id: 0, At: default, Device.ProductName, text, Channel: "", IsQuiet: false), staysOpen: true);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint window, string text, string title, uint kind);
}
