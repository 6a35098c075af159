using System.Numerics;

namespace Engine;

/// <summary>A value that moves over time. It runs from its making and reads its start value when it starts.</summary>
public abstract class Tween
{
    internal object? TargetOrNone { get; private set; }
    internal double Time { get; set; }
    internal bool IsUnscaled { get; private set; }
    internal bool IsListed { get; set; }

    protected float Length { get; set; }
    protected internal float Delay { get; private set; }
    protected float Speed { get; private set; } = 1;
    protected int Turns { get; private set; } = 1;
    protected Ease Easing { get; set; } = Eases.OutQuad;

    bool _begun, _backwards;
    Action? _started, _completed, _rewound;

    public bool IsDone { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Remembers the start value.</summary>
    protected abstract void Begin();

    protected abstract void Apply(float progress);

    public Tween For(object target) { TargetOrNone = target; return this; }
    public Tween By(Ease ease) { Easing = ease; return this; }
    public Tween After(float delay) { Delay = delay; return this; }

    /// <summary>How often it plays; -1 for ever.</summary>
    public Tween Repeat(int times) { Turns = times; return this; }
    public Tween AtSpeed(float factor) { Speed = factor; return this; }

    /// <summary>Goes on while game time stands still.</summary>
    public Tween InRealTime() { IsUnscaled = true; return this; }
    public Tween OnStart(Action action) { _started += action; return this; }
    public Tween OnComplete(Action action) { _completed += action; return this; }
    public Tween RemoveOnStart(Action action) { _started -= action; return this; }
    public Tween RemoveOnComplete(Action action) { _completed -= action; return this; }

    public Tween Play()
    {
        IsPaused = false;
        if (!IsListed && !IsDone) Run.Current.Tweens.Add(this);
        return this;
    }

    public Tween Pause() { IsPaused = true; return this; }

    /// <summary>Ends it where it is, or at its end with its callbacks.</summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        IsDone = true;
    }

    /// <summary>Jumps to the end.</summary>
    public void Complete(bool callbacks = true)
    {
        if (IsDone) return;
        EnsureBegun(callbacks);
        Apply(_backwards ? 0 : 1);
        Finish(callbacks);
    }

    /// <summary>Jumps to the end without callbacks, then plays back to the start and completes there.</summary>
    public Tween PlayBackwards(float delay = 0, Action? onStartReached = null)
    {
        EnsureBegun(callbacks: false);
        Apply(1);
        (_backwards, Delay, Time, _rewound, IsDone) = (true, delay, 0, onStartReached, false);
        return Play();
    }

    /// <summary>Moves on; true when it has ended.</summary>
    internal bool Advance(double seconds)
    {
        Time += seconds * Speed;
        double t = Time - Delay;
        if (t < 0) return false;
        EnsureBegun(callbacks: true);
        double turns = Length <= 0 ? double.PositiveInfinity : t / Length;
        bool ends = Turns >= 0 && turns >= Turns || double.IsInfinity(turns);
        float progress = ends ? 1 : (float)(turns - Math.Floor(turns));
        Apply(_backwards ? Easing(1 - progress) : ends ? 1 : Easing(progress));
        if (ends) Finish(callbacks: true);
        return ends;
    }

    void EnsureBegun(bool callbacks)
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

    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        new ValueTween<float>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new ValueTween<Vector2>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new ValueTween<Vector3>(get, set, end, seconds, static (a, b, p) => a + (b - a) * p).Play();

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        new ValueTween<Color>(get, set, end, seconds, Color.Lerp).Play();

    sealed class ValueTween<T> : Tween
    {
        readonly Func<T> _get;
        readonly Action<T> _set;
        readonly Func<T, T, float, T> _mix;
        readonly T _end;
        T _start = default!;

        public ValueTween(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix) =>
            (_get, _set, _end, Length, _mix) = (get, set, end, seconds, mix);

        protected override void Begin() => _start = _get();

        protected override void Apply(float progress) => _set(progress == 1 ? _end : _mix(_start, _end, progress));
    }
}
