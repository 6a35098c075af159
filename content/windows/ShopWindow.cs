/*
 * Puts two tabs over one shared RecyclingList. Each tab exists twice, as an idle button and as a
 * version in front, and the ShopItemWindowController receives both, while the ShopController gets
 * the list. Both List methods build the same scrolling area; the private one also returns an
 * action that shortens it, which Window calls when the billboard appears or goes.
 */
namespace Content;

/// <summary>The shop, with a tab for cars and a tab for upgrades.</summary>
public static class ShopWindow
{
    public static readonly Template<ShopItemWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(628, 160, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var discount = Discount();
        // The idle car sits at 5 and the active one at -2; the difference of 7 makes up for the
        // caption's move.
        Button cars = Tabs.Idle(Tabs.Left, Car(5), "shop.cars"), upgrades = Tabs.Idle(Tabs.Right, Gear(), "shop.upgrades");
        SceneObject carsInFront = new("Cars", Rect.Fill())
        {
            Tabs.Active(Tabs.Left, Car(-2), "shop.cars"),
            discount.Object,
        };
        SceneObject upgradesInFront = new("Upgrades", Rect.Fill())
        {
            Tabs.Active(Tabs.Right, Gear(), "shop.upgrades"),
            UpgradeTemplates.Promise().Assign(out var promise),
        };
        ModeTerms.Follow(cars.GetInChildren<Label>()!, ModeTerms.Units);
        // The percentage on the discount plate is a label too, so the tab has to stay the first
        // child of carsInFront for this lookup to find the caption.
        ModeTerms.Follow(carsInFront.GetInChildren<Label>()!, ModeTerms.Units);
        var list = List(out var rows, out var raiseEnd);
        var billboard = TitleTemplates.Billboard(1095);
        // While the billboard is shown, the view shrinks from 878 to 752 units, so that the last
        // rows can still scroll into sight above it.
        billboard.SignalOnShown.AddListener(isShown => raiseEnd(isShown ? 126 : 0));
        var badge = ShopTemplates.UpgradesBadge(-70, -262, 46);
        var shop = new ShopController
        {
            Scroller = rows,
            TabUpgrades = new() { UpgradesEntryTemplate = UpgradeTemplates.Row },
            DiscountDisplay = discount,
            UpgradesNumAffordableAlertHint = badge,
        };
        var window = new ShopItemWindowController
        {
            SendScreenViewEvent = true,
            OpensUnderDoubleClick = true,
            Display = shop,
            CarsButton = cars,
            UpgradesButton = upgrades,
            CarsArrow = carsInFront,
            UpgradesArrow = upgradesInFront,
            CurrenciesInOverlay = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare],
        };
        list.Add(shop);
        billboard.Object.Add(new ShopCrossPromoVidController { View = billboard });
        list.Add(DiamondsTutorial.Trigger(rows.Object));
        list.Add(UpgradeTutorial.Trigger(upgrades.Object, rows.Object, promise));
        // The order matters: later parts are drawn over earlier ones, so the sheet lies over the
        // idle tabs and under the active one.
        return SharedWindow.BuildWithTabs(window, Rect.FromTopLeft(17, 183, 686, 1068), 160,
            cars.Object,
            upgrades.Object,
            Ui.Decoration("Sheet", Rect.FromTopLeft(38, 318, 644, 898), Sprites.TabSheet).Object,
            carsInFront,
            upgradesInFront,
            badge,
            list,
            billboard.Object,
            Ui.Sign(Rect.FromTopLeft(204, 128, 312, 104), TextStyles.BigButton, "shop"),
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.Shop,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>Creates the shop's list of cars or upgrades. Its lower end fades out while more rows follow.</summary>
    public static SceneObject List(out RecyclingList rows) => List(out rows, out _);

    /// <param name="raiseEnd">Sets how far the lower end of the list is raised, to make room for something below the list.</param>
    static SceneObject List(out RecyclingList rows, out Action<float> raiseEnd)
    {
        const float top = 330, corners = 1208, fadeHeight = 52;
        var content = new SceneObject("Rows", Rect.Top(0));
        var scroll = new ScrollView { Content = content };
        var list = new RecyclingList { Scroll = scroll, Padding = new(0, 5, 0, 5), Spacing = 5 };
        var fade = new CanvasGroup { BlocksPointer = false };
        // What is left to scroll, as a share of the fade's height: 26 units give 26 / 52 = 0.5,
        // and the end of the list gives 0. The clamp holds the value at 1 further up and at 0 past
        // the end.
        scroll.Changed += _ => fade.Alpha = Math.Clamp((list.ScrollSize - list.ScrollPosition) / fadeHeight, 0, 1);
        rows = list;
        var view = new SceneObject("View", Rect.FromTopLeft(42, top, 636, corners - top)) { new ClipArea(), new PointerArea(), content, scroll, list };
        // Two strips together show one fade from 1160 to 1212. The lower strip of 4 units is
        // narrower, 600 instead of 614, because it lies where the corners begin.
        var end = new SceneObject("Fade", Rect.Fill()) { fade, Fade(53, corners - 48, 48), Fade(60, corners, 4) };
        // The height counts from the full size, not from the last call, so 0 restores the list.
        // View and fade must change by the same amount, or the fade leaves the edge of the list.
        raiseEnd = height =>
        {
            view.Rect = Rect.FromTopLeft(42, top, 636, corners - top - height);
            end.SetY(height);
        };
        return new SceneObject("List", Rect.Fill()) { view, end };

        // Each strip clips the same picture, whose top is at 1160 - y: 0 in the first strip and
        // -48 in the second, so the pieces join into one.
        static SceneObject Fade(float x, float y, float height)
        {
            float width = 720 - 2 * x;
            return new("Part", Rect.FromTopLeft(x, y, width, height))
            {
                new ClipArea(),
                Ui.Decoration("Picture", Rect.FromTopLeft(0, corners + 4 - fadeHeight - y, width, fadeHeight), Sprites.ListFade),
            };
        }
    }

    static SceneObject Gear() => Ui.Icon(Sprites.Gear, 44).Object;

    /// <param name="y">The height of the car's picture above the middle of the tab's caption. When a tab becomes active, its caption moves
    /// up, but the car does not.</param>
    static SceneObject Car(float y) => new("Car", default)
    {
        new LayoutElement { MinSize = new(66) },
        Ui.Decoration("Picture", Rect.Centre(66, 66, 0, y), Sprite.Empty).Assign(out var image),
        new OffsetUnitDisplay { UnitImage = image, Level = 6 },
    };

    /// <summary>
    /// The component sits on the tilted parent and gets the plate as DiscountObject, so hiding the
    /// plate leaves the component itself in place.
    /// </summary>
    static DiscountDisplay Discount()
    {
        var plate = Ui.Decoration("Plate", Rect.Fill(), Sprites.DiscountPlate);
        plate.Object.Add(Ui.Text("Percent", Rect.Centre(0, 0, 0, 2.4f), TextStyles.Tab).Assign(out var text));
        return new SceneObject("Discount", Rect.FromTopLeft(38, 162, 124, 68)) { plate }.SetAngle(9)
            .Add(new DiscountDisplay { DiscountObject = plate.Object, DiscountText = text });
    }
}
