namespace Game;

/// <summary>What a unit costs, or from which level on it will be for sale.</summary>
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
