using Newtonsoft.Json;

namespace Game;

/// <summary>Totals of what the player has earned, spent, merged and bought in one game mode.</summary>
public sealed class StatisticsSO : AJsonSaveObjectDirty
{
    sealed record FreeUnitTimeStamp(DateTime Time, bool Accepted);

    public const string Nameless = "Player_";

    [JsonProperty] string _playerName = Nameless;
    [JsonProperty] SDouble _totalEarnings;
    [JsonProperty] SDouble _maxEarningsPerSec;
    [JsonProperty] SDouble _totalSpendings;
    [JsonProperty] SInt _totalMergedUnits;
    [JsonProperty] SInt _totalUnitsBought;
    [JsonProperty] SInt _totalUpgradesBought;

    /// <summary>When upgrades of bought units were offered, and whether the player accepted each offer. The oldest comes first.</summary>
    [JsonProperty] List<FreeUnitTimeStamp> _freeUnitTimestamps = [];

    public string PlayerName { get => _playerName; set => Set(ref _playerName, value); }

    /// <summary>A change is saved within a second instead of at the end of the frame, because each lap of each unit changes this.</summary>
    public double TotalEarnings
    {
        get => _totalEarnings;
        set
        {
            _totalEarnings.Value = value;
            SetDirty(DirtyFlag.WithinOneSecond);
        }
    }

    public double MaxEarningsPerSec { get => _maxEarningsPerSec; set => Set(ref _maxEarningsPerSec, value); }
    public double TotalSpendings { get => _totalSpendings; set => Set(ref _totalSpendings, value); }
    public int TotalMergedUnits { get => _totalMergedUnits; set => Set(ref _totalMergedUnits, value); }
    public int TotalUnitsBought { get => _totalUnitsBought; set => Set(ref _totalUnitsBought, value); }
    public int TotalUpgradesBought { get => _totalUpgradesBought; set => Set(ref _totalUpgradesBought, value); }

    public void AddFreeUnitTimestamp(DateTime time, bool accepted)
    {
        _freeUnitTimestamps.Add(new(time, accepted));
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>
    /// Returns how many upgrades of bought units the player has accepted within the last 24 hours. Deletes older records, and those that
    /// are in the future because the system clock was set back.
    /// </summary>
    public int FreeUnitsTimestampsCount(DateTime now)
    {
        _freeUnitTimestamps.RemoveAll(offer => offer.Time > now || now - offer.Time >= TimeSpan.FromDays(1));
        return _freeUnitTimestamps.Count(offer => offer.Accepted);
    }

    /// <summary>
    /// Returns when the player was last offered a better unit after a purchase; the minimum date if no offer is recorded.
    /// </summary>
    public DateTime GetLastItemInTimestamps() => _freeUnitTimestamps is [.., var last] ? last.Time : default;

    public override void WriteDefaults()
    {
        _playerName = Nameless;
        _totalEarnings = _maxEarningsPerSec = _totalSpendings = 0;
        _totalMergedUnits = _totalUnitsBought = _totalUpgradesBought = 0;
        _freeUnitTimestamps = [];
    }
}
