/*
 * Builds the row that sells one upgrade, and the robot shown below the list. Row creates the
 * buttons and labels for all phases of an upgrade at once, partly in the same place, and four
 * preset objects decide which are seen: the phase, whether the upgrade is affordable, whether it
 * is owned and whether it takes time. ShopUpgradeEntryDisplay receives these four and the parts it
 * fills in. The private methods build single parts and hand inner references back through out
 * parameters.
 */
namespace Content;

public static class UpgradeTemplates
{
    /// <summary>
    /// Now and Next differ only in colour. Next is also the style of the remaining time in Wait,
    /// which takes the place of the values.
    /// </summary>
    static TextStyle Now => TextStyles.Amount.OnCream with { Color = Colors.QuietText };
    static TextStyle Next => TextStyles.Amount.OnCream with { Color = Colors.CoinsOnCream };

    public static readonly Template<ShopUpgradeEntryDisplay> Row = new(() =>
    {
        // The same timer goes into the row, to Wait and to ShopUpgradeEntryDisplay. With a second
        // instance, the time on display would not follow the timer that the entry holds.
        var timer = new LiveOpsAwareTimerController();
        // Both purchase buttons are built for each row, because only the toggle takesTime decides
        // later which one is active.
        var immediate = BuyWithVideo(out var price, out var badge);
        var timed = Buy(out var timedPrice, out var duration);
        var skip = Ui.Button("Skip", ShopTemplates.BuyButtonRect, Buttons.Video, TextStyles.Button, out var skipped, Sprites.Video, 44);
        var claim = Ui.Button("Claim", ShopTemplates.BuyButtonRect, Buttons.Yes, TextStyles.Button, "upgrade.done");
        // The check mark is centred on the column of the buttons: 477 + 62 / 2 = 508, and the
        // buttons have their middle at 411 + 194 / 2 = 508.
        var check = Ui.Decoration("Check", Rect.FromTopLeft(477, 27, 62, 62), Sprites.Check).Object;
        var row = new SceneObject("Upgrade", Rect.At(Anchor.Top, 0, 0, 614, 125))
        {
            timer,
            Ui.Picture("Ground", Rect.Fill(), Sprites.Row),
            Picture(out var icon).Assign(out var details),
            Ui.LevelPill(Rect.FromTopLeft(57, 80, 46, 38), out var level).Assign(out var pill),
            Ui.Line("Name", 167, 51, 236, new TextStyle(29).OnCream, "").Assign(out var name),
            new SceneObject("Values", Rect.FromTopLeft(167, 60, 240, 38))
            {
                Line(),
                Ui.Text("Now", default, Now).Assign(out var now),
                new SceneObject("Next", default)
                {
                    Line(),
                    Ui.Icon(Sprites.Arrow, 30).Assign(out var arrow),
                    Ui.Text("Value", default, Next).Assign(out var next),
                }.Assign(out var coming),
            }.Assign(out var values),
            Wait(timer).Assign(out var wait),
            new SceneObject("Buy", Rect.Fill()) { immediate, timed }.Assign(out var buy),
            skip,
            claim,
            check,
        };
        // Lists the objects that belong to each phase. Upgrading leaves out the values because the
        // waiting display lies almost exactly over them, at 164 instead of 167 from the left.
        // "coming" is a child of "values", so it can only be seen in a phase that lists both;
        // MaxedOut lists "values" alone and so shows no next level. An object that is in none of
        // the lists, such as the picture, is not controlled here.
        var states = new MultiStateSceneObjectBehaviour
        {
            StatePresets = new Dictionary<string, IReadOnlyList<SceneObject>>
            {
                [nameof(ShopUpgradeEntryDisplay.UpgradeState.Upgradable)] = [values, coming, buy],
                [nameof(ShopUpgradeEntryDisplay.UpgradeState.Upgrading)] = [wait, skip.Object],
                [nameof(ShopUpgradeEntryDisplay.UpgradeState.Claimable)] = [values, coming, claim.Object],
                [nameof(ShopUpgradeEntryDisplay.UpgradeState.MaxedOut)] = [values, check],
            },
        };
        ButtonFace immediateFace = immediate.Get<ButtonFace>()!, timedFace = timed.Get<ButtonFace>()!;
        // Changes the faces of both purchase buttons, whichever is active, so the look is still
        // right after takesTime switches between them. It only sets how the buttons look, not
        // whether they are active.
        var affordable = new ToggleState
        {
            OnStateValuePresets = [new SeemsLockedPreset(immediateFace, false), new SeemsLockedPreset(timedFace, false)],
            OffStateValuePresets = [new SeemsLockedPreset(immediateFace, true), new SeemsLockedPreset(timedFace, true)],
        };
        // For an upgrade that is not owned, the level, the current value and the arrow are hidden,
        // and the next value stands alone. takesTime activates exactly one of the two purchase
        // buttons. It acts on the children of "buy", while the phases act on "buy" itself, so the
        // two do not overwrite each other.
        ToggleState owned = Shown(pill, now.Object, arrow.Object), takesTime = new()
        {
            OnStateValuePresets = [new SceneObjectActivePreset(immediate.Object, false), new SceneObjectActivePreset(timed.Object, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(immediate.Object, true), new SceneObjectActivePreset(timed.Object, false)],
        };
        foreach (Component part in (Component[])[states, affordable, owned, takesTime]) row.Add(part);
        // Both price displays are passed on, so that the price can be filled in for either
        // purchase button. The video components are added to their buttons right here, because Add
        // returns the component that the property needs.
        return row.Add(new ShopUpgradeEntryDisplay
        {
            PurchaseButtonAd = immediate.Object.Add(new VideoButtonWithErrorMessage { Button = immediate, DimsWithMessage = false }),
            PurchaseButtonTimed = timed,
            SkipTimeAdButton = skip.Object.Add(new VideoButtonWithErrorMessage { Button = skip }),
            ClaimButtonTimed = claim,
            DetailsButton = details,
            PriceDisplays = [price, timedPrice],
            SkipButtonTimeSpanDisplay = skip.Object.Add(new TimeSpanDisplay { Text = skipped, Prefix = "-" }),
            UpgradeDurationTimeSpanDisplay = duration,
            NumberAlertHint = badge,
            Timer = timer,
            Image = icon,
            NameLoc = name.Get<Localize>()!,
            LevelNumber = level,
            CurrentLevelValue = now,
            NextLevelValue = next,
            TimersEnabledToggle = takesTime,
            AffordableToggle = affordable,
            OwnedToggle = owned,
            StateBehaviour = states,
        });
    });

    /// <summary>
    /// Returns the picture of a robot below the list of upgrades. Its speech bubble tells the player how long bought upgrades stay
    /// effective.
    /// </summary>
    public static SceneObject Promise() => new("Promise", Rect.Fill())
    {
        new SceneObject("Robot", Rect.FromTopLeft(0, 952, 720, 259)) { new ClipArea(), new Robot(RobotPose.ThumbsUp, 30, 40, 0.47f).Object },
        Robot.Speech(Rect.FromTopLeft(261, 1013, 390, 106), tail: 15, letters: 28, "upgrade.for_ever"),
    };

    /// <summary>Returns a layout that arranges children side by side, from the left.</summary>
    static Row Line() =>
        new() { Spacing = 8, ChildAlignment = Anchor.Left, ChildForceExpandWidth = false, ChildForceExpandHeight = false };

    /// <summary>
    /// Returns a toggle that activates all the given objects when on and deactivates all of them
    /// when off. Both lists come from the same parts, so they cannot drift apart.
    /// </summary>
    static ToggleState Shown(params IReadOnlyList<SceneObject> parts) => new()
    {
        OnStateValuePresets = [.. parts.Select(part => new SceneObjectActivePreset(part, true))],
        OffStateValuePresets = [.. parts.Select(part => new SceneObjectActivePreset(part, false))],
    };

    /// <summary>Returns the picture of an upgrade. It is a button for the window with the details of the upgrade.</summary>
    static Button Picture(out Image icon)
    {
        // The button is created first because the object and its ButtonFace both need it. The
        // object needs no variable of its own, since callers only use the button and the icon.
        var button = new Button();
        _ = new SceneObject("Picture", Rect.FromTopLeft(10, 9, 140, 92))
        {
            button,
            Ui.Picture("Sand", Rect.Fill(), Sprites.SandPicture).Assign(out var sand),
            Ui.Decoration("Icon", Rect.FromTopLeft(31, 1, 78, 78), Sprite.Empty).Assign(out icon),
            new ButtonFace { Button = button, Appearance = new(Sprites.SandPicture), Face = sand, Contents = icon.Object },
        };
        return button;
    }

    /// <summary>Returns the display of the time until an upgrade is completed. It is shown instead of the values of the upgrade.</summary>
    static SceneObject Wait(ITimerController timer)
    {
        // Kept in a variable because it is used twice, as a child in the line and as the text that
        // TimerDisplay writes to.
        var left = Ui.Text("Left", default, Next);
        return new SceneObject("Wait", Rect.FromTopLeft(164, 60, 240, 38))
        {
            Line(),
            Ui.Icon(Sprites.Clock, 35),
            left,
            new TimerDisplay { TimeText = left, TimerController = timer },
        };
    }

    /// <summary>
    /// Returns the button that sells the next level of an upgrade for coins, after the player has watched a video. A badge shows how many
    /// levels the player can afford.
    /// </summary>
    static Button BuyWithVideo(out CurrencyDisplay price, out NumberAlertHintDisplay alert)
    {
        var button = PriceButton("BuyWithVideo", Buttons.Video, 34, 31, out price);
        button.Object.Add(Ui.Decoration("ForVideo", Rect.FromTopLeft(-6, -11, 42, 42), Sprites.Video));
        // The badge does not block the pointer, so a tap on the corner that it covers can still
        // reach the button.
        var group = new CanvasGroup { BlocksPointer = false };
        var badge = Ui.Badge(-10, -8, 46, TextStyles.Badge with { Size = 26.4f }, out var number).Object;
        badge.Add(group);
        badge.Add(new NumberAlertHintDisplay { NumberText = number, CanvasGroup = group }.Assign(out alert));
        button.Object.Add(badge);
        return button;
    }

    /// <summary>
    /// Returns the button that buys the next level of an upgrade without a video. It shows how long the upgrade will take.
    /// </summary>
    static Button Buy(out CurrencyDisplay price, out TimeSpanDisplay duration)
    {
        var button = PriceButton("Buy", Buttons.Yes, 36, 32, out price);
        var time = Ui.Text("Time", default, new TextStyle(20) { Effect = TextEffect.Plain });
        // The pill is centred on the button, 35.4 + 123.2 / 2 = 97 = 194 / 2, and lies across its
        // upper edge, from 16.6 above it to 20.6 below it.
        var pill = Ui.Decoration("Duration", Rect.FromTopLeft(35.4f, -16.6f, 123.2f, 37.2f), Sprites.MessagePill).Object;
        pill.Add(new SceneObject("Line", Rect.Fill(6, 0, 6, 0)) { Ui.CentredRow(6), Ui.Icon(Sprites.Clock, 28), time });
        pill.Add(new TimeSpanDisplay { Text = time, DisplayFormat = TimeSpanDisplayFormat.HighestTwo }.Assign(out duration));
        button.Object.Add(pill);
        return button;
    }

    /// <summary>
    /// Returns a button with a coin and a price, the common base of both purchase buttons. The
    /// caller gets the CurrencyDisplay to fill in the price later; until then the text has no
    /// content from here.
    /// </summary>
    static Button PriceButton(string name, ButtonKind kind, float iconSize, float letters, out CurrencyDisplay price)
    {
        var contents = new SceneObject("Contents", Rect.Fill(12, 0, 12, 8.2f))
        {
            Ui.CentredRow(8),
            Ui.Icon(Sprites.Coin, iconSize).Assign(out var icon),
            Ui.Text("Price", default, new(letters)).Assign(out var text),
        };
        var button = Ui.Button(name, ShopTemplates.BuyButtonRect, kind, contents, text);
        // The display can only be attached now, because it belongs on the button's object, which
        // does not exist while the contents are being built.
        button.Object.Add(new CurrencyDisplay { TextField = text, CurrencyImage = icon }.Assign(out price));
        return button;
    }
}
