namespace Framework;

/// <summary>Shows one object of data by the elements below it, each of which shows a part of it.</summary>
public abstract class AModularDisplay<T> : AViewBehaviour where T : class
{
    T? _linkedData;

    public Signal<T> SignalDataWillUnlink { get; } = new();
    public Signal<T?> SignalLinkedDataChanged { get; } = new();

    /// <summary>Setting it is <see cref="LinkData"/>.</summary>
    public T? LinkedData { get => _linkedData; set => LinkData(value); }

    /// <param name="data">None clears the display. An equal object changes nothing.</param>
    public void LinkData(T? data)
    {
        if (Equals(_linkedData, data)) return;
        if (_linkedData is { } previous)
        {
            OnDataWillUnlink(previous);
            SignalDataWillUnlink.Dispatch(previous);
        }
        _linkedData = data;
        OnDataLinked(data);
        if (Equals(_linkedData, data)) SignalLinkedDataChanged.Dispatch(data); // the hook may have linked other data
    }

    protected virtual void OnDataWillUnlink(T data) { }

    protected virtual void OnDataLinked(T? data) { }
}

/// <summary>Follows the data of the nearest display above it while it is shown.</summary>
public abstract class AModularDisplayElement<T> : AViewBehaviour where T : class
{
    /// <summary>Without one, the nearest above is taken when the element is shown for the first time.</summary>
    public AModularDisplay<T>? ParentModularDisplay { get; set; }

    protected abstract void OnLinkedDataChanged(T? data);

    protected override void OnShow()
    {
        if (ParentModularDisplay == null) ParentModularDisplay = GetComponentInParent<AModularDisplay<T>>();
        if (ParentModularDisplay == null) return;
        Subscribe(ParentModularDisplay.SignalLinkedDataChanged, _ => Refresh());
        Refresh();
    }

    /// <summary>Who heard of new data before may have linked other data.</summary>
    void Refresh() => OnLinkedDataChanged(ParentModularDisplay!.LinkedData);
}
