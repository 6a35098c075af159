namespace Game;

/// <summary>The parts and colours of the tank of one level. A part without a material of its own is painted like the hull.</summary>
public sealed class TankSkinDefinition : AVehicleSkinDefinition<TankPartType>
{
    /// <summary>The tracks, fenders and attachments of one axle. Only the attachments can be limited to one side of the tank.</summary>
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

    /// <summary>A finished sprite of the whole tank, used wherever the tank is not assembled from its parts.</summary>
    public Sprite Prerender { get => SpriteFront; set => SpriteFront = value; }

    protected override TopPicture Top => TopPicture.Shared;

    /// <summary>Whether the tank's hull has room for caterpillar tracks at the front, on at least one side.</summary>
    public bool CanHaveFrontTracks => Hull.TracksFrontLeft != null || Hull.TracksFrontRight != null;

    /// <summary>Whether the tank's hull has room for caterpillar tracks between the front and the rear tracks.</summary>
    public bool CanHaveMiddleTracks => Hull.TracksMiddleLeft != null || Hull.TracksMiddleRight != null;

    /// <summary>Whether the tank's hull has room for caterpillar tracks at the rear, on at least one side.</summary>
    public bool CanHaveRearTracks => Hull.TracksBackLeft != null || Hull.TracksBackRight != null;

    TankView Hull => ChassisTemplate.SampleObject.Get<TankView>()!;

    /// <summary>
    /// Returns whether the tank has this part. The result is false for caterpillar tracks if the hull has no room for them.
    /// </summary>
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
