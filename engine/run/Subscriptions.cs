namespace Engine;

/// <summary>Something to which listeners can subscribe: a signal, or one type of event.</summary>
public interface ISubscribable
{
    void RemoveListener(Delegate listener);
}

public interface ISubscribable<TListener> : ISubscribable where TListener : Delegate
{
    void AddListener(TListener listener);
}

/// <summary>What ends a listener's subscription to a signal or event.</summary>
public enum Until : byte
{
    Destroyed,
    Disabled,
    Hidden,

    /// <summary>The subscriber ends the subscription itself, for example when its window closes or its game mode ends.</summary>
    Released,
}

/// <summary>
/// The listeners that one object has added to signals and events, each with the <see cref="Until"/> value that tells when it is removed.
/// </summary>
public sealed class Subscriptions
{
    readonly List<(ISubscribable Source, Delegate Listener, Until Until)> _items = [];

    public int Count => _items.Count;

    /// <summary>Subscribes a listener to a source. Does nothing if it is subscribed already, or if the source is null.</summary>
    public void Add<TListener>(ISubscribable<TListener>? source, TListener listener, Until until = Until.Released) where TListener : Delegate
    {
        if (source == null || Find(source, listener) >= 0) return;
        source.AddListener(listener);
        _items.Add((source, listener, until));
    }

    public void Remove(ISubscribable source, Delegate listener)
    {
        int index = Find(source, listener);
        if (index >= 0) RemoveAt(index);
    }

    public void End(Until until)
    {
        for (int i = _items.Count - 1; i >= 0; i--)
            if (_items[i].Until == until) RemoveAt(i);
    }

    public void EndAll()
    {
        while (_items.Count > 0) RemoveAt(_items.Count - 1);
    }

    int Find(ISubscribable source, Delegate listener)
    {
        for (int i = 0; i < _items.Count; i++)
            if (_items[i].Source == source && _items[i].Listener == listener) return i;
        return -1;
    }

    void RemoveAt(int index)
    {
        var (source, listener, _) = _items[index];
        _items.RemoveAt(index);
        source.RemoveListener(listener);
    }
}
