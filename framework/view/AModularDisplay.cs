namespace Framework;

/// <summary>
/// Displays a data object. Each <see cref="AModularDisplayElement{T}"/> among its child views displays a part of the data.
/// </summary>
public abstract class AModularDisplay<T> : AViewBehaviour where T : class
{
    T? _linkedData;

    public Signal<T> SignalDataWillUnlink { get; } = new();
    public Signal<T?> SignalLinkedDataChanged { get; } = new();

    /// <summary>The displayed data. Setting it calls <see cref="LinkData"/>.</summary>
    public T? LinkedData { get => _linkedData; set => LinkData(value); }

    /// <summary>Displays other data. Does nothing if the new data equals the present data.</summary>
    /// <param name="data">The data to display, or null to clear the display.</param>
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
        if (Equals(_linkedData, data)) SignalLinkedDataChanged.Dispatch(data); // data is outdated if OnDataLinked has linked other data
    }

    protected virtual void OnDataWillUnlink(T data) { }

    protected virtual void OnDataLinked(T? data) { }
}

/// <summary>Displays a part of the data of a parent <see cref="AModularDisplay{T}"/>, while this element is visible.</summary>
public abstract class AModularDisplayElement<T> : AViewBehaviour where T : class
{
    /// <summary>The display whose data this element uses. If null, the nearest display among the parents is used.</summary>
    public AModularDisplay<T>? ParentModularDisplay { get; set; }

    protected abstract void OnLinkedDataChanged(T? data);

    protected override void OnShow()
    {
        if (ParentModularDisplay == null) ParentModularDisplay = GetComponentInParent<AModularDisplay<T>>();
        if (ParentModularDisplay == null) return;
        Subscribe(ParentModularDisplay.SignalLinkedDataChanged, _ => Refresh());
        Refresh();
    }

    /// <summary>
    /// Updates this element with the present data of the display. The data that <see cref="AModularDisplay{T}.SignalLinkedDataChanged"/>
    /// passes to its listeners can be outdated, because an earlier listener may have linked other data.
    /// </summary>
    void Refresh() => OnLinkedDataChanged(ParentModularDisplay!.LinkedData);
}
