namespace Framework;

public sealed partial class WindowManager
{
    /// <summary>As they are now: each may close others.</summary>
    WindowDetail[] LastOpenedFirst => [.. _openedWindows.AsEnumerable().Reverse()];

    /// <summary>Closes with its animation. Refused while the window opens or closes.</summary>
    public bool CloseWindow(WindowDetail? detail, object? result = null)
    {
        if (detail == null || !IsWindowOpened(detail) || detail.State == WindowState.Opening || detail.IsClosing) return false;
        if (result != null) detail.SetWindowResult(result);
        if (detail.State != WindowState.Opened) return CloseWindowImmediately(detail); // nobody has seen it yet
        BeginClosing(detail);
        Close(detail, detail.WindowController.WindowClosingHandler);
        return true;
    }

    public bool CloseWindow(string id, object? result = null) => CloseWindow(GetOpenedWindow(id), result);

    public bool CloseWindow(WindowDefinition definition, object? result = null) => CloseWindow(GetOpenedWindow(definition), result);

    /// <summary>Its child windows go first.</summary>
    public bool CloseWindowImmediately(WindowDetail? detail)
    {
        if (detail == null || !IsWindowOpened(detail)) return false;
        var controller = detail.WindowController;
        foreach (var child in ChildrenOf(controller)) child.CloseWindowImmediately();
        if (!IsWindowOpened(detail)) return true; // one of them has closed it
        if (detail.IsClosing)
        {
            EndClosing(detail);
            return true;
        }
        BeginClosing(detail);
        Close(detail, controller.WindowClosingImmediatelyHandler);
        return true;
    }

    /// <summary>Of one that is on its way.</summary>
    void EndClosing(WindowDetail detail) => Close(detail, _ => detail.WindowController.EndClosingInProgress());

    /// <summary>A window whose animation fails is gone at once.</summary>
    void Close(WindowDetail detail, Action<Action> play)
    {
        if (InvokeHook(play, () => CleanUp(detail), "closing of a window") != null) CleanUp(detail);
    }

    /// <summary>Who has to hear that a window has closed, as for what it pays, hears it while there still is a game.</summary>
    protected override void OnQuit()
    {
        foreach (var detail in LastOpenedFirst)
            if (detail.IsClosing) EndClosing(detail);
    }

    public bool CloseWindowImmediately(string id) => CloseWindowImmediately(GetOpenedWindow(id));

    public bool CloseWindowImmediately(WindowDefinition definition) => CloseWindowImmediately(GetOpenedWindow(definition));

    /// <summary>The last opened first. Those that open or close right now are left alone.</summary>
    public void CloseAllWindows()
    {
        foreach (var detail in LastOpenedFirst) CloseWindow(detail);
    }

    public void CloseAllWindowsImmediately()
    {
        foreach (var detail in LastOpenedFirst) CloseWindowImmediately(detail);
    }

    /// <summary>The way of every close that is asked for inside of a window.</summary>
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

    /// <summary>The end of every close.</summary>
    void CleanUp(WindowDetail detail)
    {
        if (!IsWindowOpened(detail) || !detail.IsClosing) return;
        var (definition, controller) = (detail.WindowDefinition, detail.WindowController);
        InvokeHook(controller.HideWindowInternal, definition.PoolingBehaviour, "closing of a window");
        InvokeHook(controller.EndOpening, false, "closing of a window");
        controller.RemoveFromParent();
        foreach (var child in ChildrenOf(controller)) // the window may be opened again, from one of them
        {
            controller.RemoveChildBehaviour(child);
            RootViewEventBehaviour.AddChildBehaviour(child);
        }
        _openedWindows.Remove(detail);
        UpdateFocus();
        detail.IsClosing = false;
        var tellClosed = detail.TakeOnClosed();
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
        tellClosed();
    }
}
