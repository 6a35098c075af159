namespace Framework;

/// <summary>The moment from which a window covers everything below it.</summary>
public enum WindowOccludingView { Never, SinceOpening, SinceOpened }

/// <summary>What a window does while another one covers it.</summary>
public enum WindowOccludedAction { None, Hide, Deactivate }

/// <summary>Implemented by screens and windows, which handle the back key while they have the focus.</summary>
public interface IBackKeyHandler
{
    void HandleBackKeyPress();
}

/// <summary>
/// The base class of all windows, on the root object of the window's template. A closed window can be opened again, so
/// <see cref="PrepareToOpenWindow"/> must reset everything.
/// </summary>
public abstract partial class BaseWindowController : BaseParentViewBehaviour, IRootParentBehaviour, IBackKeyHandler
{
    CanvasGroup _group = null!;
    UiRaycaster _raycaster = null!;
    AWindowAnimationController? _animation;
    Action? _openFinished;
    bool _isObjectActive, _isReady, _isHidden, _blockedPointer, _isOccluded, _hasFocus, _isInteractive = true;
    WindowState _state;

    /// <summary>How fast a wait with <see cref="WaitForSecondsWindow"/> passes in this window; 2 is twice as fast as real time.</summary>
    public float WindowTimeScale { get; set; } = 1;
    public bool CloseWindowOnBackPress { get; set; }

    /// <summary>The window's result if the back key closes it.</summary>
    public ACustomReturnValue? ReturnValue { get; init; }

    /// <summary>
    /// Animates the opening and closing of the window. If null, the animation controller on the same object is used, if there is one.
    /// </summary>
    public AWindowAnimationController? AnimationController { get; init; }
    public AWindowBlurredBackground? BlurredBackground { get; set; }
    public WindowOccludingView WindowOccludesView { get; init; } = WindowOccludingView.SinceOpened;
    public WindowOccludedAction ActionOnBeingOccluded { get; init; } = WindowOccludedAction.Hide;

    /// <summary>Called once, after the opening animation.</summary>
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
            DeactivateWhileOccluded();
            InvokeHook(OnWindowStateChange);
        }
    }

    public bool HasFocus
    {
        get => _hasFocus;
        internal set
        {
            _hasFocus = value;
            WindowManager.InvokeHook(OnWindowFocusChange, value, "window");
            InvokeHook(OnWindowStateChange);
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
            if (_isOccluded == value) InvokeHook(ApplyOcclusion); // OnWindowOccludedChange may have changed IsOccluded again
            InvokeHook(OnWindowStateChange);
        }
    }

    /// <summary>
    /// Whether the player may use the controls of the window. The controls are always disabled while the window is hidden or animated.
    /// </summary>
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

    /// <summary>
    /// Called each time before the window opens, with the data from the caller. If this throws an exception, the window does not open.
    /// </summary>
    protected internal virtual void PrepareToOpenWindow(object? context) { }
    protected virtual void OnWindowFocusChange(bool hasFocus) { }
    protected virtual void OnWindowOccludedChange(bool isOccluded) { }

    /// <summary>Called after each change of the window's state, focus or occlusion.</summary>
    protected virtual void OnWindowStateChange() { }
    protected internal virtual void OnWindowOpening() { }

    /// <summary>
    /// Called after the opening animation. At this moment, only <see cref="CloseWindowImmediately"/> can close the window.
    /// </summary>
    protected virtual void OnWindowOpened() { }

    /// <summary>Called when the window is open and has the focus, once for each opening.</summary>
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

    void InvokeHook(Action hook) => WindowManager.InvokeHook(hook, "window");
}
