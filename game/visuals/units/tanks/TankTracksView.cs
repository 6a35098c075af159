namespace Game;

/// <summary>Shows a caterpillar track or a wheel of a tank, with the fender and the attachment above it.</summary>
public sealed class TankTracksView : AColorableView
{
    TankAttachmentView? _attachment;
    TankState? _tank;
    (Sprite Still, Sprite Rolling)? _frames;

    public required Image BeltOrWheels { get; init; }

    /// <summary>The unpainted fender, which is drawn below <see cref="FenderPaint"/>.</summary>
    public required Image Fender { get; init; }
    public required Image FenderPaint { get; init; }
    public required SceneObject AttachmentParent { get; init; }
    public required bool IsRightSide { get; init; }

    /// <summary>
    /// The speed of the tank. While the tracks turn, their sprite changes (speed ÷ <see cref="SpinInterval"/>) times per second.
    /// </summary>
    public required AReferencedFloat TanksSpeed { get; init; }
    public float SpinInterval { get; init; } = 100;

    /// <param name="tracks">The skin of this caterpillar track or wheel; null if the tank has neither at this position.</param>
    public void ApplySkin(TankState tank, TankSkinDefinition.TankTracksSkin? tracks, TankSkinDefinition skin, PaintAnim paint)
    {
        if (_tank != null) (_attachment.OrNull() as AWeaponAttachmentView)?.UnregisterListeners(_tank);
        _tank = tank;
        _frames = tracks?.Tracks.GetFrames(IsRightSide);
        Apply(BeltOrWheels, tracks?.Tracks.GetSprite(IsRightSide));
        var fender = tracks?.Fender?.GetSprite(IsRightSide);
        Apply(Fender, fender);
        Apply(FenderPaint, fender, tracks?.FenderMaterial ?? skin.ChassisMaterial);

        AUnitView.SetTemplateInstance(ref _attachment, tracks != null && Carries(tracks.AttachmentSide) ? tracks.AttachmentTemplate : null, AttachmentParent);
        if (_attachment == null) return;
        _attachment.ApplySkin(tracks!.AttachmentSkin, skin.ChassisMaterial, paint);
        (_attachment as AWeaponAttachmentView)?.RegisterListeners(tank);
    }

    bool Carries(TankAttachmentSides sides) =>
        sides == TankAttachmentSides.BothSides || sides == (IsRightSide ? TankAttachmentSides.RightSideOnly : TankAttachmentSides.LeftSideOnly);

    protected override void OnFrame()
    {
        if (_frames is not var (still, rolling) || _tank is not { IsFiring: true }) return;
        BeltOrWheels.Sprite = (long)(Run.Clock.Now * TanksSpeed.Value / SpinInterval) % 2 == 0 ? still : rolling;
    }
}
