using System.Numerics;

namespace Game;

/// <summary>A finished tank from the side, muzzle on the left. Beside a heavier one it is drawn smaller.</summary>
public sealed class Tank2View : PrerenderedUnitFrontView
{
    /// <summary>Plays the shot.</summary>
    public required Animator ShootAnimator { get; init; }

    /// <summary>Lies on the muzzle of the picture.</summary>
    public required SceneObject MuzzleFlashParent { get; init; }

    /// <summary>Only on the board the light of the day falls on it. None for a tank that always looks the same.</summary>
    public DayNightColorReceiver? DayNightColorReceiver { get; init; }

    public required RelativeSize Size { get; init; }

    /// <summary>Jumps back when it fires.</summary>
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
