namespace Engine;

/// <summary>
/// Plays tweens and callbacks at certain times, in the right order even if a frame takes long. A sequence plays as soon as it is created.
/// Each repetition starts from the same values and repeats the callbacks.
/// </summary>
public sealed class TweenSequence : Tween
{
    readonly record struct Part(double At, double End, Tween? Tween, Action? Call);

    readonly List<Part> _parts = [];
    double _lastTweenStart, _shownTime;
    int _nextPart;

    public TweenSequence()
    {
        WithEase(Eases.Linear);
        Play();
    }

    /// <summary>Adds a tween that starts when everything that was added before has ended.</summary>
    public TweenSequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Adds a tween that starts together with the one that was added last.</summary>
    public TweenSequence Join(Tween tween) => Insert(_lastTweenStart, tween);

    public TweenSequence Insert(double at, Tween tween)
    {
        if (double.IsInfinity(tween.Duration)) throw new ArgumentException("A sequence cannot hold a tween without end.", nameof(tween));
        tween.Owner = this;
        _lastTweenStart = at;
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
        if (time < _shownTime)
        {
            RestoreStart(); // to show an earlier time, the sequence is played again from its start, without callbacks
            callbacks = false;
        }
        while (_nextPart < _parts.Count && _parts[_nextPart].At <= time)
        {
            var part = _parts[_nextPart];
            MoveParts(part.At, callbacks);
            _nextPart++;
            if (callbacks && !IsDone) part.Call?.Invoke();
            if (IsDone) return;
        }
        MoveParts(time, callbacks);
        _shownTime = time;
    }

    /// <summary>Updates the tweens that have already started, so that they show this time of the sequence.</summary>
    void MoveParts(double time, bool callbacks)
    {
        for (int i = 0; i < _nextPart && !IsDone; i++)
        {
            var part = _parts[i];
            part.Tween?.Follow(time >= part.End ? double.PositiveInfinity : time - part.At, callbacks);
        }
    }

    /// <summary>
    /// Resets the tweens, the last one first. If several tweens change the same value, only the first one has stored the original value.
    /// </summary>
    private protected override void RestoreStart()
    {
        for (int i = _nextPart - 1; i >= 0; i--) _parts[i].Tween?.Rewind();
        (_nextPart, _shownTime) = (0, 0);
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
