namespace Game;

/// <summary>Which parts the tank of one level is put together from, and their colours. Without one of their own parts take the hull's.</summary>
public sealed class TankSkinDefinition : AVehicleSkinDefinition<TankPartType>
{
    /// <summary>An axle: the same on both sides.</summary>
    public sealed record TankTracksSkin(TankTracksDefinition Tracks)
    {
        public TankPartDefinition? Fender { get; init; }
        public UnitMaterial? FenderMaterial { get; init; }
        public Template<TankAttachmentView>? AttachmentTemplate { get; init; }
        public TankAttachmentSides AttachmentSide { get; init; }
        public MultiColorablePartsSkin AttachmentSkin { get; init; } = new();
    }

    public required Template<TankView> ChassisTemplate { get; init; }
    public required UnitMaterial ChassisMaterial { get; init; }
    public TankPartDefinition? Bumper { get; init; }
    public UnitMaterial? BumperMaterial { get; init; }
    public TankPartDefinition? Exhaust { get; init; }
    public UnitMaterial? ExhaustMaterial { get; init; }
    public Template<TankTowerView>? TowerTemplate { get; init; }
    public MultiColorablePartsSkin TowerSkin { get; init; } = new();
    public MultiColorablePartsSkin DetailColors { get; init; } = new();
    public TankTracksSkin? TracksFront { get; init; }
    public TankTracksSkin? TracksMiddle { get; init; }
    public TankTracksSkin? TracksRear { get; init; }

    /// <summary>The level has it, and its hull has a place for it.</summary>
    public override bool HasPart(TankPartType part)
    {
        var hull = ChassisTemplate.SampleObject.Get<TankView>()!;
        return part switch
        {
            TankPartType.Any or TankPartType.Undefined => true,
            TankPartType.Bumper => Bumper != null,
            TankPartType.Exhaust => Exhaust != null,
            TankPartType.Tower => TowerTemplate != null,
            TankPartType.TracksFL or TankPartType.TracksFR => TracksFront != null && hull.TracksFrontLeft != null,
            TankPartType.TracksML or TankPartType.TracksMR => TracksMiddle != null && hull.TracksMiddleLeft != null,
            TankPartType.TracksRL or TankPartType.TracksRR => TracksRear != null && hull.TracksBackLeft != null,
            _ => false,
        };
    }
}
