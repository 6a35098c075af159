using Newtonsoft.Json;

namespace Game;

/// <summary>
/// When the player left a mode. As long as some time away is unpaid, the file says that it was this much earlier: a game that ends meanwhile
/// has to offer it again, but not what was played since.
/// </summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    DateTime _startOffline;
    TimeSpan _unpaid;

    /// <summary>What the next start will count from, if the game ended now.</summary>
    [JsonProperty("startOffline")]
    public DateTime SavedStart
    {
        get => _startOffline - _unpaid;
        private set => _startOffline = value;
    }

    /// <summary>In the far future as long as the player has never left.</summary>
    public DateTime StartOffline
    {
        get => _startOffline;
        set
        {
            _startOffline = LastSeen = value;
            SetDirty(DirtyFlag.OnApplicationPause);
        }
    }

    /// <summary>Free boxes are made up since then, and not again with unpaid earnings.</summary>
    [JsonProperty("lastSeen")]
    public DateTime LastSeen { get; private set; }

    public void KeepUntilPaid(TimeSpan away) => _unpaid += away;

    public void OnPaid(TimeSpan away)
    {
        _unpaid -= away;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public override void WriteDefaults()
    {
        if (_startOffline == default) _startOffline = DateTime.MaxValue;
    }
}
