namespace Game;

/// <summary>Shows the separately coloured details on the hull of a tank, such as labels and edges.</summary>
public sealed class TankDetailsView : AMultiColorableView;

/// <summary>Shows the main weapon on top of a tank's hull.</summary>
public sealed class TankTowerView : AMultiColorableView
{
    public const string Shoot = "Shoot";

    /// <summary>The time from the start of the shooting animation to the shot, in seconds.</summary>
    public const float ShootWindupDuration = 0.25f;

    public Animator? Animator { get; init; }

    /// <summary>The sound of a shot; null for the default sound of the game mode skin.</summary>
    public SoundClip? ShootSound { get; init; }

    public void PlayShootAnim() => Animator.OrNull()?.Trigger(Shoot);

    /// <summary>Flashes all <see cref="ExplosionGlow"/> lights. To be called when an especially large gun fires.</summary>
    public static void TriggerNuclearExplosion() => ExplosionGlow.TriggerAllExplosions();
}

/// <summary>Shows an object that is mounted on the fender of a tank, such as a lantern or a weapon.</summary>
public class TankAttachmentView : AMultiColorableView;

/// <summary>Shows a weapon on the fender of a tank. The weapon reacts to signals of the tank while it is mounted.</summary>
public abstract class AWeaponAttachmentView : TankAttachmentView
{
    public required Animator WeaponAnimator { get; init; }

    /// <summary>The parameter of <see cref="WeaponAnimator"/> that lets the weapon fire.</summary>
    public abstract AnimatorParameter AnimatorParameter { get; init; }

    public abstract void RegisterListeners(TankState tank);

    public abstract void UnregisterListeners(TankState tank);
}

/// <summary>Shows a weapon that fires once with each shot of the tank's main weapon.</summary>
public sealed class SingleShotWeaponView : AWeaponAttachmentView
{
    public override AnimatorParameter AnimatorParameter { get; init; } = new(TankTowerView.Shoot);

    public override void RegisterListeners(TankState tank) => tank.SignalShoot.AddListener(PlayShootAnim);

    public override void UnregisterListeners(TankState tank) => tank.SignalShoot.RemoveListener(PlayShootAnim);

    void PlayShootAnim() => WeaponAnimator.Trigger(AnimatorParameter);
}

/// <summary>Shows a weapon that fires continuously while <see cref="TankState.IsFiring"/> is true.</summary>
public sealed class FullAutoWeaponView : AWeaponAttachmentView
{
    public const string IsFiring = "IsFiring";

    bool _isFiring;

    public override AnimatorParameter AnimatorParameter { get; init; } = new(IsFiring);

    /// <summary>Sets the animator's parameter again, because animators lose their parameters while their object is disabled.</summary>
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
