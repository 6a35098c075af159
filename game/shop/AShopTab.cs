namespace Game;

/// <summary>A tab of the shop, which supplies the rows of the shop's list.</summary>
public abstract class AShopTab
{
    public GameMode GameMode { get; private set; } = null!;
    public Template Template { get; private set; } = null!;
    public int EntryCount { get; private set; }
    public float EntryHeight { get; private set; }

    public abstract ShopItemWindowController.ShopItemType Type { get; }

    public abstract AShopEntryData GetData(int row);

    protected abstract int GetEntryCount();

    /// <summary>Returns the template of a row, which has an <see cref="IShopEntryDisplay"/> on its root object.</summary>
    protected abstract Template GetTemplate();

    public void SetGameMode(GameMode mode)
    {
        GameMode = mode;
        EntryCount = GetEntryCount();
        Template = GetTemplate();
        EntryHeight = Template.SampleObject.SizeDelta.Y;
    }
}

/// <summary>The tab of the shop with a row for each unit of the game mode.</summary>
public sealed class ShopTabUnits : AShopTab
{
    public override ShopItemWindowController.ShopItemType Type => ShopItemWindowController.ShopItemType.Units;

    public override AShopEntryData GetData(int row) => new ShopUnitEntryData(GameMode, Level: row + 1);

    protected override int GetEntryCount() => GameMode.Definition.GetMaxUnitLevel();

    protected override Template GetTemplate() => GameMode.GameModeSkin.ShopUnitEntryTemplate;
}

/// <summary>The tab of the shop with a row for each upgrade that the game mode's economy defines.</summary>
public sealed class ShopTabUpgrades : AShopTab
{
    public required Template UpgradesEntryTemplate { get; init; }

    public override ShopItemWindowController.ShopItemType Type => ShopItemWindowController.ShopItemType.Upgrades;

    public override AShopEntryData GetData(int row) =>
        new ShopUpgradeEntryData(GameMode, GameMode.Economy.GetDefinedShopUpgrades()[row].Type);

    protected override int GetEntryCount() => GameMode.Economy.GetDefinedShopUpgrades().Count;

    protected override Template GetTemplate() => UpgradesEntryTemplate;
}
