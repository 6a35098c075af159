namespace Game;

/// <summary>A unit that is seen on the road. A tap spurs it on until the lap ends.</summary>
public class UnitOnTrack : EarningUnit, IPointerDownHandler
{
    static readonly RemoteFlag AllowManualSpeedBoosting = new("allow_manual_speed_boosting", true);

    Spline _track = null!;

    /// <summary>None for a unit that is seen in another way.</summary>
    public Image? Image { get; init; }
    public required Trail TurboTrail { get; init; }

    public virtual void Initialize(Spline track, GameMode mode, int level, float startPosition, bool isTurboActive, bool isOnLoad)
    {
        _track = track;
        ApplySkin(mode.GameModeSkin.GetUnitSkinByLevel(level));
        Initialize(mode, level, startPosition, isTurboActive, isOnLoad);
    }

    protected virtual void ApplySkin(AUnitSkinDefinition skin)
    {
        if (Image != null) Image.Sprite = skin.GetTopSprite();
        TurboTrail.Colors = new(skin.GetTurboTrailColor());
    }

    public override void Simulate(float timeDelta)
    {
        base.Simulate(timeDelta);
        SetPositionBySample(_track.At(CurrentPosition * _track.Length)); // the path grows with the window
    }

    /// <summary>The runner stands in the object of the path.</summary>
    protected virtual void SetPositionBySample(SplinePoint sample) => Object.LocalPosition = sample.Position;

    protected override void SetTurboVisualsActive(bool active) => TurboTrail.IsEmitting = active;

    public void OnPointerDown(PointerEvent e)
    {
        if (AllowManualSpeedBoosting) OnClicked();
    }

    protected virtual void OnClicked() => SetStartBoostActive(true);
}
