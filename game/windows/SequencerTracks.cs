namespace Game;

/// <summary>The names of the sequencer's tracks. Pop-ups on the same track are shown one after another.</summary>
public static class SequencerTracks
{
    public const string PopUps = "pop_ups";
    public const string RewardPopUps = "reward_popups";

    /// <summary>
    /// Whether a full-screen pop-up, such as the one for a new player level, is open or queued. While it is open, it takes all clicks.
    /// </summary>
    public static bool IsPopUpOn => AGame.Service<ISequencer>()?.ContainsTrackSequence(PopUps) == true;
}
