/*
 * Checks when and where interface elements slide in and out. The first tests open a window whose
 * Probe elements only record the time at which their movement starts; Open builds the window,
 * dispatching SignalOnWindowClosing starts the way out, and AssertStarts advances the clock and
 * compares the recorded times. The remote flag has to be fetched before the window opens,
 * otherwise nothing moves. The last two tests run SlideInHorizontal and SlideInAnimator themselves
 * and check positions and animator states.
 */
using System.Numerics;

namespace Tests;

public class SlideInTests : GameTest
{
    /// <summary>
    /// Duration of a frame in seconds and also the tolerance when start times are compared, because
    /// a start can only be noticed on a frame.
    /// </summary>
    const float Step = 0.01f;

    sealed class Window : BaseWindowController;

    /// <summary>An element that records when each of its movements starts.</summary>
    sealed class Probe(List<double> starts) : SlideIn
    {
        protected override void SetStateInImpl() { }
        protected override void SetStateOutImpl() { }
        protected override Tween SlideInImpl() => Motion();
        protected override Tween SlideOutImpl() => Motion();
        /// <summary>
        /// The tween changes nothing visible; only its OnStart callback matters, which notes the
        /// clock time after any delay has passed.
        /// </summary>
        Tween Motion() => Tween.To(static () => 0, static _ => { }, 1, 0.1f).WithTarget(Object).OnStart(() => starts.Add(Run.Clock.Now));
    }

    /// <summary>
    /// Filled by all probes in the order in which they start, so the expected times must be listed
    /// in ascending order.
    /// </summary>
    readonly List<double> _starts = [];
    readonly SceneObject _canvas = new("canvas", Rect.Fill()) { new Canvas() };

    public SlideInTests() => Scenes.Active.Add(_canvas);

    /// <summary>Opens a window with sliding elements at one of its edges: one element for each delay, in seconds.</summary>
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

    /// <summary>Checks when the elements start to move, in seconds after the next frame.</summary>
    void AssertStarts(params float[] expected)
    {
        // The measurement begins one frame after opening or closing. The 100 frames that follow
        // last one second, longer than any expected delay.
        Frame(1, Step);
        double begin = Run.Clock.Now;
        Frame(100, Step);
        // Needed because Zip stops at the end of the shorter list and would hide missing or
        // additional starts.
        Assert.Equal(expected.Length, _starts.Count);
        foreach (var (start, wanted) in _starts.Zip(expected)) Assert.Equal(wanted, start - begin, Step);
        _starts.Clear();
    }

    void FetchRemoteFlag(bool isOn = true)
    {
        // Without this the value is missing from the remote values, and the window must then stay
        // without movement.
        if (isOn) WriteRemoteValues("""{"use_window_reveal_anims": true}""");
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }

    /// <summary>
    /// Delays are sorted and long gaps shortened: 0.05 stays, 0.6 follows 0.1 later at 0.15, and
    /// 0.65 keeps its gap of 0.05 and starts at 0.2. A single delay of 1 is cut to 0.3.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0.65f, 0.05f, 0.6f }, new[] { 0.05f, 0.15f, 0.2f })]
    [InlineData(new[] { 1f }, new[] { 0.3f })]
    public void Elements_of_an_opening_window_slide_in_one_after_another_with_gaps_of_at_most_100_milliseconds(float[] delays, float[] starts)
    {
        FetchRemoteFlag();
        var window = Open(Anchor.Right, delays);
        AssertStarts(starts);
        window.SignalOnWindowClosing.Dispatch();
        AssertStarts(new float[delays.Length]); // elements at the right edge have no delay when they slide out
    }

    [Fact]
    public void Elements_of_a_closing_window_slide_out_one_after_another_with_gaps_of_at_most_50_milliseconds()
    {
        FetchRemoteFlag();
        var window = Open(Anchor.Left, 0.4f, 0.5f, 0.8f);
        // Lets the way in finish, so that its starts can be cleared and only those of the way out
        // are compared.
        Frame(100, Step);
        _starts.Clear();
        window.SignalOnWindowClosing.Dispatch();
        // The first element starts at once despite its delay of 0.4, and the gaps of 0.1 and 0.3
        // are both cut to 0.05.
        AssertStarts(0, 0.05f, 0.1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_UI_window_destroyed_before_its_elements_slide_in_does_not_delay_the_elements_of_the_next_window(int frames)
    {
        FetchRemoteFlag();
        var window = Open(Anchor.Right, 0.1f, 0.2f);
        Frame(frames, Step);
        // Its elements are still waiting at this point. They must neither start nor take a place
        // in the order, so exactly one start at 0.1 remains.
        window.Object.Destroy();
        Open(Anchor.Right, 0.1f);
        AssertStarts(0.1f);
    }

    [Fact]
    public void Elements_of_a_window_slide_in_and_out_only_if_a_remote_value_allows_it()
    {
        FetchRemoteFlag(false);
        Open(Anchor.Right, 0.1f).SignalOnWindowClosing.Dispatch();
        AssertStarts();
    }

    [Theory]
    [InlineData(100, 280)]
    [InlineData(-100, -280)]
    public void SlideInHorizontal_moves_an_element_in_from_the_nearer_side_of_the_screen_and_out_to_the_same_side(float inside, float outside)
    {
        var group = new CanvasGroup();
        var slide = new SlideInHorizontal { CanvasGroup = group, SlideInTween = Eases.Linear, SlideOutTween = Eases.Linear, SlideOutDelay = 0.1f };
        _canvas.Add(new SceneObject("element", Rect.Centre(130, 50, inside)) { group, slide });
        float X() => slide.Object.AnchoredPosition.X;

        // The element is already in its place, so no tween may be created and the position stays
        // the same.
        slide.TweenSlideIn();
        Frame();
        Assert.Equal((inside, 0), (X(), Tweens.CountOf(slide.Object)));
        slide.SetStateOut();
        Assert.Equal((outside, 0), (X(), group.Alpha));
        slide.TweenSlideIn(0.1f);
        Frame(3);
        // The way in is interrupted at 40 percent, for example at 208 between 280 and 100. Sliding
        // out must begin from there instead of jumping to the inner position.
        Assert.Equal(float.Lerp(outside, inside, 0.4f), X(), 0.01f);
        slide.TweenSlideOut();
        // This frame still belongs to the SlideOutDelay, so the element has not moved yet.
        Frame(1);
        Assert.Equal(float.Lerp(outside, inside, 0.4f), X(), 0.01f);
        Frame(5);
        Assert.Equal(outside, X(), 0.01f);
    }

    [Fact]
    public void SlideInAnimator_plays_an_animation_in_TweenSlideOut_but_skips_it_in_SetStateOut()
    {
        var animator = new Animator("isOut", "skip").With(
            new State("In", new Clip(0)).While("isOut", "Leaving"),
            new State("Leaving", new Clip(0.2f)).On("skip", "Out").After("Out"),
            new State("Out", new Clip(0)).Unless("isOut", "In"));
        // With Invert, the animator's bool is true while the element is out, which fits the name
        // "isOut".
        var slide = new SlideInAnimator { Animator = animator, AnimatorStateBool = new("isOut"), AnimatorSkipTrigger = new("skip"), Invert = true };
        _canvas.Add(new SceneObject("element", Rect.Fill()) { animator, slide });
        slide.TweenSlideOut();
        Frame();
        Assert.Equal("Leaving", animator.StateName);
        slide.SetStateIn();
        // Sets the skip trigger besides the bool, so the animator passes through "Leaving" without
        // playing its clip.
        slide.SetStateOut();
        Frame();
        Assert.Equal("Out", animator.StateName);
    }
}
