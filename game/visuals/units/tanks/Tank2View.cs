using System.Numerics;
using Game.Visuals.Scenery;
using Game.Visuals.Skins;
using Game.Visuals.Units.Prerendered;

namespace Game.Visuals.Units.Tanks;

/// <summary>A finished tank from the side, muzzle on the left. Beside a heavier one it is drawn smaller.</summary>
public sealed class Tank2View : PrerenderedUnitFrontView
{
    /// <summary>Fires.</summary>
    public required Animator ShootAnimator { private get; init; }

    /// <summary>Lies on the muzzle of the picture.</summary>
    public required SceneObject MuzzleFlashParent { private get; init; }

    /// <summary>Only on the board the light of the day falls on it.</summary>
    public required DayNightColorReceiver DayNightColorReceiver { private get; init; }

    public required RelativeSize Size { private get; init; }

    /// <summary>Jumps back when it fires.</summary>
    public required SceneObject Hull { private get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is Zorod2UnitSkinDefinition tank) ApplySkin(tank, allowDayNightTint: false);
    }

    public void ApplySkin(Zorod2UnitSkinDefinition skin, bool allowDayNightTint)
    {
        base.ApplySkin(skin, null);
        MuzzleFlashParent.AnchorMin = MuzzleFlashParent.AnchorMax = skin.MuzzleFlashPosition with { Y = 1 - skin.MuzzleFlashPosition.Y };
        MuzzleFlashParent.AnchoredPosition = Vector3.Zero;
        DayNightColorReceiver.Enabled = allowDayNightTint;
        Size.RegisterSize(skin);
    }

    public override void OnDespawned()
    {
        Size.UnregisterSize();
        base.OnDespawned();
    }

    public void PlayShootAnim()
    {
        ShootAnimator.Trigger(TankTowerView.Shoot);
        TankView.Recoil(Hull, Vector3.UnitX);
    }
}
