namespace Framework;

public enum WindowState
{
    /// <summary>The window was just loaded, and is not opening yet.</summary>
    Undefined,
    Closed,
    Opening,
    Opened,
    Closing,
    Pooled,
}

/// <summary>The state of one loaded window.</summary>
public sealed class WindowDetail(WindowDefinition definition, BaseWindowController controller, int uniqueID)
{
    /// <summary>Raised once when the opening animation of the window has ended. Listeners are then removed.</summary>
    public event Action<WindowDetail>? OnOpened;

    /// <summary>Raised once when the window begins to close, with its result. Listeners are then removed.</summary>
    public event Action<WindowDetail, WindowReturnData?>? OnClosing;

    /// <summary>Raised once when the window has closed. Listeners are then removed.</summary>
    public event Action<WindowReturnData>? OnClosed;

    /// <summary>Raised when the state has changed. Listeners are removed when the window has closed.</summary>
    public event Action<WindowDetail>? OnStateChange;

    public WindowDefinition WindowDefinition => definition;
    public BaseWindowController WindowController => controller;
    public SceneObject RootSceneObject => controller.Object;
    public int UniqueID => uniqueID;

    /// <summary>The result with which the window closes. Null until it is set, and after the window has closed.</summary>
    public WindowReturnData? WindowReturnData { get; private set; }
    public bool HasFocus { get; private set; }
    public WindowState State { get; private set; }

    /// <summary>
    /// The number of the window's last opening. The openings of all windows are counted together, so a window that was opened later has a
    /// larger number. If the number changes during an operation, the window was closed and opened again.
    /// </summary>
    public int Opening { get; internal set; }

    /// <summary>
    /// Whether the window is being closed. <see cref="State"/> does not always show this: it can be <see cref="WindowState.Opened"/> if the
    /// closing has interrupted the opening animation.
    /// </summary>
    internal bool IsClosing { get; set; }

    /// <summary>Sets the result with which the window closes. Ignored once the window is closing.</summary>
    public void SetWindowResult(object? result)
    {
        if (!IsClosing) WindowReturnData = new WindowReturnData(definition, uniqueID, result);
    }

    /// <summary>
    /// Passes the player's answer to a callback when the window begins to close. Use this for answers that pay or cost something, because
    /// the game could be killed during the closing animation. Without an answer, the argument is the default value of its type.
    /// </summary>
    public void OnAnswer<T>(Action<T?> callback) =>
        OnClosing += (_, closed) => callback(closed != null && closed.TryCastResult(out T? answer) ? answer : default);

    internal void SetFocus(bool focus)
    {
        HasFocus = focus;
        controller.HasFocus = focus;
    }

    internal void SetState(WindowState state)
    {
        if (State == state) return;
        State = state;
        controller.State = state;
        Run(OnStateChange, callback => callback(this));
        if (state == WindowState.Opened) Run(Take(ref OnOpened), callback => callback(this));
        if (state == WindowState.Closing) Run(Take(ref OnClosing), callback => callback(this, WindowReturnData));
        if (state is WindowState.Closed or WindowState.Pooled) (OnOpened, OnStateChange) = (null, null);
    }

    /// <summary>
    /// Removes all listeners from <see cref="OnClosed"/>, and returns an action that the caller must run later to notify them.
    /// </summary>
    internal Action TakeOnClosed()
    {
        var (callbacks, returnData) = (Take(ref OnClosed), WindowReturnData ?? new WindowReturnData(definition, uniqueID));
        WindowReturnData = null;
        return () => Run(callbacks, callback => callback(returnData));
    }

    static T? Take<T>(ref T? callbacks) where T : Delegate
    {
        var taken = callbacks;
        callbacks = null;
        return taken;
    }

    static void Run<T>(T? callbacks, Action<T> call) where T : Delegate
    {
        if (callbacks == null) return;
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
            SafeCall.Invoke(callback, call, static (callback, call) => call(callback), "window callback");
    }
}
