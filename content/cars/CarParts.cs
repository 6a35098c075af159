namespace Content;

/// <summary>Finds the pictures of parts by the names of their drawings.</summary>
static class CarParts
{
    public static Sprite Picture(string name) => Sprite.Of("cars/" + name);

    /// <param name="name">Of the drawings, without the side.</param>
    /// <param name="topName">If parts share what is seen from above.</param>
    /// <param name="isSeenFromAbove">Else the part has no picture there.</param>
    public static CarPartSprites Pictures(string name, string? topName = null, bool isSeenFromAbove = true) =>
        new(Picture(name + "-side"), isSeenFromAbove ? Picture((topName ?? name) + "-top") : null);

    /// <param name="name">Of its drawings, behind that of the body.</param>
    /// <param name="isPainted">It comes with the spray, else with the body.</param>
    /// <param name="isBareBelow">It is painted too, and has a shape of its own, which is there before.</param>
    /// <param name="isSeenFromAbove">Else it has no picture there.</param>
    public static Asset<CarBodyDetailDefinition> Detail(
        string name, bool isPainted = false, bool isBareBelow = false, bool isSeenFromAbove = true)
    {
        return new(() => new()
        {
            Sprites = Pictures("bodies/" + name, isSeenFromAbove: isSeenFromAbove),
            IsAffectedByPaintMask = isPainted || isBareBelow,
            UnpaintedState = isBareBelow ? Picture($"bodies/{name}-unpainted") : null,
        });
    }
}
