using System.Collections;

namespace Game;

/// <param name="GameMode">From which the window is opened. None for the one that is played.</param>
/// <param name="Tab">The board that is seen first; without a choice that of the mode.</param>
public sealed record LeaderboardsContext(GameMode? GameMode = null, LeaderboardVersion Tab = LeaderboardVersion.UNDEFINED);

/// <summary>Shows how far the player has come among his rivals.</summary>
public sealed class LeaderboardsWindowController : FeatureWindowController<LeaderboardsContext>
{
    public required LeaderboardsDisplayController Display { get; init; }
    public required SceneObject MainLeaderboardActiveStateObj { get; init; }
    public required SceneObject EventLeaderboardActiveStateObj { get; init; }

    /// <summary>On the tab of the event until there has been one. Then its emblems stand there.</summary>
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
        YourPositionButton.Clicked += () => Turn(DisplayMode.PLAYER_CENTERED);
        Top10PositionButton.Clicked += () => Turn(DisplayMode.TOP);
    }

    protected override void PrepareToOpenWindow(LeaderboardsContext context)
    {
        Subscribe(EventManager.Instance!.SignalCurrentEventChanged, OnLiveOpsEventChanged);
        ShowEventTab();
        if (LeaderboardsManager.EventSaveData is { IsLoaded: false } progress) StartRoutine(Load(progress));
        var tab = context.Tab != LeaderboardVersion.UNDEFINED ? context.Tab
            : (context.GameMode.OrNull() ?? GameMode.Current!).IsMainGameMode ? LeaderboardVersion.MAIN : LeaderboardVersion.EVENT;
        Show(LeaderboardsManager.IsEventLeaderboardAvailable ? tab : LeaderboardVersion.MAIN);
    }

    /// <summary>Until then nobody knows what the player has earned in the event.</summary>
    IEnumerator Load(GameModeSaveData progress)
    {
        yield return progress.LoadAsync();
        if (Leaders.NewestGeneratedLeaderboardType == LeaderboardVersion.EVENT) Show(LeaderboardVersion.EVENT);
    }

    void OnLiveOpsEventChanged(EventDefinition? current)
    {
        ShowEventTab();
        Display.SetupEventTabBasedOnState();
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
        Turn(DisplayMode.PLAYER_CENTERED);
    }

    void Turn(DisplayMode mode) => Display.UpdateLeaderboards(Leaders.NewestGeneratedLeaderboardType, mode);
}
