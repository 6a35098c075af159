namespace Framework;

/// <summary>Queues timed work of the interface. Actions on one track never overlap; tracks run side by side.</summary>
public interface ISequencer
{
    /// <summary>Whether something is queued, also while the sequencer is paused. Immediate actions do not count.</summary>
    bool IsPlaying { get; }
    bool IsPaused { get; }
    float TimeScale { get; set; }

    /// <inheritdoc cref="Sequence.Append"/>
    void Append(ASequenceAction action, string? track = null);

    /// <inheritdoc cref="Sequence.Prepend"/>
    void Prepend(ASequenceAction action, string? track = null, bool afterPlayingAction = true);

    /// <inheritdoc cref="Sequence.GetTrackSequence"/>
    Sequence? GetTrackSequence(string name);

    /// <inheritdoc cref="Sequence.GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(int id, bool recursive = false);

    /// <inheritdoc cref="Sequence.GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(string id, bool recursive = false);

    /// <inheritdoc cref="Sequence.GetSequenceAction(int, bool)"/>
    ASequenceAction? GetSequenceAction(object id, bool recursive = false);

    /// <summary>Runs an action beside all queues. One that the sequencer still holds is not added again.</summary>
    void AddSingleImmediate(ASequenceAction action);

    /// <summary>Stops all actions or lets them go on, the immediate ones as well.</summary>
    void Pause(bool pause);
}
