namespace Content;

/// <summary>Cars of the island, for exhibits that need any.</summary>
static class Cars
{
    public static Sprite FromSide(int level) => Of(level).TakeFront();
    public static Sprite FromAbove(int level) => Of(level).TakeTop();

    static AUnitSkinDefinition Of(int level) => GameMode.Main!.GameModeSkin.UnitSkins[level - 1];
}
