namespace Game;

/// <summary>A part from both sides; one that cannot be seen from a side has no picture there.</summary>
public sealed record CarPartSprites(Sprite? InSlot, Sprite? OnTrack);

/// <summary>A piece that vehicles are put together from.</summary>
public abstract class APartDefinition : DataAsset;

/// <summary>Has pictures by which a builder of units knows it.</summary>
public interface IGetPreviewSprites
{
    IReadOnlyList<Sprite?> GetPreviewSprites();
}

public abstract class CarPartDefinition : APartDefinition, IGetPreviewSprites
{
    /// <summary>The bodies that it fits. Each look adds those on which its cars wear it.</summary>
    public ISet<CarBuildDefinition> CompatibleBuilds { get; init; } = new HashSet<CarBuildDefinition>();
    public required CarPartSprites Sprites { get; init; }

    public bool IsCompatibleWithBuild(CarBuildDefinition build) => CompatibleBuilds.Contains(build);

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [Sprites.InSlot];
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
public sealed class CarBuildDefinition : DataAsset, IGetPreviewSprites
{
    /// <summary>The set of the pictures that it is put together from. None for one whose look brings them.</summary>
    public string? Pictures { get; init; }

    public required Template<CarViewInSlot> TemplateInSlot { get; init; }
    public required Template<CarViewOnTrack> TemplateOnTrack { get; init; }

    /// <summary>The bare body, and the coat of paint that goes over it.</summary>
    public required CarPartSprites BodySpritesOld { get; init; }
    public required CarPartSprites BodySpritesNew { get; init; }

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [BodySpritesOld.InSlot, BodySpritesNew.InSlot];
}
