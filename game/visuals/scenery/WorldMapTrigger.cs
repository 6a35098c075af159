namespace Game;

/// <summary>Takes the player to the next landscape when his new unit leads there, on the map if the look has one.</summary>
public sealed class WorldMapTrigger : Component
{
    /// <summary>The landscapes of the main mode. Those that the player has not reached are locked.</summary>
    public required TownWorldDefinition Towns { get; init; }

    protected override void OnEnabled()
    {
        SaveData.DoWhenLoaded(PrepareTowns);
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitLevelDiscovered);
    }

    void PrepareTowns()
    {
        SaveData.TownState.GenerateWorldSaveFiles(Towns);
        SaveData.TownState.RegenerateWithUpdatedDefinition(Towns);
    }

    void OnNewUnitLevelDiscovered(EventNewUnitLevelDiscovered e)
    {
        var mode = GameMode.Current!;
        SkinSprites.Load(mode); // while the player looks at his new unit
        if (!IsWorldTransitionPending(0, out int from, out int to))
        {
            UnitorGame.EventAggregator?.RegisterOnce<EventNewUnitLevelWindowClosed>(static _ => SkinSprites.UnloadAllExcept(GameMode.Current!));
            return;
        }
        if (!mode.GameModeSkin.TryGetWorldMapWindow(out var map))
        {
            DispatchSwitchBackgroundEvent(to);
            return;
        }
        InterstitialDisplayManager.Postpone(); // none between the new unit and the map
        string[] pictures = mode.GameModeSkin.MultiTemplatesDefinition?.WorldMapPictures is { } set ? [set] : [];
        Art.Load(pictures);
        UnitorGame.EventAggregator?.RegisterOnce<EventNewUnitLevelWindowClosed>(_ => Travel(map, pictures, from, to));
    }

    /// <summary>Whether a unit leads from one landscape to the next.</summary>
    /// <param name="levelOffset">From the best unit to the one that is asked for.</param>
    /// <param name="from">Both are the same when it leads nowhere.</param>
    public static bool IsWorldTransitionPending(int levelOffset, out int from, out int to)
    {
        var mode = GameMode.Current!;
        var landscapes = mode.GameModeSkin.MultiTemplatesDefinition;
        int level = mode.Economy.LifetimeLastUnitLevelDiscovered + levelOffset;
        (from, to) = landscapes == null ? (0, 0) : (landscapes.GetPresetIndexByUnitLevel(level - 1), landscapes.GetPresetIndexByUnitLevel(level));
        return from != to;
    }

    static void Travel(WindowDefinition map, string[] pictures, int from, int to)
    {
        UnlockTowns(to);
        Interruptions.Begin("journey");
        UnitorGame.WindowMgr!.OpenWindowOnRoot(map, new WorldMapWindowContext(from, to),
            onClosedCallback: _ => Array.ForEach(pictures, Art.Unload), onOpenedCallback: _ => DispatchSwitchBackgroundEvent(to));
    }

    /// <summary>Also those that an older save had passed without a map.</summary>
    static void UnlockTowns(int reached)
    {
        foreach (var town in SaveData.TownState.GetTownWorld()!.Towns)
            if (town.ID <= reached && town.IsLocked) town.UnlockLock(0);
    }

    public static void DispatchSwitchBackgroundEvent(int background)
    {
        UnitorGame.EventAggregator!.Trigger(new EventSwitchBackground(background));
        SkinSprites.UnloadAllExcept(GameMode.Current!);
    }
}
