using System.Collections;

namespace Framework;

/// <summary>
/// Stands in the first scene: loads a list of scenes one after another, waits for what they have to load, starts the game, opens its
/// first screen and goes. All of it is one progress from 0 to 1, in which each scene has its weight.
/// </summary>
public class GameLoader : Component
{
    /// <summary>Sums of floats end at 0.9999999.</summary>
    const float Tolerance = 1e-5f;

    /// <summary>A start that takes longer than these seconds, or fails, counts as one in vain until its first screen is there.</summary>
    const double LongestStart = 20;

    /// <summary>How many starts in a row were in vain, among the preferences.</summary>
    const string StartsInVain = "starts-in-vain";

    /// <summary>On which day the game would only start without remote values. For the rest of it no start tries them again.</summary>
    const string DayWithoutValues = "day-without-remote-values";

    /// <summary>So many starts in vain try the remote values.</summary>
    const int MaxWithValues = 2;

    readonly List<IHasLoadingRoutine> _loading = [];
    float _totalWeight, _progress;
    LoadingWatch _watch = null!;
    Routine? _load, _initialization;
    bool _hasFailed;
    int _startsInVain;
    double _begun;

    static int Today => (int)(Run.Clock.UtcNow.Ticks / TimeSpan.TicksPerDay);

    public SceneLoadList? SceneLoadListObject { get; init; }

    /// <summary>Counts without a <see cref="SceneLoadListObject"/>.</summary>
    public IReadOnlyList<SceneSetup> LegacySceneLoadList { get; init; } = [];

    public IReadOnlyList<SceneSetup> SceneSetups => SceneLoadListObject?.ScenesToLoad ?? LegacySceneLoadList;

    /// <summary>Whether the started game goes on in a minimised window. While it loads, it always does.</summary>
    public bool ApplicationRunInBackground { get; init; }

    /// <summary>The share of the game's own initialisation.</summary>
    public float InitializePercentageWeight { get; init; } = 1;
    public bool UnloadSelf { get; init; } = true;

    /// <summary>Of the reading of scenes. The other one holds for whoever loads some while one of the list is unloaded.</summary>
    public ThreadPriority LoadThreadPriority { get; init; } = ThreadPriority.Lowest;
    public ThreadPriority UnloadThreadPriority { get; init; } = ThreadPriority.Lowest;

    public Signal<float> SignalOnProgressChanged { get; } = new();

    /// <summary>The game cannot start: the scene that could not be loaded, or the loader's own when the game itself failed.</summary>
    public Signal<string> SignalOnFailed { get; } = new();

    /// <summary>The initialisation raises it to 1; the loader waits for that.</summary>
    public float InitializationProgress { get; protected set; }

    /// <summary>He is asked something. The time that he takes is not the start's.</summary>
    protected virtual bool WaitsForPlayer => false;

    protected override void OnStarted()
    {
        Screen.NeverSleeps = Device.RunsInBackground = true;
        _watch = new LoadingWatch();
        _begun = Run.Clock.RealNow;
        LeaveOutWhatMayBeInTheWay();
        _load = StartRoutine(Load());
    }

    /// <summary>The third start does without remote values, the fourth reads the second copies of the saves.</summary>
    void LeaveOutWhatMayBeInTheWay()
    {
        _startsInVain = Preferences.Get(StartsInVain);
        RemoteConfigFetcher.IsSkipped = _startsInVain >= MaxWithValues || Preferences.Get(DayWithoutValues) == Today;
        SaveBackups.ArePreferred = _startsInVain > MaxWithValues;
        if (_startsInVain > 1) GameLog.Warn($"the last {_startsInVain} starts were in vain");
    }

    protected override void OnFrame()
    {
        _watch.Step(_progress);
        if (WaitsForPlayer) _begun = Run.Clock.RealNow;
        if (Run.Clock.RealNow - _begun > LongestStart) NoteStartInVain();
        Device.PrioritizesLoading = _watch.Moves;
        if (_hasFailed) return;
        _hasFailed = _load!.HasFailed || _initialization is { HasFailed: true } && InitializationProgress < 1 - Tolerance;
        if (_hasFailed) Fail(Object.Scene!.Name);
    }

    void Fail(string scene)
    {
        NoteStartInVain();
        SignalOnFailed.Dispatch(scene);
    }

    void NoteStartInVain() => Preferences.Set(StartsInVain, _startsInVain + 1);

    void NoteSuccess()
    {
        if (_startsInVain == MaxWithValues) Preferences.Set(DayWithoutValues, Today);
        bool areValuesToBlame = RemoteConfigFetcher.IsSkipped && !SaveBackups.ArePreferred;
        int inVain = areValuesToBlame ? MaxWithValues - 1 : 0; // the next day one try is enough
        if (Preferences.Get(StartsInVain) != inVain) Preferences.Set(StartsInVain, inVain);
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

    /// <summary>All of them side by side. What counts is the progress that they report.</summary>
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
                    yield return Wait.Until(static () => false); // never go on without the saves: that would overwrite them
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
