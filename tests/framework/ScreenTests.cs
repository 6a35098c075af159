/*
 * Checks how a ScreenManager loads, shows, hides, reloads and unloads game screens, mostly by
 * comparing a log of lifecycle steps with an expected string. TestScreens supplies the scene
 * templates: some log their hooks, others throw at a chosen stage. The constructor of ScreenTests
 * builds a manager with a WindowManager and adds signal listeners that write to the same log. Most
 * tests call Change, which clears the log, requests a screen, runs frames until the change is over
 * and returns what was logged. Tests that provoke an exception then name its message in
 * ExpectFault.
 */
using System.Collections;

namespace Tests;

/// <summary>The screens that <see cref="ScreenTests"/> opens, and the log to which some of them write.</summary>
public static class TestScreens
{
    /// <summary>
    /// Probe, Part, ShortScreenChange and the signal listeners of ScreenTests all append here, so
    /// the log shows how hooks and signals interleave. Change clears it before each request.
    /// </summary>
    public static readonly PerRun<List<string>> Log = new(() => []);
    public static readonly SceneTemplate A = Screen("A"), B = Screen("B");
    /// <summary>
    /// Loads without trouble, because Stumbler leaves InitializeScreen alone; its exceptions come
    /// from the hooks that run around showing and closing.
    /// </summary>
    public static readonly SceneTemplate Clumsy = new("Clumsy", () => [new SceneObject("Clumsy") { new Stumbler() }]);
    /// <summary>
    /// The scene can be built, but Dropout throws in InitializeScreen, so the change fails after
    /// the objects exist and the half-finished scene has to be removed again.
    /// </summary>
    public static readonly SceneTemplate Unfinished = new("Unfinished", () => [new SceneObject("Unfinished") { new Dropout() }]);
    /// <summary>
    /// Read each time Shaky is built, not when the template is created, so a test can let one load
    /// succeed and the next one fail. It starts as false.
    /// </summary>
    public static readonly PerRun<bool> ShakyFails = new();
    public static readonly SceneTemplate Shaky = new("Shaky", () =>
        ShakyFails.Value ? throw new InvalidOperationException("shaken") : [new SceneObject("Shaky")]);
    /// <summary>
    /// Fails while the objects are being built, so no controller of this screen ever exists.
    /// </summary>
    public static readonly SceneTemplate Broken = new("Broken", () => throw new InvalidOperationException("half a tree"));

    /// <summary>
    /// A screen with three root objects. Only the last one has a controller. The other two are shown and hidden with the screen.
    /// </summary>
    public static readonly SceneTemplate Wide = new("Wide", () =>
    [
        new SceneObject("beside") { new ScreenRootDeactivateBehaviour(), new SceneObject("view") { new Part() } },
        new SceneObject("canvas") { new Canvas(), new ScreenRootCanvasBehaviour() },
        new SceneObject("Wide") { new BaseScreenController() },
    ]);

    /// <summary>
    /// Sits in a child of a root object that has no screen controller, so its entries show whether
    /// showing and hiding reach that neighbour too.
    /// </summary>
    sealed class Part : AViewBehaviour
    {
        protected override void OnShow() => Log.Value.Add("part shown");
        protected override void OnHide() => Log.Value.Add("part hidden");
    }

    /// <summary>Replaces one game screen by another without a transition animation.</summary>
    public sealed class ShortScreenChange(ScreenManager manager) : AScreenChangeController(manager)
    {
        /// <summary>
        /// The order matters: the new screen is loaded and checked while the old one is still
        /// there, and only then is the old one unloaded. If the check fails, the routine stops
        /// before it touches the old screen.
        /// </summary>
        public override IEnumerator Run(string nextScreenName, object[] paramList)
        {
            InitializeController(nextScreenName);
            yield return LoadNewScreen();
            if (!CheckNewScreenValid()) yield break;
            yield return UnloadOldScreen();
            // Passes the screen name instead of paramList, which leaves a trace in the log: a
            // change to B gives "B prepared B", whereas the usual steps without parameters give "B
            // prepared " with nothing after it.
            InitializeNewScreen([nextScreenName]);
            ActivateNewScreen();
        }

        public override void Clear()
        {
            base.Clear();
            // Marks the moment of clean-up in the log; the transition test expects it between
            // "shown B" and "B opened".
            Log.Value.Add("cleared");
        }
    }

    /// <summary>
    /// Supplies its own controller, and its animation steps throw. If the manager ran them in spite
    /// of the custom controller, an exception would reveal it.
    /// </summary>
    public sealed class ShortTransition : AScreenTransition
    {
        public override AScreenChangeController GetCustomController(ScreenManager manager) => new ShortScreenChange(manager);
        public override IEnumerator OnOldScreenClosing(ScreenDetail? old) => throw new InvalidOperationException();
        public override IEnumerator Animate() => throw new InvalidOperationException();
        public override void Cleanup() => throw new InvalidOperationException();
    }

    static SceneTemplate Screen(string name) => new(name, () => [new SceneObject(name) { new Probe(name) }]);

    public sealed class Window : BaseWindowController;

    /// <summary>
    /// Throws in each hook it overrides, with a different message for each, so a test can tell
    /// which hooks ran and in which order their faults were reported.
    /// </summary>
    sealed class Stumbler : BaseScreenController
    {
        protected override void PrepareScreen(object[] parameters) => throw new InvalidOperationException("prepared badly");
        protected override void OnScreenOpened() => throw new InvalidOperationException("opened badly");
        protected override void OnScreenClosing() => throw new InvalidOperationException("closed badly");
        protected override void HideScreen() => throw new InvalidOperationException("hidden badly");
        protected override void OnShow() => throw new InvalidOperationException("shown badly");
    }

    sealed class Dropout : BaseScreenController
    {
        protected override IEnumerator InitializeScreen() => throw new InvalidOperationException("set up badly");
    }

    /// <summary>
    /// Logs its hooks under the screen name. Since A and B both use it, one log shows the steps of
    /// the old and the new screen side by side.
    /// </summary>
    sealed class Probe(string name) : BaseScreenController
    {
        void Say(string what) => Log.Value.Add($"{name} {what}");

        protected override IEnumerator InitializeScreen()
        {
            Say("set up");
            // Makes the set-up last beyond a single step, so the manager has to wait for the
            // routine before it goes on to show the screen.
            yield return null;
        }

        /// <summary>
        /// Only the first parameter is logged. Without parameters FirstOrDefault gives null, which
        /// adds nothing to the text, hence "A prepared " with a trailing space in the expected
        /// logs.
        /// </summary>
        protected override void PrepareScreen(object[] parameters) => Say("prepared " + parameters.FirstOrDefault());
        protected override void OnScreenOpened() => Say("opened");
        protected override void OnScreenReady() => Say("ready");
        protected override void OnScreenWillDestroy() => Say("will end");
        protected override void OnScreenActiveChange(bool active) => Say(active ? "active" : "asleep");
        protected override void OnScreenFocusChange(bool hasFocus) => Say(hasFocus ? "focus" : "no focus");

        protected override void OnScreenClosing()
        {
            base.OnScreenClosing();
            Say("closing");
        }

        protected override void HandleGameEvent(string eventID, out bool stopPropagation, object? param)
        {
            // Lets the event travel on, so a second receiver would also get it and show up in the
            // log.
            stopPropagation = false;
            Say($"hears {param}");
        }
    }
}

public class ScreenTests : GameTest
{
    readonly ScreenManager _manager;

    public ScreenTests() : base(typeof(TestScreens).Assembly)
    {
        var (top, main, bottom) = (new SceneObject("top"), new SceneObject("main"), new SceneObject("bottom"));
        var windows = new WindowManager { TopUI = top, MainUI = main, BottomUI = bottom, WindowDefinitions = [] };
        // B is stored on its first load and stays loaded when another screen replaces it, while A
        // has no such setting and is unloaded. Several tests depend on this difference.
        _manager = new ScreenManager { WindowManager = windows, ScreenPreloadSetting = [new("B", ScreenPreloadType.StoreOnFirstLoad)] };
        Scenes.Active.Add(new SceneObject("managers") { windows, top, main, bottom, _manager });
        _manager.OnNewScreenShownSignal.AddListener(screen => Say($"shown {screen.ScreenName}"));
        // Without an old screen the last part is empty, so the entry ends in a space, as in
        // "changing A ".
        _manager.OnScreenStartChangingSignal.AddListener(change => Say($"changing {change.NewScreenName} {change.OldScreenName}"));
        _manager.OnOldScreenHiddenSignal.AddListener(screen => Say($"hidden {screen.ScreenName}"));
        _manager.OnScreenChangedSignal.AddListener(name => Say($"changed {name}"));
    }

    static void Say(string what) => TestScreens.Log.Value.Add(what);

    /// <summary>
    /// Runs a whole change and returns its log, joined by ", ". It also asserts that the request is
    /// accepted and that a second one is refused while the first is under way. A failed load does
    /// not fail here; the caller sees it in the missing entries and in the fault.
    /// </summary>
    string Change(string name, params object[] parameters)
    {
        TestScreens.Log.Value.Clear();
        Assert.True(_manager.ChangeScreen(name, parameters));
        Assert.False(_manager.ChangeScreen("A"));
        WaitFor(_manager);
        return string.Join(", ", TestScreens.Log.Value);
    }

    void WaitFor(ScreenManager manager)
    {
        // NextScreenName is null again once the change has ended, whether it succeeded or not. The
        // limit of 100 frames keeps a change that hangs from blocking the test run; the assertions
        // after it then have to notice.
        for (int i = 0; i < 100 && manager.NextScreenName != null; i++) Frame();
    }

    [Fact]
    public void Changing_the_game_screen_runs_all_steps_in_order_and_unloads_the_old_screen_unless_it_is_to_stay_loaded()
    {
        Assert.Equal("A asleep, A set up, A active, A prepared 5, shown A, changing A , A opened, A focus, A ready, changed A", Change("A", 5));
        // A gets its closing hooks before B is loaded, but it is hidden only after B is shown, so
        // there is no gap between the two.
        Assert.Equal("A closing, A will end, B asleep, B set up, B active, A no focus, B prepared , shown B, changing B A, hidden A, "
            + "A asleep, B opened, B focus, B ready, changed B", Change("B"));
        // The unloading of A is not part of the awaited change, so it gets two more frames before
        // the check.
        Frame(2);
        Assert.DoesNotContain(Scenes.Opened, scene => scene.Name == "A");
        Assert.Contains("B asleep", Change("A"));
        // B is still loaded from its first visit, so "B active" follows at once, without "B
        // asleep" and "B set up".
        Assert.StartsWith("A closing, A will end, B active", Change("B"));
    }

    [Fact]
    public void If_a_game_screen_cannot_be_loaded_the_old_screen_stays_and_other_screens_can_be_opened()
    {
        Change("A");
        // The closing hooks of A have already run when the load fails, yet A is neither hidden nor
        // unloaded and remains the current screen.
        Assert.Equal("A closing, A will end", Change("Broken"));
        ExpectFault("half a tree");
        Assert.Equal("A", _manager.CurrentScreenID);
        // No template has this name. The request is still accepted, as Change asserts, and the
        // failure appears only as a fault during loading.
        Change("nowhere");
        ExpectFault("nowhere");
        Change("Unfinished");
        ExpectFault("set up badly");
        Frame();
        Assert.DoesNotContain(Scenes.Opened, scene => scene.Name == "Unfinished");
        Assert.EndsWith("changed B", Change("B"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_overlay_of_a_transition_between_game_screens_is_removed_even_if_the_new_screen_cannot_be_loaded(bool unloadsFirst)
    {
        Scenes.Active.Add(new SceneObject("transitions")
        {
            new TransitionManager { DefaultTransition = new() { WaitForUnloadBeforeLoad = unloadsFirst, Transition = () => new FadeOutTransition() } },
        });
        Assert.Equal("A asleep, A set up, A active, A prepared , shown A, changing A , A opened, A focus, A ready, changed A", Change("A"));
        // If the old screen is unloaded first, A is already hidden when Broken fails. Otherwise
        // the failure comes before A is touched, and the log stops after its closing hooks.
        Assert.Equal(unloadsFirst ? "A closing, A will end, A no focus, hidden A, A asleep" : "A closing, A will end", Change("Broken"));
        ExpectFault("half a tree");
        // With A unloaded first, no current screen is left, so the ID is null; otherwise it is
        // still "A". In both cases BottomUI must have no child left, which would be the overlay.
        Assert.Equal((unloadsFirst ? null : "A", 0), (_manager.CurrentScreenID, _manager.WindowManager!.BottomUI.ChildCount));
        Assert.EndsWith("changed B", Change("B"));
    }

    [Fact]
    public void A_game_screen_whose_lifecycle_hooks_throw_exceptions_can_still_be_opened_and_closed()
    {
        Change("A");
        Assert.EndsWith("hidden A, A asleep, changed Clumsy", Change("Clumsy"));
        ExpectFault("hidden badly"); // a new screen is hidden as soon as it is loaded, before it is shown for the first time
        ExpectFault("shown badly");
        ExpectFault("prepared badly");
        ExpectFault("opened badly");
        // Although OnScreenOpened and OnShow threw, the manager carried on to the step that gives
        // the screen the focus.
        Assert.True(_manager.ActiveSceneController!.HasFocus);
        Assert.EndsWith("changed B", Change("B"));
        ExpectFault("closed badly");
        ExpectFault("hidden badly");
        Frame(2);
        Assert.DoesNotContain("Clumsy", Scenes.Opened.Select(scene => scene.Name));
    }

    [Fact]
    public void Only_the_active_game_screen_receives_the_events_of_UI_windows()
    {
        Change("A");
        var template = new Template(() => new SceneObject("window") { new TestScreens.Window() });
        var window = _manager.WindowManager!.OpenWindowOnRoot(new WindowDefinition { ID = "any", Template = template })!.WindowController;
        // A view in the top UI that is not a window, to check that its events take the same way to
        // the active screen.
        var above = new ParentViewBehaviour();
        _manager.WindowManager!.AddViewToTopUI(new SceneObject("above") { above }, above);
        // A is already open, so the sequence covers a reload of A, a change to B, a reload of B
        // and a return to A while B stays loaded in the background.
        foreach (string screen in (string[])["A", "B", "B", "A"])
        {
            Change(screen);
            // Drops the entries of the change, so that only the two events remain. Exactly two
            // entries are expected: a hidden screen that also listened would add more.
            TestScreens.Log.Value.Clear();
            window.SendGameEvent("any", 7);
            above.SendGameEvent("any", 8);
            Assert.Equal([$"{screen} hears 7", $"{screen} hears 8"], TestScreens.Log.Value);
        }
    }

    [Fact]
    public void Deactivating_the_controller_of_a_game_screen_also_hides_the_other_root_objects_of_that_screen()
    {
        Assert.StartsWith("part hidden, part shown, shown Wide", Change("Wide"));
        // The indices follow the order of the root objects in the Wide template: "beside" first,
        // then "canvas".
        var (other, canvas) = (Scenes.Active.Roots[0], Scenes.Active.Roots[1]);
        // The template gives the canvas neither a CanvasGroup nor a UiRaycaster, but both must be
        // there once the screen is shown. The canvas is judged by its alpha and raycaster, the
        // plain root object by its Active flag.
        Assert.Equal((true, 1, true), (other.Active, canvas.Get<CanvasGroup>()!.Alpha, canvas.Get<UiRaycaster>()!.Enabled));
        _manager.ActiveSceneController!.SetActive(false);
        Assert.Equal((false, 0, false), (other.Active, canvas.Get<CanvasGroup>()!.Alpha, canvas.Get<UiRaycaster>()!.Enabled));
        Change("B");
    }

    /// <summary>
    /// Runs the same callback on showing and on hiding, so a test can react in the middle of
    /// either.
    /// </summary>
    sealed class Host(Action changed) : AViewBehaviour
    {
        protected override void OnShow() => changed();
        protected override void OnHide() => changed();
    }

    [Theory]
    [InlineData(ScreenOcclusionMode.NoAction, true)]
    [InlineData(ScreenOcclusionMode.Hide, false)]
    public void A_game_screen_reactivated_below_a_UI_window_is_visible_after_the_window_has_closed(ScreenOcclusionMode mode, bool isVisibleBelowWindow)
    {
        var screen = new BaseScreenController { OcclusionMode = mode };
        Scenes.Active.Add(new SceneObject("screen") { screen });
        screen.SetActive(true);
        screen.SetOccluded(true);
        // Switching the screen off and on while it is covered must not lose the occlusion: with
        // Hide it comes back invisible, with NoAction visible.
        screen.SetActive(false);
        screen.SetActive(true);
        Assert.Equal(isVisibleBelowWindow, screen.IsVisible);
        screen.SetOccluded(false);
        Assert.True(screen.IsVisible);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_game_screen_ends_in_the_state_of_the_last_SetOccluded_call_even_if_a_view_calls_SetOccluded_in_OnShow_or_OnHide(bool covered)
    {
        var screen = new BaseScreenController { OcclusionMode = ScreenOcclusionMode.Hide };
        bool answers = false;
        Scenes.Active.Add(new SceneObject("screen")
        {
            screen,
            new Host(() =>
            {
                // A nested call, made while the outer SetOccluded is still notifying views. It
                // asks for the same value each time, so the state cannot swing back and forth
                // endlessly.
                if (answers) screen.SetOccluded(!covered);
            }),
        });
        screen.SetActive(true);
        screen.SetOccluded(!covered);
        // Set only now, so that the preparing calls above do not trigger the callback.
        answers = true;
        screen.SetOccluded(covered);
        // The nested call is the last one and wins. For covered = true the outer call hides the
        // screen, OnHide asks for false, and the screen ends up not occluded and visible.
        Assert.Equal((!covered, covered), (screen.IsOccluded, screen.IsVisible));
    }

    [Fact]
    public void A_transition_between_game_screens_can_replace_the_steps_of_the_screen_change()
    {
        Change("A");
        var transitions = new TransitionManager { DefaultTransition = new() { Transition = () => new TestScreens.ShortTransition() } };
        Scenes.Active.Add(new SceneObject("transitions") { transitions });
        // The closing hooks of A and the "changing" entry are missing, because ShortScreenChange
        // does not run the steps that cause them.
        Assert.Equal("B asleep, B set up, A no focus, hidden A, A asleep, B active, B prepared B, shown B, cleared, B opened, B focus, B ready, changed B",
            Change("B"));
        _manager.UseTransitionManager = false;
        Assert.StartsWith("B closing", Change("A"));
    }

    [Theory]
    [InlineData(ReloadMode.UnloadFullyBeforeLoad, false)]
    [InlineData(ReloadMode.UnloadAsyncAndLoadWaitForBoth, false)]
    [InlineData(ReloadMode.LoadThenUnloadAsync, true)]
    [InlineData(ReloadMode.LoadThenWaitForUnloadAsync, true)]
    public void The_reload_mode_of_a_game_screen_determines_whether_its_old_scene_is_unloaded_before_or_after_loading_the_new_one(
        ReloadMode mode, bool isOldStillOpen)
    {
        Change("A");
        var (screen, old) = (_manager.ActiveScreen!, _manager.ActiveScreen!.LoadedScene!);
        bool wasOldStillOpen = false;
        // Samples the old scene at the moment the load result is known, because after the reload
        // it is closed in all four modes.
        screen.OnScreenLoadResultSignal.AddListener(_ => wasOldStillOpen = old.IsOpen);
        var reload = _manager.StartRoutine(screen.ReloadScene(mode));
        Frame(5);
        Assert.Equal((true, isOldStillOpen, true, false), (reload.IsDone, wasOldStillOpen, screen.IsLoaded, old.IsOpen));
        Assert.NotSame(old, screen.LoadedScene);
        Assert.Single(Scenes.Opened, scene => scene.Name == "A");
    }

    [Fact]
    public void An_open_game_screen_has_the_focus_if_there_is_no_WindowManager()
    {
        var alone = new ScreenManager();
        Scenes.Active.Add(new SceneObject("alone") { alone });
        Assert.True(alone.ChangeScreen("A"));
        // The manager is passed in, since this test waits for its own one and not for the one of
        // the constructor.
        WaitFor(alone);
        Assert.True(alone.ActiveSceneController!.HasFocus);
    }

    [Fact]
    public void Destroying_the_ScreenManager_unloads_all_game_screens_including_hidden_ones()
    {
        Change("B");
        // Leaves A active and B loaded but hidden, so both kinds have to be unloaded.
        Change("A");
        bool isOver = false;
        _manager.DestroyManager(() => isOver = true);
        Frame(3);
        Assert.True(isOver && !_manager.Exists());
        Assert.DoesNotContain(Scenes.Opened, scene => scene.Name is "A" or "B");
    }

    [Fact]
    public void Pressing_a_ChangeScreenButton_starts_the_change_to_the_game_screen_of_the_button()
    {
        var button = new SceneObject("button", Rect.Fill()) { new PointerArea(), new Button(), new ChangeScreenButton { ScreenID = "B" } };
        Scenes.Active.Add(new SceneObject("canvas", Rect.Fill()) { new Canvas(), new UiRaycaster(), button });
        Frame();
        Tap(button);
        // Only the start of the change is checked; the test does not wait for it to finish.
        Assert.Equal("B", _manager.NextScreenName);
    }

    [Fact]
    public void Changing_to_the_game_screen_that_is_already_active_loads_this_screen_again()
    {
        Change("A");
        var first = _manager.ActiveSceneController;
        // Here the old instance is closed before the new one is built, and the old name in
        // "changing A " is empty, as if no screen had been open.
        Assert.Equal("A closing, A will end, A asleep, A set up, A active, A prepared , shown A, changing A , A opened, A focus, A ready, changed A",
            Change("A"));
        Assert.NotSame(first, _manager.ActiveSceneController);
    }

    [Fact]
    public void A_game_screen_that_could_not_be_reloaded_can_still_be_opened_later()
    {
        Change("Shaky");
        TestScreens.ShakyFails.Value = true;
        // The second round starts without a loaded Shaky, as the first one has already failed, so
        // both situations are covered.
        for (int i = 0; i < 2; i++)
        {
            Assert.DoesNotContain("changed", Change("Shaky"));
            ExpectFault("shaken");
        }
        TestScreens.ShakyFails.Value = false;
        Assert.Equal("shown Shaky, changing Shaky , changed Shaky", Change("Shaky"));
        // The Shaky template contains no controller, yet the manager must offer an active one that
        // has the focus.
        Assert.True(_manager.ActiveSceneController!.HasFocus);
    }
}
