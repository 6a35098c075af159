namespace Game;

/// <summary>An amount of a currency that flies to its counter on the screen. The counter shows only the part that has arrived.</summary>
public sealed class FlyingAmount
{
    readonly Currency _wallet;

    internal FlyingAmount(Currency wallet, CurrencyAmount amount) => (_wallet, ID, Remaining) = (wallet, amount.ID, amount.Value);

    public CurrencyID ID { get; }

    /// <summary>The part of the flying amount that has not arrived at the currency counter yet.</summary>
    public double Remaining { get; private set; }

    /// <summary>Lets an amount from <see cref="Currency.AddUnseen"/> fly to its counter, in several parts.</summary>
    public void Show(int parts)
    {
        for (int i = 0; i < parts; i++) _wallet.SignalOnGainShown.Dispatch(new(ID, Remaining / parts), default);
        Deliver(); // otherwise, the currency counter would never include this amount
    }

    /// <summary>
    /// Adds <paramref name="amount"/> to the number on the currency counter. By default, adds all of <see cref="Remaining"/>.
    /// </summary>
    public void Deliver(double amount = double.PositiveInfinity)
    {
        Remaining = Math.Max(0, Remaining - amount);
        _wallet.RefreshDisplayValue(ID);
    }
}
