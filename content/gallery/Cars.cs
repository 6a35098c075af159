namespace Content;

/// <summary>Finds sprites of the main game's cars for the developers' gallery.</summary>
static class Cars
{
    public static Sprite FromSide(int level) => GetSkin(level).GetFrontSprite();
    public static Sprite FromAbove(int level) => GetSkin(level).GetTopSprite();

    static AUnitSkinDefinition GetSkin(int level) => GameMode.Main!.GameModeSkin.UnitSkins[level - 1];
}
