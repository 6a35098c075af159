/*
 * Builds a gallery exhibit with a button for each way of opening a window, and a strip that
 * collects the results of the windows once they close. Build pairs each name with a function that
 * takes a window's panel and returns the controller that animates it. A button's window definition
 * calls Window from its template, and Window runs that function on the panel it has just made. The
 * result travels back through the close callback to Show, which puts it in the strip that Answers
 * made.
 */
using System.Numerics;

namespace Content;

public static class WaysOfOpening
{
    /// <summary>
    /// Seconds is the base length of the openings. AnswerHeight is shared by the strip, its pills
    /// and its fades, so that they stay equally high.
    /// </summary>
    const float Seconds = 0.5f, AnswerHeight = 60;

    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 13, Title = "Ways of opening a window", Template = new(Build) });

    static SceneObject Build()
    {
        // Answers adds the whole strip to the exhibit but hands out only the inner row, which Show
        // fills later.
        var exhibit = new SceneObject("Exhibit", Rect.Fill()) { Answers(out var answers) };
        // Results for the back key, dealt out in turn by i % 3: the fourth way, with i = 3, gets
        // the BoolReturnValue again. The windows share these three instances.
        ACustomReturnValue[] back = [new BoolReturnValue(), new IntReturnValue(), new StringReturnValue { Value = "Escape" }];
        (string Name, Func<SceneObject, AWindowAnimationController> Animation)[] ways =
        [
            ("It grows", panel => Tweened(
                panel, new TweenScaleAnimation { StartState = Vector3.Zero, EndState = Vector3.One, Duration = new(0, Seconds), Ease = Eases.OutBack })),
            ("It fades in", panel => Tweened(panel, new TweenCanvasGroupAnimation { Duration = new(0, Seconds) })),
            ("It drops in", panel => Tweened(
                panel, new TweenTranslateAnimation { StartState = new(0, 1000, 0), Duration = new(0, Seconds), Ease = Eases.OutBounce })),
            ("It slides in", panel => Tweened(
                panel, new TweenAnchoredPos3DAnimation { StartState = new(-720, 0, 0), Duration = new(0, Seconds), Ease = Eases.OutCubic })),
            ("It turns", panel => Tweened(panel, new TweenRotateAnimation { StartState = new(0, 90, 0), Duration = new(0, Seconds), Ease = Eases.OutBack })),
            ("Two parts at once", InParts),
            ("By an animator", Animated),
        ];
        foreach (var (i, (name, animation)) in ways.Index())
        {
            var window = new WindowDefinition { ID = name, Template = new(() => Window(name, animation, back[i % back.Length])) };
            // The buttons are 88 high at steps of 102, which leaves gaps of 14. The seventh ends
            // at 6 * 102 + 88 = 700, above the strip at 750.
            var button = Ui.Button(name, Rect.FromTopLeft(90, i * 102, 420, 88), Buttons.Shop, new(32), out var caption);
            caption.Text = name;
            button.Object.Add(new OpenWindowButton { WindowDefinition = window, CloseCallbackEvents = Show });
            exhibit.Add(button);
        }
        return exhibit;

        void Show(WindowReturnData closed)
        {
            var answer = Ui.Text("Text", default, new(26));
            answer.Text = closed.Result is { } result ? $"{result} ({result.GetType().GetFriendlyName()})" : "no answer";
            var pill = Ui.MessagePill("Answer", Rect.Centre(0, AnswerHeight), answer).Object;
            answers.Add(pill);
            // Has to come after Add, since it moves the pill among the children that are already
            // there.
            pill.Index = 0;
        }
    }

    /// <summary>
    /// Creates a horizontal list with the results of closed windows, the latest one first. If more results are hidden beyond the left or
    /// right edge, the list fades out at that edge.
    /// </summary>
    static SceneObject Answers(out SceneObject answers)
    {
        answers = new("Answers", new(Anchor.Left, Anchor.Left, Anchor.Left, default, new(0, AnswerHeight)))
        {
            new Row { Spacing = 10, ChildForceExpandWidth = false }, new SizeFitter { FitsHeight = false },
        };
        var scroll = new ScrollView { Content = answers, IsHorizontal = true, IsVertical = false };
        // Both fades have their pivot at their left side. The end fade hangs from the right edge,
        // so the half turn swings it back over the strip and reverses its direction.
        SceneObject start = Fade(Anchor.Left), end = Fade(Anchor.Right).SetAngle(180);
        return new("List", Rect.FromTopLeft(0, 750, 600, AnswerHeight))
        {
            new ClipArea(), new PointerArea(), answers, start, end, scroll,
            new HorizontalScrollerFogController { ScrollRect = scroll, StartFog = start, EndFog = end },
        };

        static SceneObject Fade(Vector2 side) => new("Fade", new(side, side, Anchor.Left, default, new(40, AnswerHeight)))
        {
            // The picture is 60 wide and 40 high; the quarter turn makes it fill the 40 by 60 of
            // its parent.
            Ui.Decoration("Picture", Rect.Centre(AnswerHeight, 40), Sprites.ListFade).Object.SetAngle(-90),
        };
    }

    /// <summary>
    /// Creates a window with three buttons. Each of them closes the window with another result. The window also closes when the player
    /// presses the back key, and after eight seconds.
    /// </summary>
    /// <param name="back">The result of the window if the back key closes it.</param>
    static SceneObject Window(string name, Func<SceneObject, AWindowAnimationController> animation, ACustomReturnValue back)
    {
        var sign = Ui.Sign(Rect.FromTopLeft(40, -52, 440, 92), TextStyles.Button, out var title);
        title.Text = name;
        var frame = SharedWindow.Frame(Rect.Centre(520, 300));
        frame.Add(Ui.Decoration("Sheet", Rect.Fill(21, 21, 21, 33), Sprites.WindowSheet));
        frame.Add(sign);
        frame.Add(Answer("yes", 45, true));
        frame.Add(Answer("7", 193, 7));
        frame.Add(Answer("word", 341, "word"));
        // The frame must stay the panel's first child, because InParts finds it with Child(0).
        var panel = new SceneObject("Panel", Rect.Fill()) { new CanvasGroup(), frame };
        return new SceneObject("Window", Rect.Fill())
        {
            new PointerArea(), panel, animation(panel), new ClosesByItself { Seconds = 8, ReturnValue = TimeSpan.FromSeconds(8) },
        }.Add(new WindowControllerExtended { CloseWindowOnBackPress = true, ReturnValue = back, WindowOccludesView = WindowOccludingView.Never }).Object;
    }

    /// <summary>
    /// Buttons 134 wide at x = 45, 193 and 341 leave gaps of 14, and equal margins of 45 in the
    /// frame's width of 520.
    /// </summary>
    static SceneObject Answer(string caption, float x, object value)
    {
        var button = Ui.Button(caption, Rect.FromTopLeft(x, 110, 134, 88), Buttons.Yes, new(30), out var label);
        label.Text = caption;
        button.Object.Add(new CloseWindowButton { ReturnValue = value });
        return button.Object;
    }

    static WindowAnimationPresetsController Tweened(SceneObject panel, ATweenAnimation animation) =>
        new() { Content = panel, OpenAnimationPreset = new() { Content = [animation] } };

    /// <summary>Returns an animation in which the window fades in while its frame turns.</summary>
    static AWindowAnimationController InParts(SceneObject panel)
    {
        // The fade covers the whole panel and takes 0.5 s, the turn covers only the frame and
        // takes 1 s, so the frame is fully visible while it still turns.
        WindowTweenSegments
            fading = new() { AnimationTarget = panel, TweenAnimations = [new TweenCanvasGroupAnimation { Duration = new(0, Seconds) }] },
            turning = new()
            {
                AnimationTarget = panel.Child(0),
                TweenAnimations = [new TweenRotateAnimation { StartState = new(0, 0, 170), Duration = new(0, 2 * Seconds), Ease = Eases.OutCubic }],
            };
        panel.Add(fading);
        panel.Add(turning);
        return new WindowAnimationController { AnimationSegments = [fading, turning] };
    }

    static AWindowAnimationController Animated(SceneObject panel)
    {
        var animator = new Animator("isOpen", "skipAnim");
        var bridge = new WindowAnimationBridge { Animator = animator };
        // The states form a ring driven by isOpen: true leads from ClosedIdle through Opening to
        // OpenIdle, false from there through Closing back to ClosedIdle. The two moving clips call
        // the bridge at 0.5 s, their very end, to report that the movement is over; keep those
        // times equal to the clip lengths.
        animator.With(
            new State("ClosedIdle", new Clip(0.1f).Hold(panel.SetScale, 0)).While("isOpen", "Opening"),
            new State("Opening", new Clip(Seconds).Pop(panel, 1.2f, 0, Seconds).At(Seconds, bridge.OnOpenAnimationFinished)).After("OpenIdle"),
            new State("OpenIdle", new Clip(0.1f).Hold(panel.SetScale, 1)).Unless("isOpen", "Closing"),
            new State("Closing", new Clip(Seconds).Move(panel.SetScale, 1, 0, ease: Eases.InCubic).At(Seconds, bridge.OnCloseAnimationFinished))
                .After("ClosedIdle"));
        panel.Add(animator);
        panel.Add(bridge);
        return new WindowAnimationController { AnimationSegments = [bridge] };
    }
}
