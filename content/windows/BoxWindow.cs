namespace Content;

/// <summary>What is in a boost box.</summary>
public static class BoxWindow
{
    public static readonly Template<BoxWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(594, 276, 72, 74));
        var video = Ui.Button("Video", Rect.Drawn(94, 774, 532, 116), Buttons.Video, Texts.Offer, "open", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.Drawn(184, 896, 352, 102), Buttons.Diamonds, Texts.MainButton, out var cost, Sprites.Diamond, 50);
        SceneObject coins = Cargo(Sprites.CoinBoost, "bonus.coins", "bonus.coins.time");
        SceneObject boxes = Cargo(Sprites.Box("golden-box"), "bonus.boxes", "bonus.boxes.text");
        var picture = new SceneObject("Picture", Rect.Fill())
        {
            Ui.Rays(Rect.Drawn(130, 250, 460, 460)).Named(out var rays),
            Ui.Still("Glow", Rect.Drawn(160, 300, 400, 360), Sprites.Glow).Named(out var glow),
            Ui.Still("Stand", Rect.Drawn(159, 551, 402, 88), Sprites.Stand),
            Ui.Still("Box", Rect.Drawn(256, 384, 208, 208), Sprite.Empty).Named(out var box),
            Motion.TurnSlowly(rays.Object),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.45f), Colors.PrizeLight);
        return SharedWindow.Build(
            new BoxWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                OpensUnderClicks = true,
                EarningsMultiplierDisplay = coins,
                GoldenBoxDisplay = boxes,
                BoxViews = [picture.Add(new UnitBoxView { BoxImage = box })],
                VideoButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video }),
                PurchaseWithDiamondsButton =
                    diamonds.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = diamonds, DiamondCostText = cost }),
                CloseButton = close,
                VideoContextPrefix = "BoostBox",
            },
            Rect.Drawn(53, 293, 614, 758),
            picture,
            Ui.Sign(Rect.Drawn(194, 242, 332, 104), Texts.BigButton, "bonus.title"),
            close.Object,
            coins,
            boxes,
            video.Object,
            diamonds.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.BoxWindow, Template = Window });

    static SceneObject Cargo(Sprite picture, string term, string secondTerm)
    {
        TextStyle style = new TextStyle(31).OnCream, small = Texts.Explanation with { Size = 26 };
        return new SceneObject("Cargo", Rect.Drawn(109, 651, 502, 98))
        {
            Ui.Still("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Still("Picture", Rect.Drawn(79, 9, 78, 78), picture),
            Ui.Line("What", 175, 42, 320, style, term),
            Ui.Line("More", 175, 76, 320, small, secondTerm),
        };
    }
}
