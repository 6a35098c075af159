namespace Engine;

/// <summary>Declares a parameter of an <see cref="Animator"/>: a bool, a number or a trigger.</summary>
public readonly record struct Parameter(string Name, float Default = 0)
{
    public static implicit operator Parameter(string name) => new(name);
}

sealed class AnimatorValue(Parameter parameter)
{
    ulong _takenBy;

    public string Name => parameter.Name;
    public int Id { get; } = Animator.Id(parameter.Name);
    public float Now { get; private set; } = parameter.Default;

    public void Set(float value) => (Now, _takenBy) = (value, 0);

    public void Forget() => Set(parameter.Default);

    /// <summary>Returns whether the trigger is set and this layer has not used it yet. If so, marks it as used by the layer.</summary>
    public bool Take(ulong layer)
    {
        if (Now == 0 || (_takenBy & layer) != 0) return false;
        _takenBy |= layer;
        return true;
    }

    /// <summary>
    /// Resets the trigger if a layer of the animator has used it. To be called after all layers have been updated, so that each of them can
    /// use the trigger.
    /// </summary>
    public void ResetUsedTrigger()
    {
        if (_takenBy != 0) Set(0);
    }
}
