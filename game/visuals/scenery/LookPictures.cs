namespace Game;

/// <summary>The pictures that only one look or landscape shows. They are read before it is seen, and given back when the next one stands.</summary>
public static class LookPictures
{
    static readonly PerRun<HashSet<string>> Here = new(() => []);

    /// <summary>Those of the mode as it looks now. A routine can wait for it.</summary>
    /// <param name="isVital">Without them the game cannot be shown.</param>
    public static Wait Read(GameMode mode, bool isVital = false) =>
        Read([.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)], isVital);

    /// <summary>For a window that tells of another mode.</summary>
    public static Wait Read(AGameModeSkin look, int unitLevel) => Read([.. look.GetPictures(unitLevel)]);

    static Wait Read(string[] sets, bool isVital = false)
    {
        Here.Value.UnionWith(sets);
        return Art.Read(sets, isVital);
    }

    public static void KeepOnlyThoseOf(GameMode mode)
    {
        Singleton.GetInstance<UnitSpritePrerenderer>()!.KeepOnlyThoseOf(mode.GameModeSkin, GameMode.Main!.GameModeSkin);
        Forget(Here.Value, mode);
    }

    /// <summary>Without those that the mode shows as it looks now: they stay, also in the list.</summary>
    public static void Forget(HashSet<string> sets, GameMode mode)
    {
        HashSet<string> shown = [.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)];
        foreach (string set in sets)
            if (!shown.Contains(set)) Art.Forget(set);
        sets.IntersectWith(shown);
    }
}
