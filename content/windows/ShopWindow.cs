using Content.Looks;
using Content.Shop;
using Engine;
using Framework.View.Windows;
using Game.Model.Hud;
using Game.Model.Wallet;
using Game.Shop;

namespace Content.Windows;

/// <summary>Cars on one tab, upgrades on the other.</summary>
public static class ShopWindow
{
    const float CarsTab = 55, UpgradesTab = 363;

    public static readonly Template<ShopItemWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(628, 160, 72, 74));
        close.Object.Add(new CloseWindowButton());
        Button cars = IdleTab(CarsTab, Car(), "shop.cars"), upgrades = IdleTab(UpgradesTab, Gear(), "shop.upgrades");
        SceneObject carsInFront = ActiveTab(CarsTab, Car(), "shop.cars"), upgradesInFront = ActiveTab(UpgradesTab, Gear(), "shop.upgrades");
        var list = List(out var rows);
        var discount = Discount();
        var shop = new ShopController
        {
            Scroller = rows,
            TabUpgrades = new() { UpgradesEntryTemplate = UpgradeTemplates.Row },
            DiscountDisplay = discount,
        };
        var window = new ShopItemWindowController
        {
            Display = shop,
            CarsButton = cars,
            UpgradesButton = upgrades,
            CarsArrow = carsInFront,
            UpgradesArrow = upgradesInFront,
            CurrenciesInOverlay = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare],
        };
        list.Add(shop);
        return SharedWindow.BuildWithoutSheet(window, Rect.Drawn(17, 183, 686, 1068),
            cars.Object,
            upgrades.Object,
            Ui.Still("Sheet", Rect.Drawn(38, 318, 644, 898), Sprites.TabSheet).Object,
            carsInFront,
            upgradesInFront,
            list,
            Ui.Still("Fade", Rect.Drawn(42, 1160, 636, 52), Sprites.ListFade).Object,
            Ui.Sign(Rect.Drawn(204, 128, 312, 104), Texts.BigButton, "shop"),
            close.Object,
            discount.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = "Shop",
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>Rows come every 130, under the upper edge of the sheet and up to its round corners.</summary>
    public static SceneObject List(out RecyclingList rows)
    {
        var content = new SceneObject("Rows", Rect.Top(0));
        var scroll = new ScrollView { Content = content };
        rows = new RecyclingList { Scroll = scroll, Padding = new(0, 13, 0, 45), Spacing = 5 };
        return new SceneObject("List", Rect.Drawn(42, 322, 636, 886)) { new ClipArea(), new PointerArea(), content, scroll, rows };
    }

    static Button IdleTab(float x, SceneObject icon, string term)
    {
        var button = new Button();
        _ = new SceneObject("Tab", Rect.Drawn(x, 257, 302, 70))
        {
            button,
            Ui.Picture("Face", Rect.Fill(), Sprites.IdleTab),
            Caption(16, icon, Texts.Tab with { Color = Colors.IdleTab }, term),
        };
        return button;
    }

    static SceneObject ActiveTab(float x, SceneObject icon, string term) => new("TabInFront", Rect.Drawn(x, 249, 302, 77))
    {
        Ui.Picture("Face", Rect.Fill(), Sprites.ActiveTab),
        Caption(16, icon, Texts.Tab.OnCream, term),
    };

    static SceneObject Caption(float y, SceneObject icon, TextStyle style, string term) => new("Caption", Rect.Drawn(0, y, 302, 44))
    {
        Ui.Centred(8),
        icon,
        Ui.Text("Label", default, style, term),
    };

    static SceneObject Gear() => Ui.Icon(Sprites.Gear, 44).Object;

    static SceneObject Car() => Ui.Icon(Sprite.Empty, 66).Named(out var image).Object.Add(new OffsetUnitDisplay { UnitImage = image, LevelOffset = 0 }).Object;

    static DiscountDisplay Discount()
    {
        var plate = Ui.Still("Plate", Rect.Fill(), Sprites.DiscountPlate);
        plate.Object.Add(Ui.Text("Percent", Rect.Centre(0, 0, 0, 2.4f), Texts.Tab).Named(out var text));
        return new SceneObject("Discount", Rect.Drawn(38, 162, 124, 68)) { plate }.Turned(9)
            .Add(new DiscountDisplay { DiscountObject = plate.Object, DiscountText = text });
    }
}
