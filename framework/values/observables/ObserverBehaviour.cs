namespace Framework;

/// <summary>
/// A component that listens to one observable at a time. Derived classes must stop listening when the component is destroyed.
/// </summary>
public abstract class ObserverBehaviour<T> : Component, IDisposable
{
    sealed class Watch(ObserverBehaviour<T> owner) : Observer<T>
    {
        protected override void OnValueChanged(T newValue, T oldValue) => owner.OnValueChanged(newValue, oldValue);
    }

    readonly Watch _watch;

    protected ObserverBehaviour() => _watch = new(this);

    public void Observe(AObservable<T>? observable) => _watch.Observe(observable);

    public void StopObserving() => _watch.StopObserving();

    /// <inheritdoc cref="Observer{T}.TryGetObservedValue"/>
    public bool TryGetObservedValue(out T? value) => _watch.TryGetObservedValue(out value);

    public bool TrySetObservedValue(T value) => _watch.TrySetObservedValue(value);

    public virtual void Dispose() => StopObserving();

    protected abstract void OnValueChanged(T newValue, T oldValue);
}
