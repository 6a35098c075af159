namespace Game;

/// <summary>A gain that is still flying to its counter. The counter shows only the part that has arrived.</summary>
public sealed class FlyingAmount
{
    readonly Currency _wallet;

    internal FlyingAmount(Currency wallet, CurrencyAmount amount) => (_wallet, ID, Remaining) = (wallet, amount.ID, amount.Value);

    public CurrencyID ID { get; }

    /// <summary>How much of the gain has not arrived at its counter yet.</summary>
    public double Remaining { get; private set; }

    /// <summary>Lets an amount from <see cref="Currency.AddUnseen"/> fly to its counter, in several parts.</summary>
    public void Show(int parts)
    {
        for (int i = 0; i < parts; i++) _wallet.SignalOnGainShown.Dispatch(new(ID, Remaining / parts), default);
        Deliver(); // from now on, each flying part hides its own amount from the counter
    }

    /// <summary>Lets a part of the gain arrive at its counter; without an argument, all that remains.</summary>
    public void Deliver(double amount = double.PositiveInfinity)
    {
        Remaining = Math.Max(0, Remaining - amount);
        _wallet.RefreshDisplayValue(ID);
    }
}
