namespace Game;

/// <summary>Shows the price of a unit, or which unit level the player has to discover before the unit can be bought with coins.</summary>
public sealed class UnitPriceDisplay : Component
{
    public required CurrencyDisplay CurrencyDisplay { get; init; }
    public required Label Text { get; init; }

    public void UpdateDisplay(int level, GameMode mode)
    {
        var economy = mode.Economy;
        var price = economy.GetUnitShopPrice(level);
        if (price.ID != CurrencyID.Undefined)
        {
            Text.Enabled = true;
            CurrencyDisplay.SetCurrency(price);
            return;
        }
        int soldFrom = level + economy.SumOfLockedAndDiamondItems;
        CurrencyDisplay.CurrentCurrencyID = CurrencyID.Undefined;
        Text.Text = $"Lv. {soldFrom}";
        Text.Enabled = level <= economy.CurrentLastUnitLevelDiscovered && soldFrom <= mode.Definition.GetMaxUnitLevel();
    }
}
