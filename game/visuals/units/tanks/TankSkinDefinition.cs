namespace Game;

/// <summary>
/// Which parts the tank of one level is put together from, and their colours. Without one of their own, or when they don't use it,
/// parts take the hull's.
/// </summary>
public sealed class TankSkinDefinition : AVehicleSkinDefinition<TankPartType>
{
    /// <summary>An axle: the same on both sides.</summary>
    public sealed record TankTracksSkin(TankTracksDefinition Tracks)
    {
        public TankFenderDefinition? Fender { get; init; }
        public bool UseFenderMaterial { get; init; }
        public UnitMaterial? FenderMaterial { get => UseFenderMaterial ? field : null; init; }
        public Template<TankAttachmentView>? AttachmentTemplate { get; init; }
        public TankAttachmentSides AttachmentSide { get; init; }
        public MultiColorablePartsSkin AttachmentSkin { get; init; } = new();

        public bool HasFender => Fender != null;
        public bool UsesFenderMaterial => HasFender && UseFenderMaterial;
        public bool HasAttachment => AttachmentTemplate != null;
    }

    public required Template<TankView> ChassisTemplate { get; init; }
    public required UnitMaterial ChassisMaterial { get; init; }
    public TankBumperDefinition? Bumper { get; init; }
    public bool UseBumperMaterial { get; init; } = true;
    public UnitMaterial? BumperMaterial { get => UseBumperMaterial ? field : null; init; }
    public TankExhaustDefinition? Exhaust { get; init; }
    public bool UseExhaustMaterial { get; init; } = true;
    public UnitMaterial? ExhaustMaterial { get => UseExhaustMaterial ? field : null; init; }
    public Template<TankTowerView>? TowerTemplate { get; init; }
    public MultiColorablePartsSkin TowerSkin { get; init; } = new();
    public MultiColorablePartsSkin DetailColors { get; init; } = new();
    public TankTracksSkin? TracksFront { get; init; }
    public TankTracksSkin? TracksMiddle { get; init; }
    public TankTracksSkin? TracksRear { get; init; }

    /// <summary>A finished picture of the whole tank, for all places that show no parts.</summary>
    public Sprite Prerender { get => SpriteFront; set => SpriteFront = value; }

    protected override TopPicture Top => TopPicture.Shared;

    /// <summary>The hull has a place for them, on either side.</summary>
    public bool CanHaveFrontTracks => Hull.TracksFrontLeft != null || Hull.TracksFrontRight != null;

    /// <inheritdoc cref="CanHaveFrontTracks"/>
    public bool CanHaveMiddleTracks => Hull.TracksMiddleLeft != null || Hull.TracksMiddleRight != null;

    /// <inheritdoc cref="CanHaveFrontTracks"/>
    public bool CanHaveRearTracks => Hull.TracksBackLeft != null || Hull.TracksBackRight != null;

    TankView Hull => ChassisTemplate.SampleObject.Get<TankView>()!;

    /// <summary>The level has it, and its hull has a place for it.</summary>
    public override bool HasPart(TankPartType type) => type switch
    {
        TankPartType.Any or TankPartType.Undefined => true,
        TankPartType.Bumper => Bumper != null,
        TankPartType.Exhaust => Exhaust != null,
        TankPartType.Tower => TowerTemplate != null,
        TankPartType.TracksFL or TankPartType.TracksFR => TracksFront != null && CanHaveFrontTracks,
        TankPartType.TracksML or TankPartType.TracksMR => TracksMiddle != null && CanHaveMiddleTracks,
        TankPartType.TracksRL or TankPartType.TracksRR => TracksRear != null && CanHaveRearTracks,
        _ => false,
    };
}
