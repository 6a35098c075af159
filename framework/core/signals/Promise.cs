/*
 * Keeps callbacks in a list until Fulfil or Fail settles the promise; the first of these calls
 * wins and later ones do nothing. CallWaiting then hands each stored pair back to Then, which now
 * sees the outcome and invokes the matching callback.
 */
namespace Framework;

/// <summary>A value, or an error, that becomes available later. Once it is available, new callbacks are called at once.</summary>
public sealed class Promise<T>
{
    readonly List<(Action<T> Fulfilled, Action<Exception>? Failed)> _waiting = [];
    T _value = default!;
    Exception? _error;

    public bool IsFulfilled { get; private set; }
    public bool HasFailed => _error != null;

    public static Promise<T> Of(T value)
    {
        var promise = new Promise<T>();
        promise.Fulfil(value);
        return promise;
    }

    public Promise<T> Then(Action<T> fulfilled, Action<Exception>? failed = null)
    {
        // An error is dropped silently for a caller that passed no failed callback.
        if (IsFulfilled) SafeCall.Invoke(fulfilled, _value, "promise");
        else if (_error == null) _waiting.Add((fulfilled, failed));
        else if (failed != null) SafeCall.Invoke(failed, _error, "promise");
        return this;
    }

    public void Fulfil(T value)
    {
        if (IsFulfilled || HasFailed) return;
        _value = value;
        // Value and flag must be set before CallWaiting, because Then reads both to choose the
        // callback.
        IsFulfilled = true;
        CallWaiting();
    }

    public void Fail(Exception error)
    {
        if (IsFulfilled || HasFailed) return;
        _error = error;
        CallWaiting();
    }

    void CallWaiting()
    {
        var waiting = _waiting.ToArray();
        _waiting.Clear();
        foreach (var (fulfilled, failed) in waiting) Then(fulfilled, failed);
    }
}
