/*
 * Ties the turbo button to the SpeedMultiplier of the linked game mode, and formats the time that
 * is left. Linking attaches the click handler, the timer and the state listener; unlinking removes
 * the handler and the listener from the same mode. SpeedUpTimerDisplay checks for nitro at each
 * update of the time.
 */
using Framework.Persistence.Timers;
using Framework.Ui;
using Game.Earning.Boosts;
using Game.Model.Modes;

namespace Game.Windows.Hud;

/// <summary>Opens the tank of the turbo, and shows whether it runs.</summary>
public sealed class SpeedUpButton : AAutoGameModeBehaviour
{
    public required Button Button { private get; init; }
    public required TimerDisplay TimeLeft { private get; init; }
    public required IReadOnlyList<SceneObject> RunningStateObjects { private get; init; }
    public required IReadOnlyList<SceneObject> RunningNitroStateObjects { private get; init; }
    public required IReadOnlyList<SceneObject> NotRunningStateObjects { private get; init; }

    SpeedMultiplier Turbo => GameMode!.EarningArea.DoubleSpeed;

    protected override void OnGameModeLinked()
    {
        Button.Clicked += GameMode!.EarningArea.OpenSpeedUpWindow;
        TimeLeft.TimerController = Turbo;
        Turbo.SignalOnTimerStateChange.AddListener(UpdateState);
        // Shows the present state at once instead of waiting for the next signal.
        UpdateState(Turbo.State);
    }

    protected override void OnGameModeWillUnlink()
    {
        Button.Clicked -= GameMode!.EarningArea.OpenSpeedUpWindow;
        Turbo.SignalOnTimerStateChange.RemoveListener(UpdateState);
    }

    void UpdateState(TimerState state)
    {
        bool isRunning = state == TimerState.Running, isNitro = isRunning && Turbo.IsNitroActive;
        // The three conditions exclude each other, so one group is on at a time; nitro replaces
        // the plain running look.
        MultiStateButton.UpdateObjsStateLists(
            (RunningStateObjects, isRunning && !isNitro), (RunningNitroStateObjects, isNitro), (NotRunningStateObjects, !isRunning));
    }
}

/// <summary>How long the turbo of the mode still runs; on nitro, how long that still lasts.</summary>
public sealed class SpeedUpTimerDisplay : TimerDisplay
{
    public Color ColorTurbo { private get; init; } = Color.White;
    public required Color ColorNitro { private get; init; }

    protected override void UpdateTime(double seconds)
    {
        // With no timer, or one that isn't a SpeedMultiplier, the time is shown as plain turbo.
        bool isNitro = TimerController.OrNone() is SpeedMultiplier { IsNitroActive: true };
        TimeText.Color = isNitro ? ColorNitro : ColorTurbo;
        // Nitro ends when the remaining time falls to the threshold. If that were 600, 700 seconds
        // left would be shown as 100.
        base.UpdateTime(isNitro ? seconds - SpeedMultiplier.GetNitroThreshold() : seconds);
    }
}
