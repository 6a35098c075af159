namespace Framework;

/// <summary>When a window hides everything under it.</summary>
public enum WindowOccludingView { Never, SinceOpening, SinceOpened }

/// <summary>What a window does while another one covers it.</summary>
public enum WindowOccludedAction { None, Hide, Deactivate }

/// <summary>Answers to the back key while it has the focus.</summary>
public interface IBackKeyHandler
{
    void HandleBackKeyPress();
}

/// <summary>
/// Base of every window, on the root of its template. Life of an opening: prepared with its context → opening → opened → ready (open
/// and in focus) → closing → closed. The same window may be opened again: each opening sets everything.
/// </summary>
public abstract partial class BaseWindowController : BaseParentViewBehaviour, IRootParentBehaviour, IBackKeyHandler
{
    CanvasGroup _group = null!;
    UiRaycaster _raycaster = null!;
    AWindowAnimationController? _animation;
    Action? _openFinished;
    bool _isSwitchedOn, _isReady, _isAway, _blockedPointer, _isOccluded, _hasFocus, _isInteractive = true;
    WindowState _state;

    /// <summary>For waits that are measured in the window's own time.</summary>
    public float WindowTimeScale { get; set; } = 1;
    public bool CloseWindowOnBackPress { get; set; }

    /// <summary>The result when the back key closes the window.</summary>
    public ACustomReturnValue? ReturnValue { get; init; }

    /// <summary>None takes the one on the same object, if any.</summary>
    public AWindowAnimationController? AnimationController { get; init; }
    public AWindowBlurredBackground? BlurredBackground { get; set; }
    public WindowOccludingView WindowOccludesView { get; init; } = WindowOccludingView.SinceOpened;
    public WindowOccludedAction ActionOnBeingOccluded { get; init; } = WindowOccludedAction.Hide;

    /// <summary>Run once, when the opening has been played.</summary>
    public Action? OpenFinishedCallback { get; set; }

    public Signal SignalOnWindowClosing { get; } = new();

    public int UniqueWindowID { get; internal set; } = -1;
    internal WindowManager? Manager { get; set; }

    public WindowState State
    {
        get => _state;
        internal set
        {
            _state = value;
            RestWhileCovered();
            Hook(OnWindowStateChange);
        }
    }

    public bool HasFocus
    {
        get => _hasFocus;
        internal set
        {
            _hasFocus = value;
            WindowManager.InvokeHook(OnWindowFocusChange, value, "window");
            Hook(OnWindowStateChange);
            CheckReadyState();
        }
    }

    public bool IsOccluded
    {
        get => _isOccluded;
        internal set
        {
            if (_isOccluded == value) return;
            _isOccluded = value;
            WindowManager.InvokeHook(OnWindowOccludedChange, value, "window");
            if (_isOccluded == value) Hook(FollowOcclusion); // its own hook may have opened or closed others
            Hook(OnWindowStateChange);
        }
    }

    /// <summary>The window's own wish; it also has to be visible and at rest.</summary>
    public bool Interactive
    {
        get => _isInteractive;
        set
        {
            _isInteractive = value;
            UpdateInteractiveState();
        }
    }

    internal void BeginOpening(object? context)
    {
        using (BeginSubscriptions(Until.Released)) PrepareToOpenWindow(context);
    }

    internal void EndOpening(bool onPreload)
    {
        try
        {
            OnWindowClosed(onPreload);
        }
        finally
        {
            EndSubscriptions(Until.Released);
        }
    }

    /// <summary>Once for each opening, with what the opener handed over. An error here makes the opening fail.</summary>
    protected internal virtual void PrepareToOpenWindow(object? context) { }
    protected virtual void OnWindowFocusChange(bool hasFocus) { }
    protected virtual void OnWindowOccludedChange(bool isOccluded) { }

    /// <summary>After every change of state, focus or occlusion.</summary>
    protected virtual void OnWindowStateChange() { }
    protected internal virtual void OnWindowOpening() { }

    /// <summary>The opening has been played. An animated close is still refused here.</summary>
    protected virtual void OnWindowOpened() { }

    /// <summary>Open and in focus, for the first time in this opening.</summary>
    protected virtual void OnWindowReady() { }
    protected internal virtual void OnWindowClosing() => SignalOnWindowClosing.Dispatch();
    protected internal virtual void OnWindowClosed(bool onPreload) { }
    protected internal virtual void OnWindowWillBeDestroyed() { }

    public virtual void HandleBackKeyPress()
    {
        if (CloseWindowOnBackPress) CloseWindow(ReturnValue?.GetValue());
    }

    public void CloseWindow(object? result = null, Action<WindowReturnData>? onCloseCallback = null) =>
        Manager.OrNull()?.OnCloseRequest(this, immediately: false, result, onCloseCallback);

    public void CloseWindowImmediately(object? result = null, Action<WindowReturnData>? onCloseCallback = null) =>
        Manager.OrNull()?.OnCloseRequest(this, immediately: true, result, onCloseCallback);

    public WindowDetail? GetOpenedWindowDetail() => Manager.OrNull()?.GetOpenedWindow(UniqueWindowID);

    protected override void OnCreated()
    {
        base.OnCreated();
        _group = Object.GetOrAddComponent<CanvasGroup>();
        _raycaster = Object.GetOrAddComponent<UiRaycaster>();
        _animation = AnimationController != null ? AnimationController : Get<AWindowAnimationController>();
        if (_animation == null) return;
        _animation.OnOpenAnimationFinishedSignal.AddListener(OnWindowOpenAnimationFinished);
        _animation.OnCloseAnimationFinishedSignal.AddListener(OnWindowCloseAnimationFinished);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BlurredBackground.OrNull()?.ReleaseBackground();
        UniqueWindowID = -1;
    }

    protected override void HandleGameEvent(string eventID, out bool stopPropagation, object? param)
    {
        stopPropagation = eventID == CloseWindowEvent.EventName;
        if (!stopPropagation || param is not CloseWindowEvent close) return;
        if (close.Immediately) CloseWindowImmediately(close.Result);
        else CloseWindow(close.Result);
    }

    void Hook(Action hook) => WindowManager.InvokeHook(hook, "window");
}
