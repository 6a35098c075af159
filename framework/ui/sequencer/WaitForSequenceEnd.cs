namespace Framework;

/// <summary>Lets a routine wait until a track, or all that is queued, has been played.</summary>
public sealed class WaitForSequenceEnd(string? track = null) : Wait
{
    readonly ISequencer _sequencer =
        AGame.Service<ISequencer>() ?? throw new InvalidOperationException("ISequencer not available in Services");

    public override bool KeepWaiting => string.IsNullOrEmpty(track) ? _sequencer.IsPlaying : _sequencer.ContainsTrackSequence(track);
}
