namespace Game;

public interface IShopEntryDisplay
{
    void LinkData(AShopEntryData data);
}

/// <summary>A row of the shop. It serves one entry after another.</summary>
public abstract class AShopEntryDisplay<TData> : ListCell, IShopEntryDisplay where TData : AShopEntryData
{
    protected GameMode GameMode { get; private set; } = null!;
    protected Economy Economy => GameMode.Economy;
    protected TData Data { get; private set; } = null!;

    public void LinkData(AShopEntryData data)
    {
        GameMode = data.GameMode;
        if (data is TData own)
        {
            Data = own;
            OnDataLinked(own);
        }
        RefreshCell();
    }

    /// <summary>Called when the entry gets its data, before it shows them.</summary>
    protected virtual void OnDataLinked(TData data) { }
}
