namespace Game;

/// <summary>What the player has earned on the offer wall in one currency.</summary>
/// <param name="CurrencyID">The offer wall's own name for the currency.</param>
/// <param name="Total">The total that the player has ever earned in this currency on the offer wall.</param>
public readonly record struct OfferWallCurrencyUpdate(string CurrencyID, long Change = 0, long Total = 0)
{
    public override string ToString() => $"{CurrencyID}-Change:{Change} Total:{Total}";
}
