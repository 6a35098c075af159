namespace Game;

/// <summary>Shows a reward by the elements below it.</summary>
public sealed class RewardDisplay : AModularDisplay<RewardInstance>;

public sealed class RewardAmountDisplay : AModularDisplayElement<RewardInstance>
{
    public required Label AmountText { get; init; }

    protected override void OnLinkedDataChanged(RewardInstance? reward) => AmountText.Text = reward?.GetFormattedAmount() ?? "";
}

public sealed class RewardIconDisplay : AModularDisplayElement<RewardInstance>
{
    public required Image Icon { get; init; }

    protected override void OnLinkedDataChanged(RewardInstance? reward)
    {
        Icon.Sprite = reward?.GetSprite();
        Icon.Enabled = Icon.Sprite != null;
    }
}
