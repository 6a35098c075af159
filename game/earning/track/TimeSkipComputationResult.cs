namespace Game;

/// <summary>The earnings of some time, at once. Nothing is paid before it is applied.</summary>
public sealed record TimeSkipComputationResult(CurrencyAmount Currency, float Minutes)
{
    public void Apply()
    {
        Pay();
        Announce();
    }

    public void Pay() => Game.Currency.Instance!.AddCurrency(Currency, save: true);

    /// <summary>Lets a pop-up tell what was earned.</summary>
    public void Announce() => UnitorGame.EventAggregator?.Trigger(new EventTimePotionClaimed(Minutes, Currency));
}
