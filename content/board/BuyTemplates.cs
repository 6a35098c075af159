/*
 * Builds the buy button out of scene objects and components and wires them to each other; no price
 * is calculated here. Control works from the inside outwards: first the images and texts, then the
 * face and the looks of the price, and finally the purchase, display and controller components,
 * each of which takes the one before it as a property. It calls Gauge twice to get the two radial
 * images of the progress bar.
 */
namespace Content;

public static class BuyTemplates
{
    /// <summary>
    /// Returns the round button at the bottom of the screen with which the player buys a unit. While it is pressed, the unit and the price
    /// on it sink.
    /// </summary>
    public static UnitInstantBuyController Control()
    {
        var button = new Button();
        // Both fills come from Gauge and so cover the same area. Their order in the contents
        // below, gold before cover, puts the cover in front.
        var gauge = new DeltaProgressBarView { MainFillImage = Gauge().Assign(out var cover), DeltaFillImage = Gauge().Assign(out var gold) };
        var bar = new DeltaProgressBarController { ProgressBarView = gauge };
        var price = Ui.Text("Amount", Rect.Centre(0, 0), TextStyles.Price);
        var icon = Ui.Icon(Sprites.Coin, 42);
        var amount = new CurrencyDisplay { TextField = price, CurrencyImage = icon };
        var unitPrice = new UnitPriceDisplay { CurrencyDisplay = amount, Text = price };
        // Positions in here are relative to the button, which is 200 wide. The shadow's centre is
        // (32.1 + 135.8 / 2, 116.2 + 15.6 / 2) = (100, 124), exactly where the stand is. The
        // picture is raised by 35.4, which is about 56/256 of its size of 162.1, so the unit's
        // foot rests on the shadow. Move these three together.
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            gold,
            cover,
            Ui.UnitShadow(Rect.FromTopLeft(32.1f, 116.2f, 135.8f, 15.6f)),
            new SceneObject("Stand", Rect.FromTopLeft(100, 124, 0, 0))
            {
                Ui.Decoration("Unit", Rect.Centre(162.1f, 162.1f, 0, 35.4f), Sprite.Empty).Assign(out var unit),
            }.Assign(out var stand),
            new SceneObject("Price", Rect.FromTopLeft(17, 142, 166, 42))
            {
                Ui.CentredRow(6),
                amount,
                unitPrice,
                Ui.Icon(Sprites.Lock, 46).Assign(out var padlock),
                icon,
                price,
            },
            Ui.LevelPill(Rect.FromTopLeft(77, -1, 46, 38), out var level),
        };
        var root = new SceneObject("Buy", Rect.FromTopLeft(260, 1072, 200, 204))
        {
            new PointerArea(),
            Ui.Decoration("Shadow", Rect.FromTopLeft(-4, 4, 208, 208), Sprites.RoundShadow),
            Ui.Decoration("PlateShadow", Rect.FromTopLeft(-5, 131, 210, 82), Sprites.ButtonShadow),
            Ui.Decoration("Face", Rect.Fill(), Sprites.BuyReady).Assign(out var face),
            contents,
            button,
            gauge,
            bar,
        };
        var buttonFace = new ButtonFace
        {
            Button = button,
            Face = face,
            Contents = contents,
            Appearance = new(Sprites.BuyReady, Sprites.BuyReadyHeld, Sprites.BuySaving),
        };
        root.Add(buttonFace);
        // The keys are the names of the PriceState members. They are taken with nameof, so that a
        // renamed member cannot silently lose its look.
        var priceStates = root.Add(new MultiStatePresetBehaviour
        {
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                [nameof(UnitPurchaseButton.PriceState.Affordable)] = Price(Colors.White),
                [nameof(UnitPurchaseButton.PriceState.InDiamonds)] = Price(Colors.White),
                [nameof(UnitPurchaseButton.PriceState.Unaffordable)] = Price(Colors.TooDear),
                [nameof(UnitPurchaseButton.PriceState.Locked)] = Price(Colors.LockedPrice, isLocked: true),
            },
        });
        var purchase = root.Add(new UnitPurchaseButton
        {
            Button = button,
            Face = buttonFace,
            PriceDisplay = unitPrice,
            Looks = priceStates,
            PercentageAffordableProgressBar = bar,
            SpriteInteractableID = ElementIds.BuyReady,
            SpriteUnaffordableID = ElementIds.BuySaving,
            SpriteLockedID = ElementIds.BuyLocked,
        });
        var display = root.Add(new UnitPurchaseDisplay { ItemImage = unit, Stand = stand, ItemLevelDisplay = level, Button = purchase });
        return root.Add(new UnitInstantBuyController { PurchaseDisplay = display });

        // Sets the padlock in every state, not just in Locked, because otherwise the padlock would
        // stay visible after the state changes from Locked to another one.
        AStateValuePreset[] Price(Color color, bool isLocked = false) =>
            [new GraphicColorPreset(price, color), new SceneObjectActivePreset(padlock.Object, isLocked)];
    }

    static Image Gauge()
    {
        var cover = Ui.Decoration("Gauge", Rect.FromTopLeft(15, 9, 170, 170), Sprites.GaugeCover);
        (cover.Kind, cover.From, cover.Clockwise) = (ImageKind.Radial, Side.Bottom, false);
        return cover;
    }
}
