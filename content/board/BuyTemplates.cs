namespace Content;

public static class BuyTemplates
{
    /// <summary>The disc in the middle of the lower edge that sells the next unit. Pressed, what stands on it sinks.</summary>
    public static UnitInstantBuyController Control()
    {
        var button = new Button();
        var gauge = new DeltaProgressBarView { MainFillImage = Gauge().Named(out var cover), DeltaFillImage = Gauge().Named(out var gold) };
        var bar = new DeltaProgressBarController { ProgressBarView = gauge };
        var price = Ui.Text("Amount", Rect.Centre(0, 0), Texts.Price);
        var icon = Ui.Icon(Sprites.Coin, 42);
        var amount = new CurrencyDisplay { TextField = price, CurrencyImage = icon };
        var unitPrice = new UnitPriceDisplay { CurrencyDisplay = amount, Text = price };
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            gold,
            cover,
            Ui.UnitShadow(Rect.Drawn(32.1f, 116.2f, 135.8f, 15.6f)),
            new SceneObject("Stand", Rect.Drawn(100, 124, 0, 0)) { Ui.Still("Unit", Rect.Centre(162.1f, 162.1f, 0, 35.4f), Sprite.Empty).Named(out var unit) }
                .Named(out var stand),
            new SceneObject("Price", Rect.Drawn(17, 142, 166, 42))
            {
                Ui.Centred(6),
                amount,
                unitPrice,
                Ui.Icon(Sprites.Lock, 46).Named(out var padlock),
                icon,
                price,
            },
            Ui.LevelPill(Rect.Drawn(77, -1, 46, 38), out var level),
        };
        var root = new SceneObject("Buy", Rect.Drawn(260, 1072, 200, 204))
        {
            new PointerArea(),
            Ui.Still("Shadow", Rect.Drawn(-4, 4, 208, 208), Sprites.RoundShadow),
            Ui.Still("PlateShadow", Rect.Drawn(-5, 131, 210, 82), Sprites.ButtonShadow),
            Ui.Still("Face", Rect.Fill(), Sprites.BuyReady).Named(out var face),
            contents,
            button,
            gauge,
            bar,
        };
        var look = new ButtonFace
        {
            Button = button,
            Face = face,
            Contents = contents,
            Look = new(Sprites.BuyReady, Sprites.BuyReadyHeld, Sprites.BuySaving),
        };
        root.Add(look);
        var looks = root.Add(new MultiStatePresetBehaviour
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
            Face = look,
            PriceDisplay = unitPrice,
            Looks = looks,
            PercentageAffordableProgressBar = bar,
            SpriteInteractableID = ElementIds.BuyReady,
            SpriteUnaffordableID = ElementIds.BuySaving,
            SpriteLockedID = ElementIds.BuyLocked,
        });
        var display = root.Add(new UnitPurchaseDisplay { ItemImage = unit, Stand = stand, ItemLevelDisplay = level, Button = purchase });
        return root.Add(new UnitInstantBuyController { PurchaseDisplay = display });

        AStateValuePreset[] Price(Color color, bool isLocked = false) =>
            [new GraphicColorPreset(price, color), new SceneObjectActivePreset(padlock.Object, isLocked)];
    }

    static Image Gauge()
    {
        var cover = Ui.Still("Gauge", Rect.Drawn(15, 9, 170, 170), Sprites.GaugeCover);
        (cover.Kind, cover.From, cover.Clockwise) = (ImageKind.Radial, Side.Bottom, false);
        return cover;
    }
}
