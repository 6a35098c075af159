using Content.Cars;
using Engine;
using Game.Visuals.Units.Cars;

namespace Content.Worlds.Trucks;

/// <summary>What several trucks can carry, and how the pictures of their parts are found. Wheels come from the cars.</summary>
static class TruckParts
{
    public static readonly Asset<CarWheelDefinition> Steel = new(() => new()
    {
        Sprites = CarParts.Pictures("wheels/steel", "wheels/road"),
        CompatibleBuilds = [Mini.Build, Logger.Build],
    });

    public static readonly Asset<CarWheelDefinition> Classic = new(() => new()
    {
        Sprites = CarParts.Pictures("wheels/classic", "wheels/road"),
        CompatibleBuilds = [Mini.Build, Tipper.Build, Mixer.Build, Tanker.Build],
    });

    public static readonly Asset<CarWheelDefinition> OffRoad = new(() => new()
    {
        Sprites = CarParts.Pictures("wheels/off-road"),
        CompatibleBuilds = [Tipper.Build, Crane.Build, Giant.Build],
    });

    public static readonly Asset<CarWheelDefinition> Sport = new(() => new()
    {
        Sprites = CarParts.Pictures("wheels/sport", "wheels/road"),
        CompatibleBuilds = [Logger.Build, Mixer.Build, Tanker.Build, FireEngine.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Cap = new(() => new()
    {
        Sprites = CarParts.Pictures("wheel-details/cap", isSeenFromAbove: false),
        CompatibleBuilds = [Mini.Build, Tipper.Build, Mixer.Build, Tanker.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Star = new(() => new()
    {
        Sprites = CarParts.Pictures("wheel-details/star", isSeenFromAbove: false),
        CompatibleBuilds = [Tipper.Build, Logger.Build, Mixer.Build, Crane.Build, FireEngine.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Wire = new(() => new()
    {
        Sprites = CarParts.Pictures("wheel-details/wire", isSeenFromAbove: false),
        CompatibleBuilds = [Tanker.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Claw = new(() => new()
    {
        Sprites = CarParts.Pictures("wheel-details/claw", isSeenFromAbove: false),
        CompatibleBuilds = [Crane.Build, FireEngine.Build, Giant.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Turbine = new(() => new()
    {
        Sprites = CarParts.Pictures("wheel-details/turbine", isSeenFromAbove: false),
        CompatibleBuilds = [Giant.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampOld = new(() => new()
    {
        Sprites = Pictures("front/lamp-old"),
        CompatibleBuilds = [Mini.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampRound = new(() => new()
    {
        Sprites = Pictures("front/lamp-round"),
        CompatibleBuilds = [Mini.Build, Logger.Build, Mixer.Build, Tanker.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampSquare = new(() => new()
    {
        Sprites = Pictures("front/lamp-square"),
        CompatibleBuilds = [Tipper.Build, Mixer.Build, Crane.Build, FireEngine.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampGuard = new(() => new()
    {
        Sprites = Pictures("front/lamp-guard"),
        CompatibleBuilds = [Tipper.Build, Logger.Build, Crane.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampGold = new(() => new()
    {
        Sprites = Pictures("front/lamp-gold"),
        CompatibleBuilds = [Tanker.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampSun = new(() => new()
    {
        Sprites = Pictures("front/lamp-sun"),
        CompatibleBuilds = [FireEngine.Build, Giant.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> LampStar = new(() => new()
    {
        Sprites = Pictures("front/lamp-star"),
        CompatibleBuilds = [Giant.Build],
    });

    /// <param name="name">Of the drawings, without the side.</param>
    public static CarPartSprites Pictures(string name, bool isSeenFromSide = true, bool isSeenFromAbove = true) => new(
        isSeenFromSide ? Picture(name + "-side") : null, isSeenFromAbove ? Picture(name + "-top") : null);

    public static Sprite Picture(string name) => BuildingSite.Art["units/" + name];

    /// <summary>What the load stands on.</summary>
    public static CarBackAttachmentDefinition Carrier(string name, CarBuildDefinition build) =>
        new() { Sprites = Pictures("cargo/" + name), CompatibleBuilds = [build] };

    /// <summary>On the cab.</summary>
    public static CarBodyDetailDefinition Detail(string name, CarBuildDefinition build, bool isPainted = false, bool isSeenFromAbove = true) => new()
    {
        Sprites = Pictures("details/" + name, isSeenFromAbove: isSeenFromAbove),
        CompatibleBuilds = [build],
        IsAffectedByPaintMask = isPainted,
    };

    public static TruckCargoDetailDefinition Cargo(
        string name, CarBuildDefinition build, bool isSeenFromSide = true, bool isSeenFromAbove = true) =>
        new() { Sprites = Pictures("cargo-details/" + name, isSeenFromSide, isSeenFromAbove), CompatibleBuilds = [build] };
}
