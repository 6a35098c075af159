namespace Game;

/// <summary>Shows the state of one of the game's timers, which a developer chooses with two buttons.</summary>
public sealed class TimerDebugPanel : Component
{
    /// <summary>The IDs of all timers. The first entry is empty, for the choice of no timer.</summary>
    readonly List<string> _knownTimers = [""];

    public required TimerController TimerController { get; init; }
    public required Button Previous { get; init; }
    public required Button Next { get; init; }
    public required Label NameDisplay { get; init; }
    public required Label StateDisplay { get; init; }

    protected override void OnCreated()
    {
        Previous.Clicked += () => Choose(-1);
        Next.Clicked += () => Choose(1);
        TimerController.SignalOnTimerStateChange.AddListener(state => StateDisplay.Text = state.ToString());
    }

    protected override void OnEnabled()
    {
        if (TimerManager.Instance?.Tm is not { } timers) return;
        Subscribe(timers.OnRefreshSignal, OnTimersRefreshed);
        RefreshTimers();
    }

    void OnTimersRefreshed(TimerRefreshEvent change, TimerInfoSO? timer)
    {
        if (change is TimerRefreshEvent.Added or TimerRefreshEvent.Disposed) RefreshTimers();
    }

    /// <summary>Updates the list of timers. If the chosen timer no longer exists, no timer is chosen.</summary>
    void RefreshTimers()
    {
        _knownTimers.RemoveRange(1, _knownTimers.Count - 1);
        _knownTimers.AddRange(TimerManager.Instance!.Tm.GetTimersWithPrefix("").Select(timer => timer.ID).Order(StringComparer.Ordinal));
        if (!_knownTimers.Contains(TimerController.TimerID ?? "")) Choose(0);
    }

    void Choose(int step)
    {
        int chosen = Math.Max(0, _knownTimers.IndexOf(TimerController.TimerID ?? "")) + step;
        NameDisplay.Text = TimerController.TimerID = _knownTimers[(chosen + _knownTimers.Count) % _knownTimers.Count];
    }
}

/// <summary>Sets the clock of all timers forward by <see cref="Time"/>.</summary>
public sealed class DebugTimerClock : DebugButton
{
    public required TimeSpan Time { get; init; }

    protected override void OnClicked()
    {
        if (TimerManager.Instance?.Tm is OffsetLocalTimerManager timers) timers.TimeOffset -= (long)Time.TotalSeconds;
    }
}
