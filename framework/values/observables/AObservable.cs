namespace Framework;

public delegate void ValueChanged<in T>(T value, T previousValue);

/// <summary>One value, and news of every change. A listener that fails ends the round, and who set the value gets the exception.</summary>
public abstract class AObservable<T> : IDisposable
{
    protected AObservable(ValueChanged<T>? onValueChange = null) => OnChange = onValueChange;

    /// <summary>The new value is in place when it is told.</summary>
    public event ValueChanged<T>? OnChange;

    public event Action<AObservable<T>>? OnDisposed;

    /// <summary>For information only: the value can still be used.</summary>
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

    /// <summary>Tells the value as if it had changed.</summary>
    public void ForceNotify()
    {
        var value = Value;
        OnChange?.Invoke(value, value);
    }

    /// <summary>Lets go of all listeners.</summary>
    public virtual void Dispose()
    {
        OnDisposed?.Invoke(this);
        OnDisposed = null;
        OnChange = null;
        IsDisposed = true;
    }

    protected abstract T GetValue();

    /// <returns>Whether the listeners are to be told.</returns>
    protected abstract bool SetValue(T newValue);
}
