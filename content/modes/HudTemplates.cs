namespace Content;

/// <summary>The controls around the board. Each group of them keeps its distance from one edge or corner of the screen.</summary>
public static class HudTemplates
{
    public static readonly Template<MainCurrencyDisplay> Money = new(static () => BuildMoney(room: 316));

    /// <summary>
    /// A narrower display of the player's money, for events in which something else is to the right of it, such as a football goal.
    /// </summary>
    public static readonly Template<MainCurrencyDisplay> NarrowMoney = new(static () => BuildMoney(room: 240));

    /// <param name="room">The width for the amount and its icon. Longer amounts are scaled down to it.</param>
    static MainCurrencyDisplay BuildMoney(float room)
    {
        var amount = Ui.Text("Amount", Rect.Centre(0, 0), TextStyles.Coins);
        var icon = Ui.Icon(Sprites.Coin, 64);
        var counter = new CurrencyControllerRotating { CurrencyID = GameModeCurrencyID.Primary, TextField = amount, CurrencyImage = icon };
        var earnings = Ui.Text("EarningsPerSec", default, TextStyles.Rate);
        var bonus = Ui.Text("Upgrade", default, new(22) { Color = Colors.Reached });
        var color = new GameModeCurrencyColorSwitcher { GameModeCurrencyID = GameModeCurrencyID.Primary, UseBackgroundColor = true };
        earnings.Object.Add(color);
        var coins = Ui.Coins("Coins", Rect.FromTopLeft(240, 100, 240, 20));
        (coins.Rate, coins.Speed) = (14, (200, 340));
        coins.Object.Add(new EarningsMultiplierParticlesActivator { ParticleSystem = coins });
        return new SceneObject("Money", Ui.ReferenceScreen(Anchor.Top))
        {
            coins,
            new SceneObject("Amount", Rect.FromTopLeft(360 - room / 2, 78, room, 64)) { Ui.CentredRow(gap: 8), counter, icon, amount },
            new SceneObject("Rate", Ui.OnBaseline(TextStyles.Rate, 360, 166, width: room)) { Ui.CentredRow(gap: 12), earnings, bonus },
            new ShopUpgradeCurrentValueDisplay { Text = bonus },
            new EarningsPerSecDisplay { EarningsDisplayText = earnings },
        }.Add(new MainCurrencyDisplay { CurrencyDisplay = counter });
    }

    public static readonly Template Experience = new(() =>
    {
        var levelUpPopUp = LevelUpTemplates.Celebration();
        return new SceneObject("Profile", Rect.Fill()) { ExperienceBar(levelUpPopUp), levelUpPopUp };
    });

    static SceneObject ExperienceBar(LevelUpPopUp levelUpPopUp)
    {
        var sceneObject = new SceneObject("Experience", Rect.FromTopLeft(10, 8, 255, 72))
        {
            Ui.Bar("Bar", Rect.FromTopLeft(37, 13, 218, 44), Sprites.XpFill).Assign(out var bar),
            Ui.Text("Progress", Ui.OnBaseline(TextStyles.Bar, 156, 43), TextStyles.Bar).Assign(out var progress),
            Ui.Picture("Star", Rect.FromTopLeft(0, 0, 71.7f, 71.7f), Sprites.XpStar).Assign(out var star),
            Ui.PlayerLevel(36, 48).Assign(out var level),
        };
        star.Object.Add(new Button());
        star.Object.Add(new OpenWindowButton { WindowDefinition = LevelWindow.Definition });
        var display = new PlayerProgressDisplay { ProgressBarView = bar, LevelText = level, XPText = progress, LevelUpPopUp = levelUpPopUp };
        sceneObject.Add(display);
        sceneObject.Add(new XPChunksManager
        {
            PlayerProgressDisplay = display,
            TweenTargetPos = star.Object,
            XPChunkTemplate = LevelUpTemplates.Star,
        });
        return sceneObject;
    }

    public static readonly Template<NextUnitLevelProgressBar> NextUnit = new(() =>
    {
        var view = Ui.Bar("Bar", Rect.Fill(), Sprites.DoneFill);
        var bar = new DeltaProgressBarController { ProgressBarView = view };
        var group = new CanvasGroup { Interactable = false, BlocksPointer = false };
        var percentage = Ui.Text("Percentage", Rect.Centre(0, 0, -16), TextStyles.Bar);
        return new SceneObject("NextUnit", Rect.At(Anchor.Top, -15, -21, 140, 44))
        {
            group,
            Ui.Picture("Glow", Rect.Fill(-30), Sprites.Glow).Assign(out var glow),
            view,
            bar,
            percentage,
            new ProgressBarPercentageDisplay { ProgressBarController = bar, ValueText = percentage },
            new SceneObject("Unit", Rect.At(Anchor.Right, 32, 2, 64, 64))
            {
                new Image().Assign(out var unit),
                Ui.Pill(Rect.At(Anchor.Bottom, 0, 0, 40, 28)),
                Ui.Text("Level", Rect.At(Anchor.Bottom, 0, 14, 0, 0), TextStyles.NextUnitLevel).Assign(out var level),
                new OffsetUnitDisplay { UnitImage = unit, LevelNumber = level, LevelPrefix = "" },
            },
        }.Add(new NextUnitLevelProgressBar
        {
            ProgressBar = bar,
            CanvasGroup = group,
            PercentageText = percentage.Object,
            ReadyGlow = glow.Object,
        });
    });

    /// <summary>
    /// The buttons at the bottom of the main screen. While the player drags a unit, a trash bin is shown instead of them.
    /// </summary>
    public static readonly Template MainButtons = new(() =>
    {
        CanvasGroup buttons = new(), notices = new(), bin = new() { Alpha = 0 };
        return new SceneObject("MainButtons", Ui.ReferenceScreen(Anchor.Bottom))
        {
            Billboard(),
            new SceneObject("Buttons", Rect.Fill())
            {
                buttons,
                Merge(),
                FreeCarTemplates.Entry(),
                TurboTemplates.Entry(),
                AutoMergeTemplates.Entry(),
                ShopTemplates.Entry(),
                QuestTemplates.Entry(),
                BuyTemplates.Control(),
                TitleTemplates.Entry(),
                FlyoutTemplates.Entry(),
            },
            new SceneObject("Notices", Rect.Fill()) { notices, QuestTemplates.Done() },
            new SceneObject("Held", Rect.Fill()) { bin, HandTemplates.Bin() },
            new SwitchDuringDrag { ShowWhenNotDragging = [buttons], ShowWhenDragging = [bin], DisableWhenDragging = [notices] },
        };
    });

    /// <summary>
    /// Returns the billboard that recommends other games. It is hidden while the player drags a unit, because a unit that is dropped there
    /// is meant for the road.
    /// </summary>
    static SceneObject Billboard()
    {
        var group = new CanvasGroup();
        var view = TitleTemplates.Billboard(961);
        return new("Billboard", Rect.Fill())
        {
            group, new SwitchDuringDrag { ShowWhenNotDragging = [group], ShowWhenDragging = [] }, view, new CrossPromoVidController { View = view },
        };
    }

    /// <summary>The buttons in the upper corners of the main game's screen.</summary>
    public static readonly Template SideButtons = new(() => new SceneObject("SideButtons", Rect.Fill())
    {
        new SceneObject("Left", Ui.ReferenceScreen(Anchor.TopLeft)) { TimePotionTemplates.Entry(114), EventTemplates.Entry() },
        new SceneObject("Right", Ui.ReferenceScreen(Anchor.TopRight))
        {
            Settings(), WheelTemplates.Entry(), OfferTemplates.Entry(), AdvertTemplates.Countdown(),
        },
    });

    /// <summary>
    /// The buttons in the upper corners of the screen during most events. The button for time potions is on the right, because the scenery
    /// of some events has something on the left, such as a miner.
    /// </summary>
    public static readonly Template EventSideButtons = new(() => new SceneObject("SideButtons", Rect.Fill())
    {
        new SceneObject("Left", Ui.ReferenceScreen(Anchor.TopLeft)) { EventTemplates.WayBack() },
        new SceneObject("Right", Ui.ReferenceScreen(Anchor.TopRight))
        {
            Settings(), WheelTemplates.Entry(), TimePotionTemplates.Entry(532), AdvertTemplates.Countdown(),
        },
    });

    /// <summary>
    /// The buttons in the upper corners of the screen during an event that has something else on the right, such as a football goal. So the
    /// button for time potions is on the left.
    /// </summary>
    public static readonly Template EventSideButtonsOnLeft = new(() => new SceneObject("SideButtons", Rect.Fill())
    {
        new SceneObject("Left", Ui.ReferenceScreen(Anchor.TopLeft)) { EventTemplates.WayBack(), TimePotionTemplates.Entry(114) },
        new SceneObject("Right", Ui.ReferenceScreen(Anchor.TopRight)) { Settings(), WheelTemplates.Entry() },
    });

    static Button Settings()
    {
        var button = Ui.SmallButton("Settings", Rect.FromTopLeft(655.1f, 16.1f, 55.8f, 54.8f), Buttons.Neutral, Sprites.Gear, 32);
        button.Object.Add(new OpenWindowButton { WindowDefinition = ProfileWindow.Definition });
        return button;
    }

    static Button Merge()
    {
        var button = Ui.SquareButton("Merge", Rect.FromTopLeft(178, 1080, 72, 72), Buttons.Neutral, Sprites.Merge, 46.9f);
        button.Object.Add(Ui.Badge(out var number).Assign(out var badge));
        button.Object.Add(new MergeButtonController
        {
            Button = button,
            Face = button.Get<ButtonFace>()!,
            NumHintObject = badge.Object,
            NumHintTxt = number,
        });
        return button;
    }
}
