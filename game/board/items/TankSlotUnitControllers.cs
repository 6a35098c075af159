namespace Game;

/// <summary>Fires with each lap. The shot comes first, then what it has earned.</summary>
public abstract class AFiringSlotUnitController : AFigureSlotUnitController
{
    protected abstract void PlayShootAnim();

    /// <summary>None for the usual one.</summary>
    protected virtual SoundClip? ShootSound => null;

    protected override void OnFinishReached(CurrencyAmount earnings)
    {
        PlayShootAnim();
        Sound.Play(ShootSound ?? GameMode.GameModeSkin.SoundModel.TankShoot, pitch: Chance.Range(0.9f, 1.1f));
        this.InvokeAfter(Wait.Seconds(TankTowerView.ShootWindupDuration), () => base.OnFinishReached(earnings));
    }
}

/// <summary>A tank of parts that drives on the spot.</summary>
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

/// <summary>A finished tank in the light of the day.</summary>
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
