namespace Framework;

/// <summary>Listens to one observable at a time, and does not keep it from being garbage-collected.</summary>
public abstract class Observer<T> : IDisposable
{
    WeakReference<AObservable<T>>? _observable;

    /// <summary>Starts listening to an observable instead of the previous one.</summary>
    public void Observe(AObservable<T>? observable)
    {
        StopObserving();
        if (observable == null) return;
        observable.OnChange += OnValueChanged;
        observable.OnDisposed += OnObservableDisposed;
        _observable = new(observable);
    }

    public void StopObserving()
    {
        if (TryGetObservable() is { } observable)
        {
            observable.OnChange -= OnValueChanged;
            observable.OnDisposed -= OnObservableDisposed;
        }
        _observable = null;
    }

    /// <returns>False if nothing is being observed.</returns>
    public bool TryGetObservedValue(out T? value)
    {
        var observable = TryGetObservable();
        value = observable == null ? default : observable.Value;
        return observable != null;
    }

    public bool TrySetObservedValue(T value)
    {
        if (TryGetObservable() is not { } observable) return false;
        observable.Value = value;
        return true;
    }

    public virtual void Dispose() => StopObserving();

    protected abstract void OnValueChanged(T newValue, T oldValue);

    void OnObservableDisposed(AObservable<T> observable) => StopObserving();

    AObservable<T>? TryGetObservable() => _observable != null && _observable.TryGetTarget(out var observable) ? observable : null;
}

/// <summary>An observer through which a bool can be read and set.</summary>
public sealed class BoolObserver : Observer<bool>
{
    protected override void OnValueChanged(bool newValue, bool oldValue) { }
}
