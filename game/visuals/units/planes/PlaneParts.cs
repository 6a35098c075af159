namespace Game;

/// <summary>The side from which a unit is seen: on its place with its nose on the right, on the road with its nose at the bottom.</summary>
public enum UnitViewType
{
    FrontInSlot = 0,
    TopOnTrack = 1,
}

/// <summary>What the steps of a build can ask of a plane.</summary>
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

/// <summary>A piece with one grey picture for each side, shown both bare and painted.</summary>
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

/// <summary>A body with its views.</summary>
public sealed class PlaneBodyDefinition : DataAsset
{
    public required Template<PlaneViewInSlot> BodyTemplate { get; init; }
    public required Template<PlaneViewOnTrack> TopBodyTemplate { get; init; }
}

/// <summary>Left and right are the pilot's. From the side the left wing is the far one.</summary>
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
