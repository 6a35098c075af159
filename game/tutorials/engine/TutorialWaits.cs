namespace Game;

/// <summary>Waits on behalf of a tutorial step until something has happened, for example until a window has opened.</summary>
public abstract class ATutorialWaitUntil
{
    Action? _callback;

    /// <param name="callback">Called once when the wait is over, possibly before this method returns. Callbacks are called in the order in
    /// which they were registered.</param>
    public void RegisterCallback(Action callback)
    {
        bool isWaiting = _callback != null;
        _callback += callback;
        if (!isWaiting) Begin();
    }

    /// <summary>Ends the wait without calling the registered callbacks.</summary>
    public void Cancel()
    {
        if (_callback == null) return;
        _callback = null;
        End();
    }

    /// <summary>
    /// Ends the wait and calls the registered callbacks. To be called by subclasses when what they wait for has happened.
    /// </summary>
    protected void Complete()
    {
        var callback = _callback;
        Cancel();
        callback?.Invoke();
    }

    protected abstract void Begin();

    /// <summary>Called when this object stops waiting, whether the wait was completed or cancelled.</summary>
    protected virtual void End() { }

    /// <summary>Returns what the tutorial step waits for, as a text for <see cref="ATutorialStep.GetStepSummary"/>.</summary>
    public override string ToString() => GetType().Name;
}

/// <summary>Waits until a view is shown. If it is already visible, it has to be hidden and shown again.</summary>
public sealed class TutorialWaitUntilShow : ATutorialWaitUntil
{
    public required ViewIdentifier ViewIdentifier { get; init; }

    protected override void Begin() => ViewIdentifier.ShowSignal.AddListener(Complete);

    protected override void End() => ViewIdentifier.ShowSignal.RemoveListener(Complete);

    public override string ToString() => $"Wait until show of {ViewIdentifier}";
}

/// <summary>
/// Waits until a window opens or closes, or until all windows are closed, as <see cref="AwaitingEvent"/> specifies. The wait ends at once
/// if the windows are already in the awaited state. A window that was never opened counts as closed.
/// </summary>
public sealed class WaitUntilWindow : ATutorialWaitUntil
{
    public required WindowDefinition WindowDefinition { get; init; }
    public required WindowEventType AwaitingEvent { get; init; }

    static WindowManager Windows => UnitorGame.WindowMgr!;

    bool HasHappened
    {
        get
        {
            var window = Windows.GetOpenedWindow(WindowDefinition);
            return AwaitingEvent switch
            {
                WindowEventType.Opening => window != null,
                WindowEventType.Open => window is { State: WindowState.Opened },
                WindowEventType.Closing => window is null or { State: WindowState.Closing },
                WindowEventType.Closed => window == null,
                WindowEventType.AllClosed => Windows.OpenedWindows.Count == 0,
            };
        }
    }

    protected override void Begin()
    {
        if (HasHappened) Complete();
        else Windows.OnWindowEventSignal.AddListener(OnWindowEvent);
    }

    protected override void End() => Windows.OnWindowEventSignal.RemoveListener(OnWindowEvent);

    void OnWindowEvent(WindowEventType kind, WindowDetail? window)
    {
        if (HasHappened) Complete();
    }

    public override string ToString() => $"Wait until '{AwaitingEvent}' of window {WindowDefinition.ID}";
}
