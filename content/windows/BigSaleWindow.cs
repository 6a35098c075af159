namespace Content;

/// <summary>Several cars for the price of one.</summary>
public static class BigSaleWindow
{
    public static readonly Template<BigSaleOfferWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(620, 208, 72, 74));
        var video = Ui.Button("Video", Rect.Drawn(94, 808, 532, 116), Buttons.Video, Texts.Offer, "sale.take", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.Drawn(184, 930, 352, 102), Buttons.Diamonds, Texts.MainButton, out var cost, Sprites.Diamond, 50);
        var hint = new TextStyle(28);
        var rays = Ui.Rays(Rect.Drawn(-309, -369, 1240, 1240));
        rays.Color = Colors.PrizeLight.Faded(0.45f);
        var card = new SceneObject("Card", Rect.Drawn(49, 229, 622, 838))
        {
            rays,
            Motion.TurnSlowly(rays.Object),
            Ui.Still("Shadow", Rect.Drawn(-21, -17, 664, 890), Sprites.WindowShadow),
            Ui.Still("Picture", Rect.Fill(), Sprites.GoldCard),
        };
        var cars = new SceneObject("Cars", Rect.Fill())
        {
            Car(262, 429.1f, 196.3f, out var left),
            Car(384, 409.1f, 196.3f, out var behind),
            Car(506, 429.1f, 196.3f, out var right),
            Ui.Still("Stage", Rect.Drawn(119.1f, 515.1f, 481.8f, 157.8f), Sprites.Stage),
            Car(360, 513.7f, 394.7f, out var front),
            Ui.LevelPill(Rect.Drawn(331.7f, 653, 56.5f, 38), out var level, Ui.Still("New", default, Sprites.LevelPillNew)),
            Ui.Text("Name", Ui.OnFoot(Texts.MainButton, 360, 740), Texts.MainButton).Named(out var name),
        };
        var count = new TextStyle(50);
        return SharedWindow.Build(
            new BigSaleOfferWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                OpensUnderClicks = true,
                UnitView = cars.Add(new UnitNameDisplay { UnitImages = [left, behind, right, front], LevelText = level, NameText = name }),
                UnitCountText = Ui.Times(Ui.Text("Count", Ui.OnFoot(count, 65.2f, 82.2f), count).Named(out var times)),
                HintText = Ui.Text("Hint", Ui.OnFoot(hint, 360, 782), hint, "sale.text").Named(out var more).Get<Localize>()!,
                HintParameters = more.Object.Add(new TermParameters()),
                VideoRewardButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "bigSale" }),
                DiamondRewardButton = diamonds.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = diamonds, DiamondCostText = cost }),
                CloseButton = close,
            },
            card,
            Ui.Sign(Rect.Drawn(154, 174, 412, 104), Texts.BigButton, "sale.title"),
            close.Object,
            cars,
            new SceneObject("Times", Rect.Drawn(58.8f, 272.8f, 130.5f, 130.5f)) { Ui.Still("Star", Rect.Fill(), Sprites.Burst), times }.Turned(8),
            more.Object,
            video.Object,
            diamonds.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "BigSale", Template = Window });

    /// <param name="y">Of the middle, as x.</param>
    static SceneObject Car(float x, float y, float size, out Image unit) => new("Car", Rect.Drawn(x - size / 2, y - size / 2, size, size))
    {
        Ui.Still("Shadow", Rect.Drawn(0.081f * size, 0.67f * size, 0.8375f * size, 0.0965f * size), Sprites.UnitShadow),
        Ui.Still("Unit", Rect.Fill(), Sprite.Empty).Named(out unit),
    };
}
