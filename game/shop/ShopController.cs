namespace Game;

/// <summary>The list of the shop, which shows one tab at a time. The tab of the units reopens at its last scroll position.</summary>
public sealed class ShopController : AViewBehaviour, IListSource
{
    readonly ShopTabUnits _tabUnits = new();

    public required RecyclingList Scroller { get; init; }
    public required ShopTabUpgrades TabUpgrades { get; init; }
    public DiscountDisplay? DiscountDisplay { get; init; }

    /// <summary>The number of affordable upgrades on the button of the upgrades tab. Hidden while that tab is open.</summary>
    public SceneObject? UpgradesNumAffordableAlertHint { get; init; }

    public AShopTab CurrentTab { get; private set; } = null!;

    public int RowCount => CurrentTab.EntryCount;

    protected override void OnCreated()
    {
        base.OnCreated();
        CurrentTab = _tabUnits;
        Scroller.Source = this;
    }

    protected override void OnShow() => Subscribe(Event.Of<EventRefreshUpgrades>(), OnRefreshShopEvent);

    protected override void OnHide()
    {
        SaveScrollerPos();
    }

    public float GetHeight(int row) => CurrentTab.EntryHeight;

    public ListCell GetCell(int row, RecyclingList list)
    {
        var cell = list.Take(CurrentTab.Template);
        if (cell is IShopEntryDisplay entry) entry.LinkData(CurrentTab.GetData(row));
        return cell;
    }

    /// <param name="context">A <see cref="ShopContext"/> with the game mode whose units and upgrades the shop sells. With anything else,
    /// the rows of the shop stay unchanged.</param>
    public void UpdateShop(object? context, ShopItemWindowController.ShopItemType type)
    {
        if (context is ShopContext { GameMode: var mode })
        {
            CurrentTab = GetTabByType(type);
            CurrentTab.SetGameMode(mode);
            Scroller.Reload();
            Scroller.NormalisedPosition = type == ShopItemWindowController.ShopItemType.Units ? mode.Economy.LastShopScrollerPos : 0;
        }
        if (UpgradesNumAffordableAlertHint != null)
            UpgradesNumAffordableAlertHint.Active = type != ShopItemWindowController.ShopItemType.Upgrades;
    }

    public AShopTab GetTabByType(ShopItemWindowController.ShopItemType type) =>
        type == _tabUnits.Type ? _tabUnits
        : type == TabUpgrades.Type ? TabUpgrades
        : throw new ArgumentException($"unknown tab type '{type}'", nameof(type));

    public void SaveScrollerPos()
    {
        if (CurrentTab == _tabUnits && GameMode.Current is { } mode) mode.Economy.LastShopScrollerPos = Scroller.NormalisedPosition;
    }

    public void RefreshShop()
    {
        SaveScrollerPos();
        if (DiscountDisplay != null) DiscountDisplay.UpdateInfo();
        Scroller.RefreshCells();
    }

    void OnRefreshShopEvent(EventRefreshUpgrades e) => RefreshShop();
}
