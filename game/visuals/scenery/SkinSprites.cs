namespace Game;

/// <summary>Loads the textures of a skin or landscape before it is shown, and unloads textures that the game no longer needs.</summary>
public static class SkinSprites
{
    static readonly PerRun<HashSet<string>> ThisRun = new(() => []);

    /// <summary>
    /// Loads the textures of a game mode's skin and current landscape. A routine can yield the returned object to wait until they are
    /// loaded.
    /// </summary>
    /// <param name="isVital">Whether the game stops with an error if a texture is missing.</param>
    public static Wait Load(GameMode mode, bool isVital = false) =>
        Load([.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)], isVital);

    /// <summary>Loads the textures that a skin needs at a unit level, even if its game mode is not the current one.</summary>
    public static Wait Load(AGameModeSkin skin, int unitLevel) => Load([.. skin.GetPictures(unitLevel)]);

    static Wait Load(string[] sets, bool isVital = false)
    {
        ThisRun.Value.UnionWith(sets);
        return Art.Load(sets, isVital);
    }

    public static void UnloadAllExcept(GameMode mode)
    {
        Singleton.GetInstance<UnitSpritePrerenderer>()!.UnloadAllExcept(mode.GameModeSkin, GameMode.Main!.GameModeSkin);
        Unload(ThisRun.Value, mode);
    }

    /// <summary>
    /// Unloads sets of textures, except those that the game mode needs now. Unloaded sets are removed from <paramref name="sets"/>.
    /// </summary>
    public static void Unload(HashSet<string> sets, GameMode mode)
    {
        HashSet<string> shown = [.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)];
        foreach (string set in sets)
            if (!shown.Contains(set)) Art.Unload(set);
        sets.IntersectWith(shown);
    }
}
