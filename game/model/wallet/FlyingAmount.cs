namespace Game;

/// <summary>A gain on its way to the counters, which show only what has arrived.</summary>
public sealed class FlyingAmount
{
    readonly Currency _wallet;

    internal FlyingAmount(Currency wallet, CurrencyAmount amount) => (_wallet, ID, Remaining) = (wallet, amount.ID, amount.Value);

    public CurrencyID ID { get; }

    /// <summary>How much is still in the air.</summary>
    public double Remaining { get; private set; }

    /// <summary>What was paid unseen flies to the counters, in parts that follow one another.</summary>
    public void Show(int parts)
    {
        for (int i = 0; i < parts; i++) _wallet.SignalOnGainShown.Dispatch(new(ID, Remaining / parts), default);
        Deliver(); // to those who fly now
    }

    /// <summary>A share arrives, or what is left of it.</summary>
    public void Deliver(double fraction = double.PositiveInfinity)
    {
        Remaining = Math.Max(0, Remaining - fraction);
        _wallet.RefreshDisplayValue(ID);
    }
}
