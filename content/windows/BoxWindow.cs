/*
 * Builds the window that shows a boost box and what it contains. The upper part has the box on a
 * stand in front of turning rays, and below it lies a row made by Cargo for the contents. There is
 * one row for multiplied earnings and one for golden boxes, and the controller gets both, together
 * with the box's picture and the buttons for a video and diamonds.
 */
namespace Content;

/// <summary>Shows what is in a boost box, and sells it for a video or diamonds.</summary>
public static class BoxWindow
{
    public static readonly Template<BoxWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(594, 276, 72, 74));
        var video = Ui.Button("Video", Rect.FromTopLeft(94, 774, 532, 116), Buttons.Video, TextStyles.Offer, "open", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.FromTopLeft(184, 896, 352, 102), Buttons.Diamonds, TextStyles.MainButton, out var cost, Sprites.Diamond, 50);
        // Both rows have the same rectangle and would cover each other if they were shown
        // together. The controller holds them separately so that it can choose one.
        SceneObject coins = Cargo(Sprites.CoinBoost, "bonus.coins", "bonus.coins.time");
        SceneObject boxes = Cargo(Sprites.Box("golden-box"), "bonus.boxes", "bonus.boxes.text");
        // Rays and glow share the centre (360, 480), and the box lies 8 lower. Its lower edge at
        // 592 is below the top of the stand at 551, so the box has to come after the stand to
        // appear on it. The box's picture is empty until UnitBoxView sets it.
        var picture = new SceneObject("Picture", Rect.Fill())
        {
            Ui.Rays(Rect.FromTopLeft(130, 250, 460, 460)).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(160, 300, 400, 360), Sprites.Glow).Assign(out var glow),
            Ui.Decoration("Stand", Rect.FromTopLeft(159, 551, 402, 88), Sprites.Stand),
            Ui.Decoration("Box", Rect.FromTopLeft(256, 384, 208, 208), Sprite.Empty).Assign(out var box),
            Motion.TurnSlowly(rays.Object),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.45f), Colors.PrizeLight);
        // The video button gets no location of its own here. The controller has a prefix for the
        // video's context instead, so a change to how videos are reported belongs there.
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
            Rect.FromTopLeft(53, 293, 614, 758),
            picture,
            Ui.Sign(Rect.FromTopLeft(194, 242, 332, 104), TextStyles.BigButton, "bonus.title"),
            close.Object,
            coins,
            boxes,
            video.Object,
            diamonds.Object);
    });

    /// <summary>
    /// Connects the window's ID with the template, so the window is not built when this class is
    /// first used but when the template is needed.
    /// </summary>
    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.BoxWindow, Template = Window });

    /// <summary>
    /// Makes one row: a picture on the left, and two lines of text beside it. The picture ends at
    /// 79 + 78 = 157 and the texts start at 175. With a width of 320 they end at 495, just inside
    /// the row's 502.
    /// </summary>
    static SceneObject Cargo(Sprite sprite, string term, string secondTerm)
    {
        // The second line is smaller and has the style of explanations, so that the name of the
        // prize stands out.
        TextStyle style = new TextStyle(31).OnCream, small = TextStyles.Explanation with { Size = 26 };
        return new SceneObject("Cargo", Rect.FromTopLeft(109, 651, 502, 98))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Picture", Rect.FromTopLeft(79, 9, 78, 78), sprite),
            Ui.Line("What", 175, 42, 320, style, term),
            Ui.Line("More", 175, 76, 320, small, secondTerm),
        };
    }
}
