using System.Numerics;

namespace Engine;

/// <summary>Subscriptions that end by themselves.</summary>
public abstract partial class Component
{
    Subscriptions? _subscriptions;
    Until? _beginning;
    byte _begun = 1 << (int)Until.Destroyed;

    internal int SubscriptionCount => _subscriptions?.Count ?? 0;

    /// <summary>
    /// Called in a hook that begins something, it listens until the opposite hook has run: what is heard in <see cref="OnEnabled"/> ends
    /// after <see cref="OnDisabled"/>. Called elsewhere, it lasts as long as the innermost of what has begun.
    /// </summary>
    /// <param name="source">A signal or an event. If there is none, nothing is heard.</param>
    /// <param name="until">For calls whose place does not say when it ends.</param>
    protected void Subscribe<TListener>(ISubscribable<TListener>? source, TListener listener, Until? until = null) where TListener : Delegate
    {
        if (source == null || IsDestroyed) return;
        (_subscriptions ??= new()).Add(source, listener, until ?? _beginning ?? (Until)BitOperations.Log2(_begun));
    }

    /// <summary>For what has to end before its time.</summary>
    protected void Unsubscribe<TListener>(ISubscribable<TListener>? source, TListener listener) where TListener : Delegate
    {
        if (source != null) _subscriptions?.Remove(source, listener);
    }

    /// <summary>Stands around a hook that begins something. The opposite one is followed by <see cref="EndSubscriptions"/>.</summary>
    protected internal SubscriptionScope BeginSubscriptions(Until until)
    {
        var beginning = new SubscriptionScope(this, _beginning);
        _beginning = until;
        _begun |= (byte)(1 << (int)until);
        return beginning;
    }

    protected internal void EndSubscriptions(Until until)
    {
        _begun &= (byte)~(1 << (int)until);
        _subscriptions?.End(until);
    }

    internal void EndAllSubscriptions() => _subscriptions?.EndAll();

    /// <summary>Goes on with the beginning around it.</summary>
    protected internal readonly ref struct SubscriptionScope(Component component, Until? outer)
    {
        public void Dispose() => component._beginning = outer;
    }
}
