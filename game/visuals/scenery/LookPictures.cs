using Framework.Core.Singletons;
using Game.Model.Modes;
using Game.Visuals.Skins;
using Game.Visuals.Units;

namespace Game.Visuals.Scenery;

/// <summary>The pictures that only one look, landscape or unit shows. They are read before it is seen, and given back when the next one stands.</summary>
public static class LookPictures
{
    static readonly PerRun<HashSet<string>> Here = new(() => []);

    /// <summary>Those of the mode as it looks now. A routine can wait for it.</summary>
    public static Wait Read(GameMode mode) => Read(mode.GameModeSkin, mode.Economy.LifetimeLastUnitLevelDiscovered);

    /// <summary>For a window that tells of another mode.</summary>
    public static Wait Read(AGameModeSkin look, int unitLevel) => Read([.. look.GetPictures(unitLevel)]);

    public static Wait ReadParts(AUnitSkinDefinition unit) => Read(unit.Parts is { } parts ? [parts] : []);

    static Wait Read(string[] sets)
    {
        Here.Value.UnionWith(sets);
        return Art.Read(sets);
    }

    public static void KeepOnlyThoseOf(GameMode mode)
    {
        Singleton.GetInstance<UnitSpritePrerenderer>()!.KeepOnlyThoseOf(mode.GameModeSkin, GameMode.Main!.GameModeSkin);
        var sets = SetsOf(mode);
        foreach (string set in Here.Value)
            if (!sets.Contains(set)) Art.Forget(set);
        Here.Value.IntersectWith(sets);
    }

    static HashSet<string> SetsOf(GameMode mode) => [.. mode.GameModeSkin.GetPictures(mode.Economy.LifetimeLastUnitLevelDiscovered)];
}
