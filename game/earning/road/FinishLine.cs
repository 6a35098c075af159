using Game.Model.Wallet;

namespace Game.Earning.Road;

/// <summary>Jumps up with each unit that crosses it, and pays.</summary>
public sealed class FinishLine : CoinEmitter
{
    public required Animator Animator { private get; init; }

    public void FinishReached(CurrencyAmount amount)
    {
        Animator.Trigger("OnFinishReached");
        DisplayEarnings(amount);
    }
}
