namespace Game;

/// <summary>The root object of the game. Gives access to its managers, and to the bus on which features announce events.</summary>
public sealed class UnitorGame : AGame
{
    readonly EventAggregator _eventAggregator = new();
    readonly MutualExclusionGroup _hints = new();

    [AliveOrNull] public static new UnitorGame? Instance => AGame.Instance as UnitorGame;
    public static EventAggregator? EventAggregator => Instance?._eventAggregator;
    [AliveOrNull] public static ScreenManager? ScreenMgr => Service<ScreenManager>();
    [AliveOrNull] public static WindowManager? WindowMgr => Service<WindowManager>();
    [AliveOrNull] public static WindowExtensions? WindowExt => Service<WindowExtensions>();

    /// <summary>Makes sure that only one hint bubble is visible at a time.</summary>
    public static MutualExclusionGroup? HintMutexGroup => Instance?._hints;
    public static GameVersion? Version => Instance?.GameVersion;

    public Signal<bool> SignalOnApplicationFocus { get; } = new();
    public Signal<bool> SignalOnApplicationPause { get; } = new();
    public Signal SignalOnApplicationQuit { get; } = new();

    protected override bool UseKeepAcrossScenes => true;

    protected override string GetNameForInstanceCreation() => "[UnitorGame]";

    protected override void Initialize()
    {
        RegisterService(_eventAggregator);
        FrameRateSetter.OnRuntimeMethodLoad();
    }

    protected override void OnServiceRegistered(Type type, object service)
    {
        if (service is IInGameNotificationManager notifications) notifications.RegisterListeners(_eventAggregator);
    }

    protected override void OnServiceUnregistered(Type type, object service)
    {
        if (service is IInGameNotificationManager notifications) notifications.UnRegisterListeners(_eventAggregator);
    }

    /// <summary>Calls the action after some seconds of real time.</summary>
    public Routine WaitAndInvoke(float seconds, Action action) => this.InvokeAfter(Wait.RealSeconds(seconds), action);

    /// <summary>Calls the action after some frames; at once if the number is 0.</summary>
    public Routine WaitAndInvoke(int frames, Action action) => this.InvokeInFrames(action, frames);

    public void DoOnEndOfFrame(Action action) => this.InvokeOnEndOfFrame(action);

    public void DoOnNextFrame(Action action) => this.InvokeNextFrame(action);

    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        SignalOnApplicationPause.Dispatch(paused);
    }

    protected override void OnFocus(bool focused) => SignalOnApplicationFocus.Dispatch(focused);

    protected override void OnQuit()
    {
        base.OnQuit();
        SignalOnApplicationQuit.Dispatch();
    }
}
