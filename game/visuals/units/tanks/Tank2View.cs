using System.Numerics;

namespace Game;

/// <summary>
/// Shows a tank from the side as a single sprite, with its gun on the left. The tank is drawn smaller while larger tanks are visible.
/// </summary>
public sealed class Tank2View : PrerenderedUnitFrontView
{
    public required Animator ShootAnimator { get; init; }

    /// <summary>Contains the muzzle flash. It is moved to the muzzle of the gun in the tank's sprite.</summary>
    public required SceneObject MuzzleFlashParent { get; init; }

    /// <summary>
    /// Tints the armoured vehicle with the time of day while it is on the board; null for a vehicle that always has the same colours.
    /// </summary>
    public DayNightColorReceiver? DayNightColorReceiver { get; init; }

    public required RelativeSize Size { get; init; }

    /// <summary>The object that recoils when the tank fires.</summary>
    public required SceneObject Hull { get; init; }

    public new Zorod2UnitSkinDefinition? CurrentSkin => (Zorod2UnitSkinDefinition?)base.CurrentSkin;

    public bool DayNightColorReceiverEnabled
    {
        get => DayNightColorReceiver.OrNull() is { Enabled: true };
        set => DayNightColorReceiver.OrNull()?.Enabled = value;
    }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is Zorod2UnitSkinDefinition tank) ApplySkin(tank, allowDayNightTint: false);
    }

    public void ApplySkin(Zorod2UnitSkinDefinition skin, bool allowDayNightTint)
    {
        base.ApplySkin(skin, null);
        MuzzleFlashParent.AnchorMin = MuzzleFlashParent.AnchorMax = skin.MuzzleFlashPosition with { Y = 1 - skin.MuzzleFlashPosition.Y };
        MuzzleFlashParent.AnchoredPosition = Vector3.Zero;
        DayNightColorReceiverEnabled = allowDayNightTint;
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
