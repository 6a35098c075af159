namespace Game;

/// <summary>The names of the sequencer's tracks. Pop-ups on the same track are shown one after another.</summary>
public static class SequencerTracks
{
    public const string PopUps = "pop_ups";
    public const string RewardPopUps = "reward_popups";

    /// <summary>
    /// Whether a level-up pop-up, a feature banner or a character's report is open or queued. While open, they take all clicks.
    /// </summary>
    public static bool IsPopUpOn => AGame.Service<ISequencer>()?.ContainsTrackSequence(PopUps) == true;
}
