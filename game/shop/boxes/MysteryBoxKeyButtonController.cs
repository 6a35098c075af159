namespace Game;

public enum MysteryBoxButtonState { Locked, Available, Collected }

/// <summary>One of the small mystery boxes, with the button that opens it.</summary>
public sealed class MysteryBoxKeyButtonController : Component
{
    public required CurrencyDisplay CurrencyDisplay { get; init; }
    public required VideoButton VideoButton { get; init; }

    /// <summary>Shows the parts of the mystery box that belong to its current <see cref="MysteryBoxButtonState"/>.</summary>
    public required AMultiStateBehaviour Looks { get; init; }

    /// <param name="reward">The content of the mystery box; null if the box is locked or has nothing to give.</param>
    public void UpdateButton(MysteryBoxRecordsEntry? reward, MysteryBoxButtonState state)
    {
        if (reward != null) CurrencyDisplay.DisplayReward(reward.RewardType, reward.Amount);
        Looks.ApplyState(state);
    }
}
