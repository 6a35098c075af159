namespace Framework;

/// <summary>
/// An observable whose value is stored elsewhere. Each assignment notifies the listeners, even if the value stays the same.
/// </summary>
public class ObservableProperty<T>(Func<T>? getter, Action<T>? setter) : AObservable<T>
{
    Func<T>? _getter = getter;
    Action<T>? _setter = setter;

    public void MapAccessors(Func<T>? getter, Action<T>? setter) => (_getter, _setter) = (getter, setter);

    public bool TryGetValue(out T? value)
    {
        value = _getter == null ? default : _getter();
        return _getter != null;
    }

    /// <summary>Sets the value without notifying the listeners.</summary>
    public bool TrySetValue(T value)
    {
        _setter?.Invoke(value);
        return _setter != null;
    }

    protected override T GetValue() =>
        _getter == null ? throw new InvalidOperationException("There is no way to read the value.") : _getter();

    protected override bool SetValue(T newValue) =>
        TrySetValue(newValue) ? true : throw new InvalidOperationException("There is no way to set the value.");

    public override void Dispose()
    {
        base.Dispose();
        MapAccessors(null, null);
    }
}
