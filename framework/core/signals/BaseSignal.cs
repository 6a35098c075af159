namespace Framework;

/// <summary>
/// Carries local changes from an owner to its observers. Every listener is guarded: one that fails is logged, the others are called.
/// Generic listeners get the signal and its arguments, whatever their types.
/// </summary>
public abstract class BaseSignal
{
    static readonly PerRun<Action<Exception>?> OnException = new();

    Action<BaseSignal, object?[]>[] _listeners = [], _onceListeners = [];

    /// <summary>What a listener of any signal threw. The log tells it all the same.</summary>
    public static event Action<Exception>? OnExceptionEvent
    {
        add => OnException.Value += value;
        remove => OnException.Value -= value;
    }

    /// <summary>Of the arguments, in their order.</summary>
    public virtual IReadOnlyList<Type> GetTypes() => [];

    public void AddListener(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(Action<BaseSignal, object?[]> listener) => Listeners.Add(ref _onceListeners, listener);

    public void RemoveListener(Action<BaseSignal, object?[]> listener) => Listeners.Remove(ref _listeners, listener);

    public virtual void RemoveAllListeners() => _listeners = _onceListeners = [];

    internal static void LogException(Exception e)
    {
        if (OnException.Value is { } hear) SafeCall.Invoke(hear, e, "signal");
    }

    /// <summary>To the generic listeners alone.</summary>
    public void Dispatch(object?[] arguments) => DispatchGeneric(arguments, static arguments => arguments);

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
public abstract class BaseSignal<TListener> : BaseSignal, ISubscribable<TListener> where TListener : Delegate
{
    TListener[] _listeners = [], _onceListeners = [];

    /// <summary>All of them as one, without those for once; none when nobody listens.</summary>
    public TListener? Listener
    {
        get => (TListener?)Delegate.Combine(_listeners);
        set => _listeners = value == null ? [] : [.. value.GetInvocationList().Cast<TListener>()];
    }

    public override IReadOnlyList<Type> GetTypes() => typeof(TListener).GetGenericArguments();

    public void AddListener(TListener listener) => Listeners.Add(ref _listeners, listener);

    public void AddOnce(TListener listener) => Listeners.Add(ref _onceListeners, listener);

    /// <summary>Does not take back what was added for once.</summary>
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
