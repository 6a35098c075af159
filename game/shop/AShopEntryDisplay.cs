namespace Game;

public interface IShopEntryDisplay
{
    void LinkData(AShopEntryData data);
}

/// <summary>A row in the shop's list. While the list scrolls, the same object is reused for other entries.</summary>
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

    /// <summary>Called when the row has received the data of an entry, before it shows them.</summary>
    protected virtual void OnDataLinked(TData data) { }
}
