using System.Collections;

namespace Engine;

/// <summary>The running routines of a run, in the order of their start.</summary>
sealed class Routines(Run run)
{
    readonly List<Routine> _all = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps, Run.Clock.Frame);
        if (run.IsEnding)
        {
            routine.Stop();
            return routine;
        }
        if (owner.IsDestroyed || owner.ObjectOrNull is not { IsLive: true })
        {
            run.Report(new InvalidOperationException("An inactive object cannot run a routine."), owner, "routine");
            routine.Stop();
            return routine;
        }
        _all.Add(routine);
        owner.HasRoutines = true;
        Advance(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        if (!owner.HasRoutines) return;
        owner.HasRoutines = false;
        for (int i = 0, end = _all.Count; i < end; i++) // the finally blocks of stopped routines can start new routines, which keep running
            if (ReferenceEquals(_all[i].Owner, owner)) _all[i].Stop();
    }

    /// <summary>
    /// Continues all routines that are not waiting. Skips routines that were started in this frame, for example by a click.
    /// </summary>
    public void Step()
    {
        int end = _all.Count;
        int frame = Run.Clock.Frame;
        bool anyDone = false;
        for (int i = 0; i < end; i++)
        {
            var routine = _all[i];
            bool isDue = routine.StartFrame != frame && routine.CanGoOn && !ReferenceEquals(routine.Waiting, Wait.EndOfFrame);
            if (isDue && !IsWaiting(routine)) Advance(routine);
            anyDone |= routine.IsDone;
        }
        if (anyDone) _all.RemoveAll(static routine => routine.IsDone);
    }

    public void StepEndOfFrame()
    {
        int end = _all.Count;
        for (int i = 0; i < end; i++)
        {
            var routine = _all[i];
            if (routine.CanGoOn && ReferenceEquals(routine.Waiting, Wait.EndOfFrame)) Advance(routine);
        }
    }

    bool IsWaiting(Routine routine)
    {
        try
        {
            return routine.Waiting switch
            {
                Wait wait => wait.KeepWaiting,
                Routine other => !other.IsDone,
                _ => false,
            };
        }
        catch (Exception e)
        {
            Fail(routine, e);
            return true;
        }
    }

    void Advance(Routine routine)
    {
        routine.IsStepping = true;
        try
        {
            while (routine.Steps is { } steps)
            {
                routine.Waiting = null;
                bool goesOn = steps.MoveNext();
                if (routine.IsStopped) break;
                // When an inner enumerator has ended, the outer one continues at once.
                if (!goesOn) routine.Steps = routine.Outer is { Count: > 0 } outer ? outer.Pop() : null;
                else if (!HandleYield(routine, steps)) break;
            }
        }
        catch (Exception e)
        {
            Fail(routine, e);
        }
        routine.IsStepping = false;
        if (routine.IsStopped) routine.CleanUp();
    }

    /// <summary>Handles the value that a routine has yielded. Returns true if the routine does not have to wait.</summary>
    static bool HandleYield(Routine routine, IEnumerator steps)
    {
        switch (steps.Current)
        {
            case IEnumerator inner:
                (routine.Outer ??= new()).Push(steps);
                routine.Steps = inner;
                return true;
            case Routine { IsDone: true }:
            case Wait { KeepWaiting: false }:
                return true;
            case var other:
                routine.Waiting = other;
                return false;
        }
    }

    void Fail(Routine routine, Exception e)
    {
        routine.HasFailed = true;
        routine.Stop();
        run.Report(e, routine.Owner, "routine");
    }
}
