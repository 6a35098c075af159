using Content.Board;
using Content.Looks;
using Engine;
using Game.Tutorials.Engine;
using Game.Tutorials.Game;

namespace Content.Tutorials;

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
        var bubble = Bubble();
        var figure = new Animator(
            AUnitorTutorialController.TriggerTransition, AUnitorTutorialController.TriggerPoseTransition,
            AUnitorTutorialController.TriggerGesture, AUnitorTutorialController.Active, AUnitorTutorialController.Bounce,
            AUnitorTutorialController.Pose, AUnitorTutorialController.Gesture, AUnitorTutorialController.ScreenPos,
            AUnitorTutorialController.IdleStyle);
        var spotlight = new SceneObject("Spotlight", Rect.Fill()) { shadow }.Add(new TutorialSpotlightController { Shadow = shadow });
        var root = new SceneObject("Tutorial", Rect.Fill())
        {
            group,
            layer,
            new SceneObject("Darkener", Rect.Fill()) { darkener, Shade("Shade") },
            spotlight,
            new SceneObject("TapToContinue", Rect.Fill()) { new PointerArea(), everywhere },
            new SceneObject("ButtonHelper", active: false) { new PointerArea(), button },
            new SceneObject("DragHelper", active: false) { new PointerArea(), drag },
            new SceneObject("Figure") { figure },
            bubble,
            new SceneObject("Prompt", Ui.DrawnScreen(Corner.Bottom))
            {
                prompt,
                Ui.Text("Text", Ui.OnFoot(Texts.TapHint, 360, 1180), Texts.TapHint, "level_up.continue").Named(out var promptText),
            },
            hand,
            new SceneObject("Top", Ui.DrawnScreen(Corner.Top))
            {
                Ui.Button("Skip", Rect.Drawn(595, 189, 110, 54), Buttons.Neutral.Small, Texts.Caption, "tutorial.skip").Named(out var skip),
            },
        };
        var tutorial = root.Add(new IntroTutorial
        {
            Layer = layer,
            DragHelper = drag,
            ButtonHelper = button,
            BackgroundDarkener = darkener,
            TutorialSpotlight = spotlight,
            BubbleController = bubble,
            TapToContinueButton = everywhere,
            TapToContinueCanvasGroup = prompt,
            TapToContinueHandTarget = promptText.Object,
            TutorAnimator = figure,
            HelpHand = hand,
            SkipButton = skip,
            Intro = null,
            IntroFlag = Lessons.IntroTutorialFlag,
        });
        Animate(figure, tutorial);
        return tutorial;
    });

    static Image Shade(string name)
    {
        var shade = new Image { Color = Colors.Shade with { A = TutorialSpotlightController.ShadowAlpha }, CatchesPointer = false };
        return new SceneObject(name, Rect.Fill()).Add(shade);
    }

    static TutorialBubbleController Bubble()
    {
        var animator = new Animator(TutorialBubbleController.Shown, TutorialBubbleController.Update);
        var text = Ui.Text("Text", Rect.Fill(20, 20, 20, 28), new TextStyle(26) { Wraps = true }.OnCream, "");
        var bubble = new SceneObject("Bubble", Rect.Drawn(239, 907, 402, 120))
        {
            Ui.Still("Body", Rect.Fill(), Sprites.SpeechBubble),
            text,
            animator,
        };
        var controller = bubble.Add(new TutorialBubbleController { BubbleAnimator = animator, BubbleLocalize = text.Get<Localize>()! });
        animator.With(
            new State("Away", new Clip(0).Hold(bubble.SetScale, 0)).On(TutorialBubbleController.Update, "Here"),
            new State("Here", new Clip(0.2f).At(0, controller.UpdateBubbleText).Pop(bubble, 1.06f, 0, 0.2f))
                .Unless(TutorialBubbleController.Shown, "Away").On(TutorialBubbleController.Update, "Here"));
        return controller;
    }

    /// <summary>The figure speaks as soon as it stands there.</summary>
    static void Animate(Animator figure, AUnitorTutorialController tutorial) => figure.With(
        new State("Away", new Clip(0)).While(AUnitorTutorialController.Active, "Here"),
        new State("Here", new Clip(0.2f).At(0.2f, tutorial.ShowBubble))
            .Unless(AUnitorTutorialController.Active, "Away").On(AUnitorTutorialController.TriggerTransition, "Here"));
}
