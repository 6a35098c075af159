namespace Framework;

/// <summary>
/// Notifies listeners. If a listener throws an exception, the exception is logged and the other listeners are still called, except in a
/// <see cref="ConsumableSignal"/>. Generic listeners can be added to every signal: they receive the signal and an array of its arguments.
/// </summary>
public abstract class BaseSignal
{
    static readonly PerRun<Action<Exception>?> OnException = new();

    Action<BaseSignal, object?[]>[] _listeners = [], _onceListeners = [];

    /// <summary>Raised with each exception that a signal has caught from one of its listeners and logged.</summary>
    public static event Action<Exception>? OnExceptionEvent
    {
        add => OnException.Value += value;
        remove => OnException.Value -= value;
    }

    /// <summary>Returns the types of the signal's arguments, in their order.</summary>
    public virtual IReadOnlyList<Type> GetTypes() => [];

    public void AddListener(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _onceListeners, listener);

    public void RemoveListener(Action<BaseSignal, object?[]> listener) => Listeners.Remove(ref _listeners, listener);

    public virtual void RemoveAllListeners() => _listeners = _onceListeners = [];

    internal static void LogException(Exception e)
    {
        if (OnException.Value is { } onException) SafeCall.Invoke(onException, e, "signal");
    }

    /// <summary>Notifies only the generic listeners, which receive the arguments as an array.</summary>
    public void Dispatch(object?[] arguments) => DispatchGeneric(arguments, static arguments => arguments);

    /// <summary>
    /// Notifies the listeners that receive the arguments as an array. The array is only created if there are such listeners.
    /// </summary>
    protected void DispatchGeneric<TArguments>(TArguments arguments, Func<TArguments, object?[]> toArray)
    {
        if (_listeners.Length == 0 && _onceListeners.Length == 0) return;
        var call = (Signal: this, Arguments: toArray(arguments));
        Listeners.Call(_listeners, call, static (listener, c) => listener(c.Signal, c.Arguments));
        Listeners.Call(Listeners.TakeAll(ref _onceListeners), call, static (listener, c) => listener(c.Signal, c.Arguments));
    }
}

/// <summary>
/// A signal whose listeners have typed arguments. Adding the same permanent listener again has no effect. Each dispatch calls the permanent
/// listeners first, and then the one-time listeners. Permanent listeners that are added or removed during a dispatch take effect with the
/// next one.
/// </summary>
public abstract class BaseSignal<TListener> : BaseSignal, ISubscribable<TListener> where TListener : Delegate
{
    TListener[] _listeners = [], _onceListeners = [];

    /// <summary>The permanent listeners, combined in one delegate. Null if there are none. One-time listeners are not included.</summary>
    public TListener? Listener
    {
        get => (TListener?)Delegate.Combine(_listeners);
        set => _listeners = value == null ? [] : [.. value.GetInvocationList().Cast<TListener>()];
    }

    public override IReadOnlyList<Type> GetTypes() => typeof(TListener).GetGenericArguments();

    public void AddListener(TListener listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(TListener listener) => Listeners.Add(ref _onceListeners, listener);

    /// <summary>Removes a listener, but not a one-time listener.</summary>
    public void RemoveListener(TListener listener) => Listeners.Remove(ref _listeners, listener);

    void ISubscribable.RemoveListener(Delegate listener) => RemoveListener((TListener)listener);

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
