namespace Content;

/// <summary>What the player made of an event.</summary>
public static class EventOverWindow
{
    static TextStyle Quiet => new TextStyle(28) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };

    public static readonly Template<EventOverWindowController> Window = new(() =>
    {
        var claim = Ui.Button("Claim", Rect.Drawn(184, 924, 352, 120), Buttons.Yes, Texts.RewardPopUp, out var reward, Sprites.Diamond, 70);
        var wholeGame = Ui.SquareButton("WholeGame", Rect.Drawn(554, 937, 92, 92), Buttons.Shop, Sprites.Download, 56);
        return SharedWindow.Build(
            new EventOverWindowController
            {
                CrossPromoButton = wholeGame,
                ClaimRewardsButton = claim,
                EventTitle = Ui.Still("Event", Rect.Drawn(82, 232, 120, 120), Sprite.Empty).Named(out var emblem),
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
            Rect.Drawn(37, 169, 646, 938),
            Ui.Sign(Rect.Drawn(134, 118, 452, 104), Texts.BigButton, "event_over.title"),
            best,
            emblem.Object,
            summary,
            track,
            discount,
            Ui.Text("Caption", Ui.OnFoot(Quiet, 360, 908), Quiet, "event_over.reward").Object,
            claim.Object,
            wholeGame.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.EventOver,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    static Image Best(out SceneObject stage, out Label level, out Label count)
    {
        var times = Texts.Reward;
        stage = new SceneObject("Best", Rect.Fill())
        {
            Ui.Rays(Rect.Drawn(80, 160, 560, 560)).Named(out var rays),
            Ui.Still("Glow", Rect.Drawn(100, 210, 520, 460), Sprites.Glow).Named(out var glow),
            Ui.Still("Stand", Rect.Drawn(138.9f, 554.9f, 442.2f, 98.2f), Sprites.Stand),
            Ui.Still("Shadow", Rect.Drawn(243.3f, 586, 233.5f, 32), Sprites.UnitShadow),
            Ui.Still("Unit", Rect.Drawn(152.6f, 301.9f, 414.7f, 414.7f), Sprite.Empty).Named(out var unit),
            Ui.LevelPill(Rect.Drawn(331.7f, 615, 56.5f, 38), out level, Ui.Still("New", default, Sprites.LevelPillNew)),
            new SceneObject("Count", Rect.Drawn(540, 242, 106, 106))
            {
                Ui.Still("Star", Rect.Fill(), Sprites.Burst),
                Ui.Text("Number", Ui.OnFoot(times, 53, 65.9f), times).Named(out count),
            }.Turned(8),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.5f), Colors.PrizeLight);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        return unit;
    }

    /// <summary>The player's level and all his money.</summary>
    static Label Summary(out SceneObject panel, out CurrencyDisplay earnings)
    {
        var money = new TextStyle(40).OnCream;
        panel = new SceneObject("Summary", Rect.Drawn(83, 671, 554, 86))
        {
            Ui.Still("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Still("Star", Rect.Drawn(69, 9, 68, 68), Sprites.XpStar),
            Ui.PlayerLevel(103, 54).Named(out var level),
            Ui.Still("Money", Rect.Drawn(201, 15, 56, 56), Sprites.Coin).Named(out var coin),
            Ui.Line("Earnings", 269, 57, 270, money).Named(out var total),
        };
        earnings = panel.Add(new CurrencyDisplay { TextField = total, CurrencyImage = coin, IsOnCream = true });
        return level;
    }

    static ProfileUpgrade Upgrade(float x, out SceneObject row)
    {
        row = new SceneObject("Upgrade", Rect.Drawn(x, 769, 270, 98))
        {
            Ui.Still("Ground", Rect.Fill(), Sprites.Row),
            Ui.Still("Icon", Rect.Drawn(15, 11, 66, 66), Sprite.Empty).Named(out var icon),
            Ui.Line("Level", 93, 39, 165, Quiet with { Size = 22 }, "upgrade.level").Named(out var level),
            Ui.Line("Value", 93, 75, 165, new TextStyle(32).OnCream).Named(out var value),
        };
        return new(icon, level.Object.Add(new TermParameters()), value);
    }
}
