namespace Engine;

/// <summary>
/// Changes a value over time. A tween plays as soon as it is created, unless it is paused at once. The start value is read after the delay,
/// or before it if the tween plays backwards.
/// </summary>
public abstract partial class Tween
{
    double _time;
    float _delay, _speed = 1;
    int _repetitions = 1, _finishedCount;
    bool _begun, _backwards, _killed;
    Ease _ease = Eases.OutQuad;
    Action? _started, _completed, _rewound;

    /// <summary>How long the tween takes to play once at normal speed, in seconds.</summary>
    private protected double Length { get; set; }

    /// <summary>How long the tween takes in a sequence, in seconds, with its delay and repetitions.</summary>
    internal double Duration => _repetitions < 0 ? double.PositiveInfinity : (_delay + Length * _repetitions) / _speed;

    internal object? Target { get; private set; }
    internal TweenSequence? Owner { get; set; }
    internal bool InRealSeconds { get; private set; }
    internal bool IsListed { get; set; }
    internal bool HasLostTarget => Target is EngineObject { IsDestroyed: true };

    public bool IsDone { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Sets the object by which <see cref="Tweens"/> finds the tween. The tween ends when this object is destroyed.</summary>
    public Tween WithTarget(object target) { Target = target; return this; }
    public Tween WithEase(Ease ease) { _ease = ease; return this; }
    public Tween After(float delay) { _delay = delay; return this; }

    /// <summary>Sets how often the tween plays; -1 means for ever.</summary>
    public Tween Repeat(int times) { _repetitions = times; return this; }

    /// <summary>Sets the speed, where 1 is normal. It can be changed while the tween plays.</summary>
    public Tween AtSpeed(float factor) { _speed = factor; return this; }

    /// <summary>Lets the tween run in real time, also while the game time stands still.</summary>
    public Tween InRealTime() { InRealSeconds = true; return this; }

    public Tween OnStart(Action action) { _started += action; return this; }
    public Tween OnComplete(Action action) { _completed += action; return this; }

    public Tween Pause() { IsPaused = true; return this; }

    public Tween Play()
    {
        IsPaused = false;
        if (IsListed || IsDone) return this;
        IsListed = true;
        Run.Current.Tweens.Add(this);
        return this;
    }

    /// <summary>Ends the tween at its current value, or as <see cref="Complete"/> does if <c>complete</c> is true.</summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        else IsDone = _killed = true;
    }

    /// <summary>Ends the tween at its end value, or at its start value if it plays backwards.</summary>
    public void Complete(bool callbacks = true)
    {
        if (IsDone) return;
        Start(callbacks);
        ShowEnd(callbacks);
        if (!IsDone) Finish(callbacks);
    }

    /// <summary>Shows the end value without callbacks, then plays back to the start value, and calls <c>onStartReached</c> there.</summary>
    public Tween PlayBackwards(float delay = 0, Action? onStartReached = null)
    {
        IsDone = false;
        Start(callbacks: false);
        Show(Length, callbacks: false);
        (_backwards, _delay, _time, _finishedCount, _rewound) = (true, delay, 0, 0, onStartReached);
        return Play();
    }

    /// <summary>
    /// Stores the current value as the start value of the tween. Does nothing for a sequence, because its tweens store their own start
    /// values.
    /// </summary>
    private protected abstract void Begin();

    /// <summary>
    /// Shows the state of the tween at a time, usually from 0 to <see cref="Length"/>. The time can be outside of this range if the tween
    /// has an ease that overshoots.
    /// </summary>
    private protected abstract void Show(double time, bool callbacks);

    /// <summary>Sets the value back to the start value.</summary>
    private protected abstract void RestoreStart();

    internal void Step(double seconds) => MoveTo(_time + seconds * _speed, callbacks: true);
    /// <summary>Moves a tween that is part of a sequence to this time, in seconds after the start of the tween.</summary>
    internal void Follow(double seconds, bool callbacks)
    {
        if (!IsDone) MoveTo(seconds * _speed, callbacks);
    }

    /// <summary>Resets a tween that is part of a sequence, so that it can play again. A killed tween stays as it is.</summary>
    internal void Rewind()
    {
        if (_killed) return;
        if (_begun) RestoreStart();
        (_begun, _finishedCount, IsDone) = (false, 0, false);
    }

    internal virtual int CountOf(object target) => !IsDone && ReferenceEquals(Target, target) ? 1 : 0;

    internal virtual void KillOf(object target, bool complete)
    {
        if (!IsDone && ReferenceEquals(Target, target)) Kill(complete);
    }

    void MoveTo(double time, bool callbacks)
    {
        _time = time;
        if (HasLostTarget) Kill();
        if (IsDone) return;
        double t = time - _delay;
        if (t < 0) return;
        Start(callbacks);
        if (IsDone) return;
        for (; t >= Length * (_finishedCount + 1) && (_finishedCount + 1 < _repetitions || _repetitions < 0 && Length > 0); _finishedCount++)
        {
            ShowEnd(callbacks);
            if (IsDone) return;
            RestoreStart();
        }
        t -= Length * _finishedCount;
        if (t < Length)
        {
            Show(Eased(_backwards ? Length - t : t), callbacks);
            return;
        }
        ShowEnd(callbacks);
        if (!IsDone) Finish(callbacks);
    }

    void ShowEnd(bool callbacks)
    {
        if (_backwards) RestoreStart();
        else Show(Length, callbacks);
    }

    double Eased(double time) => _ease == Eases.Linear ? time : Length * _ease((float)(time / Length));

    void Start(bool callbacks)
    {
        if (_begun) return;
        _begun = true;
        Begin();
        if (callbacks) _started?.Invoke();
    }

    void Finish(bool callbacks)
    {
        IsDone = true;
        if (!callbacks) return;
        if (_backwards) _rewound?.Invoke();
        else _completed?.Invoke();
    }
}
