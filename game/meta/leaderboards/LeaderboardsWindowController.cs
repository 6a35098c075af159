using System.Collections;

namespace Game;

/// <param name="GameMode">The game mode from which the window is opened; null for the current one.</param>
/// <param name="Tab">The leaderboard that is shown first. If undefined, the leaderboard of the game mode is shown.</param>
public sealed record LeaderboardsContext(GameMode? GameMode = null, LeaderboardVersion Tab = LeaderboardVersion.UNDEFINED);

/// <summary>The window with the leaderboards of the main mode and of the event, which compare the player with rivals.</summary>
public sealed class LeaderboardsWindowController : FeatureWindowController<LeaderboardsContext>
{
    public required LeaderboardsDisplayController Display { get; init; }
    public required SceneObject MainLeaderboardActiveStateObj { get; init; }
    public required SceneObject EventLeaderboardActiveStateObj { get; init; }

    /// <summary>
    /// The lock on the event's tab, shown until the first event has opened. After that, the tab shows the emblem of the event.
    /// </summary>
    public required SceneObject EventButtonLock { get; init; }
    public required IReadOnlyList<Image> EventEmblems { get; init; }
    public required Button MainLeaderboardButton { get; init; }
    public required Button EventLeaderboardButton { get; init; }
    public required Button YourPositionButton { get; init; }
    public required Button Top10PositionButton { get; init; }

    static LeaderboardsManager Leaders => AGame.Service<LeaderboardsManager>()!;

    protected override void OnCreated()
    {
        base.OnCreated();
        MainLeaderboardButton.Clicked += () => Show(LeaderboardVersion.MAIN);
        EventLeaderboardButton.Clicked += () => Show(LeaderboardVersion.EVENT);
        YourPositionButton.Clicked += () => ShowPage(DisplayMode.PLAYER_CENTERED);
        Top10PositionButton.Clicked += () => ShowPage(DisplayMode.TOP);
    }

    protected override void PrepareToOpenWindow(LeaderboardsContext context)
    {
        // SignalCurrentEventChanged would be too early: the new leaderboard would still have the rivals of the last event
        Subscribe(EventManager.Instance!.SignalNextEventChanged, OnLiveOpsEventChanged);
        ShowEventTab();
        if (LeaderboardsManager.EventSaveData is { IsLoaded: false } progress) StartRoutine(Load(progress));
        var tab = context.Tab != LeaderboardVersion.UNDEFINED ? context.Tab
            : (context.GameMode.OrNull() ?? GameMode.Current!).IsMainGameMode ? LeaderboardVersion.MAIN : LeaderboardVersion.EVENT;
        Show(LeaderboardsManager.IsEventLeaderboardAvailable ? tab : LeaderboardVersion.MAIN);
    }

    /// <summary>Loads the player's progress in the event, and then updates the event's leaderboard with the player's earnings.</summary>
    IEnumerator Load(GameModeSaveData progress)
    {
        yield return progress.LoadAsync();
        if (Leaders.NewestGeneratedLeaderboardType == LeaderboardVersion.EVENT) Show(LeaderboardVersion.EVENT);
    }

    void OnLiveOpsEventChanged(EventDefinition? next)
    {
        ShowEventTab();
        if (Leaders.NewestGeneratedLeaderboardType == LeaderboardVersion.EVENT) Show(LeaderboardVersion.EVENT);
    }

    void ShowEventTab()
    {
        var ranked = LeaderboardsManager.RankedEvent;
        EventLeaderboardButton.Interactable = ranked != null;
        EventButtonLock.Active = ranked == null;
        foreach (var emblem in EventEmblems) emblem.Sprite = ranked?.ButtonSkin.ButtonIcon ?? Sprite.Empty;
    }

    void Show(LeaderboardVersion version)
    {
        MainLeaderboardActiveStateObj.Active = version == LeaderboardVersion.MAIN;
        EventLeaderboardActiveStateObj.Active = version == LeaderboardVersion.EVENT;
        Leaders.GenerateLeaderboardEntities(version);
        ShowPage(DisplayMode.PLAYER_CENTERED);
    }

    void ShowPage(DisplayMode mode) => Display.UpdateLeaderboards(Leaders.NewestGeneratedLeaderboardType, mode);
}
