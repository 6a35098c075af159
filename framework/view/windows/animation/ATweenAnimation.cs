namespace Framework;

/// <summary>A movement of one part of a window from a start state to an end state.</summary>
public abstract class ATweenAnimation : DataAsset
{
    /// <summary>
    /// The movement begins <see cref="MinMaxPair.Min"/> seconds after the start of the window's animation, and ends
    /// <see cref="MinMaxPair.Max"/> seconds after that start. If it is played backwards, it begins after <see cref="ReverseDelay"/>
    /// instead.
    /// </summary>
    public MinMaxPair Duration { get; init; } = new(0, 1);

    /// <summary>
    /// The delay in seconds before the movement is played backwards. It does not depend on the time scale of the animation.
    /// </summary>
    public float ReverseDelay { get; init; }
    public bool TimeScaleIndependent { get; init; }
    public Ease Ease { get; init; } = Eases.Linear;

    public abstract void SetToStartState(SceneObject target);

    public abstract void SetToEndState(SceneObject target);

    internal void Set(SceneObject target, bool toEnd)
    {
        if (toEnd) SetToEndState(target);
        else SetToStartState(target);
    }

    /// <summary>Moves the target to its end state.</summary>
    protected abstract Tween Animate(SceneObject target, float duration);

    /// <param name="timeScale">A factor for the times in <see cref="Duration"/>: 2 plays at half speed.</param>
    public Tween Animate(SceneObject target, Action onComplete, float timeScale = 1) => SetUp(target, timeScale).OnComplete(onComplete);

    /// <summary>Shows the end state, and then plays the movement backwards.</summary>
    public Tween AnimateBack(SceneObject target, Action onComplete, float timeScale = 1) =>
        SetUp(target, timeScale).PlayBackwards(ReverseDelay, onComplete);

    Tween SetUp(SceneObject target, float timeScale)
    {
        SetToStartState(target);
        float delay = Math.Max(0, Duration.Min), length = Math.Max(0, Duration.Max - delay);
        var tween = Animate(target, length * timeScale).WithEase(Ease).After(delay * timeScale);
        return TimeScaleIndependent ? tween.InRealTime() : tween;
    }
}
