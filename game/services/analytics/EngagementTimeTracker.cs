using System.Collections;

namespace Game;

/// <summary>Counts the seconds that the player has spent in the game, all in all.</summary>
[OnComponents]
public interface IEngagementTimeTracker
{
    /// <summary>Not so for whoever played before anybody counted.</summary>
    bool IsUserEligibleForTracking { get; }

    /// <summary>In seconds; none for a user who is not eligible.</summary>
    long? TotalUserEngagement { get; }
}

public static class Engagement
{
    public static long? Time => AGame.Service<IEngagementTimeTracker>()?.TotalUserEngagement;
}

public sealed class EngagementTimeTracker : AServiceManager<IEngagementTimeTracker>, IEngagementTimeTracker
{
    /// <summary>Instead of a start, while nobody plays.</summary>
    const long Closed = -1;

    bool _isInitialized;
    double _nextCommit;

    /// <summary>What is lost at most when the game is killed.</summary>
    public float AutoSaveIntervalSeconds { get; init; } = 30;

    static EngagementTimeSO Data => SaveData.AppData.EngagementTimeSO;

    static long Now => new DateTimeOffset(TimerManager.Instance!.Tm.GetCurrentDateTime(), TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>A clock that was set forward during play counts as no more than two stretches.</summary>
    long SecondsElapsedSinceTrackingStart => Data.TrackingStartTimestamp <= 0 ? 0
        : Math.Clamp(Now - Data.TrackingStartTimestamp, 0, (long)(2 * AutoSaveIntervalSeconds));

    public bool IsUserEligibleForTracking => _isInitialized
        && (Data.RecordedTimeSeconds > 0 || Data.TrackingStartTimestamp > 0 || GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered < 2);

    public long? TotalUserEngagement => IsUserEligibleForTracking ? Data.RecordedTimeSeconds + SecondsElapsedSinceTrackingStart : null;

    protected override void OnStarted() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        while (!SaveData.IsLoaded || TimerManager.Instance == null || !GameModeSaveData.Main.IsLoaded) yield return null;
        _isInitialized = true;
        if (IsUserEligibleForTracking) StartTracking();
    }

    public void StartTracking()
    {
        (Data.TrackingStartTimestamp, _nextCommit) = (Now, Run.Clock.RealNow + AutoSaveIntervalSeconds);
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Adds what has been played since the last time.</summary>
    public void Commit(bool continueTracking)
    {
        Data.RecordedTimeSeconds += SecondsElapsedSinceTrackingStart;
        if (continueTracking)
        {
            StartTracking();
            return;
        }
        Data.TrackingStartTimestamp = Closed;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    protected override void OnFrame()
    {
        if (IsUserEligibleForTracking && Data.TrackingStartTimestamp > 0 && Run.Clock.RealNow >= _nextCommit) Commit(continueTracking: true);
    }

    protected override void OnPause(bool paused)
    {
        if (!IsUserEligibleForTracking) return;
        if (paused) Commit(continueTracking: false);
        else StartTracking();
    }
}
