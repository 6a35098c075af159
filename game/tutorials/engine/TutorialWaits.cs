namespace Game;

/// <summary>Waits for something on behalf of a step.</summary>
public abstract class ATutorialWaitUntil
{
    Action? _callback;

    /// <param name="callback">Called once, possibly at once. Whoever waits already is told before.</param>
    public void RegisterCallback(Action callback)
    {
        bool isWaiting = _callback != null;
        _callback += callback;
        if (!isWaiting) Begin();
    }

    /// <summary>Nobody is told any more.</summary>
    public void Cancel()
    {
        if (_callback == null) return;
        _callback = null;
        End();
    }

    /// <summary>What was awaited has come.</summary>
    protected void Complete()
    {
        var callback = _callback;
        Cancel();
        callback?.Invoke();
    }

    protected abstract void Begin();

    /// <summary>It has come, or nobody waits for it any more.</summary>
    protected virtual void End() { }

    /// <summary>What a summary of its step says.</summary>
    public override string ToString() => GetType().Name;
}

/// <summary>The next time that a view is shown.</summary>
public sealed class TutorialWaitUntilShow : ATutorialWaitUntil
{
    public required ViewIdentifier ViewIdentifier { get; init; }

    protected override void Begin() => ViewIdentifier.ShowSignal.AddListener(Complete);

    protected override void End() => ViewIdentifier.ShowSignal.RemoveListener(Complete);

    public override string ToString() => $"Wait until show of {ViewIdentifier}";
}

/// <summary>A window has come that far. When things stand so already, also because it was never open, the wait is over at once.</summary>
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
