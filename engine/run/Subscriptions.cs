namespace Engine;

/// <summary>Whatever can be listened to: a signal, or one type of event.</summary>
public interface ISubscribable
{
    void RemoveListener(Delegate listener);
}

public interface ISubscribable<TListener> : ISubscribable where TListener : Delegate
{
    void AddListener(TListener listener);
}

/// <summary>What ends a subscription. Each comes within those above it: what is shown is switched on as well.</summary>
public enum Until : byte
{
    Destroyed,
    Disabled,
    Hidden,

    /// <summary>What it was set up for has ended.</summary>
    Released,
}

/// <summary>The subscriptions of one listener, each with its end.</summary>
public sealed class Subscriptions
{
    readonly List<(ISubscribable Source, Delegate Listener, Until Until)> _heard = [];

    public int Count => _heard.Count;

    /// <summary>Whoever is heard already is not heard twice.</summary>
    public void Add<TListener>(ISubscribable<TListener>? source, TListener listener, Until until = Until.Released) where TListener : Delegate
    {
        if (source == null || Find(source, listener) >= 0) return;
        source.AddListener(listener);
        _heard.Add((source, listener, until));
    }

    public void Remove(ISubscribable source, Delegate listener)
    {
        int index = Find(source, listener);
        if (index >= 0) RemoveAt(index);
    }

    public void End(Until until)
    {
        for (int i = _heard.Count - 1; i >= 0; i--)
            if (_heard[i].Until == until) RemoveAt(i);
    }

    public void EndAll()
    {
        while (_heard.Count > 0) RemoveAt(_heard.Count - 1);
    }

    int Find(ISubscribable source, Delegate listener)
    {
        for (int i = 0; i < _heard.Count; i++)
            if (_heard[i].Source == source && _heard[i].Listener == listener) return i;
        return -1;
    }

    void RemoveAt(int index)
    {
        var (source, listener, _) = _heard[index];
        _heard.RemoveAt(index);
        source.RemoveListener(listener);
    }
}
