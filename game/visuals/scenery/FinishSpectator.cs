namespace Game;

/// <summary>Is pleased with each unit that crosses the finish line.</summary>
public sealed class FinishSpectator : Component
{
    /// <summary>The trigger of its animator.</summary>
    public const string Trigger = "OnFinishReached";

    public required Animator Animator { get; init; }

    protected override void OnEnabled() => Subscribe(EarningUnit.OnFinishReachedByAnyUnit, OnFinishReached);

    void OnFinishReached(EarningUnit unit) => Animator.Trigger(Trigger);
}
