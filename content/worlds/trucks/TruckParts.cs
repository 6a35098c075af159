namespace Content;

/// <summary>
/// The headlights of trucks, and methods that create other truck parts and find their pictures. Trucks have the same wheels as cars.
/// </summary>
static class TruckParts
{
    public static readonly Asset<CarFrontAttachmentDefinition> LampOld = new(() => new() { Sprites = Pictures("front/lamp-old") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampRound = new(() => new() { Sprites = Pictures("front/lamp-round") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampSquare = new(() => new() { Sprites = Pictures("front/lamp-square") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampGuard = new(() => new() { Sprites = Pictures("front/lamp-guard") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampGold = new(() => new() { Sprites = Pictures("front/lamp-gold") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampSun = new(() => new() { Sprites = Pictures("front/lamp-sun") });
    public static readonly Asset<CarFrontAttachmentDefinition> LampStar = new(() => new() { Sprites = Pictures("front/lamp-star") });

    /// <param name="name">The name of the part's drawings, without the suffix <c>-side</c> or <c>-top</c>.</param>
    public static CarPartSprites Pictures(string name, bool isSeenFromSide = true, bool isSeenFromAbove = true) => new(
        isSeenFromSide ? Picture(name + "-side") : null, isSeenFromAbove ? Picture(name + "-top") : null);

    public static Sprite Picture(string name) => BuildingSite.Art["units/" + name];

    /// <summary>Returns the part of a truck that carries the load, such as a tray or a tank.</summary>
    public static Asset<CarBackAttachmentDefinition> Carrier(string name) => new(() => new() { Sprites = Pictures("cargo/" + name) });

    /// <summary>Returns a detail that is mounted on the cab of a truck, such as a stripe or a beacon.</summary>
    public static Asset<CarBodyDetailDefinition> Detail(string name, bool isPainted = false, bool isSeenFromAbove = true) => new(() => new()
    {
        Sprites = Pictures("details/" + name, isSeenFromAbove: isSeenFromAbove),
        IsAffectedByPaintMask = isPainted,
    });

    public static Asset<TruckCargoDetailDefinition> Cargo(string name, bool isSeenFromSide = true, bool isSeenFromAbove = true) =>
        new(() => new() { Sprites = Pictures("cargo-details/" + name, isSeenFromSide, isSeenFromAbove) });
}
