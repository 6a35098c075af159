namespace Game;

/// <summary>Plays an animation whenever a unit reaches the finish line.</summary>
public sealed class FinishSpectator : Component
{
    /// <summary>The animator trigger that is set when a unit reaches the finish line.</summary>
    public const string Trigger = "OnFinishReached";

    public required Animator Animator { get; init; }

    protected override void OnEnabled() => Subscribe(EarningUnit.OnFinishReachedByAnyUnit, OnFinishReached);

    void OnFinishReached(EarningUnit unit) => Animator.Trigger(Trigger);
}
