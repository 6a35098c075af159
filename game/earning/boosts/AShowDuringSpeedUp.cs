using Framework.Persistence.Timers;
using Game.Model.Modes;

namespace Game.Earning.Boosts;

/// <summary>Something that is there while the turbo of the mode is on.</summary>
public abstract class AShowDuringSpeedUp : AAutoGameModeBehaviour
{
    protected override void OnGameModeLinked()
    {
        var turbo = GameMode!.EarningArea.DoubleSpeed;
        turbo.SignalOnTimerStateChange.AddListener(UpdateState);
        UpdateState(turbo.State);
    }

    protected override void OnGameModeWillUnlink()
    {
        GameMode!.EarningArea.DoubleSpeed.SignalOnTimerStateChange.RemoveListener(UpdateState);
        ApplyActive(false);
    }

    void UpdateState(TimerState state) => ApplyActive(state == TimerState.Running);

    protected abstract void ApplyActive(bool isActive);
}

public sealed class ShowSceneObjectDuringSpeedUp : AShowDuringSpeedUp
{
    /// <summary>Another one than its own, which has to stay to see the turbo begin.</summary>
    public required SceneObject Target { private get; init; }

    protected override void ApplyActive(bool isActive) => Target.Active = isActive;
}

public sealed class ShowParticleSystemDuringSpeedUp : AShowDuringSpeedUp
{
    public required Particles Particles { private get; init; }

    protected override void ApplyActive(bool isActive)
    {
        if (isActive) Particles.Play();
        else Particles.Stop();
    }
}
