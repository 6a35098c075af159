namespace Game;

/// <summary>
/// Changes the landscape when the player discovers the first unit of the next landscape. If the skin has a world map, the map shows the
/// journey.
/// </summary>
public sealed class WorldMapTrigger : Component
{
    /// <summary>
    /// The towns of the world map, one for each landscape of the main mode. Towns that the player has not reached are locked.
    /// </summary>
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
        SkinSprites.Load(mode); // loads the textures for the new unit level while a window shows the new unit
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
        UnlockTowns(mode);
        InterstitialDisplayManager.Postpone(); // prevents an advert between the window for the new unit and the map
        string[] pictures = mode.GameModeSkin.MultiTemplatesDefinition?.WorldMapPictures is { } set ? [set] : [];
        Art.Load(pictures);
        UnitorGame.EventAggregator?.RegisterOnce<EventNewUnitLevelWindowClosed>(_ => Travel(map, pictures, from, to));
    }

    /// <summary>
    /// Returns whether a new landscape begins <paramref name="levelOffset"/> levels above the best unit that the player has discovered.
    /// </summary>
    /// <param name="levelOffset">0 for the level of the best unit that the player has discovered, 1 for the next level.</param>
    /// <param name="from">The index of the previous landscape.</param>
    /// <param name="to">The index of the new landscape; equal to <paramref name="from"/> if the landscape does not change.</param>
    public static bool IsWorldTransitionPending(int levelOffset, out int from, out int to)
    {
        var mode = GameMode.Current!;
        var landscapes = mode.GameModeSkin.MultiTemplatesDefinition;
        int level = mode.Economy.LifetimeLastUnitLevelDiscovered + levelOffset;
        int before = Math.Max(level - 1, 1); // the game begins in the landscape of the first unit
        (from, to) = landscapes == null ? (0, 0) : (landscapes.GetPresetIndexByUnitLevel(before), landscapes.GetPresetIndexByUnitLevel(level));
        return from != to;
    }

    static void Travel(WindowDefinition map, string[] pictures, int from, int to)
    {
        Interruptions.Begin("journey");
        UnitorGame.WindowMgr!.OpenWindowOnRoot(map, new WorldMapWindowContext(from, to),
            onClosedCallback: _ => Array.ForEach(pictures, Art.Unload), onOpenedCallback: _ => DispatchSwitchBackgroundEvent(to));
    }

    /// <summary>
    /// Unlocks the towns of all landscapes that the player has reached, because several of them can still be locked in older saves.
    /// </summary>
    static void UnlockTowns(GameMode mode)
    {
        var levels = Enumerable.Range(1, mode.Economy.LifetimeLastUnitLevelDiscovered);
        var reached = levels.Select(mode.GameModeSkin.MultiTemplatesDefinition!.GetPresetIndexByUnitLevel).ToHashSet();
        foreach (var town in SaveData.TownState.GetTownWorld()!.Towns)
            if (town.IsLocked && reached.Contains(town.ID)) town.UnlockLock(0);
    }

    public static void DispatchSwitchBackgroundEvent(int background)
    {
        UnitorGame.EventAggregator!.Trigger(new EventSwitchBackground(background));
        SkinSprites.UnloadAllExcept(GameMode.Current!);
    }
}
