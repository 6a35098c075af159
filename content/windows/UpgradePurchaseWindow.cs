/*
 * Builds the window that sells a single upgrade, with one card for the present level and one for
 * the next. The name, description and level displays share one ShopUpgradeDisplayRoot with the
 * controller, so they depend on the same upgrade. Level creates a card and returns the pieces that
 * its displays need, while Buy creates the button and hands out its price display for the
 * controller.
 */
namespace Content;

/// <summary>Sells one upgrade, and shows what its next level brings.</summary>
public static class UpgradePurchaseWindow
{
    public static readonly Template<ShopUpgradePurchaseWindowController> Window = new(() =>
    {
        // Each display below must get this very instance. One with a root of its own would be cut
        // off from the upgrade that the controller works with.
        var upgrade = new ShopUpgradeDisplayRoot();
        var close = Ui.CloseButton(Rect.FromTopLeft(594, 296, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var sign = Ui.Sign(Rect.FromTopLeft(184, 262, 352, 104), TextStyles.BigButton, "");
        // The sign is created with an empty term, and its Localize is handed over so that the name
        // can be set later. It is searched for among the children because Ui.Sign returns the
        // whole sign and not its label.
        sign.Add(new ShopUpgradeNameDisplay { Root = upgrade, NameText = sign.GetInChildren<Localize>()! });
        var quiet = TextStyles.Explanation with { Size = 28 };
        var text = Ui.Text("Text", Ui.OnBaseline(quiet, 360, 614), quiet, "");
        text.Object.Add(new ShopUpgradeDescDisplay { Root = upgrade, DescText = text.Get<Localize>()! });
        // Belongs to the display of the next level: it is passed to the second call of Level,
        // while the first leaves the icon null.
        var icon = Ui.Decoration("Icon", Rect.FromTopLeft(274, 386, 176, 176), Sprite.Empty);
        // The cards are 208 wide, so this one ends at 317 and the next begins at 403. The arrow
        // between them covers 330 to 390, which leaves 13 on either side.
        var (now, number, info) = Level("Now", 109, Colors.TextOnCream);
        // These two displays must be created before the second call of Level, which assigns number
        // and info anew. If they came after it, they would write the present level into the card
        // of the next one.
        now.Add(new ShopUpgradeCurrentLevelNumberDisplay { Root = upgrade, LevelLocalizeParams = number });
        now.Add(new ShopUpgradeCurrentLevelInfoDisplay { Root = upgrade, LevelDisplay = info });
        (var next, number, info) = Level("Next", 403, Colors.CoinsOnCream, icon);
        next.Add(new ShopUpgradeNextLevelNumberDisplay { Root = upgrade, LevelLocalizeParams = number });
        next.Add(new ShopUpgradeNextLevelInfoDisplay { Root = upgrade, LevelDisplay = info });
        // One button serves both ways of paying: it shows a price in coins, and it also gets a
        // VideoButtonWithErrorMessage.
        var buy = Buy(out var price);
        return SharedWindow.Build(
            new ShopUpgradePurchaseWindowController
            {
                UpgradeDisplayRoot = upgrade,
                PriceDisplay = price,
                VideoButton = buy.Object.Add(new VideoButtonWithErrorMessage { Button = buy }),
                VideoButtonShineAnimator = Shine(buy.Get<ButtonFace>()!.Face.Object),
                AffordablePriceColor = Colors.White,
                UnaffordablePriceColor = Colors.TooDear,
                CurrenciesInOverlay = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare],
            },
            Rect.FromTopLeft(53, 313, 614, 652),
            Light("Rays", Rect.FromTopLeft(150, 266, 420, 420), Sprites.Rays, Colors.Coins.Faded(0.5f)),
            Light("Glow", Rect.FromTopLeft(180, 306, 360, 340), Sprites.Glow, Colors.PrizeLight),
            new SceneObject("Upgrade", Rect.Fill())
            {
                upgrade,
                sign,
                icon,
                text,
                now,
                next,
                Ui.Decoration("Arrow", Rect.FromTopLeft(330, 673, 60, 60), Sprites.Arrow),
            },
            close.Object,
            buy.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.ShopUpgradePurchaseWindow, Template = Window });

    static SceneObject Light(string name, Rect rect, Sprite sprite, Color color)
    {
        var light = Ui.Decoration(name, rect, sprite);
        light.Color = color;
        return light.Object;
    }

    /// <summary>Creates a card with the number of an upgrade's level and the effect of that level.</summary>
    static (SceneObject Card, TermParameters Number, ShopUpgradeLevelDisplay Info) Level(
        string name, float x, Color color, Image? icon = null)
    {
        var small = new TextStyle(23).OnCream with { Color = Colors.QuietText };
        var large = new TextStyle(25).OnCream with { Color = color, Wraps = true };
        // The 104 is half of the card's width of 208, which centres the number. It has to follow
        // if the width changes.
        var number = Ui.Text("Number", Ui.OnBaseline(small, 104, 35), small, "upgrade.level");
        var info = Ui.Text("Info", Rect.FromTopLeft(20, 46, 168, 60), large, "");
        var display = new ShopUpgradeLevelDisplay
        {
            Icon = icon,
            Localize = info.Get<Localize>()!,
            LocalizeParams = info.Object.Add(new TermParameters()),
        };
        // The display is a child of the card and also part of the result, so that the caller can
        // connect it to the current or the next level.
        var card = new SceneObject(name, Rect.FromTopLeft(x, 643, 208, 120))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            number,
            info,
            display,
        };
        // The parameters are added to the object of the number's label, where they supply the
        // level for the term upgrade.level.
        return (card, number.Object.Add(new TermParameters()), display);
    }

    /// <summary>
    /// Makes the face of the button shine, and returns the animator so that the controller can
    /// govern it.
    /// </summary>
    static ShinyAnimator Shine(SceneObject face)
    {
        face.Add(new DynamicMaterial());
        return face.Add(new ShinyAnimator
        {
            Settings = new() { LightSize = 0.13f, Intensity = 0.4f },
            GlobalTimeSettings = new() { Delay = 2, EaseFunction = EaseFunctions.Linear },
        });
    }

    /// <summary>
    /// The coin and the price form a centred row, so the pair stays in the middle however long the
    /// price is. The video picture is added to the button itself and not to the row, so it does not
    /// push the price aside. The price display is assigned while it is being added, which sets the
    /// out parameter before the return.
    /// </summary>
    static Button Buy(out CurrencyDisplay price)
    {
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, 8.2f))
        {
            Ui.CentredRow(8),
            Ui.Icon(Sprites.Coin, 52).Assign(out var icon),
            Ui.Text("Price", default, TextStyles.Sign).Assign(out var text),
        };
        var button = Ui.Button("Buy", Rect.FromTopLeft(94, 786, 532, 120), Buttons.Video, contents, text);
        button.Object.Add(Ui.Decoration("ForVideo", Rect.FromTopLeft(24, 22, 68, 68), Sprites.Video));
        button.Object.Add(new CurrencyDisplay { TextField = text, CurrencyImage = icon }.Assign(out price));
        return button;
    }
}
