/*
 * Builds the profile window from top to bottom: the face, the name and the level, two amounts, two
 * upgrades, three switches and the rows of buttons. Most methods create one piece and return its
 * object, while Face, Amount and Upgrade return what the controller needs and hand out the object
 * separately. The template gives the first kind straight to SharedWindow.Build and the second kind
 * to PlayerProfileWindowController. The pieces have fixed positions, so a higher row can push into
 * the one below it.
 */
namespace Content;

/// <summary>Shows the player's name, picture and progress, and the settings of the game.</summary>
public static class ProfileWindow
{
    /// <summary>
    /// Pairs each avatar with an element ID instead of a sprite, because Face shows it through a
    /// GameModeSpriteSwitcher.
    /// </summary>
    public static readonly Asset<AvatarDefinitions> Avatars = new(() => new()
    {
        Avatars = [new(AvatarType.Male, ElementIds.Man), new(AvatarType.Female, ElementIds.Woman)],
    });

    static TextStyle Caption => TextStyles.Explanation with { Size = 22 };

    public static readonly Template<PlayerProfileWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(626, 128, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var pencil = Ui.SmallButton("Edit", Rect.FromTopLeft(185, 317, 64, 64), Buttons.Shop, Sprites.Pencil, 34);
        var name = Ui.Line("Name", 262, 266, 360, new TextStyle(42).OnCream);
        name.IsLiteral = true;
        name.Object.Add(new PlayerProfileNameDisplay());
        var bar = Ui.Bar("Bar", Rect.FromTopLeft(295, 295, 340, 44), Sprites.XpFill);
        var progress = Ui.Text("Progress", Ui.OnBaseline(TextStyles.Bar, 470, 325), TextStyles.Bar);
        var level = Ui.PlayerLevel(294, 330);
        // Face, Amount and Upgrade assign face, rate, total, earnings and discount while the
        // controller is created. The controller therefore has to stay the first argument, before
        // the list that uses them. EditName holds two buttons, so the face and the pencil both
        // lead to the name window.
        return SharedWindow.Build(
            new PlayerProfileWindowController
            {
                SendScreenViewEvent = true,
                EditName = [Face(out var face), pencil],
                ChangeNameWindow = NameWindow.Definition,
                LevelBar = bar,
                LevelProgress = progress,
                LevelNumber = level,
                EarningsPerSecondValue = Amount(out var rate, 71, "profile.rate", Sprites.Coin, followsMode: true),
                TotalEarningsValue = Amount(out var total, 371, "profile.earned", Sprites.CoinBag, followsMode: false),
                Earnings = Upgrade(out var earnings, 71, "profile.earnings"),
                Discount = Upgrade(out var discount, 371, "profile.discount"),
            },
            Rect.FromTopLeft(27, 143, 666, 1092),
            Ui.Sign(Rect.FromTopLeft(204, 92, 312, 104), TextStyles.BigButton, "profile"),
            close.Object,
            face,
            pencil.Object,
            name.Object,
            bar.Object,
            progress.Object,
            Ui.Decoration("Star", Rect.FromTopLeft(258, 282, 71.7f, 71.7f), Sprites.XpStar).Object,
            level.Object,
            rate,
            total,
            earnings,
            discount,
            Setting(0, Sprites.Music, "profile.music", (button, look) => new MusicToggleButton { Button = button, ToggleableBehaviour = look }),
            Setting(1, Sprites.Sound, "profile.sounds", (button, look) => new SoundToggleButton { Button = button, ToggleableBehaviour = look }),
            Setting(2, Sprites.Battery, "profile.power", (button, look) => new LowFPSToggleButton { Button = button, ToggleableBehaviour = look }),
            HelpAndReminders(),
            CreditsButton(),
            LanguageButton(),
            Version(),
            LeaveButton());
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.PlayerProfile,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    static Button Face(out SceneObject sceneObject)
    {
        var button = new Button();
        // The frame has a margin of -11, so it reaches 11 beyond the button on each side and
        // measures 158 in all.
        sceneObject = new SceneObject("Face", Rect.FromTopLeft(84, 226, 136, 136))
        {
            button,
            Ui.Picture("Picture", Rect.Fill(), Sprites.Man).Assign(out var image),
            Ui.Decoration("Frame", Rect.Fill(-11), Sprites.GoldFrame),
        };
        // PlayerAvatarDisplay doesn't get the image but the switcher on it. The man is only the
        // picture that the image starts with.
        var look = image.Object.Add(new GameModeSpriteSwitcher());
        sceneObject.Add(new PlayerAvatarDisplay { AvatarDefinitions = Avatars, Display = look });
        return button;
    }

    static CurrencyDisplay Amount(out SceneObject panel, float x, string term, Sprite icon, bool followsMode)
    {
        // The panels are 278 wide and start at 71 and 371, which leaves 22 between them and 71 on
        // both sides of the screen's width of 720.
        panel = new SceneObject("Amount", Rect.FromTopLeft(x, 399, 278, 98))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Text("Caption", Ui.OnBaseline(Caption, 139, 31), Caption, term),
            Ui.Decoration("Icon", Rect.FromTopLeft(47, 41, 42, 42), icon).Assign(out var image),
            Ui.Line("Number", 99, 74, 166, TextStyles.Button.OnCream with { Color = Colors.CoinsOnCream }).Assign(out var number),
        };
        // The rate passes true, so its icon can change with the currency; the total passes false
        // and keeps its bag of coins.
        return panel.Add(new CurrencyDisplay { TextField = number, CurrencyImage = image, UpdateIcon = followsMode });
    }

    static ProfileUpgrade Upgrade(out SceneObject panel, float x, string term)
    {
        panel = new SceneObject("Upgrade", Rect.FromTopLeft(x, 513, 278, 94))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Row),
            Ui.Decoration("Icon", Rect.FromTopLeft(13, 9, 64, 64), Sprite.Empty).Assign(out var icon),
            Ui.Line("Level", 87, 35, 180, Caption, term).Assign(out var level),
            Ui.Line("Value", 87, 69, 180, TextStyles.Row.OnCream).Assign(out var value),
        };
        // The level line was created with a term, and its TermParameters supply the values in that
        // term. The controller gets these instead of the label, but writes to the value's label
        // directly.
        return new(icon, level.Object.Add(new TermParameters()), value);
    }

    /// <param name="index">The row of the setting, from 0. All rows but the last have a line below them.</param>
    static SceneObject Setting(int index, Sprite icon, string term, Func<Button, AToggleableBehaviour, ASettingsToggleButton> setting)
    {
        // Has to equal the highest index that Window passes. The rows start at 629, 741 and 853,
        // and the last ends at 965, shortly above the help button at 984. A fourth row would
        // overlap it.
        const int last = 2;
        // The positions of the knob's middle. The knob is 50 wide, so it covers 3 to 53 when off
        // and 45 to 95 when on, which leaves 3 at either end of the switch with its width of 98.
        const float off = 28, on = 70;
        var button = new Button();
        var row = new SceneObject("Setting", Rect.FromTopLeft(84, 629 + 112 * index, 552, 112))
        {
            Ui.Decoration("Icon", Rect.FromTopLeft(0, 25, 58, 58), icon),
            Ui.Line("Name", 80, 65, 350, TextStyles.Row.OnCream, term),
            new SceneObject("Switch", Rect.FromTopLeft(451, 26, 98, 56))
            {
                button,
                Ui.Picture("Track", Rect.Fill(), Sprites.SwitchOff).Assign(out var track),
                Ui.Decoration("Knob", Rect.FromTopLeft(off - 25, 2, 50, 52), Sprites.SwitchKnob).Assign(out var knob),
            },
        };
        if (index < last) row.Add(Ui.Plain("Line", Rect.FromTopLeft(0, 109, 552, 3), Colors.Rule));
        // The ToggleState is added first, because the component that the setting function creates
        // needs it. That function decides what the switch controls; the look is the same for all
        // three rows.
        row.Add(setting(button, row.Add(new ToggleState
        {
            OnStateValuePresets = [new ImageSpritePreset(track, Sprites.SwitchOn), new SlidePreset(knob.Object, on)],
            OffStateValuePresets = [new ImageSpritePreset(track, Sprites.SwitchOff), new SlidePreset(knob.Object, off)],
        })));
        return row;
    }

    /// <summary>
    /// Creates the buttons for help and for reminders. The reminders button is hidden if the desktop cannot show reminders.
    /// </summary>
    static SceneObject HelpAndReminders()
    {
        // Both buttons can share this rectangle because the Row places them. Two widths of 288 and
        // the spacing of 12 fill its width of 588 exactly.
        var rect = Rect.FromTopLeft(0, 0, 288, 96);
        var help = Ui.Button("HowToPlay", rect, Buttons.Shop, new(30), "profile.help", Sprites.Info, 44);
        help.Object.Add(new OpenWindowButton
        {
            WindowDefinition = TextTutorialWindow.Definition,
            Context = new TextTutorialWindowContext(TextTutorialWindow.HowToPlay),
        });
        var reminders = Ui.Button("Reminders", rect, Buttons.Neutral, new(29.5f), "profile.reminders", Sprites.Bell, 44);
        var face = reminders.Get<ButtonFace>()!;
        // The button is created with the neutral look, which is also the look of the Off state.
        var look = reminders.Object.Add(new ToggleState
        {
            OnStateValuePresets = [new ButtonAppearancePreset(face, Buttons.Yes.Appearance)],
            OffStateValuePresets = [new ButtonAppearancePreset(face, Buttons.Neutral.Appearance)],
        });
        // RemindersButton sits on the row and not on the button that may be hidden, so it stays on
        // an active object. If the button is hidden, the centred alignment moves the help button
        // to the middle.
        return new("Row", Rect.FromTopLeft(66, 984, 588, 96))
        {
            new Row { Spacing = 12, ChildAlignment = Anchor.Centre, ChildControlWidth = false, ChildControlHeight = false, ChildForceExpandWidth = false },
            new RemindersButton { Button = reminders, ToggleableBehaviour = look },
            help,
            reminders,
        };
    }

    static SceneObject CreditsButton()
    {
        var button = Ui.Button("Credits", Rect.FromTopLeft(67, 1095, 144, 66), Buttons.Neutral.Small, new(24), "credits");
        button.Object.Add(new OpenWindowButton { WindowDefinition = CreditsWindow.Definition });
        return button.Object;
    }

    /// <summary>
    /// True from two languages on. An empty list and a list with one language both give false, and
    /// at most two entries are read.
    /// </summary>
    static bool HasLanguages => Terms.Languages.Skip(1).Any();

    /// <summary>Creates the button that opens the choice of languages. It is hidden if the game has only one language.</summary>
    static SceneObject LanguageButton()
    {
        var button = Ui.SmallButton("Language", Rect.FromTopLeft(217, 1095, 66, 66), Buttons.Neutral, Sprites.Globe, 40);
        button.Object.Add(new OpenWindowButton { WindowDefinition = LanguageWindow.Definition });
        button.Object.Active = HasLanguages;
        return button.Object;
    }

    static SceneObject Version()
    {
        var style = TextStyles.Explanation with { Size = 24 };
        // Centres the text in the gap before the leave button, which starts at 423. Without the
        // language button the gap starts at 211, so its middle is 317; with the button it starts
        // at 283, and the middle is about 354. If one of these buttons moves, the two numbers have
        // to change.
        var version = Ui.Text("Version", Ui.OnBaseline(style, HasLanguages ? 354 : 317, 1136), style);
        version.Object.Add(new GameVersionTextController { VersionDepth = 3, Prefix = "", ZeroFormatting = "" });
        return version.Object;
    }

    static SceneObject LeaveButton()
    {
        var button = Ui.Button("Leave", Rect.FromTopLeft(423, 1095, 230, 66), Buttons.No.Small, new(24), "profile.leave");
        // The button gets the window that asks for confirmation and the method that sets up its
        // question, so a click leads to the question first.
        button.Object.Add(new QuitGameButton
        {
            ConfirmationWindowDefinition = ConfirmationWindows.BeforeLeaving,
            ConfirmationWindowSetup = ConfirmationWindows.LeaveQuestion,
        });
        return button.Object;
    }
}
