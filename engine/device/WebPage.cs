using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Opens pages in the player's browser. Addresses of any other kind could start a program, so they open nothing.</summary>
public static class WebPage
{
    static readonly PerRun<Action<string>?> ThisRun = new();

    /// <summary>Told of each page that the game asks for.</summary>
    public static event Action<string> Opened
    {
        add => ThisRun.Value += value;
        remove => ThisRun.Value -= value;
    }

    public static bool CanOpen(string address) => Find(address) != null;

    public static void Open(string address)
    {
        if (Find(address) is not { } page)
        {
            GameLog.Warn($"\"{WithoutQuery(address)}\" is no page on the web");
            return;
        }
        ThisRun.Value?.Invoke(page);
        if (!Run.Current.Options.IsInteractive) return;
        try
        {
            Process.Start(new ProcessStartInfo(page) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception e)
        {
            GameLog.Warn($"{WithoutQuery(page)} cannot be opened: error {e.NativeErrorCode}"); // the message repeats the address
        }
    }

    /// <summary>For the log: the rest can name the player.</summary>
    static string WithoutQuery(string address) => address.Split('?')[0];

    static string? Find(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)
            ? uri.AbsoluteUri : null;
}
