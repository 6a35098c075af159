namespace Game;

/// <summary>Gives the player a reward whose contents are drawn at random.</summary>
public sealed class GivePresent : DebugButton
{
    public required string RewardID { get; init; }

    protected override void OnClicked()
    {
        var wallet = Currency.Instance!;
        var amounts = new List<CurrencyAmount>();
        wallet.GetFirstCurrencyMultiReward(RewardID)!.ConditionalReward.GenerateCurrencyAmounts(amounts);
        foreach (var amount in amounts) wallet.AddCurrency(amount, Object.Position, save: true);
    }
}
