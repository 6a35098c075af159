namespace Game;

public enum MysteryBoxButtonState { Locked, Available, Collected }

/// <summary>One box of the row, with the button that opens it.</summary>
public sealed class MysteryBoxKeyButtonController : Component
{
    public required CurrencyDisplay CurrencyDisplay { get; init; }
    public required VideoButton VideoButton { get; init; }

    /// <summary>Has a look for each <see cref="MysteryBoxButtonState"/>.</summary>
    public required AMultiStateBehaviour Looks { get; init; }

    /// <param name="reward">None while it is locked, or when it has nothing to give.</param>
    public void UpdateButton(MysteryBoxRecordsEntry? reward, MysteryBoxButtonState state)
    {
        if (reward != null) CurrencyDisplay.DisplayReward(reward.RewardType, reward.Amount);
        Looks.ApplyState(state);
    }
}
