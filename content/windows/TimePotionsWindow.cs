/*
 * Builds the window that sells time potions in three rows, above a robot with a speech bubble. Row
 * creates each row without contents and returns its TimePotionEntry, through which the controller
 * can reach the title, icon, coin amount and buy button. The window then places the scene objects
 * of the same entries in its tree.
 */
namespace Content;

/// <summary>Sells time potions, which bring the earnings of one or more hours at once.</summary>
public static class TimePotionsWindow
{
    public static readonly Template<TimePotionsWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(636, 218, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var hint = TextStyles.Explanation;
        var robot = new TemplateSwitcher();
        // The order matters twice: the index sets the height of a row on the screen, and the
        // controller receives the entries in this order, from top to bottom.
        TimePotionEntry[] rows = [Row(0), Row(1), Row(2)];
        return SharedWindow.Build(
            new TimePotionsWindowController
            {
                FeatureID = FeatureIDs.TimePotions,
                Entries = rows,
                ScientistTemplateSwitcher = robot,
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
            },
            Rect.FromTopLeft(17, 233, 686, 816),
            Ui.Sign(Rect.FromTopLeft(144, 182, 432, 104), TextStyles.BigButton, "potions.title"),
            close.Object,
            Ui.Text("Text", Ui.OnBaseline(hint, 360, 336), hint, "potions.text").Object,
            rows[0].Object,
            rows[1].Object,
            rows[2].Object,
            new SceneObject("Robot", Rect.FromTopLeft(0, 732, 720, 277)) { new ClipArea(), robot },
            Robot.Speech(Rect.FromTopLeft(295, 799, 356, 110), tail: 5, letters: 32, "potions.robot"));
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "TimePotions", Template = Window });

    /// <summary>
    /// Creates one row, 125 high, at a distance of 130 from the one before, which leaves a gap of
    /// 5. The tops are at 363, 493 and 623. A fourth row would start at 753, inside the robot's
    /// strip, which begins at 732, so adding one means moving the robot.
    /// </summary>
    static TimePotionEntry Row(int index)
    {
        var buy = Ui.Button("Buy", ShopTemplates.BuyButtonRect, Buttons.Diamonds, new(36), out var cost, Sprites.Diamond, 40);
        // The Assign calls in the initializer run before the Add that follows it, so the entry can
        // refer to the finished parts. Add passes the entry back, and that is what the method
        // returns; its Object leads to the row.
        return new SceneObject("Potion", Rect.FromTopLeft(53, 363 + 130 * index, 614, 125))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Row),
            Ui.Decoration("Sand", Rect.FromTopLeft(10, 9, 140, 102), Sprites.SandPicture),
            Ui.Decoration("Icon", Rect.FromTopLeft(34, 14, 92, 92), Sprite.Empty).Assign(out var icon),
            Ui.Line("Title", 167, 51, 236, TextStyles.Row.OnCream, "").Assign(out var title),
            Ui.Decoration("Coin", Rect.FromTopLeft(165, 63, 32, 32), Sprites.Coin).Assign(out var coin),
            Ui.Line("Amount", 203, 88, 200, TextStyles.Amount.OnCream with { Color = Colors.CoinsOnCream }).Assign(out var amount),
            buy,
        }.Add(new TimePotionEntry
        {
            BuyButton = buy.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = buy, DiamondCostText = cost }),
            Title = title.Get<Localize>()!,
            Icon = icon,
            CoinDisplay = amount.Object.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = coin }),
        });
    }
}
