/*
 * Follows a merge from the drop to the closing of the window about the new car. The constructor
 * builds the window layers, registers the window manager, fills the board and then makes three
 * event listeners write to Log, which also receives sounds. Most tests call Merge and look up
 * Window, then let time pass or tap. Events and TakeLog empty Log, so each check sees only what
 * came since the last one. Two tests drive a build animation directly, without a merge or a
 * window.
 */
using System.Numerics;

namespace Tests;

/// <summary>
/// Tests how a new car is presented. Two cars of level 4 merge into the player's first car of level 5. This car has every type of part.
/// </summary>
public class NewUnitTests : BoardTest
{
    const double WindowAnimationSeconds = 0.3;

    readonly WindowManager _windows;

    public NewUnitTests()
    {
        SceneObject top = new("top", Rect.Fill()), main = new("main", Rect.Fill()), bottom = new("bottom", Rect.Fill());
        _windows = new() { TopUI = top, MainUI = main, BottomUI = bottom, WindowDefinitions = [] };
        Scenes.Active.Add(new SceneObject("windows", Rect.Fill()) { new Canvas { SortingOrder = 1 }, bottom, main, top, _windows });
        AGame.RegisterService(_windows);
        // With level 4 as the highest level discovered, the merge of two cars of level 4 reaches a
        // new level.
        Mode.Economy.CurrentLastUnitLevelDiscovered = 4;
        Board = "4 4 . .";
        // The listeners come after the board is filled, so they record only what happens from then
        // on.
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelReached>(_ => Log.Add("reached"));
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelDiscovered>(_ => Log.Add("discovered"));
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelWindowClosed>(_ => Log.Add("closed"));
    }

    /// <summary>
    /// Searches the scene at each access, so it becomes null once the window has gone.
    /// </summary>
    static NewUnitDiscoveredWindowController? Window => SceneObject.FindFirst<NewUnitDiscoveredWindowController>();

    static Animator Car => SceneObject.FindFirst<CarViewInSlot>()!.Get<Animator>()!;

    void Merge() => Drag(Slots[0].Object, Slots[1].Object);

    /// <summary>
    /// Drops the sounds and keeps the order of the events. Because the log is taken, a second call
    /// returns only later events.
    /// </summary>
    string Events() => string.Join(' ', TakeLog().Split(' ').Where(word => word is "reached" or "discovered" or "closed"));

    [Fact]
    public void Listeners_are_notified_when_a_merge_creates_a_new_type_of_car_and_when_the_window_about_that_car_opens_and_closes()
    {
        Merge();
        // This event comes with the merge itself, while "discovered" waits for the window to
        // finish opening.
        Assert.Equal("reached", Events());
        Advance(WindowAnimationSeconds);
        Assert.Equal("discovered", Events());
        Tap(Window!.GetInChildren<CloseWindowButton>()!);
        Advance(WindowAnimationSeconds);
        Assert.Equal("closed", Events());
        Assert.Null(Window);
        Assert.Equal(". 5 . .", Board);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void After_the_build_animation_of_a_new_car_a_hand_points_at_the_close_button(bool canLeaveEarlier)
    {
        SetRemotely("allow_skip_merge_anim", canLeaveEarlier ? "true" : "false");
        Mode.HelpHandManager.Enabled = false;
        Merge();
        Advance(1);
        // During the build animation the close button can be found only if the remote value allows
        // leaving early.
        Assert.Equal(canLeaveEarlier, Window!.GetInChildren<CloseWindowButton>() != null);
        Until(() => TakeLog().Contains("success-celebration"));
        Advance(0.9);
        // The hand is still idle 0.9 seconds after the celebration. Following it later closes the
        // window, which proves that it points at the close button.
        Assert.False(Window!.GetInChildren<HelpHandController>()!.IsRunning);
        Assert.True(FollowHand(0.2));
        Advance(WindowAnimationSeconds);
        Assert.Null(Window);
    }

    [Fact]
    public void Listeners_get_all_notifications_about_a_new_car_even_if_the_window_for_that_car_is_closed_immediately()
    {
        Merge();
        Window!.CloseWindowImmediately();
        // No time passes between the merge and this check, so closing early must deliver the
        // outstanding events at once and in order.
        Assert.Equal("reached discovered closed", Events());
    }

    [Fact]
    public void Merging_cars_opens_no_window_for_the_new_car_if_the_player_has_had_such_a_car_before()
    {
        // The car of level 5 is new by the current record of 4 but not by the lifetime record of
        // 7. The events still come, all at once, and the window is left out.
        Mode.Economy.State.LifetimeLastUnitLevelDiscovered = 7;
        Merge();
        Assert.Equal("reached discovered closed", Events());
        Assert.Null(Window);
    }

    /// <param name="times">When parts are attached, in seconds since the build animation began.</param>
    /// <param name="taps">When the player taps, in seconds since the build animation began.</param>
    [Theory]
    [InlineData("0.3 0.8 1.3 1.8 2.3")]
    [InlineData("0.3 0.5 1.0 1.2 1.4", 0.5)]
    [InlineData("0.1 0.2 0.3 0.4 0.6", 0.1, 0.2, 0.3, 0.4)]
    public void The_parts_of_a_new_car_are_attached_automatically_but_each_tap_attaches_the_next_part_at_once(string times, params double[] taps)
    {
        Merge();
        var build = Window!.GetInChildren<BuildAnimController>(inactive: true)!;
        // The controller exists before it is active, and the times of the parts count from the
        // moment when it becomes active.
        Until(() => build.IsActiveAndEnabled);
        TakeLog();
        var attachTimes = new List<string>();
        double start = Run.Clock.Now;
        // Each pass either lets 0.016 seconds pass or uses up one tap. The limit of 3 seconds
        // leaves room for the last automatic part at 2.3 seconds. A tap at 0.5 brings the second
        // part forward from 0.8 to 0.5, and the others then follow at 1.0, 1.2 and 1.4.
        for (int tap = 0; Run.Clock.Now < start + 3;)
        {
            // The length is checked first, so taps is not read past its end after the last tap or
            // when there are no taps.
            if (tap == taps.Length || Run.Clock.Now < start + taps[tap] - 0.04) Advance(0.016);
            else
            {
                Tap(build);
                tap++;
            }
            // The log is emptied after every step, so each part gets the time of the step in which
            // it was attached, rounded to tenths of a second.
            foreach (string word in TakeLog().Split(' '))
                if (word.StartsWith("attach", StringComparison.Ordinal)) attachTimes.Add($"{Run.Clock.Now - start:0.0}");
        }
        Assert.Equal(times, string.Join(' ', attachTimes));
    }

    [Fact]
    public void The_build_animation_of_a_new_car_starts_from_the_beginning_even_if_the_last_one_was_skipped()
    {
        Merge();
        Advance(2);
        // The wheels are already on when the window is closed, so a state left over from this
        // animation would show up in the next one.
        Assert.True(Car.Is("Wheels"));
        Tap(Window!.GetInChildren<CloseWindowButton>()!);
        Advance(WindowAnimationSeconds);
        // Two cars of level 5 make a car of level 6, which is new again and opens another window.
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
    public void The_build_animation_of_a_unit_without_parts_completes_even_in_a_paused_game_unless_the_unit_view_is_removed()
    {
        var completed = 0;
        var build = new BasicBuildAnimation();
        build.SignalOnComplete.AddListener(() => completed++);
        var unit = Mode.GameModeSkin.GetUnitSkinByLevel(1);
        var template = Mode.GameModeSkin.GetUnitBuildAnimTemplate(unit)!;
        Run.Clock.Scale = 0;
        // The view that is removed must come first: the counter has to stay at 0 in that pass and
        // reach 1 in the next. The view is removed after 1.4 seconds and the result is read at
        // 1.6, so completion falls between these two moments.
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
    public void The_build_animation_of_a_car_completes_at_once_if_the_car_has_none_of_the_parts_to_attach()
    {
        var build = new CarBuildAnimation
        {
            Components = [new CarBuildComponent { AnimatorBool = "", AngleRange = default, RequiredComponent = CarPartType.WheelDetail }],
        };
        int completed = 0;
        build.SignalOnComplete.AddListener(() => completed++);
        var rusty = Mode.GameModeSkin.GetUnitSkinByLevel(1); // this car has no wheel details, so the animation has nothing to attach
        var view = Mode.GameModeSkin.GetUnitBuildAnimTemplate(rusty)!.CopyObject(Screen);
        build.InitializeForUnit(rusty, view.Get<CarViewInSlot>()!, view.Get<Animator>());
        build.DoBeforeFirstAttach();
        // False means that no part was attached. The completion signal must have come already,
        // because the test lets no time pass.
        Assert.False(build.AttachNextComponent());
        Assert.Equal(1, completed);
    }

    /// <param name="swipes">The directions in which the player swipes, one after another.</param>
    [Theory]
    [InlineData("↓", "Wheels")]
    [InlineData("↓↓", "Wheels WheelDetail")]
    [InlineData("↓↓↓", "Wheels WheelDetail")]
    [InlineData("←", "BackAttachment")]
    [InlineData("↑→", "BodyDetail FrontAttachment")]
    public void Each_swipe_during_the_build_animation_of_a_car_attaches_at_most_one_part_in_the_direction_of_the_swipe(string swipes, string parts)
    {
        Merge();
        var build = Window!.GetInChildren<BuildAnimController>(inactive: true)!;
        Until(() => build.IsActiveAndEnabled);
        foreach (char swipe in swipes)
        {
            var direction = swipe switch { '↓' => -Vector2.UnitY, '↑' => Vector2.UnitY, '←' => -Vector2.UnitX, _ => Vector2.UnitX };
            // The pointer is down at distances of 0, 30 and 60 and is released at 90, so each
            // swipe is a gesture of its own. Even three swipes take only 0.12 seconds, less than
            // the 0.3 seconds until the first automatic part, so any part found was attached by a
            // swipe.
            for (int i = 0; i < 4; i++)
            {
                Pointer.Feed(Screen.Size / 2 + 30 * i * direction, isDown: i < 3);
                Frame(seconds: 0.01f);
            }
        }
        // This order, not the order of the swipes, decides how the names are listed in the
        // expected text.
        string[] steps = ["Wheels", "WheelDetail", "BackAttachment", "BodyDetail", "FrontAttachment"];
        Assert.Equal(parts, string.Join(' ', steps.Where(Car.Is)));
    }
}
