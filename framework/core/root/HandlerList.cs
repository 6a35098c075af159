namespace Framework;

/// <summary>
/// Handlers in the order of their enrolment. A pass calls each of them once, whoever joins or leaves meanwhile; one that fails is
/// logged, and destroyed ones are dropped.
/// </summary>
sealed class HandlerList<T>(string operation) where T : class
{
    readonly List<T> _handlers = [];

    /// <summary>Those that have left after their call in this pass: whoever joins again waits for the next one.</summary>
    readonly List<T> _called = [];
    int _next;

    public int Count => _handlers.Count;

    public void Add(T handler) => _handlers.Add(handler);

    public bool Contains(T handler) => _handlers.Contains(handler);

    public void Remove(T handler) => RemoveAt(_handlers.IndexOf(handler));

    void RemoveAt(int index)
    {
        if (index < 0) return;
        if (index < _next)
        {
            _called.Add(_handlers[index]);
            _next--;
        }
        _handlers.RemoveAt(index);
    }

    public void Call<TArgument>(TArgument argument, Action<T, TArgument> call)
    {
        _next = 0;
        while (_next < _handlers.Count)
        {
            var handler = _handlers[_next++];
            if (!handler.Exists()) RemoveAt(_next - 1);
            else if (!_called.Remove(handler)) SafeCall.Invoke(handler, argument, call, operation);
        }
        _next = 0;
        _called.Clear();
    }
}
