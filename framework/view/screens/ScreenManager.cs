using System.Collections;

namespace Framework;

public enum ScreensPreloadTime { Disabled, OnCreation, OnStart, OnFirstScreenChange, Manual, InLoadingRoutine }

public sealed record ScreenPreloadSettings(string ID, ScreenPreloadType PreloadType);

/// <param name="OldScreenName">The name of the old screen. Null on the first change of screens, on a reload, and if the old screen was
/// already disposed of.</param>
public readonly record struct ScreenChangingData(string NewScreenName, string? OldScreenName);

/// <summary>Implemented by screens to be notified of opened and closed windows, even during a change of screens.</summary>
public interface IWindowManagerUpdateCallback
{
    /// <param name="window">The window concerned; null for <see cref="WindowEventType.AllClosed"/>.</param>
    void OnWindowManagerUpdate(WindowEventType kind, WindowDetail? window);
}

/// <summary>
/// Changes between the full screens of the game. Each screen is a scene of its own. Also passes the back key to the screen or window that
/// has the focus.
/// </summary>
public sealed class ScreenManager : AServiceManager<ScreenManager>, IHasLoadingRoutine
{
    const string PreloadPreference = "Zarn_Screen_PreloadTurnedOn";

    readonly List<ScreenDetail> _screenDetails = [];
    float _preloadProgress;
    bool _isChanging;

    /// <summary>The manager of the windows above the screens, or null if the game has no windows.</summary>
    public WindowManager? WindowManager { get; init; }
    public ScreensPreloadTime PreloadTime { get; init; } = ScreensPreloadTime.OnFirstScreenChange;
    public IReadOnlyList<ScreenPreloadSettings> ScreenPreloadSetting { get; init; } = [];

    /// <summary>Whether changes of screens use the transitions of the <see cref="TransitionManager"/>.</summary>
    public bool UseTransitionManager { get; set; } = true;

    /// <summary>
    /// The number of frames to wait after a new screen was loaded, for changes of screens without a <see cref="TransitionPreset"/>.
    /// </summary>
    public int DefaultWaitFramesAfterLoad { get; init; } = 2;

    /// <inheritdoc cref="Scenes.LoadPriority"/>
    public ThreadPriority DefaultLoadThreadPriority { get; init; } = ThreadPriority.AboveNormal;

    public Signal OnPreloadCompleteSignal { get; } = new();
    public Signal OnScreenWillChangeSignal { get; } = new();
    public Signal<ScreenDetail> OnNewScreenShownSignal { get; } = new();
    public Signal<ScreenChangingData> OnScreenStartChangingSignal { get; } = new();
    public Signal<ScreenDetail> OnOldScreenHiddenSignal { get; } = new();
    public Signal<string> OnScreenChangedSignal { get; } = new();

    public ScreenDetail? ActiveScreen { get; internal set; }
    public string? CurrentScreenID => ActiveScreen?.ScreenName;
    public BaseScreenController? ActiveSceneController => ActiveScreen?.ScreenController.OrNull();

    /// <summary>The name of the screen to which the game is changing; null if no change is running.</summary>
    public string? NextScreenName { get; private set; }
    public bool Preloaded { get; private set; }

    /// <inheritdoc cref="WindowManager.ViewOccluded"/>
    public bool Occluded => WindowManager.OrNull() is { ViewOccluded: true };

    /// <summary>Whether screens may be preloaded, and may stay loaded after they were left. Stored in the preferences.</summary>
    public static bool PreloadUserTurnedOn
    {
        get => Preferences.Get(PreloadPreference, 1) == 1;
        set => Preferences.Set(PreloadPreference, value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (WindowManager != null)
        {
            Subscribe(WindowManager.OnWindowEventSignal, OnWindowEvent);
            Subscribe(WindowManager.OnViewOcclusionChangeSignal, OnViewOcclusionChange);
        }
        if (PreloadTime == ScreensPreloadTime.OnCreation) StartRoutine(Preload());
    }

    protected override void OnStarted()
    {
        if (PreloadTime == ScreensPreloadTime.OnStart) StartRoutine(Preload());
    }

    protected override void OnFrame()
    {
        if (DefaultButton.IsKeyPressed && DefaultButton.PressWaiting()) return;
        if (!Keys.WentUp(Key.Escape) || ActiveSceneController.OrNull() is not { } screen) return;
        if (screen.HasFocus) screen.HandleBackKeyPress();
        else WindowManager.OrNull()?.WindowDetailInFocus?.WindowController.HandleBackKeyPress();
    }

    /// <returns>False if another change is still running, or the name is empty.</returns>
    public bool ChangeScreen(string name, params object[] parameters)
    {
        if (name.Length == 0 || _isChanging) return false;
        StartRoutine(Change(name, parameters));
        return true;
    }

    IEnumerator Change(string name, object[] parameters)
    {
        _isChanging = true;
        Scenes.LoadPriority = DefaultLoadThreadPriority;
        NextScreenName = name;
        bool loadedOk;
        try
        {
            OnScreenWillChangeSignal.Dispatch();
            if (PreloadTime == ScreensPreloadTime.OnFirstScreenChange) yield return Preload();
            var controller = PrepareController(name);
            try
            {
                yield return controller.Run(name, parameters);
            }
            finally
            {
                controller.Clear();
            }
            loadedOk = controller.LoadedOk;
            if (loadedOk && ActiveSceneController.OrNull() is { } screen)
            {
                SafeCall.Invoke(screen.OnScreenOpened, "screen");
                if (WindowManager.OrNull() is not { OpenedWindows.Count: > 0 }) screen.SetFocus(true);
                screen.SetOccluded(Occluded);
            }
        }
        finally
        {
            (_isChanging, NextScreenName) = (false, null);
        }
        if (loadedOk) OnScreenChangedSignal.Dispatch(name);
    }

    AScreenChangeController PrepareController(string nextScreenName)
    {
        var transitions = UseTransitionManager ? AGame.Service<TransitionManager>() : null;
        var preset = transitions?.PrepareTransition(CurrentScreenID, nextScreenName)
            ?? new() { WaitFramesAfterLoad = DefaultWaitFramesAfterLoad };
        var transition = preset.Transition?.Invoke();
        var controller = transition?.GetCustomController(this)
            ?? new DefaultScreenChangeController(this) { ScreenTransition = transition, LoadDelay = preset.WaitFramesAfterLoad };
        controller.WaitForUnloadBeforeLoad = preset.WaitForUnloadBeforeLoad;
        return controller;
    }

    /// <summary>Returns the <see cref="ScreenDetail"/> of a screen, and creates it on the first request.</summary>
    public ScreenDetail GetScreenDetail(string name)
    {
        if (_screenDetails.Find(detail => detail.ScreenName == name) is { } known) return known;
        var type = ScreenPreloadSetting.FirstOrDefault(setting => setting.ID == name)?.PreloadType ?? ScreenPreloadType.UnloadOnExit;
        var detail = new ScreenDetail(name, type);
        _screenDetails.Add(detail);
        return detail;
    }

    public bool IsGoingToBeUnloaded(ScreenDetail detail) =>
        detail.PreloadSetting == ScreenPreloadType.UnloadOnExit || PreloadTime == ScreensPreloadTime.Disabled || !PreloadUserTurnedOn;

    /// <summary>Loads the screens that are to be preloaded. Only works with <see cref="ScreensPreloadTime.Manual"/>.</summary>
    /// <param name="onPreloadResult">Called at the end. The argument is false if the call had no effect, for example because preloading is
    /// turned off.</param>
    public void PreloadScreens(Action<bool>? onPreloadResult = null)
    {
        if (PreloadTime == ScreensPreloadTime.Manual) StartRoutine(Preload(onPreloadResult));
        else onPreloadResult?.Invoke(false);
    }

    IEnumerator Preload(Action<bool>? onPreloadResult = null)
    {
        if (!PreloadUserTurnedOn || Preloaded)
        {
            onPreloadResult?.Invoke(false);
            yield break;
        }
        Scenes.LoadPriority = DefaultLoadThreadPriority;
        var screens = ScreenPreloadSetting.Where(setting => setting.PreloadType == ScreenPreloadType.Preload)
            .Select(setting => GetScreenDetail(setting.ID)).ToArray();
        foreach (var screen in screens) StartRoutine(screen.LoadScreen(hideLoadedScreen: true));
        while (screens.Any(screen => screen.IsLoading))
        {
            _preloadProgress = screens.Sum(screen => screen.LoadProgress) / screens.Length;
            yield return null;
        }
        Preloaded = true;
        OnPreloadCompleteSignal.Dispatch();
        onPreloadResult?.Invoke(true);
    }

    /// <summary>
    /// Unloads all screens, including those that normally stay loaded. Waits first if another screen is being opened or loaded.
    /// </summary>
    public void UnloadAllScreens(Action? callback = null) => StartRoutine(UnloadAll(callback));

    IEnumerator UnloadAll(Action? callback)
    {
        while (_isChanging || _screenDetails.Exists(screen => screen.IsLoading)) yield return null;
        ActiveScreen = null;
        foreach (var screen in _screenDetails)
        {
            if (screen.ScreenController.OrNull() is { } controller) SafeCall.Invoke(controller.OnScreenWillDestroy, "screen");
            StartRoutine(screen.DisposeScreen(unload: true));
        }
        while (_screenDetails.Exists(screen => screen.IsUnloading)) yield return null;
        callback?.Invoke();
    }

    /// <summary>Unloads all screens and then destroys the manager.</summary>
    public void DestroyManager(Action? callback = null) => UnloadAllScreens(() =>
    {
        Destroy();
        callback?.Invoke();
    });

    public IEnumerator LoadingRoutine()
    {
        if (PreloadTime == ScreensPreloadTime.InLoadingRoutine) yield return Preload();
        _preloadProgress = 1;
    }

    public float GetLoadingProgress() => PreloadTime == ScreensPreloadTime.InLoadingRoutine ? _preloadProgress : 1;

    void OnWindowEvent(WindowEventType kind, WindowDetail? window)
    {
        if (ActiveSceneController.OrNull() is not { } screen) return;
        (screen as IWindowManagerUpdateCallback)?.OnWindowManagerUpdate(kind, window);
        if (_isChanging) return;
        if (kind is WindowEventType.Opening or WindowEventType.AllClosed) screen.SetFocus(kind == WindowEventType.AllClosed);
    }

    /// <summary>
    /// Tells the active screen whether windows cover it. During a change of screens, the new screen is told at the end of the change.
    /// </summary>
    void OnViewOcclusionChange(bool occluded)
    {
        if (!_isChanging) ActiveSceneController.OrNull()?.SetOccluded(occluded);
    }
}
