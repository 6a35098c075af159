namespace Game;

/// <summary>A merge has made a unit that the mode has not seen before.</summary>
public sealed partial class SlotInteractionManager
{
    public static readonly RemoteFlag SkipNewUnitDiscoveredWindow = new("skip_new_unit_discovered_window", false);

    public WindowDefinition? NewUnitDiscoveredWindowDef { get; init; }

    /// <summary>What waits for the player to have seen the new unit must hear of it, whatever becomes of the window.</summary>
    void Discover(int level)
    {
        var (bus, mode, economy) = (UnitorGame.EventAggregator!, GameMode.Definition, GameMode.Economy);
        bool isFirstEver = level > economy.LifetimeLastUnitLevelDiscovered, isSeen = false, isClosed = false;
        bus.Trigger(new EventNewUnitLevelReached(level, mode));
        economy.CurrentLastUnitLevelDiscovered = level;

        var window = isFirstEver && !SkipNewUnitDiscoveredWindow
            ? UnitorGame.WindowMgr?.OpenWindowOnRoot(
                NewUnitDiscoveredWindowDef, new NewUnitDiscoveredContext(level, mode.GameModeSkin, economy), _ => Close(), _ => See())
            : null;
        if (window == null) Close();

        void See()
        {
            if (isSeen) return;
            isSeen = true;
            bus.Trigger(new EventNewUnitLevelDiscovered(level, mode));
        }

        void Close()
        {
            See();
            if (isClosed) return;
            isClosed = true;
            bus.Trigger(new EventNewUnitLevelWindowClosed(level, mode));
        }
    }
}
