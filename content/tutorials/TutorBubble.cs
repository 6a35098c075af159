/*
 * Builds the mechanic's bubble at scale zero and moves it between three animator states: "Away",
 * "Speaks" and "Goes". The Update trigger leads from any of them to "Speaks", whose clip starts
 * with ShowText. That method lets the controller refresh the text, splits off the heading, places
 * the bubble for the tutorial's current screen position and plays a voice. When Shown is no longer
 * set, the bubble shrinks in "Goes" and ends in "Away".
 */
namespace Content;

/// <summary>The speech bubble of the mechanic who explains the tutorials. Text before the first line break is shown as a heading.</summary>
sealed class TutorBubble
{
    const float HeadingTextSize = 34, HeadingHeight = 52;

    readonly Animator _animator = new(TutorialBubbleController.Shown, TutorialBubbleController.Update);
    readonly Image _tail;
    readonly Label _heading, _text;

    TutorBubble()
    {
        _heading = Ui.Text("Heading", Rect.Top(HeadingHeight - 2, margin: 20), new TextStyle(HeadingTextSize).OnCream);
        _text = Ui.Text("Text", default, new TextStyle(HeadingTextSize) { Wraps = true }.OnCream, "");
        var bubble = Robot.Bubble(default, 0, out _tail);
        bubble.Add(_heading);
        bubble.Add(_text);
        bubble.Add(_animator);
        bubble.SetScale(0);
        Controller = bubble.Add(new TutorialBubbleController { BubbleAnimator = _animator, BubbleLocalize = _text.Get<Localize>()! });
        _animator.With(
            new State("Away", new Clip(0).Hold(bubble.SetScale, 0)).On(TutorialBubbleController.Update, "Speaks"),
            new State("Speaks", new Clip(0.2f).At(0, ShowText).Pop(bubble, 1.06f, 0, 0.2f))
                .Unless(TutorialBubbleController.Shown, "Goes").On(TutorialBubbleController.Update, "Speaks"),
            new State("Goes", new Clip(0.1f).Move(bubble.SetScale, 1, 0))
                .On(TutorialBubbleController.Update, "Speaks").After("Away"));
    }

    public static readonly Template<TutorialBubbleController> Speech = new(static () => new TutorBubble().Controller);

    TutorialBubbleController Controller { get; }

    void ShowText()
    {
        // The split below works on what the label holds, so the controller has to refresh it
        // first.
        Controller.UpdateBubbleText();
        // For "Hello\nTap here" the result is 5: the heading becomes "Hello" and the text "Tap
        // here". Without a line break it is -1, so the heading is empty and the slice from end + 1
        // = 0 keeps the whole text.
        int end = _text.Text.IndexOf('\n');
        _heading.Text = end < 0 ? "" : _text.Text[..end];
        _text.Text = _text.Text[(end + 1)..];

        var position = TutorPosition.At(Controller.Object.GetComponentInParent<AUnitorTutorialController>()!.CurrentScreenPos);
        Controller.Object.Rect = Rect.FromTopLeft(position.Bubble.X, position.Bubble.Y, position.BubbleSize.X, position.BubbleSize.Y);
        _tail.Object.SetX(position.Tail);
        _text.Size = position.TextSize;
        // Below a heading the text starts at HeadingHeight and has wider side margins. Without one
        // it takes nearly the whole bubble.
        _text.Object.Rect = end < 0 ? Rect.Fill(20, 4, 20, 12) : Rect.Fill(62, HeadingHeight, 62, 12);
        PlayVoice();
    }

    static void PlayVoice()
    {
        if (GameMode.Current?.GameModeSkin.SoundModel is not { } sounds) return;
        Sound.Play(Chance.Range(0, 3) switch { 0 => sounds.MechanicMumble1, 1 => sounds.MechanicMumble2, _ => sounds.MechanicMumble3 });
    }
}
