namespace Framework;

public sealed partial class WindowManager
{
    /// <summary>A copy of the open windows, last opened first. It does not change when closing one window closes others.</summary>
    WindowDetail[] LastOpenedFirst => [.. _openedWindows.AsEnumerable().Reverse()];

    /// <summary>Closes a window with its animation.</summary>
    /// <returns>False if the window is not open, or is just opening or closing.</returns>
    public bool CloseWindow(WindowDetail? detail, object? result = null)
    {
        if (detail == null || !IsWindowOpened(detail) || detail.State == WindowState.Opening || detail.IsClosing) return false;
        if (result != null) detail.SetWindowResult(result);
        if (detail.State != WindowState.Opened) return CloseWindowImmediately(detail); // without an animation, because the window is not visible yet
        BeginClosing(detail);
        Close(detail, detail.WindowController.WindowClosingHandler);
        return true;
    }

    public bool CloseWindow(string id, object? result = null) => CloseWindow(GetOpenedWindow(id), result);

    public bool CloseWindow(WindowDefinition definition, object? result = null) => CloseWindow(GetOpenedWindow(definition), result);

    /// <summary>Closes a window without an animation. Its child windows are closed first.</summary>
    public bool CloseWindowImmediately(WindowDetail? detail)
    {
        if (detail == null || !IsWindowOpened(detail)) return false;
        var controller = detail.WindowController;
        foreach (var child in ChildrenOf(controller)) child.CloseWindowImmediately();
        if (!IsWindowOpened(detail)) return true; // a child window has closed this window
        if (detail.IsClosing)
        {
            EndClosing(detail);
            return true;
        }
        BeginClosing(detail);
        Close(detail, controller.WindowClosingImmediatelyHandler);
        return true;
    }

    /// <summary>Ends the closing animation of a window at once.</summary>
    void EndClosing(WindowDetail detail) => Close(detail, _ => detail.WindowController.EndClosingInProgress());

    /// <summary>Closes a window. If its animation throws an exception, the window is removed at once.</summary>
    void Close(WindowDetail detail, Action<Action> play)
    {
        if (InvokeHook(play, () => CleanUp(detail), "closing of a window") != null) CleanUp(detail);
    }

    /// <summary>
    /// Finishes the closing animations of all windows before the game quits, because some rewards are paid only after the animation.
    /// </summary>
    protected override void OnQuit()
    {
        foreach (var detail in LastOpenedFirst)
            if (detail.IsClosing) EndClosing(detail);
    }

    public bool CloseWindowImmediately(string id) => CloseWindowImmediately(GetOpenedWindow(id));

    public bool CloseWindowImmediately(WindowDefinition definition) => CloseWindowImmediately(GetOpenedWindow(definition));

    /// <summary>
    /// Closes all windows with their animations, last opened first. Windows that are just opening or closing are skipped.
    /// </summary>
    public void CloseAllWindows()
    {
        foreach (var detail in LastOpenedFirst) CloseWindow(detail);
    }

    public void CloseAllWindowsImmediately()
    {
        foreach (var detail in LastOpenedFirst) CloseWindowImmediately(detail);
    }

    internal void OnCloseRequest(
        BaseWindowController controller, bool immediately, object? result, Action<WindowReturnData>? onClosedCallback)
    {
        if (GetOpenedWindow(controller.UniqueWindowID) is not { } detail) return;
        detail.SetWindowResult(result);
        detail.OnClosed += onClosedCallback;
        if (immediately) CloseWindowImmediately(detail);
        else CloseWindow(detail);
    }

    void BeginClosing(WindowDetail detail)
    {
        detail.IsClosing = true;
        Pointer.AbsorbDoubleClick();
        detail.SetState(WindowState.Closing);
        InvokeHook(detail.WindowController.OnWindowClosing, "closing of a window");
        OnWindowEventSignal.Dispatch(WindowEventType.Closing, detail);
        UpdateOcclusion();
    }

    static BaseWindowController[] ChildrenOf(BaseWindowController window) => [.. window.ChildEventBehaviors.OfType<BaseWindowController>()];

    /// <summary>
    /// Removes a closed window from the list of open windows. It is also destroyed, unless preloading is on and its
    /// <see cref="WindowDefinition.PreloadSetting"/> keeps it loaded.
    /// </summary>
    void CleanUp(WindowDetail detail)
    {
        if (!IsWindowOpened(detail) || !detail.IsClosing) return;
        var (definition, controller) = (detail.WindowDefinition, detail.WindowController);
        InvokeHook(controller.HideWindowInternal, definition.PoolingBehaviour, "closing of a window");
        InvokeHook(controller.EndOpening, false, "closing of a window");
        controller.RemoveFromParent();
        // Child windows that are still open get a new parent. Otherwise, their game events would end at this closed window.
        foreach (var child in ChildrenOf(controller))
        {
            controller.RemoveChildBehaviour(child);
            RootViewEventBehaviour.AddChildBehaviour(child);
        }
        _openedWindows.Remove(detail);
        UpdateFocus();
        detail.IsClosing = false;
        var notifyClosed = detail.TakeOnClosed();
        bool isKept = definition.PreloadSetting != WindowPreloadSetting.LoadAndDestroy && KeepsWindows;
        detail.SetState(isKept ? WindowState.Pooled : WindowState.Closed);
        UpdateOcclusion();
        if (!isKept)
        {
            InvokeHook(controller.OnWindowWillBeDestroyed, "closing of a window");
            Discard(detail);
        }
        OnWindowEventSignal.Dispatch(WindowEventType.Closed, detail);
        if (_openedWindows.Count == 0) OnWindowEventSignal.Dispatch(WindowEventType.AllClosed, null);
        notifyClosed();
    }
}
