namespace Game;

/// <summary>Where a lap ends: it jumps up, and pays.</summary>
public sealed class FinishLine : CoinEmitter
{
    public Animator? Animator { get; init; }

    public void FinishReached(CurrencyAmount amount)
    {
        Animator.OrNull()?.Trigger("OnFinishReached");
        DisplayEarnings(amount);
    }
}
