using System.Numerics;

namespace Framework;

public enum WindowEventType
{
    Opening,
    Open,
    Closing,
    Closed,

    /// <summary>No window is open any more; comes without a record.</summary>
    AllClosed,
}

/// <summary>
/// Opens, stacks, focuses, covers, keeps and closes the windows. They live on the layer <see cref="MainUI"/>, between views that stay
/// above all windows and views that lie under them. A hook that fails is logged, and the window goes its way.
/// </summary>
public sealed partial class WindowManager : AServiceManager<WindowManager>
{
    readonly List<WindowDetail> _openedWindows = [], _loadedWindows = [];
    int _lastUniqueID;
    bool _viewOccluded;

    public required SceneObject TopUI { get; init; }
    public required SceneObject MainUI { get; init; }
    public required SceneObject BottomUI { get; init; }

    /// <summary>Shows the windows.</summary>
    public Camera MainCamera => MainUI.Get<Canvas>()?.WorldCamera ?? Camera.Main;
    public WindowPositionTranslator WindowPositionTranslator { get; private set; } = null!;

    /// <summary>Hears the game events of all windows and of the views above them. The active screen listens to it.</summary>
    public EventBehaviour RootViewEventBehaviour { get; private set; } = null!;

    /// <summary>Every window that can be opened by its id.</summary>
    public required IReadOnlyList<WindowDefinition> WindowDefinitions { get; init; }

    /// <summary>While the view is covered, the layer below all windows is switched off.</summary>
    public bool HideBottomUIWhenOccluded { get; init; } = true;
    public bool TurnOffBlurredBackgrounds { get; set; }

    /// <summary>A bit for each layer of canvases that is left out of the pictures behind windows.</summary>
    public int BlurredBackgroundIgnoreLayers { get; init; }

    public Signal<WindowEventType, WindowDetail?> OnWindowEventSignal { get; } = new();
    public Signal<bool> OnViewOcclusionChangeSignal { get; } = new();
    public Signal OnManagerInitializedSignal { get; } = new();

    /// <summary>In the order of opening.</summary>
    public IReadOnlyList<WindowDetail> OpenedWindows => _openedWindows;
    public WindowDetail? WindowDetailInFocus { get; private set; }

    /// <summary>Whether a window hides everything under it.</summary>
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
        // Views that stay above all windows are always shown.
        var top = TopUI.GetOrAddComponent<BaseParentViewBehaviour>();
        top.OnShowView();
        RootViewEventBehaviour = top;
        WindowPositionTranslator = MainUI.GetOrAddComponent<WindowPositionTranslator>();
        OnManagerInitializedSignal.Dispatch();
    }

    /// <summary>Closes and unloads all windows, and ends.</summary>
    public void DestroyManager()
    {
        CloseAllWindowsImmediately();
        foreach (var detail in _loadedWindows.ToArray()) Discard(detail);
        Destroy();
    }

    /// <summary>Moves a view above all windows.</summary>
    /// <param name="root">Keeps its place on the layer.</param>
    /// <param name="view">Its events then go the way of those of windows.</param>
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

    /// <summary>The open window that is drawn above the others.</summary>
    public WindowDetail? GetTopWindow(IReadOnlyCollection<string>? windowsToIgnore = null) =>
        FindFromTop(detail => windowsToIgnore?.Contains(detail.WindowDefinition.ID) != true);

    /// <summary>The open window that an object stands in.</summary>
    public WindowDetail? GetParentWindowDetail(SceneObject sceneObject) =>
        sceneObject.GetComponentInParents<BaseWindowController>() is { } controller ? GetOpenedWindow(controller.UniqueWindowID) : null;

    public Vector3 TransformScreenPositionToWindowSpace(Vector3 screenPosition) => WindowPositionTranslator.ScreenToWorld(screenPosition);

    /// <param name="clampToZPlane">Puts the point on the layer above all windows, whatever its depth.</param>
    public Vector3 TransformScreenPositionToTopUI(Vector3 screenPosition, bool clampToZPlane = true) => WindowPositionTranslator.ScreenToWorld(
        clampToZPlane ? screenPosition with { Z = TopUI.LocalPosition.Z } : screenPosition, clampToPlane: false);

    /// <param name="worldCamera">Shows the point.</param>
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

    /// <summary>Opens a window right above its parent.</summary>
    /// <returns>None when it could not be opened, or has closed itself meanwhile.</returns>
    public WindowDetail? OpenWindow(WindowDefinition? definition, WindowDetail? parent, object? context = null,
        Action<WindowReturnData>? onClosedCallback = null, Action<WindowDetail>? onOpenedCallback = null)
    {
        if (definition == null || (GetPreloadedWindow(definition) ?? Load(definition)) is not { } detail) return null;
        var controller = detail.WindowController;
        int opening = ++detail.Openings;
        detail.OnOpened += onOpenedCallback;
        detail.OnClosed += onClosedCallback;
        InvokeHook(controller.WindowWillOpen, "opening of a window");
        Place(detail, parent);
        _openedWindows.Add(detail);

        if (InvokeHook(controller.BeginOpening, context, $"preparing the window \"{definition.ID}\"") is { } unprepared)
            return Abandon(detail, unprepared);
        if (IsGone()) return null;
        detail.SetState(WindowState.Opening);
        InvokeHook(controller.OnWindowOpening, "opening of a window");
        if (IsGone()) return null;
        OnWindowEventSignal.Dispatch(WindowEventType.Opening, detail);
        UpdateFocus();
        if (controller.WindowOccludesView == WindowOccludingView.SinceOpening) UpdateOcclusion();
        if (IsGone()) return null;
        if (controller.ShowWindowInternal($"showing the window \"{definition.ID}\"") is { } unseen) return Abandon(detail, unseen);
        if (controller.IsOccluded && controller.IsVisible) controller.FollowOcclusion(); // covered before it was shown
        if (IsGone()) return null;
        var stuck = InvokeHook(controller.WindowOpeningHandler, () =>
        {
            if (!IsGone()) OnOpenFinished(detail);
        }, $"opening the window \"{definition.ID}\"");
        if (IsGone()) return null;
        return stuck == null ? detail : Abandon(detail, stuck);

        // A window may close itself at any step, and then be opened anew by who hears of it.
        bool IsGone() => !IsWindowOpened(detail) || detail.Openings != opening;
    }

    void OnOpenFinished(WindowDetail detail)
    {
        detail.SetState(WindowState.Opened);
        OnWindowEventSignal.Dispatch(WindowEventType.Open, detail);
        if (detail.WindowController.WindowOccludesView == WindowOccludingView.SinceOpened) UpdateOcclusion();
    }

    void Place(WindowDetail detail, WindowDetail? parent)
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
