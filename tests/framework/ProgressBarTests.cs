/*
 * Checks progress bars: the one with a highlight that shows a gain or loss before the bar catches
 * up, the basic one without animation, and the segmented one. The constructor builds the animated
 * bar at 0.3 and shows its screen, so the tests begin from a settled state. They set the progress,
 * let time pass with Play, and compare the fills of the two images and the text. Values read
 * before Play prove what happens at once, those read after it what the animation does.
 */
namespace Tests;

public class ProgressBarTests : GameTest
{
    readonly Image _main = new(), _delta = new();
    readonly DeltaProgressBarController _bar;
    readonly Label _text = new();

    public ProgressBarTests()
    {
        var view = new DeltaProgressBarView { MainFillImage = _main, DeltaFillImage = _delta };
        _bar = new DeltaProgressBarController { Progress = 0.3f, ProgressBarView = view };
        var screen = new ParentViewBehaviour();
        Scenes.Active.Add(new SceneObject("bar")
        {
            new RegisterISequencer(), screen,
            new SceneObject("delta") { _delta }, new SceneObject("main") { _main }, new SceneObject("text") { _text },
            view, _bar, new DeltaProgressBarColorController(),
            new ProgressBarPercentageDisplay { ProgressBarController = _bar, ValueText = _text },
        });
        // The view is shown and one frame run before a test touches the bar, so that changes made
        // by the test start from the displayed 30%.
        screen.OnShowView();
        Frame();
    }

    (float Main, float Delta, string Text) Shown => (MathF.Round(_main.Fill, 2), MathF.Round(_delta.Fill, 2), _text.Text);

    /// <summary>
    /// Time passes in steps of 0.01 seconds. Rounding matters because a cast alone cuts off: 0.29 *
    /// 100 is slightly below 29 as a double and would lose a step.
    /// </summary>
    void Play(double seconds) => Frame((int)Math.Round(seconds * 100), 0.01f);

    [Fact]
    public void A_gain_of_progress_is_highlighted_at_once_and_the_bar_fills_up_to_it_after_a_delay()
    {
        Assert.Equal((0.3f, 0.3f, "30%"), Shown);
        _bar.Progress = 0.8f;
        // On a gain the highlight jumps to the new value while the bar waits; after 0.18 seconds
        // it still has not moved.
        Assert.Equal((0.3f, 0.8f), (_main.Fill, _delta.Fill));
        Play(0.18);
        Assert.Equal(0.3f, _main.Fill);
        Play(0.55);
        Assert.InRange(_main.Fill, 0.65f, 0.7f); // halfway through the animation, the bar has already done three quarters of the way from 0.3 to 0.8
        Play(0.55);
        Assert.Equal((0.8f, 0.8f, "80%"), Shown);
        Assert.Equal(new Color(0, 1, 0), _delta.Color);
    }

    [Fact]
    public void A_progress_bar_highlights_lost_progress_until_its_animation_ends()
    {
        _bar.SetProgressFromTo(0.8f, 0.3f);
        // A loss works the other way round: the bar drops at once and the highlight stays at the
        // old 0.8, in red, until the animation brings it down.
        Assert.Equal((0.3f, 0.8f), (_main.Fill, _delta.Fill));
        Assert.Equal(new Color(1, 0, 0), _delta.Color);
        Play(1.3);
        Assert.Equal((0.3f, 0.3f, "30%"), Shown);
    }

    [Fact]
    public void A_running_progress_bar_animation_changes_its_target_to_a_new_value_and_is_ended_by_JumpToProgress()
    {
        _bar.Progress = 0.8f;
        Play(0.5);
        float reached = _main.Fill;
        // The value is limited to 1, so the highlight goes there and not to 1.7. The bar stops
        // where it was and waits out the delay again before it moves on.
        _bar.Progress = 1.7f;
        Play(0.18);
        Assert.Equal((reached, 1), (_main.Fill, _delta.Fill));
        Play(0.3);
        Assert.InRange(_main.Fill, reached + 0.1f, 0.95f);
        _bar.JumpToProgress(0);
        Assert.Equal((0, 0, "0%"), Shown);
        // Two more seconds would be enough for the interrupted animation to finish, so an
        // unchanged bar proves that the jump ended it.
        Play(2);
        Assert.Equal((0, 0, "0%"), Shown);
        // A step as small as 0.005 is shown at once; no time passes before the check.
        _bar.Progress = 0.005f;
        Assert.Equal(0.005f, _main.Fill);
    }

    [Fact]
    public void Setting_StaticProgress_changes_the_highlight_and_the_text_of_a_progress_bar_but_not_its_filled_part()
    {
        _bar.StaticProgress = 0.5f;
        Assert.Equal((0.3f, 0.5f, "50%"), Shown);
        // The difference between bar and highlight is meant to last here, so no animation may
        // start to close it.
        Play(2);
        Assert.Equal((0.3f, 0.5f, "50%"), Shown);
    }

    [Fact]
    public void A_basic_progress_bar_shows_its_progress_without_an_animation_and_is_coloured_by_the_progress()
    {
        var fill = new Image();
        // The fill is the progress itself and not its share of the range, while the colour goes by
        // the share: 1 of 2 gives the mixed colour, 2 of 2 pure green.
        var bar = new BasicProgressBarController { FillImage = fill, Range = new(0, 2), Progress = 1 };
        Scenes.Active.Add(new SceneObject("plain") { fill, new ProgressBarGradientColorController(), bar });
        Assert.Equal((1, new Color(0.75f, 0.25f, 0)), (fill.Fill, fill.Color));
        bar.Progress = 3;
        Assert.Equal((2, new Color(0, 1, 0)), (fill.Fill, fill.Color));
        // On a basic bar, DisplayedProgress and StaticProgress both change Progress as well as the
        // fill.
        bar.DisplayedProgress = 1;
        Assert.Equal((1, 1), (bar.Progress, fill.Fill));
        bar.StaticProgress = 0.5f;
        Assert.Equal((0.5f, 0.5f), (bar.Progress, fill.Fill));
    }

    [Fact]
    public void The_first_progress_of_a_bar_is_limited_to_the_range_of_the_bar_even_if_the_initialiser_sets_that_range_later()
    {
        // Initialisers run in the order written, so 3 is assigned before the range is known. The
        // limit must therefore be applied later, giving 2. With Constrain off, the 3 stays.
        BasicProgressBarController wide = new() { FillImage = new(), Progress = 3, Range = new(0, 2) };
        BasicProgressBarController endless = new() { FillImage = new(), Progress = 3, Constrain = false };
        Assert.Equal((2, 3), (wide.Progress, endless.Progress));
        Scenes.Active.Add(new SceneObject("bars") { wide, endless });
        Assert.Equal((2, 3), (wide.FillImage.Fill, endless.FillImage.Fill));
    }

    [Fact]
    public void The_segments_of_a_progress_bar_are_reused_when_their_number_changes()
    {
        var segments = new ProgressBarSegmentsController { SegmentTemplate = new(() => new SceneObject("segment").Add<Image>()) };
        var root = Scenes.Active.Add(new SceneObject("segments") { segments });
        foreach (int count in new[] { 8, 5 })
        {
            segments.SetSegmentCount(count);
            // Going from 8 to 5 keeps the eight children and only deactivates three, so they are
            // ready for a later increase.
            Assert.Equal(8, root.ChildCount);
            Assert.Equal(count, Enumerable.Range(0, 8).Count(i => root.Child(i).Active));
        }
    }
}
