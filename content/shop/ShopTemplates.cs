using System.Numerics;

namespace Content;

public static class ShopTemplates
{
    /// <summary>Of the button at the end of a row.</summary>
    public static readonly Rect BuyPlace = Rect.Drawn(411, 15, 194, 92);

    /// <summary>Opens the shop.</summary>
    public static Button Entry()
    {
        var button = Ui.MainButton("Shop", 487, 1155, Buttons.Shop, Sprites.Shop, 69.1f, out _, "shop");
        var gate = new HideUntilUnitDiscovered { FeatureID = FeatureIDs.Shop, UnlockMode = UnlockType.UnlockByMainGameMode };
        button.Object.Add(gate);
        button.Object.Add(ShopLesson.Trigger(gate, button.Object));
        button.Object.Add(new ShopButton { Button = button });
        button.Object.Add(UpgradesBadge(-16, -13, 43.4f));
        return button;
    }

    /// <summary>How many upgrades the player could pay. Without any it is out of sight.</summary>
    public static SceneObject UpgradesBadge(float x, float y, float width)
    {
        var group = new CanvasGroup { Alpha = 0, BlocksPointer = false };
        var badge = Ui.Badge(x, y, width, Texts.Badge with { Size = 26.4f }, out var number).Object;
        badge.Add(group);
        var alert = new NumberAlertHintDisplay { NumberText = number, CanvasGroup = group };
        badge.Add(alert);
        badge.Add(new AffordableShopUpgradesNumberAlert { NumberAlertHintDisplay = alert });
        return badge;
    }

    public static readonly Template<ShopUnitEntryDisplay> UnitRow = new(() =>
    {
        var known = Texts.Row.OnCream;
        var locked = Ui.Still("Locked", default, Sprites.LockedLevelPill);
        var row = new SceneObject("Unit", Rect.At(Corner.Top, 0, 0, 614, 125))
        {
            Ui.Picture("Ground", Rect.Fill(), Sprites.Row).Named(out var ground),
            Ui.Still("Sky", Rect.Drawn(10, 9, 140, 92), Sprites.SkyPicture).Named(out var sky),
            Ui.UnitShadow(Rect.Drawn(26.4f, 78.8f, 107.2f, 12.3f)).Named(out var shadow),
            Ui.Still("Picture", Rect.Drawn(16, -7, 128, 128), Sprite.Empty).Named(out var unit),
            Ui.LevelPill(Rect.Drawn(57, 80, 46, 38), out var level, locked),
            Ui.Line("Name", 167, 51, 236, known).Named(out var name),
            new SceneObject("Earnings", Rect.Fill())
            {
                Ui.Still("Coin", Rect.Drawn(165, 63, 32, 32), Sprites.Coin).Named(out var coin),
                Ui.Line("Amount", 203, 88, 200, Texts.Amount.OnCream with { Color = Colors.CoinsOnCream }).Named(out var amount),
                new CurrencyDisplay { TextField = amount, CurrencyImage = coin, Sufix = "/s" }.Named(out var earnings),
            }.Named(out var income),
            BuyButton().Named(out var buy),
            FreeButton().Named(out var free),
        };
        var nameAt = name.Object.AnchoredPosition.AsVector2();
        var discovered = new ToggleState
        {
            OnStateValuePresets =
            [
                new ImageSpritePreset(ground, Sprites.Row),
                new ImageSpritePreset(sky, Sprites.SkyPicture),
                new GraphicMaterialPreset(unit, null),
                new GraphicColorPreset(unit, Colors.White),
                new TransformScalePreset(unit.Object, Vector3.One),
                new BehaviourEnabledPreset(shadow, true),
                new BehaviourEnabledPreset(locked, false),
                new GraphicColorPreset(name, known.Color),
                new UiRectAnchoredPositionPreset(name.Object, nameAt),
                new SceneObjectActivePreset(income, true),
            ],
            OffStateValuePresets =
            [
                new ImageSpritePreset(ground, Sprites.RowLocked),
                new ImageSpritePreset(sky, Sprites.LockedPicture),
                new GraphicMaterialPreset(unit, Material.Silhouette),
                new GraphicColorPreset(unit, Colors.Undiscovered),
                new TransformScalePreset(unit.Object, new(1.016f)),
                new BehaviourEnabledPreset(shadow, false),
                new BehaviourEnabledPreset(locked, true),
                new GraphicColorPreset(name, Colors.QuietText),
                new UiRectAnchoredPositionPreset(name.Object, nameAt - new Vector2(0, 20)),
                new SceneObjectActivePreset(income, false),
            ],
        };
        row.Add(discovered);
        var display = new UnitPurchaseDisplay { ItemImage = unit, ItemLevelDisplay = level, Button = buy, VideoButton = free };
        row.Add(display);
        return row.Add(new ShopUnitEntryDisplay
        {
            ItemName = name,
            UnitPurchaseDisplay = display,
            EarningsPerSecond = earnings,
            Discovered = discovered,
        });
    });

    static UnitPurchaseButton BuyButton()
    {
        var contents = new SceneObject("Contents", Rect.Fill(12, 0, 12, 8.2f))
        {
            Ui.Centred(8),
            Ui.Icon(Sprites.Lock, 38).Named(out var padlock),
            Ui.Icon(Sprites.Coin, 36).Named(out var icon),
            Ui.Text("Price", default, Texts.Tab).Named(out var price),
        };
        var amount = new CurrencyDisplay { TextField = price, CurrencyImage = icon };
        var unitPrice = new UnitPriceDisplay { CurrencyDisplay = amount, Text = price };
        var button = Ui.Button("Buy", BuyPlace, Buttons.Yes, contents);
        var face = button.Get<ButtonFace>()!;
        var looks = new MultiStatePresetBehaviour
        {
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                [nameof(UnitPurchaseButton.PriceState.Affordable)] = Look(Buttons.Yes, new(32), 36),
                [nameof(UnitPurchaseButton.PriceState.Unaffordable)] = Look(Buttons.Yes, new TextStyle(32).Disabled, 36),
                [nameof(UnitPurchaseButton.PriceState.Locked)] = Look(Buttons.Yes, Texts.Row.Disabled, 38, isLocked: true),
                [nameof(UnitPurchaseButton.PriceState.InDiamonds)] = Look(Buttons.Diamonds, new(36), 40),
            },
        };
        foreach (Component part in (Component[])[amount, unitPrice, looks]) button.Object.Add(part);
        return button.Object.Add(new UnitPurchaseButton { Button = button, Face = face, PriceDisplay = unitPrice, Looks = looks });

        AStateValuePreset[] Look(ButtonKind kind, TextStyle letters, float iconSize, bool isLocked = false) =>
        [
            new ButtonLookPreset(face, kind.Look),
            new TextStylePreset(price, letters),
            new IconSizePreset(icon, iconSize),
            new SceneObjectActivePreset(padlock.Object, isLocked),
        ];
    }

    static FreeUnitVideoButton FreeButton()
    {
        var button = Ui.Button("Free", BuyPlace, Buttons.Video, Texts.Button, "free", Sprites.Video, 44);
        return button.Object.Add(new FreeUnitVideoButton { Button = button, LocationID = "freeUnit" });
    }
}
