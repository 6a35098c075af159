namespace Game;

/// <summary>The sprites of a car part from the side (in a slot) and from above (on the track); null where the part is invisible.</summary>
public sealed record CarPartSprites(Sprite? InSlot, Sprite? OnTrack);

/// <summary>A part from which vehicles are assembled.</summary>
public abstract class APartDefinition : DataAsset;

/// <summary>Provides sprites that show what a part of a unit looks like.</summary>
public interface IGetPreviewSprites
{
    IReadOnlyList<Sprite?> GetPreviewSprites();
}

public abstract class CarPartDefinition : APartDefinition, IGetPreviewSprites
{
    /// <summary>
    /// The car bodies that this part fits. When a game mode skin is loaded, it adds the bodies of the cars that use this part.
    /// </summary>
    public ISet<CarBuildDefinition> CompatibleBuilds { get; init; } = new HashSet<CarBuildDefinition>();
    public required CarPartSprites Sprites { get; init; }

    public bool IsCompatibleWithBuild(CarBuildDefinition build) => CompatibleBuilds.Contains(build);

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [Sprites.InSlot];
}

public sealed class CarFrontAttachmentDefinition : CarPartDefinition;

public sealed class CarBackAttachmentDefinition : CarPartDefinition;

public sealed class CarWheelDefinition : CarPartDefinition;

public sealed class CarWheelDetailDefinition : CarPartDefinition;

/// <summary>A detail of a truck's cargo area, such as its paint or the load.</summary>
public sealed class TruckCargoDetailDefinition : CarPartDefinition;

/// <summary>A detail on the body of a car, such as a stripe or luggage.</summary>
public sealed class CarBodyDetailDefinition : CarPartDefinition
{
    /// <summary>Whether the detail appears gradually while the car is being spray-painted.</summary>
    public bool IsAffectedByPaintMask { get; init; }

    /// <summary>The sprite of a spray-painted detail before the car is painted; null if the detail is invisible until then.</summary>
    public Sprite? UnpaintedState { get; init; }
}

/// <summary>A type of car body, with the views that show cars of this type.</summary>
public sealed class CarBuildDefinition : DataAsset, IGetPreviewSprites
{
    /// <summary>The name of the sprite set for this car body; null if its sprites are loaded with the game mode skin.</summary>
    public string? Pictures { get; init; }

    public required Template<CarViewInSlot> TemplateInSlot { get; init; }
    public required Template<CarViewOnTrack> TemplateOnTrack { get; init; }

    /// <summary>The unpainted body. <see cref="BodySpritesNew"/> contains the paint that covers it.</summary>
    public required CarPartSprites BodySpritesOld { get; init; }
    public required CarPartSprites BodySpritesNew { get; init; }

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [BodySpritesOld.InSlot, BodySpritesNew.InSlot];
}
