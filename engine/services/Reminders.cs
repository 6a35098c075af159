using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A message that the desktop shows while nobody plays.</summary>
/// <param name="At">In universal time.</param>
/// <param name="Channel">What kind it is.</param>
/// <param name="IsQuiet">It may come without a sound.</param>
/// <param name="Interval">In seconds, after which it comes again and again; 0 for once.</param>
public sealed record Reminder(int Id, DateTime At, string Title, string Text, string Channel, bool IsQuiet, int Interval = 0);

/// <summary>
/// Shows messages at their time. The desktop's service for them knows no times, so the game itself looks once a second, also while it is
/// minimised. When it ends, it leaves them to the desktop's scheduler.
/// </summary>
public static class Reminders
{
    /// <summary>In seconds. How long a message waits for the player when the game is closed.</summary>
    const double Patience = 600;

    sealed class State
    {
        public readonly Dictionary<int, Reminder> Waiting = [];
        public volatile DesktopMessages? Desktop;
        public Action<Reminder>? Shown, Clicked;
        public double NextLook;
        public volatile bool IsCalled;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>There is a desktop that shows messages.</summary>
    public static bool IsAvailable => ThisRun.Value.Desktop != null;

    /// <summary>The reminders that are still to come, by their numbers.</summary>
    internal static IReadOnlyDictionary<int, Reminder> Waiting => ThisRun.Value.Waiting;

    /// <summary>The desktop has it.</summary>
    public static event Action<Reminder> Shown
    {
        add => ThisRun.Value.Shown += value;
        remove => ThisRun.Value.Shown -= value;
    }

    /// <summary>The player wants to play: the game comes back, if it was minimised.</summary>
    public static event Action<Reminder> Clicked
    {
        add => ThisRun.Value.Clicked += value;
        remove => ThisRun.Value.Clicked -= value;
    }

    /// <summary>Looks for the desktop, and takes back what the game before has left to its scheduler.</summary>
    public static void Connect()
    {
        ReminderTimers.Stop();
        var state = ThisRun.Value;
        if (DesktopBus.Address is not { } bus) return;
        Run.Work(() =>
        {
            if (DesktopMessages.Find(bus) is not { } desktop) return;
            desktop.Ended += (reminder, isClicked) =>
            {
                if (!isClicked) return;
                state.IsCalled = true;
                Run.Post(() => state.Clicked?.Invoke(reminder));
            };
            state.Desktop = desktop;
        });
    }

    /// <summary>In the place of one with the same number.</summary>
    public static void Schedule(Reminder reminder) => ThisRun.Value.Waiting[reminder.Id] = reminder;

    /// <summary>Also one that is still to be seen.</summary>
    public static void Cancel(int id)
    {
        ThisRun.Value.Waiting.Remove(id);
        ThisRun.Value.Desktop?.Close(id);
    }

    public static void CancelAll() => ThisRun.Value.Waiting.Clear();

    /// <summary>In each frame, and in each that is left out while the game is minimised.</summary>
    internal static void Look()
    {
        var state = ThisRun.Value;
        if (state.Waiting.Count == 0 || state.Desktop == null || Run.Clock.RealNow < state.NextLook) return;
        state.NextLook = Run.Clock.RealNow + 1;
        var now = Run.Clock.UtcNow;
        foreach (var reminder in state.Waiting.Values)
        {
            if (reminder.At > now) continue;
            if (reminder.Interval > 0) Schedule(reminder with { At = NextTime(reminder, now) });
            else state.Waiting.Remove(reminder.Id);
            Show(reminder, state);
        }
    }

    /// <summary>Those that came while the computer slept are left out.</summary>
    static DateTime NextTime(Reminder reminder, DateTime now) =>
        reminder.At.AddSeconds((Math.Floor((now - reminder.At).TotalSeconds / reminder.Interval) + 1) * reminder.Interval);

    static void Show(Reminder reminder, State state) => Run.Work(() =>
    {
        if (state.Desktop!.Show(reminder)) Run.Post(() => state.Shown?.Invoke(reminder));
    });

    /// <summary>For the window: whether it is to come back.</summary>
    internal static bool TakeCall()
    {
        var state = ThisRun.Value;
        if (!state.IsCalled) return false;
        state.IsCalled = false;
        return true;
    }

    /// <summary>Leaves the waiting reminders to the system. Called when the game ends.</summary>
    public static void HandOver()
    {
        var state = ThisRun.Value;
        if (state.Desktop == null) return;
        if (state.Waiting.Count > 0) ReminderTimers.Start(state.Waiting.Values);
        state.Desktop.Dispose();
    }

    /// <summary>What the scheduler starts in the place of the game: shows one message, and waits for the player.</summary>
    /// <returns>None unless he has clicked it.</returns>
    public static Reminder? ShowScheduled(int id) => ShowScheduled(id, StandardPaths.Data, DesktopBus.SessionAddress, Patience);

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
        using var told = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal => // the game was started by other means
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
