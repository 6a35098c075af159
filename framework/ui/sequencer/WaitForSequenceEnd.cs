namespace Framework;

/// <summary>
/// Makes a routine wait until a sequencer has played all queued actions. If <paramref name="track"/> is not null, the routine only waits for
/// the actions in the parallel queue with this name.
/// </summary>
/// <typeparam name="T">The type under which the sequencer is registered as a service.</typeparam>
public class WaitForSequenceEnd<T>(string? track = null) : Wait where T : class, ISequencer
{
    readonly T _sequencer = AGame.Service<T>() ?? throw new InvalidOperationException("ISequencer not available in Services");

    public override bool KeepWaiting => string.IsNullOrEmpty(track) ? _sequencer.IsPlaying : _sequencer.ContainsTrackSequence(track);
}

/// <inheritdoc/>
public sealed class WaitForSequenceEnd(string? track = null) : WaitForSequenceEnd<ISequencer>(track);
