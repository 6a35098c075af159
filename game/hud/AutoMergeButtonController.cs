using System.Globalization;

namespace Game;

/// <summary>
/// Starts the automatic hand, which plays for the player for a while. Starting it is free. While the hand plays or cools down, the player
/// can watch a video to add more time.
/// </summary>
public sealed class AutoMergeButtonController : AAutoGameModeBehaviour
{
    public required IReadOnlyList<SceneObject> RunningStateObjects { get; init; }
    public required IReadOnlyList<SceneObject> CooldownStateObjects { get; init; }
    public required IReadOnlyList<SceneObject> NotRunningStateObjects { get; init; }
    public required Button FreeButton { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required Image CooldownFill { get; init; }
    public required TimerDisplay TimerDisplay { get; init; }
    public required Label TextSecVideo { get; init; }

    /// <summary>
    /// The animated hand that plays for the player. Uses <c>GameMode.Current</c>, because the inherited property <c>GameMode</c> can be
    /// null in <see cref="OnVideoWatched"/>.
    /// </summary>
    static AutoHandManager Hand => GameMode.Current!.AutoHandManager;

    protected override void OnCreated()
    {
        base.OnCreated();
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
    }

    protected override void OnGameModeLinked()
    {
        TimerDisplay.TimerController = Hand.AutoHandTimer;
        TextSecVideo.Text = string.Create(CultureInfo.InvariantCulture, $"+{AutoHandManager.Config.SecVideo:0}s");
        FreeButton.Clicked += OnFreeClicked;
        Subscribe(Hand.AutoHandTimer.SignalOnTimerStateChange, UpdateState);
        Subscribe(Hand.CooldownTimer.SignalOnTimerStateChange, UpdateState);
        Subscribe(Hand.CooldownTimer.SignalOnTimeChange, ShowCooldown);
        UpdateState(default);
    }

    protected override void OnGameModeWillUnlink() => FreeButton.Clicked -= OnFreeClicked;

    void UpdateState(TimerState _)
    {
        bool isCoolingDown = Hand.CooldownTimer.State == TimerState.Running;
        bool isRunning = !isCoolingDown && Hand.AutoHandTimer.State == TimerState.Running;
        FreeButton.Interactable = !Hand.IsPaused;
        MultiStateButton.UpdateObjsStateLists((CooldownStateObjects, isCoolingDown), (RunningStateObjects, isRunning),
            (NotRunningStateObjects, !isCoolingDown && !isRunning && !Hand.IsPaused));
    }

    void ShowCooldown(double seconds) => CooldownFill.Fill = (float)seconds / AutoHandManager.Config.SecCooldown;

    void OnFreeClicked()
    {
        if (Hand.CooldownTimer.State != TimerState.Running) Activate(AutoHandManager.Config.SecFree, adWatched: false);
    }

    void OnVideoWatched() => Activate(AutoHandManager.Config.SecVideo, adWatched: true);

    void Activate(float seconds, bool adWatched)
    {
        Hand.AddSeconds(seconds);
        UnitorGame.EventAggregator?.Trigger(new EventAutoMergeActivated(adWatched, seconds));
    }
}
