/*
 * Defines three windows and builds the first and the last of them; the layout of the reward window
 * comes from ClaimCurrencyWindow. Title and Info are passed to their templates as methods, create
 * the objects and give SharedWindow.Build a controller with references to them. The window for
 * another game can be left only through a close button that is tied to a countdown.
 */
namespace Content;

/// <summary>
/// The windows that recommend other games, show the reward for installing one, or explain that the reward has to wait for the installation.
/// </summary>
public static class OtherTitleWindows
{
    public static readonly Asset<WindowDefinition> OtherTitle = new(() => new()
    {
        ID = WindowID.InjectedCrossPromo,
        Template = new Template<InjectedCrossPromoWindowController>(Title),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    public static readonly Asset<WindowDefinition> Reward = new(() => new()
    {
        ID = WindowID.ClaimCrossPromo,
        Template = new Template<ClaimCrossPromoWindowController>(ClaimCurrencyWindow.ForTitle),
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    public static readonly Asset<WindowDefinition> Message = new(() => new()
    {
        ID = WindowID.InfoMessage,
        Template = new Template<InfoMessageWindowController>(Info),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    static InjectedCrossPromoWindowController Title()
    {
        var letters = new TextStyle(70) { LowerColor = Colors.DiamondGlow };
        var ring = Ui.Decoration("Countdown", Rect.FromTopLeft(636, 168, 72, 72), Sprites.CountdownRing);
        (ring.Kind, ring.From, ring.Color) = (ImageKind.Radial, Side.Top, Colors.Coins);
        ring.Object.Add(Ui.Text("Seconds", Rect.Centre(0, 0), TextStyles.Price).Assign(out var seconds));
        // The close button and the countdown ring lie in the same place at the top right.
        // SimulatedAdCountdownCloseButton gets both, together with the seconds, so one can take
        // the place of the other.
        var close = Ui.CloseButton(Rect.FromTopLeft(636, 168, 72, 74));
        var wayOut = new SimulatedAdCountdownCloseButton { AssociatedButton = close, CountdownImage = ring, CountdownText = seconds };
        // The spinner has the same middle as the large picture, at (360, 532), and serves as the
        // loading screen.
        var waiting = Ui.Spinner(Rect.FromTopLeft(300, 474, 120, 116));
        FileImage picture = AdvertTemplates.Picture(Rect.FromTopLeft(70, 262, 580, 540), 24),
            icon = AdvertTemplates.Picture(Rect.FromTopLeft(90, 846, 112, 112), 12);
        var reward = new SceneObject("Reward", Rect.FromTopLeft(262, 860, 338, 84))
        {
            Ui.Decoration("Diamond", Rect.FromTopLeft(0, 0, 84, 84), Sprites.Diamond).Assign(out var money),
            Ui.Line("Amount", 98, 66, 240, letters).Assign(out var amount),
        };
        var get = Ui.Button("Get", Rect.FromTopLeft(120, 998, 480, 120), Buttons.Yes, new(46), "titles.get", Sprites.Download, 62);
        // Name assigns sign while the controller is created. Arguments are evaluated from left to
        // right, so the controller has to stay ahead of the list of objects that uses sign.
        var window = SharedWindow.Build(
            new InjectedCrossPromoWindowController
            {
                GameName = Name(out var sign),
                MainImage = picture,
                ThumbImage = icon,
                DownloadButton = get,
                CloseButton = wayOut,
                RewardDisplay = reward.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = money }),
                LoadingScreen = waiting.Object,
            },
            Rect.FromTopLeft(17, 183, 686, 986),
            sign, picture.Object,
            Ui.Decoration("Sky", Rect.FromTopLeft(81, 837, 130, 130), Sprites.SkyPicture).Object, icon.Object,
            Ui.Decoration("Frame", Rect.FromTopLeft(71, 827, 150, 150), Sprites.GoldFrame).Object,
            reward, waiting.Object, get.Object,
            new SceneObject("WayOut", Rect.Fill()) { wayOut, ring, close });
        // With this on, the back key could close the window before the countdown is over.
        window.CloseWindowOnBackPress = false;
        return window;
    }

    /// <summary>
    /// The controller needs the label to write the game's name, and the window needs the whole sign
    /// as a child, so both are handed out.
    /// </summary>
    static Label Name(out SceneObject sign)
    {
        sign = Ui.Sign(Rect.FromTopLeft(174, 132, 372, 104), new(48), out var name);
        return name;
    }

    static InfoMessageWindowController Info()
    {
        var text = Ui.Text("Text", Rect.FromTopLeft(155, 577, 410, 110), TextStyles.Message.OnCream with { LineSpacing = 1.1f }, "titles.waits");
        text.IsLiteral = true;
        var ok = Ui.Button("OK", Rect.FromTopLeft(224, 730, 272, 108), Buttons.Yes, new(44), "name.done");
        ok.Object.Add(new CloseWindowButton());
        // The Localize component is expected on the text because the text was created with a term;
        // the ! relies on that. The parameters for the term are added to the same object, and the
        // controller gets both to fill in the message.
        return SharedWindow.Build(
            new InfoMessageWindowController
            {
                MessageLocalize = text.Get<Localize>()!,
                MessageParamsManager = text.Object.Add(new TermParameters()),
                ShowBanner = true,
            },
            Rect.FromTopLeft(93, 423, 534, 466),
            Ui.Decoration("Icon", Rect.FromTopLeft(312, 478, 96, 96), Sprites.Info).Object, text.Object, ok.Object);
    }
}
