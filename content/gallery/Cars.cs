namespace Content;

/// <summary>Cars of the island, for exhibits that need any.</summary>
static class Cars
{
    public static Sprite FromSide(int level) => Of(level).GetFrontSprite();
    public static Sprite FromAbove(int level) => Of(level).GetTopSprite();

    static AUnitSkinDefinition Of(int level) => GameMode.Main!.GameModeSkin.UnitSkins[level - 1];
}
