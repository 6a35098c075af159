namespace Game;

/// <summary>A part from both sides; one that cannot be seen from a side has no picture there.</summary>
public sealed record CarPartSprites(Sprite? InSlot, Sprite? OnTrack);

/// <summary>A piece that vehicles are put together from.</summary>
public abstract class APartDefinition : DataAsset;

public abstract class CarPartDefinition : APartDefinition
{
    public required CarPartSprites Sprites { get; init; }
}

public sealed class CarFrontAttachmentDefinition : CarPartDefinition;

public sealed class CarBackAttachmentDefinition : CarPartDefinition;

public sealed class CarWheelDefinition : CarPartDefinition;

public sealed class CarWheelDetailDefinition : CarPartDefinition;

/// <summary>The load of a truck, or a coat on what carries it.</summary>
public sealed class TruckCargoDetailDefinition : CarPartDefinition;

/// <summary>Something on the body: a stripe, a wing, luggage.</summary>
public sealed class CarBodyDetailDefinition : CarPartDefinition
{
    /// <summary>Appears with the paint when the car is sprayed.</summary>
    public bool IsAffectedByPaintMask { get; init; }

    /// <summary>What lies bare below it until then.</summary>
    public Sprite? UnpaintedState { get; init; }
}

/// <summary>A body with its views.</summary>
public sealed class CarBuildDefinition : DataAsset
{
    /// <summary>The set of the pictures that it is put together from. None for one whose look brings them.</summary>
    public string? Pictures { get; init; }

    public required Template<CarViewInSlot> TemplateInSlot { get; init; }
    public required Template<CarViewOnTrack> TemplateOnTrack { get; init; }

    /// <summary>The bare body, and the coat of paint that goes over it.</summary>
    public required CarPartSprites BodySpritesOld { get; init; }
    public required CarPartSprites BodySpritesNew { get; init; }
}
