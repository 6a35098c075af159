using System.Numerics;

namespace Framework;

public enum WindowEventType
{
    Opening,
    Open,
    Closing,
    Closed,

    /// <summary>No window is open any more. The window that is passed to the listeners is null.</summary>
    AllClosed,
}

/// <summary>
/// Opens and closes the windows, and manages their order, focus and reuse. Windows are children of <see cref="MainUI"/>.
/// <see cref="TopUI"/> is drawn above them, and <see cref="BottomUI"/> below them.
/// </summary>
public sealed partial class WindowManager : AServiceManager<WindowManager>
{
    readonly List<WindowDetail> _openedWindows = [], _loadedWindows = [];
    int _lastUniqueID, _openings;
    bool _viewOccluded;

    public required SceneObject TopUI { get; init; }
    public required SceneObject MainUI { get; init; }
    public required SceneObject BottomUI { get; init; }

    /// <summary>The camera that draws the windows.</summary>
    public Camera MainCamera => MainUI.Get<Canvas>()?.WorldCamera ?? Camera.Main;
    public WindowPositionTranslator WindowPositionTranslator { get; private set; } = null!;

    /// <summary>
    /// Receives the game events of all windows and of the views in <see cref="TopUI"/>, and passes them on to the active screen.
    /// </summary>
    public EventBehaviour RootViewEventBehaviour { get; private set; } = null!;

    /// <summary>The windows that can be opened by their ids.</summary>
    public required IReadOnlyList<WindowDefinition> WindowDefinitions { get; init; }

    /// <summary>Whether to hide <see cref="BottomUI"/> while an open window covers it completely.</summary>
    public bool HideBottomUIWhenOccluded { get; init; } = true;
    public bool TurnOffBlurredBackgrounds { get; set; }

    /// <summary>A bit mask of the canvas layers that do not appear in the blurred pictures behind windows.</summary>
    public int BlurredBackgroundIgnoreLayers { get; init; }

    public Signal<WindowEventType, WindowDetail?> OnWindowEventSignal { get; } = new();
    public Signal<bool> OnViewOcclusionChangeSignal { get; } = new();
    public Signal OnManagerInitializedSignal { get; } = new();

    /// <summary>The open windows in the order in which they were opened.</summary>
    public IReadOnlyList<WindowDetail> OpenedWindows => _openedWindows;
    public WindowDetail? WindowDetailInFocus { get; private set; }

    /// <summary>Whether an open window completely covers the active screen and everything else that is drawn behind the windows.</summary>
    public bool ViewOccluded
    {
        get => _viewOccluded;
        private set
        {
            if (_viewOccluded == value) return;
            _viewOccluded = value;
            OnViewOcclusionChangeSignal.Dispatch(value);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The parent of all views in TopUI. It is shown once and never hidden.
        var top = TopUI.GetOrAddComponent<BaseParentViewBehaviour>();
        top.OnShowView();
        RootViewEventBehaviour = top;
        WindowPositionTranslator = MainUI.GetOrAddComponent<WindowPositionTranslator>();
        OnManagerInitializedSignal.Dispatch();
    }

    /// <summary>Closes and unloads all windows, and destroys the manager.</summary>
    public void DestroyManager()
    {
        CloseAllWindowsImmediately();
        foreach (var detail in _loadedWindows.ToArray()) Discard(detail);
        Destroy();
    }

    /// <summary>Moves a view into <see cref="TopUI"/>, so that it is drawn above all windows.</summary>
    /// <param name="root">The root object of the view. Its local position does not change.</param>
    /// <param name="view">The view. Its game events are passed on to the active screen.</param>
    public void AddViewToTopUI(SceneObject root, EventBehaviour view)
    {
        root.SetParent(TopUI);
        root.Index = TopUI.ChildCount;
        RootViewEventBehaviour.AddChildBehaviour(view);
    }

    public void RemoveViewFromTopUI(EventBehaviour? view) => RootViewEventBehaviour.RemoveChildBehaviour(view);

    public WindowDefinition? GetWindowDefinitionFromID(string id) => WindowDefinitions.FirstOrDefault(definition => definition.ID == id);

    public WindowDetail? GetOpenedWindow(int uniqueID) => _openedWindows.Find(detail => detail.UniqueID == uniqueID);

    public WindowDetail? GetOpenedWindow(WindowDefinition definition) =>
        _openedWindows.Find(detail => detail.WindowDefinition == definition);

    public WindowDetail? GetOpenedWindow(string id) => _openedWindows.Find(detail => detail.WindowDefinition.ID == id);

    public bool IsWindowOpened(WindowDetail detail) => _openedWindows.Contains(detail);

    public bool IsWindowOpened(WindowDefinition definition) => GetOpenedWindow(definition) != null;

    /// <summary>Returns the topmost window, even if it is just opening or closing; null if there is none.</summary>
    /// <param name="windowsToIgnore">The IDs of windows that are skipped.</param>
    public WindowDetail? GetTopWindow(IReadOnlyCollection<string>? windowsToIgnore = null) =>
        FindFromTop(detail => windowsToIgnore?.Contains(detail.WindowDefinition.ID) != true);

    /// <summary>Returns the open window that contains an object, or null.</summary>
    public WindowDetail? GetParentWindowDetail(SceneObject sceneObject) =>
        sceneObject.GetComponentInParents<BaseWindowController>() is { } controller ? GetOpenedWindow(controller.UniqueWindowID) : null;

    public Vector3 TransformScreenPositionToWindowSpace(Vector3 screenPosition) => WindowPositionTranslator.ScreenToWorld(screenPosition);

    /// <param name="clampToZPlane">Whether to ignore the z of <paramref name="screenPosition"/>, so that the result is on the plane of
    /// <see cref="TopUI"/>.</param>
    public Vector3 TransformScreenPositionToTopUI(Vector3 screenPosition, bool clampToZPlane = true) => WindowPositionTranslator.ScreenToWorld(
        clampToZPlane ? screenPosition with { Z = TopUI.LocalPosition.Z } : screenPosition, clampToPlane: false);

    /// <param name="worldCamera">The camera that shows the position.</param>
    public Vector3 TransformWorldPositionToWindowSpace(Vector3 worldPosition, Camera worldCamera) =>
        TransformScreenPositionToWindowSpace(worldCamera.WorldToScreen(worldPosition));

    public WindowDetail? OpenWindowOnRoot(WindowDefinition? definition, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null) =>
        OpenWindow(definition, parent: default(WindowDetail), context, onClosedCallback, onOpenedCallback);

    public WindowDetail? OpenWindowOnRoot(string id, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null) =>
        OpenWindowOnRoot(GetWindowDefinitionFromID(id), context, onClosedCallback, onOpenedCallback);

    /// <inheritdoc cref="OpenWindow(WindowDefinition?, WindowDetail?, object?, Action{WindowReturnData}?, Action{WindowDetail}?)"/>
    public WindowDetail? OpenWindow(string id, WindowDetail? parent, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null) =>
        OpenWindow(GetWindowDefinitionFromID(id), parent, context, onClosedCallback, onOpenedCallback);

    /// <inheritdoc cref="OpenWindow(WindowDefinition?, WindowDetail?, object?, Action{WindowReturnData}?, Action{WindowDetail}?)"/>
    public WindowDetail? OpenWindow(string id, BaseWindowController parent, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null) =>
        OpenWindow(GetWindowDefinitionFromID(id), parent, context, onClosedCallback, onOpenedCallback);

    /// <inheritdoc cref="OpenWindow(WindowDefinition?, WindowDetail?, object?, Action{WindowReturnData}?, Action{WindowDetail}?)"/>
    public WindowDetail? OpenWindow(WindowDefinition? definition, BaseWindowController parent, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null) =>
        OpenWindow(definition, GetOpenedWindow(parent.UniqueWindowID), context, onClosedCallback, onOpenedCallback);

    /// <summary>Opens a window directly above its parent window, or above all windows if it has no parent.</summary>
    /// <returns>Null if the window could not be opened, or was closed while it was opening.</returns>
    public WindowDetail? OpenWindow(WindowDefinition? definition, WindowDetail? parent, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null)
    {
        if (definition == null || (GetPreloadedWindow(definition) ?? Load(definition)) is not { } detail) return null;
        var controller = detail.WindowController;
        int opening = detail.Opening = ++_openings;
        detail.OnOpened += onOpenedCallback;
        detail.OnClosed += onClosedCallback;
        InvokeHook(controller.WindowWillOpen, "opening of a window");
        InsertInHierarchy(detail, parent);
        _openedWindows.Add(detail);

        if (InvokeHook(controller.BeginOpening, context, $"preparing the window \"{definition.ID}\"") is { } preparationError)
            return RemoveFailedWindow(detail, preparationError);
        if (WasClosed()) return null;
        Pointer.AbsorbDoubleClick(); // otherwise, the second press could hit a button that appears with the window
        detail.SetState(WindowState.Opening);
        InvokeHook(controller.OnWindowOpening, "opening of a window");
        if (WasClosed()) return null;
        OnWindowEventSignal.Dispatch(WindowEventType.Opening, detail);
        UpdateFocus();
        if (controller.WindowOccludesView == WindowOccludingView.SinceOpening) UpdateOcclusion();
        if (WasClosed()) return null;
        if (controller.ShowWindowInternal($"showing the window \"{definition.ID}\"") is { } showingError) return RemoveFailedWindow(detail, showingError);
        if (controller.IsOccluded && controller.IsVisible) controller.ApplyOcclusion(); // another window has covered this one before it was shown
        if (WasClosed()) return null;
        var openingError = InvokeHook(controller.WindowOpeningHandler, () =>
        {
            if (!WasClosed()) OnOpenFinished(detail);
        }, $"opening the window \"{definition.ID}\"");
        if (WasClosed()) return null;
        return openingError == null ? detail : RemoveFailedWindow(detail, openingError);

        // Whether the window was closed since this call began to open it, even if a listener has opened it again.
        bool WasClosed() => !IsWindowOpened(detail) || detail.Opening != opening;
    }

    void OnOpenFinished(WindowDetail detail)
    {
        detail.SetState(WindowState.Opened);
        OnWindowEventSignal.Dispatch(WindowEventType.Open, detail);
        if (detail.WindowController.WindowOccludesView == WindowOccludingView.SinceOpened) UpdateOcclusion();
    }

    void InsertInHierarchy(WindowDetail detail, WindowDetail? parent)
    {
        if (parent != null && IsWindowOpened(parent))
        {
            parent.WindowController.AddChildBehaviour(detail.WindowController);
            detail.RootSceneObject.Index = MainUI.ChildCount;
            detail.RootSceneObject.Index = parent.RootSceneObject.Index + 1;
        }
        else
        {
            RootViewEventBehaviour.AddChildBehaviour(detail.WindowController);
            detail.RootSceneObject.Index = MainUI.ChildCount;
        }
    }
}
