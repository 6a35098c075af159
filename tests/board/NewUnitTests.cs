using System.Numerics;

namespace Tests;

/// <summary>The best car so far is of level 4; two of them make the first "Tangerine", which has every kind of part.</summary>
public class NewUnitTests : BoardTest
{
    const double Opening = 0.3;

    readonly WindowManager _windows;

    public NewUnitTests()
    {
        SceneObject top = new("top", Rect.Fill()), main = new("main", Rect.Fill()), bottom = new("bottom", Rect.Fill());
        _windows = new() { TopUI = top, MainUI = main, BottomUI = bottom, WindowDefinitions = [] };
        Scenes.Active.Add(new SceneObject("windows", Rect.Fill()) { new Canvas { SortingOrder = 1 }, bottom, main, top, _windows });
        AGame.RegisterService(_windows);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 4;
        Board = "4 4 . .";
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelReached>(_ => Log.Add("reached"));
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelDiscovered>(_ => Log.Add("discovered"));
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelWindowClosed>(_ => Log.Add("closed"));
    }

    static NewUnitDiscoveredWindowController? Window => SceneObject.FindFirst<NewUnitDiscoveredWindowController>();

    static Animator Car => SceneObject.FindFirst<CarViewInSlot>()!.Get<Animator>()!;

    void Merge() => Drag(Slots[0].Object, Slots[1].Object);

    string Events() => string.Join(' ', TakeLog().Split(' ').Where(word => word is "reached" or "discovered" or "closed"));

    [Fact]
    public void The_game_goes_on_when_the_new_car_has_been_seen()
    {
        Merge();
        Assert.Equal("reached", Events());
        Advance(Opening);
        Assert.Equal("discovered", Events());
        Tap(Window!.GetInChildren<CloseWindowButton>()!);
        Advance(Opening);
        Assert.Equal("closed", Events());
        Assert.Null(Window);
        Assert.Equal(". 5 . .", Board);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void When_the_car_is_ready_a_hand_points_at_the_way_out(bool canLeaveEarlier)
    {
        SetRemotely("allow_skip_merge_anim", canLeaveEarlier ? "true" : "false");
        Mode.HelpHandManager.Enabled = false;
        Merge();
        Advance(1);
        Assert.Equal(canLeaveEarlier, Window!.GetInChildren<CloseWindowButton>() != null);
        Until(() => TakeLog().Contains("success-celebration"));
        Advance(0.9);
        Assert.False(Window!.GetInChildren<HelpHandController>()!.IsRunning);
        Assert.True(FollowHand(0.2));
        Advance(Opening);
        Assert.Null(Window);
    }

    [Fact]
    public void A_window_that_closes_at_once_holds_nothing_up()
    {
        Merge();
        Window!.CloseWindowImmediately();
        Assert.Equal("reached discovered closed", Events());
    }

    [Fact]
    public void What_the_player_has_seen_in_an_earlier_round_is_not_shown_again()
    {
        Mode.Economy.State.LifetimeLastUnitLevelDiscovered = 7;
        Merge();
        Assert.Equal("reached discovered closed", Events());
        Assert.Null(Window);
    }

    /// <param name="times">Of the parts, in seconds since the beginning of the build.</param>
    /// <param name="taps">The same of the player's.</param>
    [Theory]
    [InlineData("0.3 0.8 1.3 1.8 2.3")]
    [InlineData("0.3 0.5 1.0 1.2 1.4", 0.5)]
    [InlineData("0.1 0.2 0.3 0.4 0.6", 0.1, 0.2, 0.3, 0.4)]
    public void Parts_come_by_themselves_or_with_a_tap(string times, params double[] taps)
    {
        Merge();
        var build = Window!.GetInChildren<BuildAnimController>(inactive: true)!;
        Until(() => build.IsActiveAndEnabled);
        TakeLog();
        var came = new List<string>();
        double start = Run.Clock.Now;
        for (int tap = 0; Run.Clock.Now < start + 3;)
        {
            if (tap == taps.Length || Run.Clock.Now < start + taps[tap] - 0.04) Advance(0.016);
            else
            {
                Tap(build);
                tap++;
            }
            foreach (string word in TakeLog().Split(' '))
                if (word.StartsWith("attach", StringComparison.Ordinal)) came.Add($"{Run.Clock.Now - start:0.0}");
        }
        Assert.Equal(times, string.Join(' ', came));
    }

    [Fact]
    public void A_build_that_is_broken_off_leaves_nothing_to_the_next_one()
    {
        Merge();
        Advance(2);
        Assert.True(Car.Is("Wheels"));
        Tap(Window!.GetInChildren<CloseWindowButton>()!);
        Advance(Opening);
        Board = "5 5 . .";
        Merge();
        Assert.False(Car.Is("Wheels"));
        Advance(1.1);
        Assert.DoesNotContain("success-celebration", TakeLog());
        Assert.False(Car.Is("Wheels"));
        Advance(2.5);
        Assert.Contains("success-celebration", TakeLog());
    }

    [Fact]
    public void Units_without_parts_are_complete_after_a_moment_even_while_the_game_stands_still()
    {
        var completed = 0;
        var build = new BasicBuildAnimation();
        build.SignalOnComplete.AddListener(() => completed++);
        var unit = Mode.GameModeSkin.GetUnitSkinByLevel(1);
        var template = Mode.GameModeSkin.GetUnitBuildAnimTemplate(unit)!;
        Run.Clock.Scale = 0;
        foreach (bool isWatched in (bool[])[false, true])
        {
            var view = Pools.BuildTemplates.Spawn(template, Screen);
            build.InitializeForUnit(unit, view.Get<CarViewInSlot>()!, null);
            Advance(1.4);
            if (!isWatched) Pools.BuildTemplates.Despawn(view);
            Advance(0.2);
            Assert.Equal(isWatched ? 1 : 0, completed);
        }
    }

    [Fact]
    public void A_unit_that_needs_no_parts_is_complete_at_once()
    {
        var build = new CarBuildAnimation
        {
            Components = [new CarBuildComponent { AnimatorBool = "", AngleRange = default, RequiredComponent = CarPartType.WheelDetail }],
        };
        int completed = 0;
        build.SignalOnComplete.AddListener(() => completed++);
        var rusty = Mode.GameModeSkin.GetUnitSkinByLevel(1); // has plain wheels
        var view = Mode.GameModeSkin.GetUnitBuildAnimTemplate(rusty)!.CopyObject(Screen);
        build.InitializeForUnit(rusty, view.Get<CarViewInSlot>()!, view.Get<Animator>());
        build.DoBeforeFirstAttach();
        Assert.False(build.AttachNextComponent());
        Assert.Equal(1, completed);
    }

    /// <summary>The arrows are the ways of the finger.</summary>
    [Theory]
    [InlineData("↓", "Wheels")]
    [InlineData("↓↓", "Wheels WheelDetail")]
    [InlineData("↓↓↓", "Wheels WheelDetail")]
    [InlineData("←", "BackAttachment")]
    [InlineData("↑→", "BodyDetail FrontAttachment")]
    public void A_swipe_brings_one_part_from_its_side(string swipes, string parts)
    {
        Merge();
        var build = Window!.GetInChildren<BuildAnimController>(inactive: true)!;
        Until(() => build.IsActiveAndEnabled);
        foreach (char swipe in swipes)
        {
            var way = swipe switch { '↓' => -Vector2.UnitY, '↑' => Vector2.UnitY, '←' => -Vector2.UnitX, _ => Vector2.UnitX };
            for (int i = 0; i < 4; i++)
            {
                Pointer.Feed(Screen.Size / 2 + 30 * i * way, isDown: i < 3);
                Frame(seconds: 0.01f);
            }
        }
        string[] steps = ["Wheels", "WheelDetail", "BackAttachment", "BodyDetail", "FrontAttachment"];
        Assert.Equal(parts, string.Join(' ', steps.Where(Car.Is)));
    }
}
