/*
 * Builds the closing window of an event, with empty pictures and labels that an
 * EventOverWindowController receives to fill. Best, Summary and Upgrade each create a part of the
 * window; they return the component for the controller and pass the scene object out for the
 * window's list of children. Build's arguments are evaluated from left to right, so the controller
 * has to stay first: its initializer assigns the variables that the children after it use.
 */
namespace Content;

/// <summary>Shows what the player has achieved in an event that is over, and the reward for it.</summary>
public static class EventOverWindow
{
    /// <summary>
    /// OnCream is applied first and the colour afterwards, so the quiet colour wins over whatever
    /// OnCream chooses.
    /// </summary>
    static TextStyle Quiet => new TextStyle(28) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };

    public static readonly Template<EventOverWindowController> Window = new(() =>
    {
        var claim = Ui.Button("Claim", Rect.FromTopLeft(184, 924, 352, 120), Buttons.Yes, TextStyles.RewardPopUp, out var reward, Sprites.Diamond, 70);
        var wholeGame = Ui.SquareButton("WholeGame", Rect.FromTopLeft(554, 937, 92, 92), Buttons.Shop, Sprites.Download, 56);
        // The children are listed from back to front, with the rays and the car behind everything
        // but the frame and the sign. The two Upgrade rows are 270 wide, at 83 and 367, so they
        // end at 637, level with the summary above them (83 + 554).
        return SharedWindow.Build(
            new EventOverWindowController
            {
                CrossPromoButton = wholeGame,
                ClaimRewardsButton = claim,
                EventTitle = Ui.Decoration("Event", Rect.FromTopLeft(82, 232, 120, 120), Sprite.Empty).Assign(out var emblem),
                MaxLvlCarDisplay = Best(out var best, out var level, out var count),
                MaxLvlCarLevelDisplay = level,
                MaxLvlCarCountDisplay = Ui.Times(count),
                ProfileLevelDisplay = Summary(out var summary, out var earnings),
                TotalEarningsDisplay = earnings,
                RewardDisplay = claim.Object.Add(new CurrencyDisplay { TextField = reward }),
                Earnings = Upgrade(83, out var track),
                Discount = Upgrade(367, out var discount),
                DiscountTerm = "event_over.off",
            },
            Rect.FromTopLeft(37, 169, 646, 938),
            Ui.Sign(Rect.FromTopLeft(134, 118, 452, 104), TextStyles.BigButton, "event_over.title"),
            best,
            emblem.Object,
            summary,
            track,
            discount,
            Ui.Text("Caption", Ui.OnBaseline(Quiet, 360, 908), Quiet, "event_over.reward").Object,
            claim.Object,
            wholeGame.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.EventOver,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    /// <summary>
    /// Creates the stage with the player's best car. The returned image has no sprite yet, and
    /// neither number is set; the controller gets all three. The stage itself goes out separately,
    /// because it is the child to place in the window.
    /// </summary>
    static Image Best(out SceneObject stage, out Label level, out Label count)
    {
        // The same style positions the number on its baseline and draws it. Using two different
        // styles would shift the number within the star.
        var times = TextStyles.Reward;
        // Drawn from back to front: rays, glow, stand, shadow, car, and then the level pill and
        // the count, which must stay readable over the car.
        stage = new SceneObject("Best", Rect.Fill())
        {
            Ui.Rays(Rect.FromTopLeft(80, 160, 560, 560)).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(100, 210, 520, 460), Sprites.Glow).Assign(out var glow),
            Ui.Decoration("Stand", Rect.FromTopLeft(138.9f, 554.9f, 442.2f, 98.2f), Sprites.Stand),
            Ui.Decoration("Shadow", Rect.FromTopLeft(243.3f, 586, 233.5f, 32), Sprites.UnitShadow),
            Ui.Decoration("Unit", Rect.FromTopLeft(152.6f, 301.9f, 414.7f, 414.7f), Sprite.Empty).Assign(out var unit),
            Ui.LevelPill(Rect.FromTopLeft(331.7f, 615, 56.5f, 38), out level, Ui.Decoration("New", default, Sprites.LevelPillNew)),
            new SceneObject("Count", Rect.FromTopLeft(540, 242, 106, 106))
            {
                Ui.Decoration("Star", Rect.Fill(), Sprites.Burst),
                Ui.Text("Number", Ui.OnBaseline(times, 53, 65.9f), times).Assign(out count),
            }.SetAngle(8),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.5f), Colors.PrizeLight);
        // The motion is added to the object that it turns, so the glow and the car stay still.
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        return unit;
    }

    /// <summary>Creates the panel with the player's level and total earnings in the event.</summary>
    static Label Summary(out SceneObject panel, out CurrencyDisplay earnings)
    {
        var money = new TextStyle(40).OnCream;
        // The level is centred on the star, 69 + 68 / 2 = 103, so both must be moved together.
        panel = new SceneObject("Summary", Rect.FromTopLeft(83, 671, 554, 86))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Star", Rect.FromTopLeft(69, 9, 68, 68), Sprites.XpStar),
            Ui.PlayerLevel(103, 54).Assign(out var level),
            Ui.Decoration("Money", Rect.FromTopLeft(201, 15, 56, 56), Sprites.Coin).Assign(out var coin),
            Ui.Line("Earnings", 269, 57, 270, money).Assign(out var total),
        };
        // Gets the coin's image as well as the label, so that one component is in charge of the
        // currency's picture and its number.
        earnings = panel.Add(new CurrencyDisplay { TextField = total, CurrencyImage = coin, IsOnCream = true });
        return level;
    }

    /// <summary>
    /// Creates a row for one improvement, used for both earnings and discount. The columns differ
    /// only in x; what they show is decided by the controller, which also holds the term for the
    /// discount.
    /// </summary>
    static ProfileUpgrade Upgrade(float x, out SceneObject row)
    {
        row = new SceneObject("Upgrade", Rect.FromTopLeft(x, 769, 270, 98))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Row),
            Ui.Decoration("Icon", Rect.FromTopLeft(15, 11, 66, 66), Sprite.Empty).Assign(out var icon),
            Ui.Line("Level", 93, 39, 165, Quiet with { Size = 22 }, "upgrade.level").Assign(out var level),
            Ui.Line("Value", 93, 75, 165, new TextStyle(32).OnCream).Assign(out var value),
        };
        // The level's wording is a fixed term, so the result carries its TermParameters, through
        // which the number is supplied, while the value is handed over as a plain label.
        return new(icon, level.Object.Add(new TermParameters()), value);
    }
}
