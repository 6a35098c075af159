namespace Game;

/// <summary>Takes the player to the next landscape when his new unit leads there, on the map if the look has one.</summary>
public sealed class WorldMapTrigger : Component
{
    /// <summary>The landscapes of the main mode. Those that the player has not reached are locked.</summary>
    public required TownWorldDefinition Towns { get; init; }

    protected override void OnEnabled()
    {
        SaveData.DoWhenLoaded(PrepareTowns);
        Hear(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitLevelDiscovered);
    }

    void PrepareTowns()
    {
        SaveData.TownState.GenerateWorldSaveFiles(Towns);
        SaveData.TownState.RegenerateWithUpdatedDefinition(Towns);
    }

    void OnNewUnitLevelDiscovered(EventNewUnitLevelDiscovered e)
    {
        var mode = GameMode.Current!;
        var landscapes = mode.GameModeSkin.MultiTemplatesDefinition;
        int level = mode.Economy.LifetimeLastUnitLevelDiscovered;
        int from = landscapes.GetPresetIndexByUnitLevel(level - 1), to = landscapes.GetPresetIndexByUnitLevel(level);
        LookPictures.Read(mode); // while the player looks at his new unit
        if (from == to)
        {
            UnitorGame.EventAggregator?.RegisterOnce<EventNewUnitLevelWindowClosed>(static _ => LookPictures.KeepOnlyThoseOf(GameMode.Current!));
            return;
        }
        if (landscapes.WorldMapWindowDefinition == null)
        {
            Switch(to);
            return;
        }
        string[] pictures = landscapes.WorldMapPictures is { } set ? [set] : [];
        Art.Read(pictures);
        UnitorGame.EventAggregator?.RegisterOnce<EventNewUnitLevelWindowClosed>(_ => Travel(landscapes.WorldMapWindowDefinition, pictures, from, to));
    }

    static void Travel(WindowDefinition map, string[] pictures, int from, int to)
    {
        UnlockTowns(to);
        Interludes.Begin("journey");
        UnitorGame.WindowMgr!.OpenWindowOnRoot(map, new WorldMapWindowContext(from, to),
            onClosedCallback: _ => Array.ForEach(pictures, Art.Forget), onOpenedCallback: _ => Switch(to));
    }

    /// <summary>Also those that an older save had passed without a map.</summary>
    static void UnlockTowns(int reached)
    {
        foreach (var town in SaveData.TownState.GetTownWorld()!.Towns)
            if (town.ID <= reached && town.IsLocked) town.UnlockLock(0);
    }

    static void Switch(int background)
    {
        UnitorGame.EventAggregator!.Trigger(new EventSwitchBackground(background));
        LookPictures.KeepOnlyThoseOf(GameMode.Current!);
    }
}
