using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Opens web pages in the player's browser. Other addresses are refused, because they could start a program.</summary>
public static class WebPage
{
    static readonly PerRun<Action<string>?> ThisRun = new();

    /// <summary>Dispatched with the address of each web page that the game opens.</summary>
    public static event Action<string> Opened
    {
        add => ThisRun.Value += value;
        remove => ThisRun.Value -= value;
    }

    public static bool CanOpen(string address) => ToWebAddress(address) != null;

    public static void Open(string address)
    {
        if (ToWebAddress(address) is not { } page)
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
            GameLog.Warn($"{WithoutQuery(page)} cannot be opened: error {e.NativeErrorCode}"); // without e.Message, which repeats the whole address
        }
    }

    /// <summary>Removes the part of an address that can contain data about the player, before the address is logged.</summary>
    static string WithoutQuery(string address) => address.Split('?')[0];

    static string? ToWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)
            ? uri.AbsoluteUri : null;
}
