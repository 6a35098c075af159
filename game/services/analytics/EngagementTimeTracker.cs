using System.Collections;

namespace Game;

/// <summary>Counts how many seconds the player has spent in the game in total.</summary>
[OnComponents]
public interface IEngagementTimeTracker
{
    /// <summary>
    /// Whether the player's time in the game is counted. False until the saves are loaded, and for players who had made progress before the
    /// counting began.
    /// </summary>
    bool IsUserEligibleForTracking { get; }

    /// <summary>The player's total time in the game, in seconds. Null if it is not counted for this player.</summary>
    long? TotalUserEngagement { get; }
}

public static class Engagement
{
    public static long? Time => AGame.Service<IEngagementTimeTracker>()?.TotalUserEngagement;
}

public sealed class EngagementTimeTracker : AServiceManager<IEngagementTimeTracker>, IEngagementTimeTracker
{
    const long NotTracking = -1;

    bool _isInitialized;
    double _nextCommit;

    /// <summary>
    /// The interval at which the player's time in the game is saved, in seconds. If the game is killed, no more than one interval is lost.
    /// </summary>
    public float AutoSaveIntervalSeconds { get; init; } = 30;

    static EngagementTimeSO Data => SaveData.AppData.EngagementTimeSO;

    static long Now => new DateTimeOffset(TimerManager.Instance!.Tm.GetCurrentDateTime(), TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>
    /// The seconds since the last call of <see cref="StartTracking"/>; 0 while the time is not counted. Limited to twice
    /// <see cref="AutoSaveIntervalSeconds"/>, in case the system clock was set forward.
    /// </summary>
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
        Data.TrackingStartTimestamp = Now;
        _nextCommit = Run.Clock.RealNow + AutoSaveIntervalSeconds;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Adds the time since the last call of <see cref="StartTracking"/> to the player's total time in the game.</summary>
    public void Commit(bool continueTracking)
    {
        Data.RecordedTimeSeconds += SecondsElapsedSinceTrackingStart;
        if (continueTracking)
        {
            StartTracking();
            return;
        }
        Data.TrackingStartTimestamp = NotTracking;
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
