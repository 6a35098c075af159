using System.Collections;
using System.Numerics;

namespace Framework;

/// <summary>
/// The single root of the running game. Managers register here under a type, as a rule an interface, and everyone else finds them
/// under exactly that type. It passes frames, pauses and the end on to the services that ask for them.
/// </summary>
public abstract partial class AGame : Component
{
    /// <summary>What outlives one root, or comes before it.</summary>
    sealed class State
    {
        public Func<AGame> Build = static () => new DefaultGame();
        public AGame? Instance;
        public bool IsQuitting;
        public EndOfFrameQueue? Queue;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    readonly HandlerList<IUpdateHandler> _updates = new("frame");
    readonly HandlerList<IApplicationPauseHandler> _pauses = new("pause");
    readonly HandlerList<IApplicationQuitHandler> _quits = new("quitting");
    readonly HandlerList<IOnEndOfFrameHandler> _endsOfFrame = new("end of frame");
    Routine? _endOfFrameRoutine;

    /// <summary>The current root, made when needed. None once the game is quitting.</summary>
    [AliveOrNullAttribute]
    public static AGame? Instance
    {
        get
        {
            var state = ThisRun.Value;
            if (state.Instance != null) return state.Instance;
            if (state.IsQuitting) return null;
            var root = state.Build();
            Scenes.Active.Add(new SceneObject(root.GetNameForInstanceCreation(), Rect.Fill()) { root });
            return state.Instance;
        }
    }

    /// <summary>Whether there is a root. Asking never makes one.</summary>
    public static bool HasInstance => !ThisRun.Value.IsQuitting && ThisRun.Value.Instance != null;

    /// <summary>For hosts: how the root is made when it is first needed.</summary>
    public static void SetRoot(Func<AGame> build) => ThisRun.Value.Build = build;

    /// <summary>Where an element of the canvas lies over a thing of the world.</summary>
    public static Vector3 TransformPositionToUISpace(Vector3 position, Camera worldCamera, Canvas canvas) =>
        canvas.WorldCamera?.ScreenToWorld(new(worldCamera.WorldToScreen(position).xy, canvas.Object.LocalPosition.Z)) ?? default;

    public GameVersion? GameVersion { get; init; }

    /// <summary>Whether the root survives scene loads.</summary>
    protected abstract bool UseKeepAcrossScenes { get; }

    protected virtual string GetNameForInstanceCreation() => GetType().Name;

    /// <summary>At the end of the creation.</summary>
    protected virtual void Initialize() { }

    /// <summary>The first living root stays; another one that a scene brings removes itself.</summary>
    protected override void OnCreated()
    {
        var state = ThisRun.Value;
        if (state.Instance != null)
        {
            Destroy();
            return;
        }
        state.Instance = this;
        if (UseKeepAcrossScenes) Scenes.KeepAcrossScenes(Object);
        Initialize();
    }

    protected override void OnDestroyed()
    {
        var state = ThisRun.Value;
        if (!ReferenceEquals(state.Instance, this)) return;
        state.IsQuitting = true;
        state.Instance = null;
        _services.Clear();
    }

    protected override void OnFrame() => _updates.Call(0, static (handler, _) => handler.Update());

    protected override void OnPause(bool paused) => _pauses.Call(paused, static (handler, paused) => handler.ChangePause(paused));

    protected override void OnQuit() => _quits.Call(0, static (handler, _) => handler.Quit());

    void Enrol(object service)
    {
        if (service is IApplicationPauseHandler pause) _pauses.Add(pause);
        if (service is IUpdateHandler update) _updates.Add(update);
        if (service is IOnEndOfFrameHandler endOfFrame) RegisterEndOfFrameHandler(endOfFrame);
        if (service is IApplicationQuitHandler quit) _quits.Add(quit);
    }

    void Withdraw(object service)
    {
        if (service is IApplicationPauseHandler pause) _pauses.Remove(pause);
        if (service is IUpdateHandler update) _updates.Remove(update);
        if (service is IOnEndOfFrameHandler endOfFrame) UnregisterEndOfFrameHandler(endOfFrame);
        if (service is IApplicationQuitHandler quit) _quits.Remove(quit);
    }

    /// <summary>For what is no service: from now on it is called whenever it wants to be.</summary>
    public void RegisterEndOfFrameHandler(IOnEndOfFrameHandler handler)
    {
        handler.OnEndOfFrameCallbackChange += OnEndOfFrameHandleChange;
        if (handler.EndOfFrameCallbackEnabled) OnEndOfFrameHandleChange(handler, true);
    }

    public void UnregisterEndOfFrameHandler(IOnEndOfFrameHandler handler)
    {
        handler.OnEndOfFrameCallbackChange -= OnEndOfFrameHandleChange;
        _endsOfFrame.Remove(handler);
    }

    void OnEndOfFrameHandleChange(IOnEndOfFrameHandler handler, bool enabled)
    {
        if (!enabled) _endsOfFrame.Remove(handler);
        else if (!_endsOfFrame.Contains(handler)) _endsOfFrame.Add(handler);
        if (enabled && _endOfFrameRoutine is null or { IsDone: true }) _endOfFrameRoutine = StartRoutine(RunEndsOfFrame());
    }

    /// <summary>Lives as long as a handler wants to be called.</summary>
    IEnumerator RunEndsOfFrame()
    {
        while (_endsOfFrame.Count > 0)
        {
            yield return Wait.EndOfFrame;
            _endsOfFrame.Call(0, static (handler, _) => handler.OnEndOfFrame());
        }
    }
}

/// <summary>The root of a run whose host names none.</summary>
public sealed class DefaultGame : AGame
{
    protected override bool UseKeepAcrossScenes => true;

    protected override string GetNameForInstanceCreation() => "[Game]";
}
