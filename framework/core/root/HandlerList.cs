namespace Framework;

/// <summary>
/// Handlers in the order of their enrolment. A pass calls each of them once, whoever joins or leaves meanwhile; one that fails is
/// logged, and destroyed ones are dropped.
/// </summary>
sealed class HandlerList<T>(string occasion) where T : class
{
    readonly List<T> _handlers = [];

    /// <summary>Those that have left after their call in this pass: whoever joins again waits for the next one.</summary>
    readonly List<T> _called = [];
    int _next;

    public int Count => _handlers.Count;

    public void Add(T handler) => _handlers.Add(handler);

    public bool Contains(T handler) => _handlers.Contains(handler);

    public void Remove(T handler) => RemoveAt(_handlers.IndexOf(handler));

    void RemoveAt(int place)
    {
        if (place < 0) return;
        if (place < _next)
        {
            _called.Add(_handlers[place]);
            _next--;
        }
        _handlers.RemoveAt(place);
    }

    public void Call<TArgument>(TArgument argument, Action<T, TArgument> call)
    {
        _next = 0;
        while (_next < _handlers.Count)
        {
            var handler = _handlers[_next++];
            if (!handler.Exists()) RemoveAt(_next - 1);
            else if (!_called.Remove(handler)) Guard.Call(handler, argument, call, occasion);
        }
        _next = 0;
        _called.Clear();
    }
}
