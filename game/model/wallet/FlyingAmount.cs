namespace Game.Model.Wallet;

/// <summary>A gain on its way to the counters, which show only what has arrived.</summary>
public sealed class FlyingAmount
{
    readonly Currency _wallet;

    internal FlyingAmount(Currency wallet, CurrencyAmount amount) => (_wallet, ID, Remaining) = (wallet, amount.ID, amount.Value);

    public CurrencyID ID { get; }

    /// <summary>Still in the air.</summary>
    public double Remaining { get; private set; }

    /// <summary>A share arrives, or what is left of it.</summary>
    public void Deliver(double share = double.PositiveInfinity)
    {
        Remaining = Math.Max(0, Remaining - share);
        _wallet.RefreshDisplayValue(ID);
    }
}
