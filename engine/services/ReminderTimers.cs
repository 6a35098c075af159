using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Passes reminders to systemd, the scheduler of Linux. It starts this program at the time of a reminder to show the notification. The game
/// itself only starts if the player clicks on the notification. On a computer that has no systemd, reminders appear only while the game
/// runs.
/// </summary>
static class ReminderTimers
{
    const string FileName = "reminders.json";

    /// <summary>
    /// The environment variables that a scheduled program needs to find the screen, the desktop's message bus, its files and .NET.
    /// </summary>
    static readonly string[] EnvironmentVariables =
        ["DISPLAY", "WAYLAND_DISPLAY", "XAUTHORITY", "DBUS_SESSION_BUS_ADDRESS", "XDG_DATA_HOME", "XDG_CONFIG_HOME", "DOTNET_ROOT"];

    static readonly PerRun<Action<IReadOnlyList<string>>?> ThisRun = new();

    /// <summary>Dispatched with each command for the system's scheduler. In tests, the command is not run.</summary>
    public static event Action<IReadOnlyList<string>> CommandSent
    {
        add => ThisRun.Value += value;
        remove => ThisRun.Value -= value;
    }

    /// <summary>
    /// Returns the name of the systemd unit for a reminder. The name contains the time, because systemd refuses the name of a unit that is
    /// still running, such as that of an earlier reminder.
    /// </summary>
    static string UnitOf(Reminder reminder) => string.Create(
        CultureInfo.InvariantCulture, $"{Device.ProductName.ToLowerInvariant()}-reminder-{reminder.Id}-{reminder.At.Ticks / TimeSpan.TicksPerSecond}");

    public static void Start(IReadOnlyCollection<Reminder> reminders)
    {
        ServiceSettings.Write(FileName, reminders);
        string program = PathUtility.GetAbsolutePath(Device.ProductName);
        var variables = from name in EnvironmentVariables
                        let value = Environment.GetEnvironmentVariable(name)
                        where !string.IsNullOrEmpty(value)
                        select $"--setenv={name}={value}";
        foreach (var reminder in reminders)
        {
            string at = reminder.At.ToString("yyyy-MM-dd HH:mm:ss 'UTC'", CultureInfo.InvariantCulture);
            string[] repetition = reminder.Interval == 0 ? [] : [string.Create(CultureInfo.InvariantCulture, $"--on-unit-active={reminder.Interval}s")];
            if (!RunCommand(["systemd-run", "--user", "--quiet", "--collect", "--unit=" + UnitOf(reminder), "--on-calendar=" + at, .. repetition,
                "--timer-property=AccuracySec=1s", .. variables, "--", program, "--remind", reminder.Id.ToString(CultureInfo.InvariantCulture)])) return;
        }
    }

    /// <summary>
    /// Cancels the scheduled reminders, and ends the programs that show one now. This game is not ended, even if a reminder has started it.
    /// </summary>
    public static void Stop()
    {
        var reminders = ServiceSettings.Read(FileName, Array.Empty<Reminder>());
        if (reminders.Length == 0) return;
        ServiceSettings.Write(FileName, Array.Empty<Reminder>());
        var clicked = Run.Current.Options.Reminder;
        RunCommand(["systemctl", "--user", "--quiet", "stop", .. reminders.Select(static reminder => UnitOf(reminder) + ".timer"),
            .. reminders.Where(reminder => reminder != clicked).Select(static reminder => UnitOf(reminder) + ".service")]);
    }

    /// <summary>Returns the scheduled reminder with this ID; null if there is none. Does not need a current <see cref="Run"/>.</summary>
    public static Reminder? Find(int id, string dataFolder)
    {
        try
        {
            string text = File.ReadAllText(Path.Combine(dataFolder, "services", FileName));
            return JsonSerializer.Deserialize<Reminder[]>(text, JsonSerializerOptions.Web)?.FirstOrDefault(reminder => reminder.Id == id);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    /// <returns>False if the program for the command is not installed.</returns>
    static bool RunCommand(string[] command)
    {
        ThisRun.Value?.Invoke(command);
        if (!Run.Current.Options.IsInteractive) return true;
        try
        {
            Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true })?.Dispose();
            return true;
        }
        catch (Win32Exception e)
        {
            GameLog.Write($"reminders come only while the game is minimised: {e.Message}");
            return false;
        }
    }
}
