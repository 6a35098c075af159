namespace Engine;

/// <summary>The tweens that belong to something.</summary>
public static class Tweens
{
    public static int CountOf(object target) => Run.Current.Tweens.CountOf(target);

    /// <summary>Ends all tweens of the target; returns how many there were.</summary>
    public static int Kill(object target, bool complete = false) => Run.Current.Tweens.Kill(target, complete);
}

/// <summary>All running tweens, in the order of their start.</summary>
sealed class TweenList(Run run)
{
    readonly List<Tween> _all = [];

    public void Add(Tween tween)
    {
        tween.IsListed = true;
        _all.Add(tween);
    }

    public int CountOf(object target)
    {
        int count = 0;
        foreach (var tween in _all)
            if (!tween.IsDone && ReferenceEquals(tween.TargetOrNone, target)) count++;
        return count;
    }

    public int Kill(object target, bool complete)
    {
        int count = 0;
        for (int i = 0; i < _all.Count; i++)
        {
            if (_all[i].IsDone || !ReferenceEquals(_all[i].TargetOrNone, target)) continue;
            _all[i].Kill(complete);
            count++;
        }
        return count;
    }

    public void Step()
    {
        int end = _all.Count, to = 0;
        for (int i = 0; i < end; i++)
        {
            var tween = _all[i];
            if (tween.TargetOrNone is EngineObject { Gone: true }) tween.Kill();
            else if (!tween.IsDone && !tween.IsPaused) Advance(tween);
            if (tween.IsDone) tween.IsListed = false;
            else _all[to++] = tween;
        }
        if (to < end) _all.RemoveRange(to, end - to);
    }

    void Advance(Tween tween)
    {
        try
        {
            tween.Advance(tween.IsUnscaled ? Run.Clock.UnscaledDelta : Run.Clock.Delta);
        }
        catch (Exception e)
        {
            tween.Kill();
            run.Report(e, tween.TargetOrNone as Component, "tween");
        }
    }
}
