/*
 * Ties a button, a countdown and three sets of objects to the turbo timer of the linked game mode.
 * Linking hands the timer to the countdown and applies its current state once; later changes
 * arrive through the timer's signal. SpeedUpTimerDisplay splits that one countdown into a nitro
 * part and a turbo part.
 */
namespace Game;

/// <summary>Opens the turbo window, and shows whether the turbo is running.</summary>
public sealed class SpeedUpButton : AAutoGameModeBehaviour
{
    public required Button Button { get; init; }
    public required TimerDisplay TimeLeft { get; init; }
    public required IReadOnlyList<SceneObject> RunningStateObjects { get; init; }
    public required IReadOnlyList<SceneObject> RunningNitroStateObjects { get; init; }
    public required IReadOnlyList<SceneObject> NotRunningStateObjects { get; init; }

    SpeedMultiplier Turbo => GameMode!.EarningArea.DoubleSpeed;

    protected override void OnGameModeLinked()
    {
        Button.Clicked += GameMode!.EarningArea.OpenSpeedUpWindow;
        TimeLeft.TimerController = Turbo;
        Subscribe(Turbo.SignalOnTimerStateChange, UpdateState);
        UpdateState(Turbo.State);
    }

    protected override void OnGameModeWillUnlink()
    {
        // The handler belongs to the linked mode's earning area, so it is removed while GameMode
        // still refers to that mode.
        Button.Clicked -= GameMode!.EarningArea.OpenSpeedUpWindow;
    }

    void UpdateState(TimerState state)
    {
        // Nitro counts only while the timer runs, so exactly one of the three conditions below is
        // true.
        bool isRunning = state == TimerState.Running, isNitro = isRunning && Turbo.IsNitroActive;
        MultiStateButton.UpdateObjsStateLists(
            (RunningStateObjects, isRunning && !isNitro), (RunningNitroStateObjects, isNitro), (NotRunningStateObjects, !isRunning));
    }
}

/// <summary>Shows how long the turbo will still run or, while nitro is active, how long nitro will last.</summary>
public sealed class SpeedUpTimerDisplay : TimerDisplay
{
    public Color ColorTurbo { get; init; } = Color.White;
    public required Color ColorNitro { get; init; }

    public override void UpdateTime(double seconds)
    {
        bool isNitro = TimerController.OrNull() is SpeedMultiplier { IsNitroActive: true };
        TimeText.Color = isNitro ? ColorNitro : ColorTurbo;
        // Nitro is the time above the threshold: if that were 600, 630 seconds left would show as
        // 30.
        base.UpdateTime(isNitro ? seconds - SpeedMultiplier.GetNitroThreshold() : seconds);
    }
}
