using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Leaves reminders to the desktop's own scheduler, which starts this program at their time for a single message: no program of the game
/// stays behind. Without that scheduler they come only while the game is minimised.
/// </summary>
static class ReminderTimers
{
    const string FileName = "reminders.json";

    /// <summary>What a program needs to find the player's screen, his bus and his files.</summary>
    static readonly string[] Surroundings =
        ["DISPLAY", "WAYLAND_DISPLAY", "XAUTHORITY", "DBUS_SESSION_BUS_ADDRESS", "XDG_DATA_HOME", "XDG_CONFIG_HOME", "DOTNET_ROOT"];

    static readonly PerRun<Action<IReadOnlyList<string>>?> ThisRun = new();

    /// <summary>A command was given to the system.</summary>
    public static event Action<IReadOnlyList<string>> Ordered
    {
        add => ThisRun.Value += value;
        remove => ThisRun.Value -= value;
    }

    /// <summary>No name comes twice: the game itself may still run under that of the message by which it was started.</summary>
    static string UnitOf(Reminder reminder) => string.Create(
        CultureInfo.InvariantCulture, $"{Device.ProductName.ToLowerInvariant()}-reminder-{reminder.Id}-{reminder.At.Ticks / TimeSpan.TicksPerSecond}");

    public static void Start(IReadOnlyCollection<Reminder> reminders)
    {
        ServiceSettings.Write(FileName, reminders);
        string program = PathUtility.GetAbsolutePath(Device.ProductName);
        var surroundings = from name in Surroundings
                           let value = Environment.GetEnvironmentVariable(name)
                           where !string.IsNullOrEmpty(value)
                           select $"--setenv={name}={value}";
        foreach (var reminder in reminders)
        {
            string at = reminder.At.ToString("yyyy-MM-dd HH:mm:ss 'UTC'", CultureInfo.InvariantCulture);
            string[] again = reminder.Interval == 0 ? [] : [string.Create(CultureInfo.InvariantCulture, $"--on-unit-active={reminder.Interval}s")];
            if (!Order(["systemd-run", "--user", "--quiet", "--collect", "--unit=" + UnitOf(reminder), "--on-calendar=" + at, .. again,
                "--timer-property=AccuracySec=1s", .. surroundings, "--", program, "--remind", reminder.Id.ToString(CultureInfo.InvariantCulture)])) return;
        }
    }

    /// <summary>With whatever shows a message now, unless the game was started by it.</summary>
    public static void Stop()
    {
        var reminders = ServiceSettings.Read(FileName, Array.Empty<Reminder>());
        if (reminders.Length == 0) return;
        ServiceSettings.Write(FileName, Array.Empty<Reminder>());
        var clicked = Run.Current.Options.Reminder;
        Order(["systemctl", "--user", "--quiet", "stop", .. reminders.Select(static reminder => UnitOf(reminder) + ".timer"),
            .. reminders.Where(reminder => reminder != clicked).Select(static reminder => UnitOf(reminder) + ".service")]);
    }

    /// <summary>For a program that only shows a message, without a run.</summary>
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

    /// <returns>False when there is no such program.</returns>
    static bool Order(string[] command)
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
