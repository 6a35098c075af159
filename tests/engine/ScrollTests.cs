using System.Numerics;
using Engine;

namespace Tests;

public class ScrollTests : GameTest
{
    readonly SceneObject _content = new("content", Rect.Top(500));
    readonly ScrollView _view;

    /// <summary>A view 200 high on a content of 500: 300 are hidden. Its lower left corner is that of the screen.</summary>
    public ScrollTests()
    {
        _view = new ScrollView { Content = _content };
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(),
            new SceneObject("view", Rect.At(default, 0, 0, 200, 200)) { new PointerArea(), _view, _content },
        });
        _view.Changed += position => Log.Add(FormattableString.Invariant($"{position.Y:0.00}"));
        Frame();
        Assert.Equal("1.00", Take());
    }

    float Scrolled => _content.AnchoredPosition.Y;

    void Hand(float y, bool isDown = true, float wheel = 0)
    {
        Pointer.Feed(new Vector2(100, y), isDown, wheel);
        Frame(seconds: 1 / 60f);
    }

    void Drag(params ReadOnlySpan<float> heights)
    {
        foreach (float y in heights) Hand(y);
        Hand(heights[^1], isDown: false);
    }

    [Fact]
    public void The_content_follows_the_hand_and_stays_when_it_is_put_down()
    {
        Drag(20, 30, 60, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90);
        Assert.Equal(60, Scrolled, tolerance: 0.5f); // the first 10 only made it a drag
        Assert.Equal(0.8f, _view.NormalisedPosition.Y, tolerance: 0.005f);
    }

    [Fact]
    public void A_throw_glides_on_until_somebody_takes_hold()
    {
        Drag(20, 40, 60, 80);
        float thrown = Scrolled;
        Frame(10, 1 / 60f);
        Assert.InRange(Scrolled, thrown + 20, 290);
        Hand(100);
        float held = Scrolled;
        Frame(10, 1 / 60f);
        Assert.Equal(held, Scrolled);
    }

    [Fact]
    public void Beyond_its_ends_it_follows_less_and_comes_back()
    {
        Drag(190, 180, 80);
        Assert.InRange(Scrolled, -60, -10);
        Assert.True(_view.NormalisedPosition.Y > 1);
        Frame(120, 1 / 60f);
        Assert.Equal(0, Scrolled, tolerance: 0.001f);
    }

    [Fact]
    public void The_wheel_stops_at_the_end()
    {
        Hand(100, isDown: false, wheel: -1);
        Frame(60, 1 / 60f);
        Assert.InRange(Scrolled, 100, 150);
        Hand(100, isDown: false, wheel: -5);
        Frame(60, 1 / 60f);
        Assert.Equal(300, Scrolled, tolerance: 0.001f);
    }

    [Fact]
    public void Others_may_move_the_content()
    {
        _content.TweenAnchoredY(150, 0.2f).By(Eases.Linear);
        Frame(3);
        Assert.Equal("0.75 0.50", Take());
        _view.NormalisedPosition = new(0, 0.25f);
        Frame();
        Assert.Equal((225, "0.25"), (Scrolled, Take()));
    }
}
