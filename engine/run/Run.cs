using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>
/// One boot of the game: everything that would otherwise be static hangs here, so several can live in one process.
/// It knows no window: a host hands in time and input, and draws what was recorded.
/// </summary>
public sealed partial class Run : IDisposable
{
    static readonly AsyncLocal<Run?> Flow = new(static change => Here.Run = change.CurrentValue);

    /// <summary>Apart from the rest, so that reading it needs no check for a static constructor.</summary>
    static class Here
    {
        [ThreadStatic] public static Run? Run;
    }

    /// <summary>Numbers and dates read as the game's texts do, whatever the system says.</summary>
    static readonly CultureInfo Language = CultureInfo.GetCultureInfo("en-US");

    readonly ConcurrentQueue<Action> _posted = new();
    readonly StepList _frames = new(Hooks.Frame), _animations = new(Hooks.Animate), _lateFrames = new(Hooks.LateFrame);

    public Run(RunOptions? options = null)
    {
        Options = options ?? new();
        _clock = new Clock(Options.Time);
        Log = new LogBook(_clock);
        Routines = new Routines(this);
        Tweens = new TweenList(this);
        Flow.Value = this;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = Language;
        if (Options.IsInteractive) Log.Open(StandardPaths.SaveDataDirectory);
        Scenes.Begin();
    }

    public static Run Current => Here.Run ?? throw new InvalidOperationException("No game is running on this thread.");

    public static Run? CurrentOrNull => Here.Run;

    readonly Clock _clock;
    public static Clock Clock => Current._clock;

    public RunOptions Options { get; }

    /// <summary>All that went wrong so far, logged errors included.</summary>
    public ConcurrentQueue<Fault> Faults { get; } = new();

    /// <summary>Counts the changes of objects, of their order and activity, and of their components.</summary>
    internal int TreeVersion;

    /// <summary>Counts what rows and columns may have to follow.</summary>
    internal int SizeVersion;
    internal object?[] Statics = new object?[128];

    /// <summary>Those whose first value is being made.</summary>
    internal Dictionary<int, object> StaticsBegun { get; } = [];
    internal LogBook Log { get; }
    internal List<DataAsset> Assets { get; } = [];
    internal Routines Routines { get; }
    internal TweenList Tweens { get; }

    /// <summary>
    /// What cannot be read, and the game cannot be shown without it. The window then says so in letters of its own, and steps nothing any more.
    /// </summary>
    internal string? MissingFile { get; set; }

    /// <summary>Its objects are being destroyed, and nothing is stepped any more.</summary>
    internal bool IsEnding { get; private set; }

    /// <summary>Makes this run the current one of the calling thread, for a test that drives two games.</summary>
    public void MakeCurrent() => Flow.Value = this;

    /// <summary>Runs on the main thread at the beginning of the next frame. May be called from any thread.</summary>
    public static void Post(Action action) => Current._posted.Enqueue(action);

    /// <summary>Does something beside the game. What follows from it has to be posted.</summary>
    public static Task Work(Action action) =>
        Task.Factory.StartNew(action, CancellationToken.None, TaskCreationOptions.DenyChildAttach, Current.Options.Workers);

    /// <summary>One frame of the game. The order of its phases is what all code relies on.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        _clock.Advance(seconds);
        for (int i = _posted.Count; i > 0 && _posted.TryDequeue(out var action); i--) Guard(action, "posted action");
        RunStarts();
        Guard(Keys.Step, "keys");
        Guard(Pointer.Step, "pointer events");
        _frames.Step(this);
        Routines.Step();
        Tweens.Step();
        _animations.Step(this);
        _lateFrames.Step(this);
        EndDoomed();
        _animations.StepAdded(this);
        Guard(Layout.Step, "layout");
        Guard(Canvas.Record, "drawing");
        Guard(Sound.Step, "sound");
        Routines.StepEndOfFrame();
    }

    void Guard(Action action, string where)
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

    /// <summary>An exception ends the one call that threw it, is kept here, and everything else goes on.</summary>
    public void Report(Exception e, Component? component, string where)
    {
        string place = component is null ? where : $"{component.ObjectOrNull?.Path} [{component.GetType().Name}] {where}";
        GameLog.Add(new Fault(_clock.Frame, place, $"{e.GetType().Name}: {e.Message}", e));
    }

    public void Dispose()
    {
        IsEnding = true;
        Scenes.End();
        EndDoomed();
        foreach (var asset in Assets) Guard(asset.OnRunEnded, "end of " + asset.Name);
        Assets.Clear();
        Sound.End();
        Log.Close(Faults);
        if (Here.Run == this) Flow.Value = null;
    }
}
