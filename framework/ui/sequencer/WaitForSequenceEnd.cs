namespace Framework;

/// <summary>Makes a routine wait until all queued actions have been played, or all of one track.</summary>
public sealed class WaitForSequenceEnd(string? track = null) : Wait
{
    readonly ISequencer _sequencer =
        AGame.Service<ISequencer>() ?? throw new InvalidOperationException("ISequencer not available in Services");

    public override bool KeepWaiting => string.IsNullOrEmpty(track) ? _sequencer.IsPlaying : _sequencer.ContainsTrackSequence(track);
}
