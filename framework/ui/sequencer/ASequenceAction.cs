namespace Framework;

/// <summary>
/// An action that the sequencer advances once a frame. The action waits for its delay, plays, and ends when it is completed or killed.
/// <see cref="Reset"/> prepares it for another run. All listeners are removed at the end of a run.
/// </summary>
public abstract class ASequenceAction : IDisposable
{
    float _localTimeScale = 1;

    public event Action<ASequenceAction>? OnPlay;
    public event Action<ASequenceAction>? OnPause;
    public event Action<ASequenceAction>? OnComplete;
    public event Action<ASequenceAction>? OnKill;

    /// <summary>Raised as the last event of each run. The listener may call <see cref="Reset"/> to prepare another run.</summary>
    public event Action<ASequenceAction>? OnDisposed;

    /// <summary>
    /// A number for finding the action in a <see cref="Sequence"/>. <see cref="StringID"/> and <see cref="ObjectID"/> serve the same
    /// purpose.
    /// </summary>
    public int ID { get; set; }
    public string? StringID { get; set; }
    public object? ObjectID { get; set; }

    /// <summary>The seconds to wait before the action plays.</summary>
    public float Delay { get; set => RemainingDelay = field = value; }

    /// <summary>The number of updates to wait after <see cref="Delay"/> has passed.</summary>
    public int FrameDelay { get; set => RemainingFrameDelay = field = value; }
    public float RemainingDelay { get; private set; }
    public int RemainingFrameDelay { get; private set; }

    /// <summary>Whether the action has not ended yet. <see cref="Reset"/> makes this true again.</summary>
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

    /// <summary>The action's own time scale, multiplied with those of the sequences that contain it.</summary>
    public float TimeScale => _localTimeScale * ParentTimeScale;
    public float ParentTimeScale => ParentSequence?.TimeScale ?? 1;

    /// <summary>The sequence that contains the action, or null.</summary>
    public Sequence? ParentSequence { get; private set; }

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

    /// <summary>Jumps to the end of this sequence action, for example to the end of its tween.</summary>
    /// <param name="withCallbacks">Whether to call the callbacks that are part of the action, such as those of its tween.</param>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsActive || IsCompleted) return;
        JumpToEnd(withCallbacks);
        SetAsComplete();
    }

    /// <summary>Ends this sequence action and raises <see cref="OnKill"/>. By default, the action stops where it is.</summary>
    /// <param name="complete">Whether the action first jumps to its end, instead of stopping where it is.</param>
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

    /// <summary>Ends the action without raising <see cref="OnKill"/>.</summary>
    public void Dispose()
    {
        Leave();
        if (!IsActive) return;
        IsActive = IsPlaying = IsPaused = false;
        Notify(OnDisposed);
        if (IsActive) return; // a listener has reset the action for another run
        ClearCallbacks();
        ObjectID = null;
        ReleaseResources();
    }

    /// <summary>Prepares the action for another run. Does not remove it from a sequence that contains it.</summary>
    /// <param name="delay">The new <see cref="Delay"/> in seconds. <see cref="FrameDelay"/> stays the same.</param>
    /// <param name="completeActiveTween">Whether this sequence action first jumps to its end if it is still running.</param>
    /// <param name="withCallbacks">Whether to call the callbacks of the action's tween if <paramref name="completeActiveTween"/> is
    /// true.</param>
    /// <returns>Whether the action had already ended before this call.</returns>
    public bool Reset(float delay = 0, bool completeActiveTween = false, bool withCallbacks = false)
    {
        bool hadEnded = !IsActive;
        if (completeActiveTween) Complete(withCallbacks);
        ReleaseResources();
        ClearCallbacks();
        IsActive = true;
        IsPlaying = IsPaused = IsCompleted = false;
        Delay = delay;
        RemainingFrameDelay = FrameDelay;
        return hadEnded;
    }

    /// <summary>Formats the three ids of the action for a log.</summary>
    public string PrintIDs() => $"ID:{ID}, S_ID:{StringID}, O_ID:{ObjectID?.GetType().Name ?? "null"}";

    /// <summary>
    /// Returns the <see cref="StringID"/> of each sequence or track that contains this action, from the outermost to the innermost, and
    /// then that of the action itself.
    /// </summary>
    public string?[] GetTrackPath() => [.. ParentSequence?.GetTrackPath() ?? [], StringID];

    /// <param name="nullValueAs">The character that stands for a sequence or action without a <see cref="StringID"/>.</param>
    public string PrintTrackPath(char divider = '.', char nullValueAs = '-') =>
        string.Join(divider, GetTrackPath().Select(id => string.IsNullOrEmpty(id) ? nullValueAs.ToString() : id));

    /// <summary>Removes the listeners of all events.</summary>
    public void ClearCallbacks() => OnPlay = OnPause = OnComplete = OnKill = OnDisposed = null;

    internal void Update(float parentDelta)
    {
        float delta = parentDelta * _localTimeScale;
        if (!IsActive || IsPaused || IsCompleted || ConsumeDelay(delta)) return;
        if (!IsPlaying)
        {
            Play();
            delta = 0; // the time before the action started does not count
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
        ParentSequence?.Remove(this);
        ParentSequence = null;
    }

    /// <summary>
    /// Notifies the listeners. If one of them throws an exception, the remaining ones are skipped, but the action is not affected.
    /// </summary>
    void Notify(Action<ASequenceAction>? listeners)
    {
        if (listeners != null) SafeCall.Invoke(listeners, this, "sequence");
    }

    /// <summary>Continues the action by one step.</summary>
    /// <returns>Whether the action is finished.</returns>
    protected abstract bool Advance(float delta);

    protected virtual void JumpToEnd(bool withCallbacks) { }

    /// <summary>Releases what the action still uses, such as a tween. Called at the end of each run, and by <see cref="Reset"/>.</summary>
    protected virtual void ReleaseResources() { }

    /// <summary>Called when <see cref="TimeScale"/> may have changed. For actions that measure their time themselves.</summary>
    protected internal virtual void OnTimeScaleChanged() { }

    private protected void SkipDelay() => (RemainingDelay, RemainingFrameDelay) = (0, 0);

    /// <returns>Whether the action still has to wait.</returns>
    protected virtual bool ConsumeDelay(float delta)
    {
        if (RemainingDelay > 0) RemainingDelay -= delta;
        else if (RemainingFrameDelay > 0) RemainingFrameDelay--;
        else return false;
        return true;
    }

    /// <summary>Marks the action as completed and raises <see cref="OnComplete"/>.</summary>
    protected virtual void SetAsComplete()
    {
        if (IsCompleted) return;
        (IsCompleted, IsPlaying, IsPaused) = (true, false, false);
        OnComplete?.Invoke(this);
    }
}
