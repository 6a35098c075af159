using System.Numerics;

namespace Tests;

public class SlideInTests : GameTest
{
    const float Step = 0.01f;

    sealed class Window : BaseWindowController;

    /// <summary>Tells when it starts.</summary>
    sealed class Probe(List<double> starts) : SlideIn
    {
        protected override void SetStateInImpl() { }
        protected override void SetStateOutImpl() { }
        protected override Tween SlideInImpl() => Motion();
        protected override Tween SlideOutImpl() => Motion();
        Tween Motion() => Tween.To(static () => 0, static _ => { }, 1, 0.1f).WithTarget(Object).OnStart(() => starts.Add(Run.Clock.Now));
    }

    readonly List<double> _starts = [];
    readonly SceneObject _canvas = new("canvas", Rect.Fill()) { new Canvas() };

    public SlideInTests() => Scenes.Active.Add(_canvas);

    /// <summary>With an element for each delay, at the edge from which that is its way.</summary>
    Window Open(Vector2 edge, params float[] delays)
    {
        var window = new Window();
        var root = new SceneObject("window", Rect.Fill()) { window };
        foreach (float delay in delays)
        {
            var element = new Probe(_starts);
            root.Add(new SceneObject("element", Rect.At(edge, 0, 0, 0, 0))
            {
                element,
                new AutoSlideInView { SlideIn = element, MultiplierByAxis = new(delay, 0) },
            });
        }
        _canvas.Add(root);
        window.OnShowView();
        return window;
    }

    /// <summary>The wave is put together at the end of the first frame.</summary>
    void AssertStarts(params float[] expected)
    {
        Frame(1, Step);
        double begin = Run.Clock.Now;
        Frame(100, Step);
        Assert.Equal(expected.Length, _starts.Count);
        foreach (var (start, wanted) in _starts.Zip(expected)) Assert.Equal(wanted, start - begin, Step);
        _starts.Clear();
    }

    void TurnOn(bool isOn = true)
    {
        if (isOn) WriteRemoteValues("""{"use_window_reveal_anims": true}""");
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }

    [Theory]
    [InlineData(new[] { 0.65f, 0.05f, 0.6f }, new[] { 0.05f, 0.15f, 0.2f })]
    [InlineData(new[] { 1f }, new[] { 0.3f })]
    public void What_is_shown_together_comes_as_one_wave_that_never_drags(float[] delays, float[] starts)
    {
        TurnOn();
        var window = Open(Anchor.Right, delays);
        AssertStarts(starts);
        window.SignalOnWindowClosing.Dispatch();
        AssertStarts(new float[delays.Length]); // the last to come are the first to go
    }

    [Fact]
    public void A_closing_window_sends_its_elements_away_in_a_quicker_wave()
    {
        TurnOn();
        var window = Open(Anchor.Left, 0.4f, 0.5f, 0.8f);
        Frame(100, Step);
        _starts.Clear();
        window.SignalOnWindowClosing.Dispatch();
        AssertStarts(0, 0.05f, 0.1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_window_that_ends_before_its_wave_does_not_stop_the_next_one(int frames)
    {
        TurnOn();
        var window = Open(Anchor.Right, 0.1f, 0.2f);
        Frame(frames, Step);
        window.Object.Destroy();
        Open(Anchor.Right, 0.1f);
        AssertStarts(0.1f);
    }

    [Fact]
    public void Without_the_remote_value_nothing_moves()
    {
        TurnOn(false);
        Open(Anchor.Right, 0.1f).SignalOnWindowClosing.Dispatch();
        AssertStarts();
    }

    [Theory]
    [InlineData(100, 280)]
    [InlineData(-100, -280)]
    public void An_element_leaves_to_its_own_side_and_turns_round_at_once(float place, float outside)
    {
        var group = new CanvasGroup();
        var slide = new SlideInHorizontal { CanvasGroup = group, SlideInTween = Eases.Linear, SlideOutTween = Eases.Linear, SlideOutDelay = 0.1f };
        _canvas.Add(new SceneObject("element", Rect.Centre(130, 50, place)) { group, slide });
        float X() => slide.Object.AnchoredPosition.X;

        slide.TweenSlideIn();
        Frame();
        Assert.Equal((place, 0), (X(), Tweens.CountOf(slide.Object)));
        slide.SetStateOut();
        Assert.Equal((outside, 0), (X(), group.Alpha));
        slide.TweenSlideIn(0.1f);
        Frame(3);
        Assert.Equal(float.Lerp(outside, place, 0.4f), X(), 0.01f);
        slide.TweenSlideOut();
        Frame(1);
        Assert.Equal(float.Lerp(outside, place, 0.4f), X(), 0.01f);
        Frame(5);
        Assert.Equal(outside, X(), 0.01f);
    }

    [Fact]
    public void An_animator_jumps_or_moves_to_the_state()
    {
        var animator = new Animator("isOut", "skip").With(
            new State("In", new Clip(0)).While("isOut", "Leaving"),
            new State("Leaving", new Clip(0.2f)).On("skip", "Out").After("Out"),
            new State("Out", new Clip(0)).Unless("isOut", "In"));
        var slide = new SlideInAnimator { Animator = animator, AnimatorStateBool = new("isOut"), AnimatorSkipTrigger = new("skip"), Invert = true };
        _canvas.Add(new SceneObject("element", Rect.Fill()) { animator, slide });
        slide.TweenSlideOut();
        Frame();
        Assert.Equal("Leaving", animator.StateName);
        slide.SetStateIn();
        slide.SetStateOut();
        Frame();
        Assert.Equal("Out", animator.StateName);
    }
}
