namespace Framework;

/// <summary>Whether the remaining handlers of an event are still called.</summary>
sealed class EventPropagation
{
    public int Passes;
    public bool Stopped, StoppedImmediately;
}

interface IHandlers
{
    int Count { get; }

    void Trigger(IEvent evt, EventPropagation propagation);
}

/// <summary>The handlers of one event type and priority, stored oldest first and called newest first.</summary>
sealed class Handlers<T> : IHandlers, ISubscribable<Action<T>> where T : IEvent
{
    sealed class HandlerSettings(Action<T> handler, bool invokeOnce)
    {
        public readonly Action<T> Handler = handler;
        public readonly bool InvokeOnce = invokeOnce;
        public bool Disposed, IsSpent;
    }

    readonly List<HandlerSettings> _items = [];
    int _passes;

    public int Count => _items.Count(static item => !item.Disposed);

    public void Add(Action<T> handler, bool invokeOnce) => _items.Add(new(handler, invokeOnce));

    void ISubscribable<Action<T>>.AddListener(Action<T> listener) => Add(listener, invokeOnce: false);

    void ISubscribable.RemoveListener(Delegate listener) => Remove((Action<T>)listener);

    /// <summary>
    /// Removes one registration of the handler. If an event is being delivered at the moment, the handler may still receive it.
    /// </summary>
    public void Remove(Action<T> handler)
    {
        // Chooses a registration that is still in use, if possible. A spent one was for a single event and will be removed anyway.
        if (_items.Where(item => !item.Disposed && item.Handler == handler).MinBy(static item => item.IsSpent) is not { } found) return;
        found.Disposed = true;
        RemoveDisposed();
    }

    public void Trigger(IEvent evt, EventPropagation propagation)
    {
        var typed = (T)evt;
        _passes++;
        try
        {
            for (int i = _items.Count - 1; i >= 0 && !propagation.StoppedImmediately; i--)
            {
                var item = _items[i];
                if (item.IsSpent) continue;
                item.IsSpent = item.InvokeOnce; // set before the call, because the handler may trigger the same event
                try
                {
                    item.Handler(typed);
                }
                catch
                {
                    item.IsSpent = false;
                    throw;
                }
                item.Disposed |= item.InvokeOnce;
            }
        }
        finally
        {
            _passes--;
            RemoveDisposed();
        }
    }

    /// <summary>Removes disposed registrations, unless an event is being delivered: the delivery uses the indexes of the list.</summary>
    void RemoveDisposed()
    {
        if (_passes == 0) _items.RemoveAll(static item => item.Disposed);
    }
}
