namespace Engine;

/// <summary>One state machine of an animator.</summary>
sealed class AnimatorLayer(Animator animator, State[] states, int number)
{
    /// <summary>States that lead to each other without taking time would never end.</summary>
    const int MaxJumps = 100;

    readonly ulong _bit = 1UL << number;
    float _time;
    int _nextEvent, _entries;
    bool _isFresh;

    public State First => states[0];
    public State? Now { get; private set; }

    /// <summary>Seconds since its clip began.</summary>
    public float Time => _time;

    public State? Find(string state) => Array.Find(states, one => one.Name == state);

    /// <summary>Finds what the exits lead to and read; a misspelt one would otherwise stay shut without a word.</summary>
    public void Check()
    {
        foreach (var state in states)
        {
            if (state.SpeedParameter is { } speed) state.Speed = animator.Find(speed);
            foreach (var exit in state.Exits)
            {
                if (exit.Parameter is { } parameter) exit.Reads = animator.Find(parameter);
                exit.Target = Find(exit.To)
                    ?? throw new InvalidOperationException($"state \"{state.Name}\" leads to \"{exit.To}\", which is not there");
            }
        }
    }

    public void Enter(State state, float time = 0)
    {
        Now?.Left?.Invoke();
        (Now, _time, _nextEvent, _isFresh) = (state, time, 0, true);
        _entries++;
        while (_nextEvent < state.Clip.Events.Count && state.Clip.Events[_nextEvent].Time < time) _nextEvent++;
        state.Entered?.Invoke();
    }

    public void Forget()
    {
        Now = null;
        _entries++;
    }

    public void Advance(float seconds)
    {
        Leave();
        float last = seconds;
        for (int jumps = 0; Play(ref seconds); last = seconds)
        {
            jumps = seconds < last ? 0 : jumps + 1;
            if (jumps == MaxJumps) throw new InvalidOperationException($"state \"{Now!.Name}\" leads back to itself without taking time");
        }
    }

    /// <summary>Plays the state for the time that is left. True when it led on or starts over.</summary>
    bool Play(ref float left)
    {
        if (Now is not { Clip: var clip } state) return false;
        float speed = state.Speed?.Now ?? 1, room = clip.Length - _time;
        bool ends = left * speed >= room;
        _time = ends ? clip.Length : _time + left * speed;
        left = ends && speed > 0 ? left - room / speed : 0;
        _isFresh = false;
        clip.Pose(_time);
        if (!CallEvents(clip)) return false;
        if (Leave()) return true;
        if (!ends || !clip.Loops || left <= 0 || clip.Length <= 0) return false;
        (_time, _nextEvent) = (0, 0);
        return true;
    }

    /// <summary>False when a call has changed the state or put the animator away: it was the last one.</summary>
    bool CallEvents(Clip clip)
    {
        int entry = _entries;
        while (_nextEvent < clip.Events.Count && clip.Events[_nextEvent].Time <= _time)
        {
            clip.Events[_nextEvent++].Call();
            if (_entries != entry || animator.IsStopped) return false;
        }
        return true;
    }

    bool Leave()
    {
        if (Now is null) return false;
        foreach (var exit in Now.Exits)
        {
            if (exit.Target is null || !IsOpen(exit)) continue;
            Enter(exit.Target);
            return true;
        }
        return false;
    }

    bool IsOpen(State.Exit exit) => exit.Kind switch
    {
        State.ExitKind.Equal => exit.Reads!.Now == exit.Value,
        State.ExitKind.Unequal => exit.Reads!.Now != exit.Value,
        State.ExitKind.Trigger => exit.Reads!.Take(_bit),
        State.ExitKind.End => !_isFresh && _time >= Now!.Clip.Length,
    };
}
