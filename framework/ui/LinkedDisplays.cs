namespace Framework;

/// <summary>Holds an object of which each display below it shows one side.</summary>
public abstract class ALinkedDisplayRoot<TData> : AViewBehaviour where TData : class
{
    public Signal<TData> SignalOnDataLinked { get; } = new();
    public TData? LinkedData { get; private set; }

    protected virtual void OnDataLinked(TData data) { }
    protected virtual void OnDataWillUnlink() { }

    /// <param name="data">Without any the displays keep what they show.</param>
    public void LinkData(TData? data)
    {
        UnlinkData();
        LinkedData = data;
        if (data == null) return;
        OnDataLinked(data);
        if (LinkedData == data) SignalOnDataLinked.Dispatch(data); // the hook may have linked other data
    }

    public void UnlinkData()
    {
        if (LinkedData == null) return;
        OnDataWillUnlink();
        LinkedData = null;
    }
}

/// <summary>Shows one side of what its root holds.</summary>
public abstract class ALinkedDisplayElement<TData, TRoot> : AViewBehaviour where TData : class where TRoot : ALinkedDisplayRoot<TData>
{
    public required TRoot Root { get; init; }

    protected abstract void Apply(TData data);

    protected override void OnShow()
    {
        Subscribe(Root.SignalOnDataLinked, _ => Refresh());
        Refresh();
    }

    /// <summary>Who heard of new data before may have linked other data.</summary>
    void Refresh()
    {
        if (Root.LinkedData is { } data) Apply(data);
    }
}
