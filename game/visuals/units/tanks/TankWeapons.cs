namespace Game;

/// <summary>Labels and edges on the hull.</summary>
public sealed class TankDetailsView : AMultiColorableView;

/// <summary>What fires, on top of the hull.</summary>
public sealed class TankTowerView : AMultiColorableView
{
    public const string Shoot = "Shoot";

    /// <summary>From the trigger to the shot, in seconds.</summary>
    public const float ShootWindupDuration = 0.25f;

    public Animator? Animator { get; init; }

    /// <summary>None for the usual one.</summary>
    public SoundClip? ShootSound { get; init; }

    public void PlayShootAnim() => Animator.OrNull()?.Trigger(Shoot);

    /// <summary>For the shot of a tower that lights up all that is near it.</summary>
    public static void TriggerNuclearExplosion() => ExplosionGlow.TriggerAllExplosions();
}

/// <summary>Something on a mudguard.</summary>
public class TankAttachmentView : AMultiColorableView;

/// <summary>Hears from its tank until it is taken off.</summary>
public abstract class AWeaponAttachmentView : TankAttachmentView
{
    public required Animator WeaponAnimator { get; init; }

    /// <summary>What its animator is told.</summary>
    public abstract AnimatorParameter AnimatorParameter { get; init; }

    public abstract void RegisterListeners(TankState tank);

    public abstract void UnregisterListeners(TankState tank);
}

/// <summary>A weapon that fires with the tower.</summary>
public sealed class SingleShotWeaponView : AWeaponAttachmentView
{
    public override AnimatorParameter AnimatorParameter { get; init; } = new(TankTowerView.Shoot);

    public override void RegisterListeners(TankState tank) => tank.SignalShoot.AddListener(PlayShootAnim);

    public override void UnregisterListeners(TankState tank) => tank.SignalShoot.RemoveListener(PlayShootAnim);

    void PlayShootAnim() => WeaponAnimator.Trigger(AnimatorParameter);
}

/// <summary>A weapon that fires without a pause while the tank does.</summary>
public sealed class FullAutoWeaponView : AWeaponAttachmentView
{
    public const string IsFiring = "IsFiring";

    bool _isFiring;

    public override AnimatorParameter AnimatorParameter { get; init; } = new(IsFiring);

    /// <summary>While its object is off an animator forgets what it was told.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetFiring(_isFiring);
    }

    public override void RegisterListeners(TankState tank)
    {
        tank.SignalFiringStateChanged.AddListener(SetFiring);
        SetFiring(tank.IsFiring);
    }

    public override void UnregisterListeners(TankState tank) => tank.SignalFiringStateChanged.RemoveListener(SetFiring);

    void SetFiring(bool isFiring) => WeaponAnimator.Set(AnimatorParameter, _isFiring = isFiring);
}
