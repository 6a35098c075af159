namespace Game;

/// <summary>Handles merges that raise the highest unit level that the player has discovered.</summary>
public sealed partial class SlotInteractionManager
{
    public static readonly RemoteFlag SkipNewUnitDiscoveredWindow = new("skip_new_unit_discovered_window", false);

    public WindowDefinition? NewUnitDiscoveredWindowDef { get; init; }

    /// <summary>
    /// Raises three events for a new unit level. If a window presents the unit, the second event waits until the window has opened, and the
    /// third one until it has closed.
    /// </summary>
    void Discover(int level)
    {
        var (bus, mode, economy) = (UnitorGame.EventAggregator!, GameMode.Definition, GameMode.Economy);
        bool isFirstEver = level > economy.LifetimeLastUnitLevelDiscovered, isSeen = false, isClosed = false;
        bus.Trigger(new EventNewUnitLevelReached(level, mode));
        economy.CurrentLastUnitLevelDiscovered = level;

        var window = isFirstEver && !SkipNewUnitDiscoveredWindow
            ? UnitorGame.WindowMgr?.OpenWindowOnRoot(
                NewUnitDiscoveredWindowDef, new NewUnitDiscoveredContext(level, mode.GameModeSkin, economy), _ => OnClosed(), _ => OnSeen())
            : null;
        if (window == null) OnClosed();

        void OnSeen()
        {
            if (isSeen) return;
            isSeen = true;
            bus.Trigger(new EventNewUnitLevelDiscovered(level, mode));
        }

        void OnClosed()
        {
            OnSeen();
            if (isClosed) return;
            isClosed = true;
            bus.Trigger(new EventNewUnitLevelWindowClosed(level, mode));
        }
    }
}
