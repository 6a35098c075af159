using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>
/// One run of the game. It holds the state that would otherwise be static, so that several games can run in one process. It needs no
/// window: other code provides time and input, and draws the frames.
/// </summary>
public sealed partial class Run : IDisposable
{
    static readonly AsyncLocal<Run?> ContextRun = new(static change => ThisThread.Run = change.CurrentValue);

    /// <summary>
    /// The thread's copy of <see cref="ContextRun"/>, which is faster to read. In a class of its own, so that reading it needs no check for
    /// a static constructor.
    /// </summary>
    static class ThisThread
    {
        [ThreadStatic] public static Run? Run;
    }

    /// <summary>The culture for numbers and dates. It matches the game's texts, whatever the system's language is.</summary>
    static readonly CultureInfo Language = CultureInfo.GetCultureInfo("en-US");

    readonly ConcurrentQueue<Action> _posted = new();
    readonly StepList
        _frames = new(Hooks.Frame, "frame"), _animations = new(Hooks.Animate, "animation"), _lateFrames = new(Hooks.LateFrame, "late frame");

    public Run(RunOptions? options = null)
    {
        Options = options ?? new();
        _clock = new Clock(Options.Time);
        Log = new LogBook(_clock);
        Routines = new Routines(this);
        Tweens = new TweenList(this);
        ContextRun.Value = this;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = Language;
        if (Options.IsInteractive) Log.Open(StandardPaths.SaveDataDirectory);
        Scenes.Begin();
    }

    public static Run Current => ThisThread.Run ?? throw new InvalidOperationException("No game is running on this thread.");

    public static Run? CurrentOrNull => ThisThread.Run;

    readonly Clock _clock;
    public static Clock Clock => Current._clock;

    public RunOptions Options { get; }

    /// <summary>All logged exceptions and errors of this run. If an error is repeated, it is only counted.</summary>
    public ConcurrentQueue<Fault> Faults { get; } = new();

    /// <summary>
    /// Increases whenever scene objects are added, removed, reordered, activated or deactivated, or get or lose components. Tells caches
    /// when to update.
    /// </summary>
    internal int TreeVersion;

    /// <summary>
    /// Increases when sizes or other properties change that can affect the layout, such as whether a component is enabled.
    /// </summary>
    internal int SizeVersion;
    internal object?[] Statics = new object?[128];

    /// <summary>The <see cref="PerRun{T}"/> variables whose initial values are being created right now, by their indices.</summary>
    internal Dictionary<int, object> StaticsBegun { get; } = [];
    internal LogBook Log { get; }
    internal List<DataAsset> Assets { get; } = [];
    internal Routines Routines { get; }
    internal TweenList Tweens { get; }

    /// <summary>
    /// The name of a missing or damaged file without which the game cannot be shown; otherwise null. If it is set, the window stops the
    /// game and shows a message with this name.
    /// </summary>
    internal string? MissingFile { get; set; }

    /// <summary>Whether the run has ended: its objects are being destroyed, and no further frame follows.</summary>
    internal bool IsEnding { get; private set; }

    /// <summary>Sets <see cref="Current"/> to this object, for tests and benchmarks that switch between several games.</summary>
    public void MakeCurrent() => ContextRun.Value = this;

    /// <summary>Runs an action on the main thread at the beginning of the next frame. May be called from any thread.</summary>
    public static void Post(Action action) => Current._posted.Enqueue(action);

    /// <summary>Runs an action on a worker thread. To change the game, the action must use <see cref="Post"/>.</summary>
    public static Task Work(Action action) =>
        Task.Factory.StartNew(action, CancellationToken.None, TaskCreationOptions.DenyChildAttach, Current.Options.Workers);

    /// <summary>Runs one frame of the game. Other code relies on the order of the steps in this method.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        _clock.Advance(seconds);
        for (int i = _posted.Count; i > 0 && _posted.TryDequeue(out var action); i--) InvokeSafely(action, "posted action");
        StartComponents();
        InvokeSafely(Keys.Step, "keys");
        InvokeSafely(Pointer.Step, "pointer events");
        _frames.Step(this);
        Routines.Step();
        Tweens.Step();
        _animations.Step(this);
        _lateFrames.Step(this);
        FinishDestruction();
        _animations.StepAdded(this);
        InvokeSafely(Layout.Step, "layout");
        InvokeSafely(Canvas.Record, "drawing");
        InvokeSafely(Sound.Step, "sound");
        Routines.StepEndOfFrame();
    }

    void InvokeSafely(Action action, string where)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Report(e, null, where);
        }
    }

    /// <summary>
    /// Adds an exception to <see cref="Faults"/> and the log, or only counts it if it is repeated. The game continues after it.
    /// </summary>
    public void Report(Exception e, Component? component, string where)
    {
        string location = component is null ? where : $"{component.ObjectOrNull?.Path} [{component.GetType().Name}] {where}";
        GameLog.Add(new Fault(_clock.Frame, location, $"{e.GetType().Name}: {e.Message}", e));
    }

    public void Dispose()
    {
        IsEnding = true;
        Scenes.End();
        FinishDestruction();
        foreach (var asset in Assets) InvokeSafely(asset.OnRunEnded, "end of " + asset.Name);
        Assets.Clear();
        Sound.End();
        Log.Close(Faults);
        if (ThisThread.Run == this) ContextRun.Value = null;
    }
}
