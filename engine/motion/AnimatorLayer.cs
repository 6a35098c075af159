namespace Engine;

/// <summary>One state machine of an animator.</summary>
sealed class AnimatorLayer(Animator animator, State[] states, int number)
{
    /// <summary>
    /// The maximum number of state changes at the same moment. Without this limit, states that lead to each other without taking time would
    /// cause an endless loop.
    /// </summary>
    const int MaxJumps = 100;

    readonly ulong _bit = 1UL << number;
    float _time;
    int _nextEvent, _entryCount;
    bool _hasJustEntered;

    public State First => states[0];
    public State? Now { get; private set; }

    /// <summary>The position in the current clip, in seconds.</summary>
    public float Time => _time;

    public State? Find(string state) => Array.Find(states, one => one.Name == state);

    /// <summary>
    /// Finds the states and parameters to which the layer's states refer. Throws an exception if one of them does not exist.
    /// </summary>
    public void Check()
    {
        foreach (var state in states)
        {
            if (state.SpeedParameter is { } speed) state.Speed = animator.Find(speed);
            foreach (var exit in state.Exits)
            {
                if (exit.Parameter is { } parameter) exit.ParameterValue = animator.Find(parameter);
                exit.Target = Find(exit.To)
                    ?? throw new InvalidOperationException($"state \"{state.Name}\" leads to \"{exit.To}\", which is not there");
            }
        }
    }

    public void Enter(State state, float time = 0)
    {
        Now?.Left?.Invoke();
        (Now, _time, _nextEvent, _hasJustEntered) = (state, time, 0, true);
        _entryCount++;
        while (_nextEvent < state.Clip.Events.Count && state.Clip.Events[_nextEvent].Time < time) _nextEvent++;
        state.Entered?.Invoke();
    }

    public void Forget()
    {
        Now = null;
        _entryCount++;
    }

    public void Advance(float seconds)
    {
        TryChangeState();
        float last = seconds;
        for (int jumps = 0; Play(ref seconds); last = seconds)
        {
            jumps = seconds < last ? 0 : jumps + 1;
            if (jumps == MaxJumps) throw new InvalidOperationException($"state \"{Now!.Name}\" leads back to itself without taking time");
        }
    }

    /// <summary>
    /// Plays the current clip for the remaining time, at most to its end. Returns true if the rest of the time is to be played in another
    /// state, or in the next repetition of the clip.
    /// </summary>
    bool Play(ref float remaining)
    {
        if (Now is not { Clip: var clip } state) return false;
        float speed = state.Speed?.Now ?? 1, untilEnd = clip.Length - _time;
        bool ends = remaining * speed >= untilEnd;
        _time = ends ? clip.Length : _time + remaining * speed;
        remaining = ends && speed > 0 ? remaining - untilEnd / speed : 0;
        _hasJustEntered = false;
        clip.Pose(_time);
        if (!CallEvents(clip)) return false;
        if (TryChangeState()) return true;
        if (!ends || !clip.Loops || remaining <= 0 || clip.Length <= 0) return false;
        (_time, _nextEvent) = (0, 0);
        return true;
    }

    /// <summary>
    /// Calls the callbacks that are due. If one of them changes the state or disables the animator, returns false without calling the
    /// others.
    /// </summary>
    bool CallEvents(Clip clip)
    {
        int entry = _entryCount;
        while (_nextEvent < clip.Events.Count && clip.Events[_nextEvent].Time <= _time)
        {
            clip.Events[_nextEvent++].Call();
            if (_entryCount != entry || animator.IsStopped) return false;
        }
        return true;
    }

    bool TryChangeState()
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
        State.ExitKind.Equal => exit.ParameterValue!.Now == exit.Value,
        State.ExitKind.Unequal => exit.ParameterValue!.Now != exit.Value,
        State.ExitKind.Trigger => exit.ParameterValue!.Take(_bit),
        State.ExitKind.End => !_hasJustEntered && _time >= Now!.Clip.Length,
    };
}
