namespace Framework;

/// <summary>
/// Makes a routine wait until the <see cref="ISequencer"/> has played all queued actions. If <paramref name="track"/> is not null, the
/// routine only waits for the actions in the parallel queue with this name.
/// </summary>
public sealed class WaitForSequenceEnd(string? track = null) : Wait
{
    readonly ISequencer _sequencer =
        AGame.Service<ISequencer>() ?? throw new InvalidOperationException("ISequencer not available in Services");

    public override bool KeepWaiting => string.IsNullOrEmpty(track) ? _sequencer.IsPlaying : _sequencer.ContainsTrackSequence(track);
}
