using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A notification that the desktop shows at a certain time.</summary>
/// <param name="At">The time in UTC.</param>
/// <param name="Channel">The name of the kind of notification, such as "default".</param>
/// <param name="IsQuiet">Whether the notification is less important, so that the desktop can show it without a sound.</param>
/// <param name="Interval">The time between repetitions of the notification, in seconds; 0 to show it once.</param>
public sealed record Reminder(int Id, DateTime At, string Title, string Text, string Channel, bool IsQuiet, int Interval = 0);

/// <summary>
/// Shows reminders at their time. The desktop cannot delay notifications, so the game checks once a second which are due, also while it is
/// minimised. When the game ends, it passes the remaining reminders to the system's scheduler.
/// </summary>
public static class Reminders
{
    /// <summary>The seconds for which a notification waits for a click while the game is closed.</summary>
    const double SecondsToClick = 600;

    sealed class State
    {
        public readonly Dictionary<int, Reminder> Waiting = [];
        public volatile DesktopMessages? Desktop;
        public Action<Reminder>? Shown, Clicked;
        public double NextCheck;
        public volatile bool WasClicked;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>Whether the game is connected to a desktop that can show notifications.</summary>
    public static bool IsAvailable => ThisRun.Value.Desktop != null;

    /// <summary>The reminders that are still to be shown, by their <see cref="Reminder.Id"/>.</summary>
    internal static IReadOnlyDictionary<int, Reminder> Waiting => ThisRun.Value.Waiting;

    /// <summary>Dispatched when the desktop has accepted the notification of a reminder.</summary>
    public static event Action<Reminder> Shown
    {
        add => ThisRun.Value.Shown += value;
        remove => ThisRun.Value.Shown -= value;
    }

    /// <summary>Dispatched when the player has clicked on a notification. The window is then restored if it was minimised.</summary>
    public static event Action<Reminder> Clicked
    {
        add => ThisRun.Value.Clicked += value;
        remove => ThisRun.Value.Clicked -= value;
    }

    /// <summary>Connects to the desktop's notifications.</summary>
    public static void Connect()
    {
        var state = ThisRun.Value;
        if (DesktopBus.Address is not { } bus) return;
        Run.Work(() =>
        {
            if (DesktopMessages.Find(bus) is not { } desktop) return;
            desktop.Ended += (reminder, isClicked) =>
            {
                if (!isClicked) return;
                state.WasClicked = true;
                Run.Post(() => state.Clicked?.Invoke(reminder));
            };
            state.Desktop = desktop;
        });
    }

    /// <summary>Adds a reminder. It replaces an earlier one with the same <see cref="Reminder.Id"/>.</summary>
    public static void Schedule(Reminder reminder) => ThisRun.Value.Waiting[reminder.Id] = reminder;

    /// <summary>Removes a reminder, also if the desktop is showing its notification.</summary>
    public static void Cancel(int id)
    {
        ThisRun.Value.Waiting.Remove(id);
        ThisRun.Value.Desktop?.Close(id);
    }

    /// <summary>Cancels all reminders, also those that the previous run left in the system's scheduler.</summary>
    public static void CancelAll()
    {
        ReminderTimers.Stop();
        ThisRun.Value.Waiting.Clear();
    }

    /// <summary>Shows the reminders that are due. To be called in each frame, also while the game is minimised and paused.</summary>
    internal static void ShowDue()
    {
        var state = ThisRun.Value;
        if (state.Waiting.Count == 0 || state.Desktop == null || Run.Clock.RealNow < state.NextCheck) return;
        state.NextCheck = Run.Clock.RealNow + 1;
        var now = Run.Clock.UtcNow;
        foreach (var reminder in state.Waiting.Values)
        {
            if (reminder.At > now) continue;
            if (reminder.Interval > 0) Schedule(reminder with { At = NextTime(reminder, now) });
            else state.Waiting.Remove(reminder.Id);
            Show(reminder, state);
        }
    }

    /// <summary>Returns when a repeated reminder is due again. Times that have passed while the computer slept are skipped.</summary>
    static DateTime NextTime(Reminder reminder, DateTime now) =>
        reminder.At.AddSeconds((Math.Floor((now - reminder.At).TotalSeconds / reminder.Interval) + 1) * reminder.Interval);

    static void Show(Reminder reminder, State state) => Run.Work(() =>
    {
        if (state.Desktop!.Show(reminder)) Run.Post(() => state.Shown?.Invoke(reminder));
    });

    /// <summary>
    /// Returns whether the player has clicked on a notification since the last call. The window must then be brought to the front.
    /// </summary>
    internal static bool TakeClick()
    {
        var state = ThisRun.Value;
        if (!state.WasClicked) return false;
        state.WasClicked = false;
        return true;
    }

    /// <summary>Passes the remaining reminders to the system's scheduler. To be called when the game ends.</summary>
    public static void HandOver()
    {
        var state = ThisRun.Value;
        if (state.Desktop == null) return;
        if (state.Waiting.Count > 0) ReminderTimers.Start(state.Waiting.Values);
        state.Desktop.Dispose();
    }

    /// <summary>
    /// Shows the notification of one reminder and waits for a click. Called when the system's scheduler has started the program for a
    /// reminder.
    /// </summary>
    /// <returns>The reminder if the player has clicked on it; otherwise null.</returns>
    public static Reminder? ShowScheduled(int id) => ShowScheduled(id, StandardPaths.Data, DesktopBus.SessionAddress, SecondsToClick);

    internal static Reminder? ShowScheduled(int id, string dataFolder, string? bus, double seconds)
    {
        if (ReminderTimers.Find(id, dataFolder) is not { } reminder) return null;
        using var desktop = DesktopMessages.Find(bus);
        if (desktop == null) return null;
        using var ended = new ManualResetEventSlim();
        bool isClicked = false;
        desktop.Ended += (_, clicked) =>
        {
            isClicked = clicked;
            ended.Set();
        };
        // This process only waits until the player clicks on the notification. If the player starts the game in another way, the process of
        // that game ends this one with the signal SIGTERM.
        using var stopSignal = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
        {
            signal.Cancel = true;
            ended.Set();
        });
        if (!desktop.Show(reminder)) return null;
        ended.Wait(TimeSpan.FromSeconds(seconds));
        desktop.Close(id);
        return isClicked ? reminder : null;
    }
}
