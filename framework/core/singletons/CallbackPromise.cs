namespace Framework;

/// <summary>The order in which waiting callbacks run: lower values first.</summary>
public enum CallbackPriority
{
    MaxPriority = -1000,
    HighPriority = -500,
    StandardPriority = 0,
    LowPriority = 500,
    VeryLowPriority = 1000,
}

public enum CallbackPromiseState { Pending, Fulfilled }

/// <summary>
/// A promise that runs its callbacks when it is fulfilled, sorted by priority. Callbacks with the same priority run in the order of their
/// registration. Once the promise is fulfilled, new callbacks run at once.
/// </summary>
public sealed class CallbackPromise
{
    readonly List<(int Priority, Action Callback)> _callbacks = [];
    int _next;

    public CallbackPromiseState State { get; private set; }

    public void OnFulfilled(Action callback, CallbackPriority priority = CallbackPriority.StandardPriority) =>
        OnFulfilled(callback, (int)priority);

    /// <summary>
    /// Runs a callback when the promise is fulfilled, or at once if it already is. While the promise is pending, registering the same
    /// callback again with the same priority has no effect.
    /// </summary>
    public void OnFulfilled(Action callback, int priority)
    {
        if (State == CallbackPromiseState.Fulfilled)
        {
            SafeCall.Invoke(callback, "promise");
            return;
        }
        if (_callbacks.Contains((priority, callback))) return;
        int index = _next; // the callbacks before _next have already run; a new one among them would never be called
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
