using System.Collections;

namespace Framework;

public enum ScreensPreloadTime { Disabled, OnCreation, OnStart, OnFirstScreenChange, Manual, InLoadingRoutine }

public sealed record ScreenPreloadSettings(string ID, ScreenPreloadType PreloadType);

/// <param name="OldScreenName">None on the very first change.</param>
public readonly record struct ScreenChangingData(string NewScreenName, string? OldScreenName);

/// <summary>A screen that follows what happens to windows, also while screens change.</summary>
public interface IWindowManagerUpdateCallback
{
    /// <param name="kind">What has happened.</param>
    /// <param name="window">None when the last one has closed.</param>
    void OnWindowManagerUpdate(WindowEventType kind, WindowDetail? window);
}

/// <summary>
/// Changes the full screens of the game, each a scene of its own. Keeps those that shall stay loaded, tells the active one what
/// windows do to it, and hands the back key to whoever has the focus.
/// </summary>
public sealed class ScreenManager : AServiceManager<ScreenManager>, IHasLoadingRoutine
{
    const string PreloadPreference = "Zarn_Screen_PreloadTurnedOn";

    readonly List<ScreenDetail> _screenDetails = [];
    float _preloadProgress;
    bool _isChanging;

    /// <summary>Without one the screens keep the focus.</summary>
    public WindowManager? WindowManager { get; init; }
    public ScreensPreloadTime PreloadTime { get; init; } = ScreensPreloadTime.OnFirstScreenChange;
    public IReadOnlyList<ScreenPreloadSettings> ScreenPreloadSetting { get; init; } = [];

    /// <summary>Whether changes look as the <see cref="TransitionManager"/> says.</summary>
    public bool UseTransitionManager { get; set; } = true;

    /// <summary>For the new screen to settle, in a change that the transition manager does not know.</summary>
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

    /// <summary>Where a running change leads.</summary>
    public string? NextScreenName { get; private set; }
    public bool Preloaded { get; private set; }

    /// <summary>Whether the player wants screens to be loaded ahead.</summary>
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

    /// <returns>False when a change is on already.</returns>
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
                screen.SetOccluded(WindowManager.OrNull() is { ViewOccluded: true });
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

    /// <summary>A record is made for a name that was never asked for.</summary>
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

    /// <summary>Loads the screens ahead, where <see cref="ScreensPreloadTime.Manual"/> leaves that to others.</summary>
    /// <param name="onPreloadResult">Hears at the end whether this call has loaded them.</param>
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

    /// <summary>Also those that are kept. A change that is on comes to its end first.</summary>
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

    /// <summary>Unloads all screens, and ends.</summary>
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

    /// <summary>A change that is on reads the state at its end.</summary>
    void OnViewOcclusionChange(bool occluded)
    {
        if (!_isChanging) ActiveSceneController.OrNull()?.SetOccluded(occluded);
    }
}
