using System.Collections;

namespace Framework;

/// <summary>
/// Loads a list of scenes one after another and runs their loading routines. Then initialises the game, opens the first screen and unloads
/// the loader's own scene. <see cref="SignalOnProgressChanged"/> reports the progress of the loading and initialisation from 0 to 1.
/// </summary>
public class GameLoader : Component
{
    /// <summary>The rounding error up to which a progress counts as complete: a sum of floats can end at 0.9999999 instead of 1.</summary>
    const float Tolerance = 1e-5f;

    /// <summary>
    /// The time in seconds after which a start of the game is counted as failed. If the first screen still opens after that, the start is
    /// counted as successful instead.
    /// </summary>
    const double LongestStart = 20;

    /// <summary>
    /// The preference that stores how many starts in a row have failed. A successful start resets it to 0, or to 1 if the game had to skip
    /// the remote values. One more failure is then enough to skip them again.
    /// </summary>
    const string FailedStarts = "starts-in-vain";

    /// <summary>
    /// The preference that stores the last day on which the game had to skip the remote values from the server in order to start. Later
    /// starts on that day skip them, too.
    /// </summary>
    const string DayWithoutValues = "day-without-remote-values";

    /// <summary>The number of failed starts in a row after which the next start skips the remote values.</summary>
    const int MaxFailedWithValues = 2;

    readonly List<IHasLoadingRoutine> _loading = [];
    float _totalWeight, _progress;
    LoadingWatch _watch = null!;
    Routine? _load, _initialization;
    bool _hasFailed;
    int _failedStarts;
    double _startTime;

    static int Today => (int)(Run.Clock.UtcNow.Ticks / TimeSpan.TicksPerDay);

    public SceneLoadList? SceneLoadListObject { get; init; }

    /// <summary>The scenes to load if there is no <see cref="SceneLoadListObject"/>.</summary>
    public IReadOnlyList<SceneSetup> LegacySceneLoadList { get; init; } = [];

    public IReadOnlyList<SceneSetup> SceneSetups => SceneLoadListObject?.ScenesToLoad ?? LegacySceneLoadList;

    /// <summary>Whether the game keeps running in a minimised window after loading. During loading, it always does.</summary>
    public bool ApplicationRunInBackground { get; init; }

    /// <summary>The weight of the game's own initialisation in the loading progress; each scene has a weight, too.</summary>
    public float InitializePercentageWeight { get; init; } = 1;
    public bool UnloadSelf { get; init; } = true;

    /// <summary>The priority of the threads that load the scenes' resources. Some operating systems ignore it.</summary>
    public ThreadPriority LoadThreadPriority { get; init; } = ThreadPriority.Lowest;
    public ThreadPriority UnloadThreadPriority { get; init; } = ThreadPriority.Lowest;

    public Signal<float> SignalOnProgressChanged { get; } = new();

    /// <summary>
    /// Dispatched when the game cannot start. The argument is the name of the scene that could not be loaded, or whose loading routine
    /// failed. If anything else failed, it is the name of the loader's own scene.
    /// </summary>
    public Signal<string> SignalOnFailed { get; } = new();

    /// <summary>The progress of <see cref="InitializeGame"/> from 0 to 1. The loader waits until that method has set it to 1.</summary>
    public float InitializationProgress { get; protected set; }

    /// <summary>
    /// Whether the game is waiting for the player to answer a question. The time limit <see cref="LongestStart"/> begins again after the
    /// answer.
    /// </summary>
    protected virtual bool WaitsForPlayer => false;

    protected override void OnStarted()
    {
        Screen.NeverSleeps = Device.RunsInBackground = true;
        _watch = new LoadingWatch();
        _startTime = Run.Clock.RealNow;
        SkipLikelyCauses();
        _load = StartRoutine(Load());
    }

    /// <summary>
    /// Skips the remote values after two failed starts in a row. If the first start without them succeeds, later starts on the same day
    /// skip them, too. After three failed starts, the backups are also preferred to the save files.
    /// </summary>
    void SkipLikelyCauses()
    {
        _failedStarts = Preferences.Get(FailedStarts);
        RemoteConfigFetcher.IsSkipped = _failedStarts >= MaxFailedWithValues || Preferences.Get(DayWithoutValues) == Today;
        SaveBackups.ArePreferred = _failedStarts > MaxFailedWithValues;
        if (_failedStarts > 1) GameLog.Warn($"the last {_failedStarts} starts were in vain");
    }

    protected override void OnFrame()
    {
        _watch.Step(_progress);
        if (WaitsForPlayer) _startTime = Run.Clock.RealNow;
        if (Run.Clock.RealNow - _startTime > LongestStart) NoteFailedStart();
        Device.PrioritizesLoading = _watch.IsProgressing;
        if (_hasFailed) return;
        _hasFailed = _load!.HasFailed || _initialization is { HasFailed: true } && InitializationProgress < 1 - Tolerance;
        if (_hasFailed) Fail(Object.Scene!.Name);
    }

    void Fail(string scene)
    {
        NoteFailedStart();
        SignalOnFailed.Dispatch(scene);
    }

    void NoteFailedStart() => Preferences.Set(FailedStarts, _failedStarts + 1);

    void NoteSuccess()
    {
        if (_failedStarts == MaxFailedWithValues) Preferences.Set(DayWithoutValues, Today);
        bool didValuesFail = RemoteConfigFetcher.IsSkipped && !SaveBackups.ArePreferred;
        // If the remote values made earlier starts fail, one more failed start is enough to skip them again.
        int failedStarts = didValuesFail ? MaxFailedWithValues - 1 : 0;
        if (Preferences.Get(FailedStarts) != failedStarts) Preferences.Set(FailedStarts, failedStarts);
        SaveBackups.Begin();
    }

    protected virtual IEnumerator InitializeGame()
    {
        InitializationProgress = 1;
        yield break;
    }

    protected virtual IEnumerator OpenFirstScreen()
    {
        yield return null;
    }

    IEnumerator Load()
    {
        var scenes = SceneSetups.Where(static setup => !setup.Disabled).ToArray();
        _totalWeight = scenes.Sum(scene => scene.LoadPercentageWeight) + InitializePercentageWeight;
        foreach (var setup in scenes)
        {
            float start = _progress, end = start + setup.LoadPercentageWeight / _totalWeight;
            float loaded = setup.RunLoadingRoutines ? (start + end) / 2 : end;
            Scenes.LoadPriority = LoadThreadPriority;
            var load = Scenes.Load(setup.Scene);
            while (!load.IsDone)
            {
                _watch.WaitFor($"{setup.Scene.Name}: {load.WaitsFor}");
                Report(start + load.Progress * (loaded - start));
                yield return null;
            }
            if (load.Scene is not { } scene)
            {
                Fail(setup.Scene.Name);
                yield break;
            }
            if (setup.RunLoadingRoutines) yield return RunLoadingRoutines(scene, loaded, end);
            Report(end);
            yield return null;
            if (setup.SetActiveOnLoad) Scenes.Active = scene;
            if (!setup.UnloadAfterActivation) continue;
            Scenes.LoadPriority = UnloadThreadPriority;
            var unload = Scenes.Unload(scene);
            if (setup.WaitForUnloadToComplete) yield return unload;
        }
        yield return Initialize(_progress);
        Device.RunsInBackground = ApplicationRunInBackground;
        yield return OpenFirstScreen();
        NoteSuccess();
        Enabled = Device.PrioritizesLoading = false;
        if (UnloadSelf) Scenes.Unload(Object.Scene!);
    }

    /// <summary>Runs the loading routines of a scene at the same time, until all of them report a progress of 1.</summary>
    IEnumerator RunLoadingRoutines(Scene scene, float start, float end)
    {
        _loading.Clear();
        foreach (var root in scene.Roots.ToArray())
            if (root.Get<IHasLoadingRoutine>() is { } found) _loading.Add(found);
        var routines = _loading.ConvertAll(loading => StartRoutine(loading.LoadingRoutine()));
        for (float sum = 0; sum < _loading.Count - Tolerance;)
        {
            sum = 0;
            for (int i = 0; i < _loading.Count; i++)
            {
                float progress = _loading[i].GetLoadingProgress();
                if (progress < 1) _watch.WaitFor($"{scene.Name}: {_loading[i].GetType().Name}, which reports {progress:0.00}");
                if (progress < 1 && routines[i].HasFailed)
                {
                    Fail(scene.Name);
                    yield return Wait.Until(static () => false); // if the game continued, it would overwrite the saves that were not loaded
                }
                sum += progress;
            }
            Report(start + Math.Clamp(sum / _loading.Count, 0, 1) * (end - start));
            yield return null;
        }
    }

    IEnumerator Initialize(float start)
    {
        InitializationProgress = 0;
        _watch.WaitFor("the game itself");
        _initialization = StartRoutine(InitializeGame());
        float reported;
        do
        {
            reported = InitializationProgress;
            Report(start + reported * InitializePercentageWeight / _totalWeight);
            yield return null;
        }
        while (reported < 1 - Tolerance);
    }

    void Report(float progress)
    {
        if (progress > 1 - Tolerance) progress = 1;
        if (MathF.Abs(progress - _progress) < 1e-6f) return;
        _progress = progress;
        SignalOnProgressChanged.Dispatch(progress);
    }
}
