namespace Content;

/// <summary>
/// The parts that the buttons of features share: the lock before a feature is unlocked, the banner that presents it, and badges.
/// </summary>
public static class FeatureTemplates
{
    /// <summary>
    /// The sorting order of the banner for a new feature. It is drawn above the pop-up for a new player level, but below the windows.
    /// </summary>
    const int AboveCelebrations = 11;

    /// <summary>The width and height of a large button on the main screen.</summary>
    const float ButtonSide = 106;

    /// <summary>
    /// Returns the button of a feature. At first, a lock with the number of a car is shown instead. The button appears when the player
    /// discovers this car.
    /// </summary>
    /// <param name="side">The width and height of the button in the 720 × 1280 layout; <paramref name="x"/> and <paramref name="y"/> are
    /// its left and upper edge.</param>
    /// <param name="button">A large button for the main screen, created at position 0, 0. It is scaled to the size in
    /// <paramref name="side"/>.</param>
    /// <param name="name">The key of the feature's translated name, for the banner that presents the feature.</param>
    /// <param name="gate">The component that hides the button until the feature is unlocked. Badges for the button can be added to the
    /// object of this component.</param>
    public static SceneObject Gated(
        string featureID, UnlockType mode, float x, float y, float side, Button button, string name, Sprite icon, out HideUntilUnitDiscovered gate)
    {
        SceneObject locked = Fit(side, Lock(featureID)), unlocked = Fit(side, button);
        gate = new()
        {
            FeatureID = featureID,
            UnlockMode = mode,
            Placeholder = locked,
            FeatureUnlockPreset = new()
            {
                FeatureName = name,
                FeatureIconFallback = icon,
                FlyInTarget = unlocked,
                HideTargetUntilAnimFinished = true,
            },
        };
        unlocked.Add(gate);
        return new(featureID, Rect.FromTopLeft(x, y, side, side)) { locked, unlocked };
    }

    /// <summary>Returns a large button of the main screen, scaled to another size.</summary>
    public static SceneObject Fit(float side, Button button)
    {
        var sceneObject = new SceneObject("Scaled", Rect.Centre(ButtonSide, ButtonSide)) { button };
        sceneObject.SetScale(side / ButtonSide);
        return new(button.Object.Name + "Place", Rect.Fill()) { sceneObject };
    }

    static Button Lock(string featureID)
    {
        var button = Ui.MainButton("Locked", 0, 0, Buttons.Neutral, Sprites.Lock, 53.8f, out var caption, "unlock.level");
        button.Get<ButtonFace>()!.SeemsLocked = true;
        button.Clicked += () => HintMessagesManager.SpawnMessage("event.closed", HintMessagesManager.ColorNegative, button.Object);
        var level = caption.Object.Add(new TermParameters());
        caption.Object.Add(new UnlockHintDisplay { FeatureID = featureID, LocalizeParams = level });
        return button;
    }

    /// <summary>Returns the banner that presents a newly unlocked feature or an event.</summary>
    public static SceneObject Banner()
    {
        var lights = new CanvasGroup();
        var image = Ui.Decoration("Icon", default, Sprite.Empty);
        image.PreserveAspect = true;
        var content = new SceneObject("Content", Rect.Fill(), active: false)
        {
            new SceneObject("Lights", Rect.Fill())
            {
                lights,
                new PointerArea(),
                SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }).Assign(out var backdrop),
                new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Centre))
                {
                    Ui.Rays(Rect.FromTopLeft(-70, -5, 860, 860)).Assign(out var rays),
                    Ui.Decoration("Glow", Rect.FromTopLeft(120, 205, 480, 440), Sprites.Glow).Assign(out var glow),
                    Ui.Confetti(Rect.FromTopLeft(20, 160, 680, 300), Sprites.BarParticle).Assign(out var bars),
                    Ui.Confetti(Rect.FromTopLeft(20, 160, 680, 300), Sprites.StarParticle).Assign(out var stars),
                },
            },
            new SceneObject("Bar")
            {
                Ui.Decoration("Band", Rect.Fill(), Sprites.Banner),
                Ui.Text("Title", default, TextStyles.RewardPopUp with { LowerColor = Colors.LetterGlow }, "unlock.done").Assign(out var title),
                Ui.Text("Subtitle", default, new(30), "unlock.done").Assign(out var subtitle),
            }.Assign(out var bar),
            image.Object,
            Ui.Decoration("Flash", default, Sprites.Glow).Assign(out var flash),
            Ui.Text("Continue", Rect.Centre(0, 0, 0, -172), TextStyles.TapHint, "level_up.continue").Assign(out var hint),
        };
        (rays.Color, glow.Color) = (Colors.PrizeLight.Faded(0.6f), Colors.PrizeLight);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        return new SceneObject("FeatureUnlock", Rect.Fill())
        {
            new Canvas { SortingOrder = AboveCelebrations },
            new UiRaycaster(),
            content,
            new FeatureUnlockAnim
            {
                Content = content,
                BgCanvasGroup = lights,
                Background = backdrop,
                Confetti = [bars, stars],
                BgBar = bar,
                Title = title.Object.Get<Localize>()!,
                Subtitle = subtitle.Object.Get<Localize>()!,
                SubtitleTermUnlocked = "unlock.done",
                Icon = image,
                Glow = flash,
                TapToContinueText = hint,
                DefaultLayoutPreset = new()
                {
                    BgBar = new(new(Anchor.Left, Anchor.Right, Anchor.Centre, new(0, 40), new(0, 190))),
                    Icon = new(Rect.Centre(212, 212, 0, 222)),
                    Title = new(Rect.Centre(0, 0, 0, 21)),
                    Subtitle = new(Rect.Centre(0, 0, 0, -39.5f)),
                    Glow = new(Rect.Centre(160, 160)),
                },
            },
        };
    }

    /// <summary>Adds the badges that draw the player's attention to the button of a feature.</summary>
    /// <param name="sceneObject">The object to which the badges are added: a button, or an object of the same size as the button.</param>
    /// <param name="width">The width of the badge with a number, which is in the upper right corner.</param>
    public static AlertBadges Badges(SceneObject sceneObject, float width)
    {
        const float every = 4, crossing = 0.6f, way = 90;
        var number = Ui.Badge(-16, -13, width, TextStyles.Badge with { Size = width * 0.571f }, out var text).Object;
        var aboveCaption = new Rect(Anchor.Top, Anchor.Top, Anchor.Centre, new(0, -20), new(67.9f, 39.9f));
        var news = Ui.Decoration("New", aboveCaption, Sprites.NewBadge).Object;
        news.Add(Ui.Text("Text", Rect.Centre(0, 0), TextStyles.Badge with { Size = 21 }, "new"));
        var band = Ui.Decoration("Band", Rect.Centre(64, 100), Sprites.LightBand);
        band.Color = Colors.White.Faded(0.55f);
        var highlight = new SceneObject("Highlight", Rect.Fill(9, 9, 9, 17))
        {
            new ClipArea(),
            band,
            Motion.Play(new Clip(every, loop: true).Move(band.Object.SetX, -way, way, 0, crossing, Eases.InOutSine)),
        };
        foreach (var part in (SceneObject[])[highlight, number, news])
        {
            part.Active = false;
            sceneObject.Add(part);
        }
        return new(news, number, text, highlight);
    }
}
