namespace Framework;

/// <summary>
/// Sets a parameter of an animator to a random number each time a certain state is entered, so that the next animation is random.
/// </summary>
public sealed class RandomAnimationBehaviour
{
    /// <summary>The name of the animator's parameter, which selects the next animation.</summary>
    public required string ParameterName { get; init; }

    /// <summary>The number of animations, one of which is selected at random.</summary>
    public int AnimationsCount { get; init; } = 3;

    public Action? OnStateExitEvent { get; set; }

    public State On(State state, Animator animator) => state
        .OnEnter(() => animator.Set(ParameterName, Chance.Range(0, AnimationsCount)))
        .OnLeave(() => OnStateExitEvent?.Invoke());
}
