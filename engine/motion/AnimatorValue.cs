namespace Engine;

/// <summary>Declares what an animator can be told: a bool, a number or a trigger.</summary>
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

    /// <summary>Each layer can follow a pulled trigger once.</summary>
    public bool Take(ulong layer)
    {
        if (Now == 0 || (_takenBy & layer) != 0) return false;
        _takenBy |= layer;
        return true;
    }

    /// <summary>A trigger that any layer has followed is used up when all had their turn.</summary>
    public void EndTurn()
    {
        if (_takenBy != 0) Set(0);
    }
}
