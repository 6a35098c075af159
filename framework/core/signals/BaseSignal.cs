namespace Framework;

/// <summary>
/// Carries local changes from an owner to its observers. Every listener is guarded: one that fails is logged, the others are called.
/// Generic listeners get the signal and its arguments, whatever their types.
/// </summary>
public abstract class BaseSignal
{
    Action<BaseSignal, object?[]>[] _listeners = [], _onceListeners = [];

    public void AddListener(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _onceListeners, listener);

    public void RemoveListener(Action<BaseSignal, object?[]> listener) => Listeners.Remove(ref _listeners, listener);

    public virtual void RemoveAllListeners() => _listeners = _onceListeners = [];

    /// <summary>The argument array is only made when somebody wants it.</summary>
    protected void DispatchGeneric<TArguments>(TArguments arguments, Func<TArguments, object?[]> toArray)
    {
        if (_listeners.Length == 0 && _onceListeners.Length == 0) return;
        var call = (Signal: this, Arguments: toArray(arguments));
        Listeners.Call(_listeners, call, static (listener, c) => listener(c.Signal, c.Arguments));
        Listeners.Call(Listeners.TakeAll(ref _onceListeners), call, static (listener, c) => listener(c.Signal, c.Arguments));
    }
}

/// <summary>
/// The typed listeners of a signal. The same one is kept once. The list is read when the dispatch begins; one-shot listeners come last,
/// and one that is added while they run waits for the next dispatch.
/// </summary>
public abstract class BaseSignal<TListener> : BaseSignal, IHearable<TListener> where TListener : Delegate
{
    TListener[] _listeners = [], _onceListeners = [];

    public void AddListener(TListener listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(TListener listener) => Listeners.Add(ref _onceListeners, listener);

    /// <summary>Does not take back what was added for once.</summary>
    public void RemoveListener(TListener listener) => Listeners.Remove(ref _listeners, listener);

    void IHearable.RemoveListener(Delegate listener) => RemoveListener((TListener)listener);

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        _listeners = _onceListeners = [];
    }

    protected void Dispatch<TArguments>(TArguments arguments, Action<TListener, TArguments> call, Func<TArguments, object?[]> toArray)
    {
        Listeners.Call(_listeners, arguments, call);
        Listeners.Call(Listeners.TakeAll(ref _onceListeners), arguments, call);
        DispatchGeneric(arguments, toArray);
    }
}
