/*
 * Holds the data from which APlaneView.ApplySkin assembles a plane: Body supplies the view
 * templates, and the optional parts fill that view's images and wing parents. HasPart answers from
 * the same data.
 */
namespace Game;

/// <summary>The parts and colours of the plane of one level. A part without a material of its own is painted like the body.</summary>
public sealed class PlaneSkinDefinition : AVehicleSkinDefinition<PlanePartType>
{
    public required PlaneBodyDefinition Body { get; init; }
    public required UnitMaterial BodyMaterial { get; init; }
    public PlanePropellerDefinition? Propeller { get; init; }
    public bool UsePropellerMaterial { get; init; } = true;
    /// <summary>
    /// Null while UsePropellerMaterial is false, even if a material was assigned, so the view falls
    /// back to BodyMaterial.
    /// </summary>
    public UnitMaterial? PropellerMaterial { get => UsePropellerMaterial ? field : null; init; }
    public PlaneTailDefinition? Tail { get; init; }
    public bool UseTailMaterial { get; init; } = true;
    public UnitMaterial? TailMaterial { get => UseTailMaterial ? field : null; init; }
    public PlaneWingsDefinition? Wings { get; init; }
    public required MultiColorablePartsSkin WingsSkin { get; init; }
    public required MultiColorablePartsSkin DetailColors { get; init; }

    /// <summary>
    /// Wings count by their slot templates alone, and the top attachment is read from the slot
    /// template's sample object. Combined values throw, such as 3 for propeller plus tail.
    /// </summary>
    public override bool HasPart(PlanePartType type) => type switch
    {
        PlanePartType.Any or PlanePartType.Undefined => true,
        PlanePartType.Propeller => Propeller != null,
        PlanePartType.Tail => Tail != null,
        PlanePartType.WingLeft => Wings is { HasLeftWing: true },
        PlanePartType.WingRight => Wings is { HasRightWing: true },
        PlanePartType.TopAttachment => Body.BodyTemplate.SampleObject.Get<PlaneViewInSlot>()!.HasTopAttachment,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
