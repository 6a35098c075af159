using Framework.Persistence.Saving;
using Newtonsoft.Json;

namespace Game.Model.Saves;

/// <summary>
/// When the player left a mode. While something is unpaid that was earned since an earlier moment, the file keeps that one: a game that
/// ends meanwhile has to offer it again.
/// </summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    readonly List<DateTime> _unpaid = [];
    DateTime _startOffline;

    /// <summary>What the next start will count from, if the game ended now.</summary>
    [JsonProperty("startOffline")]
    public DateTime SavedStart
    {
        get => _unpaid.Count > 0 ? _unpaid[0] : _startOffline;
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

    public void KeepUntilPaid(DateTime start) => _unpaid.Add(start);

    public void OnPaid(DateTime start)
    {
        _unpaid.Remove(start);
        Save();
    }

    public override void WriteDefaults()
    {
        if (_startOffline == default) _startOffline = DateTime.MaxValue;
    }
}
