namespace Framework;

/// <summary>
/// Handlers in the order of their enrolment. A pass calls each of them once, whoever joins or leaves meanwhile; one that fails is
/// logged, and destroyed ones are dropped.
/// </summary>
sealed class HandlerList<T>(string occasion) where T : class
{
    readonly List<T> _handlers = [];
    int _next;

    public int Count => _handlers.Count;

    public void Add(T handler) => _handlers.Add(handler);

    public bool Contains(T handler) => _handlers.Contains(handler);

    public void Remove(T handler) => RemoveAt(_handlers.IndexOf(handler));

    void RemoveAt(int place)
    {
        if (place < 0) return;
        _handlers.RemoveAt(place);
        if (place < _next) _next--;
    }

    public void Call<TArgument>(TArgument argument, Action<T, TArgument> call)
    {
        _next = 0;
        while (_next < _handlers.Count)
        {
            var handler = _handlers[_next++];
            if (handler.Exists()) Guard.Call(handler, argument, call, occasion);
            else RemoveAt(_next - 1);
        }
        _next = 0;
    }
}
