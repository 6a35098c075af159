using Framework.Persistence.Saving;
using Newtonsoft.Json;

namespace Game.Model.Saves;

/// <summary>When the player left a mode.</summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    [JsonProperty("startOffline")] DateTime _startOffline;

    /// <summary>In the far future as long as the player has never left.</summary>
    public DateTime StartOffline
    {
        get => _startOffline;
        set
        {
            _startOffline = value;
            SetDirty(DirtyFlag.OnApplicationPause);
        }
    }

    public override void WriteDefaults()
    {
        if (_startOffline == default) _startOffline = DateTime.MaxValue;
    }
}
