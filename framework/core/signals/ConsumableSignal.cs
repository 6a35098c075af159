namespace Framework;

/// <summary>Asks its listeners in the order of their priorities, lowest first. The first that returns true consumes the dispatch.</summary>
public sealed class ConsumableSignal : BaseSignal
{
    (int Priority, Func<bool> Callback)[] _listeners = [];

    /// <summary>A callback that is there already, or a priority that is taken, changes nothing.</summary>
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

    /// <returns>Whether a listener consumed it.</returns>
    public bool Dispatch()
    {
        foreach (var (_, callback) in _listeners)
            if (callback()) return true;
        DispatchGeneric(0, static _ => []);
        return false;
    }
}
