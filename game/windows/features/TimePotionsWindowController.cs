namespace Game;

/// <summary>Sells the earnings of some hours at once.</summary>
public sealed class TimePotionsWindowController : FeatureWindowController
{
    /// <summary>From the shortest time on.</summary>
    public required IReadOnlyList<TimePotionEntry> Entries { get; init; }
    public required TemplateSwitcher ScientistTemplateSwitcher { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        for (int i = 0; i < Entries.Count; i++) Entries[i].DisplayTimePotion(i);
        ScientistTemplateSwitcher.SetCurrentInstance(GameMode.Current!.GameModeSkin.ScientistTemplate);
    }
}

public sealed class TimePotionEntry : AViewBehaviour
{
    TimeSkipComputationResult? _earningAmount;

    public required PurchaseWithDiamondsButton BuyButton { get; init; }
    public required Localize Title { get; init; }
    public required Image Icon { get; init; }
    public required CurrencyDisplay CoinDisplay { get; init; }

    /// <summary>What it shows is what it pays, however long the window stands open.</summary>
    public void DisplayTimePotion(int index)
    {
        var mode = GameMode.Current!;
        var potion = mode.Economy.GetTimeSkipDefinition(index);
        BuyButton.DiamondCost = potion.CostInDiamonds;
        Title.Term = potion.TitleTerm;
        Icon.Sprite = mode.GameModeSkin.GetTimeSkipSpriteByIndex(index);
        _earningAmount = mode.EarningArea.ComputeEarningsAfterTimeSkip(potion.MinutesToSkip);
        CoinDisplay.SetCurrency(_earningAmount.Currency);
    }

    protected override void OnShow() => Subscribe(BuyButton.SignalOnPurchaseSuccess, OnBought);

    void OnBought()
    {
        _earningAmount!.Apply();
        UnitorGame.EventAggregator?.Trigger(new EventTimePotionBought(BuyButton.DiamondCost, _earningAmount.Minutes * 60));
        SendGameEvent(CloseWindowEvent.EventName, new CloseWindowEvent(Immediately: false));
    }
}
