using System.Collections;
using System.Globalization;

namespace Game;

public enum DisplayMode
{
    TOP,

    /// <summary>Shows the page of the leaderboard on which the player is listed, or the last page if the player is not listed.</summary>
    PLAYER_CENTERED,

    /// <summary>Shows the page with a certain rank, which is given as the distance from the first rank on the current page.</summary>
    POSITION_CENTERED,
}

/// <summary>Shows a leaderboard page by page. If the player is not on the page, the player's row is shown below it.</summary>
public sealed class LeaderboardsDisplayController : Component
{
    DynamicSceneObjectList<LeaderboardEntry> _displayedEntries = null!;
    Routine? _filling;
    DisplayMode _displayMode;
    int _startPosition;

    public int EntriesPerPage { get; init; } = 10;

    /// <summary>The number of positions by which the buttons for the next and the previous page move the leaderboard.</summary>
    public int SmallPageShift { get; init; } = 10;
    public int BigPageShift { get; init; } = 50;

    public required Template<LeaderboardEntry> LeaderboardEntryTemplate { get; init; }

    /// <summary>The scroll view with the rows of the leaderboard. Its content must be a column that is anchored at the top.</summary>
    public required ScrollView Scroll { get; init; }

    /// <summary>The player's row, which is shown below the list if the player is not on the current page.</summary>
    public required LeaderboardEntry PlayerOutsideTheTopAreaEntry { get; init; }
    public required TermParameters TopAreaSizeDisplay { get; init; }

    public required ITimerController EventTimerController { get; init; }

    /// <summary>Says how long the event is still open, that it is over, or when the next one opens.</summary>
    public required Localize EventTime { get; init; }
    public required string EndsInTerm { get; init; }
    public required string IsOverTerm { get; init; }
    public required string NextOneTerm { get; init; }
    public required Button RefreshButton { get; init; }
    public required Button BackDoublePageButton { get; init; }
    public required Button BackPageButton { get; init; }
    public required Button ForwardPageButton { get; init; }
    public required Button ForwardDoublePageButton { get; init; }

    public LeaderboardVersion LeaderboardVersion { get; private set; }

    static LeaderboardsManager Leaders => AGame.Service<LeaderboardsManager>()!;

    float RowHeight => PlayerOutsideTheTopAreaEntry.Object.Size.Y;

    protected override void OnCreated()
    {
        _displayedEntries = new(LeaderboardEntryTemplate, Scroll.Content);
        EventTimerController.SignalOnTimerStateChange.AddListener(_ => SetupEventTabBasedOnState());
        RefreshButton.Clicked += OnRefreshButtonPressed;
        BackDoublePageButton.Clicked += () => TurnBy(-BigPageShift);
        BackPageButton.Clicked += () => TurnBy(-SmallPageShift);
        ForwardPageButton.Clicked += () => TurnBy(SmallPageShift);
        ForwardDoublePageButton.Clicked += () => TurnBy(BigPageShift);
    }

    void TurnBy(int positions) => UpdateLeaderboards(LeaderboardVersion, DisplayMode.POSITION_CENTERED, positions);

    void OnRefreshButtonPressed()
    {
        Leaders.GenerateLeaderboardEntities(LeaderboardVersion);
        UpdateLeaderboards(LeaderboardVersion, _displayMode);
    }

    public void UpdateLeaderboards(LeaderboardVersion version, DisplayMode mode, int positionOffset = 0)
    {
        LeaderboardVersion = version;
        _displayMode = mode;
        SetupEventTabBasedOnState();
        int position = mode switch
        {
            DisplayMode.TOP => 1,
            DisplayMode.PLAYER_CENTERED => Leaders.GetPlayerPositionInLeaderboard(version),
            DisplayMode.POSITION_CENTERED => _startPosition + positionOffset,
        };
        int listed = Leaders.NewestGeneratedLeaderboardEntities.Count;
        position = Math.Clamp(position, 1, listed);
        _startPosition = position - (position - 1) % EntriesPerPage;
        Show(Leaders.GetLeaderboardEntities(version, _startPosition, EntriesPerPage));

        TopAreaSizeDisplay.Set("PARAM1", listed.ToString(CultureInfo.CurrentCulture));
        BackPageButton.Interactable = BackDoublePageButton.Interactable = _startPosition > EntriesPerPage;
        ForwardPageButton.Interactable = ForwardDoublePageButton.Interactable = _startPosition <= listed - EntriesPerPage;
    }

    public void SetupEventTabBasedOnState() => EventTime.Term = LeaderboardVersion != LeaderboardVersion.EVENT ? "" : EventTimerController.State switch
    {
        TimerState.Running => EventManager.Instance!.CurrentEvent != null ? EndsInTerm : NextOneTerm,
        TimerState.Expired => IsOverTerm,
        TimerState.Undefined or TimerState.NotRunning => "",
    };

    void Show(IReadOnlyList<LeaderboardEntity> page)
    {
        var player = Leaders.NewestGeneratedPlayerEntity!;
        int index = page.TakeWhile(static entity => !entity.IsPlayer).Count();
        bool isOnPage = index < page.Count;
        PlayerOutsideTheTopAreaEntry.Object.Active = !isOnPage;
        if (!isOnPage) PlayerOutsideTheTopAreaEntry.UpdateEntry(LeaderboardVersion, player);
        Scroll.Viewport.OffsetMin = Scroll.Viewport.OffsetMin with { Y = isOnPage ? 0 : RowHeight };
        Scroll.Content.SizeDelta = Scroll.Content.SizeDelta with { Y = page.Count * RowHeight };
        // If the player is not listed, PLAYER_CENTERED scrolls to the end of the last page, as if the player were in the next row.
        bool scrollsToPlayer = isOnPage || _displayMode == DisplayMode.PLAYER_CENTERED;
        Scroll.Content.AnchoredPosition = new(0, scrollsToPlayer ? GetScrollPosForEntry(index, page.Count) : 0, 0);
        _filling?.Stop();
        _displayedEntries.DeactivateAll();
        _filling = StartRoutine(Fill(page));
    }

    /// <summary>Returns the scroll position that brings a row to the middle of the view, as far as the ends of the list allow it.</summary>
    public float GetScrollPosForEntry(int index, int count)
    {
        float view = Scroll.Viewport.Size.Y;
        return Math.Clamp(index * RowHeight - (view - RowHeight) / 2, 0, Math.Max(0, count * RowHeight - view));
    }

    /// <summary>Displays the entries of a leaderboard page, one row per frame.</summary>
    IEnumerator Fill(IReadOnlyList<LeaderboardEntity> page)
    {
        for (int i = 0; i < page.Count; i++)
        {
            _displayedEntries.ActivateFirstXItems(i + 1, createMissingItems: true);
            _displayedEntries[i].UpdateEntry(LeaderboardVersion, page[i]);
            yield return null;
        }
    }
}
