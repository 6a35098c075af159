using Game.Model.Events;
using Game.Model.Root;
using Game.Model.Wallet;

namespace Game.Earning.Road;

/// <summary>The earnings of some time, at once. Nothing is paid before it is applied.</summary>
public sealed record TimeSkipComputationResult(CurrencyAmount Currency, float Minutes)
{
    public void Apply()
    {
        Pay();
        Announce();
    }

    public void Pay() => Model.Wallet.Currency.Instance!.AddCurrency(Currency, save: true);

    /// <summary>Lets a pop-up tell of them.</summary>
    public void Announce() => UnitorGame.EventAggregator?.Trigger(new EventTimePotionClaimed(Minutes, Currency));
}
