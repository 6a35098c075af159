using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The player's absences from one game mode for which the offline earnings are not paid yet. They are saved, so that the next run can pay
/// for them if the game ends before the player claims the earnings.
/// </summary>
public sealed class OfflineEarningsSO : AJsonSaveObjectDirty
{
    readonly List<double> _offeredNow = [];
    double[] _unpaidBefore = [];

    [JsonProperty("startOffline")]
    DateTime _startOffline;

    /// <summary>
    /// When the player was last in the game mode; <see cref="DateTime.MaxValue"/> before the first time and after the end of an event.
    /// Setting this also deletes the absences in <see cref="Unpaid"/> that were loaded from the save file. The earnings for them must be
    /// paid or offered to the player first.
    /// </summary>
    public DateTime StartOffline
    {
        get => _startOffline;
        set
        {
            _startOffline = value;
            _unpaidBefore = [];
            SetDirty(DirtyFlag.OnApplicationPause);
        }
    }

    /// <summary>
    /// The lengths of the absences for which the player is not paid yet, in seconds. They are not added up, because a long absence earns
    /// less per second.
    /// </summary>
    [JsonProperty("unpaid")]
    public double[] Unpaid
    {
        get => [.. _unpaidBefore, .. _offeredNow];
        // a single invalid time in the save file would make the total earnings invalid
        private set => _unpaidBefore = [.. value.Where(static time => time is > 0 and < double.PositiveInfinity)];
    }

    /// <summary>
    /// Returns the lengths of the absences to pay for, in seconds. The last absence ends now, the others are from earlier runs of the game.
    /// </summary>
    public double[] GetTimesAway(DateTime now) => [.. _unpaidBefore, Math.Max(0, (now - StartOffline).TotalSeconds)];

    public void KeepUntilPaid(double[] secondsAway) => _offeredNow.AddRange(secondsAway);

    public void OnPaid(double[] secondsAway)
    {
        foreach (double time in secondsAway) _offeredNow.Remove(time);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public override void WriteDefaults()
    {
        if (_startOffline == default) _startOffline = DateTime.MaxValue;
    }
}
