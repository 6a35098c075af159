using Newtonsoft.Json;

namespace Game;

/// <summary>How far the player has come in an event.</summary>
/// <param name="MaxCarLevel">The highest unit level that the player has reached in the event.</param>
/// <param name="MaxCarLevelCount">How many units of the highest level were on the board when the event ended.</param>
public sealed record EventSummaryModel(
    EventDefinition EventDefinition, int MaxCarLevel, int MaxCarLevelCount, int ProfileLevel, SDouble TotalEarnings,
    int EarningsUpgradeLvl, int DiscountUpgradeLvl);

/// <summary>The saved state of the events: which one is open, which one comes next, and the result of the last one.</summary>
public sealed class EventDataSO : AJsonSaveObjectDirty
{
    [JsonProperty("CurrentEventID")] string? _currentEventID;
    [JsonProperty("NextEventID")] string? _nextEventID;
    [JsonProperty("LastEventID")] string? _lastEventID;
    [JsonProperty("FinishedEventID")] string? _finishedEventID;
    [JsonProperty("EventCounter")] int _eventCounter;
    [JsonProperty("CountEventChosen")] Dictionary<string, int>? _countEventChosen;
    [JsonProperty("Summary")] EventSummaryModel? _summary;
    [JsonProperty("IsRewardDue")] bool _isRewardDue;

    public string? CurrentEventID { get => _currentEventID; set => Set(ref _currentEventID, value); }

    /// <summary>The event that was chosen to open next; null if there is none.</summary>
    public string? NextEventID { get => _nextEventID; set => Set(ref _nextEventID, value); }

    /// <summary>The event that was opened last, whether it is over or not.</summary>
    public string? LastEventID { get => _lastEventID; set => Set(ref _lastEventID, value); }

    /// <summary>The event that has just ended, until its progress is deleted. Null at other times.</summary>
    public string? FinishedEventID { get => _finishedEventID; set => Set(ref _finishedEventID, value); }

    /// <summary>
    /// How many events have been chosen so far. An event is counted when it is chosen, which is some time before it opens.
    /// </summary>
    public int EventCounter { get => _eventCounter; set => Set(ref _eventCounter, value); }

    /// <summary>How far the player came in the last event that is over; null before the first one.</summary>
    public EventSummaryModel? Summary { get => _summary; set => Set(ref _summary, value); }

    /// <summary>
    /// Whether the diamonds for playing the last event are not paid yet. The player gets them when the window with the event's summary is
    /// closed.
    /// </summary>
    public bool IsRewardDue { get => _isRewardDue; set => Set(ref _isRewardDue, value); }

    public int GetNumTimesEventChosen(string id) => _countEventChosen?.GetValueOrDefault(id) ?? 0;

    public void IncrementNumTimesEventChosen(string id)
    {
        (_countEventChosen ??= [])[id] = GetNumTimesEventChosen(id) + 1;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Resets everything except how often each event was chosen.</summary>
    public override void WriteDefaults()
    {
        _currentEventID = _nextEventID = _lastEventID = _finishedEventID = null;
        _eventCounter = 0;
        _summary = null;
        _isRewardDue = false;
    }
}
