namespace Game;

/// <summary>
/// A pause that can be made longer but never shorter, in seconds that no time scale changes. Several parties may hold it at once: it
/// goes on when the last one lets go, with what was left when the first one took it.
/// </summary>
public sealed class CooldownTimer
{
    double? _expireTime, _keptSeconds;
    int _pauses;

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
    public bool IsPaused => _pauses > 0;
    public bool IsExpired => Now >= ExpireTime;

    static double Now => Run.Clock.UnscaledNow;

    /// <summary>None when it does not run.</summary>
    public double? GetSecondsRemaining() => ExpireTime is { } end ? Math.Max(0, end - Now) : null;

    public void SetUnlessAlreadyLonger(double seconds)
    {
        if (IsPaused) _keptSeconds = Math.Max(seconds, _keptSeconds ?? seconds);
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
        if (++_pauses > 1 || ExpireTime is not { } end) return;
        _keptSeconds = end - Now;
        ExpireTime = null;
    }

    /// <summary>Takes back one pause; the last one to go lets the time run on.</summary>
    public void Unpause()
    {
        if (--_pauses != 0) return;
        if (_keptSeconds is { } seconds) SetUnlessAlreadyLonger(seconds);
        else Cancel();
        _keptSeconds = null;
    }
}
