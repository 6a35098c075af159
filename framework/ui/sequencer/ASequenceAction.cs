namespace Framework;

/// <summary>
/// A piece of work that the sequencer advances once a frame: it waits for its delay, plays, and ends when it has completed or is killed.
/// Afterwards it can be armed for another run. Its events tell of one run only: who listens has to come again for the next.
/// </summary>
public abstract class ASequenceAction : IDisposable
{
    float _localTimeScale = 1;

    public event Action<ASequenceAction>? OnPlay;
    public event Action<ASequenceAction>? OnPause;
    public event Action<ASequenceAction>? OnComplete;
    public event Action<ASequenceAction>? OnKill;

    /// <summary>The run is over, however it ended; no other event follows. Here the action may be armed again.</summary>
    public event Action<ASequenceAction>? OnDisposed;

    /// <summary>Whatever its owner likes, to find the action again in its queue: a number, a text or an object.</summary>
    public int ID { get; set; }
    public string? StringID { get; set; }
    public object? ObjectID { get; set; }

    /// <summary>Seconds to wait before it plays.</summary>
    public float Delay { get; set => RemainingDelay = field = value; }

    /// <summary>Updates to wait when the seconds are over.</summary>
    public int FrameDelay { get; set => RemainingFrameDelay = field = value; }
    public float RemainingDelay { get; private set; }
    public int RemainingFrameDelay { get; private set; }

    /// <summary>From its making, or its last arming, until it ends.</summary>
    public bool IsActive { get; private set; } = true;
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; internal set; }
    public bool IsCompleted { get; private protected set; }

    public float LocalTimeScale
    {
        get => _localTimeScale;
        set
        {
            _localTimeScale = value;
            OnTimeScaleChanged();
        }
    }

    /// <summary>Together with the scales of the sequences that hold it.</summary>
    public float TimeScale => _localTimeScale * ParentTimeScale;
    public float ParentTimeScale => ParentSequence?.TimeScale ?? 1;

    /// <summary>The queue that holds it; none for an immediate action.</summary>
    public Sequence? ParentSequence { get; private set; }

    /// <summary>Starts it, or lets it go on.</summary>
    public virtual void Play()
    {
        IsPaused = false;
        IsPlaying = !IsCompleted;
        if (IsPlaying) OnPlay?.Invoke(this);
    }

    public virtual void Pause()
    {
        IsPlaying = false;
        IsPaused = true;
        OnPause?.Invoke(this);
    }

    /// <summary>Ends the action as if it had played.</summary>
    /// <param name="withCallbacks">Whether the callbacks that are the action's work still run.</param>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsActive || IsCompleted) return;
        JumpToEnd(withCallbacks);
        SetAsComplete();
    }

    /// <summary>Ends it where it is, or at its end.</summary>
    public virtual void Kill(bool complete = false)
    {
        if (IsActive) Notify(OnKill);
        try
        {
            if (complete) Complete();
        }
        finally
        {
            Dispose();
        }
    }

    /// <summary>Ends it where it is, and nobody is told that it was killed.</summary>
    public void Dispose()
    {
        Leave();
        if (!IsActive) return;
        IsActive = IsPlaying = IsPaused = false;
        Notify(OnDisposed);
        if (IsActive) return; // it has begun another run
        ClearCallbacks();
        ObjectID = null;
        LetGo();
    }

    /// <summary>Arms it for another run. Whoever holds the action keeps it.</summary>
    /// <param name="delay">The seconds from now on; the frames stay as they were set.</param>
    /// <param name="completeActiveTween">A run that is on jumps to its end first, instead of ending where it is.</param>
    /// <param name="withCallbacks">As in <see cref="Complete"/>.</param>
    /// <returns>False if the action had not ended yet, so that somebody may still hold it.</returns>
    public bool Reset(float delay = 0, bool completeActiveTween = false, bool withCallbacks = false)
    {
        bool hadEnded = !IsActive;
        if (completeActiveTween) Complete(withCallbacks);
        LetGo();
        ClearCallbacks();
        (IsActive, IsPlaying, IsPaused, IsCompleted, Delay, RemainingFrameDelay) = (true, false, false, false, delay, FrameDelay);
        return hadEnded;
    }

    /// <summary>Its ids, for a log.</summary>
    public string PrintIDs() => $"ID:{ID}, S_ID:{StringID}, O_ID:{ObjectID?.GetType().Name ?? "null"}";

    /// <summary>The text ids from the outermost sequence down to this action. That of a track is its name.</summary>
    public string?[] GetTrackPath() => [.. ParentSequence?.GetTrackPath() ?? [], StringID];

    /// <param name="divider">Stands between the ids.</param>
    /// <param name="nullValueAs">Stands for whoever has none.</param>
    public string PrintTrackPath(char divider = '.', char nullValueAs = '-') =>
        string.Join(divider, GetTrackPath().Select(id => string.IsNullOrEmpty(id) ? nullValueAs.ToString() : id));

    /// <summary>Nobody hears of it any more.</summary>
    public void ClearCallbacks() => OnPlay = OnPause = OnComplete = OnKill = OnDisposed = null;

    internal void Update(float parentDelta)
    {
        float delta = parentDelta * _localTimeScale;
        if (!IsActive || IsPaused || IsCompleted || ConsumeDelay(delta)) return;
        if (!IsPlaying)
        {
            Play();
            delta = 0; // its time begins now
        }
        if (IsPlaying && Advance(delta)) SetAsComplete();
    }

    internal void Join(Sequence parent)
    {
        Leave();
        ParentSequence = parent;
        OnTimeScaleChanged();
    }

    internal void Leave()
    {
        ParentSequence?.Forget(this);
        ParentSequence = null;
    }

    /// <summary>Whatever they do, the action ends.</summary>
    void Notify(Action<ASequenceAction>? listeners)
    {
        if (listeners != null) SafeCall.Invoke(listeners, this, "sequence");
    }

    /// <summary>One step of its work.</summary>
    /// <returns>True when there is no more to do.</returns>
    protected abstract bool Advance(float delta);

    protected virtual void JumpToEnd(bool withCallbacks) { }

    /// <summary>Takes back what it still holds, however it has ended.</summary>
    protected virtual void LetGo() { }

    /// <summary>For work that runs on a clock of its own.</summary>
    protected internal virtual void OnTimeScaleChanged() { }

    private protected void SkipDelay() => (RemainingDelay, RemainingFrameDelay) = (0, 0);

    /// <returns>False when it need not wait any more.</returns>
    protected virtual bool ConsumeDelay(float delta)
    {
        if (RemainingDelay > 0) RemainingDelay -= delta;
        else if (RemainingFrameDelay > 0) RemainingFrameDelay--;
        else return false;
        return true;
    }

    /// <summary>From now on it has played, whatever else there was to do.</summary>
    protected virtual void SetAsComplete()
    {
        if (IsCompleted) return;
        (IsCompleted, IsPlaying, IsPaused) = (true, false, false);
        OnComplete?.Invoke(this);
    }
}
