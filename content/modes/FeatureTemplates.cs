namespace Content;

/// <summary>What the buttons of features share: the lock before they open, the banner when they do, and badges.</summary>
public static class FeatureTemplates
{
    /// <summary>Above the celebration of a new level, but below the windows.</summary>
    const int AboveCelebrations = 11;

    /// <summary>Of a large button on the main screen.</summary>
    const float ButtonSide = 106;

    /// <summary>The place of a feature: a lock that names its car, and from that car on the button.</summary>
    /// <param name="side">Of the button's face, which begins at x and y on the drawn screen.</param>
    /// <param name="button">One for the main screen, made at 0, 0. It shrinks into its place.</param>
    /// <param name="name">The term that the banner shows.</param>
    /// <param name="gate">Its object holds the button, and has room for badges.</param>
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
        return new(featureID, Rect.Drawn(x, y, side, side)) { locked, unlocked };
    }

    /// <summary>A large button of the main screen in another size.</summary>
    public static SceneObject Fit(float side, Button button)
    {
        var place = new SceneObject("Scaled", Rect.Centre(ButtonSide, ButtonSide)) { button };
        place.SetScale(side / ButtonSide);
        return new(button.Object.Name + "Place", Rect.Fill()) { place };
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

    /// <summary>The banner that presents a feature when it opens.</summary>
    public static SceneObject Banner()
    {
        var lights = new CanvasGroup();
        var picture = Ui.Still("Icon", default, Sprite.Empty);
        picture.PreserveAspect = true;
        var content = new SceneObject("Content", Rect.Fill(), active: false)
        {
            new SceneObject("Lights", Rect.Fill())
            {
                lights,
                new PointerArea(),
                SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }).Named(out var backdrop),
                new SceneObject("Screen", Ui.DrawnScreen(Corner.Centre))
                {
                    Ui.Rays(Rect.Drawn(-70, -5, 860, 860)).Named(out var rays),
                    Ui.Still("Glow", Rect.Drawn(120, 205, 480, 440), Sprites.Glow).Named(out var glow),
                    Ui.Confetti(Rect.Drawn(20, 160, 680, 300), Sprites.BarParticle).Named(out var bars),
                    Ui.Confetti(Rect.Drawn(20, 160, 680, 300), Sprites.StarParticle).Named(out var stars),
                },
            },
            new SceneObject("Bar")
            {
                Ui.Still("Band", Rect.Fill(), Sprites.Banner),
                Ui.Text("Title", default, Texts.RewardPopUp with { LowerColor = Colors.LetterGlow }, "unlock.done").Named(out var title),
                Ui.Text("Subtitle", default, new(30), "unlock.done").Named(out var subtitle),
            }.Named(out var bar),
            picture.Object,
            Ui.Still("Flash", default, Sprites.Glow).Named(out var flash),
            Ui.Text("Continue", Rect.Centre(0, 0, 0, -172), Texts.TapHint, "level_up.continue").Named(out var hint),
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
                Icon = picture,
                Glow = flash,
                TapToContinueText = hint,
                DefaultLayoutPreset = new()
                {
                    BgBar = new(new(Corner.Left, Corner.Right, Corner.Centre, new(0, 40), new(0, 190))),
                    Icon = new(Rect.Centre(212, 212, 0, 222)),
                    Title = new(Rect.Centre(0, 0, 0, 21)),
                    Subtitle = new(Rect.Centre(0, 0, 0, -39.5f)),
                    Glow = new(Rect.Centre(160, 160)),
                },
            },
        };
    }

    /// <summary>What a feature's button carries to be noticed.</summary>
    /// <param name="place">As large as the button's face.</param>
    /// <param name="width">Of the badge with the number, in the upper right corner.</param>
    public static AlertBadges Badges(SceneObject place, float width)
    {
        const float every = 4, crossing = 0.6f, way = 90;
        var number = Ui.Badge(-16, -13, width, Texts.Badge with { Size = width * 0.571f }, out var text).Object;
        var aboveCaption = new Rect(Corner.Top, Corner.Top, Corner.Centre, new(0, -20), new(67.9f, 39.9f));
        var news = Ui.Still("New", aboveCaption, Sprites.NewBadge).Object;
        news.Add(Ui.Text("Text", Rect.Centre(0, 0), Texts.Badge with { Size = 21 }, "new"));
        var band = Ui.Still("Band", Rect.Centre(64, 100), Sprites.LightBand);
        band.Color = Colors.White.Faded(0.55f);
        var highlight = new SceneObject("Highlight", Rect.Fill(9, 9, 9, 17))
        {
            new ClipArea(),
            band,
            Motion.Always(new Clip(every, loop: true).Move(band.Object.SetX, -way, way, 0, crossing, Eases.InOutSine)),
        };
        foreach (var part in (SceneObject[])[highlight, number, news])
        {
            part.Active = false;
            place.Add(part);
        }
        return new(news, number, text, highlight);
    }
}
