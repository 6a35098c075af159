/*
 * Puts together the objects of a tutorial: darkening, spotlight, areas that take taps and drags,
 * the tutor with his bubble, the helping hand and the skip button. The parts are created first and
 * placed in one tree under "Tutorial". An IntroTutorial is then added to the root and receives
 * references to them, so it can show and move them while the steps of Introduction.Lesson run.
 */
namespace Content;

/// <summary>Builds the layer on which tutorials are played. This layer is in front of all windows.</summary>
public static class TutorialLayers
{
    public static readonly Template<ATutorialController> Layer = new(() =>
    {
        // The darkener and the prompt "Click to continue" start fully transparent. Their groups
        // are handed to the controller at the end, which needs them to fade these parts in.
        CanvasGroup group = new(), darkener = new() { Alpha = 0 }, prompt = new() { Alpha = 0 };
        TutorialLayer layer = new() { Group = group };
        Button everywhere = new(), button = new();
        var drag = new UnitorTutorialDragHelper();
        var shadow = Shade("Shadow");
        var hand = HandTemplates.Helper();
        // Tutor and speech are copied into these two holders below. The holders let the pointer
        // through, so the picture and the bubble do not keep the player from clicking what they
        // cover.
        SceneObject figure = ClickThrough("Figure", Rect.Fill()), speech = ClickThrough("Speech", Ui.ReferenceScreen(Anchor.Bottom));
        // Without a current game mode the skin of the cars is used, so the tutor and his bubble
        // can be created in that case too.
        var skin = GameMode.Current?.GameModeSkin ?? Skins.Cars.Value;
        SceneObject hole = new("Hole");
        // The controller gets both the shadow and the hole, which have to lie in the same
        // full-size object for their positions to be comparable.
        var spotlight = new SceneObject("Spotlight", Rect.Fill()) { shadow, hole }
            .Add(new TutorialSpotlightController { Shadow = shadow, HoleTransform = hole });
        var root = new SceneObject("Tutorial", Rect.Fill())
        {
            group,
            layer,
            new SceneObject("Darkener", Rect.Fill()) { darkener, Shade("Shade") },
            spotlight,
            new SceneObject("TapToContinue", Rect.Fill()) { new PointerArea(), everywhere, new DefaultButton() },
            new SceneObject("ButtonHelper", active: false) { new PointerArea(), button },
            new SceneObject("DragHelper", active: false) { new PointerArea(), drag },
            new SceneObject("Tutor", Rect.Fill())
            {
                new SafeAreaWithSmartBanner(),
                figure,
                speech,
                new SceneObject("Prompt", Ui.ReferenceScreen(Anchor.Bottom))
                {
                    prompt,
                    Ui.Text("Text", Ui.OnBaseline(TextStyles.TapHint, 360, 690), TextStyles.TapHint, "level_up.continue"),
                    // The animated hand glides to this point from above. If the point were higher, the hand would cover the text "Click to
                    // continue".
                    new SceneObject("BelowText", Rect.FromTopLeft(360, 776, 0, 0)).Assign(out var belowPrompt),
                },
            },
            hand,
            new SceneObject("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                Ui.Button("Skip", Rect.FromTopLeft(595, 189, 110, 54), Buttons.Neutral.Small, TextStyles.Caption, "tutorial.skip").Assign(out var skip),
            },
        };
        // Added after the tree is complete, because the skip button and the target of the hand get
        // their variables while the tree is built. The two Copy calls place the skin's tutor and
        // bubble in their holders and return the components that the controller uses.
        return root.Add(new IntroTutorial
        {
            Layer = layer,
            DragHelper = drag,
            ButtonHelper = button,
            BackgroundDarkener = darkener,
            TutorialSpotlight = spotlight,
            BubbleController = skin.TutorBubbleAnimator.Copy(speech),
            TapToContinueButton = everywhere,
            TapToContinueCanvasGroup = prompt,
            TapToContinueHandTarget = belowPrompt,
            TutorAnimator = skin.TutorAnimator.Copy(figure),
            HelpHand = hand,
            SkipButton = skip,
            Intro = Introduction.Lesson,
            IntroFlag = SharedTutorial.IntroTutorialFlag,
        });
    });

    /// <summary>Creates an object that does not catch the pointer, so that the player can click what lies below it.</summary>
    static SceneObject ClickThrough(string name, Rect rect) => new(name, rect) { new CanvasGroup { BlocksPointer = false } };

    /// <summary>
    /// Uses the alpha of the spotlight's shadow, so that the plain darkening and the spotlight are
    /// equally dark. The image ignores the pointer; the separate PointerArea objects catch it
    /// instead.
    /// </summary>
    static Image Shade(string name)
    {
        var shade = new Image { Color = Colors.Shade with { A = TutorialSpotlightController.ShadowAlpha }, CatchesPointer = false };
        return new SceneObject(name, Rect.Fill()).Add(shade);
    }
}
