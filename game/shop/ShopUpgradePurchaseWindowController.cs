/*
 * Sells the next level of an upgrade through a video button. Opening the window sets the price and
 * the button, and currency changes while it is enabled refresh whether the player can pay. The
 * button's signal starts the purchase, whose outcome closes the window with true or false.
 */
using System.Numerics;

namespace Game;

public sealed record ShopUpgradePurchaseWindowContext(ShopUpgradeDefinition ShopUpgradeDefinition, int CurrentLevel)
{
    public int NextLevel => CurrentLevel + 1;
}

/// <summary>The window that sells the next level of one upgrade. Its result is true if the player has bought the level.</summary>
public sealed class ShopUpgradePurchaseWindowController : WindowControllerExtended<ShopUpgradePurchaseWindowContext>
{
    static readonly RemoteFlag CostVideos = new("shopupgrades_cost_ads", otherwise: true);

    CurrencyAmount _upgradeCost;
    bool? _isAffordable;

    public required ShopUpgradeDisplayRoot UpgradeDisplayRoot { get; init; }
    public required CurrencyDisplay PriceDisplay { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required ShinyAnimator VideoButtonShineAnimator { get; init; }
    public required Color AffordablePriceColor { get; init; }
    public required Color UnaffordablePriceColor { get; init; }

    protected override void PrepareToOpenWindow(ShopUpgradePurchaseWindowContext context)
    {
        var upgrade = context.ShopUpgradeDefinition;
        UpgradeDisplayRoot.LinkData(upgrade);
        _upgradeCost = GameMode.Current!.Economy.GetShopUpgradePrice(upgrade.Type, context.NextLevel);
        PriceDisplay.SetCurrency(_upgradeCost);
        VideoButton.LocationID = $"BuyUpgrade{upgrade.Type}";
        VideoButton.IsBypassed = !CostVideos;
        // Null equals neither true nor false, so the next call sets color, shine and suppression
        // even if the last opening ended in the same state.
        _isAffordable = null;
        UpdateAffordableState();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(VideoButton.SignalVideoWatched, OnVideoWatched);
        Subscribe(Currency.Instance?.SignalOnCurrencyChange, OnCurrencyChanged);
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == _upgradeCost.ID) UpdateAffordableState();
    }

    public void UpdateAffordableState()
    {
        bool isAffordable = Currency.Instance!.HasEnoughCurrency(_upgradeCost);
        // Currency changes end here unless affordability flips: at a price of 100, going from 150
        // to 120 changes nothing.
        if (isAffordable == _isAffordable) return;
        _isAffordable = isAffordable;
        PriceDisplay.TextField!.Color = isAffordable ? AffordablePriceColor : UnaffordablePriceColor;
        VideoButtonShineAnimator.Enabled = isAffordable;
        if (isAffordable) VideoButton.ResetSuppression();
        else VideoButton.SuppressWithMessage(HintMessagesManager.TryAgainLaterTerm);
    }

    void OnVideoWatched()
    {
        // With a bypassed button, the signal is ignored while the price is unaffordable. Otherwise
        // the purchase is tried regardless, and the window closes with false if it fails.
        if (VideoButton.IsBypassed && _isAffordable == false) return;
        var result = GameMode.Current!.Economy.PurchaseShopUpgrade(Context!.ShopUpgradeDefinition.Type);
        CloseWindow(result == Economy.PurchaseUpgradeResult.Success);
    }
}
