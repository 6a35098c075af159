namespace Framework;

/// <summary>When a waiting callback runs; lower comes first.</summary>
public enum CallbackPriority
{
    MaxPriority = -1000,
    HighPriority = -500,
    StandardPriority = 0,
    LowPriority = 500,
    VeryLowPriority = 1000,
}

public enum CallbackPromiseState { Pending, Fulfilled }

/// <summary>A point that is reached once. Callbacks wait for it in the order of their priorities, then of their coming.</summary>
public sealed class CallbackPromise
{
    readonly List<(int Priority, Action Callback)> _callbacks = [];
    int _next;

    public CallbackPromiseState State { get; private set; }

    public void OnFulfilled(Action callback, CallbackPriority priority = CallbackPriority.StandardPriority) =>
        OnFulfilled(callback, (int)priority);

    /// <summary>Runs at once when the point is reached already. The same callback at the same priority waits once.</summary>
    public void OnFulfilled(Action callback, int priority)
    {
        if (State == CallbackPromiseState.Fulfilled)
        {
            SafeCall.Invoke(callback, "promise");
            return;
        }
        if (_callbacks.Contains((priority, callback))) return;
        int index = _next; // one that comes while others run is not behind them
        while (index < _callbacks.Count && _callbacks[index].Priority <= priority) index++;
        _callbacks.Insert(index, (priority, callback));
    }

    public void DispatchCallbacks()
    {
        for (_next = 0; _next < _callbacks.Count;) SafeCall.Invoke(_callbacks[_next++].Callback, "promise");
        _next = 0;
        State = CallbackPromiseState.Fulfilled;
    }

    public void Clear()
    {
        _callbacks.Clear();
        State = CallbackPromiseState.Pending;
    }
}
