using System.Collections;

namespace Game;

/// <summary>Counts the seconds that the player has spent in the game, all in all.</summary>
[OnComponents]
public interface IEngagementTimeTracker
{
    /// <summary>None for whoever played before anybody counted.</summary>
    long? TotalUserEngagement { get; }
}

public static class Engagement
{
    public static long? Time => AGame.Service<IEngagementTimeTracker>()?.TotalUserEngagement;
}

public sealed class EngagementTimeTracker : AServiceManager<IEngagementTimeTracker>, IEngagementTimeTracker
{
    const double AutoSaveIntervalSeconds = 30;

    /// <summary>Instead of a start, while nobody plays.</summary>
    const long Closed = -1;

    bool _isInitialized;
    double _nextCommit;

    static EngagementTimeSO Data => SaveData.AppData.EngagementTimeSO;

    static long Now => new DateTimeOffset(TimerManager.Instance!.Tm.GetCurrentDateTime(), TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>A clock that was set forward during play counts as no more than two stretches.</summary>
    static long Elapsed => Data.TrackingStartTimestamp <= 0 ? 0 : Math.Clamp(Now - Data.TrackingStartTimestamp, 0, (long)(2 * AutoSaveIntervalSeconds));

    bool IsUserEligibleForTracking => _isInitialized
        && (Data.RecordedTimeSeconds > 0 || Data.TrackingStartTimestamp > 0 || GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered < 2);

    public long? TotalUserEngagement => IsUserEligibleForTracking ? Data.RecordedTimeSeconds + Elapsed : null;

    protected override void OnStarted() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        while (!SaveData.IsLoaded || TimerManager.Instance == null || !GameModeSaveData.Main.IsLoaded) yield return null;
        _isInitialized = true;
        if (IsUserEligibleForTracking) StartTracking();
    }

    void StartTracking()
    {
        (Data.TrackingStartTimestamp, _nextCommit) = (Now, Run.Clock.RealNow + AutoSaveIntervalSeconds);
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    protected override void OnFrame()
    {
        if (!IsUserEligibleForTracking || Data.TrackingStartTimestamp <= 0 || Run.Clock.RealNow < _nextCommit) return;
        Data.RecordedTimeSeconds += Elapsed;
        StartTracking();
    }

    protected override void OnPause(bool paused)
    {
        if (!IsUserEligibleForTracking) return;
        if (!paused)
        {
            StartTracking();
            return;
        }
        Data.RecordedTimeSeconds += Elapsed;
        Data.TrackingStartTimestamp = Closed;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
