namespace Framework;

/// <summary>
/// Reacts to timers that have expired, also while the game was closed. <see cref="OnConsume"/> has to remove the timer or mark it as
/// consumed. Otherwise, the method is called for the same timer again whenever this component is enabled.
/// </summary>
public abstract class AConsumeTimersListener : Component
{
    bool _isInitialized;

    protected abstract void OnConsume(TimerInfoSO timer);

    private protected virtual bool IsRelevant(TimerInfoSO timer) => true;

    protected override void OnStarted()
    {
        _isInitialized = true;
        Listen();
    }

    protected override void OnEnabled() => Listen();

    protected override void OnDisabled() => TimerManager.Instance?.Tm.OnRefreshSignal.RemoveListener(OnRefresh);

    private protected void Listen()
    {
        if (!_isInitialized || !IsActiveAndEnabled) return;
        if (TimerManager.Instance?.Tm is not { } manager)
        {
            TimerManager.SignalOnCreated.AddOnce(Listen);
            return;
        }
        manager.OnRefreshSignal.RemoveListener(OnRefresh); // otherwise, OnConsume could be called twice for a timer that expires in RefreshAll
        manager.RefreshAll();
        manager.GetUnconsumedExpiredTimers(Consume);
        if (IsActiveAndEnabled) manager.OnRefreshSignal.AddListener(OnRefresh);
    }

    void OnRefresh(TimerRefreshEvent refreshEvent, TimerInfoSO? timer)
    {
        if (refreshEvent == TimerRefreshEvent.Expired) Consume(timer!);
    }

    void Consume(TimerInfoSO timer)
    {
        // An earlier call of OnConsume may have disabled this component or removed the timer.
        bool isRemoved = TimerManager.Instance?.Tm.GetExpiredTimerInfo(timer.ID) != timer;
        if (IsActiveAndEnabled && !isRemoved && !timer.IsConsumed && IsRelevant(timer)) OnConsume(timer);
    }
}

/// <summary>Reacts when the timer with the id <see cref="TimerID"/> has expired.</summary>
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

    private protected override bool IsRelevant(TimerInfoSO timer) => timer.ID == TimerID;
}
