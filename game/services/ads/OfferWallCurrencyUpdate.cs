namespace Game;

/// <summary>What an offer wall has credited.</summary>
/// <param name="CurrencyID">The wall's own name for the currency.</param>
/// <param name="Total">All that this player has ever earned there.</param>
public readonly record struct OfferWallCurrencyUpdate(string CurrencyID, long Change = 0, long Total = 0)
{
    /// <summary>For the log.</summary>
    public override string ToString() => $"{CurrencyID}-Change:{Change} Total:{Total}";
}
