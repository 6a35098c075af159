namespace Framework;

/// <summary>
/// Plays its actions one after another, and its tracks in parallel. A track is a named sequence. It is created with its first action and
/// removed after its last. If an action throws an exception, the action is killed and the next one plays.
/// </summary>
public sealed class Sequence : ASequenceAction, ISequenceContainer
{
    readonly List<ASequenceAction> _actions = [];
    readonly List<Sequence> _tracks = [];

    /// <summary>Whether this sequence plays its own actions at the same time instead of one after another.</summary>
    public bool RunActionsInParallel { get; init; }

    /// <summary>The actions in the sequence's own queue, without those on its tracks.</summary>
    public IReadOnlyList<ASequenceAction> Actions => _actions;
    public bool HasActions => _actions.Count > 0 || _tracks.Count > 0;

    public void Append(ASequenceAction action, string? track = null)
    {
        var queue = QueueOf(track);
        action.Join(queue);
        queue._actions.Add(action);
    }

    public void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true)
    {
        var queue = QueueOf(track);
        action.Join(queue);
        queue.ClearPauseOfFirst();
        queue._actions.Insert(afterPlayingAction && queue._actions is [{ IsPlaying: true }, ..] ? 1 : 0, action);
    }

    public Sequence? GetTrackSequence(string name)
    {
        foreach (var track in _tracks)
            if (track.StringID == name) return track;
        return null;
    }

    public ASequenceAction? GetSequenceAction(int id, bool recursive = false) => Find(action => action.ID == id, recursive);

    public ASequenceAction? GetSequenceAction(string id, bool recursive = false) => Find(action => action.StringID == id, recursive);

    public ASequenceAction? GetSequenceAction(object id, bool recursive = false) => Find(action => action.ObjectID == id, recursive);

    /// <summary>Removes an action from this sequence or from one of its tracks. The action is not killed and can be queued again.</summary>
    /// <param name="recursive">Whether to search sequences that are queued as actions, too.</param>
    /// <returns>Whether the action was found.</returns>
    public bool RemoveAction(ASequenceAction action, bool recursive = false)
    {
        if (Find(queued => queued == action, recursive) == null) return false;
        action.Leave();
        return true;
    }

    /// <summary>Ends a track of this sequence with all actions on it.</summary>
    public void RemoveTrack(string name) => GetTrackSequence(name)?.Dispose();

    /// <summary>
    /// In the sequence's own queue, completes only the action that is playing. In parallel queues (tracks) that are playing, completes all
    /// actions.
    /// </summary>
    public void CompleteOnlyPlayingSequences()
    {
        if (!IsPlaying) return;
        var playing = _actions.Where(action => action.IsPlaying).Take(RunActionsInParallel ? _actions.Count : 1);
        ASequenceAction[] all = [.. playing, .. _tracks.Where(track => track.IsPlaying)];
        foreach (var action in all) Call(action, 0, static (action, _) => action.Complete());
    }

    ASequenceAction? Find(Predicate<ASequenceAction> predicate, bool recursive)
    {
        foreach (var action in _actions)
        {
            if (predicate(action)) return action;
            if (recursive && action is Sequence nested && nested.Find(predicate, recursive) is { } found) return found;
        }
        foreach (var track in _tracks)
            if (track.Find(predicate, recursive) is { } found) return found;
        return null;
    }

    /// <summary>
    /// Starts or resumes the sequence and the first action that is still queued. If that action is a routine or a tween, it starts without
    /// its delay.
    /// </summary>
    public override void Play()
    {
        base.Play();
        if (_actions.Count > 0) Call(_actions[0], 0, static (action, _) => action.Play());
        foreach (var track in _tracks.ToArray()) track.Play();
    }

    public override void Pause()
    {
        base.Pause();
        if (_actions.Count > 0) Call(_actions[0], 0, static (action, _) => action.Pause());
        foreach (var track in _tracks.ToArray()) track.Pause();
    }

    /// <summary>Kills all queued actions, and then the sequence.</summary>
    public override void Kill(bool complete = false)
    {
        foreach (var action in All()) Call(action, complete, static (action, complete) => action.Kill(complete));
        base.Kill(complete);
    }

    /// <summary>
    /// Ends the pause of the first action if this sequence is paused. To be called before another action becomes the first, because
    /// <see cref="Play"/> resumes only the first action.
    /// </summary>
    void ClearPauseOfFirst()
    {
        if (!IsPlaying && _actions.Count > 0) _actions[0].IsPaused = false;
    }

    internal void Remove(ASequenceAction action)
    {
        if (_actions.IndexOf(action) == 0) ClearPauseOfFirst();
        if (!_actions.Remove(action) && action is Sequence track) _tracks.Remove(track);
    }

    protected override bool Advance(float delta)
    {
        for (int i = 0; IsPlaying && i < _actions.Count;)
        {
            var action = _actions[i];
            Call(action, delta, static (action, delta) => action.Update(delta));
            if (action is not { IsActive: true, IsCompleted: false }) action.Dispose();
            else if (!RunActionsInParallel) break;
            else if (_actions.IndexOf(action) is >= 0 and var index) i = index + 1;
        }
        using var tracks = TempList<Sequence>.Rent(); // the loop below needs a copy of _tracks, because its updates can change _tracks
        tracks.AddRange(_tracks);
        foreach (var track in tracks)
        {
            track.Update(delta);
            if (track.IsCompleted) track.Dispose();
        }
        return IsPlaying && !HasActions;
    }

    protected override void JumpToEnd(bool withCallbacks)
    {
        foreach (var action in All())
        {
            Call(action, withCallbacks, static (action, withCallbacks) => action.Complete(withCallbacks));
            if (action.IsCompleted) action.Dispose();
        }
    }

    /// <summary>Completes the sequence, unless new actions have been added to it.</summary>
    protected override void SetAsComplete()
    {
        if (!HasActions) base.SetAsComplete();
    }

    protected override void ReleaseResources()
    {
        foreach (var action in All()) Call(action, 0, static (action, _) => action.Dispose());
    }

    protected internal override void OnTimeScaleChanged()
    {
        foreach (var action in All()) action.OnTimeScaleChanged();
    }

    ASequenceAction[] All() => [.. _actions, .. _tracks];

    Sequence QueueOf(string? path)
    {
        if (!IsActive) Reset(); // a sequence that has ended starts again
        IsCompleted = false;
        if (string.IsNullOrEmpty(path)) return this;
        string[] names = path.Split('.', 2);
        if (GetTrackSequence(names[0]) is not { } track)
        {
            _tracks.Add(track = new Sequence { StringID = names[0] });
            track.Join(this);
        }
        return track.QueueOf(names.ElementAtOrDefault(1));
    }

    static void Call<T>(ASequenceAction action, T argument, Action<ASequenceAction, T> call)
    {
        if (!SafeCall.Invoke(action, argument, call, "sequence")) action.Kill();
    }
}
