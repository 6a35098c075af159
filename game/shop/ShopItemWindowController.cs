namespace Game;

/// <summary>The window of the shop, with a tab that sells units and a tab that sells upgrades.</summary>
public sealed class ShopItemWindowController : WindowControllerExtended
{
    public enum ShopItemType { Units, Upgrades }

    object? _context;

    public required ShopController Display { get; init; }
    public required Button CarsButton { get; init; }
    public required Button UpgradesButton { get; init; }

    /// <summary>Marks the tab of the units while it is open. Hidden otherwise.</summary>
    public required SceneObject CarsArrow { get; init; }

    /// <summary>Marks the tab of the upgrades while it is open. Hidden otherwise.</summary>
    public required SceneObject UpgradesArrow { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        _context = context;
        Show(ShopItemType.Units);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CarsButton.Clicked += OnCarsButtonClicked;
        UpgradesButton.Clicked += OnUpgradesButtonClicked;
    }

    void OnCarsButtonClicked() => Switch(CarsArrow, ShopItemType.Units);

    void OnUpgradesButtonClicked() => Switch(UpgradesArrow, ShopItemType.Upgrades);

    void Switch(SceneObject arrow, ShopItemType type)
    {
        if (arrow.Active) return;
        Display.SaveScrollerPos();
        Show(type);
    }

    void Show(ShopItemType type)
    {
        (CarsArrow.Active, UpgradesArrow.Active) = (type == ShopItemType.Units, type == ShopItemType.Upgrades);
        Display.UpdateShop(_context, type);
    }
}
