namespace Framework;

public enum WindowState
{
    /// <summary>The window is loaded, but was never opened.</summary>
    Undefined,
    Closed,
    Opening,
    Opened,
    Closing,
    Pooled,
}

/// <summary>The window manager's record of one loaded window.</summary>
public sealed class WindowDetail(WindowDefinition definition, BaseWindowController controller, int uniqueID)
{
    WindowReturnData? _returnData;

    /// <summary>Run once when the window is open; never if it closes before.</summary>
    public event Action<WindowDetail>? OnOpened;

    /// <summary>Run once when it begins to close, with the result so far.</summary>
    public event Action<WindowDetail, WindowReturnData?>? OnClosing;

    /// <summary>Run once when it has closed.</summary>
    public event Action<WindowReturnData>? OnClosed;

    /// <summary>The state has changed. Nobody hears more once the window has closed.</summary>
    public event Action<WindowDetail>? OnStateChange;

    public WindowDefinition WindowDefinition => definition;
    public BaseWindowController WindowController => controller;
    public SceneObject RootSceneObject => controller.Object;
    public int UniqueID => uniqueID;
    public bool HasFocus { get; private set; }
    public WindowState State { get; private set; }

    /// <summary>Counts them: who was busy with one sees that the window lives again.</summary>
    internal int Openings { get; set; }

    /// <summary>From the beginning of the close to its end, also while an opening that it cut short is still reported.</summary>
    internal bool IsClosing { get; set; }

    /// <summary>From the beginning of the close on the result is fixed.</summary>
    public void SetWindowResult(object? result)
    {
        if (!IsClosing) _returnData = new WindowReturnData(definition, uniqueID, result);
    }

    /// <summary>
    /// For what an answer pays or costs: called in the frame in which it is given, so that no kill comes between. Who closes the window
    /// without an answer gives none.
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
        if (state == WindowState.Closing) Run(Take(ref OnClosing), callback => callback(this, _returnData));
        if (state is WindowState.Closed or WindowState.Pooled) (OnOpened, OnStateChange) = (null, null);
    }

    /// <returns>Tells those who wait for the close. Who opens the window again meanwhile waits for the next one.</returns>
    internal Action TakeOnClosed()
    {
        var (callbacks, returnData) = (Take(ref OnClosed), _returnData ?? new WindowReturnData(definition, uniqueID));
        _returnData = null;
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
