using System.Collections.Immutable;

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
        public bool IsSpent;
    }

    /// <summary>Immutable, so that handlers can be added and removed while an event is being delivered.</summary>
    ImmutableArray<HandlerSettings> _items = [];

    public int Count => _items.Length;

    public void Add(Action<T> handler, bool invokeOnce) => _items = _items.Add(new(handler, invokeOnce));

    void ISubscribable<Action<T>>.AddListener(Action<T> listener) => Add(listener, invokeOnce: false);

    void ISubscribable.RemoveListener(Delegate listener) => Remove((Action<T>)listener);

    /// <summary>
    /// Removes one registration of the handler. If an event is being delivered at the moment, the handler may still receive it.
    /// </summary>
    public void Remove(Action<T> handler)
    {
        // Chooses a registration that is still in use, if possible. A spent one was for a single event and will be removed anyway.
        var found = _items.Where(item => item.Handler == handler).MinBy(static item => item.IsSpent);
        if (found != null) _items = _items.Remove(found);
    }

    public void Trigger(IEvent evt, EventPropagation propagation)
    {
        var typed = (T)evt;
        var items = _items;
        for (int i = items.Length - 1; i >= 0 && !propagation.StoppedImmediately; i--)
        {
            var item = items[i];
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
            if (item.InvokeOnce) _items = _items.Remove(item);
        }
    }
}
