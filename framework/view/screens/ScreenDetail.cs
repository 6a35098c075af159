using System.Collections;

namespace Framework;

public enum ScreenPreloadType
{
    UnloadOnExit,

    /// <summary>The screen is loaded before it is first opened, and stays loaded.</summary>
    Preload,

    /// <summary>The screen stays loaded after it was first opened.</summary>
    StoreOnFirstLoad,
}

/// <summary>
/// Whether reloading a screen first unloads the old copy or first loads the new one, and whether it waits for the unloading.
/// </summary>
public enum ReloadMode
{
    UnloadFullyBeforeLoad,
    UnloadAsyncAndLoadWaitForBoth,

    /// <summary>The new copy of the screen is loaded first. The reload then ends without waiting until the old copy is unloaded.</summary>
    LoadThenUnloadAsync,
    LoadThenWaitForUnloadAsync,
}

/// <summary>Loads and unloads the scene of one screen, and stores the screen's state.</summary>
/// <param name="loadPriority">The priority for loading the scene; null for <see cref="Scenes.LoadPriority"/>.</param>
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

    /// <summary>Whether the last attempt to load the screen has failed.</summary>
    public bool LoadError { get; private set; }

    /// <summary>Dispatched after each attempt to load the screen, whether it succeeded or not.</summary>
    public Signal<ScreenDetail> OnScreenLoadResultSignal { get; } = new();

    /// <summary>
    /// The progress of loading the screen, from 0 to 1. Loading the scene counts as one half, initialising the screen as the other half.
    /// </summary>
    public float LoadProgress => IsLoaded ? 1 : (LoadOperationProgress + _sceneSetupProgress) / 2;

    /// <summary>The progress of loading the scene, from 0 to 1, without the initialisation.</summary>
    public float LoadOperationProgress => _load?.Progress ?? (IsLoaded ? 1 : 0);
    public float UnloadProgress => IsLoaded || IsUnloading ? 0 : 1;

    /// <summary>Loads the screen, unless it is already loaded. Waits first if it is being loaded or unloaded.</summary>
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

    /// <summary>Deactivates the screen.</summary>
    /// <param name="unload">Whether to unload the screen's scene as well.</param>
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

    /// <summary>Replaces the screen with a new copy. Does nothing if it is not loaded.</summary>
    public IEnumerator ReloadScene(ReloadMode mode)
    {
        if (!IsLoaded) yield break;
        if (mode is ReloadMode.LoadThenUnloadAsync or ReloadMode.LoadThenWaitForUnloadAsync)
        {
            yield return LoadThenUnload(LoadedScene!, ScreenController);
            if (mode == ReloadMode.LoadThenWaitForUnloadAsync) yield return _unload;
            yield break;
        }
        var unload = Unload();
        if (mode == ReloadMode.UnloadFullyBeforeLoad) yield return unload;
        yield return DoLoadScreen(hideLoadedScreen: false);
        yield return unload;
    }

    /// <summary>Loads a new copy of the screen, then unloads the old one. If the new one cannot be loaded, the old one stays.</summary>
    IEnumerator LoadThenUnload(Scene old, BaseScreenController? oldController)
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

    /// <summary>Makes the screen's scene the active one, to which new objects are added.</summary>
    /// <returns>False if the screen is not loaded.</returns>
    public bool SetAsActiveScreen()
    {
        if (LoadedScene == null) return false;
        Scenes.Active = LoadedScene;
        return true;
    }
}
