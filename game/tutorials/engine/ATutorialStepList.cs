namespace Game;

/// <summary>A lesson with its steps.</summary>
public abstract class ATutorialStepList : DataAsset
{
    /// <summary>The game reports each step under it; without one it reports none.</summary>
    public string AnalyticsID { get; init; } = "";

    /// <summary>All of them have to hold before the lesson begins.</summary>
    public IReadOnlyList<ICondition> StartConditions { get; init; } = [];

    public virtual bool IsReadyToStart() => StartConditions.All(static condition => condition.Evaluate());
}

/// <inheritdoc/>
public abstract class ATutorialStepList<TStep> : ATutorialStepList where TStep : ATutorialStep
{
    public IReadOnlyList<TStep> Steps { get; init; } = [];
}
