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

/// <summary>The screen manager's record of one screen: loads, keeps and unloads its scene.</summary>
public sealed class ScreenDetail(string name, ScreenPreloadType preloadSetting)
{
    SceneLoad? _load;
    float _sceneSetupProgress;

    public string ScreenName => name;
    public ScreenPreloadType PreloadSetting => preloadSetting;
    public Scene? LoadedScene { get; private set; }
    public BaseScreenController? ScreenController { get; private set; }
    public bool IsLoaded { get; private set; }
    public bool IsLoading { get; private set; }
    public bool IsUnloading { get; private set; }

    /// <summary>Half for the scene, half for its set-up.</summary>
    public float LoadProgress => IsLoaded ? 1 : ((_load?.Progress ?? 0) + _sceneSetupProgress) / 2;

    /// <summary>Waits for a load or unload that is on already.</summary>
    public IEnumerator Load(bool hideLoadedScreen)
    {
        while (IsLoading || IsUnloading) yield return null;
        if (IsLoaded) yield break;
        (IsLoading, _sceneSetupProgress) = (true, 0);
        try
        {
            if (Assets.All<SceneTemplate>().FirstOrDefault(scene => scene.Name == name) is not { } template)
            {
                GameLog.Error($"There is no screen \"{name}\".");
                yield break;
            }
            _load = Scenes.Load(template);
            yield return _load;
            LoadedScene = _load.Scene;
            if (LoadedScene != null) yield return SetUp(LoadedScene, hideLoadedScreen);
        }
        finally
        {
            (IsLoading, _load) = (false, null);
            if (!IsLoaded && LoadedScene is { } halfMade)
            {
                (LoadedScene, ScreenController) = (null, null);
                Scenes.Unload(halfMade);
            }
        }
    }

    IEnumerator SetUp(Scene scene, bool hideLoadedScreen)
    {
        ScreenController = FindController(scene) ?? AddController(scene);
        _sceneSetupProgress = 0.4f;
        if (hideLoadedScreen || ScreenController.HideScreenOnLoad) ScreenController.HideScreenAfterLoad();
        yield return ScreenController.InitializeScreen();
        IsLoaded = true;
    }

    static BaseScreenController? FindController(Scene scene)
    {
        foreach (var root in scene.Roots)
            if (root.Get<BaseScreenController>() is { } controller) return controller;
        return null;
    }

    static BaseScreenController AddController(Scene scene)
    {
        var controller = new BaseScreenController();
        scene.Add(new SceneObject("ScreenController") { controller });
        return controller;
    }

    /// <summary>Leaves the screen. One that is kept only sleeps.</summary>
    public IEnumerator Dispose(bool unload)
    {
        if (!IsLoaded) yield break;
        ScreenController.OrNone()?.SetActive(false);
        if (unload) yield return Unload();
    }

    public IEnumerator Unload()
    {
        if (IsLoading || IsUnloading || LoadedScene is not { } scene) yield break;
        (LoadedScene, ScreenController, IsLoaded, IsUnloading) = (null, null, false, true);
        yield return Scenes.Unload(scene);
        IsUnloading = false;
    }
}
