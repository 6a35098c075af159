/*
 * Checks the WindowManager and its windows: the order of hooks and events, reuse and preloading,
 * failures, focus and blurred backgrounds. Probe and Animation make up a plain window; Probe logs
 * its hooks in lower case, the manager's events are logged with a capital, and both share one log,
 * so its order is the order of the calls. A test puts an action into _hookActions to close, open
 * or throw in the middle of a step. Play then runs frames until the animations are over, and the
 * log is compared.
 */
using System.Collections;

namespace Tests;

public class WindowTests : GameTest
{
    /// <summary>
    /// A window controller that writes a word for the main hooks and lets a test interfere in any
    /// hook it overrides.
    /// </summary>
    sealed class Probe(WindowTests test) : BaseWindowController
    {
        /// <summary>
        /// Logs before it runs the action, so the word is there even if the action throws or opens
        /// another window that logs words of its own.
        /// </summary>
        void Say(string word)
        {
            test.Log.Add(word);
            Do(word);
        }

        /// <summary>
        /// The action is removed before it runs, so it happens once. Otherwise an action that opens
        /// a window would be called again by the same hook of that window, without end. If it
        /// throws, _actionInEachHook is not reached.
        /// </summary>
        void Do(string word)
        {
            if (test._hookActions.Remove(word, out var action)) action(this);
            test._actionInEachHook?.Invoke();
        }

        protected override void PrepareToOpenWindow(object? context) => Say("prepare");
        protected override void OnWindowOpening() => Say("opening");
        protected override void OnShow() => Say("shown");
        protected override void OnHide() => Say("hidden");
        protected override void OnWindowOpened() => Say("opened");
        protected override void OnWindowReady() => Say("ready");
        protected override void OnWindowClosing() => Say("closing");
        /// <summary>
        /// Logs the same word whether or not the window is closing as part of preloading, so a
        /// preloaded window also leaves "closed" in the log.
        /// </summary>
        protected override void OnWindowClosed(bool onPreload) => Say("closed");
        protected override void OnWindowWillBeDestroyed() => Say("end");
        /// <summary>
        /// This hook and the three below run actions but log nothing, which keeps the expected logs
        /// short. Their words contain no log entry but serve as keys of _hookActions.
        /// </summary>
        protected override void ShowWindow() => Do("show window");
        protected override void HideWindow() => Do("hide window");
        protected override void OnWindowFocusChange(bool hasFocus) => Do("focus");
        protected override void OnWindowOccludedChange(bool isOccluded) => Do("cover");
    }

    /// <summary>An animation that takes 0.1 seconds to open and 0.1 seconds to close a window.</summary>
    sealed class Animation(WindowTests test) : AWindowAnimationController
    {
        Tween? _tween;
        public override bool IsOpened => !IsAnimating;
        /// <summary>
        /// Playing sets _tween back to null at its end, so null and a finished tween both count as
        /// not animating.
        /// </summary>
        public override bool IsAnimating => _tween is { IsDone: false };
        public override void SetToOpenedState() { }
        public override void SetToClosedState() { }
        public override void StartOpenAnimation(Action? finished = null) => Play(OnOpenAnimationFinishedSignal.Dispatch, finished);
        public override void StartCloseAnimation(Action? finished = null) => Play(OnCloseAnimationFinishedSignal.Dispatch, finished);
        /// <summary>
        /// Without a running tween this does nothing.
        /// </summary>
        public override void FinishAnimation() => _tween?.Complete();

        /// <summary>
        /// The "animation" action runs before the tween exists, so an exception there means that no
        /// animation starts and no end is reported. The tween changes no value and just measures
        /// 0.1 seconds. At its end _tween is cleared first, so that listeners already see
        /// IsAnimating as false; the signal precedes the callback.
        /// </summary>
        void Play(Action report, Action? finished)
        {
            if (test._hookActions.Remove("animation", out var action)) action(Get<Probe>()!);
            _tween = Tween.To(() => 0, _ => { }, 1, 0.1f).OnComplete(() =>
            {
                _tween = null;
                report();
                finished?.Invoke();
            });
        }
    }

    /// <summary>
    /// Maps the word of a hook to an action for its next call. The word "animation" stands for the
    /// start of an opening or closing animation.
    /// </summary>
    readonly Dictionary<string, Action<Probe>> _hookActions = [];
    /// <summary>
    /// Unlike the actions above, this one stays in place and runs in every hook of every Probe
    /// until the test ends.
    /// </summary>
    Action? _actionInEachHook;
    readonly WindowManager _manager;
    readonly WindowDefinition _kept, _other;

    public WindowTests()
    {
        // The factory captures this test, so windows made at any time write to its log.
        // ReturnValue is what a window reports when the back key closes it.
        Template template = new(() => new SceneObject("window", Rect.Fill())
        {
            new Animation(this), new Probe(this) { CloseWindowOnBackPress = true, ReturnValue = new BoolReturnValue { Value = true } },
        });
        // The windows differ in what happens after closing: "kept" is stored and opened again as
        // the same instance, while "other" is destroyed, which adds the word "end" to its log.
        _kept = new WindowDefinition { ID = "kept", Template = template, PreloadSetting = WindowPreloadSetting.LoadAndStore };
        _other = new WindowDefinition { ID = "other", Template = template };
        var ahead = new WindowDefinition { ID = "ahead", Template = template, PreloadSetting = WindowPreloadSetting.Preload };
        // Fails while the window is being made, before there is a controller that could be told
        // about it.
        var broken = new WindowDefinition { ID = "broken", Template = new Template(() => throw new InvalidOperationException("no picture")) };
        var (top, main, bottom) = (new SceneObject("top"), new SceneObject("main"), new SceneObject("bottom") { new Canvas() });
        _manager = new WindowManager
        {
            TopUI = top,
            MainUI = main,
            BottomUI = bottom,
            WindowDefinitions = [_kept, _other, ahead, broken],
            PreloadWindowsOnStart = false,
        };
        Scenes.Active.Add(new SceneObject("windows", Rect.Fill()) { bottom, main, top, _manager });
        // Sends the manager's events to the log that the hooks use, for example "Opening" after
        // the hook's "opening".
        _manager.OnWindowEventSignal.AddListener((kind, _) => Log.Add(kind.ToString()));
    }

    /// <summary>
    /// Splits the time into ten frames. The default of 0.2 seconds is twice the length of an
    /// animation, so an opening or a closing is over afterwards.
    /// </summary>
    void Play(float seconds = 0.2f) => Frame(10, seconds / 10);

    [Fact]
    public void A_reused_window_calls_its_hooks_in_the_same_order_each_time_it_is_opened()
    {
        for (int turn = 0; turn < 2; turn++)
        {
            var window = _manager.OpenWindowOnRoot("kept", onClosedCallback: data => Log.Add($"result {data.Result}"))!;
            Assert.Equal("prepare opening Opening shown", TakeLog());
            // The opening animation is still running, so the request is refused and changes
            // nothing.
            Assert.False(_manager.CloseWindow(window));
            Play();
            Assert.Equal("opened Open ready", TakeLog());
            window.WindowController.CloseWindow("yes");
            // The window is closing already, so this result is ignored and the callback receives
            // "yes".
            window.WindowController.CloseWindow("too late");
            Play();
            Assert.Equal("closing Closing hidden closed Closed AllClosed result yes", TakeLog());
            // The number is the same in both rounds, as the stored window is reused and not made
            // anew.
            Assert.Equal(1, window.UniqueID);
        }
    }

    [Fact]
    public void A_window_that_closes_itself_while_it_opens_is_removed()
    {
        // Closing in the first hook makes OpenWindowOnRoot return null. The log has no "Opening"
        // but still the complete closing sequence, and the callback is told.
        _hookActions["prepare"] = window => window.CloseWindow();
        Assert.Null(_manager.OpenWindowOnRoot(_other, onClosedCallback: _ => Log.Add("told")));
        Assert.Equal("prepare closing Closing hidden closed end Closed AllClosed told", TakeLog());
        // Closing in the hook "opened" comes before the event Open, so neither "Open" nor "ready"
        // follows.
        _hookActions["opened"] = window => window.CloseWindowImmediately();
        _manager.OpenWindowOnRoot(_other);
        Play();
        Assert.Equal("prepare opening Opening shown opened closing Closing hidden closed end Closed AllClosed", TakeLog());
        Assert.Empty(_manager.OpenedWindows);
    }

    [Theory]
    [InlineData("prepare", "prepare closing Closing hidden closed Closed AllClosed told")]
    [InlineData("opened", "prepare opening Opening shown opened closing Closing hidden closed Closed AllClosed told")]
    [InlineData("ready", "prepare opening Opening shown opened Open ready closing Closing hidden closed Closed AllClosed told")]
    public void A_window_can_be_opened_again_by_the_callback_that_is_called_when_it_closes(string step, string firstLife)
    {
        var group = (CanvasGroup?)null;
        // Runs in the first life alone, because Do removes the action; the window that the
        // callback opens can therefore open normally.
        _hookActions[step] = window => window.CloseWindowImmediately();
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ =>
        {
            Log.Add("told");
            group = _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("told"))!.RootSceneObject.Get<CanvasGroup>();
            Log.Add("|");
        });
        // If the step is "prepare", the window has closed and reopened by now. The other steps
        // come after the opening animation and need frames.
        Until(() => group != null);
        Assert.Equal($"{firstLife} prepare opening Opening shown |", TakeLog());
        // The end of the first life must not turn off input for the second, which uses the same
        // instance and the same group.
        Assert.True(group!.BlocksPointer);
        Play();
        Assert.Equal("opened Open ready", TakeLog());
        Assert.Single(_manager.OpenedWindows);
    }

    [Fact]
    public void A_listener_of_the_event_AllClosed_can_open_the_closed_window_again()
    {
        bool again = true;
        _manager.OnWindowEventSignal.AddListener((kind, _) =>
        {
            if (kind != WindowEventType.AllClosed || !again) return;
            // Cleared before the window is opened, so the listener acts on the first AllClosed and
            // ignores later ones.
            again = false;
            _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("second"));
        });
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("first"));
        Play();
        TakeLog();
        _manager.CloseWindow(_kept);
        Play(0.4f);
        // The window is opened again before the callback of its first life has run. That callback
        // must survive the reopening: "first" is still logged, and "second" is not, since the
        // second life has not ended.
        Assert.Equal("closing Closing hidden closed Closed AllClosed prepare opening Opening shown first opened Open ready", TakeLog());
    }

    [Fact]
    public void If_a_UI_window_is_closed_while_it_opens_another_attempt_to_close_it_has_no_effect()
    {
        // Tries to close the window once more while the immediate closing below completes the
        // interrupted opening. The log therefore shows "opened Open ready" after "closing
        // Closing", and the result stays "yes".
        _hookActions["ready"] = window => window.CloseWindow("late");
        var window = _manager.OpenWindowOnRoot(_kept, onClosedCallback: data => Log.Add($"result {data.Result}"))!;
        window.WindowController.CloseWindowImmediately("yes");
        Assert.Equal("prepare opening Opening shown closing Closing opened Open ready hidden closed Closed AllClosed result yes", TakeLog());
        // The late attempt must not be remembered either: the next opening runs through to
        // "ready".
        _manager.OpenWindowOnRoot(_kept);
        Play();
        Assert.Equal("prepare opening Opening shown opened Open ready", TakeLog());
    }

    [Fact]
    public void If_the_opening_of_a_window_was_cancelled_its_callback_is_not_called_by_the_next_opening()
    {
        _hookActions["prepare"] = window => window.CloseWindow();
        // This opening ends in its first hook, so its callback must be discarded and not kept with
        // the stored instance, where the next opening would call it.
        _manager.OpenWindowOnRoot(_kept, onOpenedCallback: _ => Log.Add("first"));
        _manager.OpenWindowOnRoot(_kept, onOpenedCallback: _ => Log.Add("second"));
        TakeLog();
        Play();
        Assert.Equal("opened second Open ready", TakeLog());
    }

    [Fact]
    public void A_preloaded_window_is_destroyed_after_closing_if_preloading_was_turned_off()
    {
        // Of the four definitions "ahead" alone is loaded, so the one progress value is 1.
        // Preloading hides and closes the window without opening it first.
        _manager.StartRoutine(_manager.PreloadWindowsAsyncRoutine(onProgressCallback: fraction => Log.Add($"{fraction}")));
        Assert.Equal("hidden closed 1", TakeLog());
        _manager.OpenWindowOnRoot("ahead");
        // The child count of 1 shows that opening took the preloaded object and made no second
        // one.
        Assert.Equal((1, "prepare opening Opening shown"), (_manager.MainUI.ChildCount, TakeLog()));
        WindowManager.PreloadUserTurnedOn = false;
        _manager.CloseWindowImmediately("ahead");
        // The closed window is gone from the hierarchy after a frame, hence the wait before
        // counting.
        Frame();
        Assert.Equal(0, _manager.MainUI.ChildCount);
    }

    [Fact]
    public void A_window_that_throws_an_exception_while_opening_or_closing_is_removed()
    {
        // A failing template yields null, no hooks, no events and no callback, just the reported
        // fault.
        Assert.Null(_manager.OpenWindowOnRoot("broken", onClosedCallback: _ => Log.Add("told")));
        ExpectFault("making the window \"broken\"");
        Assert.Equal("", TakeLog());

        _hookActions["prepare"] = _ => throw new InvalidOperationException("no context");
        Assert.Null(_manager.OpenWindowOnRoot(_other));
        ExpectFault("preparing the window \"other\"");
        Frame();
        Assert.Equal(0, _manager.MainUI.ChildCount);

        // The action is set after the opening is over, so it strikes during closing: once in the
        // hook, once at the start of the closing animation. The window must leave the list in both
        // cases.
        foreach (string step in (string[])["closing", "animation"])
        {
            var window = _manager.OpenWindowOnRoot(_other)!;
            Play();
            _hookActions[step] = _ => throw new InvalidOperationException("careless");
            window.WindowController.CloseWindow();
            Play();
            ExpectFault("careless");
            Assert.Empty(_manager.OpenedWindows);
        }
    }

    [Theory]
    [InlineData("prepare", false)]
    [InlineData("prepare", true)]
    [InlineData("shown", true)]
    [InlineData("animation", false)]
    [InlineData("animation", true)]
    [InlineData("opening", true)]
    public void An_exception_that_keeps_a_UI_window_from_opening_is_reported_and_rethrown_if_RethrowErrorInWindows_is_set(string step, bool rethrows)
    {
        // With this flag the caller gets the same exception object and not a wrapper; without it
        // the call returns null. The fault is reported and OnWindowError is raised in both modes.
        WindowManager.RethrowErrorInWindows = rethrows;
        WindowManager.OnWindowError.AddListener(error => Log.Add(error.Message));
        var careless = new InvalidOperationException("careless");
        _hookActions[step] = _ => throw careless;
        if (step == "opening") Assert.NotNull(_manager.OpenWindowOnRoot(_other)); // OnWindowOpening throws here, but the window still opens
        else if (!rethrows) Assert.Null(_manager.OpenWindowOnRoot(_other));
        else Assert.Same(careless, Assert.Throws<InvalidOperationException>(() => _manager.OpenWindowOnRoot(_other)));
        ExpectFault("careless");
        Assert.Contains("careless", Log);
        // after a failure, the event AllClosed is sent only if the event Opening was sent before
        Assert.Equal(step is "shown" or "animation", Log.Contains("AllClosed"));
        _manager.CloseAllWindowsImmediately();
        Frame();
        Assert.Equal((0, 0), (_manager.OpenedWindows.Count, _manager.MainUI.ChildCount));
        // After the failure the manager has no leftovers and can open the same definition again,
        // as the throwing action has been used up.
        Assert.NotNull(_manager.OpenWindowOnRoot(_other));
    }

    [Theory]
    [InlineData("hide window", false)]
    [InlineData("hidden", false)]
    [InlineData("show window", true)]
    [InlineData("shown", true)]
    public void An_exception_while_a_window_is_shown_or_hidden_does_not_affect_other_windows(string step, bool isUncovered)
    {
        var lower = _manager.OpenWindowOnRoot(_other)!;
        Play();
        // The hiding cases are prepared before the upper window opens. The showing cases must wait
        // until it is open, because its own opening runs the hook "shown" and would use up the
        // action.
        if (!isUncovered) Break();
        var upper = _manager.OpenWindowOnRoot(_kept)!;
        Play();
        Assert.Equal(WindowState.Opened, upper.State);
        if (isUncovered) Break();
        _manager.CloseWindow(upper);
        Play();
        ExpectFault("careless");
        Assert.Equal([lower], _manager.OpenedWindows);
        AssertPlayable(lower);

        void Break() => _hookActions[step] = _ => throw new InvalidOperationException("careless");
    }

    [Theory, InlineData("prepare"), InlineData("opening")]
    public void A_window_that_opens_another_window_in_its_opening_hooks_is_hidden_below_that_window(string step)
    {
        // Its windows contain a Probe too. They do not open covers in turn, because the action is
        // removed before it runs.
        var cover = new WindowDefinition { ID = "cover", Template = new(() => Fading(WindowOccludedAction.Hide)) };
        _hookActions[step] = _ => _manager.OpenWindowOnRoot(cover);
        var window = _manager.OpenWindowOnRoot(_other)!;
        // The cover was opened in the middle of this window's own opening, which must not make the
        // window visible afterwards.
        Assert.False(window.WindowController.IsVisible);
        Play();
        _manager.CloseWindowImmediately(cover);
        AssertPlayable(window);
    }

    /// <summary>
    /// Requires that the window is visible and accepts input, and that the one window with the
    /// focus is the one the manager names. No focused window or two of them would both fail.
    /// </summary>
    void AssertPlayable(WindowDetail uncovered)
    {
        var group = uncovered.RootSceneObject.Get<CanvasGroup>()!;
        Assert.Equal((1, true, true), (group.Alpha, group.BlocksPointer, group.Interactable));
        Assert.Equal([_manager.WindowDetailInFocus], _manager.OpenedWindows.Where(static window => window.HasFocus));
    }

    [Fact]
    public void Quitting_the_game_while_a_UI_window_is_closing_still_calls_the_closed_callback_of_that_window()
    {
        _manager.OpenWindowOnRoot(_other, onClosedCallback: _ => Log.Add("told"));
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("never"));
        Play();
        // The animation has started but no frame follows, so at shutdown this window is still
        // closing. The other one is just open, and its callback must stay silent.
        _manager.CloseWindow(_other);
        TakeLog();
        Run.ShutDown();
        Assert.Contains("told", Log);
        Assert.DoesNotContain("never", Log);
    }

    /// <summary>
    /// Opens without an animation by passing its opening handler on to the immediate one. It logs
    /// "on" and "off" after the base class has done its part.
    /// </summary>
    sealed class Hasty(List<string> log) : BaseWindowController
    {
        protected override void WindowOpeningHandler(Action openingFinished) => WindowOpeningImmediatelyHandler(openingFinished);

        protected override void ActivateWindow()
        {
            base.ActivateWindow();
            log.Add("on");
        }

        protected override void DeactivateWindow()
        {
            base.DeactivateWindow();
            log.Add("off");
        }
    }

    [Fact]
    public void A_window_can_skip_its_opening_animation_and_is_deactivated_after_closing()
    {
        var hasty = new WindowDefinition
        {
            ID = "hasty",
            Template = new(() => new SceneObject("window", Rect.Fill()) { new Animation(this), new Hasty(Log) }),
            PreloadSetting = WindowPreloadSetting.LoadAndStore,
            PoolingBehaviour = WindowHidingBehaviour.Deactivate,
        };
        // Set on the stored controller, this callback is used by one opening: "finished" appears
        // in the first round and not in the second.
        _manager.PreloadWindowOnce(hasty)!.WindowController.OpenFinishedCallback = () => Log.Add("finished");
        Assert.True(_manager.IsWindowPreloaded(hasty));
        for (int turn = 0; turn < 2; turn++)
        {
            // No frame has run, so the state can be Opened just because the animation is skipped.
            Assert.Equal(WindowState.Opened, _manager.OpenWindowOnRoot(hasty)!.State);
            _manager.CloseWindowImmediately(hasty);
        }
        Assert.Equal("on Opening Open finished Closing off Closed AllClosed on Opening Open Closing off Closed AllClosed", TakeLog());
    }

    [Fact]
    public void Destroying_the_WindowManager_destroys_its_UI_windows()
    {
        _manager.PreloadWindows();
        Assert.True(_manager.WindowsPreloadDone);
        _manager.OpenWindowOnRoot(_kept);
        _manager.DestroyManager();
        Frame();
        // Covers both kinds of windows, the one that is open and the one that was preloaded and
        // never opened.
        Assert.Equal((0, false), (_manager.MainUI.ChildCount, _manager.Exists()));
    }

    [Fact]
    public void OpenWindowButton_opens_a_window_and_receives_the_result_when_the_back_key_closes_the_window()
    {
        var button = new Button();
        var opener = new OpenWindowButton { WindowDefinition = _kept, CloseCallbackEvents = data => Log.Add($"result {data.Result}") };
        Scenes.Active.Add(new SceneObject("button") { button, opener });
        button.Press();
        Play();
        // The back key supplies no result of its own, so the callback gets the value true from the
        // window's ReturnValue.
        _manager.WindowDetailInFocus!.WindowController.HandleBackKeyPress();
        Play();
        Assert.EndsWith("result True", TakeLog());
    }

    [Fact]
    public void WaitForSecondsWindow_follows_the_time_scale_of_its_window()
    {
        var window = _manager.OpenWindowOnRoot(_kept)!.WindowController;
        // At half speed a wait of 1 second takes 2 real seconds: after 18 frames of 0.1 seconds it
        // is still running, after 21 it is over.
        window.WindowTimeScale = 0.5f;
        window.StartRoutine(Wait());
        Frame(18);
        Assert.DoesNotContain("waited", Log);
        Frame(3);
        Assert.Contains("waited", Log);

        IEnumerator Wait()
        {
            yield return new WaitForSecondsWindow(window, 1);
            Log.Add("waited");
        }
    }

    [Fact]
    public void The_UI_window_that_is_drawn_last_has_the_focus_and_occludes_the_others()
    {
        var lower = _manager.OpenWindowOnRoot(_kept)!;
        Play();
        Assert.True(lower.HasFocus && _manager.ViewOccluded);
        var middle = _manager.OpenWindowOnRoot(_other)!;
        // Opened last but as a child of the lower window, so it is drawn directly above its parent
        // and below "middle", which keeps the focus.
        var child = _manager.OpenWindow(_other, lower)!;
        Play();
        Assert.Equal(
            [lower.RootSceneObject, child.RootSceneObject, middle.RootSceneObject],
            Enumerable.Range(0, 3).Select(_manager.MainUI.Child));
        Assert.True(middle.HasFocus && lower.WindowController.IsOccluded);
        TakeLog();

        // Closing a parent closes its child as well.
        _manager.CloseWindowImmediately(lower);
        Assert.False(_manager.IsWindowOpened(child));
        _manager.CloseWindow(middle);
        Play();
        Assert.False(_manager.ViewOccluded);
        Assert.Null(_manager.WindowDetailInFocus);
    }

    [Fact]
    public void After_UI_windows_open_and_close_each_other_at_random_the_top_window_accepts_clicks_and_all_windows_can_be_closed()
    {
        // The fixed seed makes the sequence repeatable, so a failure can be reproduced.
        var random = new Random(1);
        int actionsLeft = 0;
        _actionInEachHook = () => // opens and closes windows even while another window is opening or closing
        {
            // Acts in about one of six hooks. An action can trigger further hooks and so further
            // actions; the count in actionsLeft ends this recursion.
            if (actionsLeft == 0 || random.Next(6) > 0) return;
            actionsLeft--;
            Act(random.Next(5));
        };
        for (int round = 0; round < 500; round++)
        {
            for (int turn = 0; turn < 20; turn++)
            {
                // Allows 0 to 3 nested actions in a turn, depending on the round, so that one
                // round in four has none.
                actionsLeft = round % 4;
                int choice = random.Next(7);
                if (choice < 5) Act(choice);
                else Frame(choice == 5 ? 1 : 3);
            }
            // Stops nested actions, so that the windows can settle before the checks and closing
            // everything opens nothing new.
            actionsLeft = 0;
            Play();
            if (_manager.OpenedWindows.Count > 0) AssertPlayable(_manager.OpenedWindows[^1]);
            _manager.CloseAllWindowsImmediately();
            Assert.Equal((0, null, false), (_manager.OpenedWindows.Count, _manager.WindowDetailInFocus, _manager.ViewOccluded));
        }

        // The random window is the parent when opening and the target when closing; it is null if
        // none is open. The numbers 0 to 2 open a window, 3 closes one and 4 closes one
        // immediately.
        void Act(int choice)
        {
            var window = _manager.OpenedWindows is { Count: > 0 } all ? all[random.Next(all.Count)] : null;
            if (choice < 3) _manager.OpenWindow(choice == 0 ? _other : _kept, window);
            else if (choice == 3) _manager.CloseWindow(window);
            else _manager.CloseWindowImmediately(window);
        }
    }

    /// <summary>
    /// Each letter is a step: a/b opens a window, A/B closes it, x/y closes it immediately, a dot waits one frame and a dash ten frames.
    /// </summary>
    [Theory]
    [InlineData("a-A-a-A-")]
    [InlineData("a-b-B-A-")]
    [InlineData("a-b-A-B-")]
    [InlineData("a-b-x.B-a-A-")]
    [InlineData("ab-B-A-")]
    [InlineData("a.b-A.B-a-")]
    [InlineData("ab-A-B-a-")]
    [InlineData("a-b-A.B.-a-")]
    [InlineData("a-A.b-a-")]
    [InlineData("a-A.by-")]
    [InlineData("a-bAy-")]
    public void Opening_and_closing_UI_windows_gives_the_same_states_and_focus_whether_hidden_windows_are_deactivated_or_stay_active(string steps)
    {
        // The run in which windows are merely hidden is the standard for the other three. The
        // check for "ready" makes sure that windows really opened, since two empty logs would be
        // equal as well.
        string hidden = PlaySteps(WindowHidingBehaviour.Hide, WindowOccludedAction.Hide);
        Assert.Contains("ready", hidden);
        Assert.Equal(hidden, PlaySteps(WindowHidingBehaviour.Deactivate, WindowOccludedAction.Hide));
        Assert.Equal(hidden, PlaySteps(WindowHidingBehaviour.Hide, WindowOccludedAction.Deactivate));
        Assert.Equal(hidden, PlaySteps(WindowHidingBehaviour.Deactivate, WindowOccludedAction.Deactivate));

        string PlaySteps(WindowHidingBehaviour pooled, WindowOccludedAction covered)
        {
            // Made anew for each run, so that a run does not reuse the stored windows of the one
            // before, which have other settings.
            WindowDefinition[] windows = [.. "ab".Select(letter => new WindowDefinition
            {
                ID = $"{letter}",
                Template = new(() => Fading(covered)),
                PreloadSetting = WindowPreloadSetting.LoadAndStore,
                PoolingBehaviour = pooled,
            })];
            foreach (char step in steps)
            {
                // The letters a, A and x mean the first window. Everything else gives the second,
                // which is not used if the step is a wait.
                var window = windows["aAx".Contains(step) ? 0 : 1];
                if (step is 'a' or 'b') _manager.OpenWindowOnRoot(window);
                else if (step is 'A' or 'B') _manager.CloseWindow(window);
                else if (step is 'x' or 'y') _manager.CloseWindowImmediately(window);
                else Frame(step == '.' ? 1 : 10);
                Log.Add($"|{step}");
                Log.AddRange(_manager.OpenedWindows.Select(Describe));
            }
            _manager.CloseAllWindowsImmediately();
            return TakeLog();
        }

        // Turns the state of a window into text such as "a:Opened,True,True,1", followed by its
        // input flags and the backdrop, so that runs can be compared as strings. The search
        // includes inactive objects, because a deactivated window would otherwise seem to have no
        // backdrop.
        static string Describe(WindowDetail window)
        {
            var (sceneObject, controller) = (window.RootSceneObject, window.WindowController);
            var (group, backdrop) = (sceneObject.Get<CanvasGroup>()!, sceneObject.GetInChildren<TextureImage>(inactive: true)!);
            return $"{window.WindowDefinition.ID}:{window.State},{window.HasFocus},{controller.IsVisible},{group.Alpha},{group.Interactable},"
                + $"{group.BlocksPointer},{backdrop.Enabled}";
        }
    }

    /// <summary>
    /// Builds a window with a fade of 0.2 seconds and a blurred backdrop. The parameter decides
    /// whether it is hidden or deactivated when another window covers it.
    /// </summary>
    SceneObject Fading(WindowOccludedAction covered)
    {
        var content = new SceneObject("content") { new CanvasGroup() };
        var fade = new TweenWindowAnimationPreset { Content = [new TweenCanvasGroupAnimation { Duration = new(0, 0.2f) }] };
        var backdrop = new SceneObject("backdrop", Rect.Fill()) { new TextureImage() }.Add(new WindowBlurredBackground());
        return new("window", Rect.Fill())
        {
            content,
            backdrop,
            new WindowAnimationPresetsController { Content = content, OpenAnimationPreset = fade },
            new Probe(this)
            {
                BlurredBackground = backdrop,
                ActionOnBeingOccluded = covered,
                WindowOccludesView = WindowOccludingView.SinceOpening,
            },
        };
    }

    /// <summary>
    /// The picture is taken at 720 x 1280. At 960 x 1280 it must grow by 960 / 720 to fill the
    /// width and becomes about 1707 high, of which 1280 are visible: 0.75. At 720 x 2560 it
    /// doubles, and half of its width is visible.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 1, 1)]
    [InlineData(960, 1280, 1, 0.75f)]
    [InlineData(720, 2560, 0.5f, 1)]
    public void The_blurred_background_of_a_UI_window_keeps_its_proportions_when_the_application_window_is_resized(
        float width, float height, float shownWidth, float shownHeight)
    {
        var backdrop = new SceneObject("backdrop", Rect.Fill()) { new TextureImage() }.Add(new WindowBlurredBackground());
        Scenes.Active.Add(backdrop.Object);
        backdrop.CreateBackground();
        Screen.Size = new(width, height);
        Frame();
        Assert.Equal(new(shownWidth, shownHeight), backdrop.Get<TextureImage>()!.Part.Size);
        // A picture taken at the new size fits exactly, so all of it is shown again.
        backdrop.CreateBackground();
        Frame();
        Assert.Equal(new(0, 0, 1, 1), backdrop.Get<TextureImage>()!.Part);
    }

    [Fact]
    public void Blurred_backgrounds_of_windows_reuse_at_most_three_textures()
    {
        var image = new TextureImage();
        var backdrop = new SceneObject("backdrop", Rect.Fill()) { image }.Add(new WindowBlurredBackground());
        Scenes.Active.Add(backdrop.Object);
        CachedRenderTextures.SignalWillRenderBlurredBackground.AddListener(() => Log.Add("will"));
        CachedRenderTextures.SignalBlurredBackgroundRenderingFinished.AddListener(() => Log.Add("done"));
        var seen = new HashSet<Texture?>();
        for (int i = 0; i < 20; i++)
        {
            backdrop.CreateBackground();
            Assert.True(image.Enabled);
            seen.Add(image.Texture);
            // Releases the texture in every third round and otherwise asks for a new background
            // while the old one is in use, so both ways have to stay within three textures.
            if (i % 3 == 0) backdrop.ReleaseBackground();
            Assert.Equal("will done", TakeLog());
        }
        Assert.InRange(seen.Count, 1, 3);
        backdrop.ReleaseBackground();
        Assert.False(image.Enabled);
    }
}
