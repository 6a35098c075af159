namespace Framework;

/// <summary>One movement of one part of a window, from a start state to an end state.</summary>
public abstract class ATweenAnimation : DataAsset
{
    /// <summary>When it starts and when it ends, in seconds.</summary>
    public MinMaxPair Duration { get; init; } = new(0, 1);

    /// <summary>Before it is played backwards; not stretched by any time scale.</summary>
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

    /// <summary>Moves the target towards its end state.</summary>
    protected abstract Tween Animate(SceneObject target, float duration);

    /// <param name="timeScale">Stretches length and delay.</param>
    public Tween Animate(SceneObject target, Action onComplete, float timeScale = 1) => SetUp(target, timeScale).OnComplete(onComplete);

    /// <summary>Shows the end state, then plays back to the start.</summary>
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
