namespace Game;

/// <summary>
/// The earnings of a number of minutes, to be paid at once. Nothing is paid before <see cref="Apply"/> or <see cref="Pay"/>.
/// </summary>
public sealed record TimeSkipComputationResult(CurrencyAmount Currency, float Minutes)
{
    public void Apply()
    {
        Pay();
        Announce();
    }

    public void Pay() => Game.Currency.Instance!.AddCurrency(Currency, save: true);

    /// <summary>Lets a pop-up show what the player has received.</summary>
    public void Announce() => UnitorGame.EventAggregator?.Trigger(new EventTimePotionClaimed(Minutes, Currency));
}
