using System.Collections;
using System.Numerics;

namespace Framework;

/// <summary>
/// The root object of the running game. Managers register here as services. Each service is found only under the type with which it was
/// registered: its class or an interface. Services can implement <see cref="IUpdateHandler"/> and similar interfaces to be notified of each
/// frame, of pauses and of the end of the game.
/// </summary>
public abstract partial class AGame : Component
{
    /// <summary>
    /// Values for one run of the game. They are stored outside of the game's root object, because some are needed before that object is
    /// created or after it was destroyed.
    /// </summary>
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

    /// <summary>
    /// The game's root object, which is created when it is first needed. Null after it was destroyed at the end of the game.
    /// </summary>
    [AliveOrNull]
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

    /// <summary>Whether the game's root object exists. Unlike <see cref="Instance"/>, this never creates it.</summary>
    public static bool HasInstance => !ThisRun.Value.IsQuitting && ThisRun.Value.Instance != null;

    /// <summary>Sets the function that creates the game's root object. To be called before <see cref="Instance"/> is first read.</summary>
    public static void SetRoot(Func<AGame> build) => ThisRun.Value.Build = build;

    /// <summary>
    /// Converts a position that <paramref name="worldCamera"/> shows into a position on the canvas. Both appear at the same point of the
    /// screen.
    /// </summary>
    public static Vector3 TransformPositionToUISpace(Vector3 position, Camera worldCamera, Canvas canvas) =>
        canvas.WorldCamera?.ScreenToWorld(new(worldCamera.WorldToScreen(position).xy, canvas.Object.LocalPosition.Z)) ?? default;

    public GameVersion? GameVersion { get; init; }

    /// <summary>Whether the root object is kept when its scene is unloaded.</summary>
    protected abstract bool UseKeepAcrossScenes { get; }

    protected virtual string GetNameForInstanceCreation() => GetType().Name;

    /// <summary>Called at the end of the root object's creation.</summary>
    protected virtual void Initialize() { }

    /// <summary>Makes this the game's root object. If there already is one, destroys this one instead.</summary>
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

    void AddToHandlers(object service)
    {
        if (service is IApplicationPauseHandler pause) _pauses.Add(pause);
        if (service is IUpdateHandler update) _updates.Add(update);
        if (service is IOnEndOfFrameHandler endOfFrame) RegisterEndOfFrameHandler(endOfFrame);
        if (service is IApplicationQuitHandler quit) _quits.Add(quit);
    }

    void RemoveFromHandlers(object service)
    {
        if (service is IApplicationPauseHandler pause) _pauses.Remove(pause);
        if (service is IUpdateHandler update) _updates.Remove(update);
        if (service is IOnEndOfFrameHandler endOfFrame) UnregisterEndOfFrameHandler(endOfFrame);
        if (service is IApplicationQuitHandler quit) _quits.Remove(quit);
    }

    /// <summary>Calls a handler at the end of each frame in which the handler is enabled. Services are registered automatically.</summary>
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

    /// <summary>Calls the enabled handlers at the end of each frame, until no handler is enabled.</summary>
    IEnumerator RunEndsOfFrame()
    {
        while (_endsOfFrame.Count > 0)
        {
            yield return Wait.EndOfFrame;
            _endsOfFrame.Call(0, static (handler, _) => handler.OnEndOfFrame());
        }
    }
}

/// <summary>The game's root object if <see cref="AGame.SetRoot"/> was never called.</summary>
public sealed class DefaultGame : AGame
{
    protected override bool UseKeepAcrossScenes => true;

    protected override string GetNameForInstanceCreation() => "[Game]";
}
