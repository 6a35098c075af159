namespace Framework;

/// <summary>
/// Lets a value run through loops: a wait before the first, one between each two, and the same all over again as often as it is asked for.
/// Whoever owns it moves it on and uses the value.
/// </summary>
public sealed class TimeControler
{
    public enum PlayModes { FromBegin, FromBeginOnce, RandomInTime, RandomInTimeOnce, OnPlay }

    public enum ActionTypes { FirstTimeDelayStart, ProgressStart, ProcessEnd, ProgressCompleted }

    public const float MINIMAL_DURATION = 0.0001f;
    const int Endless = -1;

    float _t, _start, _firstDelay, _delay, _repeatDelay, _progress, _value;
    int _loops = Endless, _loopsLeft = Endless, _repeatsLeft;
    bool _isStarted, _isLooping, _hasLoopEnded, _areLoopsDone;

    public event Action<ActionTypes>? Action;

    /// <summary>All loops are over, once for each time that it is played.</summary>
    public event Action? TIMING_COMPETED;

    /// <summary>It was played from the beginning.</summary>
    public event Action? RESET_FROM_ENABLE;

    /// <summary>Of one loop, in seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Seconds before the first loop.</summary>
    public float FirstDelay { get; set; }

    /// <summary>Seconds between two loops.</summary>
    public float Delay { get; set; }

    /// <summary>Less than 0 for ever.</summary>
    public int Loops { get; set; } = Endless;

    /// <summary>How often all loops are played once more, and the wait before that. -1 for ever.</summary>
    public int SequenceLoops { get; set; }
    public float SequenceLoopDelay { get; set; }

    public PlayModes PlayMode { get; set; }
    public Ease EaseFunction { get; set; } = EaseFunctions.QuaterSin;
    public TimeDimension TDimension { get; set; } = new();

    public bool IsCompleted { get; private set; }

    /// <summary>No loop will follow.</summary>
    public bool IsLoopingCompleted => _areLoopsDone && !HasRepeats && _repeatDelay <= 0;

    /// <summary>It neither waits nor has ended.</summary>
    public bool IsLoopingProgressing => _isLooping && _t != _start;

    bool HasRepeats => _repeatsLeft > 0 || SequenceLoops == Endless;

    /// <summary>From the beginning or, if it is to look as if it had always run, from any moment.</summary>
    public void Play()
    {
        if (_isStarted && PlayMode is PlayModes.FromBeginOnce or PlayModes.RandomInTimeOnce) return;
        bool isAnywhere = PlayMode is PlayModes.RandomInTime or PlayModes.RandomInTimeOnce;
        Reset(isAnywhere && FirstDelay != 0, isAnywhere && FirstDelay == 0);
        _isStarted = true;
        RESET_FROM_ENABLE?.Invoke();
    }

    /// <summary>Back to the beginning, with what it is set to by now.</summary>
    /// <param name="randomFirstDelay">A part of the first wait is over.</param>
    /// <param name="randomDelay">A part of the first loop is over.</param>
    public void Reset(bool randomFirstDelay = false, bool randomDelay = false)
    {
        Begin(Loops);
        using var lot = Chance.ForCosmetics();
        if (randomFirstDelay) _firstDelay *= 1 - (float)Chance.ZeroToOne;
        if (randomDelay) _t = _start = (float)Chance.ZeroToOne;
    }

    /// <summary>Takes over all that another one is set to but its first wait, and whether it was started and has ended.</summary>
    public void Set(TimeControler other)
    {
        (Duration, Delay, Loops) = (other.Duration, other.Delay, other.Loops);
        (SequenceLoops, SequenceLoopDelay) = (other.SequenceLoops, other.SequenceLoopDelay);
        (PlayMode, EaseFunction, TDimension) = (other.PlayMode, other.EaseFunction, other.TDimension);
        (_isStarted, IsCompleted, _progress, _value) = (other._isStarted, other.IsCompleted, other._progress, other._value);
    }

    /// <summary>From the next step on it has ended.</summary>
    public void Stop() => Begin(loops: 0);

    /// <summary>The value for a progress from 0 to 1.</summary>
    public float GetT(float progress) => TDimension.GetT(progress, EaseFunction);

    /// <summary>The value after the last step.</summary>
    public float GetTFromFunction() => _value;

    /// <summary>The progress after the last step, from 0 to 1.</summary>
    public float GetTOriginal() => _progress;

    /// <returns>The value after so many seconds more.</returns>
    public float Update(float seconds)
    {
        if (!_areLoopsDone) PlayLoops(seconds);
        else if (HasRepeats && (_repeatDelay -= seconds) <= 0) Repeat();
        _progress = MathF.Min(_t, 1);
        float value = _value = GetT(IsCompleted ? 1 : _progress);
        if (IsCompleted || !IsLoopingCompleted) return value;
        IsCompleted = true;
        TIMING_COMPETED?.Invoke();
        return value;
    }

    void Begin(int loops)
    {
        _loops = loops;
        _firstDelay = FirstDelay;
        (_repeatsLeft, _repeatDelay) = (SequenceLoops, SequenceLoopDelay);
        _isStarted = IsCompleted = false;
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
        _t += seconds / MathF.Max(Duration, MINIMAL_DURATION);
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
