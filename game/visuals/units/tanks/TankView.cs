using System.Numerics;

namespace Game;

/// <summary>Tells the weapons and tracks of a tank when the tank fires.</summary>
public sealed class TankState
{
    bool _isFiring;

    public Signal SignalShoot { get; } = new();
    public Signal<bool> SignalFiringStateChanged { get; } = new();

    public bool IsFiring
    {
        get => _isFiring;
        set
        {
            if (_isFiring == value) return;
            _isFiring = value;
            SignalFiringStateChanged.Dispatch(value);
        }
    }
}

/// <summary>Shows a tank from the front and above, assembled from its parts. Left and right are as seen by the driver.</summary>
public sealed class TankView : AUnitView
{
    const float PunchDuration = 0.35f, PunchAmplitude = 92;
    const int MaxPunches = 5;

    static readonly Vector3 PunchDirection = Vector3.Normalize(new(1.1547f, 1, 0));

    readonly TankState _tankState = new();
    TankTowerView? _tower;

    /// <summary>The unpainted hull, which is drawn below <see cref="ChassisPaint"/>.</summary>
    public required Image Chassis { get; init; }
    public required Image ChassisPaint { get; init; }
    public required PaintAnim ChassisPaintAnim { get; init; }
    public required SceneObject TowerParent { get; init; }
    public Image? FrontBumper { get; init; }
    public Image? FrontBumperPaint { get; init; }
    public Image? Exhaust { get; init; }
    public Image? ExhaustPaint { get; init; }
    public TankDetailsView? Details { get; init; }
    public TankTracksView? TracksFrontLeft { get; init; }
    public TankTracksView? TracksFrontRight { get; init; }
    public TankTracksView? TracksMiddleLeft { get; init; }
    public TankTracksView? TracksMiddleRight { get; init; }
    public TankTracksView? TracksBackLeft { get; init; }
    public TankTracksView? TracksBackRight { get; init; }
    public required Spray Spray { get; init; }

    /// <summary>
    /// The child object that recoils when the tank fires. The view's own object does not recoil, because other code sets its position.
    /// </summary>
    public required SceneObject Hull { get; init; }

    public TankTowerView? TowerView => _tower;

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is TankSkinDefinition tank) ApplySkin(tank, isFiring: false);
    }

    public void ApplySkin(TankSkinDefinition skin, bool isFiring)
    {
        _tankState.IsFiring = isFiring;
        skin.ChassisMaterial.ApplyTo(ChassisPaint);
        Apply(FrontBumper, skin.Bumper?.MainSprite);
        Apply(FrontBumperPaint, skin.Bumper?.MainSprite, skin.BumperMaterial ?? skin.ChassisMaterial);
        Apply(Exhaust, skin.Exhaust?.MainSprite);
        Apply(ExhaustPaint, skin.Exhaust?.MainSprite, skin.ExhaustMaterial ?? skin.ChassisMaterial);
        ApplyAxle(TracksFrontLeft, TracksFrontRight, skin.TracksFront);
        ApplyAxle(TracksMiddleLeft, TracksMiddleRight, skin.TracksMiddle);
        ApplyAxle(TracksBackLeft, TracksBackRight, skin.TracksRear);
        SetTemplateInstance(ref _tower, skin.TowerTemplate, TowerParent);
        _tower.OrNull()?.ApplySkin(skin.TowerSkin, skin.ChassisMaterial, ChassisPaintAnim);
        Details.OrNull()?.ApplySkin(skin.DetailColors, skin.ChassisMaterial, ChassisPaintAnim);
        Spray.SetColor(skin.ChassisMaterial.Color);

        void ApplyAxle(TankTracksView? left, TankTracksView? right, TankSkinDefinition.TankTracksSkin? tracks)
        {
            left.OrNull()?.ApplySkin(_tankState, tracks, skin, ChassisPaintAnim);
            right.OrNull()?.ApplySkin(_tankState, tracks, skin, ChassisPaintAnim);
        }
    }

    /// <summary>
    /// Fires the main weapon and all weapons that fire with it. The hull recoils after <see cref="TankTowerView.ShootWindupDuration"/>.
    /// </summary>
    public void PlayShootAnim()
    {
        _tower.OrNull()?.PlayShootAnim();
        _tankState.SignalShoot.Dispatch();
        Recoil(Hull, PunchDirection);
    }

    /// <summary>Moves a tank back and forth after a shot. The movements of shots in quick succession add up, but only to a limit.</summary>
    internal static void Recoil(SceneObject hull, Vector3 back)
    {
        if (Tweens.CountOf(hull) > MaxPunches) return;
        hull.TweenBlendablePunchLocalPosition(back * PunchAmplitude, PunchDuration, 1, 1).After(TankTowerView.ShootWindupDuration);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        Tweens.Kill(Hull);
        Hull.LocalPosition = Vector3.Zero;
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Spray.SetSprayActive(false);
    }
}
