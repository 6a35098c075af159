namespace Game;

/// <summary>A lesson.</summary>
public abstract class ATutorialStepList : DataAsset
{
    /// <summary>The game reports each step under it; without one it reports none.</summary>
    public string AnalyticsID { get; init; } = "";

    /// <summary>All have to hold.</summary>
    public IReadOnlyList<ICondition> StartConditions { get; init; } = [];

    public virtual bool IsReadyToStart() => StartConditions.All(static condition => condition.Evaluate());
}

/// <inheritdoc/>
public abstract class ATutorialStepList<TStep> : ATutorialStepList where TStep : ATutorialStep
{
    public IReadOnlyList<TStep> Steps { get; init; } = [];
}
