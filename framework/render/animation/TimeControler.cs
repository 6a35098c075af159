namespace Framework;

/// <summary>
/// Lets a value run through loops: a wait before the first, one between each two, and the same all over again as often as it is asked for.
/// Whoever owns it moves it on and uses the value.
/// </summary>
public sealed class TimeControler
{
    public enum PlayModes { FromBegin, FromBeginOnce, RandomInTime, RandomInTimeOnce, OnPlay }

    public enum ActionTypes { FirstTimeDelayStart, ProgressStart, ProcessEnd, ProgressCompleted }

    const float MinimalDuration = 0.0001f;
    const int Endless = -1;

    float _t, _start, _firstDelay, _delay, _repeatDelay;
    int _loops, _loopsLeft, _repeatsLeft;
    bool _isStarted, _isLooping, _hasLoopEnded, _areLoopsDone;

    public event Action<ActionTypes>? Action;

    /// <summary>Of one loop, in seconds.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Seconds before the first loop.</summary>
    public float FirstDelay { get; init; }

    /// <summary>Seconds between two loops.</summary>
    public float Delay { get; init; }

    /// <summary>Less than 0 for ever.</summary>
    public int Loops { get; init; } = Endless;

    /// <summary>How often all loops are played once more, and the wait before that. -1 for ever.</summary>
    public int SequenceLoops { get; init; }
    public float SequenceLoopDelay { get; init; }

    public PlayModes PlayMode { get; init; }
    public Ease EaseFunction { get; init; } = EaseFunctions.QuaterSin;
    public TimeDimension TDimension { get; init; } = new();

    public bool IsCompleted { get; private set; }

    /// <summary>It neither waits nor has ended.</summary>
    public bool IsLoopingProgressing => _isLooping && _t != _start;

    bool HasRepeats => _repeatsLeft > 0 || SequenceLoops == Endless;

    /// <summary>From the beginning or, if it is to look as if it had always run, from any moment.</summary>
    public void Play()
    {
        if (_isStarted && PlayMode is PlayModes.FromBeginOnce or PlayModes.RandomInTimeOnce) return;
        Begin(Loops);
        _isStarted = true;
        if (PlayMode is not (PlayModes.RandomInTime or PlayModes.RandomInTimeOnce)) return;
        using var lot = Chance.ForLooks();
        float share = (float)Chance.Share;
        if (FirstDelay == 0) _t = _start = share;
        else _firstDelay *= 1 - share;
    }

    /// <summary>From the next step on it has ended.</summary>
    public void Stop()
    {
        Begin(loops: 0);
        _isStarted = false;
    }

    /// <returns>The value after so many seconds more.</returns>
    public float Update(float seconds)
    {
        if (!_areLoopsDone) PlayLoops(seconds);
        else if (HasRepeats && (_repeatDelay -= seconds) <= 0) Repeat();
        float value = TDimension.GetT(IsCompleted ? 1 : MathF.Min(_t, 1), EaseFunction);
        IsCompleted = _areLoopsDone && !HasRepeats && _repeatDelay <= 0;
        return value;
    }

    void Begin(int loops)
    {
        _loops = loops;
        _firstDelay = FirstDelay;
        (_repeatsLeft, _repeatDelay) = (SequenceLoops, SequenceLoopDelay);
        IsCompleted = false;
        BeginLoops();
    }

    void BeginLoops()
    {
        (_loopsLeft, _delay, _t, _start) = (_loops, Delay, 0, 0);
        _isLooping = _hasLoopEnded = _areLoopsDone = false;
    }

    void Repeat()
    {
        _repeatsLeft--;
        _repeatDelay = HasRepeats ? SequenceLoopDelay : 0;
        BeginLoops();
    }

    void PlayLoops(float seconds)
    {
        if (_loops == 0)
        {
            _areLoopsDone = true;
            return;
        }
        if (_firstDelay > 0 && _firstDelay == FirstDelay && seconds > 0) Action?.Invoke(ActionTypes.FirstTimeDelayStart);
        if ((_firstDelay -= seconds) > 0) return;
        if (_t > 1) EndLoop(seconds);
        if (!_isLooping && _t == _start)
        {
            _isLooping = true;
            Action?.Invoke(ActionTypes.ProgressStart);
        }
        _t += seconds / MathF.Max(Duration, MinimalDuration);
    }

    void EndLoop(float seconds)
    {
        _delay -= seconds;
        if (!_hasLoopEnded)
        {
            (_t, _hasLoopEnded, _isLooping) = (1, true, false);
            Action?.Invoke(ActionTypes.ProcessEnd);
            if (_loopsLeft == 1)
            {
                _areLoopsDone = true;
                Action?.Invoke(ActionTypes.ProgressCompleted);
            }
        }
        if (_delay > 0 || _loopsLeft is 0 or 1) return;
        (_t, _start, _delay, _hasLoopEnded) = (0, 0, Delay, false);
        _loopsLeft--;
    }
}
