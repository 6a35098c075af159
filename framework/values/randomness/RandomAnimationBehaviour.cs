namespace Framework;

/// <summary>Randomly chooses which of several animations follows a state of an animator, each time the state is entered.</summary>
public sealed class RandomAnimationBehaviour
{
    /// <summary>The animator's parameter that is set to a random number, which selects the next animation.</summary>
    public required string ParameterName { get; init; }

    /// <summary>The number of animations to choose from.</summary>
    public int AnimationsCount { get; init; } = 3;

    public Action? OnStateExitEvent { get; set; }

    public State On(State state, Animator animator) => state
        .OnEnter(() => animator.Set(ParameterName, Chance.Range(0, AnimationsCount)))
        .OnLeave(() => OnStateExitEvent?.Invoke());
}
