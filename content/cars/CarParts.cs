namespace Content;

/// <summary>Finds the sprites of car parts by the names of their drawings.</summary>
static class CarParts
{
    public static Sprite Picture(string name) => Sprite.Of("cars/" + name);

    /// <param name="name">The name of the part's drawings, without the suffix <c>-side</c> or <c>-top</c>.</param>
    /// <param name="topName">The name of the drawing from above, without the suffix <c>-top</c>, if several parts share this drawing;
    /// otherwise null.</param>
    /// <param name="isSeenFromAbove">Whether the part has a drawing from above.</param>
    public static CarPartSprites Pictures(string name, string? topName = null, bool isSeenFromAbove = true) =>
        new(Picture(name + "-side"), isSeenFromAbove ? Picture((topName ?? name) + "-top") : null);

    /// <param name="name">The folder and the name of the detail's drawings, such as <c>racer/wing</c>.</param>
    /// <param name="isPainted">Whether the detail only consists of paint. In the animation that builds a new car, it then appears while the
    /// car is being painted. Other details are attached before that.</param>
    /// <param name="isMountedUnpainted">Whether the detail gets its paint only when the car is sprayed. Such a detail needs another drawing
    /// for its unpainted state.</param>
    /// <param name="isSeenFromAbove">Whether the detail has a drawing from above.</param>
    public static Asset<CarBodyDetailDefinition> Detail(
        string name, bool isPainted = false, bool isMountedUnpainted = false, bool isSeenFromAbove = true)
    {
        return new(() => new()
        {
            Sprites = Pictures("bodies/" + name, isSeenFromAbove: isSeenFromAbove),
            IsAffectedByPaintMask = isPainted || isMountedUnpainted,
            UnpaintedState = isMountedUnpainted ? Picture($"bodies/{name}-unpainted") : null,
        });
    }
}
