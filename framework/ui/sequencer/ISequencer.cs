namespace Framework;

/// <summary>Queues timed work of the interface. Actions on one track never overlap; tracks run side by side.</summary>
public interface ISequencer : ISequenceContainer, IDisposable
{
    /// <summary>Whether something is queued, also while the sequencer is paused. Immediate actions do not count.</summary>
    bool IsPlaying { get; }
    bool IsPaused { get; }

    /// <summary>All that was queued has been played.</summary>
    bool IsCompleted { get; }
    float TimeScale { get; set; }

    /// <summary>Runs an action beside all queues. One that the sequencer still holds is not added again.</summary>
    void AddSingleImmediate(ASequenceAction action);

    /// <summary>Takes back an action that runs beside the queues. It does not end, and can be added again.</summary>
    void RemoveSingleImmediate(ASequenceAction action);

    /// <summary>Stops all actions or lets them go on, the immediate ones as well.</summary>
    void Pause(bool pause);
}
