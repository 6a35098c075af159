namespace Engine;

/// <summary>Subscriptions that are removed automatically, for example when the component is disabled or destroyed.</summary>
public abstract partial class Component
{
    Subscriptions? _subscriptions;
    Until _currentScope = Until.Released;

    internal int SubscriptionCount => _subscriptions?.Count ?? 0;

    /// <summary>
    /// Adds a listener that is removed automatically. A subscription from <see cref="OnEnabled"/> ends when the component is disabled, and
    /// one from <see cref="OnCreated"/> or <see cref="OnStarted"/> when it is destroyed. Subscriptions from other methods end with
    /// <see cref="Until.Released"/>, or when the component is destroyed.
    /// </summary>
    /// <param name="source">The signal or event to listen to. If it is null, nothing happens.</param>
    /// <param name="until">What ends the subscription. If null, this depends on the calling method: a subscription from
    /// <see cref="OnEnabled"/>, for example, ends when the component is disabled.</param>
    protected void Subscribe<TListener>(ISubscribable<TListener>? source, TListener listener, Until? until = null) where TListener : Delegate
    {
        if (source == null || IsDestroyed) return;
        (_subscriptions ??= new()).Add(source, listener, until ?? _currentScope);
    }

    /// <summary>Removes a listener before its subscription ends automatically.</summary>
    protected void Unsubscribe<TListener>(ISubscribable<TListener>? source, TListener listener) where TListener : Delegate
    {
        if (source != null) _subscriptions?.Remove(source, listener);
    }

    /// <summary>
    /// To be called before a hook such as <see cref="OnEnabled"/>. The caller disposes of the result after the hook. Subscriptions that are
    /// made in between end when <see cref="EndSubscriptions"/> is called with the same <paramref name="until"/>, or when the component is
    /// destroyed.
    /// </summary>
    protected internal SubscriptionScope BeginSubscriptions(Until until)
    {
        var scope = new SubscriptionScope(this, _currentScope);
        _currentScope = until;
        return scope;
    }

    protected internal void EndSubscriptions(Until until) => _subscriptions?.End(until);

    internal void EndAllSubscriptions() => _subscriptions?.EndAll();

    /// <summary>
    /// The result of <see cref="BeginSubscriptions"/>, to be disposed of when the component's hook, such as <see cref="OnEnabled"/>, has
    /// returned.
    /// </summary>
    protected internal readonly ref struct SubscriptionScope(Component component, Until outer)
    {
        public void Dispose() => component._currentScope = outer;
    }
}
