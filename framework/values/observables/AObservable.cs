namespace Framework;

public delegate void ValueChanged<in T>(T value, T previousValue);

/// <summary>
/// A value that notifies listeners of its changes. If a listener throws an exception, the remaining listeners are skipped, and the
/// exception reaches the code that set the value.
/// </summary>
public abstract class AObservable<T> : IDisposable
{
    protected AObservable(ValueChanged<T>? onValueChange = null) => OnChange = onValueChange;

    /// <summary>Raised after the value was changed.</summary>
    public event ValueChanged<T>? OnChange;

    public event Action<AObservable<T>>? OnDisposed;

    /// <summary>Whether <see cref="Dispose"/> was called. An <see cref="Observable{T}"/> can still be used after that.</summary>
    public bool IsDisposed { get; private set; }

    public T Value
    {
        get => GetValue();
        set
        {
            var previous = GetValue();
            if (SetValue(value)) OnChange?.Invoke(value, previous);
        }
    }

    public static implicit operator T(AObservable<T> observable) => observable.Value;

    /// <summary>Notifies the listeners as if the value had changed.</summary>
    public void ForceNotify()
    {
        var value = Value;
        OnChange?.Invoke(value, value);
    }

    /// <summary>Removes all listeners.</summary>
    public virtual void Dispose()
    {
        OnDisposed?.Invoke(this);
        OnDisposed = null;
        OnChange = null;
        IsDisposed = true;
    }

    protected abstract T GetValue();

    /// <returns>Whether to notify the listeners.</returns>
    protected abstract bool SetValue(T newValue);
}
