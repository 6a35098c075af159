namespace Game;

/// <summary>
/// Switches something on while a boost runs. The boost is the turbo of the current game mode, unless a subclass chooses another one.
/// </summary>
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

    /// <summary>Applies the current state of the boost. While no game mode is linked, the boost counts as inactive.</summary>
    public void UpdateState() => UpdateState(GameMode == null ? TimerState.Undefined : Boost.State);

    public void UpdateState(TimerState state) => ApplyActive(state == TimerState.Running);

    protected abstract void ApplyActive(bool isActive);
}

public sealed class ShowSceneObjectDuringSpeedUp : AShowDuringSpeedUp
{
    /// <summary>
    /// The object to show while the turbo boost runs. Must not be the object of this component, which has to stay active to notice the next
    /// boost.
    /// </summary>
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

/// <summary>Sets a parameter of an animator while the turbo runs.</summary>
public sealed class AnimateDuringSpeedUp : AShowDuringSpeedUp
{
    /// <summary>The animator parameter that is true while the turbo runs.</summary>
    public const string DoubleSpeedActive = "DoubleSpeedActive";

    public required Animator Animator { get; init; }

    protected override void ApplyActive(bool isActive) => Animator.Set(DoubleSpeedActive, isActive);
}

/// <summary>Plays an animator faster while the turbo runs.</summary>
public sealed class FasterDuringSpeedUp : AShowDuringSpeedUp
{
    const float TurboSpeed = 1.6f;

    public required Animator Animator { get; init; }

    protected override void ApplyActive(bool isActive) => Animator.Speed = isActive ? TurboSpeed : 1;
}

/// <summary>Plays particles while all earnings are multiplied.</summary>
public sealed class EarningsMultiplierParticlesActivator : ShowParticleSystemDuringSpeedUp
{
    protected override TemporaryMultiplier Boost => GameMode!.EarningArea.EarningsMultiplier;
}
