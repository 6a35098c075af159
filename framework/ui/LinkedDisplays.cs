namespace Framework;

/// <summary>Holds a data object, of which each <see cref="ALinkedDisplayElement{TData, TRoot}"/> displays a part.</summary>
public abstract class ALinkedDisplayRoot<TData> : AViewBehaviour where TData : class
{
    public Signal<TData> SignalOnDataLinked { get; } = new();
    public TData? LinkedData { get; private set; }

    protected virtual void OnDataLinked(TData data) { }
    protected virtual void OnDataWillUnlink() { }

    /// <param name="data">The data to display. If null, the display elements keep showing the previous data.</param>
    public void LinkData(TData? data)
    {
        UnlinkData();
        LinkedData = data;
        if (data == null) return;
        OnDataLinked(data);
        if (LinkedData == data) SignalOnDataLinked.Dispatch(data); // OnDataLinked may have linked other data
    }

    public void UnlinkData()
    {
        if (LinkedData == null) return;
        OnDataWillUnlink();
        LinkedData = null;
    }
}

/// <summary>Displays a part of the data that <see cref="Root"/> holds.</summary>
public abstract class ALinkedDisplayElement<TData, TRoot> : AViewBehaviour where TData : class where TRoot : ALinkedDisplayRoot<TData>
{
    public required TRoot Root { get; init; }

    protected abstract void Apply(TData data);

    protected override void OnShow()
    {
        Subscribe(Root.SignalOnDataLinked, _ => Refresh()); // ignores the signal's data, because an earlier listener may have linked other data
        Refresh();
    }

    void Refresh()
    {
        if (Root.LinkedData is { } data) Apply(data);
    }
}
