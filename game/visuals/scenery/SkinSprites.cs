namespace Game;

/// <summary>The pictures that only one look or landscape shows. They are read before it is seen, and given back when the next one stands.</summary>
public static class SkinSprites
{
    static readonly PerRun<HashSet<string>> ThisRun = new(() => []);

    /// <summary>Those of the mode as it looks now. A routine can wait for it.</summary>
    /// <param name="isVital">Without them the game cannot be shown.</param>
    public static Wait Load(GameMode mode, bool isVital = false) =>
        Load([.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)], isVital);

    /// <summary>For a window that tells of another mode.</summary>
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

    /// <summary>Without those that the mode shows as it looks now: they stay, also in the list.</summary>
    public static void Unload(HashSet<string> sets, GameMode mode)
    {
        HashSet<string> shown = [.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)];
        foreach (string set in sets)
            if (!shown.Contains(set)) Art.Unload(set);
        sets.IntersectWith(shown);
    }
}
