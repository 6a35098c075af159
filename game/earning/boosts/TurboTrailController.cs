/*
 * Plays particles while the turbo timer of the linked game mode runs, following the timer's state
 * signal from link to unlink.
 */
using Framework.Persistence.Timers;
using Game.Model.Modes;

namespace Game.Earning.Boosts;

/// <summary>Sprays while the turbo of the mode is on.</summary>
public sealed class TurboTrailController : AAutoGameModeBehaviour
{
    public required Particles Particles { private get; init; }

    protected override void OnGameModeLinked()
    {
        var turbo = GameMode!.EarningArea.DoubleSpeed;
        turbo.SignalOnTimerStateChange.AddListener(UpdateState);
        // Without this call, a turbo already running at link time would show no particles until
        // its next state change.
        UpdateState(turbo.State);
    }

    protected override void OnGameModeWillUnlink()
    {
        GameMode!.EarningArea.DoubleSpeed.SignalOnTimerStateChange.RemoveListener(UpdateState);
        Particles.Stop();
    }

    void UpdateState(TimerState state)
    {
        if (state == TimerState.Running) Particles.Play();
        else Particles.Stop();
    }
}
