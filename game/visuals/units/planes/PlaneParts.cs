namespace Game;

/// <summary>
/// How a unit is shown. In a slot, it is seen from the side, with its front on the right. On the track, it is seen from above, with its
/// front at the bottom.
/// </summary>
public enum UnitViewType
{
    FrontInSlot = 0,
    TopOnTrack = 1,
}

/// <summary>The parts of a plane. The build animation skips parts that a plane does not have.</summary>
public enum PlanePartType
{
    Any = -1,
    Undefined = 0,
    Propeller = 1,
    Tail = 2,
    WingLeft = 4,
    WingRight = 8,
    TopAttachment = 16,
}

/// <summary>A part of a plane. Its grey sprite is drawn twice: unpainted, and with paint on top of that.</summary>
public abstract class PlanePartDefinition : APartDefinition, IGetPreviewSprites
{
    public required Sprite MainSprite { get; init; }
    public required Sprite TopViewSprite { get; init; }

    public Sprite GetSprite(UnitViewType viewType) => viewType switch
    {
        UnitViewType.FrontInSlot => MainSprite,
        UnitViewType.TopOnTrack => TopViewSprite,
        _ => throw new ArgumentOutOfRangeException(nameof(viewType), viewType, null),
    };

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [MainSprite];
}

public sealed class PlanePropellerDefinition : PlanePartDefinition;

public sealed class PlaneTailDefinition : PlanePartDefinition;

/// <summary>A type of plane body, with the views that show planes of this type.</summary>
public sealed class PlaneBodyDefinition : DataAsset
{
    public required Template<PlaneViewInSlot> BodyTemplate { get; init; }
    public required Template<PlaneViewOnTrack> TopBodyTemplate { get; init; }
}

/// <summary>
/// The wings of a plane. Left and right are as seen by the pilot, so the view from the side shows the left wing behind the plane.
/// </summary>
public sealed class PlaneWingsDefinition : DataAsset
{
    public Template<PlaneWingView>? LeftWingTemplate { get; init; }
    public Template<PlaneWingView>? RightWingTemplate { get; init; }
    public Template<PlaneWingView>? LeftWingTopTemplate { get; init; }
    public Template<PlaneWingView>? RightWingTopTemplate { get; init; }

    public bool HasLeftWing => LeftWingTemplate != null;
    public bool HasRightWing => RightWingTemplate != null;

    public Template<PlaneWingView>? GetLeftWingTemplate(UnitViewType viewType) => viewType switch
    {
        UnitViewType.FrontInSlot => LeftWingTemplate,
        UnitViewType.TopOnTrack => LeftWingTopTemplate,
        _ => throw new ArgumentOutOfRangeException(nameof(viewType), viewType, null),
    };

    public Template<PlaneWingView>? GetRightWingTemplate(UnitViewType viewType) => viewType switch
    {
        UnitViewType.FrontInSlot => RightWingTemplate,
        UnitViewType.TopOnTrack => RightWingTopTemplate,
        _ => throw new ArgumentOutOfRangeException(nameof(viewType), viewType, null),
    };
}
