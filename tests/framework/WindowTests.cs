using System.Collections;

namespace Tests;

public class WindowTests : GameTest
{
    sealed class Probe(WindowTests test) : BaseWindowController
    {
        void Say(string word)
        {
            test.Log.Add(word);
            Do(word);
        }

        void Do(string word)
        {
            if (test._when.Remove(word, out var action)) action(this);
            test._meddle?.Invoke();
        }

        protected override void PrepareToOpenWindow(object? context) => Say("prepare");
        protected override void OnWindowOpening() => Say("opening");
        protected override void OnShow() => Say("shown");
        protected override void OnHide() => Say("hidden");
        protected override void OnWindowOpened() => Say("opened");
        protected override void OnWindowReady() => Say("ready");
        protected override void OnWindowClosing() => Say("closing");
        protected override void OnWindowClosed(bool onPreload) => Say("closed");
        protected override void OnWindowWillBeDestroyed() => Say("end");
        protected override void ShowWindow() => Do("show window");
        protected override void HideWindow() => Do("hide window");
        protected override void OnWindowFocusChange(bool hasFocus) => Do("focus");
        protected override void OnWindowOccludedChange(bool isOccluded) => Do("cover");
    }

    /// <summary>Takes 0.1 s both ways.</summary>
    sealed class Animation(WindowTests test) : AWindowAnimationController
    {
        Tween? _tween;
        public override bool IsOpened => !IsAnimating;
        public override bool IsAnimating => _tween is { IsDone: false };
        public override void SetToOpenedState() { }
        public override void SetToClosedState() { }
        public override void StartOpenAnimation(Action? finished = null) => Play(OnOpenAnimationFinishedSignal.Dispatch, finished);
        public override void StartCloseAnimation(Action? finished = null) => Play(OnCloseAnimationFinishedSignal.Dispatch, finished);
        public override void FinishAnimation() => _tween?.Complete();

        void Play(Action report, Action? finished)
        {
            if (test._when.Remove("animation", out var action)) action(Get<Probe>()!);
            _tween = Tween.To(() => 0, _ => { }, 1, 0.1f).OnComplete(() =>
            {
                _tween = null;
                report();
                finished?.Invoke();
            });
        }
    }

    readonly Dictionary<string, Action<Probe>> _when = [];
    Action? _meddle;
    readonly WindowManager _manager;
    readonly WindowDefinition _kept, _other;

    public WindowTests()
    {
        Template template = new(() => new SceneObject("window", Rect.Fill())
        {
            new Animation(this), new Probe(this) { CloseWindowOnBackPress = true, ReturnValue = new BoolReturnValue { Value = true } },
        });
        _kept = new WindowDefinition { ID = "kept", Template = template, PreloadSetting = WindowPreloadSetting.LoadAndStore };
        _other = new WindowDefinition { ID = "other", Template = template };
        var ahead = new WindowDefinition { ID = "ahead", Template = template, PreloadSetting = WindowPreloadSetting.Preload };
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
        _manager.OnWindowEventSignal.AddListener((kind, _) => Log.Add(kind.ToString()));
    }

    void Play(float seconds = 0.2f) => Frame(10, seconds / 10);

    [Fact]
    public void A_kept_window_lives_again_with_each_opening()
    {
        for (int turn = 0; turn < 2; turn++)
        {
            var window = _manager.OpenWindowOnRoot("kept", onClosedCallback: data => Log.Add($"result {data.Result}"))!;
            Assert.Equal("prepare opening Opening shown", TakeLog());
            Assert.False(_manager.CloseWindow(window));
            Play();
            Assert.Equal("opened Open ready", TakeLog());
            window.WindowController.CloseWindow("yes");
            window.WindowController.CloseWindow("too late");
            Play();
            Assert.Equal("closing Closing hidden closed Closed AllClosed result yes", TakeLog());
            Assert.Equal(1, window.UniqueID);
        }
    }

    [Fact]
    public void A_window_that_closes_itself_while_it_opens_is_gone_for_good()
    {
        _when["prepare"] = window => window.CloseWindow();
        Assert.Null(_manager.OpenWindowOnRoot(_other, onClosedCallback: _ => Log.Add("told")));
        Assert.Equal("prepare closing Closing hidden closed end Closed AllClosed told", TakeLog());
        _when["opened"] = window => window.CloseWindowImmediately();
        _manager.OpenWindowOnRoot(_other);
        Play();
        Assert.Equal("prepare opening Opening shown opened closing Closing hidden closed end Closed AllClosed", TakeLog());
        Assert.Empty(_manager.OpenedWindows);
    }

    [Theory]
    [InlineData("prepare", "prepare closing Closing hidden closed Closed AllClosed told")]
    [InlineData("opened", "prepare opening Opening shown opened closing Closing hidden closed Closed AllClosed told")]
    [InlineData("ready", "prepare opening Opening shown opened Open ready closing Closing hidden closed Closed AllClosed told")]
    public void A_closed_window_may_be_opened_again_at_once(string step, string firstLife)
    {
        var group = (CanvasGroup?)null;
        _when[step] = window => window.CloseWindowImmediately();
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ =>
        {
            Log.Add("told");
            group = _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("told"))!.RootSceneObject.Get<CanvasGroup>();
            Log.Add("|");
        });
        Until(() => group != null);
        Assert.Equal($"{firstLife} prepare opening Opening shown |", TakeLog());
        Assert.True(group!.BlocksPointer);
        Play();
        Assert.Equal("opened Open ready", TakeLog());
        Assert.Single(_manager.OpenedWindows);
    }

    [Fact]
    public void Whoever_hears_that_a_window_is_closed_may_open_it_again()
    {
        bool again = true;
        _manager.OnWindowEventSignal.AddListener((kind, _) =>
        {
            if (kind != WindowEventType.AllClosed || !again) return;
            again = false;
            _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("second"));
        });
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("first"));
        Play();
        TakeLog();
        _manager.CloseWindow(_kept);
        Play(0.4f);
        Assert.Equal("closing Closing hidden closed Closed AllClosed prepare opening Opening shown first opened Open ready", TakeLog());
    }

    [Fact]
    public void A_window_closed_at_once_while_it_opens_closes_only_once()
    {
        _when["ready"] = window => window.CloseWindow("late");
        var window = _manager.OpenWindowOnRoot(_kept, onClosedCallback: data => Log.Add($"result {data.Result}"))!;
        window.WindowController.CloseWindowImmediately("yes");
        Assert.Equal("prepare opening Opening shown closing Closing opened Open ready hidden closed Closed AllClosed result yes", TakeLog());
        _manager.OpenWindowOnRoot(_kept);
        Play();
        Assert.Equal("prepare opening Opening shown opened Open ready", TakeLog());
    }

    [Fact]
    public void Who_waited_for_an_opening_that_never_came_is_not_told_of_the_next()
    {
        _when["prepare"] = window => window.CloseWindow();
        _manager.OpenWindowOnRoot(_kept, onOpenedCallback: _ => Log.Add("first"));
        _manager.OpenWindowOnRoot(_kept, onOpenedCallback: _ => Log.Add("second"));
        TakeLog();
        Play();
        Assert.Equal("opened second Open ready", TakeLog());
    }

    [Fact]
    public void Windows_can_be_made_ahead_and_are_thrown_away_for_who_does_not_want_them_kept()
    {
        _manager.StartRoutine(_manager.PreloadWindowsAsyncRoutine(onProgressCallback: fraction => Log.Add($"{fraction}")));
        Assert.Equal("hidden closed 1", TakeLog());
        _manager.OpenWindowOnRoot("ahead");
        Assert.Equal((1, "prepare opening Opening shown"), (_manager.MainUI.ChildCount, TakeLog()));
        WindowManager.PreloadUserTurnedOn = false;
        _manager.CloseWindowImmediately("ahead");
        Frame();
        Assert.Equal(0, _manager.MainUI.ChildCount);
    }

    [Fact]
    public void A_window_that_fails_leaves_nothing_behind()
    {
        Assert.Null(_manager.OpenWindowOnRoot("broken", onClosedCallback: _ => Log.Add("told")));
        ExpectFault("making the window \"broken\"");
        Assert.Equal("", TakeLog());

        _when["prepare"] = _ => throw new InvalidOperationException("no context");
        Assert.Null(_manager.OpenWindowOnRoot(_other));
        ExpectFault("preparing the window \"other\"");
        Frame();
        Assert.Equal(0, _manager.MainUI.ChildCount);

        foreach (string step in (string[])["closing", "animation"])
        {
            var window = _manager.OpenWindowOnRoot(_other)!;
            Play();
            _when[step] = _ => throw new InvalidOperationException("careless");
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
    public void Whoever_wants_to_hears_why_a_window_did_not_open(string step, bool rethrows)
    {
        WindowManager.RethrowErrorInWindows = rethrows;
        WindowManager.OnWindowError.AddListener(error => Log.Add(error.Message));
        var careless = new InvalidOperationException("careless");
        _when[step] = _ => throw careless;
        if (step == "opening") Assert.NotNull(_manager.OpenWindowOnRoot(_other)); // which keeps no window from opening
        else if (!rethrows) Assert.Null(_manager.OpenWindowOnRoot(_other));
        else Assert.Same(careless, Assert.Throws<InvalidOperationException>(() => _manager.OpenWindowOnRoot(_other)));
        ExpectFault("careless");
        Assert.Contains("careless", Log);
        Assert.Equal(step is "shown" or "animation", Log.Contains("AllClosed")); // told of the opening, the screen awaits it
        _manager.CloseAllWindowsImmediately();
        Frame();
        Assert.Equal((0, 0), (_manager.OpenedWindows.Count, _manager.MainUI.ChildCount));
        Assert.NotNull(_manager.OpenWindowOnRoot(_other));
    }

    [Theory]
    [InlineData("hide window", false)]
    [InlineData("hidden", false)]
    [InlineData("show window", true)]
    [InlineData("shown", true)]
    public void A_window_whose_own_code_fails_harms_no_other(string step, bool isUncovered)
    {
        var lower = _manager.OpenWindowOnRoot(_other)!;
        Play();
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

        void Break() => _when[step] = _ => throw new InvalidOperationException("careless");
    }

    [Theory, InlineData("prepare"), InlineData("opening")]
    public void A_window_that_opens_another_while_it_opens_lies_hidden_below_it(string step)
    {
        var cover = new WindowDefinition { ID = "cover", Template = new(() => Fading(WindowOccludedAction.Hide)) };
        _when[step] = _ => _manager.OpenWindowOnRoot(cover);
        var window = _manager.OpenWindowOnRoot(_other)!;
        Assert.False(window.WindowController.IsVisible);
        Play();
        _manager.CloseWindowImmediately(cover);
        AssertPlayable(window);
    }

    void AssertPlayable(WindowDetail uncovered)
    {
        var group = uncovered.RootSceneObject.Get<CanvasGroup>()!;
        Assert.Equal((1, true, true), (group.Alpha, group.BlocksPointer, group.Interactable));
        Assert.Equal([_manager.WindowDetailInFocus], _manager.OpenedWindows.Where(static window => window.HasFocus));
    }

    [Fact]
    public void A_game_that_ends_while_a_window_closes_still_tells_of_the_close()
    {
        _manager.OpenWindowOnRoot(_other, onClosedCallback: _ => Log.Add("told"));
        _manager.OpenWindowOnRoot(_kept, onClosedCallback: _ => Log.Add("never"));
        Play();
        _manager.CloseWindow(_other);
        TakeLog();
        Run.ShutDown();
        Assert.Contains("told", Log);
        Assert.DoesNotContain("never", Log);
    }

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
    public void A_window_can_open_without_its_animation_and_hears_when_it_is_switched()
    {
        var hasty = new WindowDefinition
        {
            ID = "hasty",
            Template = new(() => new SceneObject("window", Rect.Fill()) { new Animation(this), new Hasty(Log) }),
            PreloadSetting = WindowPreloadSetting.LoadAndStore,
            PoolingBehaviour = WindowHidingBehaviour.Deactivate,
        };
        _manager.PreloadWindowOnce(hasty)!.WindowController.OpenFinishedCallback = () => Log.Add("finished");
        Assert.True(_manager.IsWindowPreloaded(hasty));
        for (int turn = 0; turn < 2; turn++)
        {
            Assert.Equal(WindowState.Opened, _manager.OpenWindowOnRoot(hasty)!.State);
            _manager.CloseWindowImmediately(hasty);
        }
        Assert.Equal("on Opening Open finished Closing off Closed AllClosed on Opening Open Closing off Closed AllClosed", TakeLog());
    }

    [Fact]
    public void A_manager_that_ends_takes_its_windows_with_it()
    {
        _manager.PreloadWindows();
        Assert.True(_manager.WindowsPreloadDone);
        _manager.OpenWindowOnRoot(_kept);
        _manager.DestroyManager();
        Frame();
        Assert.Equal((0, false), (_manager.MainUI.ChildCount, _manager.Exists()));
    }

    [Fact]
    public void A_button_opens_a_window_and_hears_what_the_back_key_made_of_it()
    {
        var button = new Button();
        var opener = new OpenWindowButton { WindowDefinition = _kept, CloseCallbackEvents = data => Log.Add($"result {data.Result}") };
        Scenes.Active.Add(new SceneObject("button") { button, opener });
        button.Press();
        Play();
        _manager.WindowDetailInFocus!.WindowController.HandleBackKeyPress();
        Play();
        Assert.EndsWith("result True", TakeLog());
    }

    [Fact]
    public void A_window_has_a_time_of_its_own()
    {
        var window = _manager.OpenWindowOnRoot(_kept)!.WindowController;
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
    public void Focus_and_cover_follow_the_order_of_drawing()
    {
        var lower = _manager.OpenWindowOnRoot(_kept)!;
        Play();
        Assert.True(lower.HasFocus && _manager.ViewOccluded);
        var middle = _manager.OpenWindowOnRoot(_other)!;
        var child = _manager.OpenWindow(_other, lower)!;
        Play();
        Assert.Equal(
            [lower.RootSceneObject, child.RootSceneObject, middle.RootSceneObject],
            Enumerable.Range(0, 3).Select(_manager.MainUI.Child));
        Assert.True(middle.HasFocus && lower.WindowController.IsOccluded);
        TakeLog();

        _manager.CloseWindowImmediately(lower);
        Assert.False(_manager.IsWindowOpened(child));
        _manager.CloseWindow(middle);
        Play();
        Assert.False(_manager.ViewOccluded);
        Assert.Null(_manager.WindowDetailInFocus);
    }

    [Fact]
    public void Windows_open_and_close_each_other_in_any_order()
    {
        var random = new Random(1);
        int meddlings = 0;
        _meddle = () => // windows also do so from their own hooks
        {
            if (meddlings == 0 || random.Next(6) > 0) return;
            meddlings--;
            Act(random.Next(5));
        };
        for (int life = 0; life < 500; life++)
        {
            for (int deed = 0; deed < 20; deed++)
            {
                meddlings = life % 4;
                int what = random.Next(7);
                if (what < 5) Act(what);
                else Frame(what == 5 ? 1 : 3);
            }
            meddlings = 0;
            Play();
            if (_manager.OpenedWindows.Count > 0) AssertPlayable(_manager.OpenedWindows[^1]);
            _manager.CloseAllWindowsImmediately();
            Assert.Equal((0, null, false), (_manager.OpenedWindows.Count, _manager.WindowDetailInFocus, _manager.ViewOccluded));
        }

        void Act(int what)
        {
            var window = _manager.OpenedWindows is { Count: > 0 } all ? all[random.Next(all.Count)] : null;
            if (what < 3) _manager.OpenWindow(what == 0 ? _other : _kept, window);
            else if (what == 3) _manager.CloseWindow(window);
            else _manager.CloseWindowImmediately(window);
        }
    }

    /// <summary>
    /// Each letter does one thing: a/b opens a window, A/B closes it, x/y closes it at once, a dot is a frame, a dash the time of an animation.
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
    public void A_window_that_is_switched_off_while_nobody_sees_it_lives_like_one_that_is_hidden(string steps)
    {
        string hidden = Live(WindowHidingBehaviour.Hide, WindowOccludedAction.Hide);
        Assert.Contains("ready", hidden);
        Assert.Equal(hidden, Live(WindowHidingBehaviour.Deactivate, WindowOccludedAction.Hide));
        Assert.Equal(hidden, Live(WindowHidingBehaviour.Hide, WindowOccludedAction.Deactivate));
        Assert.Equal(hidden, Live(WindowHidingBehaviour.Deactivate, WindowOccludedAction.Deactivate));

        string Live(WindowHidingBehaviour pooled, WindowOccludedAction covered)
        {
            WindowDefinition[] windows = [.. "ab".Select(letter => new WindowDefinition
            {
                ID = $"{letter}",
                Template = new(() => Fading(covered)),
                PreloadSetting = WindowPreloadSetting.LoadAndStore,
                PoolingBehaviour = pooled,
            })];
            foreach (char step in steps)
            {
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

        static string Describe(WindowDetail window)
        {
            var (sceneObject, controller) = (window.RootSceneObject, window.WindowController);
            var (group, backdrop) = (sceneObject.Get<CanvasGroup>()!, sceneObject.GetInChildren<TextureImage>(inactive: true)!);
            return $"{window.WindowDefinition.ID}:{window.State},{window.HasFocus},{controller.IsVisible},{group.Alpha},{group.Interactable},"
                + $"{group.BlocksPointer},{backdrop.Enabled}";
        }
    }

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

    [Theory]
    [InlineData(720, 1280, 1, 1)]
    [InlineData(960, 1280, 1, 0.75f)]
    [InlineData(720, 2560, 0.5f, 1)]
    public void The_picture_behind_a_window_keeps_its_proportions(float width, float height, float shownWidth, float shownHeight)
    {
        var backdrop = new SceneObject("backdrop", Rect.Fill()) { new TextureImage() }.Add(new WindowBlurredBackground());
        Scenes.Active.Add(backdrop.Object);
        backdrop.CreateBackground();
        Screen.Size = new(width, height);
        Frame();
        Assert.Equal(new(shownWidth, shownHeight), backdrop.Get<TextureImage>()!.Part.Size);
        backdrop.CreateBackground();
        Frame();
        Assert.Equal(new(0, 0, 1, 1), backdrop.Get<TextureImage>()!.Part);
    }

    [Fact]
    public void Pictures_behind_windows_use_the_same_few_textures()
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
            if (i % 3 == 0) backdrop.ReleaseBackground();
            Assert.Equal("will done", TakeLog());
        }
        Assert.InRange(seen.Count, 1, 3);
        backdrop.ReleaseBackground();
        Assert.False(image.Enabled);
    }
}
