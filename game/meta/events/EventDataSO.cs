using Newtonsoft.Json;

namespace Game;

/// <summary>How far the player came in an event.</summary>
/// <param name="MaxCarLevel">Of his best unit.</param>
/// <param name="MaxCarLevelCount">How many of them stood on the board.</param>
public sealed record EventSummaryModel(
    EventDefinition EventDefinition, int MaxCarLevel, int MaxCarLevelCount, int ProfileLevel, SDouble TotalEarnings,
    int EarningsUpgradeLvl, int DiscountUpgradeLvl);

/// <summary>Where the cycle of the events stands.</summary>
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

    /// <summary>Chosen, but not open yet.</summary>
    public string? NextEventID { get => _nextEventID; set => Set(ref _nextEventID, value); }

    /// <summary>The last one that was opened, also when it is over.</summary>
    public string? LastEventID { get => _lastEventID; set => Set(ref _lastEventID, value); }

    /// <summary>Its time is over, but it is not put away yet.</summary>
    public string? FinishedEventID { get => _finishedEventID; set => Set(ref _finishedEventID, value); }

    /// <summary>How many have been chosen.</summary>
    public int EventCounter { get => _eventCounter; set => Set(ref _eventCounter, value); }

    /// <summary>Of the last event that the player has visited.</summary>
    public EventSummaryModel? Summary { get => _summary; set => Set(ref _summary, value); }

    /// <summary>The player has not seen that summary yet, and gets his diamonds with it.</summary>
    public bool IsRewardDue { get => _isRewardDue; set => Set(ref _isRewardDue, value); }

    public int GetNumTimesEventChosen(string id) => _countEventChosen?.GetValueOrDefault(id) ?? 0;

    public void IncrementNumTimesEventChosen(string id)
    {
        (_countEventChosen ??= [])[id] = GetNumTimesEventChosen(id) + 1;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>How often each event was chosen stays.</summary>
    public override void WriteDefaults()
    {
        _currentEventID = _nextEventID = _lastEventID = _finishedEventID = null;
        _eventCounter = 0;
        _summary = null;
        _isRewardDue = false;
    }
}
