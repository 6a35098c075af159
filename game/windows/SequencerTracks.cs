namespace Game.Windows;

/// <summary>The queues on which pop-ups wait for each other.</summary>
public static class SequencerTracks
{
    public const string PopUps = "pop_ups";
    public const string RewardPopUps = "reward_popups";
}
