namespace Engine;

/// <summary>
/// Tweens and callbacks on one time line, in the order of their times also over a long frame. Runs from its making.
/// Each repetition starts from the same values and plays everything again.
/// </summary>
public sealed class TweenSequence : Tween
{
    readonly record struct Part(double At, double End, Tween? Tween, Action? Call);

    readonly List<Part> _parts = [];
    double _last, _now;
    int _next;

    public TweenSequence()
    {
        WithEase(Eases.Linear);
        Play();
    }

    /// <summary>Starts when all before it has ended.</summary>
    public TweenSequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Starts together with the tween that was put in last.</summary>
    public TweenSequence Join(Tween tween) => Insert(_last, tween);

    public TweenSequence Insert(double at, Tween tween)
    {
        if (double.IsInfinity(tween.Duration)) throw new ArgumentException("A sequence cannot hold a tween without end.", nameof(tween));
        tween.Owner = this;
        _last = at;
        Put(new Part(at, at + tween.Duration, tween, null));
        return this;
    }

    public TweenSequence Interval(double seconds)
    {
        Length += seconds;
        return this;
    }

    public TweenSequence Call(Action action) => CallAt(Length, action);

    public TweenSequence CallAt(double at, Action action)
    {
        Put(new Part(at, at, null, action));
        return this;
    }

    void Put(Part part)
    {
        int index = _parts.Count;
        while (index > 0 && _parts[index - 1].At > part.At) index--;
        _parts.Insert(index, part);
        Length = Math.Max(Length, part.End);
    }

    private protected override void Begin() { }

    private protected override void Show(double time, bool callbacks)
    {
        if (time < _now)
        {
            Return(); // and forward again in silence
            callbacks = false;
        }
        while (_next < _parts.Count && _parts[_next].At <= time)
        {
            var part = _parts[_next];
            MoveParts(part.At, callbacks);
            _next++;
            if (callbacks && !IsDone) part.Call?.Invoke();
            if (IsDone) return;
        }
        MoveParts(time, callbacks);
        _now = time;
    }

    /// <summary>Moves all tweens that have started.</summary>
    void MoveParts(double time, bool callbacks)
    {
        for (int i = 0; i < _next && !IsDone; i++)
        {
            var part = _parts[i];
            part.Tween?.Follow(time >= part.End ? double.PositiveInfinity : time - part.At, callbacks);
        }
    }

    /// <summary>Backwards, since the first tween of a value knows where it began.</summary>
    private protected override void Return()
    {
        for (int i = _next - 1; i >= 0; i--) _parts[i].Tween?.Rewind();
        (_next, _now) = (0, 0);
    }

    internal override int CountOf(object target)
    {
        int count = base.CountOf(target);
        for (int i = 0; i < _parts.Count && !IsDone; i++) count += _parts[i].Tween?.CountOf(target) ?? 0;
        return count;
    }

    internal override void KillOf(object target, bool complete)
    {
        base.KillOf(target, complete);
        for (int i = 0; i < _parts.Count && !IsDone; i++) _parts[i].Tween?.KillOf(target, complete);
    }
}
