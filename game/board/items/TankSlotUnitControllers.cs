namespace Game;

/// <summary>A unit that fires a shot at the end of each lap. The earnings of the lap are displayed after the shot.</summary>
public abstract class AFiringSlotUnitController : AFigureSlotUnitController
{
    protected abstract void PlayShootAnim();

    /// <summary>The sound of the shot; null for the default sound of the game mode.</summary>
    protected virtual SoundClip? ShootSound => null;

    protected override void OnFinishReached(CurrencyAmount earnings)
    {
        if (!Object.ActiveInHierarchy) return; // a new tank is hidden during the animation of its merge
        PlayShootAnim();
        Sound.Play(ShootSound ?? GameMode.GameModeSkin.SoundModel.TankShoot, pitch: Chance.Range(0.9f, 1.1f));
        this.InvokeAfter(Wait.Seconds(TankTowerView.ShootWindupDuration), () => base.OnFinishReached(earnings));
    }
}

/// <summary>A tank that is assembled from parts. Its tracks roll while it stands in its slot.</summary>
public sealed class TankSlotUnitController : AFiringSlotUnitController
{
    TankView? _tank;

    protected override SoundClip? ShootSound => _tank.OrNull()?.TowerView.OrNull()?.ShootSound;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        _tank = Figure.OrNull()?.Get<TankView>();
        if (_tank == null || skin is not TankSkinDefinition tank) return;
        _tank.ApplySkin(tank, isFiring: true);
        _tank.SkipAllAnimations();
    }

    protected override void PlayShootAnim() => _tank.OrNull()?.PlayShootAnim();
}

/// <summary>A tank that consists of a single sprite. Its colour changes with the time of day.</summary>
public sealed class Zorod2SlotUnitController : AFiringSlotUnitController
{
    Tank2View? _tank;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        _tank = Figure.OrNull()?.Get<Tank2View>();
        if (_tank != null && skin is Zorod2UnitSkinDefinition tank) _tank.ApplySkin(tank, allowDayNightTint: true);
    }

    protected override void PlayShootAnim() => _tank.OrNull()?.PlayShootAnim();
}
