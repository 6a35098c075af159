namespace Game;

/// <summary>Sells time potions. Each gives the player the earnings of some hours immediately.</summary>
public sealed class TimePotionsWindowController : FeatureWindowController
{
    /// <summary>The time potions, from the shortest time to the longest.</summary>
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

    /// <summary>
    /// Shows a time potion, and calculates its earnings. The player gets exactly this amount, even if the earnings change while the window
    /// is open.
    /// </summary>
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
