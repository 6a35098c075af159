namespace Content;

/// <summary>Where lessons are played, above all windows.</summary>
public static class TutorialLayers
{
    public static readonly Template<ATutorialController> Layer = new(() =>
    {
        CanvasGroup group = new(), darkener = new() { Alpha = 0 }, prompt = new() { Alpha = 0 };
        TutorialLayer layer = new() { Group = group };
        Button everywhere = new(), button = new();
        var drag = new UnitorTutorialDragHelper();
        var shadow = Shade("Shadow");
        var hand = HandTemplates.Helper();
        SceneObject figure = Untouchable("Figure", Rect.Fill()), speech = Untouchable("Speech", Ui.DrawnScreen(Corner.Bottom));
        var look = GameMode.Current?.GameModeSkin ?? Skins.Cars.Value;
        SceneObject hole = new("Hole");
        var spotlight = new SceneObject("Spotlight", Rect.Fill()) { shadow, hole }
            .Add(new TutorialSpotlightController { Shadow = shadow, HoleTransform = hole });
        var root = new SceneObject("Tutorial", Rect.Fill())
        {
            group,
            layer,
            new SceneObject("Darkener", Rect.Fill()) { darkener, Shade("Shade") },
            spotlight,
            new SceneObject("TapToContinue", Rect.Fill()) { new PointerArea(), everywhere, new GoOnButton() },
            new SceneObject("ButtonHelper", active: false) { new PointerArea(), button },
            new SceneObject("DragHelper", active: false) { new PointerArea(), drag },
            new SceneObject("Tutor", Rect.Fill())
            {
                new SafeAreaWithSmartBanner(),
                figure,
                speech,
                new SceneObject("Prompt", Ui.DrawnScreen(Corner.Bottom))
                {
                    prompt,
                    Ui.Text("Text", Ui.OnFoot(Texts.TapHint, 360, 690), Texts.TapHint, "level_up.continue"),
                    new SceneObject("BelowText", Rect.Drawn(360, 776, 0, 0)).Named(out var belowPrompt), // the hand comes from above
                },
            },
            hand,
            new SceneObject("Top", Ui.DrawnScreen(Corner.Top))
            {
                Ui.Button("Skip", Rect.Drawn(595, 189, 110, 54), Buttons.Neutral.Small, Texts.Caption, "tutorial.skip").Named(out var skip),
            },
        };
        return root.Add(new IntroTutorial
        {
            Layer = layer,
            DragHelper = drag,
            ButtonHelper = button,
            BackgroundDarkener = darkener,
            TutorialSpotlight = spotlight,
            BubbleController = look.TutorBubbleAnimator.Copy(speech),
            TapToContinueButton = everywhere,
            TapToContinueCanvasGroup = prompt,
            TapToContinueHandTarget = belowPrompt,
            TutorAnimator = look.TutorAnimator.Copy(figure),
            HelpHand = hand,
            SkipButton = skip,
            Intro = Introduction.Lesson,
            IntroFlag = Lessons.IntroTutorialFlag,
        });
    });

    /// <summary>The player can press what it hides.</summary>
    static SceneObject Untouchable(string name, Rect rect) => new(name, rect) { new CanvasGroup { BlocksPointer = false } };

    static Image Shade(string name)
    {
        var shade = new Image { Color = Colors.Shade with { A = TutorialSpotlightController.ShadowAlpha }, CatchesPointer = false };
        return new SceneObject(name, Rect.Fill()).Add(shade);
    }
}
