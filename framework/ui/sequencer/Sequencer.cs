/*
 * Plays queued actions through one Sequence, which also holds the pause state and the time scale,
 * and keeps a separate list of immediate actions. Update advances the queue first and then, unless
 * paused, walks that list from its end to its start. The walk keeps its position in _next and
 * _acting, so that it can go on after an action throws or is removed.
 */
namespace Framework;

/// <inheritdoc/>
public sealed class Sequencer : ISequencer, IUpdateHandler
{
    readonly List<ASequenceAction> _immediateActions = [];
    ASequenceAction? _acting;
    int _next;

    /// <summary>The sequence that contains all queued actions, including those in parallel queues (tracks).</summary>
    public Sequence MainSequence { get; } = new();

    public bool IsPlaying => MainSequence.HasActions;
    public bool IsPaused => MainSequence.IsPaused;
    public bool IsCompleted => MainSequence.IsCompleted;
    public float TimeScale { get => MainSequence.LocalTimeScale; set => MainSequence.LocalTimeScale = value; }

    public void Append(ASequenceAction action, string? track = null) => MainSequence.Append(action, track);

    public void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true) =>
        MainSequence.Prepend(action, track, afterPlayingAction);

    public Sequence? GetTrackSequence(string name) => MainSequence.GetTrackSequence(name);

    public ASequenceAction? GetSequenceAction(int id, bool recursive = false) => MainSequence.GetSequenceAction(id, recursive);

    public ASequenceAction? GetSequenceAction(string id, bool recursive = false) => MainSequence.GetSequenceAction(id, recursive);

    public ASequenceAction? GetSequenceAction(object id, bool recursive = false) => MainSequence.GetSequenceAction(id, recursive);

    public void AddSingleImmediate(ASequenceAction action)
    {
        if (!_immediateActions.Contains(action)) _immediateActions.Add(action);
    }

    public void RemoveSingleImmediate(ASequenceAction action)
    {
        int index = _immediateActions.IndexOf(action);
        if (index < 0) return;
        _immediateActions.RemoveAt(index);
        // Keeps a running walk in step with the shorter list. With _next at 2, removing index 0
        // moves the waiting actions to 0 and 1, so _next becomes 1. The action being updated lies
        // above _next, so its removal changes nothing.
        if (index <= _next) _next--;
    }

    public void Pause(bool pause)
    {
        if (pause == IsPaused) return;
        SetPaused(MainSequence, pause);
        // Runs backwards so that no action is skipped if one removes itself during the call.
        for (int i = _immediateActions.Count - 1; i >= 0; i--)
            if (!_immediateActions[i].IsCompleted) SetPaused(_immediateActions[i], pause);
    }

    public void Dispose() => MainSequence.Dispose();

    public void Update()
    {
        // The scale is read before the queue runs, so a change made by a queued action reaches the
        // immediate actions in the next update.
        float delta = Run.Clock.Delta, scaled = delta * TimeScale;
        MainSequence.Update(delta);
        if (IsPaused) return;
        _next = _immediateActions.Count - 1; // actions that are added during this update wait for the next frame
        // False means that handling _acting threw. Since _next has already moved past it, the
        // repeated call cannot run it again.
        while (!SafeCall.Invoke(this, scaled, static (sequencer, delta) => sequencer.StepImmediateActions(delta), "sequence"))
            _acting!.Kill();
    }

    /// <summary>
    /// Updates the actions of <see cref="AddSingleImmediate"/>. If one throws an exception, the next call continues with the one after it.
    /// </summary>
    void StepImmediateActions(float delta)
    {
        while (_next >= 0)
        {
            _acting = _immediateActions[_next--];
            _acting.Update(delta);
            if (_acting is { IsActive: true, IsCompleted: false }) continue;
            _acting.Dispose();
            // An action that is active again after Dispose stays listed.
            if (!_acting.IsActive) RemoveSingleImmediate(_acting);
        }
    }

    static void SetPaused(ASequenceAction action, bool pause)
    {
        if (pause) action.Pause();
        else action.Play();
    }
}
