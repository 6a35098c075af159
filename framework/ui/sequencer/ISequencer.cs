namespace Framework;

/// <summary>Plays timed actions of the user interface. Actions on one track play one after another, and tracks play in parallel.</summary>
public interface ISequencer : ISequenceContainer, IDisposable
{
    /// <summary>
    /// Whether any action is queued, even if the sequencer is paused. Actions of <see cref="AddSingleImmediate"/> do not count.
    /// </summary>
    bool IsPlaying { get; }
    bool IsPaused { get; }

    /// <summary>Whether all queued actions have been played.</summary>
    bool IsCompleted { get; }
    float TimeScale { get; set; }

    /// <summary>Plays an action independently of all queues. Ignored if the sequencer already plays it in this way.</summary>
    void AddSingleImmediate(ASequenceAction action);

    /// <summary>
    /// Stops updating an action that was added with <see cref="AddSingleImmediate"/>. The action does not end and can be added again.
    /// </summary>
    void RemoveSingleImmediate(ASequenceAction action);

    /// <summary>Pauses or resumes all actions, including those that were added with <see cref="AddSingleImmediate"/>.</summary>
    void Pause(bool pause);
}
