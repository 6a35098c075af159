namespace Framework;

/// <summary>
/// Deals with timers that have expired, also while the game was closed. It then removes the timer or marks it as consumed; until that is
/// done it gets the timer again whenever it is enabled.
/// </summary>
public abstract class AConsumeTimersListener : Component
{
    bool _isInitialized;

    protected abstract void OnConsume(TimerInfoSO timer);

    private protected virtual bool IsMeant(TimerInfoSO timer) => true;

    protected override void OnStarted()
    {
        _isInitialized = true;
        Listen();
    }

    protected override void OnEnabled() => Listen();

    protected override void OnDisabled() => TimerManager.Instance?.Tm.OnRefreshSignal.RemoveListener(OnRefresh);

    private protected void Listen()
    {
        if (!_isInitialized || !IsActiveAndEnabled || TimerManager.Instance?.Tm is not { } manager) return;
        manager.OnRefreshSignal.RemoveListener(OnRefresh); // what expires by this very look is in the list
        manager.RefreshAll();
        manager.GetUnconsumedExpiredTimers(Consume);
        if (IsActiveAndEnabled) manager.OnRefreshSignal.AddListener(OnRefresh);
    }

    void OnRefresh(TimerRefreshEvent what, TimerInfoSO? timer)
    {
        if (what == TimerRefreshEvent.Expired) Consume(timer!);
    }

    void Consume(TimerInfoSO timer)
    {
        // The previous call may have disabled this component or removed the timer.
        bool isRemoved = TimerManager.Instance?.Tm.GetExpiredTimerInfo(timer.ID) != timer;
        if (IsActiveAndEnabled && !isRemoved && !timer.IsConsumed && IsMeant(timer)) OnConsume(timer);
    }
}

/// <summary>Deals with the timer of one id.</summary>
public abstract class AConsumeSpecificTimerListener : AConsumeTimersListener
{
    string? _timerID;

    public string? TimerID
    {
        get => _timerID;
        set
        {
            _timerID = value;
            Listen();
        }
    }

    private protected override bool IsMeant(TimerInfoSO timer) => timer.ID == TimerID;
}
