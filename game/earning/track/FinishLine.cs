namespace Game;

/// <summary>Shows the payment of a lap with an animation and coins.</summary>
public sealed class FinishLine : CoinEmitter
{
    public Animator? Animator { get; init; }

    public void FinishReached(CurrencyAmount amount)
    {
        Animator.OrNull()?.Trigger("OnFinishReached");
        DisplayEarnings(amount);
    }
}
