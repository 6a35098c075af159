using System.Collections;

namespace Framework;

public enum ScreenPreloadType
{
    UnloadOnExit,

    /// <summary>Loaded before anyone asks, and kept.</summary>
    Preload,

    /// <summary>Kept once it has been loaded.</summary>
    StoreOnFirstLoad,
}

/// <summary>How a loaded screen gives way to a fresh copy of itself.</summary>
public enum ReloadMode
{
    UnloadFullyBeforeLoad,
    UnloadAsyncAndLoadWaitForBoth,

    /// <summary>The old copy goes once the new one stands, and nobody waits for it.</summary>
    LoadThenUnloadAsync,
    LoadThenWaitForUnloadAsync,
}

/// <summary>The screen manager's record of one screen: loads, keeps and unloads its scene.</summary>
/// <param name="loadPriority">None for that of all screens.</param>
public sealed class ScreenDetail(string name, ScreenPreloadType preloadSetting, ThreadPriority? loadPriority = null)
{
    SceneLoad? _load;
    Wait? _unload;
    float _sceneSetupProgress;

    public string ScreenName => name;
    public ScreenPreloadType PreloadSetting => preloadSetting;
    public bool ChangeLoadPriority => loadPriority != null;
    public ThreadPriority LoadThreadPriority => loadPriority ?? Scenes.LoadPriority;
    public Scene? LoadedScene { get; private set; }
    public BaseScreenController? ScreenController { get; private set; }
    public bool IsLoaded { get; private set; }
    public bool IsLoading { get; private set; }
    public bool IsUnloading => _unload is { KeepWaiting: true };

    /// <summary>The last load gave no screen.</summary>
    public bool LoadError { get; private set; }

    /// <summary>After each load, whether it gave a screen or not.</summary>
    public Signal<ScreenDetail> OnScreenLoadResultSignal { get; } = new();

    /// <summary>Half for the scene, half for its set-up.</summary>
    public float LoadProgress => IsLoaded ? 1 : (LoadOperationProgress + _sceneSetupProgress) / 2;

    /// <summary>Of the scene alone.</summary>
    public float LoadOperationProgress => _load?.Progress ?? (IsLoaded ? 1 : 0);
    public float UnloadProgress => IsLoaded || IsUnloading ? 0 : 1;

    /// <summary>Waits for a load or unload that is on already.</summary>
    public IEnumerator LoadScreen(bool hideLoadedScreen)
    {
        while (IsLoading || IsUnloading) yield return null;
        if (!IsLoaded) yield return DoLoadScreen(hideLoadedScreen);
    }

    IEnumerator DoLoadScreen(bool hideLoadedScreen)
    {
        (IsLoading, LoadError, _sceneSetupProgress) = (true, false, 0);
        try
        {
            if (Assets.All<SceneTemplate>().FirstOrDefault(scene => scene.Name == name) is not { } template)
            {
                GameLog.Error($"There is no screen \"{name}\".");
                yield break;
            }
            _load = Scenes.Load(template, priority: LoadThreadPriority);
            yield return _load;
            LoadedScene = _load.Scene;
            if (LoadedScene != null) yield return SetUp(LoadedScene, hideLoadedScreen);
        }
        finally
        {
            (IsLoading, LoadError, _load) = (false, !IsLoaded, null);
            if (!IsLoaded && LoadedScene != null) Unload();
            OnScreenLoadResultSignal.Dispatch(this);
        }
    }

    IEnumerator SetUp(Scene scene, bool hideLoadedScreen)
    {
        ScreenController = BaseScreenController.Of(scene) ?? AddController(scene);
        _sceneSetupProgress = 0.4f;
        if (hideLoadedScreen || ScreenController.HideScreenOnLoad) ScreenController.HideScreenAfterLoad();
        yield return ScreenController.InitializeScreen();
        IsLoaded = true;
    }

    static BaseScreenController AddController(Scene scene)
    {
        var controller = new BaseScreenController();
        scene.Add(new SceneObject("ScreenController") { controller });
        return controller;
    }

    /// <summary>Leaves the screen. One that is kept only sleeps.</summary>
    public IEnumerator DisposeScreen(bool unload)
    {
        if (!IsLoaded) yield break;
        ScreenController.OrNull()?.SetActive(false);
        if (unload) yield return Unload();
    }

    Wait Unload()
    {
        var scene = LoadedScene!;
        (LoadedScene, ScreenController, IsLoaded) = (null, null, false);
        return _unload = Scenes.Unload(scene);
    }

    /// <summary>Does nothing unless the screen is loaded.</summary>
    public IEnumerator ReloadScene(ReloadMode mode)
    {
        if (!IsLoaded) yield break;
        if (mode is ReloadMode.LoadThenUnloadAsync or ReloadMode.LoadThenWaitForUnloadAsync)
        {
            yield return LoadBeside(LoadedScene!, ScreenController);
            if (mode == ReloadMode.LoadThenWaitForUnloadAsync) yield return _unload;
            yield break;
        }
        var unload = Unload();
        if (mode == ReloadMode.UnloadFullyBeforeLoad) yield return unload;
        yield return DoLoadScreen(hideLoadedScreen: false);
        yield return unload;
    }

    /// <summary>If the new copy cannot be loaded, the old one stays.</summary>
    IEnumerator LoadBeside(Scene old, BaseScreenController? oldController)
    {
        (LoadedScene, ScreenController, IsLoaded) = (null, null, false);
        try
        {
            yield return DoLoadScreen(hideLoadedScreen: false);
        }
        finally
        {
            if (IsLoaded) _unload = Scenes.Unload(old);
            else (LoadedScene, ScreenController, IsLoaded) = (old, oldController, true);
        }
    }

    /// <summary>Objects made by code land in its scene from now on.</summary>
    /// <returns>False when it is not loaded.</returns>
    public bool SetAsActiveScreen()
    {
        if (LoadedScene == null) return false;
        Scenes.Active = LoadedScene;
        return true;
    }
}
