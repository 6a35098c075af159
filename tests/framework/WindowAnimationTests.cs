using System.Numerics;
using Engine;
using Framework.View.Windows.Animation;

namespace Tests;

public class WindowAnimationTests : GameTest
{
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

    public WindowAnimationTests()
    {
        _animation = new() { OpenAnimationPreset = Preset, Content = _content, TimeScale = 2 };
        _animation.OnOpenAnimationFinishedSignal.AddListener(() => Log.Add("open"));
        _animation.OnCloseAnimationFinishedSignal.AddListener(() => Log.Add("closed"));
        Scenes.Active.Add(new SceneObject("window") { _animation, _content });
        Frame();
    }

    float Scale => MathF.Round(_content.LocalScale.X, 3);

    [Fact]
    public void Waits_and_lengths_follow_the_time_scale_and_closing_plays_it_backwards()
    {
        _animation.StartOpenAnimation(() => Log.Add("callback"));
        Frame(2 + 3); // the tweens move in the frame that ends the rest
        Assert.Equal((0.5f, 1), (Scale, _content.Get<CanvasGroup>()!.Alpha));
        Frame(3);
        Assert.Equal((0.75f, true), (Scale, _animation.IsAnimating));
        Frame(4);
        Assert.Equal("callback open", Take());
        _animation.StartCloseAnimation(() => Log.Add("callback"));
        Frame(3);
        Assert.Equal(0.75f, Scale);
        Frame(4);
        Assert.Equal("closed callback", Take());
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 5)]
    [InlineData(false, 2)]
    public void Finishing_early_reports_once_and_shows_the_end(bool opens, int afterFrames)
    {
        if (opens) _animation.StartOpenAnimation();
        else _animation.StartCloseAnimation();
        Frame(afterFrames);
        _animation.FinishAnimation();
        Frame(20);
        Assert.Equal((opens ? 1 : 0.5f, opens ? "open" : "closed"), (Scale, Take()));
    }
}
