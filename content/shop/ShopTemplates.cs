/*
 * Builds the button that opens the shop, the badge for affordable upgrades and the row that sells
 * one unit. The row holds a price button and a video button in the same place, and
 * UnitPurchaseDisplay receives both. Looks are prepared as lists of presets, a ToggleState for
 * discovered or not and a MultiStatePresetBehaviour for the price, so the components only have to
 * pick a state. The methods assemble objects; the behaviour lies in the components they attach.
 */
using System.Numerics;

namespace Content;

public static class ShopTemplates
{
    /// <summary>The position and size of the button at the end of a row in the shop, relative to that row.</summary>
    public static readonly Rect BuyButtonRect = Rect.FromTopLeft(411, 15, 194, 92);

    /// <summary>Returns the button that opens the shop.</summary>
    public static Button Entry()
    {
        var button = Ui.MainButton("Shop", 487, 1155, Buttons.Shop, Sprites.Shop, 69.1f, out _, "shop");
        // One gate has two users: it is attached to the button and also handed to the tutorial
        // trigger, so both refer to the same unlock condition.
        var gate = new HideUntilUnitDiscovered { FeatureID = FeatureIDs.Shop, UnlockMode = UnlockType.UnlockByMainGameMode };
        button.Object.Add(gate);
        button.Object.Add(ShopTutorial.Trigger(gate, button.Object));
        button.Object.Add(new ShopButton { Button = button });
        button.Object.Add(UpgradesBadge(-16, -13, 43.4f));
        return button;
    }

    /// <summary>Returns a badge with the number of upgrades that the player can afford. It is invisible if there are none.</summary>
    public static SceneObject UpgradesBadge(float x, float y, float width)
    {
        // The badge starts with Alpha 0, so it cannot flash up before the first count arrives. It
        // does not block the pointer, so a tap on it can still reach the button it sits on.
        var group = new CanvasGroup { Alpha = 0, BlocksPointer = false };
        var badge = Ui.Badge(x, y, width, TextStyles.Badge with { Size = 26.4f }, out var number).Object;
        badge.Add(group);
        // The count passes along a chain: the component for affordable upgrades gets this display,
        // and this display gets the text and the group that it controls.
        var alert = new NumberAlertHintDisplay { NumberText = number, CanvasGroup = group };
        badge.Add(alert);
        badge.Add(new AffordableShopUpgradesNumberAlert { NumberAlertHintDisplay = alert });
        return badge;
    }

    public static readonly Template<ShopUnitEntryDisplay> UnitRow = new(() =>
    {
        var known = TextStyles.Row.OnCream;
        // Created before the row because it is needed twice: inside the level pill, and in the
        // presets below that enable it for an undiscovered unit.
        var locked = Ui.Decoration("Locked", default, Sprites.LockedLevelPill);
        var row = new SceneObject("Unit", Rect.At(Anchor.Top, 0, 0, 614, 125))
        {
            Ui.Picture("Ground", Rect.Fill(), Sprites.Row).Assign(out var ground),
            Ui.Decoration("Sky", Rect.FromTopLeft(10, 9, 140, 92), Sprites.SkyPicture).Assign(out var sky),
            Ui.UnitShadow(Rect.FromTopLeft(26.4f, 78.8f, 107.2f, 12.3f)).Assign(out var shadow),
            Ui.Decoration("Picture", Rect.FromTopLeft(16, -7, 128, 128), Sprite.Empty).Assign(out var unit),
            Ui.LevelPill(Rect.FromTopLeft(57, 80, 46, 38), out var level, locked),
            Ui.Line("Name", 167, 51, 236, known).Assign(out var name),
            new SceneObject("Earnings", Rect.Fill())
            {
                Ui.Decoration("Coin", Rect.FromTopLeft(165, 63, 32, 32), Sprites.Coin).Assign(out var coin),
                Ui.Line("Amount", 203, 88, 200, TextStyles.Amount.OnCream with { Color = Colors.CoinsOnCream }).Assign(out var amount),
                new CurrencyDisplay { TextField = amount, CurrencyImage = coin, Sufix = "/s" }.Assign(out var earnings),
            }.Assign(out var income),
            BuyButton().Assign(out var buy),
            FreeButton().Assign(out var free),
        };
        // The starting position is read once and is the base for both states. Each switch sets an
        // absolute position, so the shift of 20 cannot add up when the state changes repeatedly.
        var nameAt = name.Object.AnchoredPosition.AsVector2();
        // The two lists must cover the same properties of the same objects. A property set in only
        // one of them would keep its value after a switch back. The name shifts by 20 in the off
        // state because the line with the earnings, which shares the space beside the picture, is
        // hidden then.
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
        // The padlock, the coin and the price share one centred row. The padlock is built for all
        // looks, and the presets below turn it on or off.
        var contents = new SceneObject("Contents", Rect.Fill(12, 0, 12, 8.2f))
        {
            Ui.CentredRow(8),
            Ui.Icon(Sprites.Lock, 38).Assign(out var padlock),
            Ui.Icon(Sprites.Coin, 36).Assign(out var icon),
            Ui.Text("Price", default, TextStyles.Tab).Assign(out var price),
        };
        var amount = new CurrencyDisplay { TextField = price, CurrencyImage = icon };
        var unitPrice = new UnitPriceDisplay { CurrencyDisplay = amount, Text = price };
        var button = Ui.Button("Buy", BuyButtonRect, Buttons.Yes, contents);
        var face = button.Get<ButtonFace>()!;
        // The keys come from nameof, so renaming a member of PriceState cannot leave an outdated
        // key behind. A new member needs its own entry here to get a look.
        var priceStates = new MultiStatePresetBehaviour
        {
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                [nameof(UnitPurchaseButton.PriceState.Affordable)] = Presets(Buttons.Yes, new(32), 36),
                [nameof(UnitPurchaseButton.PriceState.Unaffordable)] = Presets(Buttons.Yes, new TextStyle(32).Disabled, 36),
                [nameof(UnitPurchaseButton.PriceState.Locked)] = Presets(Buttons.Yes, TextStyles.Row.Disabled, 38, isLocked: true),
                [nameof(UnitPurchaseButton.PriceState.InDiamonds)] = Presets(Buttons.Diamonds, new(36), 40),
            },
        };
        foreach (Component part in (Component[])[amount, unitPrice, priceStates]) button.Object.Add(part);
        return button.Object.Add(new UnitPurchaseButton { Button = button, Face = face, PriceDisplay = unitPrice, Looks = priceStates });

        // Returns the same four presets for each state, with different values, so that no state
        // inherits anything from the one before. From Locked to Affordable, for example, the icon
        // goes from 38 to 36, the letters return to size 32 and the padlock is deactivated.
        AStateValuePreset[] Presets(ButtonKind kind, TextStyle letters, float iconSize, bool isLocked = false) =>
        [
            new ButtonAppearancePreset(face, kind.Appearance),
            new TextStylePreset(price, letters),
            new IconSizePreset(icon, iconSize),
            new SceneObjectActivePreset(padlock.Object, isLocked),
        ];
    }

    /// <summary>
    /// Uses the same rectangle as the buy button, so the two would cover each other if both were
    /// active.
    /// </summary>
    static FreeUnitVideoButton FreeButton()
    {
        var button = Ui.Button("Free", BuyButtonRect, Buttons.Video, TextStyles.Button, "free", Sprites.Video, 44);
        return button.Object.Add(new FreeUnitVideoButton { Button = button, LocationID = "freeUnit" });
    }
}
