namespace Engine;

/// <summary>
/// A value that moves over time. It runs from its making, pauses when it is told so in the same call, and reads its start value
/// when it starts.
/// </summary>
public abstract partial class Tween
{
    double _time;
    float _delay, _speed = 1;
    int _turns = 1, _turn;
    bool _begun, _backwards, _killed;
    Ease _ease = Eases.OutQuad;
    Action? _started, _completed, _rewound;

    /// <summary>Seconds of one turn.</summary>
    private protected double Length { get; set; }

    /// <summary>From its making to its end, in the time of what it is part of.</summary>
    internal double Duration => _turns < 0 ? double.PositiveInfinity : (_delay + Length * _turns) / _speed;

    internal object? Target { get; private set; }
    internal TweenSequence? Owner { get; set; }
    internal bool InRealSeconds { get; private set; }
    internal bool IsListed { get; set; }
    internal bool HasLostTarget => Target is EngineObject { IsDestroyed: true };

    public bool IsDone { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>What it belongs to, for <see cref="Tweens"/>. With that destroyed it ends.</summary>
    public Tween WithTarget(object target) { Target = target; return this; }
    public Tween WithEase(Ease ease) { _ease = ease; return this; }
    public Tween After(float delay) { _delay = delay; return this; }

    /// <summary>How often it plays; -1 for ever.</summary>
    public Tween Repeat(int times) { _turns = times; return this; }

    /// <summary>Can be changed while it runs.</summary>
    public Tween AtSpeed(float factor) { _speed = factor; return this; }

    /// <summary>Goes on while game time stands still.</summary>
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

    /// <summary>Ends it where it is, or as <see cref="Complete"/> does.</summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        else IsDone = _killed = true;
    }

    /// <summary>Jumps to the end; one that plays backwards ends at its start.</summary>
    public void Complete(bool callbacks = true)
    {
        if (IsDone) return;
        Start(callbacks);
        ShowEnd(callbacks);
        if (!IsDone) Finish(callbacks);
    }

    /// <summary>Jumps to the end without callbacks, then plays back to the start and reports there.</summary>
    public Tween PlayBackwards(float delay = 0, Action? onStartReached = null)
    {
        IsDone = false;
        Start(callbacks: false);
        Show(Length, callbacks: false);
        (_backwards, _delay, _time, _turn, _rewound) = (true, delay, 0, 0, onStartReached);
        return Play();
    }

    /// <summary>Remembers the start value.</summary>
    private protected abstract void Begin();

    /// <summary>Takes the value of a moment from 0 to <see cref="Length"/>, or beyond where the ease swings past.</summary>
    private protected abstract void Show(double time, bool callbacks);

    /// <summary>Takes the start value again.</summary>
    private protected abstract void Return();

    internal void Step(double seconds) => MoveTo(_time + seconds * _speed, callbacks: true);

    /// <summary>As part of a sequence: at that many seconds after its place there.</summary>
    internal void Follow(double seconds, bool callbacks)
    {
        if (!IsDone) MoveTo(seconds * _speed, callbacks);
    }

    /// <summary>As part of a sequence: back to before its start, so that all of it can play again.</summary>
    internal void Rewind()
    {
        if (_killed) return;
        if (_begun) Return();
        (_begun, _turn, IsDone) = (false, 0, false);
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
        for (; t >= Length * (_turn + 1) && (_turn + 1 < _turns || _turns < 0 && Length > 0); _turn++)
        {
            ShowEnd(callbacks);
            if (IsDone) return;
            Return();
        }
        t -= Length * _turn;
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
        if (_backwards) Return();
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
