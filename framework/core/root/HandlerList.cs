namespace Framework;

/// <summary>
/// Calls handlers in the order in which they were added. A handler may add and remove handlers while it is called. It may also remove
/// itself and add itself again, and then keeps its position. Exceptions of handlers are logged, and destroyed handlers are removed.
/// </summary>
sealed class HandlerList<T>(string operation) where T : class
{
    readonly List<T> _handlers = [];
    T? _current;
    int _next;

    public int Count => _handlers.Count;

    public void Add(T handler)
    {
        // A handler that adds itself again is not called again in this pass. Otherwise, the pass might never end.
        if (ReferenceEquals(handler, _current)) _handlers.Insert(_next++, handler);
        else _handlers.Add(handler);
    }

    public bool Contains(T handler) => _handlers.Contains(handler);

    public void Remove(T handler) => RemoveAt(_handlers.IndexOf(handler));

    void RemoveAt(int index)
    {
        if (index < 0) return;
        if (index < _next) _next--;
        _handlers.RemoveAt(index);
    }

    public void Call<TArgument>(TArgument argument, Action<T, TArgument> call)
    {
        _next = 0;
        while (_next < _handlers.Count)
        {
            _current = _handlers[_next++];
            if (_current.Exists()) SafeCall.Invoke(_current, argument, call, operation);
            else RemoveAt(_next - 1);
        }
        (_current, _next) = (null, 0);
    }
}
