/*
 * Checks small interface components one at a time, among them buttons, displays, lists, progress
 * bars and fades. xUnit makes a new instance of the class for each test case, so the constructor
 * gives every case a fresh root object, on which _screen plays the parent view. A typical test
 * adds its components below that root, drives them with Frame, Pointer.Feed or the show and hide
 * calls of _screen, and then compares their state. Callbacks write words to Log; TakeLog returns
 * them joined by spaces and empties the log, so a comparison covers just what happened since the
 * previous one.
 */
namespace Tests;

public class WidgetTests : GameTest
{
    /// <summary>
    /// Both lists go into one call with opposite states, because an object that is in both lists
    /// has to stay active as long as one of its states is on.
    /// </summary>
    sealed class Lamp(IReadOnlyList<SceneObject> running, IReadOnlyList<SceneObject> waiting)
    {
        public void Show(bool isRunning) => MultiStateButton.UpdateObjsStateLists((running, isRunning), (waiting, !isRunning));
    }

    /// <summary>
    /// Links its data again from inside OnDataLinked, which makes linking re-entrant.
    /// LinkData("old") leads to OnDataLinked("old"), which calls LinkData("new"); that leads to
    /// OnDataLinked("new"), whose own call links "new" again and ends the chain.
    /// </summary>
    sealed class Display : AModularDisplay<string>
    {
        protected override void OnDataWillUnlink(string data) => Log.Add("without " + data);
        // no endless loop, because linking the same data again has no effect
        protected override void OnDataLinked(string? data) => LinkData(data == "old" ? "new" : data);
        public required List<string> Log { get; init; }
    }

    /// <summary>
    /// Writes "nothing" for null, so that the removal of data leaves a visible word in the log.
    /// </summary>
    sealed class Element(List<string> log) : AModularDisplayElement<string>
    {
        protected override void OnLinkedDataChanged(string? data) => log.Add(data ?? "nothing");
    }

    sealed class Notched : SafeAreaController
    {
        /// <summary>
        /// The four values are edges, not a size: the area runs from 10% to 90% of the width and
        /// from 20% to 70% of the height.
        /// </summary>
        protected override Area GetSafeArea() => new(0.1f * Screen.Width, 0.2f * Screen.Height, 0.9f * Screen.Width, 0.7f * Screen.Height);
    }

    /// <summary>
    /// Tests call OnShowView and OnHideView on this view by hand, and components below _root react
    /// to it as their parent view.
    /// </summary>
    readonly ParentViewBehaviour _screen = new();
    readonly SceneObject _root;

    public WidgetTests() => _root = Scenes.Active.Add(new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), _screen });

    [Fact]
    public void HoldableButton_reports_how_long_it_is_held_until_it_is_released_or_disabled()
    {
        var button = new HoldableButton();
        _root.Add(new SceneObject("button", Rect.Fill()) { new PointerArea(), button });
        button.OnHoldDown.AddListener(seconds => Log.Add(seconds.ToString("0.0", null)));
        Frame();
        for (int press = 0; press < 2; press++)
        {
            Pointer.Feed(new(100, 100), isDown: true);
            Frame(3);
            Assert.Equal("0.0 0.1 0.2", TakeLog());
            // The first press ends by disabling the button while the pointer is still down, the
            // second by releasing the pointer. Enabling the button again must not continue the
            // interrupted hold, so the log stays empty.
            if (press == 0) button.Enabled = false;
            Frame();
            button.Enabled = true;
            // In the second round the button was still held during the last frame and has reported
            // once more. That report is dropped here, so that the check below sees just what
            // follows the release.
            if (press == 1) TakeLog();
            Pointer.Feed(new(100, 100), isDown: false);
            Frame(2);
            Assert.Equal("", TakeLog());
        }
    }

    [Fact]
    public void SafeAreaController_moves_only_the_chosen_sides_into_the_safe_area()
    {
        var sceneObject = new SceneObject("place", Rect.Fill()) { new Notched { Left = true, Bottom = false } };
        _root.Add(sceneObject);
        // Left moves the minimum x to 0.1 and Bottom = false keeps the minimum y at 0. The two
        // sides that are not set here keep their defaults: the right one stays at 1, the top one
        // moves to 0.7.
        Assert.Equal((new(0.1f, 0), new(1, 0.7f)), (sceneObject.AnchorMin, sceneObject.AnchorMax));
    }

    [Fact]
    public void A_spring_swings_past_its_target_and_comes_to_rest_there()
    {
        var spring = new Vector2Spring(default, strength: 100, damping: 0.01f) { TargetValue = new(10, 0) };
        float farthest = 0;
        // 300 steps of 1/60 second are 5 seconds, enough for the swinging to die down.
        for (int i = 0; i < 300; i++)
        {
            spring.Update(1 / 60f);
            farthest = MathF.Max(farthest, spring.Value.X);
        }
        // Without damping, a spring that starts at 0 would swing to 20, as far beyond the target
        // 10 as it started before it. A peak above 11 proves the overshoot, one below 19 proves
        // that damping already acts on the first swing.
        Assert.InRange(farthest, 11, 19);
        Assert.Equal(10, spring.Value.X, 0.01f);
    }

    [Fact]
    public void A_badge_is_hidden_if_its_number_is_0()
    {
        var (text, group) = (new Label(), new CanvasGroup());
        var badge = new NumberAlertHintDisplay { NumberText = text, CanvasGroup = group };
        _root.Add(new SceneObject("badge") { text, group, badge });
        // The 0 comes after the 12, so the badge has to hide after it was visible. Its text is
        // still updated to "0" while the alpha is 0.
        foreach (int number in new[] { 12, 0 })
        {
            badge.SetAlertNumber(number);
            Assert.Equal(($"{number}", number > 0 ? 1 : 0), (text.Text, group.Alpha));
        }
    }

    [Fact]
    public void A_view_reports_clicks_on_its_button_only_while_it_is_shown()
    {
        var button = new Button();
        var view = new SingleButtonViewBehaviour();
        view.OnClickEvent += () => Log.Add("click");
        _root.Add(new SceneObject("button") { button, view });
        button.Press();
        _screen.OnShowView();
        button.Press();
        _screen.OnHideView();
        button.Press();
        Assert.Equal("click", TakeLog());
    }

    [Fact]
    public void Components_that_depend_on_a_parent_view_are_enabled_only_while_that_view_is_shown()
    {
        var (group, image, known) = (new CanvasGroup(), new Image(), new ViewIdentifier());
        _root.Add(new SceneObject("things")
        {
            group, image,
            new ViewCanvasGroupBehaviour { Interactable = false },
            new ViewUniversalBehaviour { BehavioursToDisable = [image] },
            new ViewStateNotifier { Identifier = known },
        });
        // The flag is read inside the listener, so it must already be up to date when the signal
        // is sent: true at the first showing, false at the second.
        known.ShowSignal.AddListener(() => Log.Add(known.IsFirstTimeVisible ? "first" : "again"));
        _screen.OnHideView(); // hides the screen, as the game does after loading it
        _screen.OnShowView();
        // Interactable was set to false on the behaviour, so the group stays non-interactable even
        // while the view is shown; alpha and pointer blocking are switched on regardless.
        Assert.Equal((1, false, true, true), (group.Alpha, group.Interactable, group.BlocksPointer, image.Enabled));
        _screen.OnHideView();
        Assert.Equal((0, false, false, false), (group.Alpha, group.Interactable, group.BlocksPointer, image.Enabled));
        _screen.OnShowView();
        Assert.Equal("first again", TakeLog());
    }

    [Fact]
    public void An_inactive_element_is_skipped_when_elements_pop_in_one_after_another()
    {
        SceneObject absent = new("absent", active: false), first = new("first"), second = new("second");
        _root.Add(new SceneObject("things")
        {
            absent, first, second,
            new WindowElementsPopInAnimator { ElementsToAnimate = [new(absent, SkipIfInactive: true), new(first), new(second)] },
        });
        _screen.OnShowView();
        Frame(4);
        // After four frames one element has begun to grow and the next has not. If the inactive
        // object had taken a turn, "first" would still be at 0. The skipped object keeps its scale
        // of 1.
        Assert.Equal((1, true, false), (absent.LocalScale.X, first.LocalScale.X > 0, second.LocalScale.X > 0));
    }

    [Fact]
    public void The_pop_in_animation_of_a_UI_window_ends_with_all_elements_at_full_size_even_if_an_earlier_animation_was_interrupted()
    {
        var thing = new SceneObject("thing") { LocalScale = new(0.5f) };
        _root.Add(new SceneObject("things") { thing, new WindowElementsPopInAnimator { ElementsToAnimate = [new(thing)] } });
        // Hides the view after one frame, after three frames and before any frame has run. The
        // animator must not mistake a half-grown scale for the full size, or the element would end
        // smaller than 0.5.
        foreach (int frames in (int[])[1, 3, 0])
        {
            _screen.OnShowView();
            Frame(frames);
            _screen.OnHideView();
        }
        AssertReached(0.5f);
        thing.LocalScale = new(2);
        AssertReached(2);
        // Starts from scale 0 with a tween to 2 that is still under way when the pop-in begins,
        // after 0.2 of its 0.3 seconds. The final size must be the tween's target, not the scale
        // found at that moment.
        thing.LocalScale = default;
        thing.TweenScale(2, seconds: 0.3f); // runs at the same time as the pop-in animation, which also changes the scale
        Frame(2);
        AssertReached(2);

        // Waits 20 frames, well beyond the animation, and hides the view again so that the next
        // call starts with a new showing.
        void AssertReached(float size)
        {
            _screen.OnShowView();
            Frame(20);
            Assert.Equal(size, thing.LocalScale.X);
            _screen.OnHideView();
        }
    }

    [Fact]
    public void Elements_of_a_modular_UI_display_receive_its_data_only_while_they_are_shown()
    {
        var display = new Display { Log = Log };
        _root.Add(new SceneObject("display") { display, new SceneObject("element") { new Element(Log) } });
        display.LinkData("a");
        _screen.OnShowView();
        // Creates a different string object with equal content. It leaves no trace in the log, so
        // data is compared by value and not by reference.
        display.LinkData(new string('a', 1));
        display.LinkData("b");
        display.LinkData(null);
        Assert.Equal("a without a b without b nothing", TakeLog());
        _screen.OnHideView();
        // The data before this was null, so there is nothing to unlink and no "without" is logged;
        // the hidden element is not told about "c" either.
        display.LinkData("c");
        Assert.Equal("", TakeLog());
    }

    /// <summary>
    /// The display itself replaces the data "old" with new data. The data "older" is replaced by a listener of the display.
    /// </summary>
    [Theory, InlineData("old"), InlineData("older")]
    public void If_a_UI_display_gets_new_data_while_passing_old_data_to_its_elements_the_elements_end_up_with_the_new_data(string data)
    {
        var display = new Display { Log = Log };
        display.SignalLinkedDataChanged.AddListener(linked =>
        {
            if (linked == "older") display.LinkData("new");
        });
        _root.Add(new SceneObject("display") { display, new SceneObject("element") { new Element(Log) } });
        _screen.OnShowView();
        display.LinkData(data);
        // Looks at the last entry alone, because the elements may or may not see the old data
        // first. What counts is that "new" is not overwritten by it.
        Assert.Equal("new", Log[^1]);
    }

    [Fact]
    public void An_object_that_belongs_to_several_states_of_a_button_is_active_in_each_of_them()
    {
        SceneObject a = new("a"), both = new("both"), b = new("b");
        var lamp = new Lamp([a, both], [both, b]);
        lamp.Show(isRunning: true);
        Assert.Equal((true, true, false), (a.Active, both.Active, b.Active));
        lamp.Show(isRunning: false);
        Assert.Equal((false, true, true), (a.Active, both.Active, b.Active));
    }

    [Fact]
    public void DynamicSceneObjectList_creates_missing_entries_and_reuses_existing_ones()
    {
        var list = new DynamicSceneObjectList<Image>(new(() => new SceneObject("entry").Add<Image>()), _root);
        Assert.Null(list.GetObjectAt(-1));
        // Asking for index 2 of an empty list creates the entries 0, 1 and 2, which is why the
        // count is 3 below. A negative index gives null instead.
        var third = list.GetObjectAt(2);
        list.DeactivateAll();
        // Without createMissingItems the call activates what exists and leaves the count at 3; the
        // next call with that flag adds the fourth entry.
        list.ActivateFirstXItems(4);
        Assert.Equal(3, list.Count);
        list.ActivateFirstXItems(4, createMissingItems: true);
        // Keeps the indices 0 to 2 and deactivates index 3, which stays in the list for later use.
        list.DeactivateRest(3);
        Assert.Equal((4, third, true, false), (list.Count, list[2], list[2].Object.Active, list[3].Object.Active));
    }

    [Fact]
    public void DynamicButtonList_reports_the_pressed_button_until_its_listeners_are_removed()
    {
        var list = new DynamicButtonList<HoldableButton>(
            new(() => new SceneObject("entry", Rect.Fill()) { new PointerArea() }.Add<HoldableButton>()), _root);
        list.OnButtonClickedIndex.AddListener(index => Log.Add($"click {index}"));
        list.OnButtonHold.AddListener((button, seconds) => Log.Add($"hold {button == list[1]} {seconds:0.0}"));
        list.ActivateFirstXItems(2, createMissingItems: true); // the second button covers the first, and therefore receives the clicks
        Frame();
        Click();
        Assert.Equal("hold True 0.0 hold True 0.1 click 1", TakeLog());
        list.UnregisterAllListeners();
        Click();
        Assert.Equal("", TakeLog());

        // Two frames with the pointer down give two hold reports, 0.0 and 0.1 seconds; the frame
        // after the release gives the click.
        void Click()
        {
            Pointer.Feed(new(100, 100), isDown: true);
            Frame(2);
            Pointer.Feed(new(100, 100), isDown: false);
            Frame();
        }
    }

    /// <summary>
    /// The source bar spans x = 100 to 300, so a fill of 0.5 ends at x = 200. A bar from 150 with
    /// width 100 then needs (200 - 150) / 100 = 0.5, and one from 50 with width 200 needs 0.75. A
    /// bar that starts at 250 lies beyond that end and gets 0. A full source is a special case: its
    /// end at 300 would give (300 - 250) / 200 = 0.25, but the bar is filled completely.
    /// </summary>
    [Theory]
    [InlineData(150, 100, 0.5f, 0.5f)]
    [InlineData(250, 200, 0.5f, 0)]
    [InlineData(250, 200, 1, 1)]
    [InlineData(50, 200, 0.5f, 0.75f)]
    public void LinkedFill_lets_a_progress_bar_end_at_the_same_position_as_another_progress_bar(float left, float width, float source, float expected)
    {
        Image other = new() { Kind = ImageKind.Filled, Fill = source }, bar = new();
        _root.Add(new SceneObject("source", Rect.FromTopLeft(100, 0, 200, 20)) { other });
        _root.Add(new SceneObject("fill", Rect.FromTopLeft(left, 50, width, 20)) { bar, new LinkedFill { Fill = bar, Source = other } });
        Frame();
        Assert.Equal(expected, bar.Fill, 0.001f);
    }

    /// <summary>
    /// Of these values 0.5 alone is applied; 2, 0, -1 and a text leave the scale at 1. At 0.5 the
    /// root becomes 1280 / 0.5 = 2560 high, so that after scaling it still covers the screen height
    /// of 1280.
    /// </summary>
    [Theory]
    [InlineData("0.5", 0.5f)]
    [InlineData("2", 1)]
    [InlineData("0", 1)]
    [InlineData("-1", 1)]
    [InlineData("\"big\"", 1)]
    public void The_remote_value_ui_scale_scales_the_interface_if_it_is_valid(string value, float scale)
    {
        SetRemotely("ui_scale", value);
        _root.Add(new UITransformScaleApplier());
        Frame();
        Assert.Equal((scale, 1280 / scale), (_root.LocalScale.X, _root.Size.Y));
    }

    /// <summary>
    /// The visible part is 300 high, so a list of 400 can scroll by 100. The fog grows with the
    /// hidden length and is complete at 10: scrolled by 5 it is 5 / 10 = 0.5 above, scrolled by 96
    /// there are 4 left below, which gives 0.4. A list of 300 hides nothing and has no fog.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 0, 0)]
    [InlineData(400, 0, 0, 1)]
    [InlineData(400, 5, 0.5f, 1)]
    [InlineData(400, 96, 1, 0.4f)]
    [InlineData(400, 100, 1, 0)]
    public void VerticalScrollerFogController_shows_the_fog_at_each_end_of_a_list_where_more_rows_follow(float length, float scrolled, float above, float below)
    {
        var rows = new SceneObject("rows", Rect.Top(length) with { Position = new(0, scrolled) });
        var scroll = new ScrollView { Content = rows };
        SceneObject start = new("start", Rect.Top(30)), end = new("end", Rect.Bottom(30));
        _root.Add(new SceneObject("list", Rect.Centre(200, 300))
        {
            rows, scroll, start, end, new VerticalScrollerFogController { ScrollRect = scroll, StartFog = start, EndFog = end },
        });
        Frame();
        Assert.Equal((above, below), (start.LocalScale.Y, end.LocalScale.Y));
    }

    [Fact]
    public void DelayedFadeIn_waits_for_its_whole_delay_each_time_it_is_shown()
    {
        var group = new CanvasGroup();
        var late = new DelayedFadeIn { TargetCanvasGroup = group, FadeInDelay = 1, FadeInDuration = 1 };
        _root.Add(new SceneObject("late") { group, late });
        _screen.OnShowView();
        Frame(9);
        _screen.OnHideView();
        _screen.OnShowView();
        // The two showings add up to 1.8 seconds, more than the delay of 1 second. The group is
        // still invisible, so the second showing must have started the delay anew.
        Frame(9);
        Assert.Equal((0, false, false), (group.Alpha, group.Interactable, group.BlocksPointer));
        // 1.1 seconds after the showing the group already accepts input, although its fade of 1
        // second has just begun; full alpha is checked ten frames later.
        Frame(2);
        Assert.Equal((true, true), (group.Interactable, group.BlocksPointer));
        Frame(10);
        Assert.Equal(1, group.Alpha);
    }
}
