namespace Game;

/// <summary>Something that is there while the turbo of the mode is on.</summary>
public abstract class AShowDuringSpeedUp : AAutoGameModeBehaviour
{
    protected virtual TemporaryMultiplier Boost => GameMode!.EarningArea.DoubleSpeed;

    protected override void OnGameModeLinked()
    {
        Subscribe(Boost.SignalOnTimerStateChange, UpdateState);
        UpdateState();
    }

    protected override void OnGameModeWillUnlink()
    {
        ApplyActive(false);
    }

    /// <summary>Where no mode is played there is no turbo.</summary>
    public void UpdateState() => UpdateState(GameMode == null ? TimerState.Undefined : Boost.State);

    public void UpdateState(TimerState state) => ApplyActive(state == TimerState.Running);

    protected abstract void ApplyActive(bool isActive);
}

public sealed class ShowSceneObjectDuringSpeedUp : AShowDuringSpeedUp
{
    /// <summary>Another one than its own, which has to stay to see the turbo begin.</summary>
    public required SceneObject Target { get; init; }

    protected override void ApplyActive(bool isActive) => Target.Active = isActive;
}

public class ShowParticleSystemDuringSpeedUp : AShowDuringSpeedUp
{
    public required Particles ParticleSystem { get; init; }

    protected override void ApplyActive(bool isActive)
    {
        if (isActive) ParticleSystem.Play();
        else ParticleSystem.Stop();
    }
}

/// <summary>For things that move in another way then.</summary>
public sealed class AnimateDuringSpeedUp : AShowDuringSpeedUp
{
    /// <summary>On while the turbo is.</summary>
    public const string DoubleSpeedActive = "DoubleSpeedActive";

    public required Animator Animator { get; init; }

    protected override void ApplyActive(bool isActive) => Animator.Set(DoubleSpeedActive, isActive);
}

/// <summary>For living things: whatever they do, they do it faster then.</summary>
public sealed class FasterDuringSpeedUp : AShowDuringSpeedUp
{
    const float Hurry = 1.6f;

    public required Animator Animator { get; init; }

    protected override void ApplyActive(bool isActive) => Animator.Speed = isActive ? Hurry : 1;
}

/// <summary>Flies while all earnings are multiplied.</summary>
public sealed class EarningsMultiplierParticlesActivator : ShowParticleSystemDuringSpeedUp
{
    protected override TemporaryMultiplier Boost => GameMode!.EarningArea.EarningsMultiplier;
}
