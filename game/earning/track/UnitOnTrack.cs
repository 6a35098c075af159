namespace Game;

/// <summary>A visible unit on the road. A tap makes it faster until the end of its lap at the latest.</summary>
public class UnitOnTrack : EarningUnit, IPointerDownHandler
{
    static readonly RemoteFlag AllowManualSpeedBoosting = new("allow_manual_speed_boosting", true);

    Spline _track = null!;

    /// <summary>The image of the unit, or null if other objects show the unit.</summary>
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
        SetPositionBySample(_track.At(CurrentPosition * _track.Length)); // CurrentPosition is a fraction, because the path's length changes with the window
    }

    /// <summary>Moves the unit to a point of the path. The point is relative to the path's object, which is the unit's parent.</summary>
    protected virtual void SetPositionBySample(SplinePoint sample) => Object.LocalPosition = sample.Position;

    protected override void SetTurboVisualsActive(bool active) => TurboTrail.IsEmitting = active;

    public void OnPointerDown(PointerEvent e)
    {
        if (AllowManualSpeedBoosting) OnClicked();
    }

    protected virtual void OnClicked() => SetStartBoostActive(true);
}
