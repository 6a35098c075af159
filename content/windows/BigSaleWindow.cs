/*
 * Builds the window that sells several units at once. The background is a golden card with turning
 * rays, and four pictures of the unit stand on and behind a stage, all driven by one
 * UnitNameDisplay. The controller sets the number of units in the star and in the hint, and offers
 * them for a video or diamonds. Most parts are created inside the arguments of the shared window,
 * where out variables carry them to later arguments.
 */
namespace Content;

/// <summary>Offers several units instead of one. They cost a video or diamonds in addition to the price of one unit.</summary>
public static class BigSaleWindow
{
    public static readonly Template<BigSaleOfferWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(620, 208, 72, 74));
        var video = Ui.Button("Video", Rect.FromTopLeft(94, 808, 532, 116), Buttons.Video, TextStyles.Offer, "sale.take", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.FromTopLeft(184, 930, 352, 102), Buttons.Diamonds, TextStyles.MainButton, out var cost, Sprites.Diamond, 50);
        var hint = new TextStyle(28);
        // The position is relative to the card. The middle is at -309 + 620 = 311, half of the
        // card's width of 622, so the rays turn around the card's vertical axis.
        var rays = Ui.Rays(Rect.FromTopLeft(-309, -369, 1240, 1240));
        rays.Color = Colors.PrizeLight.Faded(0.45f);
        // This window brings its own background and passes it where the other windows give the
        // rectangle of a standard frame. The shadow is 42 wider than the card and starts 21 to its
        // left, so it sticks out equally on both sides.
        var card = new SceneObject("Card", Rect.FromTopLeft(49, 229, 622, 838))
        {
            rays,
            Motion.TurnSlowly(rays.Object),
            Ui.Decoration("Shadow", Rect.FromTopLeft(-21, -17, 664, 890), Sprites.WindowShadow),
            Ui.Decoration("Picture", Rect.Fill(), Sprites.GoldCard),
        };
        // The order sets what covers what: three small cars, then the stage, then the big one in
        // front. Car scales its shadow with the size, so the front car of 394.7 gets a shadow
        // about 331 wide that starts 32 from its left edge. Level and name exist once, for all
        // four pictures.
        var cars = new SceneObject("Cars", Rect.Fill())
        {
            Car(262, 429.1f, 196.3f, out var left),
            Car(384, 409.1f, 196.3f, out var behind),
            Car(506, 429.1f, 196.3f, out var right),
            Ui.Decoration("Stage", Rect.FromTopLeft(119.1f, 515.1f, 481.8f, 157.8f), Sprites.Stage),
            Car(360, 513.7f, 394.7f, out var front),
            Ui.LevelPill(Rect.FromTopLeft(331.7f, 653, 56.5f, 38), out var level, Ui.Decoration("New", default, Sprites.LevelPillNew)),
            Ui.Text("Name", Ui.OnBaseline(TextStyles.MainButton, 360, 740), TextStyles.MainButton).Assign(out var name),
        };
        // The number is centred at 65.2, half of the star's 130.5. It lies in the same object as
        // the star, so the angle of 8 tilts both together.
        var count = new TextStyle(50);
        // The initializer also creates the number and the hint. They are placed in the window by
        // later arguments, which works because C# evaluates arguments in the order in which they
        // are written.
        return SharedWindow.Build(
            new BigSaleOfferWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                OpensUnderClicks = true,
                UnitView = cars.Add(new UnitNameDisplay { UnitImages = [left, behind, right, front], LevelText = level, NameText = name }),
                UnitCountText = Ui.Times(Ui.Text("Count", Ui.OnBaseline(count, 65.2f, 82.2f), count).Assign(out var times)),
                HintText = Ui.Text("Hint", Ui.OnBaseline(hint, 360, 782), hint, "sale.text").Assign(out var more).Get<Localize>()!,
                HintParameters = more.Object.Add(new TermParameters()),
                VideoRewardButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "bigSale" }),
                DiamondRewardButton = diamonds.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = diamonds, DiamondCostText = cost }),
                CloseButton = close,
            },
            card,
            Ui.Sign(Rect.FromTopLeft(154, 174, 412, 104), TextStyles.BigButton, "sale.title"),
            close.Object,
            cars,
            new SceneObject("Times", Rect.FromTopLeft(58.8f, 272.8f, 130.5f, 130.5f)) { Ui.Decoration("Star", Rect.Fill(), Sprites.Burst), times }.SetAngle(8),
            more.Object,
            video.Object,
            diamonds.Object);
    });

    /// <summary>
    /// Code that opens the window refers to this definition. The ID is a plain text here and has to
    /// differ from those of the other windows.
    /// </summary>
    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "BigSale", Template = Window });

    /// <param name="y">The vertical centre of the car's picture. <paramref name="x"/> is the horizontal one.</param>
    static SceneObject Car(float x, float y, float size, out Image unit) => new("Car", Rect.FromTopLeft(x - size / 2, y - size / 2, size, size))
    {
        Ui.Decoration("Shadow", Rect.FromTopLeft(0.081f * size, 0.67f * size, 0.8375f * size, 0.0965f * size), Sprites.UnitShadow),
        Ui.Decoration("Unit", Rect.Fill(), Sprite.Empty).Assign(out unit),
    };
}
