namespace Framework;

/// <summary>
/// Animates a value in loops, with a delay before the first loop and between loops. The whole sequence can be repeated. The owner has to
/// call <see cref="Update"/> and to use the value.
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

    /// <summary>
    /// Raised when <see cref="Update"/> sets <see cref="IsCompleted"/>: after the last loop, or after the animation was stopped.
    /// </summary>
    public event Action? TIMING_COMPETED;

    /// <summary>Raised when <see cref="Play"/> has started the animation.</summary>
    public event Action? RESET_FROM_ENABLE;

    /// <summary>The duration of one loop of the animation, in seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The seconds before the first loop of the animation.</summary>
    public float FirstDelay { get; set; }

    /// <summary>The seconds between two loops of the animation.</summary>
    public float Delay { get; set; }

    /// <summary>The number of loops of the animation; negative for an endless number.</summary>
    public int Loops { get; set; } = Endless;

    /// <summary>How many times the animation begins again after its last loop; 0 for never, -1 for endlessly.</summary>
    public int SequenceLoops { get; set; }

    /// <summary>
    /// The seconds before each repetition of the sequence. If this is set without any <see cref="SequenceLoops"/>,
    /// <see cref="IsCompleted"/> never becomes true.
    /// </summary>
    public float SequenceLoopDelay { get; set; }

    public PlayModes PlayMode { get; set; }
    public Ease EaseFunction { get; set; } = EaseFunctions.QuaterSin;
    public TimeDimension TDimension { get; set; } = new();

    public bool IsCompleted { get; private set; }

    /// <summary>
    /// Whether the last loop of the animation has ended. Never true if <see cref="SequenceLoopDelay"/> is set without any
    /// <see cref="SequenceLoops"/>.
    /// </summary>
    public bool IsLoopingCompleted => _areLoopsDone && !HasRepeats && _repeatDelay <= 0;

    /// <summary>Whether a loop of the animation is running. False during a delay.</summary>
    public bool IsLoopingProgressing => _isLooping && _t != _start;

    bool HasRepeats => _repeatsLeft > 0 || SequenceLoops == Endless;

    /// <summary>
    /// Starts the animation. <see cref="PlayMode"/> determines whether it starts at a random moment, and whether further calls are ignored.
    /// </summary>
    public void Play()
    {
        if (_isStarted && PlayMode is PlayModes.FromBeginOnce or PlayModes.RandomInTimeOnce) return;
        bool startsAnywhere = PlayMode is PlayModes.RandomInTime or PlayModes.RandomInTimeOnce;
        Reset(startsAnywhere && FirstDelay != 0, startsAnywhere && FirstDelay == 0);
        _isStarted = true;
        RESET_FROM_ENABLE?.Invoke();
    }

    /// <summary>Restarts the animation with the present settings.</summary>
    /// <param name="randomFirstDelay">Whether to shorten the delay before the first loop of the animation by a random amount.</param>
    /// <param name="randomDelay">Whether to start at a random position within the first loop.</param>
    public void Reset(bool randomFirstDelay = false, bool randomDelay = false)
    {
        Begin(Loops);
        using var seedScope = Chance.ForCosmetics();
        if (randomFirstDelay) _firstDelay *= 1 - (float)Chance.ZeroToOne;
        if (randomDelay) _t = _start = (float)Chance.ZeroToOne;
    }

    /// <summary>Copies the settings and the current value of another animation, but not its <see cref="FirstDelay"/>.</summary>
    public void Set(TimeControler other)
    {
        (Duration, Delay, Loops) = (other.Duration, other.Delay, other.Loops);
        (SequenceLoops, SequenceLoopDelay) = (other.SequenceLoops, other.SequenceLoopDelay);
        (PlayMode, EaseFunction, TDimension) = (other.PlayMode, other.EaseFunction, other.TDimension);
        (_isStarted, IsCompleted, _progress, _value) = (other._isStarted, other.IsCompleted, other._progress, other._value);
    }

    /// <summary>Stops the current loop of the animation and cancels the remaining ones.</summary>
    public void Stop() => Begin(loops: 0);

    /// <summary>Returns the animated value for a progress of the animation from 0 to 1.</summary>
    public float GetT(float progress) => TDimension.GetT(progress, EaseFunction);

    /// <summary>Returns the value that the last <see cref="Update"/> calculated.</summary>
    public float GetTFromFunction() => _value;

    /// <summary>Returns the progress of the current loop after the last update, from 0 to 1.</summary>
    public float GetTOriginal() => _progress;

    /// <returns>The animated value after this number of further seconds.</returns>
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
