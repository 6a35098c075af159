namespace Framework;

/// <summary>
/// Calls its listeners in ascending order of their priorities, until one returns true to consume the dispatch. An exception of a listener
/// reaches the caller.
/// </summary>
public sealed class ConsumableSignal : BaseSignal
{
    (int Priority, Func<bool> Callback)[] _listeners = [];

    /// <summary>Adds a listener. Ignored if the callback was already added, or if another listener has the same priority.</summary>
    public void AddListener(Func<bool> callback, int priority)
    {
        int index = 0;
        for (int i = 0; i < _listeners.Length; i++)
        {
            if (_listeners[i].Callback == callback || _listeners[i].Priority == priority) return;
            if (_listeners[i].Priority < priority) index = i + 1;
        }
        _listeners = [.. _listeners.AsSpan(0, index), (priority, callback), .. _listeners.AsSpan(index)];
    }

    public void RemoveListener(Func<bool> callback) => _listeners = Array.FindAll(_listeners, listener => listener.Callback != callback);

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        _listeners = [];
    }

    /// <returns>Whether a listener returned true. The remaining listeners were not called then.</returns>
    public bool Dispatch()
    {
        foreach (var (_, callback) in _listeners)
            if (callback()) return true;
        DispatchGeneric(0, static _ => []);
        return false;
    }
}
