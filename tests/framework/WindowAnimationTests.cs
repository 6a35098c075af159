/*
 * Checks how window animations run, reverse, finish early and report their end, from single tweens
 * up to controllers that combine several segments. The constructor builds a window whose
 * _animation plays Preset on _content and logs "open" or "closed" through its signals. Tests start
 * an animation, advance it with Frame in steps of 0.1 seconds, and compare the scale of _content
 * with the logged words. Tests of other controllers build their own but mostly animate the same
 * _content, while _animation stays idle.
 */
using System.Numerics;

namespace Tests;

public class WindowAnimationTests : GameTest
{
    /// <summary>
    /// Shared by the instances of this class, so a test must not change it. The scale tween runs
    /// from 0.2 to 0.5 seconds, while the alpha tween is over after 0.1.
    /// </summary>
    static readonly TweenWindowAnimationPreset Preset = new()
    {
        Content =
        [
            new TweenScaleAnimation { StartState = new(0.5f), EndState = Vector3.One, Duration = new(0.2f, 0.5f) },
            new TweenCanvasGroupAnimation { Duration = new(0, 0.1f) },
        ],
    };

    readonly SceneObject _content = new("content") { new CanvasGroup() };
    readonly WindowAnimationPresetsController _animation;

    /// <summary>
    /// The signals log other words than the callbacks in the tests, so the log also shows which of
    /// them comes first.
    /// </summary>
    public WindowAnimationTests()
    {
        _animation = new() { OpenAnimationPreset = Preset, Content = _content, TimeScale = 2 };
        _animation.OnOpenAnimationFinishedSignal.AddListener(() => Log.Add("open"));
        _animation.OnCloseAnimationFinishedSignal.AddListener(() => Log.Add("closed"));
        Scenes.Active.Add(new SceneObject("window") { _animation, _content });
        Frame();
    }

    /// <summary>
    /// Rounded, because interpolated floats would rarely equal values such as 0.75 exactly.
    /// </summary>
    float Scale => MathF.Round(_content.LocalScale.X, 3);

    [Fact]
    public void A_window_animation_follows_its_time_scale_and_is_reversed_when_closing()
    {
        _animation.StartOpenAnimation(() => Log.Add("callback"));
        Frame(2 + 3); // until just before the window starts to grow
        Assert.Equal((0.5f, 1), (Scale, _content.Get<CanvasGroup>()!.Alpha));
        Frame(3);
        // The time scale of 2 stretches the 0.3 seconds of growth to 0.6, so three frames are half
        // of it and give a scale of 0.75.
        Assert.Equal((0.75f, true), (Scale, _animation.IsAnimating));
        Frame(4);
        Assert.Equal("callback open", TakeLog());
        _animation.StartCloseAnimation(() => Log.Add("callback"));
        // Closing shrinks the window without the wait that precedes the growth, so half the way is
        // reached after three frames already. The order of reports is reversed too: the signal
        // comes before the callback.
        Frame(3);
        Assert.Equal(0.75f, Scale);
        Frame(4);
        Assert.Equal("closed callback", TakeLog());
    }

    /// <summary>
    /// The cases finish an opening that is still in its frame delay, an opening that is under way,
    /// and a closing. The 20 frames afterwards would reveal a second report.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 5)]
    [InlineData(false, 2)]
    public void A_window_animation_that_is_finished_early_reports_its_end_once_and_shows_its_final_state(bool opens, int afterFrames)
    {
        if (opens) _animation.StartOpenAnimation();
        else _animation.StartCloseAnimation();
        Frame(afterFrames);
        _animation.FinishAnimation();
        Frame(20);
        Assert.Equal((opens ? 1 : 0.5f, opens ? "open" : "closed"), (Scale, TakeLog()));
    }

    [Fact]
    public void Closing_a_window_cancels_an_opening_animation_that_has_not_started_yet()
    {
        _animation.StartOpenAnimation();
        Frame();
        _animation.StartCloseAnimation();
        Frame(20);
        // The absence of "open" shows that the delayed opening is dropped and does not start after
        // the window has closed.
        Assert.Equal((0.5f, "closed"), (Scale, TakeLog()));
    }

    /// <summary>
    /// 0 and 360 degrees are the same orientation, so the Fast mode has no way to go and stays at
    /// 0, while Full passes 180 at half time.
    /// </summary>
    [Theory]
    [InlineData(RotateMode.Fast, 0)]
    [InlineData(RotateMode.Full, 180)]
    public void A_rotation_by_360_degrees_is_visible_only_with_RotateMode_Full(RotateMode mode, float halfway)
    {
        var turn = new TweenRotateAnimation { StartState = default, EndState = new(0, 0, 360), Duration = new(0, 1), RotateMode = mode };
        turn.Animate(_content, () => Log.Add("round"));
        Frame(5);
        // The absolute value is used because half a turn can be read as 180 or as -180.
        Assert.Equal(halfway, MathF.Abs(_content.LocalAngles.Z), 0.1f);
        Frame(6);
        turn.AnimateBack(_content, () => Log.Add("back"));
        Frame(5);
        Assert.Equal(halfway, MathF.Abs(_content.LocalAngles.Z), 0.1f);
        Frame(6);
        Assert.Equal("round back", TakeLog());
    }

    [Fact]
    public void A_flipped_animation_preset_plays_from_its_end_to_its_start()
    {
        var shrinking = new TweenWindowAnimationPreset
        {
            Content = [new TweenScaleAnimation { StartState = Vector3.One, EndState = new(0.5f), Duration = new(0, 0.2f) }],
        };
        // Has no closing preset, so closing plays the flipped opening backwards: the scale goes
        // from 0.5 to 1 and then back to 0.5.
        var flipped = new WindowAnimationPresetsController
        {
            OpenAnimationPreset = shrinking,
            FlipOpenAnimation = true,
            OpenAnimationFramesDelay = 0,
            Content = _content,
        };
        Scenes.Active.Add(new SceneObject("other") { flipped });
        flipped.StartOpenAnimation();
        // No frame has passed. With a delay of 0 the start state is applied within
        // StartOpenAnimation.
        Assert.Equal(0.5f, Scale);
        Frame(5);
        Assert.Equal((1, true), (Scale, flipped.IsOpened));
        flipped.StartCloseAnimation();
        Frame(5);
        Assert.Equal((0.5f, false), (Scale, flipped.IsOpened));
    }

    [Fact]
    public void A_window_without_an_animation_opens_and_closes_at_once()
    {
        var closing = new TweenWindowAnimationPreset { Content = [new TweenCanvasGroupAnimation { StartAlpha = 1, EndAlpha = 0, Duration = new(0, 0.1f) }] };
        var onlyCloses = new WindowAnimationPresetsController { Content = _content, CloseAnimationPreset = closing };
        var still = new WindowAnimationController { AnimationSegments = [] };
        Scenes.Active.Add(new SceneObject("still") { still, onlyCloses });
        // Closing follows without a frame in between, yet "open" is logged, because without
        // segments there is no pending opening to cancel.
        still.StartOpenAnimation(() => Log.Add("open"));
        still.StartCloseAnimation(() => Log.Add("closed"));
        onlyCloses.StartCloseAnimation();
        Frame(3);
        // The closing preset has left the alpha at 0. Opening without a preset must make the
        // content visible again before the callback, with no frame to help.
        onlyCloses.StartOpenAnimation(() => Log.Add("seen again"));
        Assert.Equal(("open closed seen again", 1), (TakeLog(), _content.Get<CanvasGroup>()!.Alpha));
    }

    [Theory, InlineData(0), InlineData(2)]
    public void A_UI_window_whose_animator_lacks_the_parameter_isOpen_opens_and_closes_without_an_animation(int delay)
    {
        // Has no parameters at all, so the bridge has nothing to switch and must report the end
        // itself instead of waiting for a clip.
        var animator = new Animator();
        var bridge = new WindowAnimationBridge { Animator = animator };
        var window = new WindowAnimationController { OpenAnimationFramesDelay = delay, AnimationSegments = [bridge] };
        Scenes.Active.Add(new SceneObject("window without clips") { animator, bridge, window });
        window.StartOpenAnimation(() => Log.Add("open"));
        Frame(3);
        window.StartCloseAnimation(() => Log.Add("closed"));
        Assert.Equal("open closed", TakeLog());
    }

    [Fact]
    public void The_closing_animation_of_a_window_can_be_started_only_once_and_reports_its_end_even_if_finished_early()
    {
        var segment = new WindowTweenSegments { AnimationTarget = _content, TweenAnimations = [new TweenScaleAnimation()] };
        segment.OnCloseAnimationFinishedSignal.AddListener(() => Log.Add("closed"));
        Scenes.Active.Add(new SceneObject("segment") { segment });
        // A new segment refuses to open but can be closed once; the return values tell whether an
        // animation was started.
        Assert.False(segment.StartOpenAnimation());
        Assert.True(segment.StartCloseAnimation());
        Assert.False(segment.StartCloseAnimation());
        segment.FinishAnimation();
        Frame(20);
        Assert.Equal(("closed", WindowAnimationState.Closed, 1), (TakeLog(), segment.AnimationState, Scale));
    }

    /// <summary>A tween of 0.1 seconds plays at the same time as an animator whose clips take 0.6 seconds.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_animation_ends_with_the_longest_of_its_parallel_segments(bool finishesEarly)
    {
        // Declared before the animator because the clip events below capture it. They run during
        // playback, when the variable has been assigned.
        WindowAnimationBridge bridge = null!;
        // Each long clip tells the bridge at its last moment that it is done, and then passes on
        // to an idle state that waits for isOpen to change.
        var animator = new Animator("isOpen", "skipAnim").With(
            new State("ClosedIdle", new Clip(0)).While("isOpen", "Open"),
            new State("Open", new Clip(0.6f).At(0.6f, () => bridge.OnOpenAnimationFinished())).After("OpenIdle"),
            new State("OpenIdle", new Clip(0)).Unless("isOpen", "Close"),
            new State("Close", new Clip(0.6f).At(0.6f, () => bridge.OnCloseAnimationFinished())).After("ClosedIdle"));
        bridge = new WindowAnimationBridge { Animator = animator };
        var tweens = new WindowTweenSegments
        {
            AnimationTarget = _content,
            TweenAnimations = [new TweenScaleAnimation { StartState = new(0.5f), EndState = Vector3.One, Duration = new(0, 0.1f) }],
        };
        var window = new WindowAnimationController { AnimationSegments = [bridge, tweens] };
        window.OnOpenAnimationFinishedSignal.AddListener(() => Log.Add("open"));
        window.OnCloseAnimationFinishedSignal.AddListener(() => Log.Add("closed"));
        Scenes.Active.Add(new SceneObject("segments") { animator, bridge, tweens, window });
        foreach (bool opens in (bool[])[true, false])
        {
            if (opens) window.StartOpenAnimation();
            else window.StartCloseAnimation();
            Frame(4);
            // By now the tween of 0.1 seconds is over but the clip is not, so the window must not
            // have reported its end.
            Assert.Equal("", TakeLog());
            if (finishesEarly) window.FinishAnimation();
            Frame(10);
            Assert.Equal((opens ? "open" : "closed", opens ? 1 : 0.5f), (TakeLog(), Scale));
            Assert.Equal(opens ? "OpenIdle" : "ClosedIdle", animator.StateName);
        }
    }
}
