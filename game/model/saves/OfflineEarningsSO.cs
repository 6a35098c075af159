using Newtonsoft.Json;

namespace Game;

/// <summary>
/// When the player left a mode, and for which times away he is still to be paid: a game that ends meanwhile has to offer that again.
/// </summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    readonly List<double> _offered = [];
    double[] _leftOver = [];

    [JsonProperty("startOffline")]
    DateTime _startOffline;

    /// <summary>In the far future as long as the player has never left. Whoever sets it has reckoned what came before.</summary>
    public DateTime StartOffline
    {
        get => _startOffline;
        set
        {
            _startOffline = value;
            _leftOver = [];
            SetDirty(DirtyFlag.OnApplicationPause);
        }
    }

    /// <summary>In seconds, and one by one: a long time counts less.</summary>
    [JsonProperty("unpaid")]
    public double[] Unpaid
    {
        get => [.. _leftOver, .. _offered];
        private set => _leftOver = [.. value.Where(static time => time is > 0 and < double.PositiveInfinity)]; // any other would spoil the sum
    }

    /// <summary>What is to be reckoned now: what an earlier run has left, and the last time away.</summary>
    public double[] GetTimesAway(DateTime now) => [.. _leftOver, Math.Max(0, (now - StartOffline).TotalSeconds)];

    public void KeepUntilPaid(double[] away) => _offered.AddRange(away);

    public void OnPaid(double[] away)
    {
        foreach (double time in away) _offered.Remove(time);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public override void WriteDefaults()
    {
        if (_startOffline == default) _startOffline = DateTime.MaxValue;
    }
}
