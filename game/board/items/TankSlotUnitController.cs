using Framework.Values.Extensions;
using Game.Model.Modes;
using Game.Model.Wallet;
using Game.Visuals.Skins;
using Game.Visuals.Units.Tanks;

namespace Game.Board.Items;

/// <summary>A tank that drives on the spot and fires with each lap.</summary>
public sealed class TankSlotUnitController : AFigureSlotUnitController
{
    TankView? _tank;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        _tank = Figure.OrNone()?.Get<TankView>();
        if (_tank == null || skin is not TankSkinDefinition tank) return;
        _tank.ApplySkin(tank, isFiring: true);
        _tank.SkipAllAnimations();
    }

    /// <summary>The shot comes first, then what it has earned.</summary>
    protected override void OnFinishReached(CurrencyAmount earnings)
    {
        _tank.OrNone()?.PlayShootAnim();
        Sound.Play(_tank.OrNone()?.TowerView.OrNone()?.ShootSound ?? GameMode.GameModeSkin.SoundModel.TankShoot, pitch: Chance.Range(0.9f, 1.1f));
        this.InvokeAfter(Wait.Seconds(TankTowerView.ShootWindupDuration), () => base.OnFinishReached(earnings));
    }
}
