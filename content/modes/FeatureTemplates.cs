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
        return new(featureID, Rect.FromTopLeft(x, y, side, side)) { locked, unlocked };
    }

    /// <summary>A large button of the main screen in another size.</summary>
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

    /// <summary>The banner that presents a feature when it opens.</summary>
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

    /// <summary>What a feature's button carries to be noticed.</summary>
    /// <param name="sceneObject">As large as the button's face.</param>
    /// <param name="width">Of the badge with the number, in the upper right corner.</param>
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
            Motion.Loop(new Clip(every, loop: true).Move(band.Object.SetX, -way, way, 0, crossing, Eases.InOutSine)),
        };
        foreach (var part in (SceneObject[])[highlight, number, news])
        {
            part.Active = false;
            sceneObject.Add(part);
        }
        return new(news, number, text, highlight);
    }
}
