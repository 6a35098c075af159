namespace Game;

/// <summary>
/// A cooldown that can be extended, paused and cancelled. It does not depend on the time scale of the game. After several calls of
/// <see cref="Pause"/>, the cooldown continues when <see cref="Unpause"/> has been called as often.
/// </summary>
public sealed class CooldownTimer
{
    double? _expireTime, _secondsAfterPause;
    int _pauseCount;

    public Signal SignalExpireTimeChanged { get; } = new();

    public double? ExpireTime
    {
        get => _expireTime;
        set
        {
            if (_expireTime == value) return;
            _expireTime = value;
            SignalExpireTimeChanged.Dispatch();
        }
    }

    public bool IsRunning => ExpireTime != null;
    public bool IsPaused => _pauseCount > 0;
    public bool IsExpired => Now >= ExpireTime;

    static double Now => Run.Clock.UnscaledNow;

    /// <summary>Returns the seconds until the cooldown ends, or null if it is not running or is paused.</summary>
    public double? GetSecondsRemaining() => ExpireTime is { } end ? Math.Max(0, end - Now) : null;

    public void SetUnlessAlreadyLonger(double seconds)
    {
        if (IsPaused) _secondsAfterPause = Math.Max(seconds, _secondsAfterPause ?? seconds);
        else ExpireTime = Math.Max(Now + seconds, ExpireTime ?? double.MinValue);
    }

    public void Cancel() => ExpireTime = null;

    public void SetPaused(bool paused)
    {
        if (paused) Pause();
        else Unpause();
    }

    public void Pause()
    {
        if (++_pauseCount > 1 || ExpireTime is not { } end) return;
        _secondsAfterPause = end - Now;
        ExpireTime = null;
    }

    /// <summary>Undoes one call of <see cref="Pause"/>. The cooldown continues when all calls are undone.</summary>
    public void Unpause()
    {
        if (--_pauseCount != 0) return;
        if (_secondsAfterPause is { } seconds) SetUnlessAlreadyLonger(seconds);
        else Cancel();
        _secondsAfterPause = null;
    }
}
