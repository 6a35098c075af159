namespace Game;

/// <summary>The queues on which pop-ups wait for each other.</summary>
public static class SequencerTracks
{
    public const string PopUps = "pop_ups";
    public const string RewardPopUps = "reward_popups";

    /// <summary>A celebration, a banner or a greeting is on, which takes all presses.</summary>
    public static bool IsPopUpOn => AGame.Service<ISequencer>()?.ContainsTrackSequence(PopUps) == true;
}
