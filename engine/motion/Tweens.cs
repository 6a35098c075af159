namespace Engine;

/// <summary>Counts and ends the tweens of an object, including those in sequences.</summary>
public static class Tweens
{
    public static int CountOf(object target) => Run.Current.Tweens.CountOf(target);

    /// <summary>
    /// Completes all tweens of the target if <c>complete</c> is true, else ends them at their current values. Returns how many there were.
    /// </summary>
    public static int Kill(object target, bool complete = false) => Run.Current.Tweens.Kill(target, complete);
}

/// <summary>All tweens that have not ended, except those in sequences, in the order in which they began to play.</summary>
sealed class TweenList(Run run)
{
    readonly List<Tween> _all = [];

    public void Add(Tween tween) => _all.Add(tween);

    public int CountOf(object target)
    {
        int count = 0;
        foreach (var tween in _all)
            if (tween.Owner is null) count += tween.CountOf(target);
        return count;
    }

    public int Kill(object target, bool complete)
    {
        int count = CountOf(target), end = _all.Count; // the callbacks of ended tweens can add new tweens, which keep running
        for (int i = 0; i < end; i++)
            if (_all[i].Owner is null) _all[i].KillOf(target, complete);
        return count;
    }

    public void Step()
    {
        int end = _all.Count;
        bool anyLeaves = false;
        for (int i = 0; i < end; i++)
        {
            var tween = _all[i];
            if (tween.IsPaused && tween.HasLostTarget) tween.Kill();
            if (tween is { Owner: null, IsDone: false, IsPaused: false }) Step(tween);
            anyLeaves |= tween.IsDone || tween.Owner is not null;
        }
        if (anyLeaves) Clean();
    }

    void Step(Tween tween)
    {
        try
        {
            tween.Step(tween.InRealSeconds ? Run.Clock.UnscaledDelta : Run.Clock.Delta);
        }
        catch (Exception e)
        {
            tween.Kill();
            run.Report(e, tween.Target as Component, "tween");
        }
    }

    void Clean()
    {
        int to = 0;
        for (int i = 0; i < _all.Count; i++)
        {
            var tween = _all[i];
            tween.IsListed = tween is { Owner: null, IsDone: false };
            if (tween.IsListed) _all[to++] = tween;
        }
        _all.RemoveRange(to, _all.Count - to);
    }
}
