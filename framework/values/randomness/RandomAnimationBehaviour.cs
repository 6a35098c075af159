namespace Framework;

/// <summary>Draws which of several animations follows a state, each time that is entered.</summary>
public sealed class RandomAnimationBehaviour
{
    /// <summary>The number that the exits of the state read.</summary>
    public required string ParameterName { get; init; }

    /// <summary>They are counted from 0.</summary>
    public int AnimationsCount { get; init; } = 3;

    public Action? OnStateExitEvent { get; set; }

    public State On(State state, Animator animator) => state
        .OnEnter(() => animator.Set(ParameterName, Chance.Range(0, AnimationsCount)))
        .OnLeave(() => OnStateExitEvent?.Invoke());
}
